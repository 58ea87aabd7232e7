/*
 * Draws worn-out fairground buildings, with a painter method for the still sheet of a building
 * and, for some, a small live sheet that takes a frame number. A painter gathers its forms on a
 * Piece, lays damage and dirt over them, puts the piece on the canvas and only then buries its
 * foot in dust, because Bury works on the canvas and not on the piece. Within a piece the order of
 * calls is the order of layers, so coats, breaks and recesses act on what is already there. Gores
 * stripes the roofs of both the circus and the carousel, and Horse serves the carousel alone.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A circus, a carousel and other places for a Sunday.</summary>
static class Fairground
{
    /// <summary>
    /// A live sheet shares its name and coordinates with a still one, so a part moved in a painter
    /// must be moved here too. The flag at (-29, 123) belongs to the mast that ends at (-30, 125),
    /// and the lamps at height 76 sit on the carousel's rim, which spans 71 to 82.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("circus", 196, 128, Circus),
        Live("circus", left: -34, low: 108, wide: 34, high: 20,
            (c, f) => Stir.Flag(c, f, V(-29, 123), wide: 24, high: 8, Ramp.Hazard, seed: 2)),
        Still("carousel", 150, 118, Carousel),
        Live("carousel", left: -70, low: 70, wide: 140, high: 10, (c, f) =>
        {
            // Lamps that run around the roof's rim. Two have burnt out.
            for (int i = 0; i < 15; i++)
                if ((i + f) % 4 < 2 && i % 7 != 3) c.Light(V(-63 + i * 9, 76), radius: 1.3f, Ramp.Amber, lightScale: .3f);
        }),
        Still("fountain", 140, 84, Fountain),
        Still("rocketpark", 80, 180, SlideRocket),
        Still("greenhouse", 190, 82, Greenhouse),
        Live("greenhouse", left: -88, low: 14, wide: 176, high: 34, (c, f) =>
        {
            // Fireflies.
            for (int i = 0; i < 7; i++)
                c.Light(V(-72 + i * 24 + Stir.Sway(f, i * .3f) * 3, 24 + i % 3 * 7 + Stir.Sway(f, i * .2f) * 2),
                    radius: 1, Ramp.Green, lightScale: .3f);
        }),
    ];

    /// <summary>Paints red stripes that spread from a tent's peak.</summary>
    static void Gores(Piece p, Form cloth, Vector2 peak)
    {
        // The angle of a cell, seen from the peak, is cut into steps, and the even steps turn red.
        // With the peak at (0, 114), cell (10, 94) gives 1.67, floor 1, and stays white, while
        // (-10, 94) gives -1.67, floor -2, and turns red. Floor matters here: a plain cast would
        // round both sides toward 0 and make the middle stripe twice as wide. The peak must lie
        // above the cloth, so that the height difference stays positive.
        foreach (var (x, y) in Piece.Cells(cloth))
            if (((int)MathF.Floor(MathF.Atan2(x - peak.X, (peak.Y - y) * 1.6f) * 5.5f) & 1) == 0)
                p.Coat(Box(x, y, 1, 1), Red.Darker(.5f));
    }

    /// <summary>Paints a circus tent, of whose two masts one has given way.</summary>
    static void Circus(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Masts, ropes and the side wall with its entrance.
        p.Add(Rod(V(-30, 90), V(-30, 125), 1.2f).Or(Rod(V(38, 56), V(58, 96), 1.2f)), Board.Brighter(.5f));
        foreach (int side in (int[])[-1, 1]) p.Wire(V(side * 78, 40), V(side * 96, 0), Board, tone: 1.5f);
        // The sine makes folds about 16 apart, and the square term falls away toward both ends, so
        // that the wall looks round.
        p.Add(Poly(-80, 0, -78, 44, 76, 36, 82, 0).Carved(q => MathF.Sin(q.X * .4f) * .9f - q.X * q.X / 260), White);
        // Stripes 10 wide in steps of 20 leave red and white equally broad. They come before the
        // entrance, which therefore stays dark.
        for (int x = -80; x < 80; x += 20) p.Coat(Box(x, 0, 10, 44), Red.Darker(.5f), onlyOn: White);
        p.Recess(Poly(-46, 0, -40, 18, -30, 40, -20, 18, -14, 0), Ramp.Deep.Darker(.5f), deep: 3);
        // The roof: high over the left mast, sunk over the right one.
        var top = Poly(-86, 42, -62, 60, -42, 84, -30, 108, -18, 84, 4, 66, 26, 64, 46, 76, 56, 54, 84, 34, 30, 36, -20, 42);
        // The first term slopes away on both sides of the left mast at x = -30. The second adds a
        // smaller ridge at 46, and it starts at 26 because there it is -10 + 10 = 0, so the two
        // surfaces meet without a step.
        p.Add(top.Carved(q => -MathF.Abs(q.X + 30) * .3f + (q.X > 26 ? -MathF.Abs(q.X - 46) * .5f + 10 : 0) - q.Y * .25f),
            White.Brighter(.5f), relief: 5);
        // The peak is set 8 above the roof's own tip at 108, so the stripes already have some
        // width where the cloth begins.
        Gores(p, top, V(-30, 116));
        p.Recess(Poly(14, 60, 22, 44, 28, 50, 40, 42, 34, 60, 26, 56), Ramp.Deep.Darker(.5f));
        // Scallops along the eaves, and a star.
        for (int x = -82; x < 82; x += 9)
            if (Noise.Roll(x, 2) > .14f)
                p.Add(Ball(V(x, 42 - Math.Max(0, x + 20) * .08f), 4.6f, 6)
                    .And(Box(-90, 20, 180, 22 - Math.Max(0, x + 20) * .08f)).Flat(), Blue.Brighter(.5f), relief: 2);
        p.Add(Ball(V(-30, 50), 11, 8).Flat(), Yellow.Brighter(.5f), relief: 3);
        // The five points are joined every second one, so the lines cross to form the star.
        p.Coat(Poly(-30, 56, -26, 44, -36, 51, -24, 51, -34, 44), Red);
        p.Streak(amount: .4f, Ramp.Soil);
        p.Dust(amount: .2f, Ramp.Dust, splash: 12);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -98, Crest: -74, Right: -44, High: 9), (0, 60, 98, 13));
    }

    /// <summary>
    /// Here x and y mark the middle of the body, and the lowest hoof ends 13 below y.
    /// </summary>
    static void Horse(Piece p, float x, float y, Ramp saddle)
    {
        Form Part(float ax, float ay, float bx, float by, float ra, float rb) =>
            Capsule(V(x + ax, y + ay), V(x + bx, y + by), ra, rb);
        // Tail and mane; the horse with its neck, head and bent legs; saddle and eye.
        p.Mark(Part(-9, 2, -14, -6, 1.6f, 2).Or(Part(5, 6, 7, 13, 2.4f, 2)), Yellow);
        // Neighbouring parts share a joint, as neck and head do at (9, 11), so a joint has to be
        // moved in both.
        var horse = Union(Part(-6, 0, 5, 0, 4.4f, 4.6f), Part(6, 2, 9, 11, 3.2f, 2.4f), Part(9, 11, 14, 7, 2.6f, 1.6f),
            Part(7, -2, 13, -4, 1.8f, 1.2f), Part(13, -4, 11, -10, 1.2f, 1), Part(-7, -2, -8, -8, 2.4f, 1.3f),
            Part(-8, -8, -12, -12, 1.2f, 1));
        p.AddSmooth(horse, White.Brighter(1));
        p.Add(Chamfer(x - 4, y - 1, 7, 6, cut: 0, cutBelow: 2), saddle.Brighter(.5f));
        p.Dot(x + 10, y + 11, Ramp.Rubber, Tone.Shadow);
    }

    static void Carousel(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The middle, and the poles with their horses. The last pole, with a 0 for its horse, has broken off halfway.
        p.Ribs(p.Add(Drum(-12, 8, 24, 66), Blue.Darker(.5f)), every: 6);
        foreach (var (x, y) in ((int, int)[])[(-48, 32), (-14, 40), (22, 30), (54, 0)])
        {
            // Whole poles run from 10 to 72 and the broken one from 44 to 72, so both kinds end
            // just behind the rim, which starts at 71.
            p.Ribs(p.AddSmooth(Box(x - 1, y == 0 ? 44 : 10, 2, y == 0 ? 28 : 62), Yellow.Brighter(.5f)), every: 3, lying: true);
            if (y > 0) Horse(p, x, y, x == -14 ? Red : Blue);
        }
        // The roof, of which a piece is missing.
        var top = p.Add(Poly(-68, 82, -26, 94, 0, 111, 26, 94, 68, 82).Carved(q => -q.X * q.X / 150 - q.Y * .3f),
            White.Brighter(.5f));
        Gores(p, top, V(0, 114));
        // Breaking comes after the stripes, so cloth and stripes go together. The rusty wire is
        // added afterwards and follows the lost edge across the gap.
        p.Break(Poly(28, 96, 34, 86, 44, 88, 50, 82, 70, 82, 70, 96));
        p.Wire(V(26, 93), V(66, 83), Rusty, tone: 1.5f);
        p.Add(Ball(V(0, 113), 3.4f), Yellow.Brighter(.5f));
        // The rim, the floor, and a horse that has fallen down.
        for (int x = -63; x < 68; x += 9) p.Add(Ball(V(x, 71), 4.6f).Flat(), Red, relief: 2);
        // Radius is half the drum's width here and for the floor, and has to change with it. Tiles
        // 40 high on a drum of 11 leave a single row.
        p.Masonry(p.Add(Drum(-70, 71, 140, 11), Yellow.Brighter(.5f)),
            new(TileWide: 18, TileHigh: 40, Radius: 70, Staggered: false));
        p.Panel(p.Add(Drum(-68, 0, 136, 9), Red), new(TileWide: 22, TileHigh: 40, Radius: 68, Staggered: false));
        p.Add(Drum(-71, 8, 142, 3), Board.Brighter(1), relief: 2);
        Horse(p, 52, 17, Red);
        Age(p, Red, Yellow, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -75, Crest: -54, Right: -10, High: 9), (30, 60, 75, 11));
    }

    static void Fountain(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The stem, two bowls, and a fish on top.
        p.Mark(new RoundBody((At: 16, Radius: 12), (24, 6), (32, 9), (42, 5), (56, 4), (62, 3)).Body, White);
        foreach (var (y, r) in ((int, int)[])[(47, 34), (66, 17)])
        {
            // The box keeps only the lower half of the ball. It is 80 wide and 14 deep, so r may
            // not pass 40 without the bowl being clipped; the larger one, 34, needs a depth of
            // 10.2.
            var bowl = p.AddSmooth(Ball(V(0, y), r, r * .3f).And(Box(-40, y - 14, 80, 14)), White.Brighter(.5f), relief: 4);
            p.Masonry(bowl, new(TileWide: 7, TileHigh: 40, Radius: r, Staggered: false));
            p.AddSmooth(Drum(-r - 1, y - 1, 2 * r + 2, 3), White.Brighter(.5f), relief: 2);
        }
        p.AddSmooth(Horn(V(2, 80), V(9, 70), V(-3, 68), 3.4f, 1.4f).Or(Poly(-2, 69, -9, 73, -8, 66)), Patina.Brighter(.5f));
        p.Break(Bite(V(31, 46), 13, 10, seed: 2));
        // The basin, broken on the right.
        p.Masonry(p.Add(Drum(-62, 0, 124, 17), Cement.Brighter(.5f), relief: 0),
            new(TileWide: 20, TileHigh: 30, Radius: 62, Staggered: false));
        for (int x = -48; x < 50; x += 19) p.Recess(Chamfer(x - 5, 5, 11, 8, cut: 2, cutBelow: 2), Blue.Brighter(.5f), deep: 1);
        p.Add(Drum(-65, 16, 130, 4), White.Brighter(.5f), relief: 3);
        // This follows the lip, so that wall and lip lose the same piece.
        p.Break(Bite(V(38, 21), 12, 11, seed: 5));
        p.Rubble(30, 62, size: 8, White);
        // The vines start at 48, on the lower bowl's lip, which spans 46 to 49.
        HouseKit.Vines(p, -32, 48, wide: 14, longest: 20);
        p.Streak(amount: .6f, Patina);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -70, Crest: -50, Right: 0, High: 9));
    }

    static void SlideRocket(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The pairs give a height and the hull's radius there. Bands and nose are cut from this
        // same body with Part, so they follow a changed outline by themselves.
        var hull = new RoundBody((At: 26, Radius: 13), (70, 20), (120, 18), (152, 9), (170, 1));
        // Aerial, fins and ladder.
        p.Mark(Box(-.5f, 168, 1, 12), Ramp.SteelLight.Brighter(1));
        // The fins reach inward to 14 and 10, less than the hull's radius at those heights, so the
        // hull drawn later hides their roots.
        foreach (int side in (int[])[-1, 1])
            p.Add(Poly(side * 14, 72, side * 33, 40, side * 35, 0, side * 29, 0, side * 24, 26, side * 10, 34), Red, relief: 0,
                bevel: 2);
        p.Ladder(-3, 0, tall: 28, Yellow);
        // The hull, its porthole and its door.
        p.Panel(p.AddSmooth(hull.Body, White.Brighter(.5f), relief: 2), new(TileWide: 18, TileHigh: 24, Radius: 21));
        p.Coat(hull.Part(136, 170), Red.Darker(.5f));
        // The top band covers 134 to 137 and so hides the seam where the red nose starts at 136.
        foreach (int y in (int[])[26, 84, 134]) p.AddSmooth(hull.Part(y, y + 3, thicker: 1), Yellow.Brighter(.5f), relief: 2);
        p.AddSmooth(Ring(V(-2, 112), 9, 5), Yellow.Brighter(.5f), relief: 2);
        p.Window(Ball(V(-2, 112), 5).Flat(), Ramp.Glass, paneWidth: 20);
        // The door's sill is at 52, where the slide begins; move them together.
        p.Recess(Chamfer(-9, 52, 15, 24, cut: 5), Ramp.Deep.Darker(.5f), deep: 3);
        // The slide.
        p.AddSmooth(Horn(V(0, 52), V(14, 6), V(36, 4), 3.4f, 3), Blue.Brighter(.5f), relief: 3);
        Age(p, White, Red, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -40, Crest: -26, Right: 10, High: 7));
    }

    /// <summary>A greenhouse without much of its glass, full of plants.</summary>
    static void Greenhouse(Canvas c)
    {
        // Plants and glass get a piece of their own, which is put first, so that the frame, wall
        // and door lie in front.
        Piece plants = Blank(c, seed: 1), p = Blank(c, seed: 4);
        // The outline: a long house with a dome in its middle.
        var house = Pod(V(0, 10), 88, 44, boxy: 3.4f).Or(Ball(V(0, 44), 32, 31)).And(Box(-90, 10, 180, 70)).Flat();
        var panes = new Tiling(TileWide: 12, TileHigh: 14, Staggered: false);
        // The bite is widened to whole panes, so the gap ends along the frame's bars. Glass, bars
        // and rim all leave out this same hole.
        var hole = panes.Touching(Bite(V(44, 54), 24, 14, seed: 3));
        plants.Mark(house.Less(hole), Ramp.Shine.Darker(1));
        // Plants, some as high as the dome.
        for (int i = 0; i < 16; i++)
        {
            // Plants 11 and 12 reach 62 and 44 and stand near the gap in the glass; the others
            // take their height from noise.
            var crown = V(-72 + i * 9.6f, i is 11 or 12 ? 44 + i % 2 * 18 : 16 + Noise.Roll(i, 2) * 20);
            plants.Wire(V(crown.X - 2, 10), crown, Board, tone: 1.5f);
            for (int leaf = 0; leaf < 5; leaf++)
                plants.AddSmooth(Ball(crown + V(6, 0), 6.5f, 2.2f).Turned(crown, leaf * .9f - .3f),
                    i % 3 == 0 ? Khaki : Ramp.Leaf);
        }
        plants.Put(c);
        // The frame between the panes, and its rim.
        foreach (var (x, y) in Piece.Cells(house.Less(hole)))
            if (panes.PlateAt(x, y) != panes.PlateAt(x + 1, y) || panes.PlateAt(x, y) != panes.PlateAt(x, y - 1))
                p.Dot(x, y, White.NoOutline, Tone.Lit);
        // Taking away the copies moved down, left and right leaves a rim 2 wide on top and sides.
        // There is none along the bottom, where the brick wall goes.
        p.Add(house.Less(house.Moved(0, -2).And(house.Moved(2, 0)).And(house.Moved(-2, 0))).Less(hole), White.Brighter(.5f));
        p.Add(Drum(-6, 74, 12, 4).Or(Poly(-3, 78, 0, 82, 3, 78)), Patina.Brighter(.5f));
        // Wall and door.
        p.Masonry(p.Add(Box(-90, 0, 180, 11), Brick.Brighter(.5f)), new(TileWide: 8, TileHigh: 4));
        // The frame is 26 by 38 and the opening 20 by 35, which leaves a border of 3 at the sides
        // and top.
        p.Add(Chamfer(-13, 0, 26, 38, cut: 8), White.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-10, 0, 20, 35, cut: 7), Ramp.Leaf.Darker(1.5f), deep: 3);
        Age(p, White);
        p.Put(c, relief: 0);
        Piece.Bury(c, Ramp.Dust, (Left: -95, Crest: -70, Right: -20, High: 9));
    }
}
