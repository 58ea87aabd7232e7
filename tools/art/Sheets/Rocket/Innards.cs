/*
 * Builds a sheet of 256 small sprites, grouped by kind and then by turn. For each frame Paint
 * picks one drawing method from Kinds, lets it fill an empty piece centred on the origin, and
 * turns the finished piece as it goes onto the canvas. The drawing methods therefore work upright
 * and share no state; each lays its forms from back to front, so the order of its calls decides
 * what stays visible.
 */
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What flies out of a bursting rocket: sixteen things, each in sixteen turns.</summary>
static class Innards
{
    /// <summary>
    /// A drawing must stay within 11 pixels of the origin, half of Size, or its corners leave the
    /// frame at some turns.
    /// </summary>
    const int Size = 22, Turns = 16;

    /// <summary>
    /// The game knows the cable, the board, the plate, the nozzle and the connector by their places (RocketWreck.CABLE_KIND …).
    /// </summary>
    static readonly Action<Piece>[] Kinds =
        [Gear, Tank, Elbow, Cable, Board, Spring, Wheel, Strut, Plate, Bottle, Cushion, Gauge, Nozzle, Fin, Connector, Flowerpot];

    public static readonly Sheet Sheet =
        new("rocket_innards", Size, Size, Kinds.Length * Turns, foot: (Size / 2, Size / 2), Paint);

    /// <summary>
    /// The quotient of frame and Turns is the kind, the remainder its turn: frame 53 gives kind 3,
    /// the cable, and turn 5, which is 5/16 of a circle or 112.5 degrees. Reordering Kinds thus
    /// moves whole blocks of 16 frames.
    /// </summary>
    static void Paint(Canvas c, int frame)
    {
        var p = new Piece(-Size / 2, -Size / 2, Size, Size);
        Kinds[frame / Turns](p);
        p.Put(c, turn: frame % Turns * MathF.Tau / Turns, relief: 0);
    }

    static void Draw(this Piece p, Form form, Ramp ramp, float brighter = .5f) => p.Mark(form, ramp.Brighter(brighter));

    /// <summary>
    /// Three bars through the middle, 60 degrees apart, make six teeth; each shows 2 pixels beyond
    /// the ball of radius 4.
    /// </summary>
    static void Gear(Piece p)
    {
        for (int i = 0; i < 3; i++) p.Draw(Box(-6, -1.2f, 12, 2.4f).Turned(default, i * MathF.PI / 3), Bronze);
        p.Draw(Ball(default, 4), Bronze);
        p.Draw(Ball(default, 1.5f), Soot);
    }

    static void Tank(Piece p)
    {
        p.Draw(Box(-1, 3, 3, 4), Ramp.SteelLight);
        p.Draw(Ball(default, 5), Foil);
    }

    static void Elbow(Piece p)
    {
        p.Draw(Capsule(V(-5, -2), V(2, -2), 2), Bronze);
        p.Draw(Capsule(V(2, -2), V(3, 5), 2), Bronze);
        p.Draw(Box(-7, -5, 2, 6), Ramp.SteelLight);
    }

    /// <summary>
    /// Neighbouring capsules share a point of the way, so their round ends close the bends.
    /// </summary>
    static void Cable(Piece p)
    {
        Vector2[] way = [V(-7, -2), V(-3, 2), V(2, -2), V(6, 1)];
        for (int i = 1; i < way.Length; i++) p.Draw(Capsule(way[i - 1], way[i], 1.2f), Red);
        p.Draw(Ball(V(7, 2), 1.5f), Foil, brighter: 1);
    }

    static void Board(Piece p)
    {
        p.Draw(Box(-6, -4, 12, 8), Ramp.Teal);
        p.Coat(Box(-4, -1, 4, 3), Soot);
        p.Coat(Box(2, 0, 2, 2), Enamel);
        p.Coat(Box(-5, -4, 10, 2), Foil);
    }

    static void Spring(Piece p)
    {
        for (int x = -6; x < 6; x += 4) p.Draw(Capsule(V(x, -3), V(x + 3, 3), 1.1f), Ramp.SteelLight, brighter: 1);
        p.Draw(Box(-7, -1, 14, 2), BlueSteel);
    }

    /// <summary>
    /// The spoke comes first, because the ring, 3.4 to 5.5 from the middle, has to cover its ends
    /// at 4.
    /// </summary>
    static void Wheel(Piece p)
    {
        p.Draw(Box(-4, -1, 8, 2), Ramp.SteelLight);
        p.Draw(Ring(default, 5.5f, 3.4f), Red);
    }

    static void Strut(Piece p)
    {
        p.Draw(Box(0, -1, 8, 2), Enamel, brighter: 1);
        p.Draw(Box(-8, -2, 9, 4), BlueSteel, brighter: 1);
    }

    static void Plate(Piece p)
    {
        p.Draw(Poly(-6, -4, 3, -5, 6, -1, 3, 1, 5, 5, -5, 4), Enamel);
        p.Coat(Box(-7, -6, 4, 12), Red);
    }

    static void Bottle(Piece p)
    {
        p.Draw(Box(4, -1, 4, 2), Bronze);
        p.Draw(Capsule(V(-4, 0), V(2, 0), 3), Ramp.Teal);
        p.Coat(Box(-2, -3, 2, 6), Enamel);
    }

    static void Cushion(Piece p)
    {
        p.Draw(Capsule(V(-3, 5), V(-3, -3), 2.4f), Rust, brighter: 1);
        p.Draw(Capsule(V(-2, -4), V(4, -4), 2.2f), Rust, brighter: 1);
    }

    static void Gauge(Piece p)
    {
        p.Draw(Box(-1, -7, 2, 4), Bronze);
        p.Draw(Ball(default, 4.5f), BlueSteel, brighter: 1);
        p.Coat(Ball(default, 3), Enamel.Brighter(1));
        p.Coat(Box(0, -1, 3, 2), Red);
    }

    static void Nozzle(Piece p)
    {
        p.Draw(Poly(-6, -6, 6, -6, 4, 0, 2, 4, -2, 4, -4, 0), Bronze);
        p.Coat(Box(-7, -6, 14, 2), Soot);
        p.Draw(Box(-3, 3, 6, 3), BlueSteel, brighter: 1);
    }

    static void Fin(Piece p) => p.Draw(Poly(-5, -6, -1, -3, 5, -4, 2, 0, 4, 6, -3, 2), Red);

    /// <summary>
    /// The body comes last and hides the cable's end and the first pixel of both prongs, which
    /// start at x 3 while the body reaches 4.
    /// </summary>
    static void Connector(Piece p)
    {
        p.Draw(Capsule(V(-7, -2), V(-2, 0), 1.2f), Soot, brighter: 1);
        p.Draw(Box(3, -3, 4, 2), Foil, brighter: 1);
        p.Draw(Box(3, 1, 4, 2), Foil, brighter: 1);
        p.Draw(Chamfer(-3, -4, 7, 8, cut: 1, cutBelow: 1), Ramp.Hazard);
    }

    /// <summary>
    /// Both leaves start at the pot's upper edge, height 0, so the pot is drawn over their round
    /// lower ends.
    /// </summary>
    static void Flowerpot(Piece p)
    {
        p.Draw(Capsule(V(0, 0), V(-3, 5), 1, 2), Ramp.Leaf);
        p.Draw(Capsule(V(0, 0), V(3, 4), 1, 2), Ramp.Leaf);
        p.Draw(Poly(-3, -6, 3, -6, 4, 0, -4, 0), Rust, brighter: 1);
    }
}
