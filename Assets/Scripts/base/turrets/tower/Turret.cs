namespace Tarnwel;

/// <summary>
/// A turret: found as a heap, dug out as a printer that lacks a part, and raised tier by tier. With an orb on top it shoots,
/// and it drives out beyond the outermost wall.
/// </summary>
public sealed partial class Turret : Entity
{
    /// <summary>
    /// Idle: the printer waits for energy or iron. Ready: the mast stands. Sealed: dug out, but the printer lacks a part. Nothing
    /// goes over to Opening any more; only an old save can hold it.
    /// </summary>
    public enum Phase { Heap, Opening, Idle, Printing, Ready, Folding, Driving, Unfolding, Digging, Sealed }

    public const int TIERS = 3;

    /// <summary>Pixels from the foot of the third tier to the orb's seat.</summary>
    public const float ORB_IN_TIER = 29;

    /// <summary>Number of places for turrets in the drawing order of the buildings.</summary>
    const int TURRET_SLOTS = 40;

    /// <summary>How tall the lamp is that calls a repairman to the orb, in pixels.</summary>
    internal const int LAMP_HEIGHT = 4;

    public Phase State { get; private set; }

    /// <summary>Side of the base on which the turret stands: −1 is left, 1 is right.</summary>
    public int Side { get; private set; }

    /// <summary>Number of tiers that have been built, from 0 to TIERS.</summary>
    public int Tiers { get; private set; }

    /// <summary>The orb with the shooting eye on top of the mast; null without one.</summary>
    public TurretOrb Orb { get => field.Alive(); private set; }

    /// <summary>Whether the turret never drives to another place; test stands set this.</summary>
    public bool Rooted;

    /// <summary>
    /// Frames of the turret's sheets. openF: the heap is dug out. deadF: the printer lacks its part. liveF: it rests. gateF: it
    /// opens and prints. begF: it begs for iron. In the three with "Melt", the printer, the part or the iron dissolves.
    /// </summary>
    Sprite[] openF, deadF, liveF, gateF, begF, printerMeltF, antennaF, partMeltF, ironMeltF, foldF, rollF;
    readonly Sprite[] tierPictures = new Sprite[TIERS];

    static GameConfig.TurretCfg Cfg => GameConfig.I.turret;

    public bool MastDone => Tiers >= TIERS;

    /// <summary>Height of the tiers that have been built, in pixels.</summary>
    public float MastTop => TierBase(Tiers);

    /// <summary>Whether the turret has all that it needs to shoot. It still holds its fire while it travels.</summary>
    public bool Armed => MastDone && Orb is { Seated: true, Broken: false };

    public Vector2 OrbSeat => new(X, TierBase(TIERS - 1) + ORB_IN_TIER);

    /// <summary>Place out of which the turret shoots; without an orb, a point above the mast.</summary>
    public Vector2 EyeAt => Orb?.EyeAt ?? new(X, MastTop + TurretOrb.ORB_MID);

    /// <summary>The orb's band: the one right behind the turret's.</summary>
    internal int OrbBand => Band - BAND;

    /// <summary>Whether the mast is up, with the orb's seat and the lamp that calls repairmen: not while folded.</summary>
    public bool BedShown => MastDone && State == Phase.Ready;

    /// <summary>Lower left corner of the lamp that calls a repairman to the orb.</summary>
    public Vector2 OrbLampAt => OrbSeat - new Vector2(Blinker.Width(LAMP_HEIGHT) / 2f, 0);
    internal int OrbLampLayer => Band + L_GEAR;

    bool Travelling => State is Phase.Folding or Phase.Driving or Phase.Unfolding;

    public void Init(float x, int side)
    {
        (X, Side) = (x, side);
        LoadSheets();
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(Tex.Frames(Biomes.Current.Tinted("turret_heap")), Band + L_MAIN);
        OrbSheen.Attach(Spr, "turret_fold");
        LightCore.Attach(Spr, offset: 2, "turret_fold", "turret_tank_roll");
        SetupAntenna();
    }

    void LoadSheets()
    {
        openF = Tex.Frames(Biomes.Current.Tinted("turret_heap_open"));
        deadF = Tex.Frames("turret_printer");
        liveF = Tex.Frames("turret_printer_live");
        gateF = Tex.Frames("turret_printer_gate");
        begF = Tex.Frames("turret_printer_beg");
        printerMeltF = Tex.Frames("turret_printer_melt");
        antennaF = Tex.Frames("turret_antenna");
        partMeltF = Tex.Frames("turret_part_melt");
        ironMeltF = Tex.Frames("ore_chunk_melt");
        foldF = Tex.Frames("turret_fold");
        rollF = Tex.Frames("turret_tank_roll");
        (partSheet, ironSheet) = (Tex.One("turret_part"), Tex.One("ore_chunk"));
        string[] stages = ["turret_stage1", "turret_stage2", "turret_stage3"];
        for (int i = 0; i < TIERS; i++) tierPictures[i] = Tex.One(stages[i]);
    }

    public void TakeOrb(TurretOrb orb)
    {
        // chargeT: the wire in the mast glows for a moment.
        (Orb, chargeT) = (orb, CHARGE_TIME);
        orb.SetBand(OrbBand);
        if (World.I.Lives() && !World.I.Orbs.Contains(orb)) World.I.Orbs.Add(orb);
    }

    public void LoseOrb() => Orb = null;

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        LeaveFront();
        TendHeap(dt);
        RunPrinter(dt);
        if (DebugAutoPay && State == Phase.Idle && !ironDue) DebugPayTier();
        ShowRecharge();
        Fight(dt);
        DrawDead(dt);
        RunBeam(dt);
        Travel(dt);
    }

    /// <summary>Moves a finished tower behind the hero, among the buildings. A building site is drawn in front of him.</summary>
    void LeaveFront()
    {
        if (!MastDone || !OnFrontBand || printerSr.Lives()) return;
        MoveBand(BAND_BUILDING, TURRET_SLOTS);
        if (Orb is { Seated: true }) Orb.SetBand(OrbBand);
    }
}
