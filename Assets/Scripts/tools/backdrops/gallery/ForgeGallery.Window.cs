using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The window around the tiles.
public sealed partial class ForgeGallery
{
    /// <summary>Key under which the window's place and size are remembered.</summary>
    const string POS = "backdropforge.gallery";

    /// <summary>Size of the window until it is changed, and width of the column with the folders.</summary>
    const float W = 900, H = 640, SIDE = 210;

    /// <summary>
    /// Heights of the head and of the status line, the space around the tiles, and the side of a button in the head.
    /// </summary>
    const float HEAD = 54, FOOT = 30, PAD = 14, ICON = 28;

    /// <summary>Size of a tab, and its distance from the tab bar's upper edge.</summary>
    const float TAB_W = 81, TAB_H = 24, TAB_INSET = 3;

    /// <summary>Left end of the field for searching, its usual width, and the room that the buttons to the right of it take.</summary>
    const float SEARCH_X = 194, SEARCH_W = 240, BUTTONS_W = 232;

    /// <summary>Left end of each tab in the tab bar.</summary>
    static readonly float[] TAB_X = [3, 86];

    /// <summary>Units that a notch of the wheel scrolls the tiles.</summary>
    const float WHEEL = 80;

    /// <summary>Smallest size of the window, and its place until it is moved.</summary>
    static readonly Vector2 MIN = new(640, 340), FIRST_PLACE = new(12, -230);
    static readonly string[] SIZE_TIPS = ["Мелкие плитки", "Средние плитки", "Крупные плитки"];
    static readonly string[] SIZE_GLYPHS = [G_TILES_S, G_TILES_M, G_TILES_L];

    /// <summary>
    /// The tiles lie on the grid, of which the view shows a part; the folders on folderList, of which folderView does. Bar: the
    /// groove of the tiles' scroll bar.
    /// </summary>
    UiObject win, search, folderList, folderView, view, grid, bar;

    /// <summary>The handle of the scroll bar, and the plate behind the chosen tab.</summary>
    Image thumb, tabLight;
    Label[] tabs;
    Label status;

    /// <summary>Units by which the tiles and the folders are scrolled, and the height of all folders together.</summary>
    float scroll, folderScroll, folderListH;

    /// <summary>Number of the tab under the pointer; −1 for none.</summary>
    int tabHot = -1;

    void Build()
    {
        win = Glass(host, "gallery", new(W, H), 10);
        Draggable(win, POS, FIRST_PLACE);
        Header(win, HEAD);
        HeadCloses(win, HEAD, Toggle);
        BuildTabs();
        BuildSearch();
        BuildButtons();
        BuildFolders();
        BuildGrid();
        BuildStatus();
        Resizable(win, POS, MIN, Relaid);
        KeepInside(win, MIN);
        FitSearch();
    }

    void BuildTabs()
    {
        var box = Rounded(win, "tabs", 8, INPUT).Box;
        Top(box, new(12, -12), new(170, 30));
        tabLight = Rounded(box, "light", 6, BTN_HOT);
        tabs = [Tab("Фоны", 0), Tab("Группы", 1)];

        Label Tab(string text, int i)
        {
            var tab = Box(box, "tab", new(TAB_X[i], -TAB_INSET), new(TAB_W, TAB_H));
            (tab.Add<Image>().Color, tab.Get<Image>().CatchesPointer) = (Color.Clear, true);
            var button = tab.Add<Button>();
            button.Tinted = false;
            button.Clicked += () => PickTab(i == 1);
            var hover = tab.Add<TabHover>();
            (hover.Owner, hover.Tab) = (this, i);
            return Line(tab, text, Vector2.Zero, TAB_W, TAB_H, 13, DIM, align: TextAlign.Center);
        }
    }

    public sealed class TabHover : Component, IHover
    {
        public ForgeGallery Owner;
        public int Tab;

        public void OnEnter(PointerEvent e) => Heat(Tab);
        public void OnExit(PointerEvent e) => Heat(-1);

        void Heat(int tab)
        {
            Owner.tabHot = tab;
            Owner.PaintTabs();
        }
    }

    void PickTab(bool groups)
    {
        (groupsTab, folder, scroll, folderScroll) = (groups, ALL, 0, 0);
        Fill();
    }

    void PaintTabs()
    {
        Top(tabLight.Box, new(TAB_X[groupsTab ? 1 : 0], -TAB_INSET), new(TAB_W, TAB_H));
        for (int i = 0; i < tabs.Length; i++)
        {
            bool on = i == (groupsTab ? 1 : 0);
            (tabs[i].Bold, tabs[i].Color) = (on, on || i == tabHot ? INK : DIM);
        }
    }

    void BuildSearch()
    {
        const float TEXT_FROM = 32;
        var field = Field(win, query, new(SEARCH_X, -12), new(SEARCH_W, 30), onEnd: null, TEXT_FROM);
        search = field.Box;
        field.Changed += Search;
        GlyphAt(field.Box, G_SEARCH, 17, -15, 14, DIM);
        Placeholder(field, "Поиск по имени и названию", TEXT_FROM);
    }

