using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The list of all units, which drops down from the unit's line.
public sealed partial class UnitForge
{
    const string SUB_ICON = "\uE06F";

    /// <summary>Place and width of the list, and its least height.</summary>
    const float LIST_X = 114, LIST_Y = 18, LIST_W = 290, LIST_LEAST = 120;

    /// <summary>
    /// Margin above and below the rows, the heights of a row and of a group's heading, and the space before a group.
    /// </summary>
    const float LIST_TOP = 8, LIST_ROW = 18, LIST_HEAD = 16, LIST_GAP = 4;

    /// <summary>Left edge of a unit's name in its row.</summary>
    const float NAME_X = 22;

    /// <summary>Width of the mark behind the name of a unit with several bodies, and the gap between the two.</summary>
    const float MORE_W = 12, MORE_GAP = 3;

    /// <summary>Width of the scroll bar.</summary>
    const float BAR_W = 10;

    static readonly Tints ROW_TINTS = Tints.Standard with { Highlighted = new(1.35f, 1.35f, 1.45f) };

    /// <summary>A unit in the list. One with several bodies has a mark behind its name, and a list of them beside it.</summary>
    sealed class ListRow
    {
        public UiObject Box, Dot;
        public Label Name, More;
        public BodyList Bodies;

        /// <summary>x of the mark behind the name.</summary>
        public float MoreX => MathF.Ceiling(Name.PreferredWidth) + NAME_X + MORE_GAP;
    }

    bool listOpen;
    UiObject listCatch, listPanel, listView, listBody;
    Scrollbar listBar;
    SmoothScroll listScroll;

    /// <summary>The list's rows, by kit; null until the page is first shown.</summary>
    ListRow[] listRows;

    void BuildList()
    {
        listCatch = Panel(host, "catch", CLEAR);
        listCatch.Stretch();
        listCatch.Get<Image>().CatchesPointer = true;
        var shut = listCatch.Add<Button>();
        shut.Tinted = false;
        shut.Clicked += () => ShowList(false);
        // Escape and a press beside the page close it, too.
        listCatch.Add<ClickAway>().Init(() => ShowList(false));

        listPanel = Put(Panel(host, "list", PANEL2), TOP_LEFT, LIST_X, -LIST_Y, LIST_W, ListHeight());
        listPanel.Add<Outline>().Color = LINE;
        listView = new UiObject("view", listPanel);
        listView.Add<ClipMask>();
        listView.Stretch();
        listBody = Put(Panel(listView, "rows", CLEAR), TOP_LEFT, 0, 0, LIST_W, ListHeight());
        listBar = SkinBar(listPanel, 1);
        listScroll = listPanel.Add<SmoothScroll>();
        (listScroll.Content, listScroll.Viewport, listScroll.WheelStep, listScroll.Bar) = (listBody, listView, 18, listBar);
        listCatch.Active = listPanel.Active = false;
    }

    /// <summary>Adds a scrollbar along the right edge of a list.</summary>
    static Scrollbar SkinBar(UiObject parent, float inset) => ScrollRail(parent, new(-BAR_W - inset, inset), new(-inset, -inset));

    static bool BeginsGroup(int kit) => kit == 0 || UnitFit.Kits[kit].Group != UnitFit.Kits[kit - 1].Group;

    static float ListHeight()
    {
        float height = 2 * LIST_TOP;
        for (int i = 0; i < UnitFit.Kits.Count; i++)
            height += LIST_ROW + (BeginsGroup(i) ? LIST_HEAD + (i > 0 ? LIST_GAP : 0) : 0);
        return height;
    }

    void FillList()
    {
        if (listRows != null) return;
        listRows = new ListRow[UnitFit.Kits.Count];
        float y = -LIST_TOP;
        for (int i = 0; i < listRows.Length; i++)
        {
            if (BeginsGroup(i))
            {
                if (i > 0) y -= LIST_GAP;
                var head = PlainText(listBody, UnitFit.Kits[i].Group, 9, MUTED, TextAlign.BottomLeft, bold: true);
                Put(head, TOP_LEFT, 12, y, 266, LIST_HEAD);
                y -= LIST_HEAD;
            }
            listRows[i] = AddKit(i, y);
            y -= LIST_ROW;
        }
        Log.Info($"Конструктор юнитов: список собран, строк {listRows.Length}, высотой {(int)ListHeight()}");
    }

    ListRow AddKit(int i, float y)
    {
        var kit = UnitFit.Kits[i];
        var (box, dot) = EntryRow(listBody, 4, y, 282, () => Choose(i));
        var row = new ListRow { Box = box, Dot = dot, Name = PlainText(box, kit.Title, 11, TEXT, TextAlign.Left) };
        Put(row.Name, LEFT, NAME_X, 0, 250, LIST_ROW);
        if (kit.Body is not { Count: > 1 } body) return row;
        row.More = Put(Glyph(box, SUB_ICON, 11, MUTED), LEFT, row.MoreX, 0, MORE_W, LIST_ROW);
        row.Bodies = AddBodies(i, body);
        return row;
    }

    /// <summary>Adds a row that can be clicked, with a dot for the one that is chosen.</summary>
    static (UiObject Row, UiObject Dot) EntryRow(UiObject parent, float x, float y, float width, Action click)
    {
        var row = Put(Panel(parent, "row", PANEL2), TOP_LEFT, x, y, width, LIST_ROW);
        var button = row.Add<Button>();
        button.Tints = ROW_TINTS;
        button.Clicked += click;
        var dot = Put(Panel(row, "dot", ACCENT), LEFT, 10, 0, 5, 5);
        dot.Get<Image>().CatchesPointer = false;
        return (row, dot);
    }

    void ShowList(bool value)
    {
        listOpen = value;
        CloseSub();
        if (!listPanel.Lives()) return;
        if (value)
        {
            FillList();
            for (int i = 0; i < listRows.Length; i++)
            {
                listRows[i].Name.Color = i == kitIndex ? ACCENT : TEXT;
                listRows[i].Dot.Active = i == kitIndex;
            }
            Stretch();
        }
        listPanel.Active = listCatch.Active = value;
    }

    /// <summary>Height of the list that fits into the page.</summary>
    float ListShown => Math.Min(ListHeight(), Math.Max(LIST_LEAST, host.Rect.H - LIST_Y - LIST_TOP));

    /// <summary>Makes the list as high as its rows need, or as the page has room for.</summary>
    void Stretch()
    {
        float full = ListHeight(), shown = ListShown;
        (listPanel.Size, listBody.Size) = (new(LIST_W, shown), new(LIST_W, full));
        bool scrolls = full > shown + 0.5f;
        listBar.Object.Active = scrolls;
        listView.OffsetMax = new(scrolls ? -8 : 0, 0);
        listScroll.Offset = 0;
    }

    static bool Over(UiObject box, Vector2 at) => box.Lives() && box.ActiveInTree && box.Contains(at);

    /// <summary>Returns the index of the unit at a point of the screen; −1 for none.</summary>
    int RowAt(Vector2 at)
    {
        for (int i = 0; i < listRows.Length && Over(listView, at); i++)
            if (Over(listRows[i].Box, at)) return i;
        return -1;
    }
}
