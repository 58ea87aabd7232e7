using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The builder's body in the second look. It carries its sledgehammer on the shoulder. The shaft slides in and out, and the
/// hammer's head opens: its core feeds the beam that the builder builds with.
/// </summary>
static class NewBuilder
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 42, High = 44, Neck = 13;

    /// <summary>How the hammer is held.</summary>
    /// <param name="Lean">radians to the left of upright</param>
    /// <param name="Shaft">pixels from the hand to the middle of its head</param>
    /// <param name="Gap">pixels by which each half of its head has slid away from the core</param>
    /// <param name="Core">tones by which the core is brighter than usual</param>
    /// <param name="Sparks">number of the picture of its sparks; 0 for none</param>
    readonly record struct Hold(Vector2 Hand, float Lean, float Shaft, float Gap = 0, float Core = 0, int Sparks = 0);

    static readonly Hold Shouldered = new(V(4, 7), 1.1f, 27);

    /// <summary>A blow. The game lets sparks fly in the fifth drawing, and shows the first one between two blows.</summary>
    static readonly Hold[] Blow =
    [
        Shouldered, new(V(4, 9), .75f, 25), new(V(8, 11), .1f, 21), new(V(13, 9), -.8f, 17),
        new(V(12, 8), -1.57f, 13), new(V(12, 8), -1.5f, 13), new(V(12, 9), -.9f, 15), new(V(8, 10), .2f, 22),
    ];

    /// <summary>
    /// A rest: the hammer opens, which takes six drawings, and its core goes out. A thump on the shoulder doesn't help, a harder
    /// one does. The game shuts the hammer by the first six, and shows the seventh while the builder beams.
    /// </summary>
    static readonly Hold[] Thump =
    [
        Shouldered, Open(0, gap: 0, down: 1), Open(1, gap: 0), Open(2, gap: 1), Open(2, gap: 3), Open(1, gap: 4, core: 2),
        Open(1, core: 1), Open(1, core: 1), Open(1), Open(1, core: 1), Open(1, core: -2), Open(1, core: .5f), Open(1, core: -2),
        Open(1, core: -3), Open(1, core: -3), Open(1, core: -3), Open(1, core: -3),
        Open(3, core: -3), Open(0, core: -1, down: 1), Open(1, core: -2), Open(1, core: -3), Open(1, core: -3),
        Open(2, core: -3), Open(5, core: -3), Open(6, core: -3), Open(0, gap: 4, core: 2, sparks: 1, down: 2),
        Open(1, gap: 4, core: 2, sparks: 2), Open(2, core: 2, sparks: 3), Open(1, core: 1), Open(1, core: 1), Open(1, core: 1),
    ];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_worker_hammer_new", Shouldered),
        Tape("body_worker_hammer_new_work", Blow),
        Tape("body_worker_hammer_new_idle", Thump),
        Turned("body_worker_hammer_new", Neck, Half, (p, turn) => Paint(p, Carried(turn), turn), NewHeads.Builder),
    ];

    /// <summary>The hammer on the shoulder, open.</summary>
    /// <param name="lifted">Steps of some 2 pixels by which it has left the shoulder.</param>
    /// <param name="down">Pixels by which the hand pulls it down.</param>
    static Hold Open(int lifted, float gap = 3, float core = 0, int sparks = 0, int down = 0) =>
        new(Shouldered.Hand + V(0, lifted / 3 - down), Shouldered.Lean - lifted * .07f, Shouldered.Shaft, gap, core, sparks);

    /// <summary>Seen from the front, the hammer lies behind the head: there it changes shoulders.</summary>
    static Hold Carried(int turn) => turn switch
    {
        1 => new(V(3, 7), 1, 23),
        2 => new(V(1, 7), .75f, 17),
        _ => new(V(0, 7), 0, 11),
    };

    static Sheet Tape(string name, params Hold[] holds) => new(name, 2 * Half, High, holds.Length, foot: (Half, 0), (c, frame) =>
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        Paint(p, holds[frame], turn: 0);
        p.Put(c, relief: 0);
    });

    static void Paint(Piece p, Hold hold, int turn)
    {
        Hammer(p, hold);
        Trunk(p, Ramp.Hazard, high: 14, turn);
        Shaft(p, hold, from: -5, to: 9);
        Arms(p, turn, shoulder: 8, hold.Hand, V(Way(turn, 6, 11), 3), Ramp.Hazard);
    }

    /// <summary>The hammer, whose shaft lies behind the body; Shaft repeats what lies before it.</summary>
    static void Hammer(Piece p, Hold hold)
    {
        Shaft(p, hold, from: 0, hold.Shaft);
        var middle = OnCircle(hold.Hand, hold.Shaft, hold.Lean + MathF.PI / 2);
        var whole = Pod(middle, 8, 5.4f, boxy: 5);
        // A pale cage around the core holds an open head together.
        if (hold.Gap > 0)
            Edged(p, Box(middle.X - 5, middle.Y - 5, 10, 10).Turned(middle, hold.Lean), Ramp.SteelLight.Brighter(1));
        foreach (int side in (int[])[-1, 1])
        {
            Form Part(float from, float to) => whole.And(Box(middle.X + (side < 0 ? -to : from), middle.Y - 9, to - from, 18))
                .Moved(side * hold.Gap, 0).Turned(middle, hold.Lean);
            Edged(p, Part(0, 9), Ramp.SteelLight.Brighter(1));
            p.Coat(Part(0, 4), Ramp.RedCloth.Brighter(.5f));
        }
        // Even when it has gone out, the core stays blue: a dark one would be a gap in the hammer.
        var core = Ball(middle, 2 + hold.Gap * .4f);
        if (hold.Core > -1) p.Mark(core, Ramp.Energy.Brighter(hold.Core));
        else
        {
            p.Mark(core, Ramp.Glass.Brighter(-.5f));
            if (hold.Core > -3) p.Mark(Ball(middle, 1.2f), Ramp.Energy);
        }
        foreach (var spark in Sparks(hold.Sparks)) p.Dot(middle.X + spark.X, middle.Y + spark.Y, Ramp.Energy, Tone.High);
    }

    static Vector2[] Sparks(int picture) => picture switch
    {
        1 => [V(-3, 6), V(3, 7), V(-7, 4)],
        2 => [V(-6, 9), V(1, 11), V(-11, 5), V(-9, -2)],
        3 => [V(-9, 10), V(-14, 3)],
        _ => [],
    };

    static void Shaft(Piece p, Hold hold, float from, float to) => Edged(p,
        Drum(hold.Hand.X - 1.5f, hold.Hand.Y + from, 3, to - from).Turned(hold.Hand, hold.Lean), Ramp.SteelLight.Brighter(.5f));
}
