/*
 * Draws both legs from one set of parts that differs only in the shin, in the coordinates of the
 * upright titan with the ground at y 0. Paint takes the joints of a pose and puts each part's
 * pivot on its own: thigh on hip, shin on knee, heel on ankle, toe on the ball. Leg holds these
 * joints at rest, and WreckSheets measures its turns from them.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The titan's legs. The far shin is a spare, still in its primer; the toes are yellow like the walker's.</summary>
static class TitanLegs
{
    public static readonly WarLeg Leg = new(Hip: V(-12, 84), Knee: V(3, 49), Ankle: V(-22, 16), ToBall: V(14, -12));

    /// <summary>
    /// Pixels from the ankle back to the end of the heel's sole, and forward to that of the toe's. They must fit the soles that
    /// PaintHeel and PaintToe draw.
    /// </summary>
    public const int HeelBack = 24, ToeAhead = 31;

    public static readonly WarPart
        Thigh = new(Leg.Hip, (Left: -34, Low: 34, Wide: 56, High: 66), PaintThigh),
        Shin = new(Leg.Knee, (-44, 6, 70, 62), p => PaintShin(p, Hull)),
        SpareShin = new(Leg.Knee, (-44, 6, 70, 62), p => PaintShin(p, Primer)),
        Heel = new(Leg.Ankle, (-48, 0, 50, 28), PaintHeel),
        Toe = new(Leg.Ankle + Leg.ToBall, (-14, 0, 26, 20), PaintToe);

    public static void Paint(Canvas c, LegJoints leg, Finish finish)
    {
        // The order matters: the heel covers the toe's rear, and the shin comes last to lay its
        // knee cap over the thigh's end. A finish that contains Far gets the spare shin.
        Toe.PaintAt(c, leg.Ball, leg.Toe, finish);
        Heel.PaintAt(c, leg.Ankle, leg.Heel, finish, shadow: 1);
        Thigh.PaintAt(c, leg.Hip, leg.Thigh, finish);
        (finish.HasFlag(Finish.Far) ? SpareShin : Shin).PaintAt(c, leg.Knee, leg.Shin, finish);
    }

    static void PaintThigh(Piece p)
    {
        p.Piston(V(-22, 76), V(-11, 46), barrel: 15, radius: 3, Iron);
        p.AddSmooth(Capsule(Leg.Hip, Leg.Knee, 10, 8), Iron, relief: 2);
        var plate = p.Add(Plate(rim: 2, -17, 80, -5, 91, 4, 87, 13, 64, 9, 57, -3, 55, -12, 63), Hull.Brighter(.5f), relief: 3);
        Crease(p, plate, V(6, 55), V(-3, 90));
        p.Rivets(V(-10, 67), V(-3, 59), every: 3);
        Hub(p, Leg.Hip, 10);
    }

    static void PaintShin(Piece p, Ramp paint)
    {
        p.AddSmooth(Capsule(Leg.Knee, Leg.Ankle, 8, 7), Iron, relief: 2);
        p.Add(Plate(rim: 2, -19, 47, -28, 43, -35, 27, -30, 22, -18, 30), Iron.Brighter(.5f));
        // The greave with a pale edge and three slots.
        var greave = p.Add(Plate(rim: 3, -9, 52, 9, 44, 8, 34, -3, 15, -12, 15, -16, 24, -25, 26, -31, 23, -22, 45),
            paint.Brighter(.5f), relief: 3);
        Crease(p, greave, V(-11, 15), V(2, 44));
        // The pale edge is what a copy moved 1 right and 4 up leaves bare; the box ends it at y
        // 31, below the slots.
        p.Coat(greave.Less(greave.Moved(1, 4)).And(Box(-40, 10, 50, 21)), Pale);
        for (int i = 0; i < 3; i++) p.Recess(Box(-20 + i * 2, 33 + i * 4, 8, 2), Ramp.Rubber, deep: 1);
        Hub(p, Leg.Ankle, 6.5f);
        // The knee cap.
        var cap = p.Add(Plate(rim: 2, 5, 58, 13, 66, 18, 60, 20, 46, 13, 33, 5, 38), Pale.Brighter(1), relief: 3);
        Crease(p, cap, V(12, 33), V(14, 66));
        Hub(p, Leg.Knee - V(1, 0), 7.5f);
    }

    static void PaintHeel(Piece p)
    {
        p.Add(Plate(rim: 2, -40, 2, -38, 14, -30, 19, -16, 20, -7, 14, -7, 2), Ramp.Steel);
        p.Add(Plate(rim: 2, -46, 2, -45, 10, -39, 14, -35, 14, -33, 2), Iron.Brighter(.5f), relief: 2);
        p.Rivets(V(-29, 7), V(-14, 7), every: 4);
        // HeelBack rests on this left end: the ankle's x of -22, less 24, is -46.
        Sole(p, -46, wide: 39);
    }

    static void PaintToe(Piece p)
    {
        p.Add(Plate(rim: 2, -12, 1, -12, 15, -3, 15, 7, 9, 9, 1), Ramp.Hazard.Brighter(.5f));
        p.Rivets(V(-4, 12), V(-4, 6), every: 3);
        // This sole ends at x 9, which is ToeAhead's 31 from the ankle. It overlaps the heel's
        // from -12 to -7, around the ball joint at -8.
        Sole(p, -12, wide: 21);
    }

    static void Sole(Piece p, int left, int wide)
    {
        p.Add(Box(left, 0, wide, 4), Ramp.Rubber.Brighter(1));
        // Grooves come every 7 pixels, at x -41 to -13 under the heel, and at -7 and 0 under the
        // toe; the bound keeps them off the sole's end.
        for (int x = left + 5; x < left + wide - 3; x += 7) p.Brighten(Box(x, 0, 2, 2), -3);
    }
}
