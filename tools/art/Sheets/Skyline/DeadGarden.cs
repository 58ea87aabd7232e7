using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Glass houses in which the last trees dried up. The largest had grown through its roof by then.</summary>
static class DeadGarden
{
    /// <summary>Height above the ground at which the glass begins.</summary>
    const int SILL = 20;

    public static void Paint(Piece p)
    {
        Dome(p, -146, 54, seed: 1);
        Dome(p, 150, 48, seed: 2);
        BoilerHouse(p);
        Dome(p, 0, 92, seed: 3, tree: 1.1f);
        Porch(p);
    }

    /// <param name="tree">Height of the tree inside, as a share of the dome's radius.</param>
    static void Dome(Piece p, int x, int r, int seed, float tree = 0.7f)
    {
        var hole = V(x + r * 0.5f, SILL + r * 0.78f);
        Glass(p, x, r, seed, hole);
        Tree(p, x - r * 0.08f, SILL, r * tree);
        Ribs(p, x, r, seed, hole);

        p.Masonry(p.Add(Box(x - r - 5, 0, 2 * r + 10, SILL - 2), Terracotta, relief: 3, bevel: 2),
            new(TileWide: 12, TileHigh: 5));
        p.Add(Box(x - r - 7, SILL - 3, 2 * r + 14, 4), Plaster.Brighter(0.5f), relief: 3);
        for (int k = x - r + 4; k < x + r - 8; k += 20) p.Recess(Landmark.PointedArch(k + 6, 2, half: 10, tall: 12), Indoors);
    }

    /// <summary>
    /// Panes between meridians and rings. Most still mirror the sky; through the others one sees the dark inside.
    /// </summary>
    /// <param name="hole">Where the dome is torn open.</param>
    static void Glass(Piece p, int x, int r, int seed, Vector2 hole)
    {
        // Damage above which a pane is broken and shows the dark inside, and above which nothing of it is painted.
        const float BROKEN = 0.62f, OPEN = 1.2f;
        foreach (var (cx, cy) in Piece.Cells(Ball(V(x, SILL), r).And(Box(x - r, SILL, 2 * r, r))))
        {
            var (column, row, _) = Pane(cx, cy, x, r);
            float near = Math.Max(0, 1 - (V(cx, cy) - hole).Length() / (r * 0.62f));
            float damage =
                0.35f * Noise.Hash(column, row, seed) + 0.62f * Noise.At(column * 0.4f, row * 0.5f, seed) + 1.1f * near;
            if (damage > OPEN) continue;
            if (damage > BROKEN) p.Dot(cx, cy, Indoors, cy < SILL + r / 3 ? Tone.Shadow : Tone.Base);
            // The glass is brightest on the left, and gleams in slanting streaks.
            else p.Dot(cx, cy, Mirror, (column < 4 ? 4 : column < 10 ? 3 : 2) - (((cx - cy) % 31 + 31) % 31 < 7 ? 0 : 0.5f));
        }
    }

    /// <summary>The dome's ribs, which still stand where all the glass has gone.</summary>
    static void Ribs(Piece p, int x, int r, int seed, Vector2 hole)
    {
        foreach (var (cx, cy) in Piece.Cells(Ball(V(x, SILL), r).And(Box(x - r, SILL, 2 * r, r))))
        {
            var (column, row, rim) = Pane(cx, cy, x, r);
            bool meridian = Pane(cx + 1, cy, x, r).Column != column, ring = Pane(cx, cy + 1, x, r).Row != row;
            bool gone = (V(cx, cy) - hole).Length() < r * 0.2f * (0.7f + Noise.Hash(column, row, seed + 5));
            if ((meridian || ring || rim) && !gone)
                p.Dot(cx, cy, Iron, rim || ring ? Tone.Base : cx < x ? Tone.Lit : Tone.Shadow);
        }
    }

    /// <summary>The pane in which a pixel of a dome lies, and whether the pixel is on the dome's rim.</summary>
    static (int Column, int Row, bool Rim) Pane(int cx, int cy, int x, int r)
    {
        const int COLUMNS = 14, ROWS = 7;
        float up = Math.Clamp((cy + 0.5f - SILL) / r, 0, 1), half = r * MathF.Sqrt(1 - up * up),
            across = (cx + 0.5f - x) / Math.Max(1, half);
        int column = (int)((MathF.Asin(Math.Clamp(across, -1, 1)) / MathF.PI + 0.5f) * COLUMNS);
        return (column, (int)(MathF.Asin(up) / MathF.PI * 2 * ROWS), MathF.Abs(across) > 1 - 2 / Math.Max(2, half));
    }

    /// <summary>A bare trunk that forks and forks.</summary>
    static void Tree(Piece p, float x, float y, float tall)
    {
        Branch(V(x, y), way: 1.57f, tall * 0.42f, tall * 0.06f, depth: 0);

        void Branch(Vector2 from, float way, float far, float thick, int depth)
        {
            var to = from + far * Toward(way);
            p.Mark(Capsule(from, to, Math.Max(1, thick), Math.Max(0.8f, thick * 0.7f)), Lumber.Darker(1));
            if (depth == 5) return;
            float spread = 0.8f + 0.5f * Noise.Hash((int)to.X, depth);
            foreach (float turn in (float[])[-0.5f, 0.45f])
                Branch(to, way + turn * spread, far * 0.72f, thick * 0.66f, depth + 1);
        }
    }

    /// <summary>Chimney and pipe of the boiler house that kept the trees warm.</summary>
    static void BoilerHouse(Piece p)
    {
        // The chimney, broken at the top.
        p.Masonry(p.Add(Poly(-101, 0, -99, 112, -89, 112, -87, 0), Terracotta, relief: 3, bevel: 2),
            new(TileWide: 8, TileHigh: 5));
        p.Add(Box(-101, 104, 14, 5), Plaster, relief: 2);
        p.Add(Box(-101, 84, 14, 4), Plaster, relief: 2);
        p.Break(Bite(V(-89, 114), 8, 9, seed: 3));
        // The pipe that led to the domes.
        p.Pipe(r: 4, Denim, V(92, 10), V(97, 10), V(97, 30), V(106, 30), V(106, 8));
    }

    static void Porch(Piece p)
    {
        p.Add(Chamfer(-25, 0, 50, 46, cut: 12), Plaster, relief: 5, bevel: 3);
        p.Recess(Landmark.PointedArch(0, 0, half: 26, tall: 34), Indoors.Darker(1), deep: 4);
        foreach (int x in (int[])[-21, 16]) p.Add(Box(x, 0, 5, 36), Plaster.Brighter(0.5f), relief: 2);
        p.Add(Chamfer(-29, 34, 58, 4, cut: 1), Terracotta, relief: 3);
    }
}
