using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What the tree drinks: a pocket of clear water deep in the rock, and the pipes up to the plinth. Hangs below the ground line.</summary>
static class HeartWell
{
    public static readonly Sheet Sheet = new("plinth_well", 172, 56, 1, (86, 54), (c, _) =>
    {
        var rock = Pod(V(0, -38), 80, 10, 2.2f);
        Form cave = rock with { At = p => rock.At(p + V(0, Noise.At(p.X * .13f, 0, 50) * 4 - 2)) };
        c.Paint(cave, Ramp.Deep, -1);
        c.Paint(cave.And(Box(-86, -52, 172, 13)).Flat(), Ramp.Glass, -1, Join.None);
        for (int x = -70; x < 70; x++)
            if (Noise.At(x * .3f, 0, 51) > .35f && cave.At(V(x, -39)) != null) c.Dot(x, -40, Ramp.Glass, x % 7 == 0 ? 4 : 3);
        foreach (int x in (int[])[-52, -2, 34])
        {
            c.Paint(Drum(x, -44, 4, 43), Ramp.Steel, 0, Join.Deep);
            for (int y = -30; y < -3; y += 12) c.Paint(Box(x - 1, y, 6, 3), Ramp.Copper);
            c.Dot(x + 1, -22, Ramp.Cyan, 3);
        }
    });
}
