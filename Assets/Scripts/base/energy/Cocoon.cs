namespace Tarnwel;

/// <summary>
/// A pod of energy on a swaying stalk near a cave. When it has been drained, it bursts and hangs there as an empty husk for some
/// sols. A pod that nobody touches withers after a while and melts away at once.
/// </summary>
public sealed partial class Cocoon : Entity
{
    public enum Life { Whole, Burst, Husk }

    /// <summary>Half the cocoon's width in pixels.</summary>
    public const float HALF = 14;

    /// <summary>Maximum grams in a new pod. GRAINS has a place for each of them.</summary>
    public const int MAX_CHARGE = 10;

    /// <summary>Seconds in which a husk melts away, and in which an untouched pod withers.</summary>
    const float MELT_TIME = 4, WITHER_TIME = 6;

    /// <summary>Minimum number of sols after which an untouched pod withers.</summary>
    const float SHORTEST_LIFE = 0.05f;

    /// <summary>Grams up to which the pod counts as empty.</summary>
    const float CRUMB = 0.001f;

    /// <summary>Number of the stalk from which the pod hangs, 0 to 2.</summary>
    public int Variant;

    /// <summary>Grams in the new pod.</summary>
    public int Full;

    /// <summary>Grams in the pod now.</summary>
    public float ChargeLeft;

    Life state;

    /// <summary>Whether a pod that nobody has touched is losing its energy by itself.</summary>
    bool withering;

    /// <summary>Seconds that the pod has hung there whole, and seconds that it has been a husk.</summary>
    float ageT, huskT;

    /// <summary>How far the husk has melted away, from 0 to 1.</summary>
    float meltK;

    /// <summary>Whether the pod is whole. A husk hangs there, too, but doesn't count.</summary>
    public bool Hanging => state == Life.Whole;
    public bool Withering => withering;

    static float LifeTime => Math.Max(SHORTEST_LIFE, GameConfig.I.worldMap.cocoonLifeSols) * World.SolLength;
    static float HuskTime => Math.Max(0, GameConfig.I.worldMap.cocoonHuskSols) * World.SolLength;

    public void Init(float x, int variant, int full)
    {
        X = x;
        Variant = Math.Clamp(variant, 0, STALKS.Length - 1);
        ChargeLeft = Full = Math.Clamp(full, 1, MAX_CHARGE);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        BuildLook();
        SetupAntenna();
        EnergyHint.Attach(this);
    }

    /// <summary>Lets a pod wither that has hung for at least this many seconds and that nobody has touched.</summary>
    public void WitherIfUntouched(float minAge)
    {
        if (!Hanging || withering || ChargeLeft < Full - CRUMB || ageT < minAge) return;
        withering = true;
        Log.Info($"Кокон засыхает нетронутым: x {Maths.RoundInt(X)}, висел {Maths.RoundInt(ageT)} с");
    }

    // A cocoon has no mast: the beam meets its core, if CanSupply allows it.
    public override Vector2 AntennaFoot() => ShellAt() + InShell(CORE);
    public override float AntennaLen() => 0;
    public override bool AntennaDeploys => false;
    public override bool AntennaWanted() => Hanging;
    public override bool CanSupply() => Hanging && ChargeLeft > CRUMB;

    public override float Drain(float amount)
    {
        if (!Hanging) return 0;
        float given = Math.Min(amount, ChargeLeft);
        ChargeLeft -= given;
        if (ChargeLeft <= CRUMB) Burst();
        return given;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        float dt = Time.Delta;
        Animate(dt, SWAY_FPS);
        PlaceShell();
        switch (state)
        {
            case Life.Whole: AgeWhole(dt); break;
            case Life.Burst: Bursting(dt); break;
            case Life.Husk: Husk(dt); break;
        }
        UpdateAntennaLight();
    }

    /// <summary>Ages a whole pod, and bursts it once it has withered.</summary>
    void AgeWhole(float dt)
    {
        ageT += dt;
        WitherIfUntouched(LifeTime);
        if (withering) ChargeLeft = Math.Max(0, ChargeLeft - Full * dt / WITHER_TIME);
        if (ChargeLeft > 0) ShowAlive(dt);
        else
        {
            // The husk of a withered pod melts as soon as it has burst.
            Burst();
            huskT = HuskTime;
        }
    }

    void Burst()
    {
        (state, ChargeLeft, burstT) = (Life.Burst, 0, 0);
        (glow.Enabled, shell.Color) = (false, Color.White);
        Scatter();
    }

    void Bursting(float dt)
    {
        burstT += BURST_FPS * dt;
        if (burstT < burstF.Length) shell.Sprite = burstF[(int)burstT];
        else BecomeHusk();
    }

    void BecomeHusk()
    {
        (state, ChargeLeft) = (Life.Husk, 0);
        (glow.Enabled, shell.Sprite) = (false, huskF.FirstOrDefault());
    }

    void Husk(float dt)
    {
        huskT += dt;
        if (huskT < HuskTime) return;
        meltK = Maths.Toward(meltK, 1, dt / MELT_TIME);
        shell.Color = Spr.Color = Color.White.WithAlpha(1 - Ease.Smooth(meltK));
        if (meltK < 1) return;
        World.I.RemoveCocoon(this);
        Object.Discard();
    }

    public CocoonSave Capture() => new()
    {
        x = X, variant = Variant, full = Full, charge = ChargeLeft,
        husk = !Hanging, huskT = huskT, age = ageT, withering = withering,
    };

    /// <summary>Restores a saved pod. One that was just bursting comes back as a husk.</summary>
    public void Restore(CocoonSave s)
    {
        (withering, huskT, ageT) = (s.withering, Math.Max(0, s.huskT), Math.Max(0, s.age));
        ChargeLeft = Math.Clamp(s.charge, 0, Full);
        if (s.husk || ChargeLeft <= 0) BecomeHusk();
    }
}
