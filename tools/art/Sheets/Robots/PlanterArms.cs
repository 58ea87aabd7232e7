using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The planter's long arms, which come out of its shoulder in place of the short one. The foot point is on the soil, between
/// the robot and the place where it digs and sows. Outside domes that point is Robot.SPADE_AHEAD pixels ahead of the robot.
/// </summary>
/// <param name="suffix">Ends the names of the sheets.</param>
/// <param name="shoulder">Place of the shoulder.</param>
/// <param name="folded">Place of the hand before the arm comes out.</param>
/// <param name="slides">Whether the arm slides in and out, so that it is always a little bent; otherwise it folds.</param>
/// <param name="spade">Paints the spade, whose handle lies at 0.</param>
sealed class PlanterArms(string suffix, Vector2 shoulder, Vector2 folded, bool slides, Action<Piece, float> spade)
{
    /// <summary>
    /// Digging: frames of reaching out, frames of a scoop, number of scoops, and frames of the way back. The game counts on them,
    /// too (Robot.SPADE_OUT, SPADE_WORK and SPADE_SCOOPS).
    /// </summary>
    const int ReachFrames = 8, ScoopFrames = 8, Scoops = 3, BackFrames = 8;

    /// <summary>
    /// Sowing, once the arm has reached out: frames for a seed, number of seeds, frames of patting the soil and of holding still.
    /// </summary>
    const int SeedFrames = 16, Seeds = 3, PatFrames = 16, HoldFrames = 8;

    /// <summary>Length of each half of an arm that folds.</summary>
    const float Bone = 27;

    /// <summary>The place where the planter digs.</summary>
    static readonly Vector2 Soil = V(18, 0);

    public static readonly Sheet[] Sheets =
    [
        .. new PlanterArms("", V(-27, 26), V(-13, 33), slides: false, (p, turn) => PlanterBody.Spade(p, default, turn)).Both,
        .. new PlanterArms("_new", V(-33, 20), V(-15, 18), slides: true, NewPlanter.LongSpade).Both,
    ];

    Sheet[] Both =>
    [
        new("garden_spade_arm" + suffix, 84, 60, ReachFrames + Scoops * ScoopFrames + BackFrames, foot: (44, 2), Dig),
        new("garden_seed_arm" + suffix, 84, 60, ReachFrames + Seeds * SeedFrames + PatFrames + HoldFrames, foot: (44, 2), Sow),
    ];

    void Dig(Canvas c, int frame)
    {
        if (frame < ReachFrames)
        {
            float k = Noise.Ease((frame + 1f) / ReachFrames);
            Spade(c, Vector2.Lerp(folded, Raised, k), float.Lerp(2.4f, .5f, k));
        }
        else if (frame >= ReachFrames + Scoops * ScoopFrames)
        {
            float k = Noise.Ease((frame - ReachFrames - Scoops * ScoopFrames + 1f) / BackFrames);
            Spade(c, Vector2.Lerp(Raised, folded, k), float.Lerp(.5f, 2.4f, k));
        }
        else
        {
            int i = frame - ReachFrames, step = i % ScoopFrames, done = i / ScoopFrames;
            Heap(c, done * 2 + (step > 5 ? 2 : 0));
            var (hand, turn) = Stroke[step];
            Spade(c, V(hand.X, hand.Y), turn);
            if (step is 4 or 5 or 6) Clods(c, step - 4);
        }
    }

    /// <summary>The hand between two scoops.</summary>
    static readonly Vector2 Raised = V(10, 22);

    /// <summary>A scoop, frame by frame: where the hand is, and how the blade is turned.</summary>
    static readonly (Vector2 Hand, float Turn)[] Stroke =
    [
        (V(11, 19), .35f), (V(13, 14), .3f), (V(14, 9), .3f), (V(13, 9), .7f),
        (V(11, 15), 1.1f), (V(9, 20), 1.3f), (V(8, 22), 1), (V(10, 22), .6f),
    ];

    void Spade(Canvas c, Vector2 hand, float turn)
    {
        var held = new Piece(-16, -16, 32, 32);
        spade(held, turn);
        held.Put(c, hand - V(0, 2), relief: 0);
        Arm(c, hand);
    }

