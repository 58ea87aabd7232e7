namespace Tarnwel;

// The boss's four blows, and the pose of its arm in each phase. A pose is the four points of a curve, from the root to the tip.
// X is pixels into the rock, and below 0 in front of it; Y is pixels above the ground.
public partial class RiftBoss
{
    /// <summary>
    /// One slam on the ground, two of them, a slam that hangs in the air before it comes down, or a sweep along the ground.
    /// </summary>
    public enum Blow { Slam, Double, Feint, Sweep }

    /// <summary>Pixels by which a blow may stray from its poses, along the ground and upward.</summary>
    const float VARY_D = 10, VARY_UP = 8;

    /// <summary>RUB_IN: seconds in which the arm reaches the eye to rub it. RUB_RATE: strokes over the eye per second.</summary>
    const float RUB_IN = 0.6f, RUB_RATE = 0.8f;

    /// <summary>Seconds in which upright spikes lie down while the arm rests.</summary>
    const float SPIKES_DOWN = 0.5f;

    /// <summary>Share of a sweep after which the arm drags over the ground.</summary>
    const float SCUFF_FROM = 0.35f;

    /// <summary>Chance of each blow, in the order of <see cref="Blow"/>; the others share that of the one just struck.</summary>
    static readonly float[] BLOW_W = [0.35f, 0.25f, 0.2f, 0.2f];

    static readonly Vector2[]
        HIDDEN = [RiftArt.ROOT_AT, new(189, 53),  new(188, 54),  new(187, 55)],
        RAISE  = [RiftArt.ROOT_AT, new(160, 92),  new(100, 182), new(40, 142)],
        WINDUP = [RiftArt.ROOT_AT, new(176, 142), new(140, 232), new(94, 222)],
        SLAM   = [RiftArt.ROOT_AT, new(138, 62),  new(96, 4),    new(-8, 8)],
        REWIND = [RiftArt.ROOT_AT, new(160, 112), new(110, 150), new(50, 120)],
        COIL   = [RiftArt.ROOT_AT, new(150, 96),  new(100, 44),  new(122, 18)],
        SWEEP  = [RiftArt.ROOT_AT, new(134, 40),  new(60, 5),    new(-8, 7)],
        RUB_A  = [RiftArt.ROOT_AT, new(110, 62),  new(120, 162), new(152, 138)],
        RUB_B  = [RiftArt.ROOT_AT, new(114, 66),  new(130, 172), new(174, 132)];

    /// <summary>Offset by which each point of the arm bounces after an impact.</summary>
    static readonly Vector2[] LIFT = [default, new(2, 10), new(0, 18), new(6, 4)];

    /// <summary>The pose now, when the phase began, and at the last impact.</summary>
    readonly Vector2[] pose = [.. HIDDEN], fromPose = new Vector2[4], hitPose = new Vector2[4];

    /// <summary>vary: how far this blow strays from its poses. goal: what Varied and Rub work out.</summary>
    readonly Vector2[] vary = new Vector2[4], goal = new Vector2[4];

    /// <summary>The blow that is struck now, or the last one; null before the first. No kind comes twice in a row.</summary>
    Blow? blow;

    /// <summary>Number of impacts that are left of this blow.</summary>
    int hitsLeft;

    /// <summary>Seconds that a feint hangs in the air.</summary>
    float hangDur;

    /// <summary>How upright the arm's spikes stand, from 0 to 1.</summary>
    float bristle;

    /// <summary>The phase that follows the wind-up.</summary>
    Phase Strike => blow switch { Blow.Sweep => Phase.Sweep, Blow.Feint => Phase.Hang, _ => Phase.Slam };

    /// <param name="emerge">Whether the arm comes out of the maw, or from rubbing the eye; else it is already raised.</param>
    void StartBlow(bool emerge)
    {
        blow = NextBlow();
        for (int k = 1; k < vary.Length; k++) vary[k] = new(Dice.Range(-VARY_D, VARY_D), Dice.Range(-VARY_UP, VARY_UP));
        hitsLeft = blow == Blow.Double ? 2 : 1;
        hangDur = Dice.Range(0.55f, 1f);
        Go(emerge ? Phase.Emerge : blow == Blow.Sweep ? Phase.Coil : Phase.Windup);
    }

