using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Ruins of a fairground and of other places for crowds.</summary>
static class Amusements
{
    public static readonly Sheet[] All =
    [
        Still("bleachers", 176, 84, Bleachers),
        Live("bleachers", left: -78, low: 72, wide: 22, high: 14,
            (c, f) => Stir.Flag(c, f, V(-77, 82), wide: 20, high: 7, Red.NoOutline, seed: 1)),
        Still("bumpercars", 150, 70, Dodgems),
        Live("bumpercars", left: -56, low: 39, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(-49, 47))),
        Still("coaster", 260, 160, Coaster),
        Live("coaster", left: -72, low: 149, wide: 20, high: 13,
            (c, f) => Stir.Flag(c, f, V(-71, 158), wide: 18, high: 7, Yellow.NoOutline, seed: 6)),
        Still("playground", 180, 78, Playground),
        Live("playground", left: 24, low: 9, wide: 32, high: 45,
            (c, f) => Stir.Dangle(c, f, V(40, 52), length: 38, swing: 8, p => p.Add(Box(-6, -3, 12, 3), Red.Brighter(1)))),
        Still("stage", 220, 120, Bandstand),
        Live("stage", left: -48, low: 85, wide: 48, high: 10, (c, f) =>
        {
            Stir.Blink(c, f, V(-44, 91), size: 2.4f, Ramp.Amber, "11101100");
            Stir.Blink(c, f, V(-4, 89), size: 2.4f, Ramp.Cyan, "00111110");
        }),
        Still("mirrors", 140, 80, Mirrors),
        Live("mirrors", left: -55, low: 9, wide: 113, high: 59, (c, f) =>
        {
            foreach (var (x, y, framesAhead) in ((int, int, int)[])[(-50, 46, 0), (-4, 62, 3), (52, 14, 6)])
                Stir.Glint(c, f + framesAhead, V(x, y));
        }),
        Still("cage", 96, 78, Cage),
        Live("cage", left: -29, low: 29, wide: 18, high: 30, (c, f) =>
            Stir.Dangle(c, f, V(-20, 57), length: 17, swing: 2, p => p.Mark(Ring(V(0, -4), 5, 3), Yellow.Brighter(.5f)))),
        Still("mascot", 82, 112, Mascot),
        Live("mascot", left: 24, low: 93, wide: 14, high: 16, (c, f) => Stir.Flame(c, f, V(31, 97), size: 7)),
        Still("skijump", 240, 180, SkiJump),
        Live("skijump", left: -92, low: 170, wide: 20, high: 12,
            (c, f) => Stir.Flag(c, f, V(-91, 178), wide: 18, high: 6, Red.NoOutline, seed: 7)),
    ];

    static void Bleachers(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Poles and the scoreboard.
        p.Bar(r: 1, Ramp.SteelLight, -78, 50, -78, 83);
        p.Bar(r: 1.5f, Rusty, -50, 50, -50, 68);
        p.Bar(r: 1.5f, Rusty, -18, 50, -18, 68);
        p.Add(Box(-56, 62, 44, 20), Blue, relief: 2);
        p.Recess(Box(-53, 65, 38, 14), Ramp.Deep);
        p.Stencil("0", -48, 67, size: 2, Yellow.Brighter(1));
        p.Stencil("3", -26, 67, size: 2, Yellow.Brighter(1));
        p.Railing(V(-78, 52), V(26, 52), Rusty);
        // The rows, from the highest to the lowest, with seats on them.
        for (int row = 4; row >= 0; row--)
        {
            float end = 82 - row * 13 + row % 2 * 8;
            p.PouredConcrete(Box(-84 + row, row * 10, end + 84 - row, 11), row % 2 * -.5f);
            for (int x = -76; x < end - 12; x += 9)
                // Some seats are missing. There are none above the entrance, nor in the highest row.
                if (Noise.Hash(x, row) > .22f && x is (< -28 or > -8) && row < 4)
                    p.Add(Chamfer(x, row * 10 + 10, 7, 7, cut: 2), (x < -20 ? Red : Blue).Brighter(.5f), relief: 2);
        }
        // The entrance below, and the end that has collapsed.
        p.Add(Box(-26, 0, 24, 28), White.Brighter(.5f), relief: 2);
        p.Hollow(Box(-23, 0, 18, 25));
        p.Break(Poly(26, 60, 36, 34, 46, 28, 50, 16, 66, 12, 88, 20, 88, 60));
        HouseKit.Rebar(p, V(36, 36), V(12, 3), count: 4);
        p.Rubble(48, 84, size: 11, Cement.Brighter(.5f), y: 6);
        p.PutInSand(c, -62, 50);
    }

    static void Dodgem(Piece p, float x, float y, Ramp paint)
    {
        // Its pole, steering wheel, body and rubber ring.
        p.Bar(r: .8f, Ramp.SteelLight, x - 13, y + 10, x - 13, y + 38, x - 8, y + 42);
        p.Bar(r: 1, Ramp.Deep, x + 5, y + 12, x + 2, y + 17);
        p.AddSmooth(Pod(V(x, y + 6), 16, 8, boxy: 2.6f).Or(Pod(V(x - 10, y + 12), 5, 8, boxy: 2.6f))
            .Less(Ball(V(x - 1, y + 15), 5, 6)), paint.Brighter(.5f), relief: 2);
        p.AddSmooth(Capsule(V(x - 16, y + 2), V(x + 16, y + 2), 2.6f), Ramp.Rubber.Brighter(1));
        p.Add(Ball(V(x + 12, y + 8), 2), White.Brighter(1.5f));
    }

    static void Dodgems(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The fence, posts and roof, and a board with lamps that has come down on one side.
        p.Stripe(p.Add(Box(-64, 5, 126, 14), White.Darker(.5f)), Blue, wide: 7);
        foreach (var (x, top) in ((int, int)[])[(-66, 54), (-8, 54), (60, 36)])
            p.Bar(r: 1.8f, Yellow, x, 4, x + (54 - top) / 3, top);
        p.Tin(Poly(-68, 58, -50, 69, -4, 69, 10, 58), Red, brighter: 0);
        foreach (var board in (Form[])[Box(-72, 49, 84, 10), Box(10, 49, 62, 10).Turned(V(10, 54), -.33f)])
            p.Blocks(board, Yellow, brighter: .5f, wide: 14, high: 200);
        // Every third lamp is out.
        for (int x = -66; x < 10; x += 7) p.AddSmooth(Ball(V(x, 54), 1.7f), (x % 3 == 0 ? Ramp.Deep : White).Brighter(1));
        p.Plates(Box(-70, 0, 136, 6), Ramp.Steel);
        Dodgem(p, -40, 6, Red);
        Dodgem(p, 6, 6, Patina);
        Dodgem(p, 54, 0, Blue);
        p.PutInSand(c, -60, 30);
    }

    /// <summary>A roller coaster. Its train has stopped where the rails end.</summary>
    static void Coaster(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The height of the rails over the first hill.
        static float Rail(float x) => 14 + 122 * MathF.Exp(-(x + 72) * (x + 72) / 1500);
        // The wooden frame below the hill.
        for (int x = -120; x < -4; x += 12)
        {
            for (int y = 0; y + 16 < Math.Min(Rail(x), Rail(x + 12)); y += 16)
                p.Cord(Board, x + 12, y, x, y + 16, x + 12, y + 16);
            p.Bar(r: 1.3f, Board, x, 0, x, Rail(x));
        }
        // Flagpole, and what carries the loop and the end of the rails.
        p.Bar(r: .8f, Ramp.SteelLight, -72, 136, -72, 159);
        foreach (int x in (int[])[8, 78]) p.Bar(r: 2, Blue, x + (x - 43) * .2f, 0, x, 70);
        p.Trestle(104, low: 0, high: 40, foot: 9, top: 5, White);
        // The loop, of which a piece is missing.
        for (float a = -1.57f; a < 4.7f; a += .13f)
            p.Wire(OnCircle(V(43, 56), 35, a), OnCircle(V(43, 56), 41, a), Rusty, Tone.Base);
        var loop = Ring(V(43, 56), 43, 39).Or(Ring(V(43, 56), 36, 34));
        p.AddSmooth(loop.Less(Poly(43, 56, 60, 110, 96, 92)), Red.Brighter(.5f));
        p.Break(Poly(43, 56, 60, 110, 96, 92));
        // The other rails, and the train.
        p.Bar(r: 2, Red,
            [.. Enumerable.Range(0, 43).SelectMany(i => (float[])[-126 + i * 4, Rail(-126 + i * 4)]), 66, 18, 90, 30, 116, 48]);
        for (int i = 0; i < 3; i++)
        {
            var at = V(84 + i * 16, 33 + i * 11 - i / 2 * 5);
            var car = Poly(-8, -3, -8, 7, -4, 7, -3, 2, 4, 3, 9, 0, 8, -3).Moved(at.X, at.Y);
            p.Add(car.Turned(at, i == 2 ? -.5f : .55f), Yellow.Brighter(1), relief: 2);
        }
        p.PutInSand(c, -100, -20, 60);
    }

    /// <summary>A playground, whose slide is an elephant's trunk.</summary>
    static void Playground(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Ladder and roof of the slide's tower.
        p.Ladder(-88, 0, tall: 50, Yellow);
        p.Bar(r: 1.2f, Yellow, -74, 46, -74, 64);
        p.Bar(r: 1.2f, Yellow, -54, 46, -54, 64);
        p.Stripe(p.Add(Poly(-80, 63, -64, 77, -48, 63), White.Brighter(1), relief: 2), Red, wide: 5);
        // The elephant: its body, the saddle, trunk with head, ear, tusk and eye.
        p.AddSmooth(Pod(V(-58, 20), 26, 30, boxy: 3).Less(Arch(-58, -9, half: 10, high: 29)), Blue.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-74, 30, 22, 20, cut: 0, cutBelow: 5), Red.Brighter(.5f), relief: 2);
        p.AddSmooth(Horn(V(-34, 40), V(-18, 2), V(6, 6), 9, 3).Or(Ball(V(-37, 40), 13)), Blue.Brighter(1), relief: 2);
        p.Add(Ball(V(-46, 39), 8, 12), Blue.Brighter(.5f), relief: 3, bevel: 2);
        p.AddSmooth(Horn(V(-32, 31), V(-24, 26), V(-17, 33), 2.4f, .8f), White.Brighter(1));
        p.Mark(Ball(V(-32, 43), 1.6f), Ramp.Deep);
        // The frame of the swings, one of which hangs by a single cord.
        p.Cord(Ramp.Steel, 62, 52, 63, 20);
        p.Add(Box(61, 8, 3, 12), Red.Brighter(1));
        p.Bar(r: 1.7f, Patina, 10, 0, 22, 54, 28, 0);
        p.Bar(r: 1.7f, Patina, 70, 0, 76, 52, 87, 0);
        p.Bar(r: 1.7f, Yellow, 19, 54, 79, 52);
        p.PutInSand(c, -72, 14, 74);
    }

    static void Bandstand(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // The curtain with its lightning.
        var drape = p.Add(Poly(-72, 16, -72, 100, 10, 98, 2, 70, 14, 50, 4, 16).Carved(q => MathF.Sin(q.X * .5f) * 2),
            Red.Darker(.5f), relief: 0);
        p.Coat(Poly(-34, 90, -48, 62, -37, 64, -42, 42, -20, 72, -31, 70, -22, 90).And(drape), Yellow.Brighter(.5f));
        // The lattice above the stage, one end of which has sunk, with roof and lamps.
        p.Trestle(-78, low: 0, high: 112, foot: 5, top: 5, Ramp.SteelLight);
        p.Trestle(82, low: 0, high: 60, foot: 5, top: 5, Ramp.SteelLight);
        p.Truss(V(-86, 104), V(22, 100), deep: 10, Ramp.SteelLight);
        p.Truss(V(22, 100), V(90, 60), deep: 10, Ramp.SteelLight);
        p.Tin(Poly(-90, 109, -30, 119, 24, 112, 22, 105), Blue);
        foreach (int x in (int[])[-64, -44, -24, -4])
            p.AddSmooth(Pod(V(x, 90 - x * .04f), 4.4f, 5, boxy: 3), Ramp.SteelDark.Brighter(1));
        p.Cable(V(50, 78), V(44, 30), sag: 6);
        // Microphones and drums.
        p.Bar(r: .8f, Ramp.SteelLight, 44, 18, 44, 42, 38, 46);
        p.Bar(r: .8f, Yellow, 6, 18, 8, 44, 2, 43, 15, 46);
        p.Add(Drum(12, 36, 11, 7), Blue.Brighter(1));
        p.Add(Ball(V(24, 28), 10).Flat(), Blue.Brighter(.5f), relief: 2);
        p.Recess(Ball(V(24, 28), 7.6f).Flat(), White.Brighter(1));
        // The floor, and heaps of loudspeakers.
        p.Boards(Box(-84, 0, 172, 15), Board, brighter: -.5f, upright: true);
        p.Boards(Box(-88, 14, 180, 4), Board, brighter: 1);
        foreach (var (x, y) in ((int, int)[])[(-107, 0), (-106, 22), (-103, 44), (54, 18), (86, 0)])
        {
            p.Add(Box(x, y, 22, 22), Ramp.SteelDark.Brighter(.5f), relief: 2);
            p.Recess(Ball(V(x + 11, y + 11), 8).Carved(q => (q - V(x + 11, y + 11)).Length()), Ramp.Steel);
            p.Mark(Ball(V(x + 11, y + 11), 2.6f), Ramp.SteelLight.Brighter(.5f));
        }
        p.PutInSand(c, -50, 60);
    }

    /// <summary>Mirrors, in which one sees a green land. Some are broken.</summary>
    static void Mirrors(Canvas c)
    {
        var p = Blank(c, seed: 8);
        foreach (var (x, half, high, lean) in ((int, int, int, float)[])
            [(-26, 12, 62, .04f), (22, 12, 64, -.08f), (-50, 13, 56, .08f), (-2, 16, 74, 0), (44, 12, 52, -.26f)])
        {
            p.Add(Arch(x, -3, half + 2, high + 5).Turned(V(x, 0), lean), Yellow.Brighter(.5f), relief: 3, bevel: 2);
            p.Recess(Arch(x, 5, half - 1, high - 6).Turned(V(x, 0), lean), HeartRamps.Shard, () =>
            {
                p.Mark(Ball(V(x + 9, 6), 26, 22 + x % 7).Flat(), Patina.Brighter(1));
                p.Mark(Ball(V(x - 12, 2), 24, 16).Flat(), Ramp.Leaf.Brighter(.5f));
                p.Brighten(Box(x - 30, high * .6f, 60, 4).Turned(V(x, high * .6f), .9f), by: 1);
                if (x > 0) p.Mark(Bite(V(x + 10, 40), 12, 16, seed: x), Board.Darker(1));
            });
            if (x == -50) p.Crack(V(-60, 42), V(-42, 18));
        }
        foreach (int x in (int[])[50, 60]) p.Add(Poly(x - 4, 0, x + 2, 76 - x * 1.2f, x + 7, 0), HeartRamps.Shard.Brighter(.5f));
        p.PutInSand(c, -44, 20);
    }

    /// <summary>An animal's cage on wheels, with bent bars.</summary>
    static void Cage(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // Wooden back wall with a hole in it, and straw.
        p.Boards(Box(-38, 18, 76, 42), Ramp.Soil, brighter: -.5f, upright: true);
        p.Break(Bite(V(13, 38), 12, 17, seed: 3));
        p.Mark(Dome(-20, 20, 16, 6), HeartRamps.Straw);
        // The bars, some of them bent aside.
        for (int x = -32; x < 36; x += 6)
        {
            // Pixels by which a bar's middle is bent aside from x = 13.
            float bent = x is > -4 and < 30 ? (x < 13 ? -3 - x * .5f : 17 - x * .5f) : 0;
            p.Bar(r: .9f, Ramp.SteelLight, x, 20, x + bent, 39, x, 58);
        }
        foreach (int x in (int[])[-42, 37]) p.Ribs(p.Add(Drum(x, 18, 5, 42), Yellow.Brighter(.5f)), every: 4, lying: true);
        // Roof with a star, floor and wheels.
        p.Add(Box(-45, 57, 90, 7).Or(Dome(0, 62, 24, 15).Flat()).Or(Ball(V(-38, 65), 5)).Or(Ball(V(38, 65), 5)),
            Red.Brighter(.5f), relief: 3);
        p.Mark(Poly(0, 74, 4, 62, -6, 70, 6, 70, -4, 62), Yellow.Brighter(1));
        p.Boards(Box(-44, 13, 88, 8), Red);
        p.Spoked(V(-27, 11), 12, Yellow, spokes: 8);
        p.Spoked(V(28, 9), 12, Yellow, spokes: 5);
        p.PutInSand(c, 26);
    }

    /// <summary>An owl in a runner's vest that keeps its torch up.</summary>
    static void Mascot(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Stand, feet and wings, one with the torch.
        p.PouredConcrete(Box(-36, 0, 66, 10).Or(Box(-20, 0, 34, 19)));
        foreach (int x in (int[])[-12, 6]) p.Bar(r: 2.4f, Yellow, x, 28, x, 21, x + 5, 20);
        p.AddSmooth(Horn(V(-18, 58), V(-36, 50), V(-32, 32), 7, 3), Sandstone);
        p.AddSmooth(Horn(V(12, 54), V(32, 56), V(31, 78), 8, 4), Sandstone);
        p.Add(Poly(30, 72, 26, 96, 36, 96, 32, 72).AsDrum(31, 5), Yellow.Brighter(.5f));
        // The belly in its vest.
        var belly = p.AddSmooth(Ball(V(-3, 46), 21, 22), Sandstone, relief: 2);
        p.Coat(Box(-30, 32, 60, 30).And(belly), Blue.Brighter(.5f));
        p.Add(Box(-10, 38, 14, 14), White.Brighter(1));
        p.Stencil("1", -6, 40, size: 2, Red);
        // The head with its ears; one eye is left.
        p.AddSmooth(Pod(V(-3, 77), 24, 18, boxy: 2.6f).Or(Poly(-24, 84, -27, 104, -10, 93)).Or(Poly(18, 84, 21, 104, 4, 93)),
            Sandstone.Brighter(.5f), relief: 4);
        foreach (int x in (int[])[-13, 7]) p.Add(Ball(V(x, 78), 9.5f).Flat(), White.Brighter(1));
        p.Mark(Ball(V(-11, 78), 4.6f), Ramp.Rubber);
        p.Dot(-13, 80, White, Tone.High);
        p.Hollow(Bite(V(9, 80), 8, 9, seed: 2));
        p.Add(Poly(-7, 74, 1, 74, -3, 65), Yellow.Brighter(1), relief: 2);
        p.Break(Bite(V(20, 100), 9, 9, seed: 1));
        p.Chip(amount: .45f, Cement, Sandstone);
        p.PutInSand(c, -22);
    }

    static void SkiJump(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The height of the track.
        static float Run(float x) => 52 + (x - 84) * (x - 84) * .0039f;
        p.Bar(r: .9f, Ramp.SteelLight, -92, 166, -92, 179);
        // The tower with its windows and door.
        p.PouredConcrete(Poly(-108, 0, -102, 146, -82, 146, -78, 0));
        for (int y = 40; y < 130; y += 22) p.Recess(Box(-94, y, 5, 11), Ramp.Deep);
        p.Hollow(Box(-100, 0, 14, 27));
        // The track on its trestles; one length of it has fallen.
        foreach (int x in (int[])[-44, 2, 86]) p.Trestle(x, low: 0, high: Run(x) - 8, foot: 14, top: 5, Rusty);
        for (int x = -76; x < 112; x += 16)
        {
            if (x == 36) continue;
            p.Railing(V(x, Run(x)), V(x + 16, Run(x + 16)), White);
            // Every other length is red.
            p.Add(Poly(x, Run(x), x + 16, Run(x + 16), x + 16, Run(x + 16) - 11, x, Run(x) - 12),
                (x % 32 is -12 or 20 ? Red : White).Brighter(.5f), relief: 3);
        }
        p.Cord(Rusty, 36, 52, 44, 46, 52, 48);
        p.Add(Box(36, 0, 17, 11).Turned(V(44, 6), .5f), White.Brighter(.5f), relief: 2);
        // The cabin on top, and two crossed skis in the sand.
        p.Plates(Poly(-112, 142, -117, 165, -68, 165, -74, 142), Red);
        p.Window(Poly(-110, 151, -112, 161, -73, 161, -76, 151), Ramp.Glass);
        p.Add(Chamfer(-119, 164, 54, 4, cut: 2), White.Brighter(1), relief: 3);
        foreach (int side in (int[])[-1, 1]) p.Bar(r: 1, Blue, 110 - side * 4, 0, 110 + side * 4, 24, 110 + side * 6, 27);
        p.PutInSand(c, -76, 20, 80);
    }
}
