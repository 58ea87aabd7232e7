using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What chassis of the second look on tracks, wheels and jets share. Driving, parking and turning are one picture, seen from
/// different sides.
/// </summary>
static class NewRolling
{
    /// <summary>A chassis as it is seen in one frame.</summary>
    /// <param name="View">the side from which it is seen</param>
    /// <param name="Frame">number of the frame in its walk</param>
    /// <param name="Parked">how far it is parked, 0 to 1</param>
    public readonly record struct Look(TurnView View, int Frame, float Parked)
    {
        public bool Turns => View != TurnView.Side;
    }

    /// <summary>How far a chassis is parked in each frame of its turn: one that stands gets up for it.</summary>
    static readonly float[] Rising = [.5f, 0, 0, 0, 0];

    /// <param name="high">Height of the chassis, or of its mount if that is higher.</param>
    /// <param name="walk">Frames of its walk.</param>
    public static Sheet[] Family(string name, int high, int walk, Action<Piece, Look> paint) => ParkingChassis.Family(name, high,
        (p, frame, parked) => paint(p, new(TurnView.Side, frame % walk, parked)),
        (p, view) => paint(p, new(view, 0, Rising[view.Frame])), walk, half: 25);

    /// <summary>A shell pressed from one piece: enamel behind the line that runs through the figure, ivory before it.</summary>
    /// <param name="side">The shell as it is seen from the side.</param>
    /// <param name="half">Half its width, across the chassis.</param>
    /// <param name="line">Pixels from the middle to the line.</param>
    public static void Shell(Piece p, TurnView view, Form side, float half, Toned coat, float line = 4)
    {
        var whole = view.Thick(side, -half, half);
        if (view.Frontal) whole = Drum(-half - 1, 0, 2 * half + 2, 40).And(whole);
        Edged(p, whole, Ramp.Ivory.Brighter(.5f));
        if (!view.Frontal) p.Coat(view.Seen(side.And(Box(-60, 0, 60 + line, 60)), half), coat);
    }

    /// <summary>A headlamp in its socket, on the very front of a chassis.</summary>
    public static void Headlamp(Piece p, TurnView view, float along, float y)
    {
        float x = MathF.Round(view.Frontal ? 0 : view.X(along, 0));
        Edged(p, Ball(V(x, y), 2.3f).Flat(), Ramp.Steel);
        p.Mark(Ball(V(x, y), 1.5f).Flat(), Ramp.Amber.Brighter(.5f));
        p.Dot(x - 1, y, Ramp.Amber, Tone.High);
    }
}
