namespace Tarnwel;

/// <summary>
/// A rock over a vein of crystal. Like ore it is marked, paid and dug open; then heroes draw its energy with their beams, and in
/// time it grows again. The starter beside a new base lies open already, except in the tutorial, and vanishes once it is empty.
/// </summary>
public sealed partial class Rock : Deposit
{
    /// <summary>
    /// Raw: closed, and nobody has begun to dig. Opening: miners dig. Open: heroes can draw the crystal's energy. Spent: the
    /// crystal is used up. Growing: the rock closes again, until it is Raw.
    /// </summary>
    public enum Phase { Raw, Opening, Open, Spent, Growing }

    /// <summary>Half the rock's width in pixels.</summary>
    public const float HALF = 25;

    /// <summary>Seconds for which the starter's spent crystal stays, and in which it then fades.</summary>
    const float LINGER = 20, VANISH = 1.6f;

    /// <summary>The beacon, "bug" for short, with which a hero marks the rock.</summary>
    static readonly BeaconKit BUG = new("beacon_rock", At: new(18, 0), Pips: new(0, 1), Lamp: new(2.5f, 4.5f));

    /// <summary>Foot of the beacon's mast, measured from the beacon.</summary>
    static readonly Vector2 BUG_MAST = new(2, 4);

    /// <summary>Place on the open crystal that a beam reaches for.</summary>
    static readonly Vector2 CRYSTAL = new(0, 24);

    public Phase State;

    /// <summary>Whether this is the rock that each new base has beside its headquarters.</summary>
    public bool Starter;

    /// <summary>Grams left in the crystal.</summary>
    public float ChargeLeft;

    /// <summary>Seconds since the starter's crystal was spent; −1 before.</summary>
    float vanishT = -1;

    /// <summary>Grams in a full crystal.</summary>
    static int Full => Maths.RoundInt(Cfg.crystalEnergy);

    protected override BeaconKit Marker => BUG;
    protected override Robot.Claim Claim => Robot.Claim.Rock;
    protected override int Cost => Maths.RoundInt(Cfg.crystalCost);
    protected override float DigTime => Cfg.crystalDig;
    protected override bool Raw => State == Phase.Raw;
    public override bool Diggable => State is Phase.Raw or Phase.Opening;
    bool AtCrystal => State is Phase.Open or Phase.Spent;

    public override bool HasAntenna() => (Starter || Tagged) && (CanAccept() || CanSupply());
    public override Vector2 AntennaFoot() => AtCrystal ? CRYSTAL : BUG.At + BUG_MAST;
    public override float AntennaLen() => AtCrystal ? 0 : GameConfig.I.beam.bugMast;
    public override Vector2? LaterTip => CRYSTAL;
    public override bool CanSupply() => ChargeLeft > 0;

    public override float Drain(float amount)
    {
        float given = Math.Min(amount, ChargeLeft);
        if (given <= 0) return 0;
        ChargeLeft -= given;
        if (ChargeLeft <= 0) (ChargeLeft, State) = (0, Phase.Spent);
        return given;
    }

    /// <summary>Makes this a new base's starter. Unless it is buried, it starts open and full.</summary>
    public void MakeStarter(bool buried)
    {
        Starter = true;
        if (!buried) (State, ChargeLeft) = (Phase.Open, Full);
    }

    public override bool Dig(float dt)
    {
        if (State == Phase.Raw)
        {
            (State, digT) = (Phase.Opening, 0);
            Sfx.At("heap_start", X);
        }
        if (State != Phase.Opening) return true;
        if (!DigsThrough(dt)) return false;
        (shedT, State, ChargeLeft) = (0, Phase.Open, Full);
        return true;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (!World.I.Lives()) return;
        UpdateAntennaLight();
        if (Starter && State == Phase.Spent)
        {
            Animate(dt);
            Vanish(dt);
            return;
        }
        RunBeacon(dt, wantsBeacon: Starter ? Diggable : State != Phase.Spent);
        if (!Starter) Regrow(dt);
        Animate(dt);
        if (AtCrystal) Glints(dt);
        else DrawUnder();
        DrawAntenna();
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
        bug?.Remove();
        bug = null;
        vanishT = Math.Max(0, vanishT) + dt;
        float gone = Ease.Smooth((vanishT - LINGER) / VANISH);
        Spr.Color = Spr.Color.WithAlpha(1 - gone);
        if (gone < 1) return;
        World.I.RemoveRock(this);
        Object.Discard();
    }

    public override DepositSave Capture()
    {
        var s = base.Capture();
        (s.state, s.starter, s.charge) = ((int)State, Starter, ChargeLeft);
        return s;
    }

    public void Restore(DepositSave s)
    {
        bool tutorial = World.Tutorial;
        Starter = s.starter;
        State = (Phase)Math.Clamp(s.state, 0, (int)Phase.Growing);
        RestoreWork(s, digging: State == Phase.Opening, tagged: s.tagged && (!Starter || tutorial));
        ChargeLeft = s.state == (int)Phase.Open ? Math.Clamp(s.charge, 0, Full) : 0;
        // Only in a tutorial does the starter have to be dug out.
        if (Starter && !AtCrystal && !tutorial) (State, Ordered, paid, digT, ChargeLeft) = (Phase.Open, false, 0, 0, Full);
        // A spent starter vanishes at once.
        if (Starter && State == Phase.Spent) vanishT = float.MaxValue;
    }
}
