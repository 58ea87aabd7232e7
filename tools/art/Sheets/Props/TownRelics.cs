using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Streets, fairs and gardens without their people.</summary>
static class TownRelics
{
    static Ramp Concrete => MegapolisRamps.Concrete;

    public static readonly Sheet[] All =
    [
        Still("ferris", 196, 208, c =>
        {
            var hub = V(0, 108);
            foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(V(s * 52, 0), hub, 3.4f, 2.4f), Ramp.Steel, -1, Join.Deep);
            for (int i = 0; i < 12; i++)
            {
                Vector2 D(int k) => V(MathF.Cos(k * .5236f + .1f), MathF.Sin(k * .5236f + .1f));
                c.Line(hub, hub + D(i) * 84, Wire, 3);
                c.Line(hub + D(i) * 72, hub + D(i + 1) * 84, Wire, 2);
            }
            c.Paint(Ring(hub, 85, 82.4f), Ramp.Cloth, -1, Join.None);
            c.Paint(Ring(hub, 72, 70.4f), Ramp.Steel, 0, Join.None);
            for (int i = 0; i < 12; i++)
            {
                if (i is 2 or 7) continue;
                var at = hub + V(MathF.Cos(i * .5236f + .1f), MathF.Sin(i * .5236f + .1f)) * 84;
                Ramp paint = (i % 3) switch { 0 => Ramp.Hazard, 1 => Ramp.Teal, _ => Ramp.Ivory };
                c.Paint(Pod(at - V(0, 9), 8, 7, 4), paint, -1, Join.Deep);
                c.Paint(Box(at.X - 5, at.Y - 9, 10, 4), Ramp.Hose, 0, Join.None);
            }
            c.Paint(Ball(hub, 9), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Box(-30, 0, 60, 12), Concrete, 0, Join.Deep);
            Rust(c, 1301, .4f);
            Sand(c, -98, -50, 10, 10);
            Stones(c, 40, 94, 8, 5, 4);
        }),
        Live("ferris", -96, 12, 192, 194, (c, f) =>
        {
            for (int i = 0; i < 24; i++)
                if ((i + f) % 8 == 0 && i % 5 != 2) c.Light(V(85 * MathF.Cos(i * .2618f), 108 + 85 * MathF.Sin(i * .2618f)), 1.5f, Ramp.Amber, .5f);
        }),

        Still("lighthouse", 96, 212, c =>
        {
            var tower = Slab(V(-26, 0), V(-15, 156), V(15, 156), V(26, 0));
            c.Paint(tower, Ramp.Ivory, 0, Join.Deep);
            for (int i = 0; i < 3; i++) c.Paint(tower.And(Box(-40, 22 + i * 50, 80, 25)), Ramp.Valve, 0, Join.None);
            for (int y = 0; y < 156; y++) for (int x = 6; x < 26; x++) c.Tone(x, y, -1);
            c.Paint(Box(-22, 155, 44, 5), Ramp.SteelDark, 0, Join.Deep);
            for (int x = -20; x <= 20; x += 8) c.Line(V(x, 160), V(x, 168), Wire, 3);
            c.Paint(Box(-11, 160, 22, 24), Ramp.Glass, -1, Join.Deep);
            c.Paint(Slab(V(-15, 184), V(0, 202), V(15, 184)), Ramp.Valve, 0, Join.Deep);
            c.Paint(Slab(V(-8, 0), V(-8, 18), V(0, 25), V(8, 18), V(8, 0)), Ramp.Hose, 0, Join.Deep);
            foreach (int y in (int[])[60, 110]) Pane(c, -4, y, 7, 11, y);
            Rust(c, 1311, .34f);
            Stones(c, -48, 48, 12, 7, 8);
        }),
        Live("lighthouse", -14, 160, 28, 24, (c, f) => { float x = 7 * Stir.Sway(f); c.Light(V(x, 172), f is 0 or 4 ? 5 : 3, Ramp.Amber, 1.4f); }),

