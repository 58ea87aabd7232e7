namespace Tarnwel;

// Plants come out of the ground, burn down and sink back row by row.
public sealed partial class GroundDecor
{
    /// <summary>What shows of a plant that is partly out: its upper rows, those just above the roots, or the roots.</summary>
    enum Part { Tips, Stalk, Roots }

    /// <summary>Shows a plant. rise: how far it has risen, 0 to 1. drop: pixels by which it stands lower than others.</summary>
    void Lay(in Piece piece, int salt, float x, float rise, int order, ref int used, int drop)
    {
        if (Frame(piece, salt) is not { } full) return;
        bool flip = Rnd(salt, MIRRORED) > 0.5f;
        if (rise >= 1) Put(full, x, -piece.Sink - drop, order, flip, ref used, live: true);
        else
        {
            PutPart(full, piece.Sink, piece.Stem ? Part.Stalk : Part.Tips, rise, x, -drop, order, flip, ref used, live: true);
            PutPart(full, piece.Sink, Part.Roots, rise, x, -drop, order, flip, ref used, live: true);
        }
    }

    /// <summary>
    /// Shows a part of a plant that has risen by k. Roots hang down from the ground line y, the others stand on it.
    /// </summary>
    void PutPart(Sprite full, int sink, Part part, float k, float x, float y, int order, bool flip, ref int used,
        bool live = false)
    {
        int high = Height(full);
        sink = Math.Clamp(sink, 0, high);
        int rows = Maths.CeilInt(Ease.OutQuad(k) * (part == Part.Roots ? sink : high - sink));
        var (from, ground) = part switch { Part.Tips => (high - rows, high - rows), Part.Stalk => (sink, sink), _ => (0, rows) };
        PutRows(full, from, rows, x, y - ground, order, flip, ref used, live);
    }

    /// <summary>Shows some rows of a picture, counted from below, where they are when the whole picture stands at y.</summary>
    void PutRows(Sprite full, int from, int rows, float x, float y, int order, bool flip, ref int used, bool live = false)
    {
        int high = Height(full);
        from = Math.Clamp(from, 0, high);
        rows = Math.Clamp(rows, 0, high - from);
        if (rows < 1) return;
        RectInt part = rows == high ? default : new(0, from, (int)full.Rect.W, rows);
        Put(full, x, y, order, flip, ref used, live, part);
    }

    static int Height(Sprite sprite) => Maths.RoundInt(sprite.Rect.H);
}
