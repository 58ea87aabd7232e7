using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WallRamps;

namespace Tarnwel.Art;

/// <summary>The place of a wall before it stands, and the scaffold in which it grows.</summary>
static class WallSite
{
    /// <summary>
    /// A footing with a surveyor's lantern and two marker poles, and between them the wall's plan in light. The game runs its
    /// chains of lights up the poles, flashes the lantern and stands its mast on it.
    /// </summary>
    public static void Mark(Canvas c)
    {
        var p = new Piece(-WallTiers.Foot, 0, WallTiers.Wide, 22, seed: 2);
        foreach (int x in (int[])[-9, 6])
        {
            p.Mark(Box(x + 1, 2, 1, 18), Ramp.Ivory + 2);
            for (int y = 3; y < 20; y += 3) p.Dot(x + 1, y, Ramp.Valve, tone: 2.5f);
        }
        p.Mark(Box(-1, 2, 2, 12), Ramp.Hazard + .5f);
        p.Add(Poly(-3, 17, -1, 20, 1, 20, 3, 17), Ramp.Hazard + .5f, stands: 0);
        p.Mark(Box(-2, 14, 4, 3), Ramp.Steel);
        p.Mark(Box(-1, 15, 2, 2), Ramp.Glass + .5f);
        p.Add(Poly(-14, 0, -12, 3, 13, 3, 16, 0), Cast + .5f, stands: 0);
        p.Hazard(Box(-10, 0, 21, 2), every: 4);
        p.Mark(Box(-5, 3, 1, 9), Cast + 2);
        p.Put(c, stands: 0);
        c.Outline();
        c.Stamp(V(9, 16), Ramp.Cloth.Thin, "33...", "33333", "2222.", "1....");

        var plan = Poly(-12, 3, -12, 12, -10, 18, 6, 18, 8, 11, 14, 3);
        foreach (var (x, y) in Piece.Cells(plan))
        {
            bool rim = plan.At(V(x - .5f, y + .5f)) == null || plan.At(V(x + 1.5f, y + .5f)) == null || y == 17;
            if (!c.Has(V(x, y))) c.Dot(x, y, rim ? PlanLine : Plan, rim ? 3 + y % 2 : 2 + y % 2);
        }
    }

    /// <summary>Poles, planks every eight pixels, and braces. The new tier is seen through it.</summary>
    public static void Scaffold(Canvas c, int top)
    {
        var p = new Piece(-WallTiers.Foot, 0, WallTiers.Wide, top, seed: 3);
        for (int y = 0, way = 1; y + 8 <= top; y += 8, way = -way)
            p.Wire(V(-12 * way, y), V(12 * way, y + 8), Ramp.Steel, tone: 1.5f);
        foreach (int x in (int[])[-13, 11])
        {
            p.Add(Box(x, 0, 2, top).Or(Box(x - 1, 0, 4, 1)), Ramp.Hazard, stands: 0);
            for (int y = 6; y < top; y += 8) p.Mark(Box(x, y, 2, 1), Ramp.Steel);
        }
        for (int y = top - 4, way = 1; y > 4; y -= 16, way = -way)
            p.Mark(Box(-15 + Math.Max(0, -way) * 12, y, 18 + Math.Max(0, way) * 12, 1), Ramp.Bark + 1.5f);
        p.Put(c, stands: 0);
        c.Outline();
    }
}
