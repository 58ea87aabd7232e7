namespace Tarnwel;

/// <summary>
/// A fallen satellite with energy left in it. After some sols it loses that by itself. The empty hull lies there for a while and
/// then melts away.
/// </summary>
public sealed partial class Satellite : Entity
{
    /// <summary>Half the wreck's width in pixels.</summary>
    public const float HALF = 30;

    /// <summary>Maximum grams in a fresh satellite: its panel has a pip for each.</summary>
    public const int MAX_CHARGE = 14;

    /// <summary>Frames per second of the smouldering wreck.</summary>
    const float SMOLDER_FPS = 8;

    /// <summary>Seconds in which the empty hull goes dark, and in which it melts away.</summary>
    const float FADE_TIME = 2.4f, MELT_TIME = 4;

    /// <summary>Minimum number of sols after which a satellite loses its energy by itself.</summary>
    const float SHORTEST_LIFE = 0.1f;

    /// <summary>Grams per second that an old satellite loses.</summary>
    const float EXPIRE_DRAIN = 2;

    /// <summary>Grams up to which a satellite counts as empty.</summary>
    const float CRUMB = 0.001f;

    /// <summary>Tip of the bent aerial, where the beam meets it: pixels from the satellite's place on the ground.</summary>
    static readonly Vector2 TIP = new(-9.5f, 25.5f);

    /// <summary>Grams of energy that the satellite held when it fell.</summary>
    public int Full { get; private set; }

    /// <summary>Grams of energy that are left.</summary>
    public float ChargeLeft { get; private set; }

    /// <summary>Seconds since the satellite fell, and since it has been empty.</summary>
    float age, emptyT;

    /// <summary>How far the hull has gone dark, and melted away, from 0 to 1.</summary>
    float fadeK, meltK;
    Sprite[] smolderF, fadeF;

    static GameConfig.WorldMapCfg Cfg => GameConfig.I.worldMap;

    /// <param name="fresh">Whether the satellite has just fallen, and smokes.</param>
    public void Init(float x, int full, bool fresh)
    {
        X = x;
        ChargeLeft = Full = Math.Clamp(full, 1, MAX_CHARGE);
        (smolderF, fadeF) = (Tex.Frames("satellite_smolder"), Tex.Frames("satellite_fade"));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(smolderF, BandBehind + L_MAIN);
        SetupAntenna();
        EnergyHint.Attach(this);
        if (fresh) smoke = smokeTotal = Math.Max(Cfg.satSmokeSols, 0) * World.SolLength;
    }

    // A satellite has no mast: the beam meets the tip of its aerial.
    public override Vector2 AntennaFoot() => TIP;
    public override float AntennaLen() => 0;
    public override bool AntennaDeploys => false;
    public override bool AntennaWanted() => CanSupply();
    public override bool CanSupply() => ChargeLeft > CRUMB;

    /// <summary>Pips that hold energy, also the one that is only partly full.</summary>
    int LitPips => Math.Clamp(Maths.CeilInt(ChargeLeft - CRUMB), 0, Full);

    public override float Drain(float amount)
    {
        int before = LitPips;
        float given = Math.Min(amount, ChargeLeft);
        ChargeLeft = ChargeLeft - given > CRUMB ? ChargeLeft - given : 0;
        // The pips that have gone out burst now.
        for (int i = LitPips; i < before; i++) popT[i] = 0;
        return given;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        float dt = Time.Delta;
        age += dt;
        if (ChargeLeft > 0 && age >= Math.Max(Cfg.satLifeSols, SHORTEST_LIFE) * World.SolLength) Drain(EXPIRE_DRAIN * dt);
        if (ChargeLeft > 0) Smolder(dt);
        else Fade(dt);
        Smoke(dt);
        if (ChargeLeft > 0 && InSight) DrawPips();
        DrawPops(dt);
        UpdateAntennaLight();
    }

    bool InSight => !P.Unseen(Pos, 2 * HALF, 2 * HALF);

    void Fade(float dt)
    {
        SetSheet(fadeF);
        fadeK = Maths.Toward(fadeK, 1, dt / FADE_TIME);
        Frame = Maths.RoundInt(fadeK * (Frames - 1));
        emptyT += dt;
        if (emptyT < Math.Max(Cfg.satHullSols, 0) * World.SolLength) return;
        meltK = Maths.Toward(meltK, 1, dt / MELT_TIME);
        Spr.Color = Spr.Color.WithAlpha(1 - Ease.Smooth(meltK));
        if (meltK < 1) return;
        World.I.RemoveSatellite(this);
        Object.Discard();
    }

    public SatelliteSave Capture() =>
        new() { x = X, full = Full, charge = ChargeLeft, smoke = smoke, smokeTotal = smokeTotal, emptyT = emptyT, age = age };

    public void Restore(SatelliteSave s)
    {
        if (s == null) return;
        ChargeLeft = Math.Clamp(s.charge, 0, Full);
        (smoke, emptyT, age) = (Math.Max(s.smoke, 0), Math.Max(s.emptyT, 0), Math.Max(s.age, 0));
        smokeTotal = Math.Max(s.smokeTotal, smoke);
        fadeK = ChargeLeft > 0 ? 0 : 1;
    }
}
