namespace Tarnwel;

// Plants come out of the ground, burn down and sink back row by row. Each cut of a picture is made once.
public sealed partial class GroundDecor
{
    /// <summary>What shows of a plant that is partly out: its upper rows, those just above the roots, or the roots.</summary>
    enum Part { Tips, Stalk, Roots }

    /// <summary>For each whole picture: its cuts, by their number of rows.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Sprite[]> tips = [], stalks = [], roots = [];

    /// <summary>For each whole picture: its bands, by their first row and their number of rows.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Sprite[]> slices = [];

    /// <summary>Shows a plant that has risen so far, from 0 to 1, and stands so many pixels lower than others.</summary>
    void Lay(in Piece piece, int salt, float x, float rise, int order, ref int used, int drop)
    {
        if (Frame(piece, salt) is not { } full) return;
        bool flip = Rnd(salt, MIRRORED) > 0.5f;
        if (rise >= 1) Put(full, x, -piece.Sink - drop, order, flip, ref used, live: true);
        else
        {
            Put(Cut(full, piece.Sink, piece.Stem ? Part.Stalk : Part.Tips, rise), x, -drop, order, flip, ref used, live: true);
            Put(Cut(full, piece.Sink, Part.Roots, rise), x, -drop, order, flip, ref used, live: true);
        }
    }

    /// <summary>A part of a plant that has risen by k. Roots hang from the ground line, the others stand on it.</summary>
    static Sprite Cut(Sprite full, int sink, Part part, float k)
    {
        int high = Height(full);
        sink = Math.Clamp(sink, 0, high);
        int rows = Maths.CeilInt(Ease.OutQuad(k) * (part == Part.Roots ? sink : high - sink));
        if (rows < 1) return null;
        var (cache, from) = part switch { Part.Tips => (tips, high - rows), Part.Stalk => (stalks, sink), _ => (roots, 0) };
        ref var cut = ref Known(cache, full, high + 1)[rows];
        return cut = cut.Alive() ?? Band(full, from, rows, part == Part.Roots ? 1 : 0);
    }

    /// <summary>So many rows of a picture, counted from below.</summary>
    static Sprite Rows(Sprite full, int from, int rows)
    {
        int high = Height(full);
        from = Math.Clamp(from, 0, high);
        rows = Math.Clamp(rows, 0, high - from);
        if (rows < 1) return null;
        if (rows == high) return full;
        ref var band = ref Known(slices, full, (high + 1) * (high + 1))[rows + from * (high + 1)];
        return band = band.Alive() ?? Band(full, from, rows, 0);
    }

    static int Height(Sprite sprite) => Maths.RoundInt(sprite.Rect.H);

    static Sprite[] Known(Dictionary<Sprite, Sprite[]> cache, Sprite full, int size) =>
        cache.TryGetValue(full, out var cuts) ? cuts : cache[full] = new Sprite[size];

    static Sprite Band(Sprite full, int from, int rows, float pivotY) =>
        new(full, new(full.Rect.X, full.Rect.Y + from, full.Rect.W, rows), new(full.Pivot.X, pivotY), full.PixelsPerUnit);
}
