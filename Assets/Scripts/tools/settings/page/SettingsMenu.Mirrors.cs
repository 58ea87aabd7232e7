using System.Reflection;

namespace Tarnwel;

// Some values are shown on several pages. Each of their rows leads to the others.
public sealed partial class SettingsMenu
{
    /// <param name="Home">The section that the value belongs to.</param>
    /// <param name="Group">Title of the group that it joins in another section.</param>
    readonly record struct Mirror(FieldInfo Field, ParamAttribute Param, FieldInfo Home, string Group);

    /// <summary>Other sections' values that are shown in this one too.</summary>
    static List<Mirror> MirrorsInto(FieldInfo section)
    {
        List<Mirror> found = [];
        foreach (var (home, _) in AllSections)
            foreach (var (field, param) in ConfigFields.Marked<ParamAttribute>(BiomeSectionAttribute.Numbers(home)))
                if (field.Has<MirrorAttribute>())
                    foreach (var mirror in field.GetCustomAttributes<MirrorAttribute>())
                        if (mirror.Section == section.Name) found.Add(new(field, param, home, mirror.Group));
        return found;
    }

    /// <summary>
    /// Builds the rows that join a group. If group is null, builds those whose group isn't on the page, under their own headings.
    /// </summary>
    /// <param name="placed">The section's groups, which have got their rows.</param>
    /// <param name="nest">
    /// Heading under which the section stands on another's page; null on its own page. Only needed when group is null.
    /// </param>
    /// <param name="nestShut">Whether that heading is folded.</param>
    float MirrorRows(List<Mirror> mirrors, HashSet<string> placed, string group, float y, string nest, bool nestShut)
    {
        Dictionary<string, bool> shut = [];
        foreach (var mirror in mirrors)
        {
            if (group != null ? mirror.Group != group : placed.Contains(mirror.Group)) continue;
            if (group == null && !shut.ContainsKey(mirror.Group))
            {
                y = MirrorHead(mirror.Group, y, nest, nestShut, out bool folded);
                shut[mirror.Group] = folded;
            }
            if (shut.GetValueOrDefault(mirror.Group)) continue;
            object Values(GameConfig cfg) => Shown(mirror.Home, cfg);
            y = ParamRow(scrollContent, mirror.Field, mirror.Param, Values(GameConfig.I), Values(Defaults), Values(Launched), y);
            MirrorLinks(scrollContent, mirror.Field, sectionIndex);
        }
        return y;
    }

    float MirrorHead(string title, float y, string nest, bool nestShut, out bool shut)
    {
        if (nest == null) return FoldRow(scrollContent, title, y, out shut);
        shut = nestShut || IsFolded(nest, title);
        return nestShut ? y : SubGroupRow(scrollContent, title, y, nest, shut);
    }

    /// <summary>Puts links to a value's other places behind its title.</summary>
    /// <param name="here">Index of the section whose page shows the row.</param>
    void MirrorLinks(UiObject parent, FieldInfo f, int here)
    {
        if (!f.Has<MirrorAttribute>()) return;
        if (parent.Children.LastOrDefault(c => c.Name == f.Name) is not UiObject row) return;
        float x = AfterTitle(row);
        foreach (var place in PlacesOf(f))
            if (place.Section != here) x = MirrorLink(row, f, place, x);
    }

    float AfterTitle(UiObject row)
    {
        const float GAP = 14, STAR_ROOM = 20;
        if (row.Find("titlenote") is UiObject note) return note.Place.X + note.Get<Label>().PreferredWidth + GAP;
        float title = row.Find("label")?.Get<Label>()?.PreferredWidth ?? 0;
        return TEXT_LEFT + Math.Min(title, geo.TitleW - STAR_ROOM) + GAP;
    }

    float MirrorLink(UiObject row, FieldInfo f, RowPlace place, float x)
    {
        const float ICON_W = 13, GAP = 10, BESIDE_TITLE_Y = -9, ABOVE_CONTROLS_Y = -2, H = 14;
        var icon = Glyph(row, "\uE553", 9, ACCENT);
        var text = Label(row, Within(sections[place.Section].Mark.Title, place.Group), 8, ACCENT, TextAlign.Left);
        float width = text.PreferredWidth;
        float y = x + ICON_W + width > geo.CtlX ? ABOVE_CONTROLS_Y : BESIDE_TITLE_Y;
        At(icon, TOP_LEFT, TOP_LEFT, new(x, y), new(12, H));
        At(text, TOP_LEFT, TOP_LEFT, new(x + ICON_W, y), new(width + 4, H));
        foreach (var part in (Label[])[icon, text])
        {
            part.CatchesPointer = true;
            part.Object.Add<MirrorLinkTint>().Parts = [icon, text];
            var button = part.Object.Add<Button>();
            button.Tinted = false;
            button.Clicked += () => JumpToRow(place.Section, f);
        }
        return x + width + ICON_W + GAP;
    }
}
