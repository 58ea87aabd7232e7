/*
 * Paints four sheets: the inspection mast, and the scanner with its cable and cart. The mast,
 * scanner and cart each build a Piece whose corner is the sheet's foot point negated, so (0, 0) is
 * the foot; change the two together. Parts go in from back to front, as later ones cover earlier
 * ones, and Put brings the finished Piece to the canvas. The mast's four methods share one Piece
 * and rely on the order in which they are called.
 */
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A mast that bends its lamp over the rocket, and the scanner on the pad's other side.</summary>
static class InspectionMast
{
    public static readonly Sheet Mast = new("orbital_mast", 156, 336, frames: 1, foot: (78, 0), (c, _) =>
    {
        var p = new Piece(-78, 0, 156, 336, seed: 7);
        Backstay(p);
        Column(p);
        Head(p);
        Foot(p);
        foreach (var at in (Vector2[])[V(30, 123), V(23, 221), V(22, 307), V(45, 37)])
            p.Light(at, radius: 1.6f, Ramp.Alarm, lightScale: .15f);
        // Runs after all parts and lamps and before Put, so that it works on the whole mast.
        p.Chip(amount: .25f, BlueSteel, Ramp.Teal, Ramp.Hazard);
        p.Put(c);
    });

    public static readonly Sheet Scanner = new("orbital_scanner", 34, 272, frames: 1, foot: (17, 0), (c, _) =>
    {
        var p = new Piece(-17, 0, 34, 272, seed: 2);
        // The girder and the wire start at y = 10 and end at 258 and 260, so that the base (0 to
        // 18) and the head, both added later, hide their ends.
        p.Girder(V(-6, 10), V(-6, 258), deep: 8, BlueSteel.Brighter(.5f));
        p.Wire(V(6, 10), V(6, 260), BlueSteel, Tone.Base);
        p.Add(Poly(-13, 252, -13, 266, -8, 270, 8, 270, 13, 264, 13, 258, 0, 258), Enamel.Brighter(1));
        p.PivotPin(V(4, 263), 4);
        p.Add(Chamfer(-15, 0, 30, 18, cut: 5), Ramp.Teal.Brighter(.5f));
        p.HazardStripes(Box(-15, 1, 30, 4));
        foreach (var at in (Vector2[])[V(-9, 12), V(12, 11)]) p.Light(at, radius: 1.5f, Ramp.Alarm, lightScale: .1f);
        p.Put(c);
    });

    /// <summary>One pixel of cable, which the game stretches from the scanner's foot up to its cart.</summary>
    public static readonly Sheet Cable =
        new("orbital_scanner_cable", 1, 1, frames: 1, foot: (0, 0), (c, _) => c.Dot(0, 0, Ramp.SteelLight, Tone.Lit),
        outlined: false);

    /// <summary>The scanner's cart. Its lens is a narrow blue slit until it has found blight; then the lids part on a red eye.</summary>
    public static readonly Sheet Cart = new("orbital_scanner_cart", 46, 26, frames: 4, foot: (23, 1), (c, frame) =>
    {
        var p = new Piece(-23, -1, 46, 26);
        p.Add(Chamfer(-14, 2, 23, 19, cut: 4, cutBelow: 4), Ramp.Hazard.Brighter(.5f));
        p.Vent(-10, 7, 9, 9);
        p.AddRound(new RoundBody((At: 4, Radius: 5), (15, 7.5f)) { Axis = 11, Lying = true }, BlueSteel.Brighter(.5f));
        // Only frame 0 is blue: the eye is red from frame 1 on, while the lids are still parting.
        p.Mark(Ball(V(16, 11), 3.5f, 6.5f), (frame == 0 ? Ramp.Cyan : Ramp.Alarm).Brighter(1));
        foreach (int side in (int[])[-1, 1])
        {
            // One lid, mirrored by "side" about the eye's axis at y = 11. Shut, the two leave a
            // gap from 9 to 13 at the front. They turn in opposite directions about their rear
            // ends, .3 radians a frame, so .9 in the last.
            var lid = Poly(12, side * 8, 17, side * 7, 20, side * 2, 12, side * 3).Moved(0, 11);
            p.Add(lid.Turned(V(12, 11 + side * 7), side * frame * .3f), Enamel.Brighter(1), relief: 0);
        }
        p.Put(c);
    });

