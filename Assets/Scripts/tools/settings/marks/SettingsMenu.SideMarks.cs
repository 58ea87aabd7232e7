namespace Tarnwel;

// The side list shows which pages were changed, and which hold something new.
public sealed partial class SettingsMenu
{
    /// <summary>Updates the marks of the designers, which come first in "items", and of the sections.</summary>
    public void RefreshSectionMarks()
    {
        // For each designer, in the order of DESIGNERS. As pages, though, they are counted after the sections.
        bool[] changed = [UnitFit.Changed, sounds?.Pending ?? false, Fx.MovedCount > 0];
        for (int i = 0; i < changed.Length && i < items.Count; i++)
            MarkItem(items[i], changed[i], sections.Length + i == sectionIndex);
        RefreshPageMarks();
    }

    /// <summary>
    /// Updates what an edited value can change: the sections' marks, and two switches of the quick menu. The designers' marks
    /// don't depend on the values, and are slow to work out.
    /// </summary>
    void RefreshPageMarks()
    {
        PaintCursor();
        PaintTrace();
        for (int i = 0; i < sections.Length && i + DESIGNERS.Length < items.Count; i++)
        {
            var item = items[i + DESIGNERS.Length];
            MarkItem(item, SectionChanged(sections[i].Field), i == sectionIndex);
            NewSectionMark(item, sections[i].Field);
        }
    }

    /// <summary>The effect designer calls this after its own changes.</summary>
    public void MarkEffects() => RefreshSectionMarks();

    static void MarkItem(UiObject item, bool changed, bool current)
    {
        foreach (var text in item.GetAll<Label>(inactiveToo: true)) text.Color = changed ? AMBER : current ? TEXT : MUTED;
    }
}
