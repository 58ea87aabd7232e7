namespace Tarnwel;

/// <summary>
/// The workshop that melts two robots down and casts the rocket's engine from them. A run follows a <see cref="Plan"/> that is
/// laid out when it begins. All places are pixels from the building's middle and from the ground.
/// </summary>
[NotSaved("плавильня: плату и готовность пишет запись ракеты, место — карта мира")]
public sealed partial class Smelter : RocketWorkshop
{
    /// <summary>Waiting: no run yet. Running: the engine is being cast. Done: it stands ready. Pickup: a drone fetches it.</summary>
    public enum Stage { Waiting, Running, Done, Pickup }

    public static class Cfg
    {
        /// <summary>Grams that players pay for each robot that is to be melted.</summary>
        public const float dipCost = 3;
    }

    /// <summary>X of the left edge of the bath's picture.</summary>
    const int BX = -148;

    /// <summary>
    /// X of the trolley over the middle of the lava bath, over the dock where the engine is put together, and at rest. The
    /// building's own middle is 0.
    /// </summary>
    const int MID = SmelterHallData.BATH, DOCK = SmelterHallData.DOCK, PARK = -110;

    /// <summary>Heights in pixels: the dock, the raised hook, and the lower edge of a piece in the bath.</summary>
    const int DOCK_Y = 12, HOOK_TOP = 120, FLOOR = 27;

    /// <summary>Pixels of the bath's level that a robot adds and a piece takes.</summary>
    const float TAKE = 13.6f;

    /// <summary>Rows of the engine's picture, from its top, at which its second, third and lowest piece begin.</summary>
    const int UPPER_ROW = 9, LOWER_ROW = 38, NOZZLE_ROW = 67;

    /// <summary>Minimum number of rows in the engine's picture.</summary>
    const int ENGINE_ROWS = 89;

    /// <summary>Seeds of rng, and of the lava bath.</summary>
    const int RANDOM_SEED = 7, BATH_SEED = 3;

    /// <summary>Seconds on the run's clock of an engine that was finished long ago.</summary>
    const float LONG_AGO = 1000;

    /// <summary>Sheet of the engine's picture.</summary>
    const string ENGINE = "starship_eng";

    internal Stage stage;

    /// <summary>Seconds since the run began.</summary>
    internal float t;

    /// <summary>The run's plan; null until one begins.</summary>
    internal Plan pl;

    /// <summary>The lava bath.</summary>
    internal LavaBath lv;

    /// <summary>
    /// The engine's pieces from bottom to top. The nozzles and the top are printed; p1 and p2, the rings between them, are cast.
    /// </summary>
    internal Piece noz, p1, p2, top;

    /// <summary>The engine's finished picture; null if its sheet is missing or too small.</summary>
    Color32[] engPx;

    /// <summary>Width and height of that picture in pixels.</summary>
    int engW, engH;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rng = new(RANDOM_SEED);

    public override bool Started => stage != Stage.Waiting;
    public override bool Ready => stage == Stage.Done;
    public override bool TakesOrders => base.TakesOrders && engPx != null;
    public override bool HandingOver => stage == Stage.Pickup;
    protected override string FinishedEvent => "rocket_engine";

    public static Smelter Create(SceneObject parent, float x) => Create<Smelter>("smelter", parent, x);

    protected override void Build()
    {
        BuildCanvases();
        engPx = Tex.Pixels(FirstFrame(ENGINE), out engW, out engH);
        if (engH < ENGINE_ROWS)
        {
            engPx = null;
            Log.Error("Купель: лист starship_eng не читается");
        }
        BakeTrolley();
        bays = [new(this, side: -1), new(this, side: 1)];
        lv = new(BATH_SEED);
        RestArms();
        Reset();
    }

    protected override void MakeReady()
    {
        if (engPx == null) return;
        Reset();
        (stage, t) = (Stage.Done, LONG_AGO);
    }

    void Reset()
    {
        (stage, t, pl, quietT) = (Stage.Waiting, 0, null, 0);
        if (engPx != null)
        {
            (noz, p1) = (Cut(NOZZLE_ROW, engH), Cut(LOWER_ROW, NOZZLE_ROW));
            (p2, top) = (Cut(UPPER_ROW, LOWER_ROW), Cut(0, UPPER_ROW));
        }
        sparks.Clear();
        drips.Clear();
        puffs.Clear();
        foreach (var bay in bays)
            (bay.Stage, bay.Order.Open, bay.Px, bay.Melt, bay.Hook, bay.Slip) = (BayStage.Idle, false, null, null, float.NaN, 0);

        Piece Cut(int from, int to) => new(engPx, engW, engH, from, to);
    }

    internal static bool IsSolid(Color32 pixel) => pixel.A > 8;
    static Sprite FirstFrame(string sheet) => Tex.Maybe(sheet)?[0];
    float Vary(float from, float to) => rng.Vary(from, to);
    bool Chance(float share) => rng.NextSingle() < share;
}
