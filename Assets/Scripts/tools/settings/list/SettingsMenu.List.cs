using System.Reflection;

namespace Tarnwel;

// The list of pages. Its entries are numbered, first the three designers, then the sections, but SlotOf tells where each is
// shown. Pages are numbered the other way round, the designers last.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Size of the titles. They are in the plain font, as the pixel font would take too much of the pages' room.
    /// </summary>
    const int ITEM_FONT = 12;
    const int ICON_FONT = 12;
    const float ITEM_H = 22, ITEM_GAP = 2, ITEM_STEP = ITEM_H + ITEM_GAP, ITEM_TEXT_X = 26;

    static readonly Tints ITEM_TINTS = Tints.Standard with
    {
        Highlighted = Color.White.WithAlpha(0.9f),
        Pressed = new(0.8f, 0.8f, 0.8f, 0.9f),
    };

    readonly List<UiObject> items = [];

    int ItemCount => sections.Length + DESIGNERS.Length;

    void FillList()
    {
        Clear(sectionList);
        items.Clear();
        dragged = -1;
        FitColumns();

        // In the order of DESIGNERS.
        bool[] changed = [UnitFit.Changed, sounds.Pending, Fx.MovedCount > 0];
        for (int i = 0; i < DESIGNERS.Length; i++)
            ListItem(DESIGNERS[i].Title, DESIGNERS[i].Icon, sections.Length + i, changed[i]);
        for (int i = 0; i < sections.Length; i++)
        {
            var (field, mark) = sections[i];
            NewSectionMark(ListItem(mark.Title, mark.Icon, i, SectionChanged(field)), field);
        }
    }

    /// <summary>Divides the entries between the two columns, as the window's height allows.</summary>
    void FitColumns()
    {
        rowsNow = SideRows(ItemCount);
        sectionList.Size = sectionList.Size with { Y = rowsNow * ITEM_STEP };
    }

    UiObject ListItem(string text, string icon, int page, bool changed)
    {
        bool current = page == sectionIndex;
        var item = PointerArea(sectionList, "item");
        if (current) item.Get<Image>().Color = PANEL2;
        AddItem(item);
        var button = item.Add<Button>();
        button.Tints = ITEM_TINTS;
        button.Clicked += () =>
        {
            if (arranging) return;
            LeaveSearch();
            GoTo(page);
        };

        // A short bar marks the open page's entry.
        if (current) At(Panel(item, "dot", ACCENT), LEFT, LEFT, Vector2.Zero, new(2, 14));
        var ink = changed ? AMBER : current ? TEXT : MUTED;
        if (!string.IsNullOrEmpty(icon)) At(Glyph(item, icon, ICON_FONT, ink), LEFT, LEFT, new(4, 0), new(16, ITEM_H));
        Fill(PlainText(item, text, ITEM_FONT, ink, TextAlign.Left), Vector2.Zero, Vector2.One, new(ITEM_TEXT_X, 0), new(-4, 0));
        return item;
    }

    /// <summary>Whether some value on a section's page differs from the built-in one.</summary>
    bool SectionChanged(FieldInfo section)
    {
        foreach (var (part, _) in Family(section))
            if (PartChanged(part)) return true;
        return false;
    }

    /// <summary>Shows on an entry whether its page has values that nobody has looked at.</summary>
    void NewSectionMark(UiObject item, FieldInfo section)
    {
        bool fresh = SectionHasNew(section);
        if (item.Find("new") is { } dot) dot.Active = fresh;
        else if (fresh) SeeAllOnClick(NewDot(item, new(6.5f, -6.5f)), () => NewInSection(section));
    }
}
