namespace Tarnwel;

/// <summary>
/// A gantry that grows out of the ground, hoists a load of parts into the depot, not without trouble, and folds away again.
/// </summary>
public sealed partial class DepotCrane : Component
{
    public enum Mode { Go, Slip, Bang, Stall, Kick, Done }

    /// <summary>
    /// Seconds from the start: the beam climbs (from, to), the cab wakes, the spreader drops, the load rises (from, to).
    /// </summary>
    const float T_BEAM0 = 1.5f, T_BEAM1 = 2.6f, T_WAKE = 2.8f, T_DROP0 = 3.2f, T_HOIST0 = 4, T_HOIST1 = 11.19f;

    /// <summary>
    /// Seconds from the start: the load is heard landing, the hooks open, the spreader is up, the beam sinks, the rails go in,
    /// all is over.
    /// </summary>
    const float T_THUD = 11.04f, T_FREE = 11.34f, T_UP1 = 11.94f, T_DOWN0 = 12.14f, T_RET0 = 13.34f, T_END = 14.74f;

    /// <summary>Pixels below the ground from which the load comes.</summary>
    const float DEPTH = 118;

    /// <summary>Half waves that a stalled load bobs.</summary>
    const float STALL_BOBS = 5.5f;

    /// <summary>The hoist's stretches: seconds, and the share of the way at the start and at the end.</summary>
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
    float t, tPrev;
    Mode mode = Mode.Done, modePrev;

    /// <summary>Height of the load in pixels, without its bobbing.</summary>
    float wound;

    /// <summary>Pixels by which the load had bobbed when the stall ended.</summary>
    float stallBob;

    public bool Running { get; private set; }
    public float LoadY { get; private set; } = -DEPTH;
    public bool Landed => Running && t >= T_HOIST1;

    bool Hoisting => During(T_HOIST0, T_HOIST1);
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
        Watch(Time.Delta);
        MoveRails();
        MoveBeam();
        MoveTackle();
        Strain();
        if (seen && Painter.I != null) Draw();
        tPrev = t;
    }

    bool During(float from, float to) => t >= from && t < to;
    bool Crossed(float at) => tPrev < at && at <= t;

    void Hoist()
    {
        (modePrev, mode) = (mode, Mode.Done);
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
        wound = (way - 1) * DEPTH;
        LoadY = wound + bob;
    }
}
