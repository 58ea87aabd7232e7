namespace Tarnwel;

/// <summary>
/// A deposit of iron ore, mostly under the ground. A hero marks and pays it, miners dig it open, a drone fetches the one load
/// that it gives, and in time it grows again.
/// </summary>
public sealed partial class OreNode : Entity, IHaul
{
    public enum Phase { Raw, Open, Empty, Grow }

    public const float HALF = 21;
    public const int VARIANTS = 2;

    /// <summary>A digger's frame of work counts for so many seconds.</summary>
    const float WORK_LASTS = 0.25f;
    const float HAUL_Y = 25;

    static readonly Vector2 BUG_AT = new(14, 0), BUG_PIPS = new(0, 3), BUG_LAMP = new(2.5f, 5.5f);

    public Phase State;

    /// <summary>Which of its two looks it has.</summary>
    public int Variant;

    /// <summary>Its digging is paid for.</summary>
    public bool Ordered;

    Beacon bug;
    float paid, digT, workT, regenT, growT;

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;
    static int Cost => Maths.RoundInt(Cfg.ironCost);

    public bool Diggable => State == Phase.Raw;
    public float DugK => Diggable ? Maths.Clamp01(digT / Math.Max(0.01f, Cfg.ironDig)) : 1;
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Ore, this, 2);

    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => BUG_AT + new Vector2(0, 6);
    public override float AntennaLen() => GameConfig.I.beam.bugMast;
    public override bool CanAccept() => bug is { Landed: true } && State == Phase.Raw && !Ordered;
    public override float Owed => Math.Max(0, Cost - paid);

    public override float Charge(float amount)
    {
        float poured = Grams.Pour(ref paid, Cost, amount);
        if (Grams.Enough(paid, Cost))
        {
            (Ordered, paid) = (true, 0);
            if (World.I.Lives()) World.I.Sparks(Pos + BUG_AT + new Vector2(0, 4));
            Sfx.At("heap_call", X);
        }
        return poured;
    }

    /// <summary>One digger's frame of work; true once it is open.</summary>
    public bool Dig(float dt)
    {
        if (State != Phase.Raw) return true;
        if (digT <= 0) Sfx.At("heap_start", X);
        workT = WORK_LASTS;
        digT += dt * (Weather.I.Lives() ? Weather.I.DigPace : 1);
        if (digT < Cfg.ironDig) return false;
        (digT, openT, Ordered, State) = (0, 0, false, Phase.Open);
        Robot.ReleaseAll(Robot.Claim.Ore, this);
        if (World.I.Lives()) World.I.GroundPuff(Pos + new Vector2(0, 4));
        Sfx.At("heap_done", X);
        return true;
    }

    /// <summary>A beacon from the sky.</summary>
    public void PlantBeacon() => bug ??= NewBeacon(Beacon.ThrowFrom(this, BUG_AT, null), landed: false);

    /// <summary>Orders its digging without payment.</summary>
    public void ForceOrder()
    {
        if (bug != null && State == Phase.Raw) (Ordered, paid) = (true, 0);
    }

    Beacon NewBeacon(Vector2 from, bool landed) =>
        new(this, "beacon_ore", BUG_AT, from, Band + L_GEAR, BUG_PIPS, BUG_LAMP, landed);

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        workT = Math.Max(0, workT - dt);
        if (!World.I.Lives()) return;
        if (bug != null)
        {
            bug.Tick(dt, calling: Ordered && workT <= 0, alive: Diggable);
            if (Diggable && !Ordered) bug.DrawNeed(Cost, paid);
        }
        else if (Beacon.Thrower(this, BUG_AT) is { } hero) bug = NewBeacon(Beacon.ThrowFrom(this, BUG_AT, hero), landed: false);
        Live(dt);
        UpdateAntennaLight();
        DrawAntenna();
    }

    public bool HaulReady => State == Phase.Open && !Reserved;
    public bool Reserved { get; set; }
    public float HaulX => X;
    public Vector2 HaulAt() => new(X, HAUL_Y);
    public void Hauled() => (Reserved, State, regenT) = (false, Phase.Empty, 0);

    public DepositSave Capture() => new()
    {
        x = X, variant = Variant, state = (int)State, ordered = Ordered, tagged = bug is { Landed: true },
        paid = paid, digT = digT, regenT = regenT, growT = growT,
    };

    public void Restore(DepositSave s)
    {
        State = (Phase)Math.Clamp(s.state, 0, (int)Phase.Grow);
        bool raw = s.state == (int)Phase.Raw;
        Ordered = s.ordered && raw;
        paid = Math.Max(0, s.paid);
        digT = raw ? Math.Max(0, s.digT) : 0;
        (regenT, growT) = (Math.Max(0, s.regenT), Math.Max(0, s.growT));
        (openT, Reserved) = (STEAM_TIME, false);
        Robot.ReleaseAll(Robot.Claim.Ore, this);
        if (s.tagged) bug ??= NewBeacon(BUG_AT, landed: true);
    }
}
