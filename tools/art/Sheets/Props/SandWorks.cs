using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the people of the desert made to live in it.</summary>
static class SandWorks
{
    public static readonly Sheet[] All =
    [
        Still("windmill", 110, 150, Windmill), Live("windmill", -55, 42, 110, 108, Sails),
        Still("vaporator", 70, 130, Vaporator),
        Live("vaporator", -14, 4, 28, 20, (c, f) =>
        {
            Stir.Blink(c, f, V(-5, 15), 1.6f, Ramp.Cyan);
            Stir.Blink(c, f, V(3, 15), 1.6f, Ramp.Green, "00111100");
        }),
        Still("sundial", 130, 88, Sundial), Live("sundial", 26, 80, 24, 14, (c, f) => Stir.Bird(c, V(36, 84), f)),
        Still("bunker_scope", 150, 70, Lookout), Still("worm_trap", 150, 96, WormTrap),
    ];

    static void Finish(Canvas c, Piece p, params Ramp[] paints)
    {
        p.Chip(.46f, Rusty, paints);
        p.Streak(.4f, DesertRamps.Clay);
        p.Dust(.3f, DesertRamps.Sand, 9);
        p.Put(c);
        float half = c.Width / 2 - 2;
        Piece.Bury(c, DesertRamps.Sand, (-half, -half * .5f, 4, 10), (0, half * .6f, half, 7));
    }

    static void Windmill(Canvas c)
    {
        var (p, tins) = (Bench(c, 5), new Bond(14, 15, 27));
        var tower = p.Add(Poly(-27, 0, -15, 92, 15, 92, 27, 0).AsDrum(0, 27), Sandstone, 0);
        foreach (var (x, y, paint) in ((int, int, Ramp)[])[(-12, 40, Blue), (8, 54, White), (14, 22, Red), (-6, 68, Khaki),
            (-18, 10, White)])
            p.Coat(tins.Around(Box(x, y, 1, 1)), paint);
        p.Panel(tower, tins);
        p.Recess(Chamfer(-7, 0, 15, 26, 5), DesertRamps.Umber, -1, 3);
        p.Add(Box(-30, 46, 60, 3), Board, .5f, 4);
        p.Railing(V(-29, 49), V(28, 49), Board);
        p.Masonry(p.Add(new Lathe(90, 20, 104, 15, 114, 2).Body, Patina, .5f, 4, 0), new(8, 40, 20, false));
        Finish(c, p, Blue, Red, White);
    }

    /// <summary>Four sails, so that a quarter of a turn closes the loop.</summary>
    static void Sails(Canvas c, int frame)
    {
        var p = new Piece(-54, -54, 108, 108);
        for (int i = 0; i < 4; i++)
        {
            float turn = -(i + frame / 8f) * MathF.PI / 2;
            p.Add(Poly(12, 0, 49, 0, 47, 14, 30, 12, 14, 8).Turned(default, turn), White, 1, 0);
            p.Coat(Box(36, 0, 6, 16).Turned(default, turn), Red, -.5f);
            p.Add(Box(0, -1, 51, 2).Turned(default, turn), Board, .5f, 0, 0);
        }
        p.Boss(default, 5);
        p.Put(c, V(0, 95));
    }

