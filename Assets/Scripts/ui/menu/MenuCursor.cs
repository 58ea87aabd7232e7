namespace Tarnwel;

/// <summary>The menu's own pixel arrow in place of the system's.</summary>
public static partial class MenuCursor
{
    /// <summary>Upper left corner and size of the arrow within its drawing.</summary>
    const int X0 = 6, Y0 = 4, W = 12, H = 16;

    /// <summary>The cursor's least and greatest height, in pixels of the screen.</summary>
    const int SMALLEST = 8, LARGEST = 256;

    /// <summary>The arrow's outline in rectangles, counted from the top.</summary>
    static readonly (int X, int Y, int W, int H)[] PATH =
    [
        (6, 4, 2, 16), (8, 4, 2, 2), (10, 6, 2, 2), (12, 8, 2, 2), (14, 10, 2, 2),
        (16, 12, 2, 2), (8, 18, 2, 2), (10, 16, 2, 2), (12, 14, 6, 2),
    ];

    enum Cell : byte { Inside, Edge, Outside }

    [Lasting(Because.ASSET)] static Texture plain, hot;
    [Lasting(Because.ASSET)] static int builtSize;
    [Lasting(Because.ASSET)] static bool shown, shownHot;

    /// <summary>
    /// Shows the arrow in place of the system's cursor. It is painted once for each size: other colours in a later call change
    /// nothing.
    /// </summary>
    /// <param name="hotNow">Whether the arrow points at something that can be pressed.</param>
    public static void Show(bool hotNow, Color edge, Color hotEdge, Color fill)
    {
        int size = Math.Clamp(Maths.RoundInt(GameConfig.I.game.menuCursorSize), SMALLEST, LARGEST);
        if (size != builtSize || !plain.Lives())
        {
            plain.Discard();
            hot.Discard();
            (plain, hot, builtSize, shown) = (Build(size, edge, fill), Build(size, hotEdge, fill), size, false);
        }
        if (shown && shownHot == hotNow) return;
        (shown, shownHot) = (true, hotNow);
        Mouse.SetCursor(hotNow ? hot : plain);
    }

    public static void Hide()
    {
        if (!shown) return;
        shown = false;
        Mouse.SetCursor(null);
    }

    internal static Texture Build(int size, Color32 edge, Color32 fill)
    {
        var art = Art();
        float cellsPerPixel = H / (float)size;
        return Texture.Painted("cursor", size, size, (column, row) =>
        {
            if (cellsPerPixel * column >= W) return default;
            int x = Math.Min(W - 1, (int)(cellsPerPixel * column)), y = Math.Min(H - 1, (int)(cellsPerPixel * (size - 1 - row)));
            return art[x, y] switch { Cell.Edge => edge, Cell.Inside => fill, _ => default };
        });
    }

    /// <summary>
    /// Draws the arrow: its outline becomes Edge, and what can be reached from the border without crossing that, Outside.
    /// </summary>
    static Cell[,] Art()
    {
        var art = new Cell[W, H];
        foreach (var (left, top, w, h) in PATH)
            for (int i = 0; i < w * h; i++) art[left - X0 + i % w, top - Y0 + i / w] = Cell.Edge;
        for (int x = 0; x < W; x++)
            for (int y = 0; y < H; y++)
                if (x is 0 or W - 1 || y is 0 or H - 1) Flood(art, x, y);
        return art;
    }

    static void Flood(Cell[,] art, int x, int y)
    {
        if (x < 0 || y < 0 || x >= W || y >= H || art[x, y] != Cell.Inside) return;
        art[x, y] = Cell.Outside;
        Flood(art, x - 1, y);
        Flood(art, x + 1, y);
        Flood(art, x, y - 1);
        Flood(art, x, y + 1);
    }
}
