using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Streets, fairs and gardens without their people.</summary>
static class TownRelics
{
    static Ramp Concrete => MegapolisRamps.Concrete;

    public static readonly Sheet[] All =
    [
        Still("clock", 56, 116, c =>
        {
            c.Paint(Box(-12, 0, 24, 10), Concrete, 0, Join.Deep);
            c.Paint(Capsule(V(0, 8), V(0, 78), 3, 2.4f), Ramp.Teal, -1, Join.Deep);
            foreach (int s in (int[])[-1, 1]) c.Paint(DesertForms.Horn(V(0, 66), V(s * 12, 66), V(s * 14, 78), 1.6f, 1), Ramp.Teal, -1, Join.Deep);
            c.Paint(Ball(V(0, 94), 21), Ramp.Teal, 0, Join.Deep);
            c.Paint(Ball(V(0, 94), 17).Flat(), Ramp.Ivory, 0, Join.Soft);
            for (int i = 0; i < 12; i++) c.Dot(14 * MathF.Cos(i * .5236f), 94 + 14 * MathF.Sin(i * .5236f), Ramp.Hose, 1);
            c.Line(V(0, 94), V(-7, 99), Ramp.Hose, 1);
            Rust(c, 1371, .26f);
            Sand(c, -28, -10, 22, 6);
        }),
        Live("clock", -18, 80, 36, 32, (c, f) => c.Line(V(0, 94), V(f % 2 == 0 ? 1 : 2, 105), Ramp.Valve, 1)),

        Still("booth", 44, 72, c =>
        {
            c.Paint(Box(-18, 0, 36, 66), Ramp.Valve, 0, Join.Deep);
            c.Paint(Box(-13, 8, 26, 46), Ramp.Hose, 0, Join.Soft);
            foreach (int x in (int[])[-4, 5]) c.Line(V(x, 8), V(x, 53), Ramp.Valve, 2);
            for (int y = 20; y < 54; y += 12) c.Line(V(-13, y), V(12, y), Ramp.Valve, 2);
            c.Paint(Box(-14, 57, 28, 6), Ramp.Ivory, 0, Join.Soft);
            c.Paint(Slab(V(-13, 54), V(-4, 54), V(-13, 40)), Ramp.Glass, 1, Join.None);
            Rust(c, 1381, .32f);
            Sand(c, -22, -14, 16, 6);
        }),
        Live("booth", -12, 20, 24, 34, (c, f) => { if (f is 0 or 1 or 3) c.Light(V(0, 50), 2, Ramp.Amber, .8f); c.Line(V(6, 42), V(6 + Stir.Sway(f) * 2, 24), Wire, 3); c.Paint(Pod(V(6 + Stir.Sway(f) * 2, 23), 3, 2, 3), Ramp.Light, 0, Join.None); }),
    ];
}
