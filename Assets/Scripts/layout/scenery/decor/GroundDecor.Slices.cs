namespace Tarnwel;

// Plants come out of the ground, burn down and sink back row by row.
public sealed partial class GroundDecor
{
    /// <summary>What shows of a plant that is partly out: its upper rows, those just above the roots, or the roots.</summary>
    enum Part { Tips, Stalk, Roots }

    /// <summary>Shows a plant that has risen by a share of its height, 0 to 1.</summary>
    void Lay(in Plant plant, float rise)
    {
        if (Frame(plant.Piece, plant.Salt) is not { } whole) return;
        if (rise >= 1)
        {
            Show(whole, plant.X, -plant.Piece.Sink - plant.Drop, plant.Order, plant.Flip, GrassDry.Material);
            return;
        }
        PutPart(whole, plant.Piece.Stem ? Part.Stalk : Part.Tips, rise, plant, -plant.Drop, live: true);
        PutPart(whole, Part.Roots, rise, plant, -plant.Drop, live: true);
    }

    /// <summary>
    /// Shows a part of a plant that has risen by a share of its height, 0 to 1. Roots hang down from the ground line y, the
    /// others stand on it.
    /// </summary>
    void PutPart(Sprite whole, Part part, float rise, in Plant plant, float y, bool live)
    {
        int high = Height(whole), sink = Math.Clamp(plant.Piece.Sink, 0, high);
        int rows = Maths.CeilInt(Ease.OutQuad(rise) * (part == Part.Roots ? sink : high - sink));
        // The first row that shows, and the one that lies on the ground line.
        var (from, ground) = part switch { Part.Tips => (high - rows, high - rows), Part.Stalk => (sink, sink), _ => (0, rows) };
        PutRows(whole, from, rows, plant, y - ground, live);
    }

    /// <summary>Shows some rows of a picture, counted from below, where they are when the whole picture stands at y.</summary>
    /// <param name="live">True for living grass, which the biome may dry.</param>
    void PutRows(Sprite whole, int from, int rows, in Plant plant, float y, bool live)
    {
        int high = Height(whole);
        from = Math.Clamp(from, 0, high);
        rows = Math.Clamp(rows, 0, high - from);
        if (rows < 1) return;
        RectInt part = rows == high ? default : new(0, from, (int)whole.Rect.W, rows);
        Show(whole, plant.X, y, plant.Order, plant.Flip, live ? GrassDry.Material : null, part: part);
    }

    static int Height(Sprite sprite) => Maths.RoundInt(sprite.Rect.H);
}
