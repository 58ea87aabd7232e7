namespace Tarnwel;

// The column at the left, with the list of pages.
public sealed partial class SettingsMenu
{
    /// <summary>Width of the column before its titles are measured, and the least and the greatest one after that.</summary>
    const float SIDE_W = 296, SIDE_LEAST = 200, SIDE_MOST = 380;

    /// <summary>Space beside, above and below the list.</summary>
    const float SIDE_PAD = 3, SIDE_TOP = 40, SIDE_BOTTOM = 8;

    const int SIDE_COLS = 2;

    /// <summary>The list's entries besides the sections, in the order of STAND_IDS.</summary>
    static readonly (string Title, string Icon)[] DESIGNERS =
    [
        ("Конструктор юнитов", "\uE1B1"), ("Конструктор звуков", "\uE55A"), ("Конструктор эффектов", "\uE47E"),
    ];

    float sideW = SIDE_W;
    UiObject sideRect, sectionList;

    float ListW => sideW - 2 * SIDE_PAD;

    /// <summary>Returns the width for the list's two columns, each as wide as the longest title.</summary>
    float MeasureSide()
    {
        var sample = PlainText(root, "", ITEM_FONT, TEXT, TextAlign.Left);
        float widest = DESIGNERS.Select(d => d.Title).Concat(sections.Select(s => s.Mark.Title)).Max(sample.WidthOf);
        sample.Object.Discard();
        float column = MathF.Ceiling(widest) + ITEM_TEXT_X + 6;
        return Math.Clamp(column * SIDE_COLS + 2 * SIDE_PAD, SIDE_LEAST, SIDE_MOST);
    }

    void BuildSide()
    {
        sideRect = Panel(winRect, "side", PANEL);
        Fill(sideRect, Vector2.Zero, TOP_LEFT, Vector2.Zero, new(sideW, -HEADER_H));
        Chrome(sideRect);
        Fill(Panel(sideRect, "divider", LINE), BOTTOM_RIGHT, Vector2.One, new(-1, 0), Vector2.Zero);
        var heading = Pixel(sideRect, "РАЗДЕЛЫ", 11, MUTED, TextAlign.Left);
        At(heading, TOP_LEFT, TOP_LEFT, new(4, -12), new(200, 18));
        MakePencil(heading);

        var view = PointerArea(sideRect, "sectionsView");
        Fill(view, Vector2.Zero, Vector2.One, new(0, SIDE_BOTTOM), new(0, -SIDE_TOP));
        view.Add<ClipMask>();
        sectionList = Column(view, "sections", top: 0, SIDE_PAD);
        var list = view.Add<ScrollView>();
        (list.Viewport, list.Content, list.WheelStep) = (view, sectionList, 30);
    }

    /// <summary>Returns how many entries stand in the first column: as many as fit into the view, but at least half.</summary>
    int SideRows(int total)
    {
        int half = (total + 1) / SIDE_COLS;
        int fit = sideRect.Lives() ? Maths.FloorInt((sideRect.Rect.H - SIDE_TOP - SIDE_BOTTOM) / ITEM_STEP) : 0;
        return Math.Max(1, Math.Max(fit, half));
    }
}
