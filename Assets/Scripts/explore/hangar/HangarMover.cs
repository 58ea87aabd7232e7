namespace Tarnwel;

/// <summary>An empty walker that drives itself back to its bay.</summary>
sealed class HangarMover
{
    /// <summary>Seconds for which the walker stands in its bay before it counts as parked.</summary>
    const float SETTLE = 0.6f;

    /// <summary>Pixels per second below which the walker stands, and below which it doesn't turn.</summary>
    const float STILL = 0.01f, TURN_SPEED = 0.5f;

    /// <summary>Minimum seconds in which the walker gets up to speed.</summary>
    const float SHORTEST_RAMP = 0.05f;

    readonly SceneObject root;
    readonly WholeBody body;

    /// <summary>World x of the bay.</summary>
    readonly float to;

    /// <summary>World x of the walker, its speed in pixels per second, and the seconds for which it has stood in its bay.</summary>
    float x, vx, settled;

    /// <summary>Side to which the walker faces, −1 or 1.</summary>
    int face;

    /// <summary>Returns the picture on which the walker's cabin is still closing. Null once that is done.</summary>
    Func<SpriteRenderer> closing;

    /// <param name="glass">Number in Seat.GLASS of the colour of the cabin's glass.</param>
    public HangarMover(SceneObject parent, WalkerKind kind, float x, int face, float to, int glass,
        Func<SpriteRenderer> closing)
    {
        (Kind, this.x, this.face, this.to, this.closing) = (kind, x, Maths.Side(face), to, closing);
        root = new("hangar mover " + kind.Id, parent) { Position = new(Maths.Round(x), 0) };
        body = new(root, World.UnlitMaterial, Secrets.ORDER_FRONT, kind.Sheet) { PilotShown = false };
        body.Paint(glass);
        body.Face(this.face);
        body.SnapIdle(WorldTime.Now);
        body.SetVisible(false);
    }

    public WalkerKind Kind { get; }

    /// <summary>The picture that shows the walker now: the one with the closing cabin, then the one that drives.</summary>
    public SpriteRenderer Picture => closing?.Invoke() ?? body.Renderer;

    /// <summary>Drives the walker on; returns false once it is parked, and gone.</summary>
    /// <param name="seen">How much of the hangar is seen, 0 to 1.</param>
    public bool Move(float dt, float seen)
    {
        if (closing?.Invoke() != null) return true;
        closing = null;
        Drive(dt);
        Pose(dt, Color.White.WithAlpha(seen));
        if (settled < SETTLE) return true;
        root.Discard();
        return false;
    }

    void Drive(float dt)
    {
        float cruise = Kind.Move.Cruise * GameConfig.I.gait.SpeedOf(Kind.Id), toGo = to - x;
        float ramp = cruise / Math.Max(GameConfig.I.titan.walkerRamp, SHORTEST_RAMP);
        bool there = Math.Abs(toGo) < 1, braking = toGo * vx > 0 && Math.Abs(toGo) <= vx * vx / (2 * ramp);
        vx = Maths.Toward(vx, there || braking ? 0 : cruise * Maths.Side(toGo), ramp * dt);
        // Long frames would toss it past its place from side to side for good.
        if (toGo * vx > 0 && Math.Abs(vx * dt) > Math.Abs(toGo)) (x, vx) = (to, 0);
        else x += vx * dt;
        if (Math.Abs(vx) > TURN_SPEED) face = Maths.Side(vx);
        if (there && Math.Abs(vx) <= STILL) (x, face, settled) = (to, SecretHangar.FaceAt(to), settled + dt);
    }

    void Pose(float dt, Color tint)
    {
        root.Position = new(Maths.Round(x), 0);
        body.Face(face);
        if (Math.Abs(vx) <= STILL) body.Idle(WorldTime.Now);
        else body.Walk(dt, World.CapStepFps(Math.Abs(vx) * body.WalkLen / Kind.Sheet.Stride, body.WalkLen), WorldTime.Now);
        body.SetVisible(true);
        body.SetColors(tint, tint);
    }
}
