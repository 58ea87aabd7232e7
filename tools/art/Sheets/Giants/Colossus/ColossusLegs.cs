/*
 * Paints one leg in any pose out of stiff parts. Each part is drawn in the resting pose that Leg
 * gives, and Paint sets its pivot on the matching joint and turns it. The ram is the exception:
 * its angle comes from two points, one riding on the thigh and one on the shin. ColossusSheets
 * calls Paint for each frame of the leg sheets, while ColossusYard hangs SpareShin alone from a
 * crane.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarPart;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>One of the colossus's four legs, with its hip at x = 0. The far shins are still in their primer.</summary>
static class ColossusLegs
{
    /// <summary>
    /// Static fields are set in textual order, so this has to stay above the parts that take their
    /// pivots from it.
    /// </summary>
    public static readonly WarLeg Leg = new(Hip: V(0, 184), Knee: V(35, 106), Ankle: V(-13, 38), ToBall: default);

    /// <summary>Pixels from the ankle back to the heel, and forward to the toe.</summary>
    public const int HeelBack = 51, ToeAhead = 54;

    /// <summary>The ram, a piston behind the knee, hangs between these points, counted from the hip and from the knee.</summary>
    static readonly Vector2 ramTop = V(-18, -24), ramEnd = V(-46, -14);

    public static readonly WarPart
        Thigh = new(Leg.Hip, (Left: -40, Low: 80, Wide: 104, High: 138), PaintThigh),
        Shin = new(Leg.Knee, (-56, 20, 132, 122), p => PaintShin(p, Hull)),
        SpareShin = new(Leg.Knee, (-56, 19, 134, 123), p => PaintShin(p, Primer)),
        Foot = new(Leg.Ankle, (-70, 0, 116, 58), PaintFoot);

    /// <summary>
    /// The barrel reaches 38 pixels down from its pivot and the rod 56 up from its own, so they
    /// overlap only while the ram's ends are less than 94 apart. At rest it is about 68.
    /// </summary>
    static readonly WarPart
        ramBarrel = new(V(0, 60), (-9, 16, 18, 54), PaintRamBarrel, wear: 0),
        ramRod = new(V(0, 20), (-9, 11, 18, 68), PaintRamRod, wear: 0);

    public static void Paint(Canvas c, LegJoints leg, Finish finish)
    {
        // At rest these are (-18, 160) and (-11, 92). Thigh and shin turn separately, so the ram
        // changes both length and slant.
        Vector2 top = leg.Hip + Rotate(ramTop, leg.Thigh), end = leg.Knee + Rotate(ramEnd, leg.Shin);
        float lean = WarLeg.AngleBetween(V(0, -1), end - top);
        // The rod goes first, so that the barrel covers its upper end and it seems to slide
        // inside.
        ramRod.PaintAt(c, end, lean, finish);
        ramBarrel.PaintAt(c, top, lean, finish);
        Foot.PaintAt(c, leg.Ankle, leg.Heel, finish);
        Thigh.PaintAt(c, leg.Hip, leg.Thigh, finish, shadow: 6);
        (finish.HasFlag(Finish.Far) ? SpareShin : Shin).PaintAt(c, leg.Knee, leg.Shin, finish, shadow: 5);
    }

    static void PaintRamBarrel(Piece p)
    {
        p.AddSmooth(Drum(-6, 22, 12, 38), Iron.Brighter(.5f));
        p.AddSmooth(Drum(-7, 20, 14, 4), Ramp.Steel);
        p.PivotPin(V(0, 60), 6.5f);
    }

    static void PaintRamRod(Piece p)
    {
        p.Mark(Drum(-3, 20, 6, 56), Ramp.SteelLight.Brighter(1));
        p.PivotPin(V(0, 20), 6.5f);
    }

    static void PaintThigh(Piece p)
    {
        // Bone, two plates over the knee, and the great one at the hip.
        p.AddSmooth(Capsule(Leg.Hip, Leg.Knee, 23, 18), Iron, relief: 2);
        p.Add(Plate(rim: 2, 0, 140, 46, 156, 52, 128, 40, 116, 12, 116), Hull, relief: 3);
        p.Add(Plate(rim: 2, -10, 152, 42, 168, 51, 140, 44, 133, 6, 125), Hull.Brighter(.5f), relief: 4);
        var haunch = Plate(rim: 4, -29, 170, -29, 198, -14, 214, 14, 214, 30, 200, 47, 156, 42, 148, -2, 136, -14, 144);
        p.Add(haunch, Hull.Brighter(.5f), relief: 5);
        // The pale band is a slanted box cut to the haunch's outline, so it cannot spill over the
        // edge.
        p.Coat(haunch.And(Box(-40, 148, 100, 9).Turned(V(14, 150), .27f)), Pale.Brighter(.5f));
        Crease(p, haunch, V(32, 142), V(16, 214));
        p.Rivets(V(27, 193), V(36, 168), every: 4);
        p.Rivets(V(-14, 208), V(12, 208), every: 4);
        Hub(p, Leg.Hip, 20);
    }

    static void PaintShin(Piece p, Ramp paint)
    {
        p.AddSmooth(Capsule(Leg.Knee, Leg.Ankle, 17, 14), Iron, relief: 2);
        // Plates behind the shin and in front of it.
        p.Add(Plate(rim: 3, -17, 96, -10, 101, 12, 104, 0, 70, -26, 66), Iron.Brighter(.5f));
        var greave = p.Add(Plate(rim: 4, 6, 104, 20, 108, 50, 92, 48, 76, 27, 34, 8, 34, 1, 51, -16, 57, -32, 49, -34, 56),
            paint.Brighter(.5f), relief: 5);
        // Taking away the greave moved by (2, 6) leaves a strip along its lower left edge: where
        // the plate ends at y = 34, the stripe reaches up to 40.
        p.Coat(greave.Less(greave.Moved(2, 6)).And(Box(-50, 20, 86, 44)), Ramp.Hazard);
        Crease(p, greave, V(13, 34), V(38, 92));
        Seam(p, greave, V(-10, 82), V(42, 62));
        p.Vent(-8, 63, 16, 8);
        // Only a shin in other paint gets this patch of hull colour.
        if (paint != Hull) Patch(p, 3, 80, 16, 12, Hull);
        Hub(p, Leg.Ankle, 13);
        // The knee cap.
        var cap = p.Add(Plate(rim: 3, 40, 124, 54, 140, 63, 132, 68, 102, 56, 76, 41, 84), Pale.Brighter(1), relief: 5);
        Crease(p, cap, V(54, 76), V(57, 140));
        foreach (int y in (int[])[90, 124]) Bolt(p, V(51, y));
        Hub(p, Leg.Knee - V(2, 0), 15);
    }

    static void PaintFoot(Piece p)
    {
        // The foot, its heel, three toes and the sole.
        p.Add(Plate(rim: 4, -54, 4, -48, 28, -32, 40, 6, 40, 22, 28, 26, 4), Ramp.Steel, relief: 2);
        p.Add(Plate(rim: 3, -64, 3, -63, 15, -54, 26, -44, 26, -42, 3), Iron.Brighter(.5f), relief: 3);
        p.Vent(-36, 11, 22, 8);
        p.Rivets(V(-40, 25), V(-28, 34), every: 4);
        // The foremost toe comes first, and each one behind overlaps it and is brighter.
        foreach (int x in (int[])[15, 4, -8])
            p.Add(Plate(rim: 2, x, 3, x, 22, x + 4, 26, x + 12, 25, x + 23, 13, x + 26, 3),
                Ramp.Hazard.Brighter(x > 10 ? -.5f : x > 0 ? 0 : .5f), relief: 3);
        Bolt(p, V(-1, 19));
        // The sole runs from -64 to 41, which is HeelBack behind the ankle's x of -13 and ToeAhead
        // in front of it, so change them together.
        p.Add(Chamfer(-64, 0, 105, 6, cut: 1), Ramp.Rubber.Brighter(1));
        for (int x = -58; x < 36; x += 12) p.Brighten(Box(x, 0, 4, 3), -3);
    }
}