    /// <summary>
    /// Comes first, so that the column hides the struts' inner ends, the skull the pipe's top and
    /// the foot its lower end. Each strut's x is read off the pipe: at y = 172, halfway between
    /// (30, 123) and (22, 221), it is 26. If the pipe moves, move the struts and the mast's lamps
    /// too.
    /// </summary>
    static void Backstay(Piece p)
    {
        // Struts from the mast to the pipe behind it.
        foreach (var (x, y) in ((int, int)[])[(38, 64), (30, 123), (26, 172), (22, 221)])
        {
            p.AddSmooth(Rod(V(0, y), V(x, y), 1.5f), BlueSteel.Brighter(.5f));
            p.AddSmooth(Rod(V(6, y + 44), V(x, y), 1), BlueSteel.Brighter(.5f));
        }
        p.Pipe(r: 2.5f, BlueSteel, V(46, 20), V(30, 123), V(22, 221), V(20, 290));
    }

    static void Column(Piece p)
    {
        // The bands below are cut from this body with Part, so they follow its taper when the
        // radii change.
        var trunk = new RoundBody((At: 0, Radius: 14), (170, 11), (290, 7));
        p.AddRound(trunk, Enamel.Brighter(1));
        for (int y = 40; y < 280; y += 28) p.PlateRing(trunk, y, y + 28, .3f);
        p.Coat(trunk.Part(from: 232, to: 254).Or(trunk.Part(from: 224, to: 228)), Red.Darker(.5f));
        p.Recess(Box(-3, 178, 4, 38), Ramp.Energy.Brighter(.5f), deep: 1);
        foreach (int y in PadStation.ARM_BASE)
        {
            // A collar around each height in ARM_BASE. For y = 100 it spans 86 to 114, and the
            // rims 84 to 88 and 112 to 116, centred on its ends and 2 pixels thicker.
            p.Ribs(p.Add(trunk.Part(y - 14, y + 14, thicker: 2), BlueSteel.Brighter(.5f), relief: 3), every: 3);
            foreach (int rim in (int[])[y - 16, y + 12])
                p.Add(trunk.Part(rim, rim + 4, thicker: 4), Ramp.Teal.Brighter(.5f), relief: 2);
        }
    }

    /// <summary>
    /// The skull lies along X, from -70 to 33, around y = 297. The aerial and the piston go in
    /// before it, so that it covers the ends where they join; the window and the lamp go on top.
    /// </summary>
    static void Head(Piece p)
    {
        // Aerial, skull, the window with the watchman, and the lamp that looks down.
        var skull = new RoundBody((At: -70, Radius: 6), (-52, 12), (-20, 17), (10, 17), (28, 11), (33, 4))
            { Axis = 297, Lying = true };
        p.Mark(Drum(2, 310, 2, 23), Ramp.SteelLight.Brighter(.5f));
        p.Light(V(3, 333), radius: 1, Ramp.Alarm, lightScale: .15f);
        p.Piston(V(-8, 252), V(-38, 284), barrel: 20, radius: 2.5f, BlueSteel);
        p.AddRound(skull, Enamel.Brighter(1), relief: 4);
        p.Coat(skull.Stripe(left: .35f, right: 1.1f), Ramp.Teal.Darker(1));
        foreach (int x in (int[])[-14, 14]) p.PlateRing(skull, x, x + 20);
        p.AddSmooth(skull.Part(from: -70, to: -60, thicker: 1), BlueSteel.Brighter(.5f));
        p.Window(Poly(-52, 296, -50, 303, -24, 307, 8, 307, 8, 296), Ramp.WindowLight, paneWidth: 11, () =>
            p.Mark(Ball(V(-22, 301), 2.5f).Or(Box(-25, 295, 6, 4)).Flat(), Ramp.WindowLight.Darker(1)));
        p.Add(Chamfer(-15, 276, 30, 12, cut: 0, cutBelow: 5), BlueSteel.Brighter(.5f), relief: 3);
        p.PivotPin(V(0, 283), 4);
        // The lamp's housing, added next, covers this small dot.
        p.Light(V(-66, 290), radius: 1, Ramp.Cyan, lightScale: .9f);
        p.AddSmooth(Rod(V(-58, 296), V(-68, 286), 7), BlueSteel.Brighter(.5f), relief: 2);
        p.Mark(Rod(V(-68, 286), V(-70, 284), 6), Ramp.Cyan.Brighter(1.5f));
    }

    /// <summary>
    /// Comes last: its cabinet covers the lower end of the backstay's pipe, and its striped kerb
    /// runs across both column and cabinet.
    /// </summary>
    static void Foot(Piece p)
    {
        p.Panel(p.Add(Poly(16, 0, 16, 36, 50, 36, 66, 14, 66, 0), Ramp.Teal, relief: 2, bevel: 2),
            new(TileWide: 25, TileHigh: 20));
        p.Vent(24, 18, 20, 11);
        p.HazardStripes(p.Add(Chamfer(-26, 0, 98, 7, cut: 3), BlueSteel.Brighter(.5f), relief: 2));
    }
}