    void BuildButtons()
    {
        const float ICONS_TOP = -(HEAD - ICON) / 2;
        float x = 12;
        Right(G_X, "Закрыть", Toggle);
        Right(G_FOLDER_SYNC, "Перечитать список файлов", () =>
        {
            Scan();
            Fill();
        });
        Right(G_FOLDER_PLUS, "Новая папка", NewFolder);
        x += 10;
        for (int i = TILES.Length - 1; i >= 0; i--)
        {
            int size = i;
            Right(SIZE_GLYPHS[i], SIZE_TIPS[i], () => SetTile(size), () => tileSize == size);
        }

        void Right(string glyph, string tip, Action click, Func<bool> on = null) =>
            IconRight(win, ref x, ICONS_TOP, ICON, Glyph(glyph), click, on, tip, forge.ShowTip);
    }

    void BuildFolders()
    {
        folderView = new("folders", win);
        SettingsMenu.Fill(folderView, Vector2.Zero, new(0, 1), new(1, FOOT), new(SIDE + 1, -HEAD - 1));
        folderView.Add<Image>().Color = SIDEBAR;
        folderView.Add<ClipMask>();
        folderView.Add<PaletteWheel>().Turned = dir => ScrollFolders(folderScroll - 30 * dir);
        folderList = new("list", folderView);
        folderList.Stretch();
        var edge = Plain(folderView, "edge", LINE);
        SettingsMenu.Fill(edge, new(1, 0), Vector2.One, new(-1, 0), Vector2.Zero);
    }

    void BuildGrid()
    {
        view = new("view", win);
        SettingsMenu.Fill(view, Vector2.Zero, Vector2.One, new(SIDE + 15, FOOT + 4), new(-26, -HEAD - PAD));
        view.Add<Image>().Color = Color.Clear;
        view.Add<ClipMask>();
        view.Add<PaletteWheel>().Turned = dir => SetScroll(scroll - WHEEL * dir);
        grid = Box(view, "grid", Vector2.Zero, view.Rect.Size);

        var rail = Rounded(win, "bar", 3, INPUT);
        bar = rail.Box;
        SettingsMenu.Fill(bar, new(1, 0), Vector2.One, new(-20, FOOT + 4), new(-14, -HEAD - PAD));
        thumb = Rounded(bar, "thumb", 3, BORDER);
        thumb.CatchesPointer = true;
        thumb.Object.Add<ThumbDrag>().Owner = this;
        LightOnHover(thumb, RING_HOT);
    }

    void BuildStatus()
    {
        var rule = Plain(win, "rule", LINE);
        SettingsMenu.Fill(rule, Vector2.Zero, new(1, 0), new(1, FOOT - 1), new(-1, FOOT));
        status = Label(win, "0", 12, DIM, TextAlign.Left);
        SettingsMenu.Fill(status, Vector2.Zero, new(1, 0), new(PAD, 0), new(-40, FOOT - 1));
        Center(status);
    }

    /// <summary>Makes the field for searching so narrow that it ends before the buttons.</summary>
    void FitSearch() =>
        search.Size = search.Size with { X = Math.Min(SEARCH_W, win.Size.X - SEARCH_X - BUTTONS_W) };

    /// <summary>Called when the window's size has changed.</summary>
    void Relaid()
    {
        FitSearch();
        grid.Size = grid.Size with { X = view.Rect.W };
        if (Columns != laidCols) FillGrid();
        else SetScroll(scroll);
    }

    void SetScroll(float v)
    {
        float seen = view.Rect.H, all = grid.Size.Y, most = Math.Max(0, all - seen), room = bar.Rect.H;
        scroll = Math.Clamp(v, 0, most);
        grid.Place = new(0, scroll);
        bar.Active = most > 0.5f;
        if (!bar.Active) return;
        float height = Math.Max(24, seen * room / Math.Max(1, all));
        Top(thumb.Box, new(0, -(room - height) * scroll / most), new(6, height));
    }

    /// <summary>Scrolls the tiles while the handle of their scroll bar is dragged.</summary>
    public sealed class ThumbDrag : Component, IBeginDrag, IDrag
    {
        public ForgeGallery Owner;

        /// <summary>Takes the drag, which would otherwise move the window.</summary>
        public void OnBeginDrag(PointerEvent e) { }

        public void OnDrag(PointerEvent e)
        {
            float room = Owner.bar.Rect.H - Owner.thumb.Box.Size.Y, most = Math.Max(0, Owner.grid.Size.Y - Owner.view.Rect.H);
            if (room > 0.5f) Owner.SetScroll(Owner.scroll - most * e.Delta.Y / ScaleOf(Owner.win) / room);
        }
    }
}
