/*
 * Draws three weathered wooden props, a hut, a treehouse and a scarecrow, and lists them as sheets
 * with small animated overlays for two of them. Each painter fills one or more pieces and puts
 * them on the canvas from back to front, so a later piece hides the joints of an earlier one. Sand
 * is heaped up after the pieces are down, because it has to cover their feet. Coordinates count x
 * from the middle of the picture and y upwards from the ground.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the last people built for themselves out of boards.</summary>
static class Homesteads
{
    /// <summary>
    /// A live sheet shares the name and the coordinates of its still one, so its rectangle must
    /// hold whatever moves: the lantern's spans x 36 to 54 and y 50 to 80.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("hut", 110, 76, Hut),
        Still("treehouse", 110, 124, Treehouse),
        Live("treehouse", left: 36, low: 50, wide: 18, high: 30, (c, f) =>
        {
            var lantern = V(45 + Stir.Sway(f) * 1.5f, 64);
            // The upper end stays fixed at the underside of the arm that Treehouse draws at y 77;
            // move both together.
            c.Line(V(45, 77), lantern, Wire, Tone.Base);
            c.ToneRows(lantern + V(-2, 2), Ramp.Steel, ".33.", "3222");
            c.Light(lantern, radius: 2.4f, Ramp.Amber, lightScale: .9f);
        }),
        Still("scarecrow", 62, 78, Scarecrow),
        Live("scarecrow", left: 14, low: 48, wide: 16, high: 14, (c, f) => Stir.Bird(c, V(22, 52), f)),
    ];

    static void Hut(Canvas c)
    {
        // Behind the boards: the chimney, the dark inside, and rafters without a roof.
        Piece frame = new(-55, 0, 110, 76, seed: 2), wall = new(-55, 0, 110, 76, seed: 3), roof = new(-55, 0, 110, 76, seed: 6);
        frame.Masonry(frame.Add(Poly(-50, 0, -49, 28, -43, 38, -42, 72, -31, 72, -31, 0), Ramp.Rock),
            new(TileWide: 7, TileHigh: 4));
        frame.Break(Bite(V(-31, 73), 6, 6, seed: 2));
        frame.Mark(Poly(-30, 0, -30, 56, 8, 52, 22, 40, 38, 36, 38, 0), Ramp.Deep.Darker(.5f));
        frame.AddSmooth(Rod(V(-10, 60), V(34, 55), 1.5f), Board);
        // The feet at y 35 vanish behind the wall, which is put down later and reaches up to 39.
        // The tops show through the tear in the roof.
        foreach (var (x, top) in ((int, int)[])[(8, 60), (18, 59), (28, 60), (39, 47)])
            frame.AddSmooth(Rod(V(x + 6, 35), V(x, top), 1.2f), Board.Brighter(.5f));
        frame.Put(c);

        // The boarded wall with door and window.
        var boards = new Tiling(TileWide: 26, TileHigh: 5);
        wall.Planks(wall.Add(Box(-36, 4, 76, 35), Board.Brighter(.5f)), boards);
        // The narrow strip only picks the boards to lose. Using the tiling of the planks makes the
        // gap follow their seams.
        wall.Break(boards.Touching(Box(33, 22, 2, 14)));
        wall.Masonry(wall.Add(Box(-38, 0, 80, 6), Ramp.Rock.Darker(.5f)), new(TileWide: 9, TileHigh: 6));
        foreach (int x in (int[])[-37, 37]) wall.Add(Box(x, 6, 4, 33), Board.Brighter(.5f), relief: 2);
        wall.Add(Box(-4, 4, 20, 28), Board.Brighter(1), relief: 2);
        wall.Recess(Box(-2, 4, 16, 26), Ramp.Deep.Darker(1), deep: 3);
        // The door stands ajar: it covers x -2 to 8 of an opening that runs to 14, and its free
        // edge hangs lower than its hinge side. Tiles 50 high leave no cross seams.
        wall.Planks(wall.Add(Poly(-2, 4, -2, 29, 6, 26, 8, 2), Red, relief: 2), new(TileWide: 3, TileHigh: 50, Staggered: false));
        wall.Window(Box(-27, 16, 15, 12), Ramp.Glass, paneWidth: 7,
            () => wall.Mark(Bite(V(-15, 22), 5, 6), Ramp.Rubber.Darker(1)));
        wall.Add(Rod(V(-31, 16), V(-9, 22), 1.6f).Flat(), Board.Brighter(1), relief: 2);
        wall.Dust(amount: .2f, Ramp.Dust, splash: 8);
        wall.Put(c, slant: .07f);

        // A roof of tin with one red sheet, torn open on the right.
        var tin = roof.Add(Poly(-44, 36, -33, 63, -6, 60, 32, 61, 50, 33, 4, 34), Khaki);
        roof.Masonry(tin, new(TileWide: 12, TileHigh: 16));
        // The one-pixel box picks a single sheet. The tile size must equal that of the masonry
        // above, or the red would straddle seams.
        roof.Coat(new Tiling(TileWide: 12, TileHigh: 16).Touching(Box(-20, 40, 1, 1)), Red.Darker(.5f));
        roof.Ribs(tin, every: 4);
        roof.AddSmooth(Rod(V(-35, 63), V(-6, 60), 1.6f).Or(Rod(V(-6, 60), V(12, 60), 1.6f)), Ramp.Steel.Brighter(.5f), relief: 2);
        // Comes after the ridge so as to tear that too: at y 60 the tear starts near x 5, while
        // the ridge runs on to 12.
        roof.Break(Poly(4, 66, 7, 52, 12, 54, 14, 44, 23, 46, 24, 38, 33, 40, 36, 30, 56, 30, 56, 66), Rusty);
        roof.Chip(amount: .4f, Ramp.Copper, Khaki);
        roof.Streak(amount: .4f, Ramp.Copper);
        roof.Put(c, relief: 5);

        // The sheet that came off leans against the wall.
        var sheet = new Piece(-8, 0, 16, 30, seed: 1);
        sheet.Ribs(sheet.Add(Poly(-6, 0, -6, 26, 1, 27, 6, 22, 6, 0), Khaki.Brighter(.5f)), every: 4);
        sheet.Chip(amount: .7f, Ramp.Copper, Khaki);
        sheet.Put(c, V(47, -1), turn: .35f);
        // The two heaps leave x -4 to 14 free, which keeps the doorway clear.
        Piece.Bury(c, Ramp.Dust, (Left: -55, Crest: -30, Right: -4, High: 8), (14, 34, 55, 5));
        TuftsAt(c, seed: 2, -48, 22);
    }

    static void Treehouse(Canvas c)
    {
        // The tree that carries the house.
        var tree = new TreeBrush(c, WoodRamps.Rind, seed: 5) { TwigLength = 13 };
        // The side bough goes first, since its thick end at y 44 lies within the trunk, which then
        // covers the joint.
        tree.Bough(tree.Bark(bare: 60), seamless: 0, (X: -4, Y: 44, Radius: 7), (-28, 66, 5.4f), (-35, 92, 3.4f),
            (-33, 110, 1.4f));
        tree.Bough(tree.Bark(bare: 104), seamless: 0, (0, -6, 15), (-2, 24, 10), (3, 56, 9), (10, 92, 6), (22, 104, 3.4f),
            (36, 111, 1.4f));
        tree.Roots(11);
        // Struts, the house on its platform, and its roof.
        Piece p = Blank(c, seed: 3), roof = Blank(c, seed: 6);
        foreach (int side in (int[])[-1, 1]) p.Add(Rod(V(side * 6, 32), V(side * 30, 54), 1.6f), Board.Brighter(.5f), relief: 2);
        p.Planks(p.Add(Poly(-26, 57, -27, 86, -5, 103, 19, 86, 18, 57), Board.Brighter(.5f), relief: 3),
            new(TileWide: 60, TileHigh: 5));
        // The upper strip crosses the places of door and window, so the paint has to go on before
        // them.
        p.Coat(Box(-27, 75, 46, 5).Or(Box(-27, 60, 18, 5)), Blue, onlyOn: Board);
        p.Recess(Chamfer(0, 57, 13, 23, cut: 4), Ramp.Deep.Darker(.5f), deep: 3,
            () => p.Ribs(p.Add(Poly(7, 80, 14, 80, 14, 57, 11, 66), Red), every: 3));
        p.Window(Ball(V(-14, 73), 5).Flat(), Ramp.Glass, paneWidth: 4);
        p.Planks(p.Add(Box(-36, 53, 76, 4), Board.Brighter(1), relief: 4), new(TileWide: 9, TileHigh: 9));
        p.Railing(V(20, 57), V(38, 57), Board, tall: 9);
        // The post from whose arm the lantern hangs.
        p.Add(Box(38, 57, 2, 22).Or(Box(38, 77, 9, 2)), Board.Brighter(.5f));
        p.Ladder(22, 12, tall: 42, Yellow);
        p.Put(c, relief: 4);
        // The underside climbs from 80 at the eaves to 102, just below the gable's peak at 103, so
        // no gap shows.
        roof.Masonry(roof.Add(Poly(-35, 80, -36, 86, -5, 110, 27, 86, 26, 80, -5, 102), Red.Brighter(.5f)),
            new(TileWide: 6, TileHigh: 4));
        roof.Chip(amount: .4f, Rusty, Red);
        roof.Put(c, relief: 4);
        Piece.Bury(c, Ramp.Dust);
    }

    /// <summary>A sack with a stitched grin, in a patched coat and a felt hat.</summary>
    static void Scarecrow(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The cross that carries him, with straw in his sleeves.
        p.Add(Rod(V(0, -2), V(0, 56), 1.6f).Or(Rod(V(-28, 47), V(28, 49), 1.3f)), Board.Brighter(.5f));
        // Seven straws fan out from each root, with ends 1.5 pixels apart in x and tones from 1.5
        // to 3.5. In the left sleeve, i = 3 runs from (-18, 46) to (-23.5, 46). The coat, added
        // later, hides the sleeves' roots.
        foreach (var (root, way) in ((Vector2, Vector2)[])[(V(-21, 46), V(-7, -5)), (V(21, 47), V(7, -5)), (V(0, 24), V(0, -11))])
            for (int i = -3; i <= 3; i++)
                p.Wire(root + V(i, 0), root + way + V(i * 1.5f, i % 2 * 2 - i * way.X / 7), Yellow, 2.5f + i % 2);
        // Coat with patches and a belt.
        var coat = Poly(-22, 49, -6, 53, 6, 53, 21, 51, 22, 41, 17, 44, 14, 40, 8, 43, 13, 20, 8, 24, 5, 17, 1, 26, -4, 19,
            -7, 24, -12, 19, -8, 42, -14, 38, -17, 42, -21, 38);
        // The folds grow from nothing at the shoulders, y 53, to full depth at y 19. The square
        // term rounds the body, dropping 6.3 at x = 21.
        p.Add(coat.Carved(q => MathF.Sin(q.X * .7f) * (53 - q.Y) / 34 - q.X * q.X / 70), Blue.Brighter(.5f), relief: 2);
        p.Add(Box(2, 27, 6, 6), Red.Brighter(.5f), relief: 0);
        p.Add(Box(-17, 44, 5, 4), Yellow, relief: 0);
        p.AddSmooth(Box(-9, 35, 18, 2), Yellow);
        // The sack with scarf, eyes and grin, and the hat.
        p.AddSmooth(Pod(V(1, 60), 8, 8, boxy: 2.4f), WallRamps.Sacking.Brighter(1), relief: 2);
        p.Add(Poly(-6, 54, 8, 54, 5, 50, 9, 42, 4, 44, 1, 50, -5, 50), Red.Brighter(.5f), relief: 2);
        foreach (var (x, r) in ((float, float)[])[(-2, 1.7f), (5, 2.2f)]) p.Mark(Ball(V(x, 61), r).Flat(), Ramp.Rubber);
        // Stitches more than 2 from x = 1 sit a pixel higher, which turns up the corners. Odd ones
        // are 2 high; x & 1 gives 1 for -3 as well, where x % 2 would give -1 and a height of 0.
        for (int x = -3; x <= 5; x++) p.Mark(Box(x, 56 + (Math.Abs(x - 1) > 2 ? 1 : 0), 1, 1 + (x & 1)), Board.Darker(1.5f));
        p.Add(Poly(-7, 66, -4, 75, -9, 73, -3, 78, 4, 76, 8, 66).AsDrum(0, 8), Ramp.Bark);
        p.Coat(Box(-8, 67, 17, 2), Red.Brighter(.5f));
        p.Add(Poly(-14, 62, -8, 67, 9, 67, 15, 68, 11, 64, -6, 64), Ramp.Bark.Brighter(.5f), relief: 2);
        p.Put(c, slant: -.03f);
        Piece.Bury(c, Ramp.Dust, (Left: -18, Crest: -2, Right: 16, High: 5));
        TuftsAt(c, seed: 4, -20, 18);
    }
}
