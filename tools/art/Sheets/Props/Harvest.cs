using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Machines and buildings of farms and mills.</summary>
static class Harvest
{
    /// <summary>Frames in which the sails make half a turn. Opposite sails are alike, so the loop closes there.</summary>
    const int SailFrames = 24;

    public static readonly Sheet[] All =
    [
        Still("combine", 160, 92, Combine),
        Live("combine", left: 41, low: 2, wide: 38, high: 38, (c, f) => Turning(c, f, V(60, 21), 17, spokes: 6, Yellow)),
        Still("pivot", 270, 76, Sprinkler),
        Live("pivot", left: -78, low: 17, wide: 5, high: 23, (c, f) => Stir.Drip(c, f, V(-76, 36), fall: 22)),
        Still("mill", 130, 168, PostMill),
        Live("mill", left: -63, low: 41, wide: 126, high: 126, Sails, SailFrames),
        Still("waterwheel", 130, 118, WaterMill),
        Live("waterwheel", left: -19, low: 1, wide: 82, high: 96, (c, f) =>
        {
            Turning(c, f, V(22, 42), 39, spokes: 12, Board);
            // Sand that trickles from the chute.
            for (int y = 84; y < 96; y++) c.Dot(36 + (y + f) / 3 % 2, y, Ramp.Dust.NoOutline, 3 + (y + f) % 2);
        }),
        Still("sawmill", 180, 82, Sawmill),
        Live("sawmill", left: -28, low: 12, wide: 47, high: 31, (c, f) =>
        {
            for (int i = 0; i < 7; i++)
            {
                float angle = (i + f / 8f) * .45f;
                var hub = V(-4, 19);
                var tooth = Slab(OnCircle(hub, 17, angle), OnCircle(hub, 22, angle + .3f), OnCircle(hub, 17, angle + .34f));
                c.Paint(tooth, Ramp.SteelLight.Brighter(1), Relief.None);
            }
        }),
        Still("kiln", 120, 104, Kiln),
        Live("kiln", left: -23, low: 0, wide: 21, high: 127, (c, f) =>
        {
            Stir.Flame(c, f, V(-16, 4), size: 7);
            Stir.Smoke(c, f, V(-16, 101), rise: 24, Ramp.DustCloud);
        }),
        Still("elevator", 170, 190, Silos),
        Still("raincatcher", 96, 84, RainCatcher),
        Live("raincatcher", left: 23, low: 8, wide: 5, high: 15, (c, f) => Stir.Drip(c, f, V(25, 19), fall: 11)),
        Still("gardener", 76, 84, Gardener),
        Live("gardener", left: -8, low: 16, wide: 43, high: 49, (c, f) =>
        {
            Stir.Drip(c, f, V(32, 29), fall: 14);
            Stir.Blink(c, f, V(-4, 61), size: 2, Ramp.Green, "11111101");
        }),
    ];

    /// <summary>A wheel of spokes and paddles that moves on by one spoke in a loop.</summary>
    static void Turning(Canvas c, int frame, Vector2 hub, float r, int spokes, Ramp ramp)
    {
        var p = new Piece((int)(hub.X - r - 4), (int)(hub.Y - r - 4), (int)r * 2 + 8, (int)r * 2 + 8);
        for (int i = 0; i < spokes; i++)
        {
            float angle = (i - frame / 8f) * MathF.Tau / spokes;
            p.Mark(Rod(hub, OnCircle(hub, r * .8f, angle), .8f + r / 50), ramp);
            p.Add(Rod(OnCircle(hub, r * .7f, angle), OnCircle(hub, r, angle), 1 + r / 22).Flat(), ramp.Brighter(.5f));
        }
        p.Add(Ring(hub, r * .86f, r * .72f).Flat(), ramp.Brighter(1));
        p.PivotPin(hub, 2 + r / 9);
        p.Put(c);
    }