    static void Clods(Canvas c, int age)
    {
        for (int i = 0; i < 4; i++)
            c.Dot(24 - age * 3 + i * 2, 8 + age * 6 - age * age * 2 + i % 2 * 2, Ramp.DustCloud, Tone.Shadow + i % 2);
    }

    /// <summary>What it has dug out lies beside the hole.</summary>
    static void Heap(Canvas c, int high)
    {
        if (high > 0) c.Paint(Ball(V(27, 0), 4 + high * .6f, high * .8f).And(Box(18, 0, 18, 9)), Ramp.Soil.Brighter(1));
    }

    void Sow(Canvas c, int frame)
    {
        const int SOWN = ReachFrames + Seeds * SeedFrames, DONE = SOWN + PatFrames;
        var over = Soil + V(-1, 15);
        if (frame < ReachFrames)
        {
            Hand(c, Vector2.Lerp(folded, over + V(-5, 0), Noise.Ease((frame + 1f) / ReachFrames)), open: false);
            return;
        }
        if (frame < SOWN)
        {
            int i = frame - ReachFrames, seed = i / SeedFrames, step = i % SeedFrames;
            var at = over + V((seed - 1) * 5, step < 4 ? 0 : 1);
            if (step is >= 4 and < 12)
                c.ToneRows(V(at.X + 1, Math.Max(1, at.Y - 3 - (step - 4) * (step - 4) * .35f)), Ramp.Amber, "3", "2");
            for (int s = 0; s <= seed; s++)
                if (s < seed || step >= 12) c.Dot(Soil.X + (s - 1) * 5, 0, Ramp.Amber, Tone.Base);
            Hand(c, at, open: step is >= 3 and < 9);
            return;
        }
        int passed = frame - SOWN;
        Sprout(c, Math.Clamp((frame - SOWN - 4) / 4, 0, 4));
        // The hand pats the soil to the left and to the right of the sprout in turn, 4 frames each; then it holds still above it.
        var pat = frame < DONE ? V(passed / 4 % 2 == 0 ? -8 : 8, passed % 4 is 1 or 2 ? 5 : 8) : V(-9, 12);
        Hand(c, Soil + pat, open: frame >= DONE);
    }

    static void Sprout(Canvas c, int high)
    {
        if (high == 0) return;
        for (int y = 0; y < high + 1; y++) c.Dot(Soil.X, y, Ramp.Leaf, Tone.Base);
        if (high > 1) c.ToneRows(Soil + V(-3, high), Ramp.Leaf, high > 3 ? "44...44" : "4.....4", ".43.34.", "..323..");
    }

    /// <summary>A soft claw with a lamp over what it plants.</summary>
    void Hand(Canvas c, Vector2 at, bool open)
    {
        float wide = open ? 3 : 1.6f;
        c.Paint(Capsule(at, at + V(-wide, -5), 1.2f), Ramp.Ivory.Brighter(1));
        c.Paint(Capsule(at, at + V(wide, -5), 1.2f), Ramp.Ivory.Brighter(1));
        Arm(c, at);
        c.Light(at + V(0, 1), radius: 1, Ramp.Green, lightScale: .2f);
    }

    /// <summary>Two sleeves with a rod that slides out of each, and a glove.</summary>
    void Arm(Canvas c, Vector2 hand)
    {
        var p = new Piece(-44, -2, 84, 60);
        var elbow = WalkerKit.Bend(shoulder, hand, slides ? Vector2.Distance(shoulder, hand) * .56f : Bone, way: 1);
        foreach (var (from, to) in ((Vector2, Vector2)[])[(shoulder, elbow), (elbow, hand)])
        {
            p.AddSmooth(Capsule(from, to, 1.4f), Ramp.SteelLight.Brighter(1));
            var sleeve = WalkerKit.Edged(p, WalkerKit.Tapered(from, to, (Share: 0, Half: 2.8f), (.6f, 2.4f)),
                Ramp.Leaf.Brighter(.5f));
            p.Coat(sleeve.And(WalkerKit.Tapered(from, to, (Share: .5f, Half: 3), (.6f, 3))), Ramp.Ivory.Brighter(.5f));
        }
        WalkerKit.Hub(p, elbow, 3.2f, brighter: .5f);
        RobotBodies.Shoulder(p, shoulder, Ramp.Leaf);
        WalkerKit.Edged(p, Ball(hand, 3), Ramp.Ivory.Brighter(1));
        p.Put(c, relief: 0);
    }
}
