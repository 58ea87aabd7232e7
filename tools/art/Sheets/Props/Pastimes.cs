/*
 * Draws weathered games and instruments as still pictures, with small moving patches laid over
 * them. The table pairs the two by name: a still entry has a canvas size and a drawing method, a
 * live entry has a window and a callback that takes the frame number. A drawing method starts a
 * Piece with Blank, adds shapes from back to front, and puts the result on the canvas at the end.
 * Still and live drawings share coordinates, with x = 0 in the middle and y rising from the
 * ground, so a part that moves in one must move in the other.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Games and musical instruments that were left behind.</summary>
static class Pastimes
{
    /// <summary>
    /// The live positions are read off the still drawings. The chess bird sits at (-31, 37) because
    /// that chair's back ends at y 36, and the piano's bird stands at y 26, the top of the keys.
    /// Its f / 4 * 2 is whole-number arithmetic: frames 0 to 3 give 0 and frames 4 to 7 give 2, so
    /// it takes one step sideways.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("chess", 80, 46, ChessTable),
        Live("chess", left: -38, low: 34, wide: 16, high: 12, (c, f) => Stir.Bird(c, V(-31, 37), f)),
        Still("chesspieces", 150, 100, GiantChess),
        Still("piano", 92, 58, Piano),
        Live("piano", left: -44, low: 23, wide: 18, high: 12, (c, f) => Stir.Bird(c, V(-37 + f / 4 * 2, 26), f)),
        Still("organ", 130, 140, Organ),
        Live("organ", left: -32, low: 110, wide: 19, high: 28, (c, f) => Stir.Smoke(c, f, V(-27, 112), rise: 24, Ramp.DustCloud)),
        Still("hoop", 62, 88, Hoop),
        Live("hoop", left: -1, low: 49, wide: 19, high: 15, (c, f) =>
        {
            // The basket's net.
            for (int i = 0; i < 5; i++)
                foreach (int to in (int[])[-2, 2])
                    c.Line(V(i * 4, 62), V(4 + i * 2 + to + Stir.Sway(f) * 2, 50 + i % 3 * 2), White.NoOutline, 2 + i % 2);
        }),
        Still("gazebo", 112, 88, Gazebo),
        Live("gazebo", left: -7, low: 36, wide: 14, high: 19,
            (c, f) => Stir.Dangle(c, f, V(0, 53), length: 9, swing: 2,
                p => p.Light(V(0, -3), radius: 2, Ramp.Amber, lightScale: .5f))),
        Still("chimes", 78, 96, WindChimes),
        Live("chimes", left: -13, low: 23, wide: 48, high: 52, (c, f) =>
        {
            // The length of this array sets the number of pipes. A sixth would hang at x 38,
            // outside the window, which spans -13 to 35.
            Ramp[] stuff = [Ramp.Copper, Patina, Ramp.SteelLight, Yellow, Blue];
            // Pipe i hangs 9 further right and is 5 shorter than the one before it: lengths 40,
            // 35, 30, 25, 20. Their tops stay level, as the bottom i * 5 - 40 and the height 40 -
            // i * 5 add up to 0. Passing f + i keeps neighbours out of step.
            for (int i = 0; i < stuff.Length; i++)
                Stir.Dangle(c, f + i, V(-7 + i * 9, 73), length: 8, swing: 2,
                    p => p.Mark(Drum(-2, i * 5 - 40, 4, 40 - i * 5), stuff[i].Brighter(1)));
        }),
        Still("dendy", 354, 112, GameConsole),
        Live("dendy", left: -152, low: 29, wide: 60, high: 53, Tennis),
    ];

    static void ChessTable(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Two chairs, of which one has fallen over.
        p.Bar(r: 1.3f, Patina, -34, 36, -32, 14, -35, 0, -32, 14, -20, 14, -19, 0);
        p.Add(Box(-35, 24, 4, 12).Or(Box(-33, 13, 15, 3)), Board.Brighter(1));
        // A bar is one unbroken stroke, so it passes (24, 16) twice to make a short spur to (22,
        // 17) before it goes on.
        p.Bar(r: 1.3f, Patina, 38, 2, 26, 3, 24, 16, 22, 17, 24, 16, 37, 15);
        // The table, its board and four chessmen.
        p.Mark(new RoundBody((At: 0, Radius: 11), (5, 5), (12, 6), (19, 4)).Body, Cement.Brighter(.5f));
        // The lowest 3 units are the table's front edge; above y 22 the outline narrows to show
        // the top in perspective.
        p.Add(Poly(-19, 19, -19, 22, -14, 29, 14, 29, 19, 22, 19, 19), White.Brighter(.5f), relief: 3);
        // Counts through three rows of seven squares. Seven is odd, so steps of two change column
        // parity from row to row: i = 0 to 6 fills columns 0, 2, 4, 6, and i = 8 to 12 fills
        // columns 1, 3, 5. An even number of columns would give stripes.
        for (int i = 0; i < 21; i += 2) p.Coat(Box(-14 + i % 7 * 4, 22 + i / 7 * 2, 4, 2), Ramp.Soil);
        foreach (var (x, high) in ((int, int)[])[(-11, 8), (-4, 14), (5, 8), (11, 11)])
            p.AddSmooth(Poly(x - 2.6f, 26, x, 26 + high, x + 2.6f, 26).Or(Ball(V(x, 25 + high), 1.8f)),
                (x < 0 ? White : Red).Brighter(1));
        p.PutInSand(c, 6);
    }

    /// <summary>Chessmen as large as houses: a rook, a knight, and the red king, knocked over.</summary>
    static void GiantChess(Canvas c)
    {
        // The king is a piece of its own, drawn upright around x = 0, so that it can be turned as
        // a whole when it is put down.
        Piece p = Blank(c, seed: 5), king = new(-24, -2, 48, 100, seed: 2);
        // The rook.
        var post = new RoundBody((At: 0, Radius: 19), (10, 14), (44, 10), (50, 14), (64, 14)) { Axis = 50 };
        p.Blocks(post.Body, Ramp.Steel, brighter: .5f, wide: 12, high: 9);
        // The top of the rook spans x 36 to 64, so notches at 42 to 47 and 53 to 58 leave three
        // teeth of 6. They reach y 66, past the top at 64, so that no rim stays above them.
        foreach (int x in (int[])[42, 53]) p.Break(Box(x, 58, 5, 8));
        // The knight, on a base of three rings.
        var horse = Poly(-60, 20, -66, 50, -60, 76, -46, 89, -43, 99, -37, 90, -26, 83, -12, 62, -18, 54, -26, 58, -38, 64,
            -34, 48, -24, 34, -26, 20);
        // The mane is the horse's own outline shifted 5 to the left and clipped to its back. It
        // must come before the horse, which covers all but the strip that sticks out.
        p.Ribs(p.Add(horse.Moved(-5, 1).And(Box(-80, 26, 34, 70)), Cement), every: 4, lying: true);
        p.Add(horse.AsDrum(-42, 50), White.Brighter(.5f), relief: 2, bevel: 3);
        p.Recess(Ball(V(-33, 78), 2.6f, 2), Ramp.Deep);
        p.Recess(Ball(V(-18, 63), 1.5f), Ramp.Deep);
        p.Crack(V(-60, 60), V(-44, 34));
        // Goes from the top ring down, so that the wider, nearer rings overlap those above. The
        // top one reaches y 23 and hides the horse's cut edge at y 20.
        foreach (var (y, r) in ((int, int)[])[(18, 20), (11, 22), (4, 26)])
            p.AddSmooth(Pod(V(-43, y), r, 5, boxy: 3), White.Brighter(.5f), relief: 2);
        p.Streak(amount: .5f, Ramp.Soil);
        p.Put(c);
        // The red king, with his cross.
        king.Add(Box(-2, 70, 4, 16).Or(Box(-6, 78, 12, 4)), Yellow.Brighter(.5f));
        // The profile ends at y 72 while the cross starts at 70, so the body, drawn after it,
        // covers the foot of the cross.
        var body = new RoundBody((At: 0, Radius: 17), (8, 15), (16, 9), (46, 5), (54, 7), (66, 12), (72, 4));
        king.Mark(body.Body, Red);
        foreach (int y in (int[])[2, 12, 48]) king.AddSmooth(body.Part(y, y + 3, thicker: 3), Red.Brighter(.5f), relief: 2);
        // The turn is in radians: -1.6 is a little more than a right angle clockwise. The base
        // lands at x -14 and the top of the cross, 86 up, comes to about x 72, just inside the
        // canvas edge at 75.
        king.Weather().Put(c, V(-14, 15), turn: -1.6f);
        HeapSandAt(c, Ramp.Dust, -56, 30);
    }

    static void Piano(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The open lid and the strings; a plant grows out of them.
        p.Add(Poly(-24, 30, -12, 56, 16, 55, 40, 42, 40, 28), Ramp.Gunmetal.Brighter(.5f), relief: 0, bevel: 2);
        p.Recess(Poly(-18, 31, -10, 52, 15, 51, 36, 40, 36, 29), Brick.Darker(.5f), deep: 1);
        // The upper ends fall with x, from about y 41 at the left to 34 at the right, to follow
        // the narrowing lid.
        for (int x = -12; x < 34; x += 3) p.Wire(V(x - 3, 30), V(x + 1, 39 - x * .16f), Yellow, Tone.Lit);
        p.Bar(r: .9f, Yellow, 22, 28, 14, 53);
        // Rooted at y 30, just below the upper edge of the case, which is drawn later and hides
        // the foot.
        p.Plant(4, 30, size: 14, Ramp.Leaf);
        // Legs, one of them replaced by bricks; the case and its keys.
        p.Add(Poly(-30, 0, -32, 20, -25, 20, -27, 0).Or(Poly(-12, 4, -13, 20, -8, 20, -9, 4)), Ramp.Gunmetal.Brighter(.5f));
        // The pile ends at y 16, a little above the slanting underside of the case, so no gap
        // shows between them.
        p.Blocks(Box(24, 0, 14, 16), Brick);
        p.Add(Poly(-44, 19, -44, 24, -26, 24, -24, 33, 42, 28, 43, 15), Ramp.Gunmetal.Brighter(1), relief: 2, bevel: 2);
        p.Add(Box(-43, 21, 22, 5), White.Brighter(1.5f));
        for (int x = -41; x < -22; x += 3) p.Mark(Box(x, 23, 1, 3), Ramp.Rubber);
        p.Chip(amount: .45f, Board, Ramp.Gunmetal);
        p.PutInSand(c, 16);
    }

    /// <summary>A church's organ, with the only wall that is left around it.</summary>
    static void Organ(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The wall.
        p.Blocks(Poly(-62, 0, -62, 84, -50, 92, -44, 118, -10, 122, 20, 96, 40, 70, 50, 40, 62, 30, 62, 0), Brick, brighter: -.5f,
            wide: 10, high: 5);
        // Eleven pipes, each with its mouth.
        for (int i = -5; i <= 5; i++)
        {
            // Tops fall by 9 and mouths rise by 2 per step from the middle: pipe 0 has 138 and 54,
            // pipe 5 has 93 and 64. Pipe 3 is snapped off at 74, where the rule would give 111.
            float x = i * 9, top = i == 3 ? 74 : 138 - Math.Abs(i) * 9, mouth = 54 + Math.Abs(i) * 2;
            // Pipes 4 and 5, beyond the broken one, tip to the right by .1 and .2 radians; the
            // others stand straight.
            float lean = i > 3 ? (3 - i) * .1f : 0;
            // A cylinder joined to a cone that tapers to a foot at y 38. The pivot at y 40 lies
            // close to the foot, so a leaning pipe stays in its place.
            p.AddSmooth(Drum(x - 4, mouth - 4, 8, top - mouth + 4)
                .Or(Poly(x - 4, mouth - 4, x + 4, mouth - 4, x, 38).AsDrum(x, 4))
                .Turned(V(x, 40), lean), (i % 2 == 0 ? Ramp.SteelLight : Yellow).Brighter(.5f), relief: 2);
            // Needs the same pivot and lean as the pipe, or the mouth would slide off it.
            p.Recess(Dome(x, mouth, 2.6f, 5).Turned(V(x, 40), lean).Flat(), Ramp.Deep);
        }
        // The case with two doors, and the organist's place with its keys.
        p.Add(Box(-50, 82, 72, 4), Board.Brighter(.5f), relief: 2);
        p.Boards(Box(-48, 0, 96, 38), Board, brighter: 0, upright: true);
        // This rail spans y 36 to 42 and hides the pointed feet of the pipes, so it has to follow
        // them.
        p.Add(Chamfer(-53, 36, 106, 6, cut: 0, cutBelow: 3), Board.Brighter(1), relief: 4);
        foreach (int x in (int[])[-36, 36]) p.Recess(Arch(x, 8, half: 6, high: 22), Red.Darker(.5f));
        p.Hollow(Box(-21, 8, 42, 23));
        // The width shrinks with height: the keys at y 15 are 42 wide and fill the hollow, those
        // at y 22 are 33.6 wide and look further back.
        foreach (int y in (int[])[22, 15])
            p.Ribs(p.Add(Box(-30 + y * .6f, y, 60 - y * 1.2f, 4), White.Brighter(1.5f), relief: 2), every: 2);
        p.Bar(r: 3, Ramp.SteelLight, 26, 3, 60, 9);
        p.PutInSand(c, -44, 30);
    }

    static void Hoop(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Post, board with its painted square, and ring. The net is on the live sheet.
        p.Bar(r: 2.4f, Blue, -20, 0, -20, 52, -14, 66, 0, 72);
        p.AddSmooth(Drum(-25, 0, 10, 26), Red);
        p.Boards(Chamfer(-13, 58, 42, 29, cut: 7), White, brighter: 1);
        p.Coat(Box(0, 63, 17, 13).Less(Box(2, 65, 13, 9)), Red.Darker(.5f));
        p.Break(new Tiling(TileWide: 9, TileHigh: 5).Touching(Bite(V(28, 84), 7, 8, seed: 1)));
        // The live net hangs from y 62 between x 0 and 16, right under this ring; move them
        // together.
        p.AddSmooth(Capsule(V(-1, 63), V(17, 62), 1.3f), Ramp.Red.Brighter(1), relief: 2);
        // A ball that the sand has worn down.
        p.Masonry(p.AddSmooth(Ball(V(18, 4), 8, 6).Less(Ball(V(20, 11), 5, 3)), WoodRamps.MushroomCap),
            new(TileWide: 6, TileHigh: 5, Staggered: false));
        p.PutInSand(c, -14);
    }

    static void Gazebo(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The far posts and a bench.
        foreach (int x in (int[])[-28, 28]) p.Mark(Drum(x - 2, 6, 5, 48), Cement.Darker(.5f));
        p.Boards(Box(-26, 15, 50, 4).Or(Box(-26, 22, 50, 4)), Board, brighter: 0);
        // The near side: balusters, posts and arches.
        for (int x = -38; x < -14; x += 5)
            p.Mark(new RoundBody((At: 7, Radius: 1), (12, 2.2f), (21, 1)) { Axis = x }.Body, White.Brighter(.5f));
        p.Add(Box(-42, 21, 28, 3), White.Brighter(1));
        // Three posts reach y 50, behind the beam that starts at 42. The one at x 42 stops at 26,
        // below the hole that is broken out later.
        foreach (int x in (int[])[-42, -14, 14, 42])
            p.Ribs(p.AddSmooth(Drum(x - 3.5f, 6, 7, x == 42 ? 20 : 44), White.Brighter(.5f), relief: 2), every: 2);
        // The arches are centred between the posts and begin at y 41, one below the beam, so that
        // no sliver is left across the openings.
        p.Add(Box(-46, 42, 92, 14).Less(Dome(-28, 41, 11, 10)).Less(Dome(0, 41, 11, 10)).Less(Dome(28, 41, 11, 10)),
            White.Brighter(.5f), relief: 2);
        // The roof, with a hole that shows its ribs.
        var roof = new RoundBody((At: 57, Radius: 48), (62, 36), (74, 24), (80, 5), (87, 1));
        p.Masonry(p.Mark(roof.Body, Patina.Brighter(.5f)), new(TileWide: 9, TileHigh: 60, Radius: 48, Staggered: false));
        p.Add(Drum(-51, 54, 102, 4), White.Brighter(1), relief: 4);
        // Must follow the beam, roof and eaves, which it cuts, and precede the rusty rib, which
        // has to remain visible in the gap.
        p.Break(Bite(V(46, 54), 20, 22, seed: 4));
        p.Bar(r: .8f, Rusty, 24, 70, 38, 64, 45, 54);
        // The floor.
        p.Blocks(Box(-50, 0, 100, 7), Cement, brighter: .5f, wide: 16, high: 8);
        p.Rubble(30, 54, size: 8, White.Brighter(.5f), y: 3);
        HouseKit.Vines(p, -50, 56, wide: 20, longest: 34);
        p.PutInSand(c, -34);
    }

    /// <summary>The bent trunk of the wind chimes. Their pipes swing, and so belong to the live sheet.</summary>
    static void WindChimes(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The bent trunk and the disc that hangs from it; below, a mallet and stones.
        p.AddSmooth(Horn(V(-28, -2), V(-42, 104), V(16, 92), 5.4f, 1.6f), WoodRamps.Rind.Brighter(.5f));
        p.Bar(r: 1.4f, WoodRamps.Rind, -28, 48, -18, 56, -15, 64);
        p.Cord(DesertRamps.Bone, -8, 75, 11, 91, 30, 75);
        // Covers the ends of the cord at y 75. It spans x -12 to 34, and the live pipes hang from
        // it at x -7 to 29, y 73.
        p.AddSmooth(Pod(V(11, 74), 23, 2.4f, boxy: 2), Red.Brighter(.5f));
        p.Ribs(p.Add(Box(-34, 30, 10, 7), Red.Brighter(.5f)), every: 2, lying: true);
        p.AddSmooth(Capsule(V(10, 2), V(32, 4), 2), Ramp.Copper.Brighter(.5f));
        p.Rubble(-32, -8, size: 8, Ramp.Rock);
        p.PutInSand(c, 14);
    }

    /// <summary>A television, a game console and a pad, as large as houses. A game is still on.</summary>
    static void GameConsole(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The television.
        p.Bar(r: 1.2f, Ramp.SteelLight, -142, 110, -116, 96, -84, 110);
        p.Boards(Chamfer(-168, 12, 112, 86, cut: 5, cutBelow: 3), Board, brighter: 0);
        p.Add(Chamfer(-163, 18, 102, 75, cut: 4, cutBelow: 4), Cement.Brighter(.5f));
        p.Hollow(Pod(V(-122, 56), 37, 32, boxy: 5).Flat());
        foreach (int y in (int[])[80, 64]) p.PivotPin(V(-72, y), 5.5f);
        p.Vent(-79, 25, 14, 27);
        p.Cable(V(-56, 44), V(-36, 34), sag: 16);
        // The console: cartridge, case and two buttons.
        p.Ribs(p.Add(Chamfer(-14, 46, 70, 46, cut: 4), Yellow.Brighter(.5f), relief: 2, bevel: 2), every: 30, lying: true);
        // The callback draws what is inside the recess. The mountains run from x -8 to 50, one
        // past the recess on both sides, so that they meet its edges.
        p.Recess(Box(-7, 60, 56, 26), Blue.Brighter(.5f), deep: 1, () =>
        {
            p.Add(Poly(-8, 60, 8, 76, 18, 67, 28, 78, 50, 60), Patina.Brighter(1));
            p.Stencil("9999", 6, 61, size: 2, White.Brighter(1));
        });
        // Drawn after the cartridge, whose lowest 8 units it hides, so that the cartridge looks
        // plugged in. It also covers the end of the television's cable at x -36.
        p.Add(Poly(-38, 12, -38, 40, -28, 54, 70, 54, 80, 40, 80, 12), White.Brighter(.5f), relief: 3, bevel: 3);
        p.Add(Box(-38, 12, 118, 14), Ramp.Steel);
        p.Vent(40, 32, 30, 15);
        foreach (int x in (int[])[-26, -2])
            p.Add(Chamfer(x, 33, 19, 10, cut: 2, cutBelow: 2), (x < -9 ? Red : Blue).Brighter(.5f), relief: 3, bevel: 2);
        p.Crack(V(26, 54), V(34, 26));
        // The pad on its cable.
        p.Cable(V(64, 20), V(126, 58), sag: -26);
        // Turns the pad's parts by the same angle around one point, so they can be written as if
        // the pad lay level and still fit together.
        Form Tilted(Form part) => part.Turned(V(130, 32), .2f);
        p.Add(Tilted(Pod(V(130, 36), 42, 19, boxy: 5).Flat()), White.Brighter(.5f), relief: 3, bevel: 3);
        p.Recess(Tilted(Pod(V(130, 36), 37, 14, boxy: 6).Flat()), Ramp.Steel);
        p.Add(Tilted(Box(99, 33, 20, 7).Or(Box(105.5f, 26, 7, 20))), Ramp.Rubber.Brighter(1), relief: 2);
        foreach (int x in (int[])[143, 157]) p.AddSmooth(Tilted(Ball(V(x, 35), 5.4f)), Red.Brighter(.5f), relief: 2);
        p.Rubble(140, 170, size: 12, Cement.Brighter(.5f), y: 12);
        // The slab on which all stand.
        p.Blocks(Box(-174, 0, 348, 13), Cement, brighter: .5f, wide: 34, high: 14);
        p.PutInSand(c, -130, 20, 130);
    }

    /// <summary>The game on the television: a net, two bats, and a ball that goes to and fro.</summary>
    static void Tennis(Canvas c, int frame)
    {
        // The step runs 0 to 4 and back to 1 over eight frames, so the loop closes without a jump.
        // The way back is 6 higher: frame 3 gives y 59, frame 5 gives 65.
        int step = frame <= 4 ? frame : 8 - frame, y = 44 + step * 5 + (frame > 4 ? 6 : 0);
        for (int dash = 30; dash < 84; dash += 6) c.Paint(Box(-123, dash, 2, 3), Ramp.Green.Darker(1), Relief.None);
        // The bats rise 2 per step and meet the ball. At step 0 the left one covers y 38 to 52 and
        // the ball 44 to 48; at step 4 the right one covers 58 to 72 and the ball 64 to 68.
        c.Paint(Box(-151, 38 + step * 2, 3, 14).Or(Box(-96, 50 + step * 2, 3, 14)), Ramp.Green, Relief.None);
        // Twelve per step takes the ball from x -148, the left bat's inner edge, to -100, where
        // its right side touches the other bat at -96. Changing the ball's size or stride breaks
        // that contact.
        c.Paint(Box(-148 + step * 12, y, 4, 4), Ramp.Green.Brighter(2), Relief.None);
    }
}
