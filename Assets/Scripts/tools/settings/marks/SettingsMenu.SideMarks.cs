namespace Tarnwel;

/// <summary>The side list shows which pages were changed, and which hold something new.</summary>
public sealed partial class SettingsMenu
{
    public void RefreshSectionMarks()
    {
        const int DESIGNERS = 3;
        PaintCursor();
        PaintTrace();
        int n = sections.Length;
        Mark(0, UnitFit.Changed, n);
        Mark(1, sounds?.Pending ?? false, n + 1);
        Mark(2, Fx.MovedCount > 0, n + 2);
        for (int i = 0; i < n && i + DESIGNERS < items.Count; i++)
        {
            Mark(i + DESIGNERS, SectionChanged(sections[i].Field), i);
            NewSectionMark(items[i + DESIGNERS], sections[i].Field);
        }

        void Mark(int entry, bool changed, int page)
        {
            if (entry < items.Count) MarkItem(items[entry], changed, page == sectionIndex);
        }
    }

    /// <summary>The effect designer calls this after its own changes.</summary>
    public void MarkEffects() => RefreshSectionMarks();

    static void MarkItem(UiObject item, bool changed, bool current)
    {
        foreach (var text in item.GetAll<Label>(inactiveToo: true)) text.Color = changed ? AMBER : current ? TEXT : MUTED;
    }
}