    static void Combine(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The pipe for the grain, and the full tank.
        p.Pipe(r: 3, White, V(-20, 58), V(-30, 76), V(-70, 86), V(-74, 80));
        p.Plates(Poly(-44, 54, -50, 72, -6, 72, -10, 54), Yellow);
        for (int x = -46; x < -8; x += 3) p.Wire(V(x, 72), V(x + 2, 78 + Noise.Roll(x) * 5), HeartRamps.Straw, Tone.Lit);
        // The body, with the pulleys inside it seen through a hole.
        p.Plates(Poly(-76, 22, -76, 44, -60, 58, 20, 58, 20, 18, -50, 14), Red, brighter: .5f, wide: 24, high: 20);
        p.Hollow(Bite(V(-38, 36), 19, 13, seed: 2), () =>
        {
            p.Spoked(V(-46, 38), 9, Yellow);
            p.Spoked(V(-27, 32), 6, Ramp.SteelLight);
        });
        // The cabin, the mouth in front, and the tyres.
        p.Add(Poly(-2, 46, -2, 80, 30, 80, 26, 46), White.Brighter(.5f), relief: 3);
        p.Window(Poly(2, 56, 2, 76, 27, 76, 24, 56), Ramp.Glass, paneWidth: 13);
        p.Add(Chamfer(-6, 79, 40, 5, cut: 2), Red.Brighter(.5f), relief: 3);
        p.Add(Poly(18, 40, 46, 22, 78, 4, 42, 3, 18, 22), Khaki.Brighter(.5f), relief: 2);
        Tyre(p, 4, 18, r: 19, Yellow);
        Tyre(p, -58, 8, r: 11, Yellow);
        p.PutInSand(c, -56, 20);
    }

    /// <summary>A sprinkler on wheels. One nozzle still drips, and a few plants grow under it.</summary>
    static void Sprinkler(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The pivot, and three spans, of which the last has come down.
        p.Trestle(-118, low: 0, high: 62, foot: 14, top: 3, Ramp.SteelLight);
        p.Pipe(r: 2.4f, Blue, V(-118, 0), V(-118, 64));
        foreach (var (from, to, end) in ((int, int, int)[])[(-118, -32, 60), (-32, 52, 60), (52, 130, 6)])
        {
            Vector2 At(float t, float bow) => V(float.Lerp(from, to, t), float.Lerp(61, end, t) + bow * 4 * t * (1 - t));
            for (int i = 0; i < 6; i++)
            {
                p.Wire(At(i / 6f, -7), At((i + 1) / 6f, -7), Ramp.Steel, tone: 1.5f);
                p.Wire(At(i / 6f, 9), At((i + .5f) / 6, -7), Ramp.Steel, tone: 1.5f);
                p.Wire(At((i + 1) / 6f, 9), At((i + .5f) / 6, -7), Ramp.Steel, tone: 1.5f);
                p.Mark(Capsule(At(i / 6f, 9), At((i + 1) / 6f, 9), 2.2f), White.Brighter(.5f));
                // Every second joint has a nozzle that hangs down.
                if (i % 2 == 0 || end < 10) continue;
                p.Wire(At(i / 6f, 7), V(At(i / 6f, 0).X, 40), Ramp.Rubber, Tone.Lit);
                p.Add(Ball(V(At(i / 6f, 0).X, 38), 2), Red.Brighter(1));
            }
            if (end < 10) continue;
            // The wheels at the end of a span.
            p.Bar(r: 1.6f, Ramp.SteelLight, to - 17, 9, to, 60, to + 17, 9, to - 17, 9);
            p.Add(Box(to - 5, 56, 10, 11), Red.Brighter(.5f));
            foreach (int side in (int[])[-17, 17]) Tyre(p, to + side, 8, r: 9, Yellow);
        }
        foreach (int x in (int[])[-86, -66, -76]) p.Plant(x, 1, x == -76 ? 17 : 11, Ramp.Leaf);
        p.PutInSand(c, 10, 112);
    }

