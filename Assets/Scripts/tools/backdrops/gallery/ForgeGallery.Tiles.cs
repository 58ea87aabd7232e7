using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The grid of tiles. A tile's picture is loaded when it first comes into view.
public sealed partial class ForgeGallery
{
    const string TILE_KEY = "backdropforge.gallery.tile";

    /// <summary>Gap between two tiles, and the picture's height as a share of the tile's width.</summary>
    const float GAP = 12, PICTURE_SHARE = 0.78f;

    /// <summary>Widths of small, middle and large tiles.</summary>
    static readonly float[] TILES = [104, 150, 210];

    /// <summary>Seconds that loading pictures may take of a frame.</summary>
    const double LOAD_TIME = 0.012;

    /// <summary>Number of the last frame in which a tile asked <see cref="MayLoad"/>.</summary>
    int loadFrame = -1;

    /// <summary>Time.Ticks at the first question in that frame.</summary>
    long loadFrom;

    /// <summary>Index in TILES.</summary>
    int tileSize;

    /// <summary>Columns that the grid was laid out in.</summary>
    int laidCols = -1;

    bool Small => tileSize == 0;
    float TileW => TILES[tileSize];
    float PicH => Maths.Round(TileW * PICTURE_SHARE);
    float TileH => PicH + (Small ? 36 : 44);

    int Columns => Math.Max(1, Maths.FloorInt((view.Rect.W + GAP) / (TileW + GAP)));

    void SetTile(int n)
    {
        (tileSize, scroll) = (n, 0);
        Prefs.Set(TILE_KEY, n);
        Prefs.Save();
        FillGrid();
    }

    void FillGrid()
    {
        Empty(grid);
        laidCols = Columns;
        grid.Size = grid.Size with { X = view.Rect.W };
        int shown = groupsTab ? FillGroups() : FillSheets();
        grid.Size = grid.Size with { Y = (TileH + GAP) * ((shown + laidCols - 1) / laidCols) };
        SetScroll(scroll);
        string kind = groupsTab ? Plural(shown, "группа", "группы", "групп") : Plural(shown, "фон", "фона", "фонов");
        string place = folder switch { ALL => "", NONE => " без папки", _ => $" в папке «{FolderPath(folder)}»" };
        status.Text = $"{shown} {kind}{place}";
    }

    int FillSheets()
    {
        int shown = 0;
        foreach (string name in sheets)
        {
            string title = Title(name);
            if (!In(folder, FolderOfSheet(name)) || !Match(name, title)) continue;
            Tile(shown++, name, group: null, title, name, title == "" ? name : $"{name} — {title}");
        }
        return shown;
    }

    int FillGroups()
    {
        int shown = 0;
        foreach (var group in data.groups)
            if (In(folder, group.folder) && Match(group.name, ""))
                Tile(shown++, sheet: null, group, group.name, CountText(group), group.name);
        return shown;
    }

    static string CountText(ForgeData.Group group) => $"{group.items.Count} {Plural(group.items.Count, "вещь", "вещи", "вещей")}";

    void Tile(int i, string sheet, ForgeData.Group group, string title, string second, string tip)
    {
        const int RADIUS = 8;
        int column = i % laidCols, row = i / laidCols;
        var tile = Rounded(grid, "tile", RADIUS, CARD);
        tile.CatchesPointer = true;
        Top(tile.Box, new((TileW + GAP) * column, -(TileH + GAP) * row), new(TileW, TileH));
        var ring = Rounded(tile.Box, "ring", RADIUS, LINE, Skin.Ring);
        ring.Box.Stretch();

        var area = Box(tile.Box, "area", new(4, -4), new(TileW - 8, PicH - 4));
        var checker = Checker(area);
        checker.Box.Stretch();
        FitChecker(checker);
        var pic = Plain(area, "pic", Color.White);
        (pic.KeepAspect, pic.Enabled) = (true, false);
        pic.Box.Stretch(4);

        float width = TileW - 20;
        var (name, ink) = title == "" ? ("без названия", DIM) : (title, INK);
        Caption(tile.Box, name, PicH + (Small ? 4 : 6), 18, Small ? 11 : 12, ink, font: null, bold: true);
        Caption(tile.Box, second, PicH + (Small ? 19 : 24), 14, Small ? 9 : 10, DIM, sheet != null ? Mono : null, bold: false);

        var handle = tile.Object.Add<TileHandle>();
        (handle.Owner, handle.Sheet, handle.Group, handle.Bg, handle.Ring) = (this, sheet, group, tile, ring);
        (handle.Pic, handle.Shows) = (pic, sheet ?? (group.items is [var first, ..] ? first.sheet : null));
        tile.Object.Add<HoverTip>().Init(tip, forge.ShowTip);

        void Caption(UiObject on, string text, float top, float height, int size, Color color, Font font, bool bold) =>
            Ellipsize(Line(on, text, new(10, -top), width, height, size, color, font, bold), text, width);
    }

    /// <summary>Lets a tile be dragged into the world, and shows its menu or its preview.</summary>
    public sealed class TileHandle : Component, IHover, IBeginDrag, IDrag, IEndDrag, IClick
    {
        public ForgeGallery Owner;
        public string Sheet;
        public ForgeData.Group Group;
        public Image Bg, Ring, Pic;

        /// <summary>The sheet whose picture has yet to be loaded; null once it is, and for an empty group.</summary>
        public string Shows;

        public void OnEnter(PointerEvent e) => (Bg.Color, Ring.Color) = (CARD_HOT, RING_HOT);
        public void OnExit(PointerEvent e) => (Bg.Color, Ring.Color) = (CARD, LINE);

        public void OnBeginDrag(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) Owner.forge.BeginPlace(Sheet, Group);
        }

        public void OnDrag(PointerEvent e) { }

        public void OnEndDrag(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) Owner.forge.EndPlace();
        }

        public void OnClick(PointerEvent e)
        {
            if (e.Button == PointerButton.Right) Owner.TileMenu(Sheet, Group, e.Position);
            else if (e is { Button: PointerButton.Left, Clicks: >= 2, Dragging: false } && Sheet != null) Owner.ShowPreview(Sheet);
        }

        protected override void OnFrame()
        {
            if (Shows == null || !Owner.InView(Bg.Box) || !Owner.MayLoad()) return;
            Pic.Sprite = Owner.art.First(Shows);
            Pic.Enabled = Pic.Sprite.Lives();
            Shows = null;
        }
    }

    /// <summary>Whether there is still time in this frame to load a picture. The first question in a frame starts its clock.</summary>
    bool MayLoad()
    {
        if (loadFrame != Time.Frame) (loadFrame, loadFrom) = (Time.Frame, Time.Ticks);
        return Time.Ticks - loadFrom < LOAD_TIME * Time.TicksPerSecond;
    }

    bool InView(UiObject tile)
    {
        float top = -tile.Place.Y - scroll;
        return top + TileH > 0 && top < view.Rect.H;
    }
}
