namespace Tarnwel;

/// <summary>Opens the addresses in a text.</summary>
public sealed class LinkText : Component, IClick
{
    Label text;
    List<MusicBoard.Link> links;

    /// <summary>Called on a click beside all links.</summary>
    public Action OnMiss;

    internal void Init(Label label, List<MusicBoard.Link> inIt) => (text, links) = (label, inIt);

    public void OnClick(PointerEvent e)
    {
        if (Hit(e.Position) is { } address) Desktop.OpenUrl(address);
        else OnMiss?.Invoke();
    }

    /// <summary>Returns the address under a point of the screen; null if there is none.</summary>
    internal string Hit(Vector2 screen)
    {
        if (links.Count == 0 || !text.Box.TryLocal(screen, out var at)) return null;
        var (lines, characters) = (text.Layout.Lines, text.Layout.Characters);
        if (lines.Count == 0) return null;
        at *= text.PixelsPerUnit;
        int line = 0;
        while (line < lines.Count - 1 && lines[line].Top - lines[line].Height >= at.Y) line++;
        int end = line + 1 < lines.Count ? lines[line + 1].First : characters.Count;
        int hit = lines[line].First;
        while (hit < end && (at.X < characters[hit].X || at.X >= characters[hit].X + characters[hit].Width)) hit++;
        return hit < end ? links.Find(link => hit >= link.Start && hit < link.End).Address : null;
    }
}