    static void PostMill(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Base, struts, and the beam that turned the mill into the wind.
        p.Blocks(Poly(-30, 0, -24, 22, 24, 22, 30, 0), Cement, brighter: .5f, wide: 11, high: 6);
        p.Bar(r: 2.4f, Board, -22, 22, 0, 50, 22, 22, 0, 22, 0, 50);
        p.Bar(r: 1.6f, Board, -26, 50, -58, 4);
        p.Spoked(V(-55, 7), 8, Rusty);
        // The house, and two sacks.
        p.Boards(Poly(-28, 46, -26, 104, 0, 126, 26, 104, 28, 46), Board, brighter: 0, upright: true);
        p.Window(Box(-17, 66, 10, 11), Ramp.Glass, paneWidth: 5);
        p.Hollow(new Tiling(TileWide: 5, TileHigh: 14).Touching(Bite(V(19, 58), 7, 9, seed: 2)).And(Box(0, 47, 27, 40)));
        p.Bar(r: 3, Khaki, -31, 100, -20, 118, 0, 129, 20, 118, 31, 100);
        foreach (int x in (int[])[38, 51])
            p.AddSmooth(Pod(V(x, 7), 7, 9, boxy: 2.6f).Or(Poly(x, 14, x - 3, 20, x + 4, 19)), DesertRamps.Bone, relief: 2);
        p.PutInSand(c, -20, 46);
    }

    static void Sails(Canvas c, int frame)
    {
        var hub = V(0, 104);
        // Two of the four sails have lost half of their cloth.
        for (int i = 0; i < 4; i++)
        {
            var sail = new Piece(-4, -4, 68, 22, seed: i % 2);
            for (int x = 14; x < 62; x += 6) sail.Wire(V(x, 0), V(x, 14), Board, Tone.Lit);
            foreach (int y in (int[])[7, 14]) sail.Wire(V(14, y), V(56, y), Board, Tone.Base);
            sail.Add(i % 2 == 0 ? Box(15, 1, 42, 13) : Poly(15, 1, 15, 14, 36, 14, 28, 8, 34, 1),
                (i % 2 == 0 ? White : Red).Brighter(.5f), relief: 0);
            sail.Bar(r: 1.5f, Board, 0, 0, 60, 0);
            sail.Put(c, hub, (i + frame / (SailFrames / 2f)) * MathF.PI / 2);
        }
        c.Paint(Ball(hub, 4.6f), Rusty, Relief.Strong);
    }

    /// <summary>A water mill, whose wheel is driven by sand.</summary>
    static void WaterMill(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Chimney, stone storey, and the half-timbered one above it.
        p.Blocks(Box(-44, 90, 10, 26), Brick);
        p.Blocks(Box(-58, 0, 76, 44), Cement, brighter: 0, wide: 12, high: 7);
        p.Add(Poly(-60, 44, -60, 78, -22, 106, 18, 78, 18, 44), White.Brighter(.5f), relief: 3);
        p.Bar(r: 1.5f, Board, -59, 45, -59, 77, 16, 77, 16, 45, -59, 45, -42, 77, -22, 45, -22, 102);
        p.Window(Box(-38, 82, 9, 9), Ramp.Glass, paneWidth: 4);
        p.Bar(r: 3, Red, -62, 76, -22, 108, 2, 91);
        p.Hollow(Arch(-40, 0, half: 9, high: 30));
        // The chute that brings the sand.
        p.Bar(r: 1.8f, Board, 60, 0, 60, 100);
        p.Boards(Poly(36, 95, 36, 102, 63, 106, 63, 98), Board);
        p.PutInSand(c, -24, 40);
    }