        Still("submarine", 300, 100, c =>
        {
            var hull = Pod(V(0, 32), 146, 27, 2.8f);
            c.Paint(Slab(V(-140, 20), V(-148, 62), V(-128, 60), V(-112, 34)), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(hull, Ramp.SteelDark, 1, Join.Deep);
            c.Paint(hull.And(Box(-150, 0, 300, 24)), Ramp.Valve, -2, Join.None);
            c.Paint(Slab(V(-20, 54), V(-14, 84), V(34, 84), V(42, 54)), Ramp.SteelDark, 1, Join.Deep);
            foreach (var (x, h) in ((int, int)[])[(0, 97), (12, 93)]) c.Line(V(x, 84), V(x, h), Ramp.Steel, 3);
            c.Line(V(0, 97), V(6, 97), Ramp.Steel, 3);
            for (int x = -90; x < 130; x += 26) c.Seam(V(x, 8), V(x, 57));
            for (int i = 0; i < 5; i++) c.Paint(Ball(V(66 + i * 13, 36), 3), Ramp.Hose, 0, Join.Soft);
            c.Stamp(V(6, 64), Ramp.Ivory, "333.3.3", "..3.3.3", "333.333", "3.....3", "333...3");
            c.Become((x, y, r) => r == Ramp.SteelDark && Noise.At(x * .07f + 30, y * .06f, 1321) > .66f ? Ramp.Copper : r);
            Sand(c, -150, -96, 10, 20);
            Sand(c, -10, 84, 150, 14);
        }),
        Live("submarine", 24, 82, 20, 14, (c, f) => Stir.Blink(c, f, V(28, 87), 2, Ramp.Alarm, "11000000")),

        Still("shuttle", 250, 110, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0, Join join = Join.Deep) => c.Paint(form.Turned(V(0, 0), .07f), ramp, shift, join);
            On(Slab(V(-108, 44), V(-118, 100), V(-96, 100), V(-66, 50)), Ramp.Ivory, -1);
            On(Slab(V(-116, 14), V(-110, 52), V(60, 54), V(98, 42), V(118, 24), V(108, 12)), Ramp.Ivory);
            On(Slab(V(-116, 14), V(-114, 20), V(116, 24), V(108, 12)), Ramp.Hose, 1, Join.None);
            On(Slab(V(-80, 24), V(-112, 10), V(30, 10), V(48, 24)), Ramp.Light);
            On(Slab(V(68, 42), V(72, 50), V(92, 42), V(90, 38)), Ramp.Glass, -1);
            On(Box(-50, 38, 46, 12), Ramp.Hose, 0);
            for (int i = 0; i < 2; i++) On(Ball(V(-118, 24 + i * 16), 5, 8), Ramp.SteelDark);
            On(Box(14, 34, 24, 6), Ramp.Valve, 0, Join.None);
            Rust(c, 1331, .26f);
            Sand(c, -125, -80, 10, 14);
            Sand(c, 50, 108, 125, 22);
            Stones(c, -20, 30, 7, 5, 4);
        }),

        Still("rocketpark", 80, 180, c =>
        {
            c.Paint(Box(-34, 0, 68, 10), Concrete, 0, Join.Deep);
            foreach (int s in (int[])[-1, 1]) c.Paint(Slab(V(s * 12, 14), V(s * 33, 8), V(s * 31, 34), V(s * 15, 62)), Ramp.Valve, 0, Join.Deep);
            c.Paint(Pod(V(0, 84), 20, 78, 2.2f), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Pod(V(0, 84), 20, 78, 2.2f).And(Box(-30, 128, 60, 40)), Ramp.Valve, 0, Join.None);
            c.Line(V(0, 160), V(0, 176), Ramp.Steel, 3);
            foreach (int y in (int[])[102, 72]) { c.Paint(Ball(V(0, y), 8), Ramp.Teal, 0, Join.Deep); c.Paint(Ball(V(0, y), 5), Ramp.Glass, -1, Join.None); }
            Ladder(c, 18, 10, 60);
            Rust(c, 1341, .36f);
            Sand(c, -40, -24, 12, 8);
        }),

        Still("carousel", 150, 118, c =>
        {
            c.Paint(Drum(-66, 0, 132, 10), Ramp.Valve, -1, Join.Deep);
            c.Paint(Drum(-12, 10, 24, 64), Ramp.Ivory, -1, Join.Deep);
            for (int i = 0; i < 5; i++)
            {
                float x = -52 + i * 26, y = 26 + i % 2 * 9;
                c.Line(V(x, 10), V(x, 76), Ramp.Hazard, 3);
                if (i == 3) continue;
                Ramp coat = i % 2 == 0 ? Ramp.Ivory : Ramp.Teal;
                c.Paint(Pod(V(x, y), 9, 5, 2.4f), coat, 0, Join.Deep);
                c.Paint(Capsule(V(x + 7, y + 2), V(x + 11, y + 10), 2.6f, 2), coat, 0, Join.Soft);
                foreach (int s in (int[])[-6, 6]) c.Line(V(x + s, y - 4), V(x + s * 1.4f, y - 11), coat, 2);
            }
            for (int i = 0; i < 8; i++) c.Paint(Slab(V(-72 + i * 18, 74), V(-54 + i * 18, 74), V(i * 2.2f - 6.6f, 106), V(i * 2.2f - 8.8f, 106)), i % 2 == 0 ? Ramp.Cloth : Ramp.Ivory, i > 4 ? -1 : 0, Join.Soft);
            c.Paint(Box(-73, 70, 146, 6), Ramp.Hazard, -1, Join.Deep);
            c.Paint(Ball(V(0, 109), 4), Ramp.Hazard, 0, Join.Deep);
            Rust(c, 1351, .3f);
            Sand(c, -75, -56, 6, 9);
        }),
        Live("carousel", -74, 68, 148, 10, (c, f) => { for (int i = 0; i < 16; i++) if ((i + f) % 4 < 2 && i % 7 != 3) c.Light(V(-67 + i * 9, 73), 1.3f, Ramp.Amber, .3f); }),

        Still("billboard", 136, 110, c =>
        {
            foreach (int x in (int[])[-44, 38]) c.Paint(Box(x, 0, 5, 50), Ramp.Steel, -1, Join.Deep);
            c.Paint(Box(-66, 46, 132, 60), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Box(-62, 50, 124, 52), Ramp.Teal, 0, Join.None);
            c.Paint(Ball(V(28, 76), 20), Ramp.Hazard, 0, Join.Soft);
            c.Paint(Slab(V(-62, 50), V(-30, 84), V(-10, 66), V(14, 50)), Ramp.Leaf, -1, Join.Soft);
            c.Paint(Slab(V(-62, 102), V(-62, 78), V(-48, 86), V(-40, 74), V(-30, 102)), Ramp.Ivory, -1, Join.Deep);
            c.Paint(Slab(V(62, 50), V(62, 76), V(50, 70), V(44, 50)), Ramp.Hose, 1, Join.Deep);
            Rust(c, 1361, .34f);
            Sand(c, -68, -44, -4, 7);
            Tufts(c, 3, 30, 46);
        }),
        Live("billboard", -64, 100, 128, 10, (c, f) => { foreach (int x in (int[])[-40, 0, 40]) if (x != 40 || f is 1 or 4 or 5) c.Light(V(x, 105), 1.7f, Ramp.Amber, .8f); }),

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

        Still("circus", 196, 128, c =>
        {
            c.Paint(Capsule(V(0, 0), V(0, 122), 2), Ramp.Bark, 0, Join.Deep);
            for (int i = 0; i < 10; i++)
            {
                Ramp cloth = i % 2 == 0 ? Ramp.Cloth : Ramp.Ivory;
                float a = -90 + i * 18, b = a + 18;
                c.Paint(Slab(V(a, 0), V(a, 42), V(b, 42), V(b, 0)), cloth, i > 6 ? -2 : -1, Join.Soft);
                c.Paint(Slab(V(a * 1.06f, 40), V(a * .3f, 78), V(0, 112), V(b * .3f, 78), V(b * 1.06f, 40)), cloth, i > 6 ? -1 : 0, Join.Soft);
            }
            c.Paint(Slab(V(-18, 0), V(-6, 38), V(6, 38), V(20, 0)), Ramp.Hose, 0, Join.Deep);
            c.Paint(Slab(V(38, 56), V(46, 72), V(60, 60), V(54, 50)), Ramp.Hose, 0, Join.Deep);
            Sand(c, -98, -70, -20, 11);
            Sand(c, 40, 80, 98, 8);
        }),
        Live("circus", -4, 108, 34, 20, (c, f) => Stir.Flag(c, f, V(1, 121), 24, 8, Ramp.Hazard, 2)),

        Still("greenhouse", 190, 82, c =>
        {
            c.Paint(Box(-90, 0, 180, 12), MegapolisRamps.Brick, 0, Join.Deep);
            c.Paint(Slab(V(-90, 12), V(-90, 46), V(-60, 74), V(60, 74), V(90, 46), V(90, 12)), Ramp.Leaf, -2, Join.Deep);
            for (int i = 0; i < 60; i++) c.Paint(Ball(V(-84 + Noise.Hash(i, 1, 1391) * 168, 16 + Noise.Hash(i, 2, 1391) * 32), 5, 3.4f), Ramp.Leaf, i % 3 - 2, Join.Soft);
            for (int x = -90; x <= 90; x += 18)
            {
                c.Line(V(x, 12), V(x, 46), Ramp.Ivory, 2);
                c.Line(V(x, 46), V(x * .67f, 74), Ramp.Ivory, 2);
                if (Noise.Hash(x, 3) > .5f) c.Line(V(x + 4, 16), V(x + 12, 42), Ramp.Glass, 3);
            }
            foreach (int y in (int[])[30, 46]) c.Line(V(-90, y), V(89, y), Ramp.Ivory, 2);
            c.Paint(Box(-61, 73, 122, 4), Ramp.Ivory, 0, Join.Deep);
            Rust(c, 1392, .3f);
            Sand(c, -95, -76, -20, 8);
        }),
        Live("greenhouse", -88, 14, 176, 34, (c, f) => { for (int i = 0; i < 7; i++) c.Light(V(-72 + i * 24 + Stir.Sway(f, i * .3f) * 3, 24 + i % 3 * 7 + Stir.Sway(f, i * .2f) * 2), 1, Ramp.Green, .3f); }),

        Still("satellite", 170, 80, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 26), .3f), ramp, shift, Join.Deep);
            foreach (int s in (int[])[-1, 1])
            {
                On(Box(s > 0 ? 24 : -72, 20, 48, 22), Ramp.Glass, -1);
                for (int i = 0; i < 4; i++) On(Box((s > 0 ? 24 : -72) + i * 12, 20, 1.4f, 22), Ramp.Light);
            }
            On(Box(-20, 12, 40, 38), Ramp.Hazard, -1);
            On(Ball(V(0, 58), 17, 7), Ramp.Ivory);
            On(Capsule(V(0, 58), V(0, 72), 1.4f), Ramp.Steel);
            Rust(c, 1401, .24f);
            Sand(c, -85, -50, 10, 16);
            Sand(c, 20, 50, 85, 8);
        }),
        Live("satellite", -16, 20, 32, 28, (c, f) => Stir.Blink(c, f, V(-4, 34), 2, Ramp.Alarm, "10100000")),

        Still("dish", 160, 150, c =>
        {
            c.Paint(Slab(V(-34, 0), V(-22, 40), V(22, 40), V(34, 0)), Concrete, 0, Join.Deep);
            Tower(c, 0, 40, 76, 15, 9, 2);
            void On(Form form, Ramp ramp, int shift = 0, Join join = Join.Deep) => c.Paint(form.Turned(V(0, 84), .7f), ramp, shift, join);
            On(Pod(V(0, 96), 70, 24, 2), Ramp.Light, 0);
            On(Pod(V(0, 104), 66, 15, 2), Ramp.Ivory, -1, Join.Soft);
            On(Slab(V(30, 98), V(44, 116), V(56, 104), V(48, 92)), Ramp.Hose);
            foreach (int x in (int[])[-36, 36]) On(Capsule(V(x, 104), V(0, 134), 1.1f), Ramp.Steel);
            On(Ball(V(0, 136), 5), Ramp.Valve);
            Pane(c, -8, 14, 15, 12, 9);
            Rust(c, 1411, .3f);
            Sand(c, -80, -40, 20, 10);
            Stones(c, 30, 78, 8, 5, 4);
        }),
        Live("dish", -46, 108, 24, 24, (c, f) => Stir.Blink(c, f, V(-33, 124), 2, Ramp.Alarm, "11100000")),

        Still("camp", 140, 58, c =>
        {
            c.Paint(Slab(V(-66, 0), V(-38, 44), V(-4, 0)), Ramp.Olive, 0, Join.Deep);
            c.Paint(Slab(V(-38, 44), V(-12, 40), V(16, 0), V(-4, 0)), Ramp.Olive, -1, Join.Deep);
            c.Paint(Slab(V(-46, 0), V(-38, 32), V(-26, 0)), Ramp.Hose, 0, Join.Deep);
            foreach (var (x, tip) in ((int, int)[])[(34, 48), (56, 42)]) c.Line(V(x, 0), V(tip, 30), Ramp.Bark, 2);
            c.Paint(Pod(V(45, 18), 6, 5, 3), Ramp.SteelDark, 0, Join.Deep);
            for (int i = 0; i < 5; i++) c.Paint(Ball(V(33 + i * 6, 2), 3.4f), Ramp.Rock, 0, Join.Deep);
            Sand(c, -70, -58, -30, 5);
        }),
        Live("camp", 32, 2, 26, 14, (c, f) => Stir.Flame(c, f, V(45, 4), 5)),

        Still("gate", 180, 130, c =>
        {
            foreach (int s in (int[])[-1, 1])
            {
                c.Paint(Slab(V(s * 56, 0), V(s * 60, 112), V(s * 82, 112), V(s * 88, 0)), Concrete, 0, Join.Deep);
                c.Stripes(s > 0 ? 60 : -80, 18, 20, 9);
                Pane(c, s > 0 ? 64 : -76, 78, 11, 12, s + 4);
            }
            c.Paint(Box(-84, 108, 168, 16), Ramp.SteelDark, 0, Join.Deep);
            for (int i = 0; i < 5; i++) c.Paint(Box(-40 + i * 17, 111, 11, 9), i == 2 ? Ramp.Hose : Ramp.Ivory, -1, Join.Soft);
            c.Paint(Slab(V(-56, 0), V(-56, 92), V(-22, 84), V(-18, 0)), Ramp.Olive, 0, Join.Deep);
            c.Paint(Slab(V(22, 0), V(44, 60), V(58, 54), V(52, 0)), Ramp.Olive, -1, Join.Deep);
            Rust(c, 1421, .44f);
            Sand(c, -90, -50, 30, 13);
            Stones(c, 20, 86, 8, 6, 4);
        }),
    ];
}