    static void Vaporator(Canvas c)
    {
        var p = Bench(c, 2);
        p.Add(Drum(-1, 100, 2, 30), Ramp.Light, .5f, 0, 0);
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Poly(side * 4, 108, side * 32, 118, side * 26, 98, side * 4, 84), Ramp.Shine, 0, 0, 0);
            foreach (var tip in (Vector2[])[V(32, 118), V(26, 98)])
                p.Add(Rod(V(0, tip.Y - 12), V(side * tip.X, tip.Y), .8f), Ramp.Light.Thin, 0, 0, 0);
        }
        p.Pipe(1.5f, Ramp.Copper, V(6, 62), V(21, 62), V(21, 20));
        p.Panel(p.Add(new Lathe(24, 11, 60, 9, 76, 5, 108, 3).Body, White, .5f, 1, 0), new(30, 18));
        for (int y = 44; y < 76; y += 5) p.Add(Pod(V(0, y), 15 - Math.Abs(y - 57) * .3f, 1.6f, 3), Ramp.Copper, .5f, 2, 0);
        p.Panel(p.Add(Chamfer(-16, 0, 31, 27, 5).AsDrum(0, 24), Blue, .5f, 2), new(40, 27));
        p.Recess(Box(-9, 11, 16, 8), Ramp.Deep, 0, 1);
        p.Add(new Lathe(0, 4, 9, 7.5f, 16, 3, 19, 4) { Axis = 22 }.Body, Brick, .5f, 1, 0);
        Finish(c, p, White, Blue);
    }

    static void Sundial(Canvas c)
    {
        var p = Bench(c, 8);
        var dial = Ball(V(0, 22), 58, 13).Flat();
        p.Masonry(p.Add(Drum(-58, 0, 116, 22), Sandstone, -.5f), new(18, 8, 58));
        p.Add(dial, DesertRamps.Bone, .5f, 3, 2);
        for (int hour = 0; hour < 16; hour++)
        {
            var way = V(MathF.Cos(hour * .393f), MathF.Sin(hour * .393f) * .2f);
            p.Wire(V(0, 22) + way * 42, V(0, 22) + way * 52, Sandstone, 1);
        }
        p.Add(Poly(-30, 22, 40, 85, 36, 66, 24, 50, 22, 22).Less(Ball(V(10, 38), 8)), Ramp.Copper, .5f, 5, 2);
        p.Break(Bite(V(-56, 24), 13, 12, 3));
        p.Crack(V(-44, 20), V(-30, 2));
        p.Chip(.7f, Patina, Ramp.Copper);
        Finish(c, p);
    }

    static void Lookout(Canvas c)
    {
        var p = Bench(c, 3);
        p.Pipe(3, Ramp.Light, V(22, 30), V(22, 62), V(34, 62));
        p.Add(Ball(V(37, 62), 2, 4), Ramp.Glass, .5f);
        p.Concrete(p.Add(Ball(V(0, 0), 66, 40), Cement, .5f, 2, 0), new(24, 13, 66));
        p.Ribs(p.Add(Drum(-22, 37, 26, 5), Ramp.Steel, .5f, 2), 4);
        p.Add(Ball(V(-9, 42), 13, 4).And(Box(-30, 42, 40, 6)).Turned(V(-22, 42), .7f), Red, .5f);
        p.Recess(Chamfer(6, 18, 40, 6, 2, 2), DesertRamps.Umber, -1, 2);
        p.Ladder(-14, 4, 34, Rusty);
        p.Stencil("6", -40, 14, 2, Red);
        Finish(c, p, Red);
        Piece.Bury(c, DesertRamps.Sand, (-75, -56, -16, 18));
    }

    /// <summary>Jaws on springs, and between them a hammer that drums on the sand as bait.</summary>
    static void WormTrap(Canvas c)
    {
        var p = Bench(c, 7);
        foreach (int side in (int[])[-1, 1])
        {
            p.Piston(V(side * 70, 4), V(side * 57, 50), 22, 3, Yellow);
            for (int i = 0; i < 6; i++)
            {
                float angle = -.45f + i * .27f;
                var root = V(side * (8 + 46 * MathF.Cos(angle)), 42 + 46 * MathF.Sin(angle));
                p.Add(Slab(root - V(0, 5), root + V(side * -3, 5), Vector2.Lerp(root, V(side * 8, 42), .36f)), Ramp.Light, 1);
            }
            p.Panel(p.Add(Ring(V(side * 8, 42), 53, 44).And(Poly(side * 26, -9, side * 26, 99, side * 80, 99, side * 80, -9)),
                Red, .5f, 2, 0), new(90, 16));
            p.Boss(V(side * 32, 9), 7);
        }
        p.Piston(V(0, 48), V(0, 8), 22, 4, Ramp.Copper);
        p.Hazard(p.Add(Chamfer(-28, 0, 56, 11, 3), Cement, 0, 2));
        Finish(c, p, Red, Yellow);
    }
}
