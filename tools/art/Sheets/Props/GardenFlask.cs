using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>The first attempt at what the heart of the base has now: a tree under glass. It dried up, and the glass broke.</summary>
static class GardenFlask
{
    public static readonly Sheet Sheet = Still("flask", 104, 136, c =>
    {
        var glass = Ball(V(0, 70), 46, 54).Or(Box(-17, 112, 34, 16));
        c.Paint(glass.And(Box(-60, 18, 120, 120)), Ramp.Pane, 0, Join.None);
        c.Paint(DesertForms.Horn(V(2, 16), V(-8, 46), V(2, 74), 6, 3.4f), Ramp.Bark, 0, Join.Deep);
        foreach (var (bx, by, tx, ty) in ((int, int, int, int)[])[(12, 84, 28, 92), (-10, 82, -28, 88), (4, 92, 8, 108), (-4, 88, -14, 104), (16, 70, 32, 74)])
            c.Paint(DesertForms.Horn(V(0, 62), V(bx, by), V(tx, ty), 2.6f, .7f), Ramp.Bark, 0, Join.Deep);
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 44; i++)
            {
                float a = -1.08f + i * .05f;
                if (side > 0 && i is > 20 and < 37) continue;
                c.Paint(Ball(V(side * 46 * MathF.Cos(a), 70 + 54 * MathF.Sin(a)), 1.6f), Ramp.Rim, 0, Join.None);
            }
        c.Paint(DesertForms.Horn(V(-36, 56), V(-38, 84), V(-22, 104), 1.6f, .8f), Ramp.Shine, 1, Join.None);
        c.Paint(Drum(-20, 118, 40, 7), Ramp.Copper, 0, Join.Deep);
        c.Paint(Slab(V(22, 126), V(30, 133), V(-8, 135), V(-14, 128)), Ramp.Copper, 0, Join.Deep);
        c.Paint(Slab(V(-48, 0), V(-42, 17), V(42, 17), V(48, 0)), Ramp.SteelDark, 1, Join.Deep);
        c.Paint(Box(-38, 5, 76, 6), Ramp.Teal, 0, Join.Soft);
        c.Paint(Pod(V(0, 18), 36, 5, 2), Ramp.Soil, 0, Join.Soft);
        foreach (var (x, h) in ((int, int)[])[(30, 9), (38, 6), (22, 5)]) c.Paint(Slab(V(x - 3, 17), V(x + 1, 17 + h), V(x + 4, 17)), Ramp.Rim, 1, Join.None);
        for (int i = 0; i < 12; i++) c.Dot(-28 + i * 5, 20 + i % 3, Ramp.Hazard, 1 + i % 2);
        Rust(c, 901, .36f);
        Sand(c, -52, -44, -8, 6);
    });
}
