/*
 * Pairs a still picture of each prop with a small animated window that shares its name. A painter
 * builds the still on one or more Piece objects, working from back to front, and then puts them on
 * the canvas, in places with sand or tufts on top. The animated entries draw straight onto their
 * own canvas in the same coordinates as the still, with y rising from the ground. Only matching
 * numbers tie the two together, so whoever moves a lamp, a pipe end or a beam in a painter must
 * also move its counterpart in the table.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Bridges, crossings and barriers, most of them broken.</summary>
static class Crossings
{
    /// <summary>
    /// The left, low, wide and high of a Live entry bound the moving part, so its drawing has to
    /// fit inside them. The crossing's window covers x -56 to -32 and y 48 to 56, just enough for
    /// lamps of radius 3 at (-52, 52) and (-36, 52); the light sits on the left one in frames 0 to
    /// 3 and then jumps to the right one.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("overpass", 300, 130, Overpass),
        Live("overpass", left: -11, low: 85, wide: 6, high: 6,
            (c, f) => Stir.Blink(c, f, V(-8, 88), size: 1.6f, Ramp.Amber, "11001100")),
        Still("truss", 250, 92, Span),
        Live("truss", left: -14, low: 80, wide: 16, high: 12, (c, f) => Stir.Bird(c, V(-7, 83), f)),
        Still("ropebridge", 240, 86, Crags),
        Live("ropebridge", left: -80, low: 21, wide: 161, high: 60, Footbridge),
        Still("crossing", 130, 88, LevelCrossing),
        Live("crossing", left: -56, low: 48, wide: 24, high: 8,
            (c, f) => c.Light(V(f < 4 ? -52 : -36, 52), radius: 3, Ramp.Alarm, lightScale: .5f)),
        Still("bufferstop", 84, 46, BufferStop),
        Live("bufferstop", left: 9, low: 35, wide: 8, high: 8,
            (c, f) => Stir.Blink(c, f, V(13, 39), size: 2.4f, Ramp.Alarm, "11111010")),
        Still("hedgehogs", 150, 46, Hedgehogs),
        Live("hedgehogs", left: 5, low: 33, wide: 20, high: 13,
            (c, f) => Stir.Flag(c, f, V(6, 42), wide: 18, high: 7, White.NoOutline, seed: 3)),
        Still("piperack", 240, 96, PipeRack),
        Live("piperack", left: 37, low: 2, wide: 38, high: 88, (c, f) =>
        {
            // The smoke leaves the gap in the white pipe, whose left part ends at x 36, and the
            // drip below starts under the open end of the yellow pipe at (70, 16).
            Stir.Smoke(c, f, V(42, 60), rise: 28);
            Stir.Drip(c, f, V(72, 14), fall: 12);
        }),
        Still("sluice", 180, 100, Sluice),
        Live("sluice", left: 19, low: 2, wide: 4, high: 25, (c, f) =>
        {
            // Water that trickles from the raised gate.
            for (int y = 3; y < 26; y++) c.Dot(20 + (y + f) / 4 % 2, y, Ramp.Rim, (y + f) % 4 == 0 ? Tone.High : Tone.Shadow);
        }),
        Still("loadingdock", 190, 78, LoadingDock),
        Live("loadingdock", left: -11, low: 23, wide: 24, high: 34, (c, f) =>
        {
            // What is left of a curtain of strips in the open door.
            for (int i = 0; i < 3; i++) Stir.Hang(c, f + i, V(-8 + i * 7, 55), wide: 5, 32 - i * 7, Yellow.NoOutline, i);
        }),
    ];

    /// <summary>A car has stopped with its front wheels in the air, and its indicator is still going.</summary>
    static void Overpass(Canvas c)
    {
        // The car is a piece of its own, drawn level around its own origin, so that it can be
        // tilted as a whole when it is put on the road. Its parts must stay inside the piece: the
        // tyres reach down to y -1, and the piece starts at -2.
        Piece p = Blank(c, seed: 3), car = new(-30, -2, 60, 26, seed: 5);
        // A road sign on its gantry.
        p.Bar(r: 1.4f, Ramp.SteelLight, -126, 78, -126, 126, -70, 126);
        p.Add(Chamfer(-112, 106, 42, 22, cut: 2, cutBelow: 2), Blue.Brighter(.5f), relief: 2);
        p.Coat(Poly(-106, 118, -98, 125, -90, 118, -95, 118, -95, 109, -101, 109, -101, 118), White.Brighter(1));
        p.Stencil("9", -83, 112, size: 2, White.Brighter(1));
        // The pillars.
        foreach (int x in (int[])[-104, 110])
            p.PouredConcrete(Poly(x - 11, 0, x - 9, 44, x - 26, 58, x - 26, 64, x + 26, 64, x + 26, 58, x + 9, 44, x + 11, 0),
                brighter: 0);
        // The first two shapes are the ends still standing, with their road at y 79. The third is
        // a level slab turned .66 radians about (76, 72), beside the right end's broken edge,
        // which brings the middle of its left edge down to about (-6, 5), on the ground.
        Form[] decks =
        [
            Poly(-147, 64, -143, 70, -148, 79, -20, 79, -27, 72, -22, 68, -34, 64),
            Poly(78, 64, 74, 79, 147, 79, 141, 71, 146, 64),
            Box(-30, 62, 108, 15).Turned(V(76, 72), .66f),
        ];
        // Two ends of the road, and the length that has fallen between them.
        foreach (var deck in decks)
        {
            p.PouredConcrete(deck, brighter: 1);
            // Taking away a copy moved 3 down leaves only a band along the upper edge, y 76 to 79
            // on the level parts. As it comes from the shape itself, it also follows the slope of
            // the fallen slab.
            p.Coat(deck.Less(deck.Moved(0, -3)), Ramp.Steel);
        }
        p.Railing(V(-144, 79), V(-66, 79), Rusty);
        p.Railing(V(80, 79), V(142, 79), Rusty);
        HouseKit.Rebar(p, V(-26, 73), V(14, -5), count: 4);
        p.HazardStripes(Box(-114, 12, 20, 12).Or(Box(100, 12, 20, 12)));
        HouseKit.Vines(p, -78, 66, wide: 26, longest: 36);
        HouseKit.Vines(p, 126, 66, wide: 16, longest: 44);
        p.Rubble(-50, 30, size: 16, Cement);
        p.PutInSand(c, -110, -20, 96);
        car.Add(Pod(V(-3, 13), 15, 9, boxy: 3), White.Brighter(.5f));
        car.Window(Poly(-13, 13, -11, 19, 5, 19, 9, 13), Ramp.Glass, paneWidth: 10);
        car.AddSmooth(Pod(V(0, 8), 26, 5.4f, boxy: 4), Red.Brighter(.5f));
        foreach (int x in (int[])[-15, 15]) Tyre(car, x, 4, r: 5, White);
        // Put after the road so that the car covers the deck. Its right wheel lands near x -17,
        // past the deck's end at -20, and its nose near (-8, 88), where the table blinks the
        // indicator.
        car.Weather().Put(c, V(-32, 81), turn: -.1f);
    }

    static void Span(Canvas c)
    {
        // The pier stays upright while the span is built level and tilted later, hence two pieces.
        Piece p = Blank(c, seed: 4), span = new(-116, -6, 236, 66, seed: 6);
        // The pier that still stands.
        p.Blocks(Poly(-122, 0, -118, 38, -82, 38, -76, 0), Sandstone, brighter: .5f, wide: 13, high: 7);
        p.Add(Box(-122, 36, 44, 5), Cement.Brighter(1), relief: 3);
        p.PutInSand(c);
        // Height of the upper beam, which is bowed.
        static float Bow(float x) => 54 - x * x / 240;
        // Ten bays of 22. Bow gives 54 in the middle and about 3.6 at x -110 and 110, so the upper
        // beam comes down to meet the lower one at both ends.
        for (int x = -110; x < 110; x += 22)
        {
            // Diagonals fall towards the middle from either side, so their direction flips at x 0.
            // The bay at 22 gets none, because that is where the truss is broken.
            if (x != 22) span.Bar(r: 1.2f, Rusty, x, x < 0 ? Bow(x) : 3, x + 22, x < 0 ? 3 : Bow(x + 22));
            span.Bar(r: 1.6f, Patina, x, 3, x, Bow(x));
            // In the broken bay the far end drops by 18, from about 46 to 28, while the next bay
            // starts at 46 again, which leaves a visible step in the beam.
            span.Add(Rod(V(x, Bow(x)), V(x + 22, Bow(x + 22) - (x == 22 ? 18 : 0)), 3).Flat(), Patina.Brighter(.5f), relief: 2);
            span.Add(Chamfer(x - 4, Bow(x) - 5, 9, 9, cut: 2, cutBelow: 2), Patina.Brighter(1));
            span.Rivets(V(x - 2, Bow(x)), V(x + 3, Bow(x)), every: 4);
        }
        // Drawn after the bars, whose feet end at y 3, so that the deck from -3 to 7 hides them.
        span.Plates(Box(-113, -3, 226, 10), Patina, brighter: 0, wide: 22, high: 200);
        // The turn lifts the left end to about y 45, onto the pier, and lowers the right end
        // almost to the ground. The bird in the table perches on the beam as it lies after this
        // turn, so a new angle or position needs a new perch.
        span.Weather().Put(c, V(4, 24), turn: -.19f);
        HeapSandAt(c, Ramp.Dust, -80, 86);
    }

    /// <summary>
    /// Paints only what stands still; the bridge between the crags is left to Footbridge, because
    /// it sways.
    /// </summary>
    static void Crags(Canvas c)
    {
        var p = Blank(c, seed: 5);
        foreach (int side in (int[])[-1, 1])
        {
            // Ropes to the ground, posts, and the crag with its layers.
            p.Cord(DesertRamps.Bone, side * 80, 78, side * 108, 54);
            // The tops come to 82 for the post at the edge and 72 for the one behind it. The front
            // post has to rise above y 79, where Footbridge ties its upper hand rope.
            foreach (int x in (int[])[80, 90]) p.Bar(r: 2, Board, side * x, 54, side * (x + 1), 162 - x);
            // Multiplying by side mirrors the crag, except at the last point: 70 + side * 8 gives
            // a foot at -62 on the left but at 78 on the right, so the two don't match exactly.
            var outline = Poly(side * 118, 0, side * 112, 34, side * 114, 52, side * 100, 60, side * 72, 58, side * 76, 44,
                side * 86, 30, side * (70 + side * 8), 0);
            var crag = p.Stone(outline, Sandstone);
            for (int y = 10; y < 56; y += 13) p.Brighten(Box(-120, y + side * 3, 240, 2).And(crag), -1);
        }
        // Two boards that fell off the bridge.
        p.Bar(r: 1.6f, Board, 10, 2, 22, 7);
        p.Bar(r: 1.6f, Board, 26, 2, 38, 2);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -78, 84);
    }

    static void Footbridge(Canvas c, int frame)
    {
        // One sag drives both ropes and boards, so they swing together.
        float sag = 20 + Stir.Sway(frame) * 1.5f;
        // The ropes for feet and hands.
        foreach (int y in (int[])[57, 78, 79])
            c.Line(V(-79, y), V(79, y), Board.NoOutline, y == 79 ? Tone.Lit : Tone.Shadow, sag: sag);
        for (int x = -70; x < 74; x += 7)
        {
            // A parabola that keeps the boards on the foot rope: 6240 is about 79 squared, so the
            // drop fades to zero at the rope's ends. With a sag of 20, the board at x 0 lies at 37
            // and the one at -70 at 53. Boards 21 and 28 are left out below, next to the one that
            // dangles at 14.
            float y = MathF.Round(57 - sag * (1 - x * x / 6240f));
            if (x % 14 == 0) c.Line(V(x, y), V(x, y + 21), Board.NoOutline, Tone.Base);
            // One board hangs by a single end.
            if (x == 14) c.Paint(Box(x + MathF.Round(Stir.Sway(frame, phase: .2f)), y - 13, 3, 12), Board);
            else if (x is < 14 or > 34) c.Paint(Box(x - 2, y, 5, 3), Board.Brighter(1));
        }
    }

    static void LevelCrossing(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The keeper's hut.
        p.Boards(Box(22, 0, 36, 40), Yellow, brighter: .5f, upright: true);
        p.Window(Box(30, 19, 19, 13), Ramp.Glass, paneWidth: 9);
        p.Tin(Poly(16, 39, 40, 56, 63, 39), Red, brighter: 0);
        p.Break(Bite(V(58, 44), 10, 10, seed: 2));
        // The warning cross with its two lamps.
        p.AddSmooth(Drum(-46, 0, 4, 78), Ramp.SteelLight.Brighter(.5f));
        // Both planks turn about (-44, 75), the middle of the post, and the white strip uses the
        // same pivot and angle so that it stays centred on its red plank.
        foreach (float turn in (float[])[-.6f, .6f])
        {
            p.Add(Chamfer(-62, 72, 36, 7, cut: 2, cutBelow: 2).Turned(V(-44, 75), turn), Red.Brighter(.5f), relief: 2);
            p.Mark(Box(-59, 74, 30, 3).Turned(V(-44, 75), turn), White.Brighter(1));
        }
        p.Add(Capsule(V(-52, 52), V(-36, 52), 6).Flat(), Ramp.Rubber.Brighter(1), relief: 2);
        // Dark red, as these are the lamps when off; the table lights them at the same two points.
        foreach (int x in (int[])[-52, -36]) p.Mark(Ball(V(x, 52), 3), Red.Darker(.5f));
        // The barrier, which has snapped, with its box and counterweight.
        p.Plates(Chamfer(-32, 0, 15, 22, cut: 3), Blue);
        // The two rods are joined into one form first, so a single call stripes the barrier across
        // the break.
        p.Stripe(p.AddSmooth(Rod(V(-30, 15), V(18, 62), 2.4f).Or(Rod(V(18, 62), V(27, 36), 2)), White.Brighter(1), relief: 2),
            Red, wide: 8);
        p.Add(Ball(V(-35, 11), 6).Flat(), Ramp.Steel, relief: 2);
        p.PivotPin(V(-25, 20), 3.6f);
        // The two rails of the track, seen from their ends.
        for (int x = -12; x < 20; x += 22)
            p.Add(Box(x, 0, 8, 2).Or(Box(x + 3, 2, 2, 3)).Or(Box(x + 1, 5, 6, 2)), Rusty.Brighter(1));
        p.PutInSand(c, -50, 44);
    }

    /// <summary>The buffers at the end of a track, with a single wheel of a train.</summary>
    static void BufferStop(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Sleepers, rail, the frame behind the buffers, and the lamp above it.
        for (int x = -40; x < 34; x += 11) p.Add(Box(x, 0, 7, 3), Board.Brighter(.5f));
        p.Bar(r: 1.5f, Ramp.Steel, -39, 5, 38, 5);
        // One line forms the brace, the upright and a strut, which ends at (25, 17), exactly
        // halfway along the brace.
        p.Bar(r: 2.2f, Rusty, 36, 6, 14, 28, 13, 6, 25, 17);
        p.Add(Box(12, 30, 2, 6).Or(Ball(V(13, 39), 4.6f).Flat()), Ramp.Rubber.Brighter(1));
        // The buffer, the striped beam, and a train's wheel.
        p.Add(Box(-4, 20, 12, 5).AsRoll(22, 3).Or(Pod(V(-5, 22), 2, 7, boxy: 3)), Ramp.SteelLight.Brighter(.5f));
        var beam = p.Boards(Box(6, 13, 14, 19), White, brighter: 1, upright: true);
        // The stripes climb 7 across the beam and start below its foot at 13, so that its lower
        // corner is striped as well. Cutting them with the beam trims what sticks out.
        for (int y = 8; y < 34; y += 9) p.Coat(Poly(6, y, 20, y + 7, 20, y + 11, 6, y + 4).And(beam), Red.Darker(.5f));
        // With its centre at 19 and a radius of 13 the wheel reaches down to y 6 and so stands on
        // the rail.
        p.Spoked(V(-20, 19), 13, Red, spokes: 10);
        p.PutInSand(c, 26);
        TuftsAt(c, seed: 2, -34, 0);
    }

    /// <summary>Obstacles for tanks: three steel beams each, joined crosswise.</summary>
    static void Hedgehogs(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Barbed wire.
        for (int x = -60; x < 64; x += 8) p.Mark(Ring(V(x, 16 + MathF.Sin(x * .07f) * 4), 8, 7).Flat(), Ramp.Steel.NoOutline);
        // Centre, half length and extra turn of each obstacle. The middle one carries more than
        // itself: its steepest beam, at 1.5 - .12 radians, ends near (7, 43), where the table ties
        // the flag, and the one at 2.3 ends under the helmet.
        foreach (var (x, y, half, turn) in ((int, int, int, float)[])[(-50, 15, 22, .1f), (2, 19, 25, -.12f), (52, 10, 20, .4f)])
            foreach (float angle in (float[])[1.5f, 2.3f, .8f])
            {
                p.Add(Box(x - half, y - 3, 2 * half, 6).Turned(V(x, y), angle + turn), Rusty.Brighter(angle == 1.5f ? -.5f : .5f),
                    relief: 2);
                // The dark groove repeats the beam's centre and angle, or it would slip off the
                // steel.
                p.Brighten(Box(x - half, y - 1, 2 * half, 2).Turned(V(x, y), angle + turn), -1);
                p.PivotPin(V(x, y), 2.6f);
            }
        // A helmet on top.
        p.AddSmooth(Dome(-13, 37, 7, 7).Or(Box(-22, 36, 17, 2)).Turned(V(-12, 37), .4f), Khaki.Brighter(.5f), relief: 2);
        p.PutInSand(c, -46, 46);
    }

    static void PipeRack(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // Trestles on their feet of concrete.
        foreach (int x in (int[])[-92, -12, 96])
        {
            p.Trestle(x, low: 0, high: 58, foot: 9, top: 9, Rusty);
            p.PouredConcrete(Chamfer(x - 14, 0, 28, 8, cut: 2));
        }
        p.Truss(V(-106, 40), V(20, 40), deep: 7, Rusty);
        // Pipes by colour. The white one is broken; stripes mark it.
        p.Pipe(r: 3, Yellow, V(-108, 0), V(-108, 48), V(34, 48), V(70, 16));
        p.Pipe(r: 6, White, V(-112, 60), V(-72, 60), V(-72, 87), V(-32, 87), V(-32, 60), V(36, 60));
        p.Pipe(r: 6, White, V(66, 56), V(110, 62), V(110, 0));
        p.Pipe(r: 2, Blue, V(-100, 0), V(-100, 30), V(-40, 30), V(-40, 0));
        // Dark openings at both ends of the gap between x 36 and 66 make the pipe look hollow.
        p.Recess(Ball(V(40, 60), 2.4f, 5).Or(Ball(V(62, 56), 2.4f, 5)).Flat(), Ramp.Deep);
        // Each band is tall enough for the pipe at y 60 as well as its raised loop at 87. Limiting
        // it to White keeps the red off the trestles and the yellow pipe, and it has to come after
        // the pipes to find any white.
        foreach (int x in (int[])[-94, -56, 12, 84]) p.Coat(Box(x, 53, 6, 42), Red.Darker(.5f), onlyOn: White);
        // A valve.
        p.Bar(r: 1.4f, Ramp.Steel, -8, 66, -8, 74);
        p.Spoked(V(-8, 78), 7, Red, spokes: 5);
        p.PutInSand(c, -60, 60);
    }

    static void Sluice(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // Two gates: one shut, one raised.
        p.Add(Box(-56, 0, 112, 60), Ramp.Deep.Brighter(.5f), relief: 0);
        // Left edge and height of each gate. The raised one leaves a gap up to y 26, which the
        // trickle in the table fills from 3 to 25.
        foreach (var (x, lift) in ((int, int)[])[(-52, 0), (6, 26)])
        {
            // The spindle rises by .7 of the lift, so its top stands at 80 over the shut gate and
            // at about 98 over the raised one.
            p.Ribs(p.Mark(Drum(x + 21, 40, 4, 40 + lift * .7f), Ramp.SteelLight.Brighter(.5f)), every: 2, lying: true);
            p.Plates(Box(x, lift, 46, 42), Blue, brighter: 0, wide: 46, high: 14);
            p.Bar(r: 1.3f, Blue, x + 3, lift + 3, x + 43, lift + 39, x + 3, lift + 39, x + 43, lift + 3);
            p.Spoked(V(x + 23, 86), 9, Red);
        }
        // The piers, green up to the old waterline, with a gauge.
        p.Blocks(Poly(-88, 0, -74, 50, -66, 72, -52, 72, -52, 0).Or(Poly(-8, 0, -6, 72, 6, 72, 8, 0))
            .Or(Poly(52, 0, 52, 72, 66, 72, 88, 0)), Cement, brighter: .5f, wide: 16, high: 9);
        // The box runs right across the gates, so it is limited to Cement to keep them blue.
        p.Coat(Box(-90, 0, 180, 34), Cement.Stained(Khaki), onlyOn: Cement);
        // Marks 3 high with gaps of 3; those at 50 and 56 are red, the lower ones white.
        for (int y = 8; y < 60; y += 6) p.Mark(Box(-62, y, 6, 3), (y > 44 ? Red : White).Brighter(1));
        // The walkway, and the pier that has crumbled.
        p.Boards(Box(-70, 71, 134, 5), Board, brighter: 1);
        p.Railing(V(-68, 76), V(14, 76), Rusty);
        p.Break(Bite(V(74, 58), 15, 20, seed: 3));
        p.Rubble(56, 86, size: 10, Cement);
        // The puddle lies under the raised gate, where the trickle at x 20 comes down.
        p.Mark(Ball(V(22, 1), 22, 3).Flat(), Ramp.Glass.Brighter(.5f));
        p.PutInSand(c, -40);
        TuftsAt(c, seed: 4, 0, 44);
    }

    static void LoadingDock(Canvas c)
    {
        var p = Blank(c, seed: 4);
        p.Blocks(Poly(-88, 16, -88, 70, 36, 70, 40, 58, 52, 54, 50, 40, 62, 34, 62, 16), Brick, brighter: 0);
        foreach (int x in (int[])[-76, -14])
        {
            // The yellow box is 3 wider than the opening at the sides and 3 higher at the top, and
            // what the hollow leaves of it is the door frame.
            p.HazardStripes(p.Add(Box(x - 3, 16, 50, 43), Yellow));

            // The left shutter is almost down and hangs askew; the right one is up.
            var shutter = Poly(x, 57, x, x < -20 ? 24 : 54, x + 44, x < -20 ? 32 : 52, x + 44, 57);
            p.Hollow(Box(x, 16, 44, 40), () => p.Ribs(p.Add(shutter, Blue.Brighter(.5f)), every: 3, lying: true));
        }
        // Sits on the left shutter, so it must follow the loop that draws it.
        p.Stencil("2", -58, 39, size: 2, White.Brighter(1));
        p.Tin(Poly(-93, 63, -88, 76, 14, 76, 32, 56, 8, 63), Patina);
        p.Crate(14, 18, size: 18, Board);
        p.Crate(33, 18, size: 13, Khaki);
        // Stands on the first crate, whose top is at 18 + 18 = 36.
        p.Crate(20, 36, size: 12, Board);
        // Drawn late so that the platform, with its top at 18, covers the foot of the walls and
        // doors at 16. Its right end slopes to the ground as a ramp.
        p.PouredConcrete(Poly(-92, 0, -92, 18, 56, 18, 93, 0));
        foreach (int x in (int[])[-70, -36, -6, 28]) p.AddSmooth(Ring(V(x, 9), 6, 2.6f), Ramp.Rubber.Brighter(1), relief: 2);
        p.Keg(68, 8, Red);
        p.PutInSand(c, -60, 76);
    }
}
