using System.Reflection;

namespace Tarnwel;

// Opens the page that holds a value, and lands on its row.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// The row to which the next page that is built scrolls. jumpName: its name, null if the page needn't. jumpField: its value;
    /// null for a sound's row.
    /// </summary>
    string jumpName;
    FieldInfo jumpField;

    /// <summary>The place of a value's row: the page, and the group on it.</summary>
    readonly record struct RowPlace(int Section, string Group);

    /// <summary>Returns all places that show a value: its own, and those that mirror it.</summary>
    List<RowPlace> PlacesOf(FieldInfo f)
    {
        List<RowPlace> places = [];
        for (int page = 0; page < sections.Length; page++)
            foreach (var (part, _) in Family(sections[page].Field))
            {
                if (BiomeSectionAttribute.Numbers(part) == f.DeclaringType)
                    places.Add(new(page, Within(NestTitle(part), GroupOf(f))));
                foreach (var mirror in f.GetCustomAttributes<MirrorAttribute>())
                    if (mirror.Section == part.Name) places.Add(new(page, Within(NestTitle(part), mirror.Group)));
            }
        return places;
    }

    /// <summary>
    /// Whether a section has a board in place of rows, on another section's page. Only the music has: its board is on the sounds'
    /// page.
    /// </summary>
    public static bool OwnBoard(FieldInfo sf) => sf.FieldType == typeof(GameConfig.MusicCfg);

    /// <summary>Opens the page of something that was found, at its row. The search can be taken up again later.</summary>
    void Jump(Entry to)
    {
        ParkSearch();
        // Both ends of a range share the lower one's row.
        var field = RangePair.FromOf(to.Field) ?? to.Field;
        if (field == null) sounds.Reveal(to.Name);
        GoTo(to.Section, field, field?.Name ?? to.Name);
    }

    /// <summary>Opens the named tab that has a value's row, and unfolds the creature's card if the row stands on one.</summary>
    void OpenTabOf(int page, FieldInfo field)
    {
        var section = sections[page].Field;
        if (OpenTab(section) != null && TabAttribute.Of(field) is { } tab) sectionTab[section.Name] = tab;
        bool onCard = field.DeclaringType == typeof(GameConfig.EnemyCfg) && IsUnitParam(field);
        if (onCard && field.GetCustomAttribute<UnitAttribute>() is { } unit) openUnits.Add(unit.Creature);
    }

    public void JumpToRow(int section, FieldInfo f) => GoTo(section, f, f.Name);

    /// <summary>Opens a page, which then scrolls to a row.</summary>
    /// <param name="field">The row's value; null for a sound's row.</param>
    /// <param name="row">Name of the row's object.</param>
    void GoTo(int page, FieldInfo field, string row)
    {
        (sectionIndex, jumpName, jumpField) = (page, row, field);
        if (field != null)
        {
            var type = sections[page].Field.FieldType;
            if (type == typeof(GameConfig.EnemyCfg))
                EnemiesUnitsShown = field.DeclaringType == typeof(GameConfig.EnemyCfg) && IsUnitParam(field);
            if (type == typeof(GameConfig.LayoutCfg)) LayoutRulesShown = false;
            OpenTabOf(page, field);
            ShowBiomeOf(field);
            FoldReveal(page, field);
        }
        Remember();
        Rebuild();
    }

    /// <summary>Called when a page has been built: scrolls to the row that was asked for, and flashes it.</summary>
    public void LandJump()
    {
        // Share of the view's height above the row, once the page has scrolled to it.
        const float SHARE_ABOVE = 0.3f;
        if (jumpName == null) return;
        var row = (jumpField == null ? null : rowOf.GetValueOrDefault(jumpField)) ?? FindRow(scrollContent, jumpName);
        (jumpName, jumpField) = (null, null);
        if (!row.Lives()) return;
        float top = scrollContent.ToLocal(row.ToWorld(new(0, row.Rect.Top))).Y - scrollContent.Rect.Top;
        scroll.Velocity = 0;
        scroll.Offset = Math.Clamp(-top - SHARE_ABOVE * scroll.ViewHeight, 0, MostScroll);
        KeepScroll();
        Flash(OnSounds ? sounds.FillNow(row.Name) ?? row : row);
    }

    static UiObject FindRow(SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
            if ((child.Name == name ? child as UiObject : FindRow(child, name)) is { } found) return found;
        return null;
    }

    /// <summary>
    /// Called when the sound designer has built its page: scrolls just far enough to show knobs that were just opened.
    /// </summary>
    public void RevealKnobs()
    {
        const float MARGIN = 12;
        if (sounds == null || !sounds.TakeReveal(out var span)) return;
        float offset = Math.Max(0, scroll.Offset), least = span.bottom + MARGIN - scroll.ViewHeight;
        if (offset < least) offset = Math.Min(least, span.top);
        scroll.Velocity = 0;
        scroll.Offset = Math.Clamp(offset, 0, MostScroll);
        keptAt = scroll.Offset;
    }
}
