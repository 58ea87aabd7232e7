using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>What stands high and thin: one sees the sky through it.</summary>
static class TowerRelics
{
    public static readonly Sheet[] All =
    [
        Still("pylon", 176, 132, c =>
        {
            Tower(c, -30, 0, 66, 19, 11, 4);
            Beam(c, V(-30, 66), V(46, 92), 13);
            Beam(c, V(46, 92), V(66, 34), 8);
            foreach (var (x, y) in ((int, int)[])[(-6, 82), (20, 100), (48, 72)])
            {
                Beam(c, V(x, y - 8), V(x - 12, y + 22), 5);
                c.Paint(Capsule(V(x - 12, y + 22), V(x - 14, y + 14), 1.5f), Ramp.Glass, 0, Join.Deep);
            }
            Cable(c, V(-78, 43), V(-42, 66), 8);
            Cable(c, V(8, 120), V(84, 0), 12);
            Cable(c, V(66, 36), V(80, 0), 3);
            Rust(c, 201, .5f);
            Sand(c, -70, -36, 6, 9);
            Stones(c, 50, 86, 8, 7);
        }),
        Live("pylon", -9, -14, 20, 20, (c, f) => Stir.Sparks(c, f, V(0, 0))),

        Still("mast", 92, 300, c =>
        {
            foreach (int x in (int[])[-42, 42]) Cable(c, V(x, 2), V(0, 214), 4);
            Tower(c, 0, 0, 250, 13, 4, 18);
            c.Paint(Box(-17, 232, 34, 4), Ramp.Steel, 0, Join.Deep);
            c.Paint(Slab(V(-9, 250), V(-5, 270), V(5, 270), V(9, 250)), Ramp.Valve, 0, Join.Deep);
            c.Line(V(0, 270), V(0, 296), Ramp.Steel, 3);
            for (int i = 0; i < 4; i++) c.Line(V(-16 + i * 10, 236), V(-16 + i * 10, 243), Wire, 2);
            c.Line(V(-16, 243), V(16, 243), Wire, 2);
            Rust(c, 211, .4f);
            c.Paint(Box(-22, 0, 44, 8), MegapolisRamps.Concrete, 0, Join.Deep);
            Sand(c, -46, -20, 10, 8);
        }),
        Live("mast", -12, -14, 60, 26, (c, f) => { Stir.Flag(c, f, V(1, 10), 34, 9, Ramp.Cloth, 3); Stir.Blink(c, f, V(0, -6), 2.4f, Ramp.Alarm, "11000000"); }),

        Still("windpump", 84, 160, c =>
        {
            Tower(c, 0, 0, 122, 22, 3, 7);
            c.Line(V(0, 0), V(0, 120), Ramp.Steel, 2);
            c.Paint(Slab(V(-8, 126), V(-34, 136), V(-34, 118), V(-8, 122)), Ramp.Cloth, 0, Join.Deep);
            c.Paint(Drum(24, 0, 17, 13), Ramp.Steel, 0, Join.Deep);
            Rust(c, 251, .46f);
            Sand(c, -42, -20, 10, 6);
            Tufts(c, 9, 22, -30);
        }),
        Live("windpump", -30, 92, 68, 68, (c, f) =>
        {
            Stir.Rotor(c, f, V(4, 126), 31, 12, Ramp.Light, .17f);
            c.Paint(Ring(V(4, 126), 21, 19.6f), Ramp.Steel, 0, Join.None);
        }),

        Still("poles", 220, 112, c =>
        {
            Vector2[] tops = [V(-88, 98), V(-30, 104), V(36, 90), V(92, 60)];
            float[] feet = [-92, -30, 28, 68];
            for (int i = 0; i < 4; i++)
            {
                var arm = V(13, i * -2.4f);
                c.Paint(Capsule(V(feet[i], 0), tops[i] + V(0, 6), 2.4f, 1.8f), Ramp.Bark, 0, Join.Deep);
                c.Paint(Capsule(tops[i] - arm, tops[i] + arm, 1.4f), Ramp.Bark, 0, Join.Deep);
                foreach (int s in (int[])[-1, 1])
                {
                    c.Paint(Box(tops[i].X + arm.X * s - 1, tops[i].Y + arm.Y * s, 3, 5), Ramp.Glass, 0, Join.None);
                    if (i < 3) Cable(c, tops[i] + arm * s + V(0, 5), tops[i + 1] + V(13, -2.4f * (i + 1)) * s + V(0, 5), 5 + i * 3);
                }
            }
            Sand(c, -110, -92, -66, 5);
            Sand(c, 40, 66, 100, 8);
        }),
        Live("poles", -50, 100, 34, 16, (c, f) => Stir.Bird(c, V(-34, 108), f)),

        Still("lamps", 150, 108, c =>
        {
            Lamp(c, -52, 0);
            Lamp(c, 2, 1);
            Lamp(c, 54, 2);
            Rust(c, 301, .36f);
            Sand(c, -75, -52, -30, 5);
        }),
        Live("lamps", 14, 82, 24, 12, (c, f) => { if (f is not (3 or 5)) c.Light(V(25, 89), 2.6f, Ramp.Amber, 1); }),
    ];

    /// <summary>A street lamp, each more tired than the last.</summary>
    static void Lamp(Canvas c, float x, int lean)
    {
        var top = V(x + lean * 5, 96 - lean * 6);
        c.Paint(Box(x - 4, 0, 8, 8), Ramp.SteelDark, 0, Join.Deep);
        c.Paint(Capsule(V(x, 4), top, 1.8f, 1.3f), Ramp.Teal, 0, Join.Deep);
        c.Paint(DesertForms.Horn(top, top + V(4, 10), top + V(16, 7 - lean * 3), 1.3f, 1.1f), Ramp.Teal, 0, Join.Deep);
        c.Paint(Pod(top + V(18, 5 - lean * 3), 7, 2.6f, 3), Ramp.SteelDark, 1, Join.Deep);
    }
}
