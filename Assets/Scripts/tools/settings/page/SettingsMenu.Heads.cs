using System.Reflection;

namespace Tarnwel;

// The headings of groups. All are named "group", by which IsHead knows them.
public sealed partial class SettingsMenu
{
    /// <summary>Heights of the headings of both levels, and the gaps above them.</summary>
    const float GROUP_H = 30, GROUP_GAP = 10, SUBGROUP_H = 26, SUBGROUP_GAP = 6;

    /// <summary>SUBGROUP_INDENT: pixels to the left of a subheading's line and of nested tabs. HEAD_LABEL_W: width of a title.</summary>
    const float SUBGROUP_INDENT = 16, HEAD_LABEL_W = 600;

    /// <summary>Adds a heading that can't be folded; returns the y below it.</summary>
    float GroupRow(UiObject parent, string title, float y) => GroupRow(parent, title, y, fold: false, shut: false);

    /// <summary>Adds a heading of the first level; returns the y below it.</summary>
    /// <param name="y">Place of its upper edge: 0 at the parent's top, negative below that.</param>
    /// <param name="fold">Whether the group can be folded.</param>
    /// <param name="shut">Whether it is folded now.</param>
    float GroupRow(UiObject parent, string title, float y, bool fold, bool shut)
    {
        // Height of a line of text, as a multiple of its font's size, and the space below a heading that can't be folded.
        const float LINE_H = 1.16f, BELOW = 7;
        // The first heading of a page needs no gap above it.
        if (y < -1) y -= GROUP_GAP;
        float height = fold ? GROUP_H : Math.Max(GROUP_H, BELOW + MathF.Ceiling(LINE_H * GROUP_FONT));
        var row = HeadPanel(parent, y, height, out y);
        var label = Label(row, title, GROUP_FONT, ACCENT, fold ? TextAlign.Left : TextAlign.BottomLeft, bold: true);
        Fill(Panel(row, "line", ACCENT_LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(-24, 1));
        if (!fold)
        {
            At(label, Vector2.Zero, Vector2.Zero, new(0, BELOW), new(HEAD_LABEL_W, 20));
            return y;
        }
        At(label, Vector2.Zero, LEFT, new(5, 17), new(HEAD_LABEL_W, 20));
        label.Object.Add<InkCenterOnce>().ink = label;
        FoldControls(row, label, ACCENT, size: 15, arrowAt: new(-5, 17), title, sub: null, shut);
        return y;
    }

    /// <summary>Adds a heading of the second level. top: the title of the heading above it.</summary>
    float SubGroupRow(UiObject parent, string title, float y, string top, bool shut)
    {
        var ink = ACCENT.WithAlpha(ACCENT.A * 0.75f);
        var row = HeadPanel(parent, y - SUBGROUP_GAP, SUBGROUP_H, out y);
        var label = Label(row, title, SUBGROUP_FONT, ink, TextAlign.Left, bold: true);
        At(label, Vector2.Zero, LEFT, new(18, 14), new(HEAD_LABEL_W, 18));
        label.Object.Add<InkCenterOnce>().ink = label;
        Fill(Panel(row, "line", ACCENT_LINE), Vector2.Zero, new(0.5f, 0), new(SUBGROUP_INDENT, 0), new(0, 1));
        FoldControls(row, label, ink, size: 11, arrowAt: new(10, 14), top, title, shut);
        return y;
    }

    static UiObject HeadPanel(UiObject parent, float y, float height, out float below)
    {
        var row = Panel(parent, "group", CLEAR);
        below = y - height;
        Fill(row, TOP_LEFT, TOP_RIGHT, new(0, below), new(0, y));
        return row;
    }

    /// <summary>Adds the tabs of a nested section that has values for each biome or walker; returns the y below them.</summary>
    float NestedTabs(FieldInfo section, float y)
    {
        const float GAP = 6, RIGHT_ROOM = 24;
        y -= GAP;
        var strip = Panel(scrollContent, "tabs", CLEAR);
        Fill(strip, TOP_LEFT, TOP_RIGHT, new(SUBGROUP_INDENT, y - TAB_H), new(-RIGHT_ROOM, y));
        Fill(Panel(strip, "line", LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 1));
        BiomeSectionTabs(section, strip);
        return y - TAB_H - 2;
    }
}
