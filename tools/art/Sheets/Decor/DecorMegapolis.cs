using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;
using static Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>What grows from the cracks of a street, and what was dropped there on the last day.</summary>
static class DecorMegapolis
{
    public static readonly Sheet[] All =
    [
        Swaying("megapolis_weed_a", 34, 20, 71, pen =>
        {
            pen.Fan(0, 8, 0, 4, 13, 1.1f, Shade, .4f);
            pen.Fan(20, 6, 0, 3, 10, 1, Young, .4f);
            foreach (int i in (int[])[0, 1]) pen.Stalk(40 + i, i * 5 - 2, 16 - i * 4, i - .5f, Shade, Gold, ".4.", "4o4", ".3.");
        }),
        Swaying("megapolis_weed_b", 28, 12, 72, pen =>
        {
            pen.Fan(0, 9, 0, 5, 9, 1.3f, Shade, .4f);
            pen.Fan(20, 5, 0, 3, 7, 1, Sage, .4f);
        }),
        Swaying("megapolis_weed_c", 30, 30, 73, pen =>
        {
            pen.Fan(0, 6, 0, 3, 11, 1.1f, Shade, .5f);
            foreach (int i in (int[])[0, 1, 2]) pen.Ear(20 + i, i * 3 - 3, 26 - i * 5, i * .5f - .4f, Shade, MeadowRamps.Ear, 9);
        }),
        Swaying("megapolis_paper", 26, 12, 74, pen =>
        {
            float flap = 1.5f + 2.5f * MathF.Max(0, MathF.Sin(pen.Moment));
            pen.C.Paint(Slab(V(-9, 0), V(-8, 3), V(1, 4), V(9, 3 + flap), V(10, 2 + flap), V(2, 0)), RelicRamps.White, 0,
                Join.Deep);
            pen.C.Line(V(-6, 2), V(0, 2), Ramp.SteelDark, 3);
        }),
        Still("megapolis_rubble_a", 40, 14, c =>
        {
            Stones(c, Concrete, 75, (-11, 4), (0, 8), (12, 5));
            c.Line(V(2, 6), V(9, 12), RelicRamps.Rusty, 2);
        }),
        Still("megapolis_rubble_b", 34, 12, c =>
        {
            foreach (var (x, y, lean) in ((int, int, int)[])[(-11, 0, 1), (2, 0, 0), (-5, 5, 2)])
                c.Paint(Slab(V(x, y), V(x + lean, y + 5), V(x + 10 + lean, y + 5 - lean), V(x + 10, y)), Brick, 0, Join.Deep);
        }),
        Still("megapolis_cone", 24, 22, c =>
        {
            c.Paint(Slab(V(-6, 2), V(-1.5f, 19), V(1.5f, 19), V(6, 2)), RelicRamps.Red, 1, Join.Deep);
            c.Paint(Slab(V(-4.4f, 8), V(-3, 13), V(3, 13), V(4.4f, 8)), RelicRamps.White, 0, Join.None);
            c.Paint(Box(-9, 0, 18, 3), RelicRamps.Red, 0, Join.Deep);
        }),
        Still("megapolis_can", 22, 9, c =>
        {
            c.Paint(Capsule(V(-5, 3), V(2, 3), 3), RelicRamps.Blue, 1, Join.Deep);
            c.Paint(Ball(V(3, 3), 2, 3), Ramp.Light, 1, Join.Deep);
            c.Dot(8, 0, Ramp.Light, 3);
        }),
        Still("megapolis_case", 30, 16, c =>
        {
            c.Paint(Ring(V(0, 11), 4, 2.4f), Ramp.Bark, 0, Join.Deep);
            c.Paint(Box(-11, 0, 22, 12), Ramp.Bark, 1, Join.Deep);
            foreach (int x in (int[])[-7, 5]) c.Paint(Box(x, 0, 2, 12), RelicRamps.Yellow, 0, Join.None);
        }),
        Still("megapolis_tyre", 28, 12, c =>
        {
            c.Paint(Pod(V(0, 4), 12, 5, 2.6f), Ramp.Hose, 1, Join.Deep);
            c.Paint(Ball(V(0, 7), 6, 1.8f), Ramp.Hose, -1, Join.None);
        }),
        Still("megapolis_plate", 36, 12, c =>
        {
            c.Paint(Slab(V(-15, 0), V(-12, 5), V(13, 9), V(14, 4), V(0, 0)), Facade, 1, Join.Deep);
            c.Paint(Slab(V(-9, 3), V(-8, 4.6f), V(9, 7.4f), V(9, 5.6f)), RelicRamps.Yellow, 0, Join.None);
        }),
        Still("megapolis_glass", 34, 9, c =>
        {
            c.Paint(Slab(V(-13, 0), V(-10, 6), V(-5, 2), V(-2, 0)), Water, 1, Join.Deep);
            c.Paint(Slab(V(2, 0), V(5, 3), V(11, 4), V(14, 0)), Water, 1, Join.Deep);
            foreach (int x in (int[])[-16, -1, 0, 7, 16]) c.Dot(x, 0, Water, 4);
        }),
    ];
}
