namespace Tarnwel;

/// <summary>
/// A rock over a vein of crystal. Like ore it is marked, paid and dug open; then heroes draw its energy with their beams.
/// </summary>
public sealed partial class Rock : Entity
{
    public enum Phase { Raw, Opening, Open, Spent, Growing }

    public const float HALF = 25;

    /// <summary>A digger's frame of work counts for so many seconds.</summary>
    const float WORK_LASTS = 0.25f;

    /// <summary>A new player's spent crystal stays a while and fades.</summary>
    const float LINGER = 20, VANISH = 1.6f;

    static readonly Vector2 BUG_AT = new(18, 0), BUG_PIPS = new(0, 1), BUG_LAMP = new(2.5f, 4.5f), CRYSTAL = new(0, 24);

    public Phase State;

    /// <summary>The vein near the base that a new player finds first.</summary>
    public bool Starter;

    /// <summary>Its digging is paid for.</summary>
    public bool Ordered;

    /// <summary>Grams left in the crystal.</summary>
    public float ChargeLeft;

    Beacon bug;
    float paid, digT, workT, regenT, growT;
    float vanishT = -1;

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;
    static int Full => Maths.RoundInt(Cfg.crystalEnergy);
    static int Cost => Maths.RoundInt(Cfg.crystalCost);

    public bool Diggable => State is Phase.Raw or Phase.Opening;
    public float DugK => State switch
    {
        Phase.Raw => 0,
        Phase.Opening => Maths.Clamp01(digT / Math.Max(0.01f, Cfg.crystalDig)),
        _ => 1,
    };
    public Crew Diggers => Robot.CrewOf(Robot.Claim.Rock, this, 2);
    bool AtCrystal => State is Phase.Open or Phase.Spent;

    public override bool HasAntenna() => (Starter || bug is { Landed: true }) && (CanAccept() || CanSupply());
    public override Vector2 AntennaFoot() => AtCrystal ? CRYSTAL : BUG_AT + new Vector2(2, 4);
    public override float AntennaLen() => AtCrystal ? 0 : GameConfig.I.beam.bugMast;
    public override bool CanAccept() => bug is { Landed: true } && !Ordered && Diggable;
    public override float Owed => Math.Max(0, Cost - paid);
    public override bool CanSupply() => ChargeLeft > 0;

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

    public override float Drain(float amount)
    {
        float given = Math.Min(amount, ChargeLeft);
        if (given <= 0) return 0;
        ChargeLeft -= given;
        if (ChargeLeft <= 0) (ChargeLeft, State) = (0, Phase.Spent);
        return given;
    }

    /// <summary>Unless it is buried, it starts open and full.</summary>
    public void MakeStarter(bool buried)
    {
        Starter = true;
        if (!buried) (State, ChargeLeft) = (Phase.Open, Full);
    }

    /// <summary>One digger's frame of work; true once it is open.</summary>
    public bool Dig(float dt)
    {
        if (State == Phase.Raw)
        {
            (State, digT) = (Phase.Opening, 0);
            Sfx.At("heap_start", X);
        }
        if (State != Phase.Opening) return true;
        workT = WORK_LASTS;
        digT += dt * (Weather.I.Lives() ? Weather.I.DigPace : 1);
        if (digT < Cfg.crystalDig) return false;
        (shedT, State, Ordered, ChargeLeft) = (0, Phase.Open, false, Full);
        Robot.ReleaseAll(Robot.Claim.Rock, this);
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
        new(this, "beacon_rock", BUG_AT, from, Band + L_GEAR, BUG_PIPS, BUG_LAMP, landed);

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        workT = Math.Max(0, workT - dt);
        if (!World.I.Lives()) return;
        if (Starter && State == Phase.Spent)
        {
            Live(dt);
            Vanish(dt);
            return;
        }
        Call(dt);
        if (!Starter) Regrow(dt);
        Live(dt);
        if (AtCrystal) Glints(dt);
        else DrawUnder();
        UpdateAntennaLight();
        DrawAntenna();
    }

    void Call(float dt)
    {
        if (bug != null)
        {
            bug.Tick(dt, calling: Ordered && workT <= 0, alive: Diggable);
            if (Diggable && !Ordered) bug.DrawNeed(Cost, paid);
        }
        else if ((Starter ? Diggable : State != Phase.Spent) && Beacon.Thrower(this, BUG_AT) is { } hero)
            bug = NewBeacon(Beacon.ThrowFrom(this, BUG_AT, hero), landed: false);
    }

    void Regrow(float dt)
    {
        if (State == Phase.Spent)
        {
            regenT += dt;
            if (regenT < Cfg.crystalRegen) return;
            (regenT, growT, State) = (0, 0, Phase.Growing);
            World.I.GroundPuff(Pos + new Vector2(0, 2));
        }
        else if (State == Phase.Growing)
        {
            growT += dt;
            if (growT >= Cfg.crystalGrow) (State, Ordered, digT, ChargeLeft) = (Phase.Raw, false, 0, 0);
        }
    }

    void Vanish(float dt)
    {
        vanishT = Math.Max(0, vanishT) + dt;
        float gone = Ease.Smooth((vanishT - LINGER) / VANISH);
        Spr.Color = Spr.Color.WithAlpha(1 - gone);
        if (gone < 1) return;
        World.I.RemoveRock(this);
        Object.Discard();
    }

    public DepositSave Capture() => new()
    {
        x = X, state = (int)State, ordered = Ordered, tagged = bug is { Landed: true }, starter = Starter,
        paid = paid, digT = digT, regenT = regenT, growT = growT, charge = ChargeLeft,
    };

    public void Restore(DepositSave s)
    {
        bool tutorial = World.Tutorial;
        Starter = s.starter;
        State = (Phase)Math.Clamp(s.state, 0, (int)Phase.Growing);
        Ordered = s.ordered && Diggable;
        paid = Math.Max(0, s.paid);
        digT = s.state == (int)Phase.Opening ? Math.Max(0, s.digT) : 0;
        (regenT, growT) = (Math.Max(0, s.regenT), Math.Max(0, s.growT));
        ChargeLeft = s.state == (int)Phase.Open ? Math.Clamp(s.charge, 0, Full) : 0;
        if (Starter && !AtCrystal && !tutorial) (State, Ordered, paid, digT, ChargeLeft) = (Phase.Open, false, 0, 0, Full);
        Robot.ReleaseAll(Robot.Claim.Rock, this);
        if (s.tagged && (!Starter || tutorial)) bug ??= NewBeacon(BUG_AT, landed: true);
        if (Starter && State == Phase.Spent) vanishT = float.MaxValue;
    }
}
