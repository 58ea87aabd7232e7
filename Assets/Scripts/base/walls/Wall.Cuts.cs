namespace Tarnwel;

// Cuts the walls' pictures into parts and measures them. Each result is kept for the rest of the run.
public partial class Wall
{
    /// <summary>More than the rows of any picture: the key of a part is the picture's id × ROWS + the row at which it was cut.</summary>
    const int ROWS = 1024;

    /// <summary>Opacity, of 255, above which a pixel counts towards a picture's height.</summary>
    const byte SEEN = 2;

    [Lasting(Because.CACHE)] static readonly Dictionary<int, int> artHeights = [], midHeights = [];
    [Lasting(Because.CACHE)] static readonly Dictionary<long, Sprite> cuts = [], tops = [];
    static readonly string[] RUIN_SHEETS = ["", "wall_ruin_1", "wall_ruin_2", "wall_ruin_3"];

    Sprite Picture(int frame) => frame >= 0 && frame < Frames ? Pictures[frame] : null;

    /// <summary>The sheet on which a wall of this tier crumbles; null if it has none.</summary>
    static Sprite[] RuinSheet(int level) =>
        level is >= 1 and <= TIERS && Tex.Maybe(RUIN_SHEETS[level]) is { Length: > 0 } sheet ? sheet : null;

    /// <summary>Returns how many pixels high a picture reaches anywhere.</summary>
    static int ArtHeight(Sprite src)
    {
        if (!src.Lives()) return 0;
        if (!artHeights.TryGetValue(src.Id, out int high))
            artHeights[src.Id] = high = HighestInk(src, 0, int.MaxValue) ?? (int)src.Rect.H;
        return high;
    }

    /// <summary>
    /// Returns how many pixels high the two middle columns of a picture reach, where a ruin's mast stands; 0 if they are empty.
    /// </summary>
    static int MidHeight(Sprite src)
    {
        if (!src.Lives()) return 0;
        if (midHeights.TryGetValue(src.Id, out int high)) return high;
        int middle = (int)src.Rect.W / 2;
        return midHeights[src.Id] = HighestInk(src, middle - 1, middle) ?? ArtHeight(src);
    }

    /// <summary>
    /// Returns the height of the highest visible pixel between two columns; 0 if there is none, null if the pixels can't be read.
    /// </summary>
    static int? HighestInk(Sprite src, int left, int right)
    {
        for (int y = (int)src.Rect.H - 1; y >= 0; y--)
        {
            var row = Tex.Row(src, y);
            if (row.IsEmpty) return null;
            for (int x = Math.Max(left, 0); x <= right && x < row.Length; x++)
                if (row[x].A > SEEN) return y + 1;
        }
        return 0;
    }

    /// <summary>Cuts out the lowest rows of a picture.</summary>
    static Sprite Cut(Sprite src, int rows) => Part(cuts, src, rows, 0, rows);

    /// <summary>
    /// Returns a picture without its lowest rows, to be shown at the same place: it seems to have sunk. Null if nothing is left.
    /// </summary>
    static Sprite Top(Sprite src, int drop) => Part(tops, src, drop, drop, src.Lives() ? (int)src.Rect.H - drop : 0);

    /// <param name="from">The lowest row of the part, which has "rows" rows.</param>
    static Sprite Part(Dictionary<long, Sprite> known, Sprite src, int cutRow, int from, int rows)
    {
        if (!src.Lives() || rows < 1) return null;
        long id = (long)src.Id * ROWS + cutRow;
        if (!known.TryGetValue(id, out var part)) known[id] = part = Slice(src, from, rows);
        return part;
    }

    static Sprite Slice(Sprite src, int from, int rows) =>
        new(src, new(src.Rect.X, src.Rect.Y + from, src.Rect.W, rows), new(0.5f, 0), src.PixelsPerUnit);
}
