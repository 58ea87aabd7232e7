namespace Tarnwel;

/// <summary>
/// A flying creature that sits down on a robot or the hero and drinks until it is full, then flies home. A turret's orb that is
/// nearer than any prey, or within gliderOrbSpot pixels, comes first: the creature pecks at it once and flies home.
/// </summary>
public sealed partial class Glider : Beast
{
    /// <summary>Pixels of its usual height, and pixels per second at which it climbs and sinks.</summary>
    const float CRUISE = 96, CLIMB = 60;
    static readonly Color PINK = new(1, 0.42f, 0.86f), VIOLET = new(0.8f, 0.48f, 1);

    /// <summary>Seconds until the creature sheds its next grain of pollen.</summary>
    float pollenT;

    public override BeastParts.Kind Kind => BeastParts.Glider;
    public override float AimHeight => 14;
    public override float HitDamage => Cfg.gliderDamage;
    public override float Theft => Cfg.gliderTheft;
    public override bool Flies => true;
    protected override bool BrushesTree => false;

    /// <summary>Whether the creature is in an act that it finishes even if the tree's dome or a titan is in reach.</summary>
    protected override bool MidAct => prey != null || orbPrey is not null && peckStage != PeckStage.Approach;

    /// <summary>Pictures per second, by the wings: those of a dragonfly ("dragon"), a bladder of gas, or webbed ones.</summary>
    protected override float WalkFps => Gear?.Key switch { "dragon" => 16, "bladder" => 4, _ => 9 };

    protected override void Build()
    {
        base.Build();
        Y = CRUISE;
    }

    protected override void Think(float dt, World w)
    {
        Moved = true;
        if (prey is not null && !prey.Lives()) Release();
        if (prey != null)
        {
            Drink(dt);
            return;
        }
        if (orbPrey is null && !Hunt(dt, w)) return;
        Peck(dt);
    }

    /// <summary>
    /// Returns true if the creature goes for a turret's orb. Otherwise it flies after the nearest robot or hero, or to the base.
    /// </summary>
    bool Hunt(float dt, World w)
    {
        Pollen(dt);
        Entity target = w.HeroInSightNear(X);
        float dist = target.Lives() ? Math.Abs(target.X - X) : float.PositiveInfinity;
        chaseBot = w.NearestRobot(X, dist, chaseBot);
        if (chaseBot != null)
        {
            target = chaseBot;
            dist = Math.Abs(chaseBot.X - X);
        }
        if (w.OrbTarget(X, side: 0, Math.Max(dist, Cfg.gliderOrbSpot)) is { } orb)
        {
            StartPeck(orb);
            return true;
        }
        if (target.Lives()) Chase(target, dt);
        else
        {
            chased = null;
            velocity = default;
            ClimbTo(CRUISE, dt);
            StepHome(dt);
        }
        return false;
    }

    void ClimbTo(float height, float dt, float pace = 1) => Y = Maths.Toward(Y, height, CLIMB * pace * dt);

    protected override void FaceMove(float dx)
    {
        if (prey == null && !Pecking) base.FaceMove(dx);
    }

    protected override void StrikeOnRun(float dt, World w)
    {
        Evicted(dt);
        Pollen(dt);
    }

    /// <summary>Beats its wings also while it stays in one place.</summary>
    protected override void Rest(float dt) => Moved = true;

    protected override void Evicted(float dt)
    {
        Moved = true;
        if (prey != null) Release();
        DropPeck();
        ClimbTo(CRUISE, dt);
    }

    protected override void Animate(float dt)
    {
        base.Animate(dt);
        Seat();
    }

    void Pollen(float dt)
    {
        pollenT -= dt;
        if (pollenT > 0) return;
        pollenT = SharedRandom.Range(0.025f, 0.06f);
        PollenGrain(Pos + new Vector2(SharedRandom.Range(-13f, 13f), SharedRandom.Range(5f, 15f)), Band + L_OVER);
    }

    /// <summary>A grain of the pollen that creatures shed in the air.</summary>
    public static void PollenGrain(Vector2 at, int order)
    {
        bool big = SharedRandom.Value < 0.35f;
        Motes.Emit(at, new(Vary(-8, 8), Vary(-11, -3)), Vary(2.4f, 3.8f), SharedRandom.Value < 0.5f ? PINK : VIOLET,
            size: big ? 2.25f : 1.5f, big ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -2), drag: 0.8f, twinkle: 1.5f,
            order: order, unlit: true);
    }
}
