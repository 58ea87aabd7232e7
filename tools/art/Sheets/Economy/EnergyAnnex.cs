using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The tank at a building's right wall. The game shows grams on its dark plate, runs dots through its three cables, and lets the
/// mast out of its lid, 34 above the ground.
/// </summary>
static class EnergyAnnex
{
    /// <summary>The wall that the cables lead to.</summary>
    const int Host = -24;

    public static readonly Sheet
        Tank = new("annex", 54, 40, 1, (36, 0), (c, _) =>
        {
            Cables(c);
            c.Paint(Drum(-11, 5, 22, 25), Ramp.Ivory, 1, Join.Deep);
            c.Paint(Drum(-11, 25, 22, 3), Ramp.Teal, 0, Join.Soft);
            c.Paint(Pod(V(0, 29), 9, 4, 2.5f), Ramp.Steel, 0, Join.Deep);
            c.Paint(Box(-2, 31, 4, 3), Ramp.SteelDark, 1, Join.Deep);
            c.Paint(Pod(V(0, 20), 6.5f, 4, 3), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Pod(V(0, 20), 5, 2.6f, 3), Ramp.Energy, 0, Join.None);
            c.Line(V(-3, 21), V(0, 21), Ramp.Energy, 3);
            c.Paint(Box(-10, 9, 20, 6), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Box(-9, 10, 18, 4), Ramp.Hose, -1, Join.None);
            c.Paint(Box(-14, 0, 28, 6), Ramp.SteelDark, 1, Join.Deep);
            c.Stripes(-13, 2, 7, 3);
            c.Stripes(6, 2, 7, 3);
        }),
        Feed = new("annex_feed", 12, 36, 1, (6, 0), (c, _) =>
        {
            c.Paint(Box(-4, 16, 8, 16), Ramp.Steel, 0, Join.Deep);
            for (int i = 0; i < 3; i++) c.Paint(Box(-3, 19 + i * 4, 5, 2), Ramp.Hose, 0, Join.None);
            c.Dot(2, 30, Ramp.Cyan, 3);
        });

    static void Cables(Canvas c)
    {
        for (int i = 2; i >= 0; i--)
        {
            float high = 25.5f - 4.5f * i, low = 21 + 3 * i, bend = Host + 3 - 4.5f * i;
            Vector2[] way = [V(-12, high), V(bend, high), V(bend, low), V(Host + 3, low)];
            for (int k = 1; k < way.Length; k++) c.Paint(Capsule(way[k - 1], way[k], 1.6f), i == 1 ? Ramp.Arm : Ramp.Hose, 1, Join.Soft);
        }
    }
}
