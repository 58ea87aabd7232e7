namespace Tarnwel;

/// <summary>
/// The base's solar battery. It fills by day. It begins to give only when it holds minGive grams, but then gives all that it has.
/// As a ruin it looks duller and works all the same.
/// </summary>
public sealed partial class ChargeStation : Entity
{
    /// <summary>Half the station's width in pixels.</summary>
    public const float HALF_W = 44;
    const string SHEET = "base";

    /// <summary>Height of the roof.</summary>
    const int TOP_Y = 108;

    /// <summary>Half the sheet's width, and its height, in pixels.</summary>
    const int SHEET_HALF = 70, SHEET_H = 108;

    /// <summary>Pixels from the roof down to the mast's foot.</summary>
    const int MAST_DOWN = 3;

    /// <summary>Sorting orders from the station's picture to its lamps.</summary>
    const int LAMPS_ABOVE = 3;

    /// <summary>
    /// Sorting orders of the layers within the station's band. L_RUIN: the picture of a station in ruins, and while a working one
    /// gives off its heat, that.
    /// </summary>
    const int L_GLINT = 5, L_RUIN = 6, L_LIQUID = 7, L_PIPS = 10, L_SPARKS = 11;

    /// <summary>
    /// Pixels: height of the board that shows the stored grams, and how far below that its picture begins.
    /// </summary>
    const float BOARD_Y = 64, BOARD_MOUNT_DOWN = 6;

    /// <summary>Grams by which rounding errors may keep the energy below a whole gram, and below a full tank.</summary>
    const float GRAM_HAIR = 0.0001f, FULL_HAIR = 0.001f;

    /// <summary>
    /// Minimum grams at which an emptied station gives again, whatever "minGive" says. If it gave the crumbs that the sun adds in a
    /// single frame, they would be lost: a hero takes no less than a hundredth of a gram.
    /// </summary>
    const float LEAST_GIVE = 0.1f;

    static readonly Color RAILS = new Color32(124, 130, 146, 255);

    /// <summary>Grams in the tank.</summary>
    public float Energy;

    /// <summary>Whether the station has begun to give and isn't empty yet.</summary>
    public bool Emptying { get; private set; }
    Decay decay;
    LightCore.Lamps drawnLamps;

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;
    public static float Capacity => Cfg.capacity;

    /// <summary>How ruined the station is, from 0 to 1.</summary>
    public float Ruin => decay?.Ruin ?? 0;

    public void Init(float x)
    {
        X = x;
        Energy = Math.Min(Cfg.startEnergy, Capacity);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        MakeSprite(Tex.Frames(SHEET), Band + L_MAIN);
        World.MakeLight(Object, new(0, 40), 0.7f, new(0.8f, 0.92f, 1), scale: 1.5f);
        SetupAntenna();
        BuildGlint();
        BuildLiquid();
        decay = new(this, "base_ruin", Band + L_RUIN, HALF_W, ruin: World.I.Pristine ? 0 : 1);
        drawnLamps = LightCore.Attach(Spr, LAMPS_ABOVE, SHEET);
        LightCore.Flood(Object, new(0, 45), angle: 0, width: 360, range: 110, new(0.6f, 0.88f, 1), power: 0.8f, core: 18);
        BuildSpill();
        Spr.Object.AddSprite("board", World.LitMaterial, Band + L_GEAR, Tex.One("station_board"),
            new(0, BOARD_Y - BOARD_MOUNT_DOWN));
        Survivors.Attach(this, 2 * SHEET_HALF, SHEET_H, RAILS, new Survivors.Balcony(X0: 56, X1: 84, Row: 34, Count: 2));
    }

    /// <summary>Fills the tank up to its capacity. What it holds beyond that, as after a flight, stays.</summary>
    public void AddEnergy(float amount) => Energy = Math.Max(Energy, Math.Min(Capacity, Energy + amount));

    static bool SunUp => World.I.Alive() is { GameOver: false, IsNight: false, Daylight: > 0 };
    static float Sunlight => Weather.I.Lives() ? Weather.I.Sunlight : 1;

    public bool Harvesting => SunUp && Energy < Capacity;

    /// <summary>Whether the tank is full while the sun still shines on the wings, its solar panels.</summary>
    public bool Spilling => SunUp && Capacity > 0 && Energy >= Capacity - FULL_HAIR && Weather.I.Lives() && Sunlight > 0.01f;

    /// <summary>Whether energy flows from the station into some walker.</summary>
    public bool Supplying => Feeds(World.I.hero) || Feeds(Seat.Second.Hero);
    bool Feeds(Protagonist hero) => hero.Lives() && hero.BeamTarget == this && hero.BeamDir != 0;

    public override Vector2 AntennaFoot() => new(0, TOP_Y - MAST_DOWN);
    public override float AntennaLen() => GameConfig.I.beam.stationMast;
    public override bool CanSupply() => Energy > 0 && (Emptying || Energy >= Math.Min(Math.Max(Cfg.minGive, LEAST_GIVE), Capacity));

    public override float Drain(float amount)
    {
        float given = Math.Min(amount, Energy);
        Energy -= given;
        Emptying = Energy > 0;
        return given;
    }

    public void Restore(float energy, bool emptying)
    {
        Energy = Math.Max(energy, 0);
        Emptying = emptying && Energy > 0;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        float dt = Time.Delta;
        FollowSun(dt);
        Glint(dt);
        Sfx.Hold(this, "station_hum", X);
        if (Harvesting) Harvest(dt);
        Spill(dt);
        UpdateAntennaLight();
        DrawAntenna();
        ShowCharge();
    }

    void Harvest(float dt)
    {
        int whole = Maths.FloorInt(Energy + GRAM_HAIR);
        AddEnergy(Cfg.solarRate * Sunlight * dt);
        if (Maths.FloorInt(Energy + GRAM_HAIR) > whole) Sfx.At("station_charge", X);
    }
}
