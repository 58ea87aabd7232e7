namespace Tarnwel;

// The box in the window's head into which a search is typed.
public sealed partial class SettingsMenu
{
    /// <summary>Lays out texts that are only measured.</summary>
    static readonly TextLayout measured = new();

    /// <summary>Pixels per unit when the box was last dressed.</summary>
    float searchPpu;

    static int SearchFont => Math.Clamp(Maths.RoundInt(GameConfig.I.game.searchFont), 8, 96);

    public void DressSearch()
    {
        int size = SearchFont;
        float height = Math.Clamp(size * 0.5f + 14, 30, 44);
        searchBox.Box.Size = searchBox.Box.Size with { Y = height };
        At(searchClear, RIGHT, RIGHT, Vector2.Zero, new(height, height));
        searchClearInk.FontSize = Maths.RoundInt(Math.Clamp(height * 0.5f, 12, 24));
        searchPpu = searchHint.PixelsPerUnit;
        foreach (var text in (ReadOnlySpan<Label>)[searchBox.Label, searchHint])
        {
            Fonts.Dress(text, size);
            text.FontSize = size;
            Fill(text, Vector2.Zero, Vector2.One, new(8, 0), new(-height, 0));
        }
        var onLine = new Vector2(0, BaselineNudge(searchHint, searchHint.Text, headTitle));
        searchBox.Label.Box.Place += onLine;
        searchHint.Box.Place += onLine;
        searchBox.Refresh();
    }

    /// <summary>Called when a font's letters have moved within their texture.</summary>
    public void OnFontRebuilt(Font f)
    {
        if (searchBox.Lives() && searchBox.Label is { } label && label.Font == f) searchBox.Refresh();
    }

    /// <summary>
    /// Finds the lowest and the highest ink that a text would have in this label, in the label's units; false if it has none.
    /// </summary>
    static bool GlyphSpan(Label t, string text, out float lo, out float hi)
    {
        (lo, hi) = (0, 0);
        if (!t.Lives() || string.IsNullOrEmpty(text)) return false;
        measured.Lay(text, t.Settings);
        if (measured.Corners.Count == 0) return false;
        float unit = 1 / Math.Max(t.PixelsPerUnit, 0.01f);
        (lo, hi) = (measured.Corners.Min(c => c.Y) * unit, measured.Corners.Max(c => c.Y) * unit);
        return hi > lo;
    }

    /// <summary>
    /// Returns how far to move a text up so that its lowest ink is level with another text's. If there is no other, the text goes
    /// to the middle of its box.
    /// </summary>
    /// <param name="line">The other text.</param>
    static float BaselineNudge(Label t, string text, Label line)
    {
        if (!GlyphSpan(t, text, out float lo, out float hi)) return 0;
        Rect room = t.Box.Rect;
        float goal = room.Y + room.H / 2 - (hi - lo) / 2;
        if (GlyphSpan(line, line.Alive()?.Text, out float foot, out _)) goal = t.Box.ToLocal(line.Box.ToWorld(new(0, foot))).Y;
        float pixels = Math.Max(t.PixelsPerUnit, 0.01f);
        return Maths.Round((goal - lo) * pixels) / pixels;
    }
}
