namespace Tarnwel;

// What grains that turn (Free) and grains that don't have in common: they fall, and their neighbours are found.
public sealed partial class PackSim
{
    /// <summary>Side of a cell of the grid for neighbours, in pixels.</summary>
    const int CELL = 3;

    /// <summary>The grains by their height, the lowest first.</summary>
    Grain[] order = new Grain[64];

    /// <summary>True if grains have come or gone since they were last sorted.</summary>
    bool unsorted;

    /// <summary>
    /// A grid for finding neighbours; it holds indices of "order". head: first grain of each cell. next: next grain in that cell;
    /// −1 ends the list.
    /// </summary>
    readonly int cols, rows;
    readonly int[] head;
    int[] next = new int[64];

    /// <summary>Moves all grains and parts on by h seconds, then sorts the grains and puts them into the grid.</summary>
    void Integrate(float h)
    {
        float keep = 1 - Maths.Clamp01(tune.Drag * h);
        foreach (var g in Grains)
        {
            Fall(g, h, keep);
            g.W = Math.Clamp(g.W * keep, -MAX_SPIN, MAX_SPIN);
            (g.APrev, g.W0) = (g.A, g.W);
            g.A += g.W * h;
        }
        foreach (var g in Parts) Fall(g, h, keep);
        Sort();
        BuildGrid();
    }

    void Fall(Grain g, float h, float keep)
    {
        var v = new Vector2(g.V.X * keep, (g.V.Y - tune.Gravity * h) * keep);
        float squared = v.LengthSquared();
        if (squared > MAX_SPEED * MAX_SPEED) v *= MAX_SPEED / MathF.Sqrt(squared);
        (g.V, g.V0, g.Prev) = (v, v, g.P);
        g.P += v * h;
    }

    /// <summary>Sorts the grains by height. Their order hardly changes from step to step, so this is quick.</summary>
    void Sort()
    {
        if (unsorted)
        {
            unsorted = false;
            if (order.Length < Grains.Count) (order, next) = (new Grain[2 * Grains.Count], new int[2 * Grains.Count]);
            Array.Clear(order);
            Grains.CopyTo(order);
        }
        for (int i = 1; i < Grains.Count; i++)
        {
            var g = order[i];
            int j = i;
            for (; j > 0 && order[j - 1].P.Y > g.P.Y; j--) order[j] = order[j - 1];
            order[j] = g;
        }
    }

    void BuildGrid()
    {
        Array.Fill(head, -1);
        for (int i = 0; i < Grains.Count; i++)
        {
            int cell = CellX(order[i].P) + CellY(order[i].P) * cols;
            (next[i], head[cell]) = (head[cell], i);
        }
    }

    // The grid is one cell larger than the cavity on each side.
    int CellX(Vector2 p) => Math.Clamp(Maths.FloorInt(p.X / CELL) + 1, 0, cols - 1);
    int CellY(Vector2 p) => Math.Clamp(Maths.FloorInt(p.Y / CELL) + 1, 0, rows - 1);

    /// <summary>
    /// Lets a grain collide with its neighbours. i: its index in the order; those with a lower one have already met it.
    /// </summary>
    void Neighbours(int i)
    {
        var g = order[i];
        int cx = CellX(g.P), cy = CellY(g.P), right = Math.Min(cx + 1, cols - 1), top = Math.Min(cy + 1, rows - 1);
        for (int y = Math.Max(cy - 1, 0); y <= top; y++)
            for (int x = Math.Max(cx - 1, 0); x <= right; x++)
                for (int j = head[x + y * cols]; j >= 0; j = next[j])
                {
                    if (j <= i) continue;
                    if (Free) Collide(g, order[j]);
                    else Pair(g, order[j]);
                }
    }
}
