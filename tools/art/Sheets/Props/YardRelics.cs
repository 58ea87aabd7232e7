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

        Still("chimney", 92, 220, c =>
        {
            c.Paint(Box(-40, 0, 80, 30), Brick, 0, Join.Deep);
            c.Paint(Box(-44, 28, 88, 5), Concrete, 0, Join.Deep);
            var pipe = new Form(V(-22, 30), V(22, 212), p =>
            {
                float half = 20 - (p.Y - 30) * .045f, torn = 198 + Noise.Hash((int)(p.X / 4), 2, 621) * 16;
                return p.Y < 30 || p.Y > torn || MathF.Abs(p.X) > half ? null : Vector3.Normalize(new(p.X / half, 0, MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / half / half)) + .01f));
            });
            c.Paint(pipe, Brick, 0, Join.Deep);
            foreach (int y in (int[])[176, 140]) c.Paint(pipe.And(Box(-30, y, 60, 14)), Ramp.Ivory, -1, Join.None);
            Bricks(c, Brick, 622);
            for (int y = 60; y < 190; y += 32) c.Line(V(-20, y), V(19, y), Ramp.SteelDark, 2);
            Ladder(c, 5, 34, 186);
            Pane(c, -28, 9, 15, 12, 8);
            Sand(c, -46, -34, 8, 9);
            Stones(c, 12, 45, 8, 4, 4);
        }),
        Live("chimney", -16, 190, 60, 30, (c, f) => RoadRelics.Bird(c, V(-8, 206), f)),

        Still("gasholder", 190, 130, c =>
        {
            Tank(c, -76, 0, 152, 92, Ramp.Teal, 3);
            c.Paint(Pod(V(0, 92), 76, 13, 2).And(Box(-90, 92, 180, 20)), Ramp.Teal, 1, Join.Deep);
            foreach (int x in (int[])[-88, -44, 0, 44, 88])
            {
                Beam(c, V(x, 0), V(x, 118), 5);
                c.Line(V(x, 118), V(Math.Min(88, x + 44), 118), Ramp.Steel, 2);
                c.Line(V(x, 72), V(Math.Min(88, x + 44), 72), Ramp.Steel, 2);
            }
            c.Paint(Slab(V(22, 34), V(28, 52), V(46, 56), V(50, 40), V(38, 28)), Ramp.Hose, 0, Join.Deep);
            Rust(c, 631, .46f);
            Sand(c, -95, -70, -10, 12);
            Stones(c, 50, 92, 9, 4, 4);
        }),

        Still("cooling", 170, 180, c =>
        {
            var shell = new Form(V(-84, 10), V(84, 176), p =>
            {
                float t = (p.Y - 118) / 108, half = 46 * MathF.Sqrt(1 + t * t * 2.3f), torn = 172 - 46 * Noise.Ease(Math.Clamp((p.X - 8) / 40, 0, 1)) + Noise.Hash((int)(p.X / 5), 0, 641) * 9;
                return p.Y < 12 || p.Y > torn || MathF.Abs(p.X) > half ? null : Vector3.Normalize(new(p.X / half, .1f, MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / half / half)) + .01f));
            });
            for (int x = -72; x < 72; x += 12) { c.Line(V(x, 0), V(x + 6, 14), Concrete, 1); c.Line(V(x + 12, 0), V(x + 6, 14), Concrete, 2); }
            c.Paint(shell, Concrete, 0, Join.Deep);
            for (int y = 30; y < 168; y += 14) c.Seam(V(-80, y), V(80, y));
            c.Paint(shell.And(Box(-90, 128, 180, 10)), Ramp.Valve, 0, Join.None);
            GiantRelics.Cracks(c, 642, V(26, 126), V(-20, 90), V(40, 70));
            c.Become((x, y, r) => r == Concrete && Noise.At(x * .07f + 50, y * .03f, 643) > .74f ? Ramp.Rock : r);
            Sand(c, -85, -60, -10, 8);
            Stones(c, 30, 84, 12, 6, 5);
        }),
        Live("cooling", -42, 138, 120, 42, (c, f) => { RoadRelics.Bird(c, V(-30, 174), f); RoadRelics.Bird(c, V(46, 134), f + 3); }),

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

        Still("reactor", 210, 140, c =>
        {
            c.Paint(Box(-98, 0, 196, 40), Concrete, 0, Join.Deep);
            for (int x = -88; x < 90; x += 22) c.Paint(Box(x, 8, 12, 22), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(-102, 38, 204, 6), Concrete, 1, Join.Deep);
            var dome = Ball(V(0, 44), 74, 82).And(Box(-90, 44, 180, 100));
            c.Paint(dome, Ramp.Ivory, 0, Join.Deep);
            foreach (int i in (int[])[-2, -1, 0, 1, 2]) c.Paint(Ring(V(0, 44), 78, 76.6f), Ramp.Ivory, -1, Join.None);
            for (int y = 62; y < 120; y += 18) c.Seam(V(-72, y), V(72, y));
            var hole = WinterFrost.Smooth(V(18, 74), V(24, 104), V(44, 98), V(58, 78), V(48, 60), V(30, 58));
            c.Paint(hole.And(dome), Ramp.Hose, 0, Join.Deep);
            for (int i = 0; i < 5; i++) c.Line(V(26 + i * 6, 60 + i % 2 * 4), V(28 + i * 6, 70 + i % 3 * 4), Ramp.Copper, 2);
            c.Paint(Ball(V(-34, 82), 12), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(V(-34, 82), 2.4f), Ramp.Hose, 0, Join.None);
            foreach (int i in (int[])[0, 1, 2])
            {
                float a = .52f + i * 2.094f;
                c.Paint(Slab(V(-34, 82) + V(MathF.Cos(a), MathF.Sin(a)) * 4, V(-34, 82) + V(MathF.Cos(a - .5f), MathF.Sin(a - .5f)) * 10, V(-34, 82) + V(MathF.Cos(a + .5f), MathF.Sin(a + .5f)) * 10), Ramp.Hose, 0, Join.None);
            }
            Rust(c, 681, .34f);
            GiantRelics.Cracks(c, 682, V(10, 112), V(-60, 70));
            Sand(c, -105, -80, 0, 13);
            Stones(c, 30, 100, 13, 6, 5);
        }),
        Live("reactor", 18, 56, 42, 50, (c, f) =>
        {
            float r = 10 + Stir.Sway(f) * 1.6f;
            c.Paint(Ball(V(40, 76), r), Ramp.Green, -2, Join.None);
            c.Paint(Ball(V(40, 76), r * .6f), Ramp.Green, -1, Join.None);
            c.Lamps.Add(new(V(40, 76), Ramp.Green[Ramp.Base], 1.2f, .8f, 24));
        }),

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

        Still("rocketstage", 230, 78, c =>
        {
            var body = Roll(-88, 6, 170, 52);
            c.Paint(Slab(V(-90, 14), V(-112, 4), V(-112, 62), V(-90, 50)), Ramp.SteelDark, 0, Join.Deep);
            for (int i = 0; i < 3; i++) c.Paint(Ball(V(-110, 17 + i * 16), 4, 7), Ramp.Hose, 0, Join.Deep);
            c.Paint(body, Ramp.Ivory, 0, Join.Deep);
            foreach (int x in (int[])[-60, 20]) c.Paint(body.And(Box(x, 0, 14, 80)), Ramp.Hose, 1, Join.None);
            c.Paint(body.And(Box(-30, 24, 40, 12)), Ramp.Valve, 0, Join.None);
            foreach (int x in (int[])[-74, -42, 38, 62]) c.Seam(V(x, 7), V(x, 57));
            c.Paint(Slab(V(82, 8), V(92, 20), V(84, 30), V(98, 40), V(86, 48), V(82, 57)), Ramp.Ivory, -1, Join.Deep);
            for (int i = 0; i < 4; i++) c.Line(V(84, 14 + i * 11), V(104 - i % 2 * 8, 12 + i * 12), Ramp.Copper, 2);
            c.Paint(Slab(V(-84, 56), V(-70, 76), V(-48, 76), V(-40, 56)), Ramp.Valve, -1, Join.Deep);
            Rust(c, 721, .26f);
            GiantRelics.Cracks(c, 722, V(66, 50), V(-16, 56));
            Sand(c, -115, -80, 10, 17);
            Sand(c, 16, 70, 115, 9);
        }),

        Still("bunker", 170, 66, c =>
        {
            c.Paint(Slab(V(-82, 0), V(-64, 44), V(64, 44), V(82, 0)), Concrete, 0, Join.Deep);
            c.Paint(Slab(V(-70, 42), V(-60, 52), V(60, 52), V(70, 42)), Concrete, 1, Join.Deep);
            c.Paint(Box(-46, 24, 56, 9), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(26, 0, 26, 32), Ramp.SteelDark, 0, Join.Deep);
            c.Stripes(26, 26, 26, 5);
            c.Paint(Ball(V(44, 14), 4), Ramp.Steel, 0, Join.Deep);
            c.Line(V(-20, 52), V(-20, 64), Ramp.Steel, 3);
            GiantRelics.Cracks(c, 731, V(-56, 36), V(12, 46));
            GiantRelics.Moss(c, 732);
            Sand(c, -85, -60, 20, 16);
        }),
        Live("bunker", -48, 22, 60, 14, (c, f) => { int x = -38 + (f < 5 ? f * 4 : (8 - f) * 5); if (f != 3) { c.Dot(x, 28, Ramp.Alarm, 3); c.Dot(x + 5, 28, Ramp.Alarm, 3); } }),

        Still("adit", 214, 98, c =>
        {
            for (int i = 0; i < 26; i++)
            {
                float t = i / 26f, x = -98 + Noise.Hash(i, 1, 741) * 196, top = 88 * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow(x / 106, 2)));
                float s = 11 + Noise.Hash(i, 2, 741) * 9;
                Cave.Boulder(c, V(x, Math.Max(s * .4f, (1 - t) * (top - s))), s * 1.3f, s, i + 40);
            }
            c.Paint(Slab(V(20, 0), V(24, 52), V(72, 52), V(76, 0)), Ramp.Hose, -1, Join.Deep);
            foreach (int x in (int[])[18, 70]) c.Paint(Box(x, 0, 8, 54), Ramp.Bark, 0, Join.Deep);
            c.Paint(Box(12, 52, 72, 9), Ramp.Bark, 0, Join.Deep);
            c.Paint(Slab(V(26, 34), V(68, 46), V(70, 41), V(26, 28)), Ramp.Bark, 0, Join.Deep);
            c.Paint(Slab(V(-46, 9), V(-50, 27), V(-8, 27), V(-12, 9)), Ramp.Steel, -1, Join.Deep);
            for (int i = 0; i < 5; i++) c.Paint(Ball(V(-44 + i * 8, 28), 6, 5), Ramp.Rock, i % 2, Join.Deep);
            Wheel(c, -38, 6, 6);
            Wheel(c, -20, 6, 6);
            c.Line(V(-70, 1), V(70, 1), Ramp.Copper, 2);
            Rust(c, 742, .5f);
        }),
        Live("adit", -12, -14, 24, 28, (c, f) => { c.Line(V(0, 12), V(Stir.Sway(f) * 2, 6), Wire, 2); c.Light(V(Stir.Sway(f) * 2, 2), 2.6f, Ramp.Amber, 1); }),

        Still("fuel", 176, 92, c =>
        {
            foreach (int x in (int[])[-62, 50]) c.Paint(Box(x, 0, 7, 66), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Slab(V(-84, 66), V(-84, 80), V(78, 80), V(84, 66)), Ramp.Cloth, 0, Join.Deep);
            c.Paint(Box(-84, 70, 162, 4), Ramp.Ivory, 0, Join.None);
            foreach (int x in (int[])[-34, 4])
            {
                c.Paint(Box(x, 4, 19, 36), Ramp.Cloth, 0, Join.Deep);
                c.Paint(Box(x + 3, 26, 13, 10), Ramp.Ivory, 0, Join.Deep);
                c.Paint(Box(x + 3, 10, 13, 11), Ramp.Ivory, -1, Join.Soft);
                c.Line(V(x + 19, 30), V(x + 24, 12), Ramp.Hose, 2, 5);
            }
            c.Paint(Box(-44, 0, 76, 5), Concrete, 0, Join.Deep);
            Rust(c, 751, .38f);
            Sand(c, -88, -66, -24, 10);
            Tufts(c, 8, 40, 64);
        }),
        Live("fuel", -22, 30, 44, 20, (c, f) => c.Stamp(V(-17, 36), f is 3 ? Ramp.Copper : Ramp.Amber, f % 2 == 0 ? "33.33.3" : "33.33.3", "3.3.3.3", "33.33.3")),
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