    static void Sawmill(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Back wall, posts and roof.
        p.Boards(Poly(-56, 0, -56, 60, -20, 60, -26, 0), Board, brighter: -1, upright: true);
        p.Bar(r: 2.2f, Board, -58, 0, -58, 62, -58, 44, -44, 60, 30, 60, 44, 44, 50, 0);
        p.Tin(Poly(-70, 58, -52, 80, 14, 80, 22, 72, 40, 70, 62, 44, 28, 58), Red, brighter: 0);
        // The saw, the log in it, and the bench.
        p.Add(Ball(V(-4, 19), 18).Flat(), Ramp.SteelLight.Brighter(1), relief: 2);
        p.Brighten(Ring(V(-4, 19), 12, 11), -1);
        p.Boards(Capsule(V(20, 27), V(82, 27), 8), WoodRamps.Rind);
        p.Add(Ball(V(84, 27), 4, 8).Flat(), DesertRamps.Bone);
        foreach (int x in (int[])[-36, 24, 72]) p.Bar(r: 1.6f, Rusty, x - 7, 0, x, 16, x + 7, 0);
        p.Add(Box(-44, 15, 128, 4), Patina.Brighter(.5f), relief: 2);
        p.PivotPin(V(-4, 20), 4);
        // Six more logs.
        for (int i = 0; i < 6; i++)
        {
            var end = i < 3 ? V(-82 + i * 12, 6) : i < 5 ? V(-112 + i * 12, 16) : V(-70, 26);
            p.AddSmooth(Ball(end, 6.4f), WoodRamps.Rind);
            p.Mark(Ball(end, 4.6f).Flat(), Sandstone.Brighter(1.5f));
            p.Brighten(Ring(end, 2.8f, 1.8f), -1);
        }
        p.PutInSand(c, 54);
        Piece.Bury(c, HeartRamps.Straw, (Left: -30, Crest: -8, Right: 14, High: 9));
    }

    static void Kiln(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The kiln with its hoops.
        var bottle = new RoundBody((At: 0, Radius: 38), (26, 39), (48, 29), (68, 13), (84, 9), (98, 9)) { Axis = -16 };
        p.Blocks(bottle.Body, Brick, brighter: .5f, wide: 7, high: 4);
        p.Coat(bottle.Part(84, 99), Brick.Stained(Ramp.Deep));
        p.AddSmooth(bottle.Part(96, 99, thicker: 2), Cement.Brighter(.5f), relief: 2);
        foreach (int y in (int[])[32, 46, 66]) p.AddSmooth(bottle.Part(y, y + 2, thicker: 1), Ramp.Steel.Brighter(.5f));
        p.Crack(V(-2, 66), V(8, 36));
        // The hole for the fire; beside it, bricks on a pallet, and a rake.
        p.Blocks(Arch(-16, 0, half: 15, high: 28), Sandstone, brighter: 1, wide: 5, high: 5);
        p.Hollow(Arch(-16, 2, half: 10, high: 21));
        p.Add(Box(26, 0, 32, 3), Board.Brighter(.5f));
        p.Blocks(Box(27, 3, 30, 12).Or(Box(27, 15, 22, 8)).Or(Box(34, 23, 8, 4)), Red, brighter: 1);
        p.Bar(r: 1, Board, -58, 0, -48, 40);
        p.PutInSand(c, -40);
    }

    /// <summary>A grain elevator: a tower and silos. One silo has burst, and its grain has sprouted.</summary>
    static void Silos(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The gallery on top of the silos.
        p.Plates(Box(-50, 128, 104, 14), Khaki);
        for (int x = -36; x < 50; x += 14) p.Recess(Box(x, 133, 6, 5), Ramp.Deep);
        // Three silos; the last one is burst.
        foreach (int x in (int[])[-44, -6, 32])
        {
            p.Concrete(p.AddSmooth(Drum(x, 0, 39, 120), White.Brighter(.5f), relief: 2), new(TileWide: 200, TileHigh: 20));
            p.Add(Poly(x - 1, 119, x + 12, 130, x + 27, 130, x + 40, 119).AsDrum(x + 19, 20), Rusty.Brighter(.5f), relief: 3);
            p.Coat(Box(x, 96, 39, 8), Red.Darker(.5f));
        }
        p.Hollow(Poly(40, 0, 36, 30, 46, 44, 42, 62, 56, 82, 60, 58, 70, 48, 70, 0));
        p.Break(Bite(V(74, 36), 12, 22, seed: 3));
        // The tower.
        p.PouredConcrete(Box(-80, 0, 38, 150));
        p.Tin(Poly(-83, 146, -83, 176, -61, 187, -39, 176, -39, 146), Blue);
        p.Bar(r: 1.6f, White, -83, 176, -61, 188, -39, 176);
        p.Window(Box(-70, 158, 17, 10), Ramp.Glass, paneWidth: 5);
        for (int y = 48; y < 140; y += 24) p.Recess(Box(-66, y, 8, 11), Ramp.Deep);
        p.Hollow(Box(-70, 0, 17, 29));
        p.Pipe(r: 2.4f, Rusty, V(-42, 152), V(-20, 112), V(-20, 44), V(-10, 34));
        p.PutInSand(c, -40);
        Piece.Bury(c, HeartRamps.Straw, (Left: 4, Crest: 54, Right: 84, High: 30));
        TuftsAt(c, seed: 3, 8, 22, 76);
    }

