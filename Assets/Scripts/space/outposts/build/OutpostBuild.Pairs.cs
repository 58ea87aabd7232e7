namespace Tarnwel;

// Two carriers make one trip: to the pile, and back with a part swinging on their ropes.
public partial class OutpostBuild
{
    enum Step { Idle, ToDepot, Grab, Lift, Carry, Lower, Weld, Back }

    sealed class Pair(Drone left, Drone right)
    {
        /// <summary>The left and the right drone.</summary>
        public readonly Drone A = left, B = right;

        /// <summary>The part that the pair has been sent for; null while it is idle.</summary>
        public Cargo Job;

        /// <summary>Whether the pair has set out on a trip to the depot before. Until then it idles by the beacon.</summary>
        public bool Tripped;

        /// <summary>Whether the pair's part has come clear of the pile.</summary>
        public bool Out;
        public Step Step;

        /// <summary>Seconds since the current step began.</summary>
        public float T;

        /// <summary>Seconds that the lift takes.</summary>
        public float LiftT;

        /// <summary>The pair's speed in the last frame and its smoothed acceleration, which swing the part.</summary>
        public Vector2 LastV, Acc;

        /// <summary>The part's middle at the start and at the end of the lift.</summary>
        public Vector2 From, To;

        /// <summary>Places of drones A and B at the start of the lift.</summary>
        public Vector2 DA, DB;

        /// <summary>World y that the part's lower edge must reach to be clear of the pile.</summary>
        public float Clear;

        public bool Stowed => A.Rope.Stowed && B.Rope.Stowed;
        public Vector2 MeanV => (A.V + B.V) / 2;

        public void Go(Step next) => (Step, T) = (next, 0);

        public void LetGo()
        {
            A.Rope.Release();
            B.Rope.Release();
            Go(Step.Back);
        }
    }

    /// <summary>Pixels of rope while fetching and while carrying.</summary>
    const float ROPE_GRAB = 16, ROPE_CARRY = 12;

    /// <summary>Height of the rope's upper end relative to its drone.</summary>
    const float HOOK_Y = -5;

    /// <summary>Pixels by which each drone flies outside its hook.</summary>
    const float ASIDE = 3;

    /// <summary>Height in pixels at which parts are usually carried.</summary>
    const float CRUISE = 110;

    /// <summary>Pixels by which a carried part stays above its final place, at least.</summary>
    const float CRUISE_ABOVE = 40;

    /// <summary>Pixels that carriers stay below the top of a split screen's view, even if the screen isn't split.</summary>
    const float SAFE_GAP = 8;

    /// <summary>Pixels beside its place at which a part begins to come down.</summary>
    const float NEAR = 70;

    /// <summary>Pixels above its place at which a part hovers before it goes in.</summary>
    const float HOVER = 6;

    /// <summary>
    /// QUEUE_Y: pixels above its place at which a part waits until it may go in. QUEUE_STEP: pixels more for each further part
    /// of the portal that must be placed first.
    /// </summary>
    const float QUEUE_Y = 24, QUEUE_STEP = 18;

    /// <summary>Pixels that a part waits aside for each pixel that the view lacks above its place.</summary>
    const float QUEUE_ASIDE = 1.2f;

    /// <summary>Maximum number of parts that count in a queue.</summary>
    const int QUEUE_MAX = 5;

    /// <summary>Pixels within which a drone or a part has arrived, and within which a lowered part is in its place.</summary>
    const float ARRIVED = 3, SEATED = 1.5f;

    /// <summary>Seconds: the longest lowering, the weld, and the shortest backing off.</summary>
    const float LOWER_BY = 2.5f, WELD = 0.45f, BACK = 0.6f;

    /// <summary>Sparks per second of welding.</summary>
    const float WELD_SPARKS = 36;

    /// <summary>Place to which drones back off, in pixels from the welded part.</summary>
    const float BACK_DX = 7, BACK_Y = 40;

    /// <summary>Rate per second at which the acceleration is smoothed.</summary>
    const float ACC_RATE = 6;

    /// <summary>Shares of a full swing: for each pixel per second squared of acceleration, and at full speed.</summary>
    const float SWING_ACC = 0.7f / 240, SWING_SPEED = 0.35f;

    /// <summary>Pixels that a part sinks for each pixel that it trails aside, and how strongly its swing is damped.</summary>
    const float SWING_SINK = 0.15f, SWING_DAMP = 1.2f;

    readonly List<Pair> pairs = [];

    void PairTick(Pair pair, float dt)
    {
        var c = pair.Job;
        pair.T += dt;
        switch (pair.Step)
        {
            case Step.ToDepot: ToDepot(pair, c, dt); break;
            case Step.Grab: Grab(pair, c, dt); break;
            case Step.Lift: Lift(pair, c, dt); break;
            case Step.Carry: Bring(pair, c, dt); break;
            case Step.Lower: Lower(pair, c, dt); break;
            case Step.Weld: Weld(pair, c, dt); break;
            case Step.Back: Back(pair, c, dt); break;
        }
        if (c.Lifted && !c.Placed) c.Follow();
    }

