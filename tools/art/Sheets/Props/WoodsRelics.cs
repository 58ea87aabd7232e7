using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>People came to the forest to rest. Some left their things there.</summary>
static class WoodsRelics
{
    static Ramp Wood => Ramp.Bark;

    public static readonly Sheet[] All =
    [
        Still("stump", 52, 34, c =>
        {
            c.Paint(Slab(V(-22, 0), V(-15, 10), V(-14, 20), V(14, 20), V(15, 10), V(22, 0)), Wood, 0, Join.Deep);
            c.Paint(Pod(V(0, 20), 14, 4, 2), WinterRamps.Timber, 1, Join.Soft);
            c.Line(V(2, 20), V(18, 31), Wood, 4);
            c.Paint(Slab(V(-4, 17), V(-4, 27), V(5, 25), V(5, 20)), Ramp.Light, 0, Join.Deep);
            Mossy(c, 1611);
        }),
        Still("glowcaps", 58, 34, c =>
        {
            foreach (var (x, h) in ((int, int)[])[(-22, 13), (-11, 23), (1, 17), (11, 27), (22, 12)])
            {
                c.Paint(Capsule(V(x, 0), V(x, h - 3), 2, 1.4f), Ramp.Ivory, -1, Join.Deep);
                c.Paint(Pod(V(x, h), 6, 4, 2), Ramp.Teal, 0, Join.Deep);
            }
        }),
        Live("glowcaps", -28, 8, 58, 26, (c, f) => { foreach (var (x, h) in ((int, int)[])[(-22, 13), (-11, 23), (1, 17), (11, 27), (22, 12)]) c.Light(V(x, h), 1.6f + Stir.Sway(f, x * .04f) * .8f, Ramp.Cyan, .5f); }),

        Still("tipi", 68, 60, c =>
        {
            for (int i = 0; i < 9; i++) c.Paint(Capsule(V(-30 + i * 7.5f, 0), V(3 - i * .8f, 52 + i % 3 * 3), 2, 1.2f), Wood, i % 2 - 1, Join.Deep);
            c.Paint(Slab(V(-9, 0), V(0, 27), V(9, 0)), Ramp.Hose, 0, Join.Deep);
        }),
        Still("pullup", 60, 48, c =>
        {
            foreach (int x in (int[])[-25, 24]) c.Paint(Capsule(V(x, 0), V(x, 42), 2), Ramp.Steel, 0, Join.Deep);
            c.Paint(Capsule(V(-25, 42), V(24, 42), 1.6f), Ramp.Valve, 0, Join.Deep);
            Rust(c, 1621, .44f);
        }),
        Still("climbdome", 66, 30, c =>
        {
            for (int i = 0; i < 7; i++)
            {
                float x = -29 + i * 9.6f, y = 26 * MathF.Sqrt(Math.Max(0, 1 - x * x / 900));
                float nx = x + 9.6f, ny = 26 * MathF.Sqrt(Math.Max(0, 1 - nx * nx / 900));
                if (i < 6) c.Paint(Capsule(V(x, y), V(nx, ny), 1.2f), i % 2 == 0 ? Ramp.Teal : Ramp.Hazard, 0, Join.Deep);
                if (i < 6) { c.Line(V(x, y), V(nx * .8f, ny * .45f), Wire, 3); c.Line(V(x * .8f, y * .45f), V(nx, ny), Wire, 3); }
            }
            c.Paint(Slab(V(14, 22), V(19, 22), V(32, 0), V(27, 0)), Ramp.Cloth, 0, Join.Deep);
        }),
        Still("easel", 38, 27, c =>
        {
            foreach (int s in (int[])[-1, 1]) c.Line(V(s * 12, 0), V(s * 2, 25), Wood, 3);
            c.Paint(Box(-13, 7, 26, 16), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Box(-11, 9, 22, 12), Ramp.Glass, 0, Join.None);
            c.Paint(Box(-11, 9, 22, 5), Ramp.Leaf, 0, Join.None);
            c.Paint(Ball(V(5, 18), 2), Ramp.Hazard, 1, Join.None);
        }),
        Still("feeder", 40, 46, c =>
        {
            c.Paint(Capsule(V(0, 0), V(0, 26), 2), Wood, 0, Join.Deep);
            c.Paint(Box(-14, 25, 28, 3), Wood, 0, Join.Deep);
            foreach (int x in (int[])[-11, 9]) c.Paint(Box(x, 28, 2, 9), Wood, 0, Join.None);
            c.Paint(Slab(V(-18, 36), V(0, 44), V(18, 36)), Ramp.Teal, 0, Join.Deep);
        }),
        Still("garland", 120, 60, c =>
        {
            foreach (int x in (int[])[-56, 55]) c.Paint(Capsule(V(x, 0), V(x, 54), 2, 1.4f), Wood, 0, Join.Deep);
            Cable(c, V(-56, 54), V(55, 54), 12);
        }),
        Live("garland", -56, 26, 114, 30, (c, f) =>
        {
            for (int i = 1; i < 12; i++)
            {
                float t = i / 12f;
                Ramp ramp = (i % 3) switch { 0 => Ramp.Amber, 1 => Ramp.Cyan, _ => Ramp.Green };
                if ((i + f / 2) % 4 != 0) c.Light(V(-56 + t * 111, 52 - 48 * t * (1 - t)), 1.4f, ramp, .5f);
            }
        }),
        Still("hammock", 92, 40, c => { foreach (int x in (int[])[-42, 42]) c.Paint(Capsule(V(x, 0), V(x, 36), 2.4f, 1.8f), Wood, 0, Join.Deep); }),
        Live("hammock", -44, 4, 88, 32, (c, f) =>
        {
            float low = 9 + Stir.Sway(f);
            for (int x = -40; x <= 40; x++)
            {
                float y = low + x * x / 1600f * 22, thick = 6 * (1 - x * x / 1600f) + 1;
                for (int k = 0; k < thick; k++) c.Dot(x, y + k, Ramp.Cloth, (x / 5 & 1) == 0 ? 2 : 3);
            }
        }),
        Still("tireswing", 56, 70, c => { c.Paint(Capsule(V(-22, 0), V(-20, 62), 3, 2.4f), Wood, 0, Join.Deep); c.Paint(Capsule(V(-20, 62), V(22, 66), 2.4f, 1.4f), Wood, 0, Join.Deep); }),
        Live("tireswing", -12, 4, 38, 64, (c, f) => { var at = V(7 + Stir.Sway(f) * 5, 15); c.Line(V(7, 64), at + V(0, 9), Wire, 3); c.Paint(Ring(at, 9, 4.6f), Ramp.Hose, 1, Join.Deep); }),
        Still("sweep", 84, 30, c => { foreach (int x in (int[])[-36, 36]) c.Paint(Ring(V(x, 0), 6, 3).And(Box(-42, 0, 84, 9)), Ramp.Hose, 1, Join.Deep); c.Paint(Slab(V(-9, 0), V(0, 15), V(9, 0)), Ramp.Teal, 0, Join.Deep); }),
        Live("sweep", -42, 2, 84, 28, (c, f) =>
        {
            float tip = Stir.Sway(f) * .17f;
            c.Paint(Box(-38, 14, 76, 3).Turned(V(0, 15), tip), Ramp.Cloth, 0, Join.Deep);
            foreach (int x in (int[])[-30, 29]) c.Paint(Box(x, 17, 2, 5).Turned(V(0, 15), tip), Ramp.Steel, 0, Join.None);
        }),
        Still("swingboat", 80, 66, c => { foreach (int s in (int[])[-1, 1]) { c.Paint(Capsule(V(s * 34, 0), V(s * 5, 60), 2), Ramp.Teal, 0, Join.Deep); } c.Paint(Capsule(V(-8, 61), V(8, 61), 2.4f), Ramp.Teal, 0, Join.Deep); Rust(c, 1641); }),
        Live("swingboat", -38, 4, 78, 56, (c, f) =>
        {
            float tip = Stir.Sway(f) * .3f;
            Form On(Form form) => form.Turned(V(0, 58), tip);
            foreach (int s in (int[])[-1, 1]) c.Paint(On(Capsule(V(0, 58), V(s * 15, 20), .9f)), Ramp.Steel, 0, Join.None);
            c.Paint(On(Slab(V(-24, 24), V(-16, 10), V(16, 10), V(24, 24))), Ramp.Cloth, 0, Join.Deep);
            c.Paint(On(Box(-20, 18, 40, 3)), Ramp.Ivory, 0, Join.None);
        }),
    ];

    static void Mossy(Canvas c, int seed) => c.Become((x, y, ramp) => ramp == Wood && Noise.At(x * .11f + 30, y * .2f, seed) > .66f ? Ramp.Leaf : ramp);
}
