namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires. It lies buried somewhere and follows the hero home.</summary>
public sealed partial class TurretOrb : Entity
{
    /// <summary>
    /// Digging: it is paid for, and robots come to dig. Dug: the orb waits for a hero. Rising: it comes out of its pit. Escort: it
    /// follows him. Home: it swings above the base until a mast is finished. Thrown: it bursts and flies off its mast. Wrecked: it
    /// lies on the ground until it is mended. Lifting: it rises again. Saves hold the numbers, so the order stays.
    /// </summary>
    public enum Phase { Buried, Digging, Dug, Rising, Escort, Home, Seating, Seated, Thrown, Wrecked, Lifting }

    /// <summary>Half the ground that the orb takes until it has risen out of its pit, in pixels.</summary>
    public const float HALF = 31;

    /// <summary>Pixels from the orb's foot to its middle, as in the art tool's own TurretOrb.Middle.</summary>
    public const float ORB_MID = 15;

    /// <summary>Width in pixels of the hot air under a floating orb.</summary>
    const float HAZE_WIDTH = 30;

    public Phase State { get; private set; }

    /// <summary>The turret for which the orb was laid; once it has chosen a mast, that mast's turret.</summary>
    public Turret Owner { get => field.Alive(); private set; }

    /// <summary>Whether the orb's turret is recharging.</summary>
    internal bool Charging;

    /// <summary>How far the turret has recharged, 0 to 1.</summary>
    internal float ChargeK;

    Sprite[] digF, riseF, orbF;

    static GameConfig.TurretCfg Cfg => GameConfig.I.turret;

    /// <summary>Whether the orb is still in the pit in which it lay buried, or just rises out of it.</summary>
    public bool Afield => State < Phase.Escort;

    /// <summary>Whether the orb flies by its own power; not while it comes out of its pit or is thrown off its mast.</summary>
    public bool Airborne => State is Phase.Escort or Phase.Home or Phase.Seating or Phase.Lifting;
    public override bool Roams => Airborne;

    /// <summary>Whether the orb hovers freely, with hot air under it. Airborne also holds while it rises again or takes its seat.</summary>
    public bool Levitating => !Broken && State is Phase.Escort or Phase.Home;
    public bool Seated => State == Phase.Seated;

    /// <summary>Whether the orb flies off its mast, burst. On the ground it can be mended.</summary>
    public bool Dying => State == Phase.Thrown;

    /// <summary>Middle of the orb, at which attackers aim.</summary>
    public Vector2 Middle => Pos + new Vector2(0, ORB_MID);

    public void Init(float x, Turret owner)
    {
        (X, Owner, Hp) = (x, owner, MaxHp);
        var biome = Biomes.Current;
        string buried = biome.Tinted("turret_orb_buried"), dig = biome.Tinted("turret_orb_dig"),
            rise = biome.Tinted("turret_orb_rise");
        (digF, riseF, orbF) = (Tex.Frames(dig), Tex.Frames(rise), Tex.Frames("turret_orb"));
        (eyeF, grayF, crackF) = (Tex.Frames("turret_eye_aim"), Tex.Frames("turret_eye_gray"), Tex.Frames("turret_orb_cracks"));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(Tex.Frames(buried), BandBehind + L_MAIN).Material = Pallor.Thawing;
        OrbSheen.Attach(Spr, buried, dig, rise, "turret_orb", "turret_orb_dead", OrbDeath.SHEET);
        SetupAntenna();
        HeatHaze.Attach(Object, HAZE_WIDTH, on: () => Levitating, strength: static () => Cfg.orbHaze);
    }

    /// <summary>Shows or hides the orb, which is put away while its turret is folded.</summary>
    public void Show(bool on) => Object.Active = on;

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        ShowRepairLamp(dt);
        if (Dying) FlyOff(dt);
        ApplyCracks();
        StepVeil(dt);
        if (State == Phase.Wrecked) Smoulder(dt);
        if (Broken) return;
        TendPit(dt);
        if (State >= Phase.Rising && !Seated) Sfx.Hold(this, "turret_orb_hover", X);
        Step(dt);
        StepEye(dt);
        if (World.OrbTrace && State != Phase.Buried) Trace();
    }

    void Step(float dt)
    {
        // The "bug" is the beacon that a hero throws onto the buried orb.
        switch (State)
        {
            case Phase.Buried when bug == null && Beacon.Thrower(this, BUG_AT) is { } hero: PlantBeacon(by: hero); break;
            case Phase.Dug: WaitForHero(); break;
            case Phase.Rising: Rise(dt); break;
            case Phase.Escort: Escort(dt); break;
            case Phase.Home: Linger(dt); break;
            case Phase.Seating when Owner != null: SeatItself(dt); break;
            case Phase.Seated: Sit(dt); break;
            case Phase.Lifting: Lift(dt); break;
        }
    }

    public string Report() => FormattableString.Invariant(
        $"шар {(Owner?.Side < 0 ? "слева" : "справа")}: {State}@{X:F0} прочность {Hp:F0}/{MaxHp:F0} клевков {Pecks}");
}