    /// <summary>Returns where the two drones are when the foot of their part is at a goal.</summary>
    static (Vector2 A, Vector2 B) Spots(Cargo c, Vector2 goal, float rope) =>
        (goal + c.Geo.HookL + new Vector2(-ASIDE, rope - HOOK_Y), goal + c.Geo.HookR + new Vector2(ASIDE, rope - HOOK_Y));

    /// <summary>Flies both drones of a pair towards a goal; returns whether both have arrived.</summary>
    bool FlyPair(Pair pair, Vector2 goal, float dt)
    {
        bool loaded = pair.Job.Lifted;
        var (a, b) = Spots(pair.Job, goal, loaded ? ROPE_CARRY : ROPE_GRAB);
        Fly(pair.A, a, dt, loaded);
        Fly(pair.B, b, dt, loaded);
        return Vector2.Distance(pair.A.P, a) <= ARRIVED && Vector2.Distance(pair.B.P, b) <= ARRIVED;
    }

    /// <summary>Carries a part to just above its place, and lets it wait near there until it may be set in.</summary>
    void Bring(Pair pair, Cargo c, float dt)
    {
        float top = World.SafeZoneTop - SAFE_GAP - c.Geo.Height - ROPE_CARRY + HOOK_Y, room = Math.Max(top - c.Target.Y, HOVER);
        bool mayGoIn = CanPlace(c), near = Math.Abs(c.P.X - c.Target.X) <= NEAR;
        float above = mayGoIn ? HOVER : QUEUE_Y + (QueueOf(c) - 1) * QUEUE_STEP;

        // A part that would wait above the view waits beside its place.
        float aside = Math.Max(above - room, 0) * SideOf(c) * QUEUE_ASIDE;
        bool queues = aside != 0 && Math.Abs(c.P.X - c.Target.X - aside) <= NEAR;
        var goal = near || queues
            ? c.Target + new Vector2(aside, Math.Min(above, room))
            : new(c.Target.X, Math.Min(Math.Max(c.Target.Y + CRUISE_ABOVE, CRUISE), c.Target.Y + room));
        FlyPair(pair, goal, dt);
        Hang(pair, c, dt);
        if (near && mayGoIn && Vector2.Distance(c.P, goal) <= ARRIVED) pair.Go(Step.Lower);
    }

    /// <summary>Returns how many parts must be placed before this one: at most QUEUE_MAX, and 1 even if it waits for none.</summary>
    static int QueueOf(Cargo c)
    {
        int below = 0;
        for (var part = c.After; part is { Placed: false }; part = part.After) below++;
        return Math.Clamp(below, 1, QUEUE_MAX);
    }

    void Lower(Pair pair, Cargo c, float dt)
    {
        FlyPair(pair, c.Target, dt);
        Hang(pair, c, dt);
        if (Vector2.Distance(c.P, c.Target) > SEATED && pair.T <= LOWER_BY) return;
        (c.P, c.V) = (c.Target, default);
        Sfx.At("outpost_weld", c.Target.X);
        pair.Go(Step.Weld);
    }

    void Weld(Pair pair, Cargo c, float dt)
    {
        FlyPair(pair, c.Target, dt);
        if (SharedRandom.Chance(WELD_SPARKS * dt)) Spark(c.Target + new Vector2(Vary(-4f, 4f), Vary(0f, 3f)));
        if (pair.T < WELD) return;
        pair.LetGo();
        Place(c);
    }

    void Back(Pair pair, Cargo c, float dt)
    {
        Fly(pair.A, c.Target + new Vector2(-BACK_DX, BACK_Y), dt);
        Fly(pair.B, c.Target + new Vector2(BACK_DX, BACK_Y), dt);
        if (pair.T < BACK || !pair.Stowed) return;
        pair.Job = null;
        pair.Go(Step.Idle);
    }

    /// <summary>Lets the part trail behind its drones on a damped spring.</summary>
    static void Hang(Pair pair, Cargo c, float dt)
    {
        if (dt <= 0) return;
        var speed = pair.MeanV;
        pair.Acc = Maths.Lerp(pair.Acc, (speed - pair.LastV) / dt, Ease.Approach(ACC_RATE * dt));
        pair.LastV = speed;
        float lean = -pair.Acc.X * SWING_ACC - speed.X / Math.Max(Cfg.droneSpeed * Cfg.loadedSpeed, 1) * SWING_SPEED;
        float trail = (ROPE_CARRY + 4) * Math.Clamp(lean, -1, 1) * Math.Max(Cfg.cargoSway, 0);
        float stiff = Math.Max(Cfg.cargoSettle, 0.5f);
        var rest = (pair.A.P + pair.B.P - c.Geo.HookL - c.Geo.HookR) / 2
            + new Vector2(trail, HOOK_Y - ROPE_CARRY - SWING_SINK * Math.Abs(trail));
        for (int i = 0, steps = CargoRopes.Substeps(dt); i < steps; i++)
        {
            c.V += dt / steps * (stiff * stiff * (rest - c.P) - SWING_DAMP * stiff * (c.V - speed));
            c.P += dt / steps * c.V;
            if (c.P.Y < 0) (c.P.Y, c.V.Y) = (0, Math.Max(c.V.Y, 0));
        }
    }
}
