/*
 * Paints the fixed pictures of four tall structures and, as separate small sheets, the lights and
 * water that move on them. Each painter gathers forms in a Piece, ages it, puts it on the canvas
 * and only then buries the foot, because the dust has to lie over what stands there. Later forms
 * cover earlier ones, so the calls run from back to front. Painters and moving parts share no
 * variables, only coordinates, with x counted from the middle and y from the ground; whoever
 * shifts a lamp or tank must shift its moving part too.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Towers and telescopes: what was built to be seen from afar, or to see far.</summary>
static class Lookouts
{
    /// <summary>
    /// A live entry repeats the name of the still one before it, and its rectangle spans what its
    /// lambda draws. The water starts at height 102 and falls 100 to height 2, within the 110
    /// pixels above low = 0.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("lighthouse", 96, 212, Lighthouse),
        Live("lighthouse", left: -14, low: 160, wide: 28, high: 24,
            (c, f) => c.Light(V(6 * Stir.Sway(f), 174), radius: f is 0 or 4 ? 5 : 3, Ramp.Amber, lightScale: 1.4f)),
        Still("water", 110, 180, WaterTower),
        Live("water", left: -24, low: 0, wide: 10, high: 110, (c, f) => Stir.Drip(c, f, V(-18, 102), fall: 100, Ramp.Cyan)),
        Still("watchtower", 90, 164, Watchtower),
        Live("watchtower", left: 28, low: 114, wide: 14, high: 14,
            (c, f) => Stir.Blink(c, f, V(36, 122), size: 2.6f, Ramp.Amber, "11111101")),
        Still("dish", 160, 150, Telescope),
        Live("dish", left: -52, low: 126, wide: 16, high: 16,
            (c, f) => Stir.Blink(c, f, V(-42, 133), size: 2, Ramp.Alarm, "11100000")),
    ];

    /// <summary>Two legs that lean together, with a cross of wire in each field. In the second, one wire is gone.</summary>
    /// <param name="foot">Pixels from the middle to each leg's lower end.</param>
    /// <param name="top">Pixels from the middle to each leg's upper end.</param>
    /// <param name="fields">Number of fields, one above the other.</param>
    public static void Trestle(Piece p, float foot, float top, float high, int fields, Ramp ramp)
    {
        // Joints count from 0 at the ground to fields at the top, so fields must be above zero.
        // Without the cast, whole-number division would leave all joints below the top at foot's
        // distance. With foot 44, top 31, high 112 and three fields, joint 1 on the right lies
        // near (39.7, 37.3).
        Vector2 At(int side, int field) => V(side * float.Lerp(foot, top, field / (float)fields), high * field / fields);
        for (int i = 0; i < fields; i++)
        {
            p.Wire(At(-1, i), At(1, i + 1), ramp, Tone.Shadow);
            // With a single field i never reaches 1, and no wire is left out.
            if (i != 1) p.Wire(At(1, i), At(-1, i + 1), ramp, tone: 1.5f);
            p.AddSmooth(Rod(At(-1, i + 1), At(1, i + 1), 1.2f), ramp);
        }
        // The legs follow the wires and crossbars so that they cover their ends.
        foreach (int side in (int[])[-1, 1])
        {
            p.AddSmooth(Rod(At(side, 0), At(side, fields), 2.4f), ramp, relief: 2);
            p.Add(Chamfer(side * foot - 6, 0, 12, 8, cut: 2), Cement.Brighter(.5f));
        }
    }

    static void Lighthouse(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The tower with stripes, windows and door.
        var tower = new RoundBody((At: 0, Radius: 30), (50, 23), (150, 16));
        p.Masonry(p.Mark(tower.Body, White.Brighter(.5f)), new(TileWide: 11, TileHigh: 6, Radius: 30));
        foreach (int y in (int[])[48, 102]) p.Coat(tower.Part(y, y + 27), Red.Darker(.5f));
        HouseKit.Peel(p, V(9, 88), 9, 9, seed: 2);
        // Windows follow the red bands, which cover 48 to 75 and 102 to 129; the lower two lie
        // inside a band and would be painted over.
        foreach (int y in (int[])[56, 108, 132]) p.Window(Chamfer(-6, y, 6, 10, cut: 2), Ramp.Glass, paneWidth: 20);
        p.Add(Chamfer(-12, 14, 18, 26, cut: 5), Cement.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-9, 14, 12, 22, cut: 4), Ramp.Deep.Darker(.5f), deep: 3);
        // The lamp room, its gallery and its roof.
        p.Recess(Box(-13, 164, 26, 22), Ramp.Glass.Brighter(.5f),
            () => p.Ribs(p.Add(Ball(V(0, 174), 6, 9), Yellow.Brighter(.5f)), every: 2, lying: true));
        foreach (int x in (int[])[-14, -7, 5, 12]) p.Mark(Box(x, 164, 2, 22), Ramp.Steel.Brighter(.5f));
        p.Break(Bite(V(10, 178), 4, 6));
        // The heights stack without gaps: gallery up to 155, this drum to 164, glass to 186, then
        // the roof. Raising one part means moving all above it, and the live light at 174 with the
        // lamp.
        p.AddSmooth(Drum(-15, 155, 30, 9), Red);
        p.Ribs(p.Add(Poly(-17, 144, -25, 152, -25, 155, 25, 155, 25, 152, 17, 144).AsDrum(0, 25), Cement.Brighter(.5f),
            relief: 5), every: 5);
        p.Railing(V(-24, 155), V(23, 155), Ramp.Steel, tall: 8);
        p.Masonry(p.AddSmooth(new RoundBody((At: 186, Radius: 18), (194, 12), (202, 2)).Body, Patina.Brighter(.5f), relief: 3),
            new(TileWide: 6, TileHigh: 40, Radius: 18, Staggered: false));
        // The spike ends at 204 + 8 = 212, the full height of the sheet.
        p.Mark(Ball(V(0, 204), 2.6f).Or(Box(-.5f, 204, 1, 8)), Yellow.Brighter(.5f));
        Age(p, Red);
        // The rocks at its foot.
        var stone = new Bedrock(BiomeSuffix: "", Ramp.Rock, Ramp.Dust, Covered: .4f);
        foreach (var (x, half, high) in ((int, int, int)[])[(-30, 15, 26), (27, 18, 32), (-6, 18, 15), (38, 9, 12), (14, 10, 10)])
            stone.Crag(p, x, half, high, lean: 0);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -48, Crest: -34, Right: -4, High: 6));
    }

    static void WaterTower(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Pipe and legs.
        p.Pipe(r: 3, Rusty, V(0, -4), V(0, 104));
        // The legs end at 112, behind the tank's belly, which spans 98 to 116 and hides their tops
        // only because it is added later.
        Trestle(p, foot: 44, top: 31, high: 112, fields: 3, Ramp.Steel);
        // The tank with a drop painted on it, and a hole.
        p.Panel(p.AddSmooth(Ball(V(0, 116), 39, 18).And(Box(-40, 90, 80, 26)), Blue, relief: 2),
            new(TileWide: 16, TileHigh: 40, Radius: 39, Staggered: false));
        p.Panel(p.AddSmooth(Drum(-40, 116, 80, 40), White.Brighter(.5f)), new(TileWide: 24, TileHigh: 20, Radius: 40));
        p.Coat(Box(-40, 128, 80, 19), Blue.Darker(.5f));
        p.Coat(Ball(V(-14, 135), 5).Or(Poly(-18, 137, -14, 146, -10, 137)), White.Brighter(.5f));
        p.Recess(Bite(V(22, 144), 10, 9, seed: 3), Ramp.Deep.Darker(.5f));
        // The roof, a gallery and the ladder.
        p.Ribs(p.Add(Poly(-45, 154, -3, 175, 3, 175, 45, 154).Carved(q => -q.X * q.X / 70 - q.Y * .4f), Red, relief: 4),
            every: 6);
        // The outline runs out to x = 50, past the eave at 45, so the gap is open at the roof's
        // edge.
        p.Break(Poly(20, 170, 26, 158, 34, 160, 38, 153, 50, 153, 50, 170), Rusty);
        p.Add(Ball(V(0, 177), 2.6f), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Drum(-48, 113, 96, 3), Ramp.Steel.Brighter(.5f), relief: 4);
        p.Railing(V(-47, 116), V(46, 116), Ramp.Steel);
        // From 24 up, 90 pixels reach 114, within the gallery's 113 to 116.
        p.Ladder(12, 24, tall: 90, Yellow);
        Age(p, White, Blue, Red, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -55, Crest: -34, Right: 6, High: 8));
        // The first tuft grows at x = -18, where the live drip lands.
        TuftsAt(c, seed: 2, -18, 26);
    }

    static void Watchtower(Canvas c)
    {
        var p = Blank(c, seed: 3);
        Trestle(p, foot: 34, top: 21, high: 108, fields: 3, Board);
        p.Ladder(-3, 0, tall: 108, Board);
        // The cabin, one wall of which hangs loose, with its lamp and roof.
        foreach (int x in (int[])[-26, -2, 23]) p.Add(Box(x, 110, 3, 34), Board);
        p.Planks(p.Add(Box(-28, 110, 56, 17), Board.Brighter(.5f), relief: 2), new(TileWide: 6, TileHigh: 90, Staggered: false));
        // Turned about a point just below its upper left corner, as if held there; its far edge,
        // 20 pixels away, shifts by about 20 * .08 = 1.6.
        p.Ribs(p.Add(Box(-22, 108, 20, 17).Turned(V(-22, 124), .08f), Red, relief: 2), every: 3);
        p.Add(Box(-33, 106, 66, 4), Board.Brighter(.5f), relief: 4);
        // The live blink at V(36, 122) sits on this lamp's right edge, 25 + 11, near its mid
        // height.
        p.Add(Chamfer(25, 116, 11, 11, cut: 2, cutBelow: 2), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Ribs(p.Add(Poly(-38, 140, -14, 158, 12, 159, 38, 143, 14, 140), Khaki.Brighter(.5f), relief: 4), every: 4);
        p.Break(Poly(-40, 150, -26, 146, -24, 138, -40, 138), Rusty);
        p.Wire(V(8, 159), V(8, 164), Ramp.Steel, Tone.Base);
        // Sandbags.
        for (int i = 0; i < 7; i++)
            p.AddSmooth(Pod(V(-14 + i % 4 * 10 + i / 4 * 5, 3 + i / 4 * 5), 5.6f, 3, boxy: 2.6f),
                WallRamps.Sacking.Brighter(.5f));
        Age(p, Khaki, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -45, Crest: -30, Right: -12, High: 6));
    }

    /// <summary>
    /// The dish is built level in a piece of its own, with its origin near the bowl's middle, and
    /// tilted as a whole when it is put over the finished tower.
    /// </summary>
    static void Telescope(Canvas c)
    {
        Piece p = Blank(c, seed: 6), bowl = new(-76, -30, 152, 90, seed: 4);
        // The tower with its door and gallery.
        p.Concrete(p.Add(Poly(-14, 0, 0, 46, 32, 46, 46, 0).AsDrum(16, 40), Cement.Brighter(.5f)),
            new(TileWide: 30, TileHigh: 23));
        p.Recess(Chamfer(6, 0, 13, 22, cut: 3), Ramp.Deep.Darker(.5f), deep: 3);
        p.Add(Drum(-8, 45, 48, 4), Ramp.Steel.Brighter(.5f), relief: 4);
        p.Railing(V(-7, 49), V(39, 49), Yellow);
        // The mounting; a piece of the dish lies below.
        p.Panel(p.Add(Poly(4, 49, 8, 78, 22, 78, 28, 49), Blue, relief: 2), new(TileWide: 30, TileHigh: 15));
        p.Add(Rod(V(14, 74), V(36, 58), 6).Flat(), Ramp.Steel, relief: 2);
        p.Add(Poly(-74, 0, -68, 14, -52, 9, -46, 0), White);
        Age(p, Blue, White);
        p.Put(c);

        // The back of the dish, its bowl with bare ribs where a piece has broken off, and the receiver on three struts.
        var back = Ball(V(0, 4), 64, 29).And(Box(-76, -30, 152, 34));
        bowl.Panel(bowl.Mark(back, Ramp.SteelLight.Brighter(.5f)), new(TileWide: 17, TileHigh: 13, Radius: 64, Staggered: false));
        bowl.Add(Ball(V(0, 5), 65, 19).Flat(), White.Brighter(1), relief: 2);
        bowl.Recess(Ball(V(0, 5), 61, 16).Carved(q => q.X * q.X / 130 + q.Y * q.Y / 60), White.Brighter(.5f));
        // Subtracting a slightly smaller ellipse leaves a thin ring, 2 pixels wide at the sides
        // and 1 above and below. The factor .26 matches the bowl's own flatness, 16 / 61.
        foreach (int r in (int[])[22, 42]) bowl.Brighten(Ball(V(0, 2), r, r * .26f).Less(Ball(V(0, 2), r - 2, r * .26f - 1)), -1);
        bowl.Break(Bite(V(-60, 0), 20, 20, seed: 3), Rusty);
        // The ribs start 14 pixels apart and close to 1 at the rim; sag goes 3, 1, -1, so the last
        // bends the other way.
        for (int rib = 0; rib < 3; rib++)
            bowl.Wire(V(-38, -14 + rib * 14), V(-64, 3 + rib), Rusty, tone: 1.5f, sag: 3 - rib * 2);
        // The struts meet at height 48, inside the receiver added next, which hides the joint.
        foreach (int x in (int[])[-34, 4, 44]) bowl.Wire(V(x, 3), V(0, 48), Ramp.SteelLight, Tone.Base);
        bowl.Add(Drum(-4, 45, 8, 10), Red.Brighter(.5f));
        bowl.Add(Chamfer(-12, -28, 24, 9, cut: 0, cutBelow: 4), Ramp.Steel.Brighter(.5f), relief: 2);
        bowl.Chip(amount: .3f, Rusty, Ramp.SteelLight);
        // The turn carries the receiver's tip from (0, 55) to about (-41.5, 132.3), where the live
        // blink sits at V(-42, 133). A new angle or position here needs a new blink position.
        bowl.Put(c, V(-2, 94), turn: .8f, relief: 3);
        Piece.Bury(c, Ramp.Dust, (Left: -80, Crest: -50, Right: 4, High: 7), (24, 46, 78, 10));
    }
}
