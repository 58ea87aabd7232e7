/*
 * Paints five roadside props as still sheets and, for four of them, a small animated sheet of the
 * same name with what flickers, blinks or moves. A painter builds its prop in pieces, adding parts
 * from back to front, then ages them and puts them onto the canvas. Sand is buried over the foot
 * at the end, so it covers the finished prop. Lamps and lights of the animated sheets are placed
 * by numbers of their own, which have to agree with the painters.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What stood by the road out of town: a filling station, a billboard, a gate.</summary>
static class Roadside
{
    public static readonly Sheet[] All =
    [
        Still("fuel", 176, 92, FillingStation),
        // The price on a pump, which flickers. Its coordinates count from the point to which PropKitData moves
        // this sheet.
        Live("fuel", left: -14, low: 30, wide: 14, high: 10,
            (c, f) => c.ToneRows(V(-10, 34), f is 3 ? Ramp.Copper.NoOutline : Ramp.Amber, "33.3.33", "3..3..3", "33.3.33")),
        Still("billboard", 136, 110, Billboard),
        Live("billboard", left: -48, low: 98, wide: 96, high: 10, (c, f) =>
        {
            // Of the three lamps the right one flickers.
            foreach (int x in (int[])[-40, 0, 40])
                if (x != 40 || f is 1 or 4 or 5) c.Light(V(x, 103), radius: 1.7f, Ramp.Amber, lightScale: .8f);
        }),
        Still("containers", 168, 92, Containers),
        Live("containers", left: 40, low: 16, wide: 16, high: 16,
            (c, f) => Stir.Blink(c, f, V(48, 24), size: 1.6f, Ramp.Green, "11111100")),
        Still("gate", 180, 130, Gate),
        Still("bunker", 170, 66, Bunker),
        Live("bunker", left: -48, low: 22, wide: 60, high: 14, (c, f) =>
        {
            // Two eyes that wander behind the slit, and blink once.
            int x = -38 + (f < 5 ? f * 4 : (8 - f) * 5);
            // Over frames 0 to 4 x goes from -38 to -22 in steps of 4, then back over -23, -28 and
            // -33, and a step of 5 more meets frame 0 again. The eyes are six pixels wide, so they
            // stay within the slit, which runs from -48 to -6.
            if (f != 3) c.ToneRows(V(x, 28), Ramp.Alarm, "3....3");
        }),
    ];

    static void FillingStation(Canvas c)
    {
        // The roof is a piece of its own, so it can be tilted alone and laid over the finished
        // shop, posts and pumps.
        Piece p = Blank(c, seed: 2), roof = Blank(c, seed: 6);
        // The shop.
        p.Masonry(p.Add(Box(22, 0, 60, 46), White), new(TileWide: 10, TileHigh: 5));
        p.Coat(Box(22, 0, 60, 12), Red);
        p.Window(Box(48, 16, 28, 20), Ramp.Glass, paneWidth: 13, () => p.Mark(Bite(V(70, 24), 8, 11), Ramp.Rubber.Darker(1)));
        p.Recess(Box(28, 2, 14, 32), Ramp.Deep.Darker(.5f), deep: 3);
        p.Add(Box(19, 45, 66, 4), Cement.Brighter(1), relief: 4);
        // Posts of the roof, and two pumps.
        foreach (var (x, top) in ((int, int)[])[(-74, 70), (2, 62)])
            p.Add(Poly(x - 2, 0, x - 5, top, x + 5, top, x + 2, 0), White.Brighter(.5f), relief: 2);
        foreach (int x in (int[])[-56, -27])
        {
            p.Cable(V(x + 14, 26), V(x + 23, 20), sag: 13);
            p.Add(Ball(V(x + 8, 41), 5), White.Brighter(1));
            p.Add(Chamfer(x - 1, 4, 17, 32, cut: 4), Red.Brighter(.5f), relief: 2, bevel: 2);
            p.Recess(Box(x + 2, 24, 11, 8), Ramp.Deep.Brighter(.5f), deep: 1);
            p.Coat(Box(x - 1, 13, 17, 4), White);
        }
        p.HazardStripes(p.Add(Chamfer(-82, 0, 92, 4, cut: 1), Cement.Brighter(.5f)));
        Age(p, Red, White);
        p.Put(c);
        // The roof with its sign has come down on one side.
        roof.Panel(roof.Add(Poly(-86, 78, -80, 66, 30, 66, 48, 76, 44, 78), White.Brighter(1)), new(TileWide: 28, TileHigh: 40));
        roof.Coat(Box(-90, 70, 140, 4), Red.Darker(.5f));
        roof.Add(Ball(V(-56, 80), 9).Flat(), Red.Brighter(.5f), relief: 2);
        // A ball with a point on top makes a drop, the sign of the station.
        roof.Coat(Ball(V(-56, 78), 3.4f).Or(Poly(-59, 79, -56, 86, -53, 79)), White.Brighter(.5f));
        roof.Break(Bite(V(16, 79), 12, 7, seed: 4), Rusty);
        Age(roof, White, Red);
        roof.Put(c, V(-6, -4), turn: -.085f, relief: 4);
        Piece.Bury(c, Ramp.Dust, (Left: -88, Crest: -78, Right: -50, High: 6), (0, 60, 88, 10));
    }

    /// <summary>A billboard with a peeling picture of a holiday by the sea.</summary>
    static void Billboard(Canvas c)
    {
        Piece frame = Blank(c, seed: 2), p = Blank(c, seed: 5);
        // The scaffold with its lamps.
        foreach (int x in (int[])[-38, 38]) frame.Truss(V(x, 0), V(x, 96), deep: 7, Rusty);
        // The beams lie wholly behind the board, which spans -64 to 64 and 42 to 98, so they show
        // just where sheets are torn out of p.
        foreach (int y in (int[])[54, 74, 94]) frame.Add(Box(-62, y, 124, 2), Rusty.Brighter(.5f));
        // The live sheet lights its lamps at the same three x, at height 103, right under these
        // heads. Move both together.
        foreach (int x in (int[])[-40, 0, 40])
            frame.Add(Box(x - 1, 94, 2, 11).Or(Chamfer(x - 4, 104, 8, 4, cut: 2)), Ramp.Steel.Brighter(.5f));
        frame.Put(c);
        p.Add(Box(-64, 42, 128, 56), White.Brighter(.5f));
        p.Recess(Box(-61, 45, 122, 50), Sandstone.Brighter(1.5f), deep: 1, () =>
        {
            // Sun, sea with its glitter, a palm, and a sail.
            p.Mark(Ball(V(-4, 64), 19).Flat(), Red.Brighter(1));
            // The sea comes after the sun and covers it up to 63, which makes it a setting sun.
            p.Mark(Box(-62, 45, 124, 18), Blue.Brighter(.5f));
            // The glitter widens towards the sun but stays centred on its x of -4: at 48 a strip
            // is 7.2 wide from -7.6, at 60 it is 28.8 wide from -18.4.
            for (int y = 48; y < 62; y += 3) p.Mark(Box(-4 - (y - 44) * .9f, y, (y - 44) * 1.8f, 1), Yellow.Brighter(1));
            p.Mark(Ball(V(-48, 42), 28, 12).Flat().Or(Horn(V(-48, 50), V(-50, 70), V(-40, 83), 2.4f, 1.2f).Flat()),
                Patina.Darker(1));
            // Each leaf is an ellipse with one tip on the trunk's top at (-40, 83), about which it
            // is turned, from -.5 to 3.3 radians.
            for (int leaf = 0; leaf < 5; leaf++)
                p.Mark(Ball(V(-31, 83), 9, 2.2f).Flat().Turned(V(-40, 83), leaf * .95f - .5f), Patina.Darker(1));
            p.Mark(Poly(24, 66, 34, 88, 34, 66).Or(Poly(20, 64, 42, 64, 38, 60, 24, 60)), White.Brighter(1.5f));
        });
        // The sheets of paper, of which one hangs loose.
        var sheets = new Tiling(TileWide: 16, TileHigh: 14, Staggered: false);
        p.Masonry(Box(-61, 45, 122, 50), sheets);
        p.Break(sheets.Touching(Poly(36, 97, 62, 66, 64, 97)), White);
        p.Add(Poly(32, 84, 47, 84, 42, 66), White.Brighter(1), relief: 3);
        p.Add(Box(-67, 39, 134, 3), Ramp.Steel.Brighter(.5f), relief: 3);
        // From 8 and 31 tall, the ladder ends at 39, the lower edge of the ledge.
        p.Ladder(-30, 8, tall: 31, Ramp.Steel);
        Age(p, White, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -66, Crest: -42, Right: -6, High: 9), (20, 40, 62, 5));
    }

    static void Containers(Canvas c)
    {
        // Containers by place, turn and paint; the red one stands open. The others get a number made from their x.
        foreach (var (x, y, turn, paint) in ((int, int, float, Ramp)[])
            [(-82, 0, 0, Blue), (2, 0, 0, Red), (-62, 30, 0, Yellow), (4, 62, -.42f, White)])
        {
            // Each container is drawn with its lower left corner at 0, 0 and moved by Put. Seed
            // and stencil both come from x: the blue one at -82 gets seed 8 and number 100, so
            // moving it changes both.
            var p = new Piece(0, 0, 78, 30, seed: x + 90);
            p.Add(Box(0, 0, 78, 30), paint.Brighter(.5f));
            p.Recess(Box(3, 3, 72, 24), paint, deep: 1, () => p.Ribs(Box(3, 3, 72, 24), every: 4));
            // The paint decides which one is open, so a second red container would be open too. On
            // the canvas the opening spans 32 to 62, and the live green light at (48, 24) has to
            // stay inside it.
            if (paint == Red)
                p.Recess(Box(30, 2, 30, 25), Ramp.Deep.Darker(.5f), deep: 3,
                    () => p.Planks(p.Add(Box(33, 2, 14, 12), Board), new(TileWide: 20, TileHigh: 4)));
            else p.Stencil($"{x + 182}", 8, 14, size: 2, (paint == White ? Blue : White).Brighter(.5f));
            Age(p, paint);
            // A turned container goes 8 further left. The white one thus starts at (-4, 62), just
            // above the yellow one's top at 60, and its far end comes down by 78 * sin(.42), about
            // 32, to rest on the red one at 30.
            p.Put(c, V(x - (turn == 0 ? 0 : 8), y), turn, relief: 3);
        }
        Piece.Bury(c, Ramp.Dust, (Left: -84, Crest: -60, Right: -4, High: 11), (44, 70, 84, 7));
    }

    static void Gate(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The shut leaf, the one that has been pushed in, and a striped bar.
        p.Panel(p.Add(Poly(-56, 0, -56, 96, -4, 96, -4, 62, 4, 54, 4, 40, -4, 32, -4, 0), Khaki, relief: 0, bevel: 2),
            new(TileWide: 26, TileHigh: 32));
        p.Stencil("1", -38, 48, size: 5, White);
        p.Panel(p.Add(Box(24, -4, 26, 84).Turned(V(24, 0), -.14f), Khaki.Darker(.5f), relief: 0, bevel: 2),
            new(TileWide: 26, TileHigh: 32));
        p.HazardStripes(Box(-56, 8, 116, 9), every: 12);
        // Posts, the lintel with its sign, and barbed wire.
        foreach (int side in (int[])[-1, 1])
        {
            // The posts mirror each other through side. They come after the leaves and cover the
            // shut one's edge, which reaches 2 behind the left post.
            p.Concrete(p.Add(Poly(side * 54, 0, side * 54, 112, side * 76, 112, side * 88, 0), Cement.Brighter(.5f), relief: 6,
                bevel: 2), new(TileWide: 60, TileHigh: 28));
            p.Recess(Box(side * 67 - 6, 70, 12, 4), Ramp.Deep.Darker(1), deep: 1);
        }
        p.Concrete(p.Add(Chamfer(-80, 96, 160, 22, cut: 3, cutBelow: 4), Cement.Brighter(.5f), relief: 6, bevel: 2),
            new(TileWide: 40, TileHigh: 40));
        p.Add(Chamfer(-24, 99, 48, 16, cut: 2, cutBelow: 2), Red, relief: 2);
        p.Stencil("731", -11, 102, size: 2, White.Brighter(.5f));
        // The coils stop at 24, short of the corner that is broken off next, and dip just below
        // the lintel's top at 118.
        for (int x = -72; x < 30; x += 6) p.Mark(Ring(V(x, 123), 5.4f, 4.4f), Ramp.Steel.NoOutline);
        p.Break(Bite(V(74, 118), 26, 22, seed: 6));
        // The bars follow the break, or it would cut them away as well.
        HouseKit.Rebar(p, V(44, 112), V(12, 4), count: 4);
        p.Crack(V(66, 96), V(74, 40));
        p.Rubble(56, 88, size: 11, Cement.Brighter(.5f));
        Age(p, Khaki, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -90, Crest: -64, Right: 0, High: 14), (6, 36, 60, 6));
    }

    static void Bunker(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Exhaust and aerial.
        p.Pipe(r: 2.5f, Rusty, V(22, 40), V(22, 60), V(30, 60));
        p.Wire(V(-30, 48), V(-34, 66), Ramp.Steel, Tone.Base);
        // The entrance.
        p.Concrete(p.Add(Poly(10, 0, 10, 40, 62, 38, 80, 0), Cement, relief: 0, bevel: 2), new(TileWide: 36, TileHigh: 13));
        // The leaf is 14 wide in an opening of 22, so 8 pixels of darkness show that the door is
        // ajar.
        p.Recess(Chamfer(30, 0, 22, 30, cut: 4), Ramp.Deep.Darker(1), deep: 3,
            () => p.Panel(p.Add(Box(30, 0, 14, 30), Red, relief: 2), new(TileWide: 20, TileHigh: 15)));
        p.HazardStripes(Box(30, 32, 22, 4));
        // The bunker with its slit and its cap.
        p.Concrete(p.Add(Poly(-74, 0, -66, 38, 16, 38, 22, 0).AsDrum(-26, 60), Cement.Brighter(.5f), relief: 4),
            new(TileWide: 90, TileHigh: 9));
        p.Recess(Chamfer(-54, 21, 54, 13, cut: 3, cutBelow: 3), Cement.Darker(.5f));
        p.Recess(Box(-48, 25, 42, 6), Ramp.Deep.Darker(1));
        p.AddSmooth(Pod(V(-25, 41), 47, 10, boxy: 3.4f).And(Box(-80, 36, 160, 20)), Cement.Brighter(.5f), relief: 4);
        p.Break(Bite(V(-70, 44), 10, 9, seed: 3));
        p.Crack(V(6, 48), V(10, 8));
        // Put on before the sandbags, so the lichen stays off them.
        p.Dust(amount: .5f, WoodRamps.Lichen);
        // Sandbags.
        for (int i = 0; i < 7; i++)
            p.AddSmooth(Pod(V(-10 + i % 4 * 10 + i / 4 * 5, 3 + i / 4 * 5), 5.6f, 3, boxy: 2.6f),
                WallRamps.Sacking.Brighter(.5f));
        Age(p, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -85, Crest: -64, Right: -16, High: 16), (52, 74, 85, 12));
    }
}
