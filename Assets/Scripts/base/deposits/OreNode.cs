namespace Tarnwel;

/// <summary>
/// A deposit of iron ore, mostly under the ground. A hero marks and pays it, miners dig it open, a drone fetches the one load
/// that it gives, and in time it grows again.
/// </summary>
public sealed partial class OreNode : Deposit, IHaul
{
    /// <summary>
    /// Raw: the ore can be marked and dug. Open: its load lies there for the drone. Empty: the load is gone. Grow: the ore grows
    /// again.
    /// </summary>
    public enum Phase { Raw, Open, Empty, Grow }

    /// <summary>Half the deposit's width in pixels.</summary>
    public const float HALF = 21;
    public const int VARIANTS = 2;

    /// <summary>Height in pixels at which the drone takes the load.</summary>
    const float HAUL_Y = 25;

    /// <summary>The beacon, "bug" for short, with which a hero marks the deposit.</summary>
    static readonly BeaconKit BUG = new("beacon_ore", At: new(14, 0), Pips: new(0, 3), Lamp: new(2.5f, 5.5f));

    public Phase State;

    /// <summary>Which of two looks the deposit has, 0 or 1.</summary>
    public int Variant;

    protected override BeaconKit Marker => BUG;
    protected override Robot.Claim Claim => Robot.Claim.Ore;
    protected override int Cost => Maths.RoundInt(Cfg.ironCost);
    protected override float DigTime => Cfg.ironDig;
    protected override bool Raw => State == Phase.Raw;
    public override bool Diggable => Raw;

    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => BUG.At + new Vector2(0, 6);
    public override float AntennaLen() => GameConfig.I.beam.bugMast;

    public override bool Dig(float dt)
    {
        if (!Raw) return true;
        if (digT <= 0) Sfx.At("heap_start", X);
        if (!DigsThrough(dt)) return false;
        (digT, openT, State) = (0, 0, Phase.Open);
        return true;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        RunBeacon(Time.Delta, wantsBeacon: true);
        Regrow(Time.Delta);
        Live(Time.Delta);
        UpdateAntennaLight();
        DrawAntenna();
    }

    /// <summary>Lets the ore grow again some time after its load was taken.</summary>
    void Regrow(float dt)
    {
        if (State == Phase.Empty)
        {
            regenT += dt;
            if (regenT >= Cfg.ironRegen) (growT, State) = (0, Phase.Grow);
        }
        else if (State == Phase.Grow)
        {
            growT += dt;
            if (growT >= Cfg.ironGrow) State = Phase.Raw;
        }
    }

    public bool HaulReady => State == Phase.Open && !Reserved;
    public bool Reserved { get; set; }
    public float HaulX => X;
    public Vector2 HaulAt() => new(X, HAUL_Y);
    public void Hauled() => (Reserved, State, regenT) = (false, Phase.Empty, 0);

    public override DepositSave Capture()
    {
        var s = base.Capture();
        (s.variant, s.state) = (Variant, (int)State);
        return s;
    }

    public void Restore(DepositSave s)
    {
        State = (Phase)Math.Clamp(s.state, 0, (int)Phase.Grow);
        // Ore that was opened before the save no longer steams.
        (openT, Reserved) = (STEAM_TIME, false);
        RestoreWork(s, digging: Raw, s.tagged);
    }
}