    Blow NextBlow()
    {
        float left = Dice.value * (1 - (blow is { } last ? BLOW_W[(int)last] : 0));
        var picked = Blow.Slam;
        for (var next = Blow.Slam; next <= Blow.Sweep && left >= 0; next++)
            if (next != blow) (picked, left) = (next, left - BLOW_W[(int)next]);
        return picked;
    }

    void MoveArm(float dt)
    {
        float done = Progress, eased = Ease.Smooth(done);
        switch (phase)
        {
            case Phase.Windup: Lerp(RAISE, Varied(WINDUP), eased); break;
            case Phase.Coil: Lerp(RAISE, Varied(COIL), eased); break;
            case Phase.Emerge: Lerp(fromPose, Varied(blow == Blow.Sweep ? COIL : WINDUP), Ease.OutCubic(done)); break;
            case Phase.Hang:
                Shift(fromPose, bend: 1.5f * Wave(rateD: 23, lead: 0, rateUp: 19),
                    tip: Wave(rateD: 29, lead: 1, rateUp: 17) * new Vector2(2.5f, 2));
                break;
            case Phase.Slam: Lerp(fromPose, Varied(SLAM, ground: true), Ease.InCubic(done)); break;
            case Phase.Sweep: Lerp(fromPose, Varied(SWEEP, ground: true), Ease.InCubic(1.1f * done)); break;
            case Phase.Recoil: Bounce(Math.Max(0, 1.4f * (1 - done) * Maths.Sin(Maths.PI * done))); break;
            case Phase.Rewind: Lerp(hitPose, Varied(REWIND), eased); break;
            case Phase.Return: Lerp(hitPose, RAISE, eased); break;
            case Phase.Hold:
                Shift(RAISE, bend: Wave(rateD: 1.1f, lead: 0, rateUp: 0.9f) * new Vector2(5, 4),
                    tip: Wave(rateD: 1.3f, lead: 1, rateUp: 1.7f) * new Vector2(7, 5));
                break;
            case Phase.Rub: Rub(); break;
            case Phase.Retract: Lerp(fromPose, HIDDEN, eased); break;
            default: HIDDEN.CopyTo(pose, 0); break;
        }
        if (phase == Phase.Sweep && done > SCUFF_FROM) Scuff(dt);
        bristle = phase switch
        {
            Phase.Windup or Phase.Rewind            => eased,
            Phase.Coil                              => 0.6f * eased,
            Phase.Emerge                            => done,
            Phase.Slam or Phase.Hang or Phase.Sweep => 1,
            Phase.Recoil                            => 1 - Ease.Smooth(3 * done),
            Phase.Hold or Phase.Rub                 => Maths.Toward(bristle, 0, dt / SPIKES_DOWN),
            _                                       => 0,
        };
    }

    /// <summary>Returns the offset of a swinging point. The rates are radians per second, along the ground and upward.</summary>
    /// <param name="lead">Radians by which the swing along the ground is ahead.</param>
    Vector2 Wave(float rateD, float lead, float rateUp) => new(Maths.Sin(rateD * clock + lead), Maths.Sin(rateUp * clock));

    /// <param name="ground">Whether the outer half of the arm keeps its height.</param>
    Vector2[] Varied(Vector2[] plain, bool ground = false)
    {
        for (int k = 0; k < goal.Length; k++) goal[k] = plain[k] + new Vector2(vary[k].X, ground && k >= 2 ? 0 : vary[k].Y);
        return goal;
    }

    /// <summary>Puts the arm into a pose between two others.</summary>
    void Lerp(Vector2[] a, Vector2[] b, float t)
    {
        for (int k = 0; k < pose.Length; k++) pose[k] = Maths.Lerp(a[k], b[k], t);
    }

    /// <summary>Puts the arm into a pose, with its third point and its tip moved by offsets.</summary>
    void Shift(Vector2[] from, Vector2 bend, Vector2 tip) =>
        (pose[1], pose[2], pose[3]) = (from[1], from[2] + bend, from[3] + tip);

    void Bounce(float share)
    {
        for (int k = 0; k < pose.Length; k++) pose[k] = hitPose[k] + LIFT[k] * share;
    }

    void Rub()
    {
        float stroke = Ease.Smooth(0.5f - 0.5f * Maths.Cos(2 * Maths.PI * RUB_RATE * pt));
        for (int k = 0; k < goal.Length; k++) goal[k] = Maths.Lerp(RUB_A[k], RUB_B[k], stroke);
        Lerp(fromPose, goal, Ease.Smooth(pt / RUB_IN));
    }
}
