namespace Tarnwel;

/// <summary>
/// A gantry that grows out of the ground, hoists a load of parts into the depot, not without trouble, and folds away again.
/// </summary>
public sealed partial class DepotCrane : Component
{
    /// <summary>
    /// What the hoist does: it goes, slips back, hangs with a bang, stalls, is kicked loose, or rests (Done), as at first.
    /// </summary>
    public enum Mode { Go, Slip, Bang, Stall, Kick, Done }

    // The crane's timetable, in seconds from its start.
    const float T_BEAM0 = 1.5f;     // the gantry's beam begins to climb
    const float T_BEAM1 = 2.6f;     // the beam is up
    const float T_WAKE = 2.8f;      // the cab wakes
    const float T_DROP0 = 3.2f;     // the spreader goes down to the load
    const float T_HOIST0 = 4;       // the load begins to rise
    const float T_THUD = 11.04f;    // the load is heard landing
    const float T_HOIST1 = 11.19f;  // the load stands in the depot
    const float T_FREE = 11.34f;    // the hooks open, and the spreader goes up
    const float T_UP1 = 11.94f;     // the spreader is up
    const float T_DOWN0 = 12.14f;   // the beam begins to sink
    const float T_RET0 = 13.34f;    // the beam is down, and the rails go in
    const float T_END = 14.74f;     // all is over

    /// <summary>Pixels below the ground from which the load comes.</summary>
    const float DEPTH = 118;

    /// <summary>Half waves that a stalled load bobs.</summary>
    const float STALL_BOBS = 5.5f;

    /// <summary>
    /// The hoist's stretches: seconds, and the share of the way at the start and at the end. Together they last from T_HOIST0 to
    /// T_HOIST1.
    /// </summary>
    static readonly (float Time, float From, float To, Mode Mode)[] PLAN =
    [
        (2,     0,     0.36f, Mode.Go),
        (0.14f, 0.36f, 0.33f, Mode.Slip),
        (0.9f,  0.33f, 0.33f, Mode.Bang),
        (1.7f,  0.33f, 0.7f,  Mode.Go),
        (1.1f,  0.7f,  0.7f,  Mode.Stall),
        (0.15f, 0.7f,  0.73f, Mode.Kick),
        (1.2f,  0.73f, 1,     Mode.Go),
    ];

    OutpostDepot depot;

    /// <summary>Seconds since the crane's start: now, and in the last frame.</summary>
    float t, tPrev;
    Mode mode = Mode.Done, modePrev;

    /// <summary>Pixels by which the load had bobbed when the stall ended.</summary>
    float stallBob;

    public bool Running { get; private set; }

    /// <summary>Height of the load's foot in pixels: −DEPTH in the ground, 0 where the load stands in the depot.</summary>
    public float LoadY { get; private set; } = -DEPTH;
    /// <summary>True from the moment the load stands in the depot until the crane has folded away.</summary>
    public bool Landed => Running && t >= T_HOIST1;

    bool Hoisting => During(T_HOIST0, T_HOIST1);

    /// <summary>Whether the hoist is in trouble. The face of the cab shows it.</summary>
    bool Angry => Hoisting && mode is not (Mode.Go or Mode.Done);
    Vector2 Pos => depot.Pos;

    public static DepotCrane Make(OutpostDepot depot, int order)
    {
        var crane = new SceneObject("crane", depot.Object).Add<DepotCrane>();
        crane.depot = depot;
        crane.Build();
        crane.SetOrder(order);
        return crane;
    }

    public void Begin() => (LoadY, t, tPrev, Running) = (-DEPTH, 0, -1, true);

    protected override void OnFrame()
    {
        if (!Running || !depot.Lives()) return;
        t += Time.Delta;
        gantry.Active = Running = t < T_END;
        if (!Running)
        {
            LoadY = 0;
            return;
        }
        Hoist();
        CheckSeen(Time.Delta);
        MoveRails();
        MoveBeam();
        MoveTackle();
        ThrowDebris();
        if (seen) Draw();
        tPrev = t;
    }

    bool During(float from, float to) => t >= from && t < to;
    bool Crossed(float at) => tPrev < at && at <= t;

    void Hoist()
    {
        (modePrev, mode) = (mode, Mode.Done);

        // The share of the way up is 0 before the plan and 1 after it.
        float into = t - T_HOIST0, way = into < 0 ? 0 : 1, bob = 0;
        foreach (var (time, from, to, kind) in PLAN)
        {
            float k = into / time;
            into -= time;
            if (k is < 0 or >= 1) continue;
            (mode, way) = (kind, Maths.Lerp(from, to, kind == Mode.Go ? Ease.Smooth(k) : k * k));
            if (kind == Mode.Stall) bob = stallBob = 0.5f - 0.5f * Maths.Cos(STALL_BOBS * Maths.PI * k);
            else if (kind == Mode.Kick) bob = stallBob * (1 - Ease.Smooth(k));
        }
        LoadY = (way - 1) * DEPTH + bob;
    }
}
