using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Everything that once had wheels or rails, where it stopped.</summary>
static class RoadRelics
{
    public static readonly Sheet[] All =
    [
        Still("icecream", 120, 80, c =>
        {
            Coach(c, -56, 6, 112, 42, Ramp.Ivory, Ramp.Cloth, 0, 61);
            c.Paint(Box(-40, 22, 46, 20), Ramp.Hose, 0, Join.Deep);
            for (int i = 0; i < 6; i++) c.Paint(Slab(V(-44 + i * 9, 38), V(-42 + i * 9, 46), V(-33 + i * 9, 46), V(-35 + i * 9, 38)), i % 2 == 0 ? Ramp.Cloth : Ramp.Ivory, 0, Join.Soft);
            Pane(c, 30, 24, 18, 14, 4);
            c.Paint(Slab(V(-13, 64), V(-3, 48), V(7, 64)), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(V(-3, 68), 10), Ramp.Ivory, 1, Join.Deep);
            c.Paint(Ball(V(-5, 75), 4), Ramp.Cloth, 1, Join.Soft);
            Rust(c, 62, .3f);
            Sand(c, -60, -40, 16, 10);
        }),
        Live("icecream", -40, 20, 46, 22, (c, f) => { if (f < 6) c.Light(V(-30, 39), 1.6f, Ramp.Amber, .7f); c.Light(V(-4, 39), 1.6f, Ramp.Amber, .7f); }),

        Still("tractor", 110, 72, c =>
        {
            c.Paint(Capsule(V(26, 44), V(26, 60), 1.6f), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Slab(V(-6, 22), V(-4, 44), V(46, 40), V(50, 20)), Ramp.Cloth, 0, Join.Deep);
            for (int y = 25; y < 38; y += 3) c.Line(V(34, y), V(46, y), Ramp.SteelDark, 2);
            c.Paint(Slab(V(-34, 40), V(-32, 66), V(2, 66), V(6, 40)), Ramp.Cloth, -1, Join.Deep);
            c.Paint(Box(-27, 44, 24, 18), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(-38, 65, 46, 4), Ramp.Cloth, 0, Join.Deep);
            Wheel(c, -22, 22, 23);
            for (int i = 0; i < 12; i++) c.Dot(-22 + 21 * MathF.Cos(i * .524f), 22 + 21 * MathF.Sin(i * .524f), Ramp.Hose, 4);
            Wheel(c, 38, 12, 13);
            Rust(c, 71, .36f);
            Sand(c, -55, -34, 10, 11);
            Tufts(c, 7, 18, 50);
        }),
        Live("tractor", 16, 58, 20, 14, (c, f) => Stir.Bird(c, V(26, 62), f)),

        Still("forklift", 92, 66, c =>
        {
            foreach (int x in (int[])[24, 30]) c.Paint(Box(x, 4, 3, 58), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Box(28, 14, 18, 3), Ramp.Steel, 0, Join.Deep);
            c.Paint(Box(31, 17, 14, 13), Ramp.Bark, 0, Join.Deep);
            c.Paint(Slab(V(-40, 8), V(-40, 30), V(-10, 32), V(22, 20), V(22, 8)), Ramp.Hazard, 0, Join.Deep);
            c.Line(V(-30, 30), V(-24, 58), Ramp.SteelDark, 3);
            c.Line(V(14, 24), V(12, 58), Ramp.SteelDark, 3);
            c.Paint(Box(-27, 57, 42, 3), Ramp.SteelDark, 1, Join.Deep);
            c.Stripes(-38, 10, 12, 7);
            Wheel(c, -26, 8, 9);
            Wheel(c, 12, 8, 9);
            Rust(c, 81, .34f);
            Sand(c, -46, -38, -4, 7);
        }),

        Still("rover", 110, 66, c =>
        {
            c.Line(V(-26, 30), V(-28, 58), Ramp.Steel, 3);
            c.Paint(Pod(V(-28, 59), 8, 4, 3), Ramp.Ivory, 0, Join.Deep);
            c.Stamp(V(-26, 58), Ramp.Hose, "222", "222");
            c.Paint(Slab(V(-44, 18), V(-48, 30), V(42, 34), V(46, 20)), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Slab(V(-20, 32), V(-6, 42), V(52, 48), V(40, 34)), Ramp.Glass, -1, Join.Deep);
            for (int i = 0; i < 4; i++) c.Line(V(-4 + i * 13, 33), V(4 + i * 13, 44), Ramp.Steel, 3);
            c.Paint(Capsule(V(44, 26), V(53, 12), 1.6f), Ramp.Steel, 0, Join.Deep);
            foreach (int x in (int[])[-38, -4, 32])
            {
                c.Paint(Capsule(V(x + 5, 20), V(x, 9), 1.8f), Ramp.SteelDark, 1, Join.Deep);
                Wheel(c, x, 9, 9);
            }
            Rust(c, 91, .22f);
            Sand(c, -55, -36, 6, 12);
        }),

        Still("flycar", 120, 52, c =>
        {
            c.Paint(Slab(V(-56, 22), V(-50, 38), V(-30, 36), V(-34, 20)), Ramp.Valve, -1, Join.Deep);
            c.Paint(Pod(V(2, 20), 52, 12, 3), Ramp.Cloth, 0, Join.Deep);
            c.Paint(Pod(V(6, 32), 26, 12, 2.4f), Ramp.Glass, -1, Join.Deep);
            c.Line(V(6, 22), V(6, 43), Ramp.SteelDark, 3);
            c.Line(V(16, 40), V(24, 30), Ramp.Glass, 4);
            foreach (int x in (int[])[-30, 32])
            {
                c.Paint(Pod(V(x, 8), 15, 6, 3), Ramp.SteelDark, 0, Join.Deep);
                c.Paint(Pod(V(x, 5), 10, 3, 3), Ramp.Hose, 0, Join.None);
            }
            c.Seam(V(-42, 22), V(48, 22));
            Rust(c, 131, .3f);
            Sand(c, -60, -30, 20, 6);
        }),
        Live("flycar", 18, 0, 28, 12, (c, f) => c.Paint(Pod(V(32, 4.5f), 8 - f % 3, 2, 3), f is 2 or 5 ? Ramp.Energy : Ramp.Cyan, -1, Join.None)),
    ];

    /// <summary>A body with a painted belt and a row of windows, on two axles.</summary>
    static void Coach(Canvas c, float left, float low, float w, float h, Ramp paint, Ramp belt, int windows, int seed)
    {
        var body = Pod(V(left + w / 2, low + h / 2), w / 2, h / 2, 10);
        c.Paint(body, paint, 0, Join.Deep);
        c.Paint(body.And(Box(left, low, w, h * .36f)), belt, 0, Join.None);
        c.Seam(V(left + 2, low + h * .36f), V(left + w - 3, low + h * .36f));
        for (int i = 0; i < windows; i++)
        {
            float pitch = (w - 22) / windows;
            if (i == windows - 2) c.Paint(Box(left + 8 + i * pitch, low + 3, pitch - 4, h - 10), Ramp.Hose, 0, Join.Deep);
            else Pane(c, left + 9 + i * pitch, low + h * .5f, pitch - 5, h * .32f, seed + i);
        }
        foreach (float x in (float[])[left + w * .2f, left + w * .8f])
        {
            c.Paint(Ball(V(x, low), 11).And(Box(left, low, w, 20)), Ramp.Hose, 0, Join.Deep);
            Wheel(c, x, 7, 8);
        }
    }
}