    /// <summary>A rain collector: upturned umbrellas over a barrel.</summary>
    static void RainCatcher(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // Three umbrellas, upside down, each with a spout to the barrel.
        foreach (var (x, y, r, paint) in ((int, int, int, Ramp)[])[(2, 76, 24, Red), (-28, 58, 18, Yellow), (28, 54, 17, Blue)])
        {
            p.Bar(r: 1, Ramp.Steel, x, y + 6, x + 3, y + 7, x, y + 6, x, y - r * .8f, x * .2f, 28);
            var cloth = Ball(V(x, y), r, r * .65f).And(Box(x - r, y - r, 2 * r, r));
            for (int i = -3; i <= 3; i += 2) cloth = cloth.Less(Ball(V(x + i * r / 4f, y + 1), r / 4f, 3.4f));
            p.Stripe(p.AddSmooth(cloth, White.Brighter(1.5f), relief: 2), paint, r / 2);
        }
        // The barrel, its tap and a bucket.
        p.Bar(r: 1.4f, Ramp.Copper, 10, 22, 25, 22, 25, 20);
        p.Boards(new RoundBody((At: 0, Radius: 13), (15, 16), (30, 13)).Body, Board, brighter: .5f, upright: true);
        foreach (int y in (int[])[6, 22]) p.AddSmooth(Drum(-15.5f, y, 31, 2), Ramp.Steel.Brighter(.5f));
        p.Add(Poly(20, 0, 18, 9, 32, 9, 30, 0).AsDrum(25, 7), Ramp.SteelLight.Brighter(.5f));
        p.Plant(-26, 0, size: 11, Ramp.Leaf);
        p.PutInSand(c, -8);
    }

    /// <summary>A gardening robot that has rusted in place over one seedling, and still waters it.</summary>
    static void Gardener(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // A rake, one leg, the body with its apron, and the tracks.
        p.Bar(r: 1, Board, -32, 4, -28, 74);
        p.Ribs(p.Add(Box(-35, 72, 14, 6), Ramp.SteelLight.Brighter(.5f)), every: 2);
        p.Mark(Drum(-15, 10, 8, 48), Ramp.Steel);
        p.Plates(Pod(V(-12, 34), 15, 17, boxy: 2.8f), Khaki, brighter: 1, wide: 40, high: 18);
        p.Add(Poly(-12, 44, 2, 44, 4, 18, -14, 18), Blue.Brighter(.5f), relief: 2);
        p.Tracks(from: -25, to: 1, r: 7);
        // Head and straw hat.
        p.AddSmooth(Pod(V(-8, 60), 10, 8, boxy: 3), White.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-9, 57, 11, 7, cut: 2, cutBelow: 2), Ramp.Deep);
        p.AddSmooth(Dome(-9, 68, 9, 10).Or(Ball(V(-9, 68), 19, 2.6f)).Turned(V(-9, 68), -.16f), HeartRamps.Straw.Brighter(.5f),
            relief: 3);
        // The watering can in its hand, and the seedling.
        p.Bar(r: 1.4f, Red, 20, 34, 31, 32, 32, 30);
        p.Add(Drum(9, 28, 13, 14).Turned(V(15, 35), -.45f), Red.Brighter(.5f), relief: 2);
        p.Bar(r: 2.2f, Ramp.SteelLight, -14, 45, -2, 36, 13, 44);
        p.PivotPin(V(-14, 45), 4);
        HouseKit.Vines(p, -27, 46, wide: 8, longest: 26);
        p.Plant(29, 6, size: 8, Ramp.Leaf);
        p.Add(Poly(25, 0, 23, 7, 35, 7, 33, 0), Brick.Brighter(1));
        p.PutInSand(c, -20);
    }
}
