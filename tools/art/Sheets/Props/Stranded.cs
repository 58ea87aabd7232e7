/*
 * Draws five crashed or stranded wrecks for the prop sheets, with blinking lamps as live layers
 * over two of them. A drawing fills a Piece from back to front, so what is added later covers what
 * came before, and coats, holes and breaks work on what is already there. Put then sets the piece
 * on the canvas, moved and tilted, and only after that does Bury heap the ground against it, so
 * the drifts stay level. Gash is the hole that the submarine and the shuttle share.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Wrecks of a submarine and of spacecraft.</summary>
static class Stranded
{
    /// <summary>
    /// A live layer has the name of its still one, and its lamp stands at the centre of its box: 34
    /// + 14 / 2 = 41 and 88 + 14 / 2 = 95. The lamps don't pass through Put, so they must be moved
    /// by hand when a wreck's offset or turn changes. The submarine's belongs to the middle
    /// periscope, whose top at about (44, 92) comes near (41, 95) through the tilt. In the beats,
    /// "11000000" is one flash of two frames, "10100000" two short ones.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("submarine", 300, 100, Submarine),
        Live("submarine", left: 34, low: 88, wide: 14, high: 14,
            (c, f) => Stir.Blink(c, f, V(41, 95), size: 2, Ramp.Alarm, "11000000")),
        Still("shuttle", 250, 110, Shuttle),
        Still("rocketstage", 230, 78, Booster),
        Still("coin_saucer", 190, 92, Saucer),
        Still("satellite", 170, 80, Satellite),
        Live("satellite", left: -16, low: 28, wide: 16, high: 16,
            (c, f) => Stir.Blink(c, f, V(-8, 36), size: 2, Ramp.Alarm, "10100000")),
    ];

    /// <summary>A hole in a hull, with the hull's ribs and a pipe in the dark.</summary>
    static void Gash(Piece p, Vector2 at, float rx, float ry) =>
        p.Recess(Bite(at, rx, ry, seed: (int)rx), Ramp.Deep.Darker(.5f), deep: 3, () =>
    {
        // Both ends lie 2 below the centre, so the pipe is level, and 4 beyond the hole, so that
        // neither end shows in it.
        p.Pipe(r: 1.5f, Ramp.Copper, at - V(rx + 4, 2), at + V(rx + 4, -2));
        // Ribs stand 10 apart from 6 inside the left edge: for rx = 29 at -23, -13, -3, 7, 17 and
        // 27.
        for (float x = -rx + 6; x < rx; x += 10)
            p.AddSmooth(Box(at.X + x, at.Y - ry - 4, 3, 2 * ry + 8).AsRoll(at.Y, ry * 2), Rusty.Brighter(.5f), relief: 2);
    });

    static void Submarine(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Points along the axis with the radius there. With the axis at 28 and the greatest radius
        // 27, the keel lies at 1 and the deck at 55.
        var hull = new RoundBody((At: -140, Radius: 4), (-104, 16), (-50, 26), (60, 27), (116, 24), (140, 13), (147, 1))
        {
            Axis = 28, Lying = true,
        };
        // Rudder, propeller, periscopes and aerials.
        p.Add(Poly(-134, 28, -136, 62, -124, 62, -106, 40, -106, 14, -132, 2), Blue.Stained(Ramp.Steel), relief: 0, bevel: 2);
        // The blades reach from 10 to 28 and from 28 to 46, and so meet on the hull's axis.
        foreach (int side in (int[])[-1, 1]) p.Mark(Ball(V(-143, 28 + side * 9), 3, 9), Yellow);
        // The tubes start at 74, below the tower's top at 79, so that the tower hides their feet.
        foreach (var (x, top) in ((int, int)[])[(30, 88), (43, 92), (50, 84)])
            p.Mark(Drum(x, 74, 3, top - 74), Ramp.SteelLight.Brighter(.5f));
        // The tower.
        p.Panel(p.Add(Poly(4, 52, 18, 68, 22, 79, 58, 79, 62, 72, 63, 52).AsDrum(38, 34), Blue.Stained(Ramp.Steel).Brighter(.5f)),
            new(TileWide: 22, TileHigh: 40));
        p.Stencil("47", 28, 59, size: 2, White.Brighter(.5f));
        p.Window(Box(48, 71, 10, 3), Ramp.Glass, paneWidth: 4);
        // The hull, red below the waterline, with slots for water and torpedoes.
        p.Panel(p.AddSmooth(hull.Body, Blue.Stained(Ramp.Steel).Brighter(.5f), relief: 2), new(TileWide: 34, TileHigh: 19));
        // The coats come before the gash, which reaches down to 21, and before the ladder, so
        // neither is painted over.
        p.Coat(Box(-150, 0, 300, 23), Red);
        p.Coat(Box(-150, 23, 300, 2), White);
        for (int x = -14; x < 100; x += 9) p.Recess(Box(x, 45, 5, 2), Ramp.Deep, deep: 1);
        // Whole-number division sets the upper tube back with the curve of the bow: 120 - 29 / 4
        // is 113, and 120 - 37 / 4 is 111.
        foreach (int y in (int[])[29, 37]) p.Recess(Pod(V(120 - y / 4, y), 10, 2.4f, boxy: 3).Flat(), Ramp.Deep, deep: 1);
        p.Railing(V(66, 54), V(104, 53), Ramp.Steel, tall: 5);
        Gash(p, V(-52, 38), 29, 17);
        p.Ladder(74, 4, tall: 48, Yellow);
        Age(p, Blue.Stained(Ramp.Steel), Red, White);
        p.Put(c, V(0, 1), turn: .025f);
        Piece.Bury(c, Ramp.Dust, (Left: -130, Crest: -70, Right: 20, High: 15), (0, 104, 150, 18));
    }

    static void Shuttle(Canvas c)
    {
        var p = Blank(c, seed: 11);
        // Tail fin and engines.
        p.Panel(p.Add(Poly(-98, 48, -112, 96, -98, 96, -62, 48), White.Brighter(.5f), relief: 0, bevel: 2),
            new(TileWide: 50, TileHigh: 17));
        // Wider than the fin, which is all that the piece holds so far. After the hull or the
        // engines, the order would matter more.
        p.Coat(Poly(-120, 76, -120, 85, -80, 85, -80, 76), Red.Darker(.5f));
        foreach (int y in (int[])[20, 39])
            p.Ribs(p.Add(new RoundBody((At: -117, Radius: 9), (-106, 7), (-98, 3)) { Lying = true, Axis = y }.Body,
                Ramp.Steel.Brighter(.5f)), every: 4);
        // The hull, with black tiles below.
        var hull = Poly(-100, 10, -100, 50, 62, 50, 76, 47, 88, 36, 110, 28, 119, 20, 112, 12, 80, 8);
        p.Panel(p.Add(hull.AsRoll(26, 36), White.Brighter(.5f), relief: 2, bevel: 2), new(TileWide: 32, TileHigh: 22));
        // Drawn larger than the hull, since a coat only colours what is there. It starts at -101,
        // just behind the stern at -100, to leave the engines bare, and rises at the front so that
        // the nose is dark up to its tip.
        var shield = Poly(-101, 0, -101, 16, 88, 16, 104, 22, 106, 34, 124, 34, 124, 0);
        p.Coat(shield, Ramp.SteelDark);
        // The tiles need the overlap with the hull, or they would follow the shield's oversized
        // outline.
        p.Masonry(shield.And(hull), new(TileWide: 5, TileHigh: 4));
        // What sits on it: a small engine, windows, a hatch and a stripe.
        p.AddSmooth(Pod(V(-82, 46), 19, 9, boxy: 2.6f), White.Brighter(.5f), relief: 3);
        p.Window(Poly(62, 38, 62, 44, 75, 43, 82, 37), Ramp.Glass, paneWidth: 6);
        p.AddSmooth(Ring(V(58, 27), 5.5f, 3.5f), Ramp.SteelLight.Brighter(.5f));
        p.Coat(Box(-56, 29, 104, 3), Red.Darker(.5f));
        // The cargo bay, torn open, and the wing in front of it.
        Gash(p, V(-6, 46), 34, 13);
        // Takes away the roof above the bay, from about 47 up, where the hull ends at 50.
        p.Break(Bite(V(-6, 56), 28, 9, seed: 2), Rusty);
        p.Panel(p.Add(Poly(44, 22, -84, 24, -92, 0, -66, 0, -22, 14), White.Brighter(1), relief: 4, bevel: 2),
            new(TileWide: 26, TileHigh: 40));
        // The strip along the wing's front edge also crosses the dark tiles below it; onlyOn keeps
        // it to white paint.
        p.Coat(Poly(46, 23, -24, 17, -68, 3, -66, -2, 46, 10), Ramp.SteelDark.Darker(.5f), onlyOn: White);
        Age(p, White, Red);
        p.Put(c, V(-2, 3), turn: -.07f);
        Piece.Bury(c, Ramp.Dust, (Left: -110, Crest: -64, Right: 10, High: 12), (20, 104, 125, 17));
    }

    static void Booster(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Two engines and their pipes.
        foreach (int y in (int[])[13, 43])
        {
            p.Ribs(p.Mark(new RoundBody((At: -110, Radius: 14), (-96, 11), (-82, 4)) { Lying = true, Axis = y }.Body, Ramp.Copper),
                every: 4);
            // The dark inside of the nozzle, 13 high against its radius of 14, which leaves a thin
            // copper rim.
            p.Add(Ball(V(-110, y), 3, 13).Flat(), Ramp.Deep.Darker(.5f), relief: 0);
            // Both pipes meet at (-80, 28) and end at -70, behind the hull that starts at -74.
            p.Pipe(r: 2, Ramp.Steel, V(-86, y), V(-80, y), V(-80, 28), V(-70, 28));
        }
        // The tank inside, and bare ribs around it.
        p.Mark(Ball(V(76, 28), 24).Or(Box(60, 4, 20, 48)), Yellow);
        // The ribs start at 60, inside the hull that ends at 72, and stick out to uneven lengths.
        foreach (var (y, far) in ((int, int)[])[(4, 104), (18, 112), (38, 98), (53, 108)])
            p.AddSmooth(Box(60, y, far - 60, 2), Rusty.Brighter(.5f), relief: 2);
        // A fin, the hull with its bands, and the torn end.
        p.Add(Poly(-72, 54, -80, 76, -64, 76, -36, 54), Red, relief: 0, bevel: 2);
        p.Panel(p.AddSmooth(Box(-74, 0, 146, 56).AsRoll(28, 30), White.Brighter(.5f), relief: 3),
            new(TileWide: 29, TileHigh: 19));
        // Two blocks set corner to corner at (-52, 28), as a chequered marking.
        p.Coat(Box(-74, 28, 22, 28).Or(Box(-52, 0, 22, 28)), Ramp.Steel.Darker(.5f));
        // One pixel larger than the hull above and below, so that the band stands proud of it.
        p.Ribs(p.AddSmooth(Box(24, -1, 16, 58).AsRoll(28, 30), Red, relief: 2), every: 3, lying: true);
        p.Stencil("05", -16, 24, size: 3, Red.Darker(.5f));
        p.Pipe(r: 1.5f, Ramp.SteelLight, V(-72, 47), V(56, 47));
        p.Break(Poly(74, 60, 58, 57, 66, 46, 56, 40, 68, 30, 60, 18, 73, 10).And(Box(50, 54, 30, 9)), Rusty);
        Age(p, White, Red, Yellow);
        p.Put(c, V(0, -1), turn: .02f);
        Piece.Bury(c, Ramp.Dust, (Left: -90, Crest: -40, Right: 30, High: 14), (20, 76, 115, 11));
    }

    static void Saucer(Canvas c)
    {
        // Built around the middle of the rim, with room below zero for the underside. Put lifts it
        // by 36.
        var p = new Piece(-92, -24, 184, 70, seed: 5);
        // Dome, underside, and the yellow rim with its windows.
        p.Window(Ball(V(0, 14), 29, 24).And(Box(-30, 14, 60, 30)), Ramp.Glass, paneWidth: 60, () =>
            p.Mark(Bite(V(14, 30), 10, 9), Ramp.Deep));
        p.Ribs(p.Mark(Ball(V(0, -4), 52, 17).And(Box(-60, -24, 120, 20)), Ramp.Steel.Brighter(.5f)), every: 7);
        // Keeps the upper half of a flat ellipse. It reaches up to 16 and so covers the foot of
        // the dome at 14.
        p.Panel(p.AddSmooth(Ball(V(0, 0), 86, 18).And(Box(-90, 0, 180, 16)), Yellow, relief: 2),
            new(TileWide: 22, TileHigh: 40, Radius: 86, Staggered: false));
        p.Ribs(p.Add(Pod(V(0, -1), 89, 5, boxy: 6).AsDrum(0, 120), Yellow.Brighter(.5f), relief: 4), every: 3);
        for (int x = -54; x <= 54; x += 18) p.Window(Ball(V(x, 9), 2.6f).Flat(), Ramp.Glass);
        p.Break(Bite(V(70, 8), 12, 9, seed: 4), Rusty);
        p.Chip(amount: .45f, Patina, Yellow);
        // About 21 degrees, which sinks the left side into the higher drift.
        p.Put(c, V(0, 36), turn: .36f);
        Piece.Bury(c, DesertRamps.Sand, (Left: -95, Crest: -66, Right: 20, High: 26), (-20, 14, 90, 14));
    }

    static void Satellite(Canvas c)
    {
        static Piece Wing()
        {
            // The strut's 66 and the piece's width of 70 are measured for three panels, which end
            // at 64, so change them together.
            const int panels = 3;
            var wing = new Piece(0, -12, 70, 24, seed: 3);
            wing.Add(Box(0, -1, 66, 2), Ramp.SteelLight.Brighter(.5f));
            for (int x = 6; x < 6 + panels * 20; x += 20)
            {
                wing.Add(Box(x, -11, 18, 22), Ramp.SteelLight.Brighter(.5f));
                // Cells of 4 by 5 divide the 16 by 20 panel into four columns and four rows.
                wing.Masonry(wing.Mark(Box(x + 1, -10, 16, 20), Ramp.Glass.Darker(.5f)),
                    new(TileWide: 4, TileHigh: 5, Staggered: false));
            }
            wing.Break(Bite(V(panels * 20 + 4, 10), 10, 9, seed: 3));
            return wing;
        }
        // Two wings of solar cells, one turned round.
        Wing().Put(c, V(14, 32), turn: .42f);
        // Half a turn points this wing to the left. Both wings start at their own zero, and go on
        // the canvas before the body, which covers their roots.
        Wing().Put(c, V(-18, 20), MathF.PI + .22f);
        var p = new Piece(-30, -24, 60, 80, seed: 2);
        // The dish on its mast, and the body in foil.
        p.Add(Rod(V(0, 18), V(0, 30), 2), Ramp.Steel.Brighter(.5f));
        // The box cuts the ellipse at 39, which leaves a bowl open to the top; the thin ellipse on
        // the next line is its mouth.
        p.Add(Ball(V(0, 40), 21, 12).And(Box(-30, 20, 60, 19)), White.Brighter(1));
        p.Add(Ball(V(0, 39), 20, 3).Flat(), White.Darker(.5f));
        foreach (int x in (int[])[-12, 12]) p.Wire(V(x, 39), V(0, 52), Ramp.SteelLight, Tone.Base);
        p.Add(Bedrock.Faceted(Chamfer(-18, -20, 36, 40, cut: 4, cutBelow: 4), 6, seed: 3), Ramp.Hazard, relief: 2, bevel: 2);
        p.Panel(p.Add(Box(-19, -8, 38, 12), White.Brighter(.5f), relief: 2), new(TileWide: 19, TileHigh: 40));
        p.Window(Ball(V(7, 11), 4).Flat(), Ramp.Glass, paneWidth: 20);
        p.Put(c, V(-2, 22), turn: .3f);
        Piece.Bury(c, Ramp.Dust, (Left: -85, Crest: -60, Right: -20, High: 6), (-36, 6, 56, 12));
    }
}
