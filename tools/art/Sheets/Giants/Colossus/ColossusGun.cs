/*
 * Paints the colossus's gun as two parts, the turret and the tube that slides in it, both in the
 * same coordinates around the axis y = 268. PaintTube lays the coils and then the muzzle;
 * PaintTurret lays the piston and sleeve, then the breech, then the hump. Later shapes cover
 * earlier ones, so the order of the calls decides what stays visible. If the axis moves in one
 * part, it must move in the other.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The gun that the colossus has for a hump. Its barrel slides in a sleeve.</summary>
static class ColossusGun
{
    /// <summary>The glass that lights up as the gun charges.</summary>
    public static readonly Ramp Unlit = WalkerRamps.Unlit;

    /// <summary>
    /// The boxes fit closely: the tube's spans x 148 to 310, and the glass in the muzzle already
    /// reaches 308, so a longer barrel needs a wider box.
    /// </summary>
    public static readonly WarPart
        Tube = new(pivot: default, (Left: 148, Low: 236, Wide: 162, High: 62), PaintTube, wear: .39f),
        Turret = new(pivot: default, (-72, 226, 232, 102), PaintTurret, wear: .39f);

    static void PaintTube(Piece p)
    {
        Coils(p);
        Muzzle(p);
    }

    static void PaintTurret(Piece p)
    {
        p.Piston(V(70, 298), V(149, 294), barrel: 46, radius: 4, Ramp.Hazard);
        p.Panel(p.AddSmooth(Barrel(from: 60, to: 150, y: 268, r: 20), Iron.Brighter(.5f), relief: 4),
            new(TileWide: 22, TileHigh: 60, Staggered: false));
        for (int x = 104; x < 140; x += 6) p.Recess(Box(x, 265, 3, 10), Unlit.Darker(.5f), deep: 1);
        // This collar ends at 154 and the tube starts at 150, so they overlap by only 4 pixels
        // while the tube is not shifted.
        p.HazardStripes(p.AddSmooth(Barrel(from: 143, to: 154, y: 268, r: 23), Iron.Brighter(.5f), relief: 3), every: 10);
        Breech(p);
        Hump(p);
    }

    /// <summary>
    /// The slot spans x -60 to 2 and y 252 to 280, and the hump leaves it open: its rear plate
    /// starts at y = 280, where the slanting edge of the middle plate is at x = 2.
    /// </summary>
    static void Breech(Piece p)
    {
        p.Add(Plate(rim: 3, -71, 250, -71, 288, -58, 302, 70, 302, 80, 242, -62, 242), Iron.Brighter(.5f));
        p.Rivets(V(-60, 248), V(4, 248), every: 4);
        // Two glass tubes behind a slot, with copper rings around them.
        p.Recess(Chamfer(-60, 252, 62, 28, cut: 3, cutBelow: 3), Ramp.Rubber.Darker(1), () =>
        {
            foreach (int y in (int[])[258, 269])
            {
                p.Mark(Barrel(from: -60, to: 2, y, r: 3), Unlit);
                foreach (int x in (int[])[-60, -10])
                    p.Ribs(p.AddSmooth(Barrel(from: x, to: x + 12, y, r: 4.4f), Ramp.Copper), every: 2);
            }
            // The bars come last, to cross in front of both tubes.
            foreach (int x in (int[])[-37, -24]) p.Add(Box(x, 252, 3, 28), Iron.Brighter(.5f));
        });
    }

    /// <summary>Plates that overlap like a coat, from the muzzle's end back; no two have the same age.</summary>
    static void Hump(Piece p)
    {
        p.Add(Chamfer(0, 318, 26, 8, cut: 3), Ramp.Steel.Brighter(.5f));
        p.Railing(V(-34, 315), V(-4, 320), Ramp.SteelLight);
        var front = p.Add(Plate(rim: 3, 56, 244, 56, 312, 78, 305, 102, 286, 102, 256, 90, 244), Primer.Brighter(.5f), relief: 4);
        Crease(p, front, V(54, 286), V(104, 276));
        p.Rivets(V(95, 258), V(95, 284), every: 4);
        var middle = p.Add(Plate(rim: 4, 8, 240, -4, 320, 34, 321, 64, 312, 74, 290, 70, 248, 60, 240), Hull.Brighter(.5f),
            relief: 6);
        Crease(p, middle, V(-4, 294), V(76, 290));
        p.Coat(middle.And(Box(0, 248, 80, 5)), Ramp.Hazard);
        p.Stencil("808", 24, 262, size: 4, Pale.Brighter(1));
        p.Rivets(V(18, 298), V(42, 297), every: 4);
        var rear = p.Add(Plate(rim: 4, -68, 286, -58, 306, -36, 316, 4, 322, 14, 292, 6, 280, -54, 280), Hull.Brighter(.5f),
            relief: 6);
        Seam(p, rear, V(-30, 280), V(-36, 316));
        p.Rivets(V(-24, 286), V(4, 286), every: 4);
        Moss(p, V(-56, 307), V(-34, 317), hangs: 12);
        Moss(p, V(28, 321), V(62, 313), hangs: 14);
    }

    static void Coils(Piece p)
    {
        p.Mark(Barrel(from: 150, to: 270, y: 268, r: 7), Ramp.Rubber);
        p.Mark(Barrel(from: 150, to: 270, y: 268, r: 3), Unlit.Brighter(.5f));
        foreach (int y in (int[])[257, 279]) p.AddSmooth(Barrel(from: 150, to: 272, y, r: 5), Iron.Brighter(.5f), relief: 2);
        // ColossusShot lets sparks leap between these coils, and knows their places too.
        for (int x = 166; x < 250; x += 26)
        {
            // x is 166, 192, 218 and 244. With its rims the first coil covers 164 to 180 and the
            // next begins at 190, so the core and the rods show in the 10 pixels between.
            p.Ribs(p.AddSmooth(Barrel(from: x, to: x + 12, y: 268, r: 18), Ramp.Copper.Brighter(.5f), relief: 3), every: 2);
            foreach (int rim in (int[])[x - 2, x + 11])
                p.AddSmooth(Barrel(from: rim, to: rim + 3, y: 268, r: 20), Ramp.Steel.Brighter(.5f));
        }
    }

    /// <summary>The game lets the shot out of its mouth, at ColossusData.MuzzleX and MuzzleY.</summary>
    static void Muzzle(Piece p)
    {
        p.Mark(Barrel(from: 300, to: 308, y: 268, r: 12), Unlit.Brighter(.5f));
        // The carving is 0 on the axis and grows with the square of the distance: at the lip, 25
        // pixels away, it is -625 / 36, about -17.
        var bell = Poly(260, 252, 260, 284, 274, 290, 303, 293, 303, 243, 274, 246).Carved(q => -MathF.Pow(q.Y - 268, 2) / 36);
        p.AddSmooth(bell, Hull.Brighter(.5f), relief: 3);
        p.Coat(bell.And(Box(268, 240, 5, 60)), Pale.Brighter(.5f));
        foreach (int y in (int[])[253, 266, 279])
            p.Recess(Chamfer(278, y, 17, 4, cut: 1, cutBelow: 1), Unlit.Darker(.5f), deep: 1);
        // Covers the glass from 300 on, so that only its end, from 305 to 308, sticks out.
        p.AddSmooth(Barrel(from: 299, to: 305, y: 268, r: 26), Iron.Brighter(.5f), relief: 2);
    }
}
