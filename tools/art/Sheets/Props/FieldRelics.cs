/*
 * Paints roadside props, each as a still sheet and a live sheet of the same name that holds only
 * the parts that move. A still painter fills a Piece from back to front, so later calls cover
 * earlier ones, then puts it on the canvas and adds sand. The live lambdas repeat positions from
 * the still painters as plain numbers, with no shared constants. Whoever moves a lamp, a candle or
 * a plant must therefore change both places, and keep the live rectangle large enough for the
 * motion.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Small things of fields and roadsides.</summary>
static class FieldRelics
{
    public static readonly Sheet[] All =
    [
        Still("brazier", 48, 46, Brazier),
        Live("brazier", left: -16, low: 26, wide: 32, high: 22, (c, f) => Stir.Flame(c, f, V(-2, 29), size: 9)),
        Still("signpost", 70, 92, Signpost),
        Live("signpost", left: -10, low: 84, wide: 24, high: 12, (c, f) => Stir.Bird(c, V(0, 87), f)),
        Still("hydrant", 40, 38, Hydrant),
        Live("hydrant", left: 12, low: 0, wide: 8, high: 18, (c, f) => Stir.Drip(c, f, V(14, 14), fall: 12)),
        Still("trafficlight", 56, 104, TrafficLight),
        Live("trafficlight", left: -8, low: 58, wide: 16, high: 40, (c, f) =>
        {
            // Frames 0 to 2 show red, 3 amber, 4 to 6 green and 7 amber again, so amber parts the
            // two colours on both sides of the loop. The heights 91, 78 and 65 must match the lamp
            // recesses in TrafficLight.
            var (y, ramp) = f < 3 ? (91, Ramp.Alarm) : f is 3 or 7 ? (78, Ramp.Amber) : (65, Ramp.Green);
            // A radius of 3.6 keeps the light inside its recess of radius 5.
            c.Light(V(0, y), radius: 3.6f, ramp, lightScale: .8f);
            // Painted after the lamp, so that the chick and its nest stand out against the light.
            Nest(c, hungry: f is 1 or 2 or 5);
        }),
        Still("shrine", 64, 80, Shrine),
        Live("shrine", left: -12, low: 14, wide: 24, high: 20, (c, f) =>
        {
            foreach (int x in (int[])[-6, 0, 6])
            {
                // Math.Abs(x) % 4 gives 2, 0, 2, so the outer candles are 7 high and the middle
                // one 5.
                c.Paint(Box(x - 1, 15, 3, 5 + Math.Abs(x) % 4), White.Brighter(1), Relief.None);
                // The same remainder lifts the flame with its candle: the middle one ends at 20
                // with its flame near 23, the outer ones at 22 with theirs near 25. The candle
                // covers x - 1 to x + 2, which puts its centre at x + .5. Passing x to Sway sets
                // the three flames out of step.
                c.Light(V(x + .5f, 23 + Math.Abs(x) % 4 + Stir.Sway(f, x * .2f) * .6f), radius: 1.2f, Ramp.Amber,
                    lightScale: .5f);
            }
        }),
    ];

    /// <summary>An oil drum with holes, on bricks. Somebody keeps it burning.</summary>
    static void Brazier(Canvas c)
    {
        var p = Blank(c, seed: 3);
        foreach (int x in (int[])[-12, 1]) p.Blocks(Box(x, 0, 10, 6), Brick);
        // The profile starts at 6, on top of the bricks. Axis -2 with radius 12 spans -14 to 10,
        // the same width as the blue band below.
        var drum = new RoundBody((At: 6, Radius: 12), (16, 12.6f), (17, 12), (28, 12.6f), (30, 12)) { Axis = -2 };
        p.AddSmooth(drum.Body, Rusty.Brighter(.5f), relief: 2);
        p.Coat(Box(-14, 17, 24, 6), Blue);
        p.Chip(amount: .5f, Rusty, Blue);
        foreach (var (x, y) in ((int, int)[])[(-8, 11), (-1, 11), (6, 11), (-5, 25), (3, 25)])
            p.Recess(Box(x - 1, y, 3, 2), Ramp.WindowLight.Brighter(1), deep: 1);
        // The mouth of the drum, at height 30; the live flame starts one pixel lower, inside it.
        p.Recess(Pod(V(-2, 30), 10, 2, boxy: 2), Ramp.Deep);
        // Three logs, seen from their ends.
        foreach (var (x, y) in ((int, int)[])[(15, 3), (21, 3), (18, 8)])
        {
            p.AddSmooth(Ball(V(x, y), 3.4f), WoodRamps.Rind.Brighter(.5f), relief: 2);
            p.Mark(Ball(V(x, y), 2.2f).Flat(), WoodRamps.Heartwood.Brighter(1));
        }
        p.PutInSand(c, -20);
    }

    /// <summary>A signpost with distances in kilometres. One board hangs by its last nail.</summary>
    static void Signpost(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The top end, (0, 87), is also where the live bird sits.
        p.AddSmooth(Rod(V(-2, -2), V(0, 87), 2.6f), WoodRamps.Rind.Brighter(.5f));
        Board(p, y: 71, way: 1, White, turn: 0, "12");
        Board(p, y: 57, way: -1, Patina, turn: .06f, "340");
        Board(p, y: 42, way: 1, Yellow, turn: -.05f, "7");
        // Turned by about 54 degrees. It gets no distance, because Board stencils text level
        // whatever the turn.
        Board(p, y: 33, way: -1, Red, turn: .95f, "");
        foreach (var (x, r) in ((int, float)[])[(-13, 6), (9, 7), (-3, 5)])
            p.Stone(Ball(V(x, 1), r, r * .8f), Ramp.Rock.Brighter(.5f));
        p.PutInSand(c, 22);
    }

    /// <param name="way">Side to which the board points, −1 or 1.</param>
    /// <param name="turn">Radians by which it has turned around its nail.</param>
    /// <param name="far">The distance on it; empty for none.</param>
    static void Board(Piece p, float y, int way, Ramp paint, float turn, string far)
    {
        // The nail sits at half the height of the board and is the centre of its turn, so it stays
        // in place at any angle.
        var nail = V(0, y + 5);
        // Multiplying by way mirrors the outline: with 1 it runs from -8 to a tip at 31, with -1
        // from 8 to a tip at -31.
        var board = Poly(-8 * way, y, -8 * way, y + 10, 24 * way, y + 10, 31 * way, y + 5, 24 * way, y).Turned(nail, turn);
        p.Planks(p.Add(board, paint.Brighter(.5f), relief: 3), new(TileWide: 40, TileHigh: 5));
        // Text reads from left to right on both kinds of board, so it needs its own start for each
        // side instead of a mirrored one. It ignores the turn, which passes only for small angles:
        // .06 shifts a point 20 pixels from the nail by about one pixel.
        if (far != "") p.Stencil(far, way > 0 ? 4 : -20, (int)y + 3, size: 1, Ramp.Rubber);
        p.PivotPin(nail, 1.2f);
    }

    /// <summary>A hydrant that still drips on a plant.</summary>
    static void Hydrant(Canvas c)
    {
        var p = Blank(c, seed: 5);
        var body = new RoundBody((At: 0, Radius: 11), (3, 11), (4, 7.5f), (19, 7), (20, 9.5f), (22, 9.5f), (24, 8.8f), (27, 7.6f),
            (30, 5), (31, 2.4f), (34, 2.4f)) { Axis = -2 };
        p.AddSmooth(body.Body, Red.Brighter(.5f), relief: 2);
        foreach (int side in (int[])[-1, 1])
            p.Ribs(p.Add(Roll(side < 0 ? -14 : 5, 12, 7, 7), Yellow.Brighter(.5f), relief: 2), every: 2);
        p.AddSmooth(Ball(V(-2, 15), 4.4f), Yellow.Brighter(.5f), relief: 2);
        p.PivotPin(V(-2, 15), 2);
        p.Wire(V(-12, 12), V(-5, 11), Ramp.SteelLight, Tone.Base, sag: 3);
        p.Coat(Box(-10, 20, 18, 2), White.Brighter(.5f));
        p.Weather().Put(c);
        HeapSandAt(c, Ramp.Dust, -9);
        // The plant is a Piece of its own, put after the sand, so it stands in front of the heap
        // and misses the weathering. The live drop falls from 14 to 2 at x 14, right above it.
        var green = Blank(c, seed: 6);
        green.Plant(14, 0, size: 7, Ramp.Leaf);
        green.Put(c);
    }

    /// <summary>A traffic light with a bent pole, which never stopped working.</summary>
    static void TrafficLight(Canvas c)
    {
        var p = Blank(c, seed: 7);
        p.Add(Box(-8, 0, 16, 6), Cement.Brighter(.5f), relief: 2);
        // The pole ends at 58, behind the housing that is added later and starts at 55.
        p.Bar(r: 2.4f, Ramp.Steel, 0, 3, -1, 24, 3, 38, 0, 58);
        p.Stripe(Box(-5, 6, 10, 16), Yellow, wide: 3);
        p.Add(Box(-6, 27, 9, 11), Yellow.Brighter(.5f), relief: 3);
        p.PivotPin(V(-1.5f, 32), 2);
        p.Add(Chamfer(-14, 55, 28, 47, cut: 5, cutBelow: 5), White);
        p.Add(Chamfer(-10, 57, 20, 43, cut: 3, cutBelow: 3), Ramp.Gunmetal.Brighter(.5f), relief: 3);
        foreach (int y in (int[])[91, 78, 65])
        {
            p.Recess(Ball(V(0, y), 5).Flat(), Ramp.Rubber.Darker(1));
            // The middle lamp has lost its hood.
            if (y != 78) p.AddSmooth(Ring(V(0, y), 6.6f, 5).And(Box(-8, y + 1, 16, 8)), Ramp.Steel.Brighter(.5f), relief: 3);
        }
        p.Break(Poly(8, 102, 16, 102, 16, 88, 11, 92));
        p.Wire(V(-4, 56), V(-12, 40), Ramp.Rubber, Tone.Lit, sag: 3);
        p.Weather().Put(c);
        HeapSandAt(c, Ramp.Dust, 8);
    }

    /// <summary>A nest in a warm red lamp. The chick stretches when it is hungry.</summary>
    static void Nest(Canvas c, bool hungry)
    {
        // Lifts body, eye and beak together by one pixel; the nest stays where it is.
        int up = hungry ? 1 : 0;
        c.ToneRows(V(-2, 88 + up), Yellow, ".33..", "4443.", "4433.", "3332.");
        c.Dot(0, 90 + up, Ramp.Rubber, Tone.Outline);
        // Both beaks have three rows, so the middle one keeps its height when the beak opens.
        c.ToneRows(V(2, 90 + up), Red, hungry ? "4." : "..", "34", hungry ? "3." : "..");
        c.ToneRows(V(-7, 84), WoodRamps.Rind, "3....3.....2.4", ".3443343433322", "..33232232321.", "...222121211..");
    }

    /// <summary>A roadside shrine, where travellers have left flowers and a helmet.</summary>
    static void Shrine(Canvas c)
    {
        var p = Blank(c, seed: 8);
        p.Blocks(Box(-27, 0, 54, 7), Cement, brighter: .5f, wide: 13, high: 7);
        p.Blocks(Box(-22, 7, 44, 6), Cement, brighter: 1, wide: 11, high: 6);
        p.Blocks(Poly(-17, 13, -16, 54, 16, 54, 17, 13), White, brighter: .5f, wide: 9, high: 6);
        p.Hollow(Arch(0, 14, half: 11, high: 32));
        p.AddSmooth(Ring(V(0, 35), 13.4f, 11).And(Box(-14, 35, 28, 14)), Yellow.Brighter(.5f), relief: 2);
        var roof = Poly(-26, 49, -22, 53, -3, 75, 3, 75, 22, 53, 26, 49);
        p.Masonry(p.Add(roof, Red.Brighter(.5f), relief: 5), new(TileWide: 6, TileHigh: 5));
        // Touching widens the bite to whole tiles. Its tile size must equal that of the masonry
        // above, or the break would cut through tiles.
        p.Break(new Tiling(TileWide: 6, TileHigh: 5).Touching(Bite(V(20, 54), 7, 7, seed: 2)));
        p.AddSmooth(Ball(V(0, 76), 2.6f), Yellow.Brighter(1));
        p.AddSmooth(Ball(V(-19, 15), 5, 4.4f).And(Box(-26, 13, 14, 9)), White.Brighter(1), relief: 2);
        p.Coat(Ball(V(-17, 15), 2.6f, 2), Ramp.Glass);
        p.AddSmooth(Poly(14, 13, 15, 19, 21, 19, 22, 13), Patina.Brighter(.5f));
        foreach (var (x, y) in ((int, int)[])[(15, 22), (18, 24), (21, 21)])
        {
            p.Wire(V(18, 18), V(x, y), Ramp.Leaf, Tone.Base);
            // Only the middle flower, at x 18, is yellow.
            p.Mark(Ball(V(x, y + 1), 1.7f), (x == 18 ? Yellow : White).Brighter(1));
        }
        // Red like the roof, and on the ground below the broken corner.
        p.Rubble(from: 20, to: 30, size: 5, Red.Brighter(.5f));
        p.PutInSand(c, -28);
    }
}
