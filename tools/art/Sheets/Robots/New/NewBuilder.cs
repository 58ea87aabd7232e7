using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The builder's body in the second look. It carries its sledgehammer on the shoulder; the shaft slides in and out.
/// </summary>
static class NewBuilder
{
    /// <summary>Half the width, and the height, of all its sheets.</summary>
    const int Half = 42, High = 44;

    /// <summary>How the hammer is held.</summary>
    /// <param name="Turn">radians to the left of upright</param>
    /// <param name="Shaft">pixels from the hand to the middle of its head</param>
    readonly record struct Hold(Vector2 Hand, float Turn, float Shaft);

    static readonly Hold Shouldered = new(V(4, 7), 1.1f, 27);

    /// <summary>A blow. The game lets sparks fly in the fifth drawing, and shows the first one between two blows.</summary>
    static readonly Hold[] Blow =
    [
        Shouldered, new(V(4, 9), .75f, 25), new(V(8, 11), .1f, 21), new(V(13, 9), -.8f, 17),
        new(V(12, 8), -1.57f, 13), new(V(12, 8), -1.5f, 13), new(V(12, 9), -.9f, 15), new(V(8, 10), .2f, 22),
    ];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_worker_hammer_new", Shouldered),
        Tape("body_worker_hammer_new_work", Blow),
    ];

    static Sheet Tape(string name, params Hold[] holds) => new(name, 2 * Half, High, holds.Length, foot: (Half, 0), (c, frame) =>
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        var hold = holds[frame];
        Hammer(p, hold);
        Trunk(p, Ramp.Hazard, high: 14);
        Shaft(p, hold, from: -5, to: 9);
        Arm(p, V(-7, 8), hold.Hand, Ramp.Hazard);
        p.Put(c, relief: 0);
    });

    /// <summary>A sledgehammer with a glowing core. Its shaft lies behind the body; Shaft repeats what lies before it.</summary>
    static void Hammer(Piece p, Hold hold)
    {
        Shaft(p, hold, from: 0, hold.Shaft);
        var middle = OnCircle(hold.Hand, hold.Shaft, hold.Turn + MathF.PI / 2);
        var head = Edged(p, Pod(middle, 8, 5.4f, boxy: 5).Turned(middle, hold.Turn), Ramp.SteelLight.Brighter(1));
        p.Coat(head.And(Box(middle.X - 4, middle.Y - 9, 8, 18).Turned(middle, hold.Turn)), Ramp.RedCloth.Brighter(.5f));
        p.Mark(Ball(middle, 2), Ramp.Cyan);
    }

    static void Shaft(Piece p, Hold hold, float from, float to) => Edged(p,
        Drum(hold.Hand.X - 1.5f, hold.Hand.Y + from, 3, to - from).Turned(hold.Hand, hold.Turn), Ramp.SteelLight.Brighter(.5f));
}
