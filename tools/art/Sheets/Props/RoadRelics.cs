using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Everything that once had wheels or rails, where it stopped.</summary>
static class RoadRelics
{
    public static readonly Sheet[] All =
    [
        Still("bus", 164, 74, c =>
        {
            Coach(c, -78, 8, 156, 46, Ramp.Ivory, Ramp.Teal, 7, 3);
            c.Paint(Box(-30, 54, 52, 5), Ramp.Teal, -1, Join.Deep);
            c.Paint(Box(64, 40, 13, 6), Ramp.Hose, 0, Join.Deep);
            Rust(c, 5);
            Bush(c, 8, 59, 1);
            Sand(c, -82, -46, 10, 17);
            Sand(c, 26, 70, 82, 9);
        }),
        Live("bus", 62, 38, 18, 10, (c, f) => c.Stamp(V(66, 41), f is 3 or 6 ? Ramp.Copper : Ramp.Amber, "333.3.3", "..3.333", "..3...3")),

        Still("tram", 180, 84, c =>
        {
            c.Line(V(-10, 62), V(12, 78), Wire, 2);
            c.Line(V(12, 78), V(-4, 82), Wire, 2);
            Coach(c, -84, 8, 168, 50, Ramp.Cloth, Ramp.Ivory, 8, 11);
            c.Paint(Pod(V(0, 59), 74, 4, 4), Ramp.Steel, -1, Join.Deep);
            c.Paint(Ball(V(81, 22), 3), Ramp.Ivory, 1, Join.Deep);
            Rust(c, 12, .42f);
            c.Line(V(-88, 3), V(88, 3), Ramp.Copper, 2);
            Sand(c, -88, -60, 40, 10);
            Tufts(c, 3, 50, 58, -20);
        }),
        Live("tram", -14, 70, 18, 14, (c, f) => Stir.Sparks(c, f, V(-4, 80))),

        Still("boxcar", 176, 78, c =>
        {
            Bogie(c, -56);
            Bogie(c, 56);
            c.Paint(Box(-84, 14, 168, 54), Ramp.Valve, -1, Join.Deep);
            for (int x = -76; x < 84; x += 8) c.Seam(V(x, 15), V(x, 66));
            c.Paint(Box(-22, 16, 44, 48), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(16, 16, 42, 48), Ramp.Valve, 0, Join.Deep);
            c.Line(V(18, 18), V(56, 62), Ramp.Valve, 1);
            c.Line(V(56, 18), V(18, 62), Ramp.Valve, 1);
            c.Paint(Pod(V(0, 69), 87, 5, 6), Ramp.SteelDark, 0, Join.Deep);
            c.Stamp(V(-66, 44), Ramp.Ivory, "3.3.333", "3.3...3", "333..3.", "..3..3.", "..3..3.");
            Rust(c, 21, .45f);
            Sand(c, -88, -30, 30, 13);
            Stones(c, 50, 84, 7, 4);
        }),

        Still("cars", 142, 96, c =>
        {
            Car(c, -34, 2, 31, Ramp.Teal, 1);
            Car(c, 36, 3, 32, Ramp.Valve, -1);
            Car(c, 2, 23, 33, Ramp.Ivory, 1);
            Car(c, -22, 45, 34, Ramp.Hazard, -1);
            Car(c, 22, 46, 35, Ramp.Olive, 1);
            Car(c, 3, 67, 36, Ramp.Cloth, 1);
            Rust(c, 37, .46f);
            Sand(c, -71, -50, -10, 10);
            Sand(c, 10, 60, 71, 8);
        }),

        Still("loco", 214, 90, c =>
        {
            foreach (int x in (int[])[-68, -34, 34, 68]) Wheel(c, x, 9, 9);
            c.Paint(Slab(V(-104, 12), V(-98, 50), V(-84, 66), V(84, 66), V(98, 50), V(104, 12)), Ramp.Olive, 0, Join.Deep);
            c.Paint(Box(-104, 22, 208, 7), Ramp.Valve, 0, Join.None);
            c.Paint(Box(-100, 9, 200, 6), Ramp.SteelDark, 0, Join.Deep);
            foreach (int x in (int[])[-88, 74]) Pane(c, x, 44, 14, 13, x);
            for (int x = -60; x < 60; x += 24)
            {
                c.Paint(Box(x, 36, 18, 20), Ramp.SteelDark, 0, Join.Soft);
                for (int y = 39; y < 55; y += 3) c.Line(V(x + 2, y), V(x + 15, y), Ramp.SteelDark, 3);
            }
            c.Paint(Box(-70, 66, 140, 5), Ramp.SteelDark, 1, Join.Deep);
            c.Line(V(-30, 71), V(-8, 86), Wire, 3);
            c.Line(V(-8, 86), V(-34, 86), Wire, 3);
            c.Paint(Ball(V(100, 33), 3), Ramp.Ivory, 0, Join.Deep);
            Rust(c, 41, .44f);
            Sand(c, -107, -76, 4, 16);
            Sand(c, 30, 90, 107, 7);
        }),
        Live("loco", -28, -10, 18, 16, (c, f) => Stir.Blink(c, f, V(-20, 5), 2, Ramp.Alarm, "11000000")),

        Still("cistern", 168, 74, c =>
        {
            Bogie(c, -52);
            Bogie(c, 52);
            c.Paint(Box(-80, 13, 160, 5), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Roll(-78, 17, 156, 42), Ramp.Light, 0, Join.Deep);
            c.Paint(Roll(-78, 17, 156, 42).And(Box(-10, 16, 22, 44)), Ramp.Hazard, 0, Join.None);
            foreach (int x in (int[])[-44, 46]) c.Seam(V(x, 18), V(x, 58));
            c.Paint(Drum(-10, 58, 20, 8), Ramp.Steel, 0, Join.Deep);
            c.Line(V(-12, 67), V(11, 67), Wire, 3);
            Ladder(c, 22, 17, 62);
            Rust(c, 51, .42f);
            c.Line(V(-30, 17), V(-30, 4), Ramp.Copper, 2);
            Sand(c, -84, -40, 20, 9);
        }),
        Live("cistern", -36, -1, 12, 20, (c, f) => Stir.Drip(c, f, V(-30, 16), 16, IslandsRamps.Water)),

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
        Live("tractor", 16, 58, 20, 14, (c, f) => Bird(c, V(26, 62), f)),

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

        Still("monorail", 230, 124, c =>
        {
            foreach (int x in (int[])[-84, 70])
            {
                c.Paint(Slab(V(x - 9, 0), V(x - 6, 52), V(x + 6, 52), V(x + 9, 0)), MegapolisRamps.Concrete, 0, Join.Deep);
                c.Seam(V(x - 7, 24), V(x + 7, 24));
            }
            c.Paint(Slab(V(-113, 50), V(-113, 62), V(108, 62), V(98, 54), V(104, 50)), MegapolisRamps.Concrete, 0, Join.Deep);
            c.Line(V(104, 58), V(113, 52), Ramp.Copper, 2);
            c.Line(V(102, 54), V(110, 44), Ramp.Copper, 2);
            var car = Pod(V(-18, 85), 88, 23, 5);
            c.Paint(car, Ramp.Ivory, 0, Join.Deep);
            c.Paint(car.And(Box(-110, 62, 190, 12)), Ramp.Teal, 0, Join.None);
            for (int i = 0; i < 8; i++) Pane(c, -86 + i * 16, 82, 12, 12, i + 13);
            c.Paint(car.And(Box(48, 80, 26, 20)), Ramp.Glass, -1, Join.Deep);
            Rust(c, 101, .36f);
            Stones(c, -100, -60, 7, 5, 3);
            Stones(c, 56, 100, 9, 6, 4);
        }),

        Still("containers", 168, 92, c =>
        {
            Box20(c, -82, 0, 80, Ramp.Teal, 5);
            Box20(c, 2, 0, 80, Ramp.Valve, 6);
            Box20(c, -54, 30, 80, Ramp.Hazard, 7);
            c.Paint(Box(34, 31, 30, 27), Ramp.Ivory, 0, Join.Deep);
            Box20(c, -40, 60, 62, Ramp.Olive, 8);
            Rust(c, 111, .42f);
            Sand(c, -84, -64, -14, 9);
        }),
        Live("containers", 40, 38, 20, 16, (c, f) => Stir.Blink(c, f, V(48, 46), 2, Ramp.Green, "11111100")),

        Still("excavator", 190, 120, c =>
        {
            c.Paint(Capsule(V(-6, 44), V(38, 102), 5, 4), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Capsule(V(38, 104), V(78, 50), 4, 3), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Capsule(V(8, 42), V(30, 82), 1.6f), Ramp.Light, 0, Join.Deep);
            c.Paint(Slab(V(68, 50), V(88, 54), V(93, 30), V(76, 18), V(66, 30)), Ramp.SteelDark, 0, Join.Deep);
            for (int i = 0; i < 4; i++) c.Paint(Slab(V(68 + i * 6, 28 - i % 2), V(72 + i * 6, 28), V(68 + i * 6, 19)), Ramp.Light, 0);
            c.Paint(Slab(V(-86, 26), V(-86, 54), V(-36, 58), V(6, 48), V(6, 26)), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Slab(V(-28, 30), V(-28, 72), V(2, 72), V(8, 48), V(8, 30)), Ramp.Hazard, 0, Join.Deep);
            Pane(c, -23, 42, 24, 24, 9);
            for (int i = 0; i < 5; i++) c.Line(V(-80, 32 + i * 4), V(-62, 32 + i * 4), Ramp.Hose, 2);
            c.Paint(Pod(V(-36, 12), 54, 12, 5), Ramp.Hose, 1, Join.Deep);
            for (int i = 0; i < 6; i++) c.Paint(Ball(V(-78 + i * 17, 11), 6.5f), Ramp.Steel, -1, Join.Deep);
            Rust(c, 121, .42f);
            Sand(c, -95, -66, 14, 12);
            Stones(c, 50, 92, 8, 12);
        }),
        Live("excavator", -24, 70, 26, 14, (c, f) => Stir.Blink(c, f, V(-12, 75), 2.4f, Ramp.Amber, "11100000")),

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

    static void Bogie(Canvas c, float x)
    {
        c.Paint(Box(x - 20, 8, 40, 6), Ramp.SteelDark, 0, Join.Deep);
        Wheel(c, x - 11, 7, 7.5f);
        Wheel(c, x + 11, 7, 7.5f);
    }

    /// <summary>A pressed car in a pile.</summary>
    static void Car(Canvas c, float x, float y, int seed, Ramp paint, int way)
    {
        c.Paint(Slab(V(x - way * 18, y + 12), V(x - way * 12, y + 21), V(x + way * 7, y + 21), V(x + way * 15, y + 12)), paint, -1, Join.Deep);
        c.Paint(Slab(V(x - way * 13, y + 13), V(x - way * 9, y + 19), V(x + way * 5, y + 19), V(x + way * 10, y + 13)), Ramp.Hose, 0, Join.None);
        c.Paint(Pod(V(x, y + 9), 33, 6, 5), paint, 0, Join.Deep);
        c.Seam(V(x - 2, y + 5), V(x - 2, y + 14));
        foreach (int side in (int[])[-1, 1])
            if (Noise.Hash(seed, side, 3) > .3f) Wheel(c, x + side * 20, y + 4, 5.6f);
            else c.Paint(Ball(V(x + side * 20, y + 4), 5), Ramp.Hose, -1, Join.None);
        c.Paint(Ball(V(x + way * 31, y + 10), 1.6f), Ramp.Ivory, 1, Join.None);
    }

    static void Box20(Canvas c, float left, float low, float w, Ramp paint, int seed)
    {
        c.Paint(Box(left, low, w, 29), paint, 0, Join.Deep);
        for (float x = left + 4; x < left + w - 3; x += 4) c.Seam(V(x, low + 3), V(x, low + 25));
        c.Paint(Box(left, low, w, 3), paint, -1, Join.None);
        c.Stamp(V(left + 8 + seed % 3 * 14, low + 12), Ramp.Ivory, "333333", "......", "3333..");
    }

    static void Bush(Canvas c, float x, float y, int seed)
    {
        for (int i = 0; i < 9; i++) c.Paint(Ball(V(x + (Noise.Hash(i, 1, seed) - .5f) * 26, y + Noise.Hash(i, 2, seed) * 7), 4, 3), Ramp.Leaf, i % 3 - 2, Join.Soft);
    }

    /// <summary>A bird that has made it its place: it looks around and pecks.</summary>
    public static void Bird(Canvas c, Vector2 at, int frame)
    {
        bool pecks = frame is 5 or 6;
        c.Paint(Pod(at + V(0, 2), 4, 2.4f, 2), Ramp.Hose, 1, Join.None);
        c.Line(at + V(-5, 1), at + V(-3, 2), Ramp.Hose, 2);
        var head = at + (pecks ? V(4, 1) : V(3, 5));
        c.Paint(Ball(head, 1.7f), Ramp.Hose, 2, Join.None);
        c.Dot(head.X + (frame is 2 or 3 ? -2 : 2), head.Y - (pecks ? 1 : 0), Ramp.Hazard, 3);
    }
}
