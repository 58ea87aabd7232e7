using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WallRamps;

namespace Tarnwel.Art;

/// <summary>The place of a wall before it stands, and the scaffold in which it grows.</summary>
static class WallSite
{
    /// <summary>
    /// A footing with one lantern, and the wall's blocks drawn in light. The game runs its chains of lights up the blocks,
    /// flashes the lantern and stands its mast on it (Wall.Lamps: CHAIN_X, CHAIN_Y, LANTERN).
    /// </summary>
    public static void Mark(Canvas c)
    {
        var p = new Piece(-WallTiers.Foot, 0, WallTiers.Wide, 22, seed: 2);
        p.Mark(Box(-1, 0, 2, 14), Ramp.SteelLight.Brighter(.5f));
        p.Add(Poly(-3, 17, -1, 20, 1, 20, 3, 17), Ramp.Hazard.Brighter(.5f), relief: 0);
        p.Mark(Box(-2, 14, 4, 3), Ramp.Steel);
        p.Mark(Box(-1, 15, 2, 2), Ramp.Glass.Brighter(.5f));
        foreach (int x in (int[])[-17, 11])
        {
            p.Add(Box(x, 0, 6, 2), Ramp.Steel, relief: 0);
            p.HazardStripes(Box(x, 0, 6, 2), every: 3);
        }
        p.Put(c, relief: 0);
        c.Outline();

        // Columns count from the middle, which lies between two pixels. The top row of blocks leaves a gap for the lantern.
        for (int y = 0; y < 20; y++)
            for (int x = -15; x < 15; x++)
            {
                int row = y / 5, aside = x < 0 ? -1 - x : x;
                if (c.Has(V(x, y)) || row == 3 && aside < 7) continue;
                bool line = y % 5 == 4 || aside == 14 || row % 2 == 1 && aside == 7;
                c.Dot(x, y, line ? PlanLine : Plan, line ? Tone.Lit : Tone.Shadow);
            }
    }

    /// <summary>Two poles with braces and planks between them. The new tier is seen through it.</summary>
    public static void Scaffold(Canvas c, int top)
    {
        var p = new Piece(-WallTiers.Foot, 0, WallTiers.Wide, top, seed: 3);
        for (int y = 0, way = 1; y + 8 <= top; y += 8, way = -way)
            p.Wire(V(-12 * way, y), V(12 * way, y + 8), Ramp.Steel, tone: 1.5f);
        foreach (int x in (int[])[-13, 11])
        {
            p.Add(Box(x, 0, 2, top).Or(Box(x - 1, 0, 4, 1)), Ramp.Hazard, relief: 0);
            for (int y = 6; y < top; y += 8) p.Mark(Box(x, y, 2, 1), Ramp.Steel);
        }
        // Planks, by turns long and short.
        for (int y = top - 4, plank = 0; y > 4; y -= 16, plank++)
            p.Mark(plank % 2 == 0 ? Box(-15, y, 30, 1) : Box(-3, y, 18, 1), Ramp.Bark.Brighter(1.5f));
        p.Put(c, relief: 0);
        c.Outline();
    }
}
