/*
 * Draws ruined industrial buildings for a table of named sheets, and small moving patches that lie
 * over three of them. A drawing method gets a canvas and fills it from back to front, in
 * coordinates with x 0 in the middle and y 0 at the ground. It builds shapes on one or more
 * pieces, tears and weathers them, and then puts them on the canvas. What is put later covers what
 * is there, so a hole in a front piece shows the piece put before it. Drifted sand goes straight
 * onto the canvas at the end, over the finished foot.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Ruins of power stations and gas stores.</summary>
static class PowerWorks
{
    /// <summary>
    /// The moving patches use the coordinates of the still drawing of the same name, so the cooling
    /// tower's bird has to follow the rim, which ends at y 176. The reactor's five sparks climb 4 a
    /// frame and start over after 8 frames. At f 0 the second one (i 1) is at 64 + 3 * 4 = 76, and
    /// none gets above 92, inside the patch's top at 106.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("gasholder", 190, 130, Gasholder),
        Still("cooling", 170, 180, CoolingTower),
        Live("cooling", left: -40, low: 172, wide: 20, high: 14, (c, f) => Stir.Bird(c, V(-30, 176), f)),
        Still("chimney", 92, 220, Chimney),
        Live("chimney", left: -18, low: 210, wide: 20, high: 14, (c, f) => Stir.Bird(c, V(-8, 213), f)),
        Still("reactor", 210, 140, Reactor),
        Live("reactor", left: 18, low: 56, wide: 42, high: 50, (c, f) =>
        {
            // Green sparks that rise from the rods.
            for (int i = 0; i < 5; i++)
                c.Light(V(26 + i * 6 + Stir.Sway(f, i * .3f), 64 + (f + i * 3) % 8 * 4), radius: 1, Ramp.Green, lightScale: .4f);
        }),
    ];

    /// <summary>
    /// Three pieces are put in turn: the inside, the torn tank, then the cage. They share one
    /// rectangle so that equal coordinates meet on all of them.
    /// </summary>
    static void Gasholder(Canvas c)
    {
        // The cage's far posts, the tank's dark inside and bare ribs.
        Piece inner = new(-95, 0, 190, 130, seed: 3), p = new(-95, 0, 190, 130, seed: 14), cage = new(-95, 0, 190, 130, seed: 6);
        // One tiling serves both storeys and the tear further down, so that the hole follows the
        // plates' seams. With different tilings the torn edge would no longer fit the joints.
        var plates = new Tiling(TileWide: 30, TileHigh: 17, Radius: 77);
        foreach (int x in (int[])[-62, -8]) inner.Mark(Box(x, 80, 3, 40), Ramp.Steel.Darker(.5f));
        // The depth bends with the square of the distance from the middle: 0 at x 0, 4900 / 200 =
        // 24.5 at x 70. That gives the flat dark shape the hollow of a round wall.
        inner.Mark(Poly(-70, 0, -70, 88, 20, 88, 34, 76, 46, 78, 56, 62, 70, 58, 72, 0).Carved(q => q.X * q.X / 200),
            Ramp.Deep.Darker(.5f));
        // The hoops start at x 0 because the shell put over them is torn open only on the right.
        foreach (int y in (int[])[38, 52, 65]) inner.AddSmooth(Box(0, y, 72, 2), Rusty.Darker(.5f), relief: 2);
        foreach (var (x, top) in ((int, int)[])[(22, 92), (38, 91), (53, 88), (66, 74)])
            inner.AddSmooth(Box(x, 20, 2, top - 20), Rusty.Brighter(.5f), relief: 2);
        // Each roof rib is an ellipse less a smaller one set 1 lower. The outer tops out at 88 +
        // 17 = 105 and the inner at 87 + 16 = 103, which leaves a band 2 thick; the box keeps its
        // upper right part.
        foreach (int r in (int[])[40, 56])
            inner.Mark(Ball(V(0, 88), r, 17).Less(Ball(V(0, 87), r - 2, 16)).And(Box(0, 88, 60, 30)).Flat(), Rusty.Brighter(.5f));
        inner.Put(c);

        // The dome and the two storeys below it, torn open on the right.
        var dome = p.AddSmooth(Ball(V(0, 86), 71, 20).And(Box(-80, 88, 160, 30)), Ramp.Teal.Darker(.5f));
        p.Panel(dome, new(TileWide: 20, TileHigh: 49, Radius: 72, Staggered: false));
        p.Panel(p.AddSmooth(Drum(-72, 50, 144, 39), Ramp.Teal.Brighter(.5f)), plates);
        p.Coat(Box(-72, 60, 144, 22), Ramp.Ivory);
        p.Stencil("37", -36, 63, size: 3, Ramp.Red.Darker(.5f));
        p.AddSmooth(Drum(-73, 87, 146, 3), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Panel(p.AddSmooth(Drum(-77, 0, 154, 51), Ramp.Teal), plates);
        p.AddSmooth(Drum(-79, 49, 158, 4), Ramp.Steel.Brighter(.5f), relief: 4);
        // Both tears come after dome, walls and hoops, so that they cut through all of these at
        // once. The first keeps to whole plates, the second is ragged.
        p.Break(plates.Touching(Poly(34, 110, 34, 80, 26, 60, 40, 42, 50, 42, 70, 70, 80, 110)), Rusty);
        p.Break(Bite(V(34, 96), 26, 30, seed: 3).Or(Poly(20, 60, 27, 38, 34, 41, 40, 22, 47, 35, 58, 30, 62, 60)), Rusty);
        p.Concrete(p.Add(Drum(-82, 0, 164, 10), Cement.Brighter(.5f)), new(TileWide: 24, TileHigh: 12, Radius: 82));
        p.Chip(amount: .45f, Rusty, Ramp.Teal, Ramp.Ivory);
        p.Streak(amount: .45f, Ramp.Copper, length: 20);
        p.Dust(amount: .3f, Ramp.Dust, splash: 14);
        p.Put(c, relief: 4);

        // The cage in which the dome rose: rails, posts, and what hangs on them.
        cage.Truss(V(-86, 117), V(12, 117), deep: 7, Ramp.Steel);
        cage.Truss(V(12, 117), V(46, 99), deep: 7, Ramp.Steel);
        cage.Wire(V(-84, 56), V(-48, 112), Ramp.Steel, tone: 1.5f);
        cage.Wire(V(46, 98), V(52, 70), Ramp.Rubber, Tone.Base, sag: 3);
        // The last post leans by -.1 about its foot. Its rings turn about the same point, V(x, 0),
        // and so stay on it, while the footing remains level.
        foreach (var (x, top, lean) in ((int, int, float)[])[(-85, 123, 0), (-47, 123, 0), (10, 123, 0), (82, 84, -.1f)])
        {
            var post = Drum(x - 3, 0, 6, top);
            cage.AddSmooth(post.Turned(V(x, 0), lean), Ramp.Steel, relief: 4);
            // Rings sit at 10, 46, 82 and 118 on a post 123 high, but only at the first three on
            // the leaning one, which is 84 high.
            for (int y = 10; y < top; y += 36)
                cage.AddSmooth(Drum(x - 4, y, 8, 3).Turned(V(x, 0), lean), Ramp.Steel.Brighter(.5f), relief: 2);
            cage.Add(Chamfer(x - 6, 0, 12, 11, cut: 3), Cement.Brighter(.5f), relief: 2);
            if (lean == 0) cage.AddSmooth(Ball(V(x, top + 2), 3), Ramp.Steel.Brighter(.5f));
        }
        // What is on the tank's near side: railing, ladder, a pipe with its valve, and rubble at the foot.
        cage.Railing(V(-82, 53), V(8, 53), Ramp.Hazard.Stained(Rusty), tall: 6);
        cage.Ladder(-12, 10, tall: 48, Ramp.SteelLight);
        cage.Pipe(r: 3.5f, Ramp.Copper, V(-62, 30), V(-62, 19), V(-28, 19), V(-28, 0));
        cage.AddSmooth(Ring(V(-40, 19), 5, 2.8f), Ramp.Red.Brighter(.5f), relief: 2);
        cage.Rubble(34, 74, size: 9, Ramp.Teal.Stained(Rusty).Brighter(.5f), y: 1);
        cage.Chip(amount: .7f, Rusty, Ramp.Steel);
        cage.Streak(amount: .8f, Ramp.Copper, length: 22);
        cage.Put(c, relief: 3);
        Piece.Bury(c, Ramp.Dust, (Left: -95, Crest: -72, Right: -30, High: 11), (-6, 28, 60, 9));
    }

    static void CoolingTower(Canvas c)
    {
        // The inside, seen through the torn rim, and the struts below.
        Piece inner = Blank(c, seed: 2), p = Blank(c, seed: 7);
        // The pairs give a height and the half width there: 76 at the foot, 45 at the waist, 50 at
        // the rim. Lining, squares and hoops are cut from this profile too, so a change here moves
        // them with the outline.
        var shell = new RoundBody((At: 16, Radius: 76), (70, 56), (124, 45), (176, 50));
        var lining = inner.Mark(shell.Part(16, 152).Carved(q => q.X * q.X / 130), Cement.Darker(1));
        inner.Masonry(lining, new(TileWide: 14, TileHigh: 12, Radius: 60, Staggered: false));
        // The far wall gets a gap of its own behind the big tear, so that one sees right through
        // the rim there.
        inner.Break(new Tiling(TileWide: 7, TileHigh: 6).Touching(Bite(V(46, 156), 30, 34, seed: 3)));
        inner.Mark(Box(-72, 0, 144, 17), Ramp.Deep);
        // Eight bays, each 19 wide. Two rods lean together in each and almost meet at y 18, just
        // above the shell's lower edge at 16, which later hides their tops.
        for (int x = -76; x < 76; x += 19)
            inner.Mark(Rod(V(x, 0), V(x + 9, 18), 1.5f).Or(Rod(V(x + 19, 0), V(x + 10, 18), 1.5f)), Cement.Brighter(.5f));
        inner.Put(c);
        // The shell.
        p.Concrete(p.Mark(shell.Body, Cement.Brighter(.5f)), new(TileWide: 22, TileHigh: 20, Radius: 77, Staggered: false));
        // Two rows of red and white squares below the rim.
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 8; i++)
            {
                // Equal steps of angle round the tower become unequal widths: i 0 runs from -1 to
                // -.92, i 4 from 0 to .38. The squares thus narrow towards the sides, as they
                // would on a round wall, and the eight just fill -1 to 1.
                float left = MathF.Sin((i - 4) * MathF.PI / 8), right = MathF.Sin((i - 3) * MathF.PI / 8);
                int low = 146 + row * 12;
                p.Coat(shell.Stripe(left, right, low, low + 12), (i + row) % 2 == 0 ? Red : White);
            }
        foreach (int y in (int[])[16, 172]) p.AddSmooth(shell.Part(y, y + 4, thicker: 1.5f), Cement.Brighter(.5f), relief: 3);
        p.Stencil("2", -30, 66, size: 6, Blue.Stained(Cement));
        p.Break(new Tiling(TileWide: 6, TileHigh: 5).Touching(Poly(-2, 180, 8, 150, 16, 128, 30, 102, 38, 124, 60, 132, 60,
            180)));
        // Added after the break, which would otherwise cut the bars away; they stand at the tear's
        // corner near V(16, 128).
        HouseKit.Rebar(p, V(14, 128), V(8, 6), count: 4);
        p.Crack(V(30, 100), V(38, 40));
        p.Ladder(-8, 20, tall: 126, Rusty);
        p.Rubble(26, 80, size: 12, Cement.Brighter(.5f));
        p.Streak(amount: .6f, Ramp.Soil, length: 30);
        Age(p, Red);
        p.Put(c, relief: 5);
        Piece.Bury(c, Ramp.Dust, (Left: -85, Crest: -60, Right: -10, High: 12));
    }

    static void Chimney(Canvas c)
    {
        // The parts interlock by height: the foot ends at y 36, where the stack starts, and the
        // ladder climbs from 44 to 138, where the gallery lies. Change one and its neighbour has
        // to follow.
        var p = Blank(c, seed: 5);
        // The stack with its stripes and hoops.
        var stack = new RoundBody((At: 36, Radius: 19), (213, 10.5f));
        p.Masonry(p.Mark(stack.Body, Brick), new(TileWide: 7, TileHigh: 4, Radius: 19));
        foreach (int y in (int[])[158, 182]) p.Coat(stack.Part(y, y + 12), White);
        for (int y = 62; y < 160; y += 30) p.AddSmooth(stack.Part(y, y + 2, thicker: 1), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Masonry(p.AddSmooth(stack.Part(202, 213, thicker: 3), Brick.Darker(.5f), relief: 3),
            new(TileWide: 6, TileHigh: 4, Radius: 14));
        // The rim, broken on one side.
        p.Break(new Tiling(TileWide: 5, TileHigh: 4).Touching(Poly(2, 216, 8, 200, 16, 192, 16, 216)));
        // A gallery with its ladder.
        p.Add(Box(-21, 138, 42, 2), Ramp.Steel.Brighter(.5f), relief: 4);
        p.Railing(V(-20, 140), V(19, 140), Ramp.Steel);
        p.Ladder(-6, 44, tall: 94, Ramp.Steel);
        // The foot, with a door.
        p.Masonry(p.Add(Poly(-26, 0, -24, 36, 24, 36, 26, 0), Brick, relief: 2), new(TileWide: 8, TileHigh: 4));
        p.Add(Chamfer(-28, 35, 56, 7, cut: 3), Cement.Brighter(.5f), relief: 4);
        p.Add(Chamfer(-13, 0, 26, 27, cut: 8), Cement.Brighter(.5f), relief: 2);
        // The callback draws a door leaf within the opening. It is 8 wide where the opening is 18,
        // so the rest stays dark.
        p.Recess(Chamfer(-9, 0, 18, 23, cut: 6), Ramp.Deep.Darker(1), deep: 3,
            () => p.Ribs(p.Add(Box(-9, 0, 8, 23), Rusty), every: 3));
        p.Pipe(r: 4, Rusty, V(26, 22), V(39, 22), V(39, -4));
        p.Rubble(-44, -24, size: 6, Brick);
        p.Streak(amount: .5f, Ramp.Soil, length: 16);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -46, Crest: -30, Right: -8, High: 7), (10, 30, 46, 6));
    }

    /// <summary>A reactor whose dome has burst from within. The rods still glow.</summary>
    static void Reactor(Canvas c)
    {
        Piece inner = Blank(c, seed: 1), p = Blank(c, seed: 9);
        var dome = Ball(V(0, 56), 72, 70).And(Box(-80, 56, 160, 80));
        // The inside, the rods and the torn shell's ribs.
        inner.Mark(Ball(V(0, 56), 66, 52).And(Box(-80, 40, 160, 80)).Flat(), Ramp.Deep.Darker(.5f));
        // The height is 30 + (x * 7) % 13, which gives 41, 32, 36, 40 and 31: uneven, yet without
        // a random source. The feet at y 44 are later hidden by the wall, which reaches 56.
        for (int x = 22; x < 56; x += 8) inner.Mark(Drum(x, 44, 4, 30 + x * 7 % 13), Ramp.Leaf.Brighter(.5f));
        // The box gets lower as the rib gets wider, with r / 3 rounded down: 60 - 11 = 49 high for
        // r 34, then 42 and 37. The ribs so break off at y 105, 98 and 93.
        foreach (int r in (int[])[34, 56, 70])
            inner.Mark(Ball(V(0, 56), r, 68).Less(Ball(V(0, 55), r - 2, 67)).And(Box(0, 56, 80, 60 - r / 3)).Flat(),
                Rusty.Brighter(.5f));
        inner.Put(c);
        // The striped chimney behind.
        p.Ribs(p.Mark(Drum(-92, 30, 11, 104), White), every: 26, lying: true);
        foreach (int y in (int[])[102, 124]) p.Coat(Box(-93, y, 13, 11), Red);
        // The dome with its warning sign.
        p.Panel(p.AddSmooth(dome, White.Brighter(.5f), relief: 2), new(TileWide: 24, TileHigh: 19, Radius: 72));
        p.AddSmooth(Ball(V(-32, 82), 13).Flat(), Yellow.Brighter(.5f));
        // Each leaf is a triangle with its tip in the sign's centre, turned by a third of a
        // circle. The ring keeps what lies between 3 and 11 from the centre, which frees the hub
        // and leaves 2 of yellow at the disc's edge.
        for (int leaf = 0; leaf < 3; leaf++)
            p.Coat(Poly(-32, 82, -39, 70, -25, 70).Turned(V(-32, 82), leaf * MathF.Tau / 3).And(Ring(V(-32, 82), 11, 3)),
                Ramp.Rubber.Brighter(.5f));
        // Comes before the wall is drawn, so that the burst opens the dome and leaves the wall
        // whole.
        p.Break(Bite(V(46, 98), 36, 38, seed: 5), Rusty);
        // The wall that carries it.
        p.Concrete(p.Mark(Drum(-75, 0, 150, 56), Cement), new(TileWide: 30, TileHigh: 28, Radius: 75));
        p.AddSmooth(Drum(-79, 53, 158, 5), Cement.Brighter(.5f), relief: 5);
        p.Railing(V(-78, 58), V(6, 58), Yellow, tall: 6);
        // The control room on the left, the gate and the pipes on the right.
        p.Concrete(p.Add(Box(-102, 0, 76, 34), Blue.Stained(Cement).Brighter(.5f), relief: 4), new(TileWide: 38, TileHigh: 40));
        p.Add(Box(-104, 33, 80, 3), Cement.Brighter(1), relief: 3);
        p.Window(Box(-94, 18, 58, 8), Ramp.Glass, paneWidth: 9);
        p.HazardStripes(p.Add(Chamfer(-8, 0, 34, 34, cut: 5), Cement, relief: 2));
        p.Recess(Chamfer(-3, 0, 24, 29, cut: 4), Ramp.Deep.Darker(1), deep: 3);
        // The upper pipe turns down further out, at 62 + 38 = 100 against 86, so the two don't
        // cross. With its radius of 3.5 it stays just inside the sheet's edge at 105.
        foreach (int y in (int[])[24, 38]) p.Pipe(r: 3.5f, Ramp.SteelLight, V(48, y), V(62 + y, y), V(62 + y, -4));
        Age(p, White, Ramp.SteelLight, Red);
        p.Put(c, relief: 4);
        Piece.Bury(c, Ramp.Dust, (Left: -105, Crest: -70, Right: -20, High: 10), (24, 60, 105, 11));
    }
}
