namespace Tarnwel;

/// <summary>
/// Keeps a tip just below the pointer and within its canvas. Its anchor is the canvas's middle, its pivot the middle of its top
/// edge.
/// </summary>
public sealed class TipFollow : Component
{
    /// <summary>
    /// Empty space in units of the canvas: on both sides of the text, between pointer and tip, and between tip and canvas edge.
    /// </summary>
    const float PAD = 10, DROP = 14, EDGE = 6;

    /// <summary>
    /// The tip's upper edge never gets higher above the canvas's middle than this, so that it doesn't cover the buttons above.
    /// </summary>
    public float Top = float.PositiveInfinity;

    UiObject tip, area;
    Label text;

    /// <summary>Height of a tip with one line.</summary>
    float height;

    protected override void OnWake()
    {
        tip = (UiObject)Object;
        height = tip.Size.Y;
        area = tip.Canvas?.Object as UiObject;
        text = tip.GetAll<Label>(inactiveToo: true).FirstOrDefault();
    }

    protected override void OnLate()
    {
        if (!area.Lives() || Mouse.Current is not { } mouse) return;
        if (text.Lives()) tip.Size = new(text.PreferredWidth + 2 * PAD, height + FurtherLines());
        if (!area.TryLocal(mouse.Position, out Vector2 at)) return;
        Vector2 size = tip.Rect.Size, half = area.Rect.Size / 2;
        float aside = Math.Max(0, half.X - size.X / 2 - EDGE);
        float highest = half.Y - EDGE, lowest = Math.Min(size.Y - half.Y + EDGE, highest);
        tip.Place = new(Math.Clamp(at.X, -aside, aside), Math.Clamp(Math.Min(at.Y - DROP, Top), lowest, highest));
    }

    /// <summary>Height of the text's lines below the first one.</summary>
    float FurtherLines()
    {
        int more = text.Text.AsSpan().Count('\n');
        return text.PreferredHeight * more / (more + 1);
    }
}
