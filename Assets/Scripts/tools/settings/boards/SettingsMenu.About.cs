using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>Adds the notes about the open biome or walker to a page; returns the y below them.</summary>
    /// <param name="sf">Field of the open section in GameConfig.</param>
    /// <param name="nest">The heading that the notes stand under; null for none.</param>
    float AboutBoard(UiObject parent, FieldInfo sf, float y, string nest = null)
    {
        const float ABOUT_LINE = 20, MARGIN = 8, TEXT_RIGHT = 24;
        if (!BiomeSectionAttribute.Has(sf) || CommonOpen(sf)) return y;
        var about = sf.FieldType.GetField(SectionBiome(sf))?.GetCustomAttribute<AboutAttribute>();
        if (about is not { Lines: { Length: > 0 } lines }) return y;

        string title = BiomeSectionAttribute.Walkers(sf) ? "Памятка вида" : "Памятка биома";
        bool shut = nest != null && IsFolded(nest, title);
        y = nest == null ? FoldRow(parent, title, y, out shut) : SubGroupRow(parent, title, y, nest, shut);
        if (shut) return y;

        var box = Panel(parent, "about", CLEAR);
        var text = Label(box, string.Join('\n', lines), 14, TEXT, TextAlign.TopLeft);
        text.Wraps = true;
        float width = parent.Rect.W - TEXT_LEFT - TEXT_RIGHT;
        float height = Math.Max(ABOUT_LINE * lines.Length, MathF.Ceiling(text.HeightOf(text.Text, width))) + MARGIN;
        Fill(box, TOP_LEFT, TOP_RIGHT, new(0, y - height), new(0, y));
        Fill(text, Vector2.Zero, Vector2.One, new(TEXT_LEFT, 0), new(-TEXT_RIGHT, -6));
        return y - height;
    }
}
