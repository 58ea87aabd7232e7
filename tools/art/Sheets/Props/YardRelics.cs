using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>What is left of the works: tanks, pipes, machines that nobody tends.</summary>
static class YardRelics
{
    static Ramp Concrete => MegapolisRamps.Concrete;
    static Ramp Brick => MegapolisRamps.Brick;

    public static readonly Sheet[] All =
    [
        Still("barrels", 96, 48, c =>
        {
            Barrel(c, -34, 0, Ramp.Hazard);
            Barrel(c, -14, 0, Ramp.Hazard);
            Barrel(c, 6, 0, Ramp.Olive);
            Barrel(c, -24, 23, Ramp.Hazard);
            c.Paint(Roll(24, 0, 23, 17), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(V(25, 8.5f), 2, 7), Ramp.Hose, 0, Join.Soft);
            Rust(c, 601, .4f);
            Sand(c, -48, -38, -10, 5);
        }),
        Live("barrels", 2, 0, 24, 10, (c, f) =>
        {
            c.Paint(Pod(V(14, 1), 10, 2, 2), Ramp.Green, -2, Join.None);
            c.Dot(8 + f, 2 + f % 3, Ramp.Green, 3);
            c.Dot(20 - f, 3 + (f + 1) % 3, Ramp.Green, 4);
        }),

        Still("boiler", 124, 88, c =>
        {
            foreach (int x in (int[])[-40, 30]) c.Paint(Box(x, 0, 14, 16), Brick, 0, Join.Deep);
            c.Paint(Roll(-56, 10, 106, 46), Ramp.SteelDark, 1, Join.Deep);
            for (int x = -40; x < 46; x += 20) { c.Seam(V(x, 12), V(x, 55)); c.Rivets([.. Enumerable.Range(0, 7).Select(i => V(x + 3, 16 + i * 6))]); }
            c.Paint(Pod(V(52, 33), 9, 23, 3), Ramp.Valve, -1, Join.Deep);
            c.Paint(Ball(V(55, 33), 6, 9), Ramp.Hose, 0, Join.Deep);
            c.Paint(Drum(-34, 54, 13, 32), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Drum(-36, 80, 17, 5), Ramp.Copper, 0, Join.Deep);
            c.Paint(Drum(6, 54, 18, 10), Ramp.Copper, 0, Join.Deep);
            c.Paint(Ball(V(-12, 44), 5), Ramp.Face, 0, Join.Deep);
            c.Become((x, y, r) => r == Ramp.SteelDark && Noise.At(x * .1f + 9, y * .06f, 611) > .62f ? Ramp.Copper : r);
            Sand(c, -62, -44, -2, 9);
            Stones(c, 10, 60, 6, 5, 4);
        }),
        Live("boiler", -18, 38, 12, 12, (c, f) => c.Line(V(-12.5f, 43.5f), V(-12.5f + Stir.Sway(f) * 3, 47), Ramp.Alarm, 2)),

        Still("pipes", 150, 60, c =>
        {
            foreach (var (x, y) in ((int, int)[])[(-44, 14), (-15, 14), (14, 14), (-30, 38), (-1, 38)])
            {
                c.Paint(Ball(V(x, y), 14), Concrete, 0, Join.Deep);
                c.Paint(Ball(V(x, y), 9.6f), Ramp.Hose, 0, Join.Soft);
                c.Paint(Ball(V(x - 2, y - 3), 6).Flat(), Ramp.Hose, -1, Join.None);
            }
            c.Paint(Roll(26, 0, 48, 24), Concrete, 0, Join.Deep);
            c.Seam(V(62, 1), V(62, 23));
            GiantRelics.Cracks(c, 651, V(44, 20));
            Sand(c, -75, -56, -20, 8);
            Tufts(c, 7, 30, -58);
        }),

        Still("pumpjack", 170, 110, c =>
        {
            c.Paint(Box(-72, 0, 130, 7), Concrete, 0, Join.Deep);
            Tower(c, 0, 7, 72, 19, 4, 3, Ramp.Valve);
            c.Paint(Box(-68, 7, 34, 20), Ramp.Olive, 0, Join.Deep);
            for (int i = 0; i < 4; i++) c.Line(V(-62, 11 + i * 4), V(-44, 11 + i * 4), Ramp.Hose, 1);
            c.Paint(Drum(66, 0, 12, 16), Ramp.Steel, 0, Join.Deep);
            c.Line(V(72, 16), V(72, 30), Ramp.Light, 3);
            Rust(c, 661, .34f);
            Sand(c, -85, -70, -40, 6);
        }),
        Live("pumpjack", -74, 16, 154, 94, (c, f) =>
        {
            float tip = Stir.Sway(f) * .17f;
            Form On(Form form) => form.Turned(V(0, 76), tip);
            var (sin, cos) = MathF.SinCos(f / 8f * MathF.Tau);
            var crank = V(-50, 38) + V(-sin, cos) * 11;
            var tail = V(0, 76) + V(-58 * MathF.Cos(tip), -58 * MathF.Sin(tip));
            c.Line(crank, tail, Ramp.Steel, 3);
            c.Paint(Capsule(V(-50, 38), crank, 3, 6), Ramp.SteelDark, 1, Join.Deep);
            c.Paint(On(Box(-62, 73, 124, 7)), Ramp.Valve, 0, Join.Deep);
            c.Paint(On(Slab(V(58, 62), V(58, 94), V(70, 88), V(74, 76), V(70, 64))), Ramp.Valve, 0, Join.Deep);
            c.Line(V(72, 66 + MathF.Sin(tip) * 60), V(72, 30), Ramp.Light, 3);
            c.Paint(Ball(V(0, 76), 5), Ramp.Steel, 0, Join.Deep);
        }),

        Still("substation", 190, 96, c =>
        {
            c.Paint(Box(-92, 0, 184, 5), Concrete, 0, Join.Deep);
            foreach (int x in (int[])[-62, 0, 58])
            {
                c.Paint(Box(x - 20, 5, 40, 36), Ramp.Olive, 0, Join.Deep);
                for (int i = -17; i < 18; i += 4) c.Seam(V(x + i, 8), V(x + i, 36));
                c.Stamp(V(x - 3, 18), Ramp.Hazard, "..33", ".33.", "3333", ".33.", "33..");
                foreach (int s in (int[])[-10, 10])
                    for (int i = 0; i < 5; i++) c.Paint(Pod(V(x + s, 44 + i * 4), 4.4f - i * .4f, 2, 3), Ramp.Copper, 1, Join.Deep);
            }
            Beam(c, V(-88, 4), V(-88, 88), 6);
            Beam(c, V(88, 4), V(84, 70), 6);
            foreach (int s in (int[])[-10, 10])
            {
                Cable(c, V(-88, 86 + s / 4), V(-62 + s, 64), 3);
                Cable(c, V(-62 + s, 64), V(s, 64), 6);
            }
            Cable(c, V(10, 64), V(40, 6), 4);
            Rust(c, 671, .36f);
            Sand(c, -95, -74, -40, 6);
        }),
        Live("substation", 28, 4, 26, 24, (c, f) => Stir.Sparks(c, f, V(40, 12))),

        Still("solar", 180, 56, c =>
        {
            foreach (var (x, lean) in ((int, float)[])[(-58, .42f), (2, .42f), (60, -.1f)])
            {
                c.Paint(Capsule(V(x, 0), V(x, 24), 2), Ramp.Steel, 0, Join.Deep);
                Form On(Form f) => f.Turned(V(x, 26), lean);
                c.Paint(On(Box(x - 27, 24, 54, 7)), Ramp.Light, 0, Join.Deep);
                c.Paint(On(Box(x - 25, 27, 50, 5)), Ramp.Glass, -1, Join.None);
                for (int i = -20; i < 25; i += 9) c.Paint(On(Box(x + i, 26, 1.2f, 6)), Ramp.Steel, 1, Join.None);
                if (x == 2) c.Paint(On(Slab(V(8, 32), V(14, 23), V(22, 33))), Ramp.Hose, 0, Join.Deep);
            }
            Rust(c, 691, .3f);
            Sand(c, -90, -60, -20, 7);
            Sand(c, 30, 66, 90, 12);
        }),

        Still("tirestack", 96, 70, c =>
        {
            foreach (var (x, y) in ((int, int)[])[(-27, 0), (3, 0), (-27, 12), (3, 12), (-25, 24), (4, 24), (-12, 36), (-11, 48)])
            {
                c.Paint(Pod(V(x, y + 6), 17, 7, 3), Ramp.Hose, 1, Join.Deep);
                for (int i = -13; i < 15; i += 4) c.Seam(V(x + i, y + 3), V(x + i, y + 9));
            }
            c.Paint(Pod(V(-11, 56), 10, 2.4f, 2), Ramp.Hose, -1, Join.None);
            c.Paint(Ring(V(34, 13), 13, 7), Ramp.Hose, 1, Join.Deep);
            c.Paint(Pod(V(-25, 18), 17, 6, 3).And(Box(-45, 12, 40, 12)), Ramp.Ivory, -1, Join.Soft);
            Sand(c, -48, -38, 0, 5);
            Tufts(c, 3, 24, 26);
        }),

        Still("drums", 120, 58, c =>
        {
            foreach (var (x, y, r) in ((int, int, int)[])[(-36, 0, 19), (4, 0, 23)])
            {
                c.Paint(Drum(x - r, y, r * 2, r * 1.7f), Ramp.Light, 0, Join.Deep);
                c.Paint(Pod(V(x, r * 1.7f), r, 5, 2), Ramp.Light, 1, Join.Soft);
                for (int i = 0; i < 5; i++) c.Paint(Ball(V(x - r * .6f + i * r * .3f, r * 1.7f + (i % 2 - .5f) * 3), 2.6f, 1.4f), Ramp.Steel, -1, Join.None);
                c.Seam(V(x - r, r * .8f), V(x + r - 1, r * .8f));
            }
            c.Paint(Pod(V(43, 14), 15, 14, 2.2f), Ramp.Valve, 0, Join.Deep);
            c.Paint(Pod(V(43, 14), 10, 9.5f, 2), Ramp.Ivory, 0, Join.Deep);
            c.Line(V(-20, 38), V(-2, 52), Ramp.Bark, 3);
            Rust(c, 701, .38f);
            Sand(c, -60, -44, 0, 6);
        }),

        Still("auger", 96, 120, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), -.3f).Moved(-16, 0), ramp, shift, Join.Deep);
            On(Capsule(V(0, -4), V(0, 108), 4), Ramp.SteelDark, 1);
            for (int i = 0; i < 8; i++)
            {
                float y = 4 + i * 13, r = 9 + i * 2.4f;
                On(Slab(V(-r, y), V(-r + 2, y + 5), V(r, y + 13), V(r - 1, y + 7)), Ramp.Light, i % 2 - 1);
            }
            On(Drum(-9, 106, 18, 12), Ramp.Hazard);
            Rust(c, 711, .5f);
            Sand(c, -48, -20, 34, 15);
            Stones(c, 4, 46, 9, 3, 4);
        }),
    ];

    static void Barrel(Canvas c, float left, float low, Ramp paint)
    {
        c.Paint(Drum(left, low, 18, 23), paint, 0, Join.Deep);
        foreach (int y in (int[])[7, 15]) c.Seam(V(left, low + y), V(left + 17, low + y));
        c.Stamp(V(left + 6, low + 8), Ramp.Hose, "22.22", ".2.2.", "..2..", ".222.");
    }

    /// <summary>Rows of bricks, offset by half, some missing.</summary>
    public static void Bricks(Canvas c, Ramp of, int seed) => c.Become((x, y, ramp) =>
    {
        if (ramp != of) return ramp;
        int row = (int)MathF.Floor(y / 4f), column = (int)MathF.Floor((x + row % 2 * 4) / 8f);
        if (((y % 4) + 4) % 4 == 0 || (((x + row % 2 * 4) % 8) + 8) % 8 == 0) c.Tone(x, y, -1);
        return Noise.Hash(column, row, seed) > .93f ? MegapolisRamps.Concrete : ramp;
    });
}
