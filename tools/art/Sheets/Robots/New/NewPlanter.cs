using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The planter's body in the second look: a long apron, and a spade whose shaft slides in. The planter carries it upright, with
/// one hand in the pocket.
/// </summary>
static class NewPlanter
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 42, High = 48, Neck = 22;

    /// <summary>Height of the shoulders.</summary>
    const float Shoulder = 14;

    /// <summary>How the planter holds its spade, in the hand that is farther from the viewer.</summary>
    /// <param name="Lean">radians to the left of upright</param>
    /// <param name="Shaft">pixels from the hand to the blade</param>
    /// <param name="Near">Place of the other hand; null when that arm is drawn in.</param>
    /// <param name="Notes">number of the picture of flying notes; 0 for none</param>
    readonly record struct Hold(Vector2 Hand, float Lean, float Shaft, Vector2? Near, int Notes = 0)
    {
        /// <summary>Whether the spade is behind the trunk.</summary>
        public bool Behind { get; init; }

        /// <summary>The guitar's neck goes up by some pixels.</summary>
        public Hold Kicked(float up) => this with { Hand = Hand + V(0, up), Lean = Lean + up * .06f };
    }

    static readonly Vector2 Pocket = V(2, 6);
    static readonly Hold Upright = new(V(18, 10), -.1f, 12, Pocket), Guitar = new(V(18, 15), 1.95f, 7, Pocket);

    /// <summary>
    /// A rest: the spade is twirled, becomes a guitar, and the planter plays on its blade. The last chord is the loudest.
    /// </summary>
    static readonly Hold[] Song =
    [
        Upright, Twirl(0, down: 2), Twirl(0, down: 1), Twirl(.2f), Twirl(.5f), Twirl(.8f), Twirl(1), Twirl(1, down: 1),
        Strum(1), Strum(0, 1), Strum(-1, 2), Strum(0, 3), Strum(1, 4), Strum(-1, 5), Strum(-1, 6), Strum(1, 7), Strum(-1, 8),
        Strum(0, 9), Strum(1, 10), Strum(-1, 11), Strum(-1, 12),
        Strum(1), Strum(2), Strum(2), Strum(2), Strum(-1.4f, 13).Kicked(3), Strum(-1.4f, 14).Kicked(2),
        Strum(-1.4f, 15).Kicked(1), Strum(-1.4f, 16), Strum(-1.2f, 17), Strum(-1, 18), Twirl(1, down: 1), Twirl(.8f), Twirl(.5f),
        Twirl(.2f), Twirl(0, down: 1), Upright,
    ];

    /// <summary>Where notes fly, from the string to the sky; each picture shows one more step.</summary>
    static readonly Vector2[] Flight = [V(18, 22), V(21, 26), V(22, 30), V(25, 34), V(27, 38), V(27, 42)];

    static readonly string[] Single = [".444", ".4.4", ".4..", "44..", "44.."],
        Pair = ["444444", "4....4", "4....4", "44..44", "44..44"];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_garden_spade_new", Upright),
        Tape("body_garden_spade_new_idle", Song),
        // The spade is drawn in and hung up behind the apron. Then the game draws longer arms, which dig.
        Tape("body_garden_spade_new_stow", [.. Enumerable.Range(0, 8).Select(Stowed)]),
        Turned("body_garden_spade_new", Neck, Half, (p, turn) => Paint(p, Carried(turn), turn), NewGardenHeads.Planter),
    ];

    /// <summary>The spade on its way from upright (0) to the guitar (1), round the hand.</summary>
    static Hold Twirl(float done, float down = 0)
    {
        float over = Timing.Hump(done);
        return new(Vector2.Lerp(Upright.Hand, Guitar.Hand, done) + V(0, 6 * over - down),
            float.Lerp(Upright.Lean, Guitar.Lean - MathF.Tau, done),
            float.Lerp(Upright.Shaft, Guitar.Shaft, done) - 8 * over, Pocket);
    }

    /// <summary>The hand on the strings.</summary>
    /// <param name="up">1 above the strings, −1 below, 2 high in the air</param>
    static Hold Strum(float up, int notes = 0) =>
        Guitar with { Near = up == 2 ? V(-13, 20) : V(3 - up, 9 + 4 * up), Notes = notes };

    /// <summary>First the shaft slides in, then the spade goes behind the trunk, while the near arm is drawn in.</summary>
    static Hold Stowed(int frame)
    {
        Vector2? near = frame switch { < 4 => Pocket, 4 => V(-2, 8), 5 => V(-6, 7), 6 => V(-7, 10), _ => null };
        return new(Vector2.Lerp(Upright.Hand, V(1, 5), Timing.Eased(frame, 3, 7)), Upright.Lean,
            float.Lerp(Upright.Shaft, 1, Timing.Eased(frame, 0, 4)), near) { Behind = frame > 3 };
    }

    /// <summary>The spade as a long arm holds it, with the blade down.</summary>
    public static void LongSpade(Piece p, float turn) => Spade(p, new(default, turn + MathF.PI, 1, null));

    /// <summary>The spade is drawn in and changes hands before the apron.</summary>
    static Hold Carried(int turn) => turn switch
    {
        1 => new(V(15, 8), -.1f, 9, V(1, 6)),
        2 => new(V(9, 5), -.05f, 4, V(-3, 6)),
        _ => new(V(1, 2), 0, 4, V(-5, 7)),
    };

    static Sheet Tape(string name, params Hold[] holds) => new(name, 2 * Half, High, holds.Length, foot: (Half, 0), (c, frame) =>
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        Paint(p, holds[frame], turn: 0);
        p.Put(c, relief: 0);
        Notes(c, holds[frame].Notes);
    });

    static void Paint(Piece p, Hold hold, int turn)
    {
        if (hold.Behind) Spade(p, hold);
        if (turn < 2) Arm(p, V(8, Shoulder), hold.Hand, Ramp.Leaf, side: 1);
        Trunk(p, Ramp.Leaf, Neck + 1, turn);
        void ApronPocket() => Edged(p, Chamfer(MathF.Round(Way(turn, -1, -6)), 3, 11, 4, cut: 0, cutBelow: 1),
            RobotRamps.Straw.Brighter(1));
        ApronPocket();
        if (!hold.Behind) Spade(p, hold);
        if (turn > 1) Arm(p, V(Way(turn, 4, 10.5f), Shoulder), hold.Hand, Ramp.Leaf, side: 1);
        else if (!hold.Behind) Edged(p, Pod(hold.Hand, 3.7f, 3.7f, boxy: 2.1f), Ramp.Ivory.Brighter(1));
        if (hold.Near is { } near) Arm(p, V(Way(turn, -7, -10.5f), Shoulder), near, Ramp.Leaf);
        if (hold.Near == Pocket) ApronPocket();
    }

    static void Spade(Piece p, Hold hold)
    {
        Form Held(Form form) => form.Moved(hold.Hand.X, hold.Hand.Y).Turned(hold.Hand, hold.Lean);
        Edged(p, Held(Drum(-1, -4, 2, hold.Shaft + 5)), Ramp.SteelLight.Brighter(1));
        Edged(p, Held(Drum(-1.7f, -7, 3.4f, 10)), Ramp.Bark.Brighter(1));
        Edged(p, Held(Box(-3.5f, -9, 7, 2.6f)), Ramp.RedCloth.Brighter(.5f));
        float low = hold.Shaft;
        var blade = Poly(-5.5f, low, -5.5f, low + 8, 0, low + 14, 5.5f, low + 8, 5.5f, low);
        Edged(p, Held(blade), Ramp.SteelLight.Brighter(1.5f), bevel: 1);
        p.Brighten(Held(Box(-.7f, low, 1.4f, 9)), -1.5f);
        p.AddSmooth(Held(Box(-2.5f, low - 1, 5, 2.4f)), Ramp.RedCloth.Brighter(.5f));
    }

    static void Notes(Canvas c, int picture)
    {
        // Pictures in which a note is struck, and its place beside the others. The last ones are a chord.
        foreach (var (struck, aside) in ((int, int)[])[(1, 5), (4, 0), (7, 5), (10, 0), (13, -2), (13, 8)])
            if (picture - struck is >= 0 and var age && picture > 0 && age < Flight.Length)
                c.ToneRows(Flight[age] + V(aside, aside == 8 ? -3 : 0), Ramp.Hazard, aside == 8 ? Pair : Single);
    }
}
