using static Tarnwel.DayBoardData;

namespace Tarnwel;

/// <summary>
/// The board near the base that counts the sols: a small lamp for each, and a crest lamp for each full set of small ones.
/// Its places are board pixels, counted from its upper left corner.
/// </summary>
[NotSaved("огни берутся из числа солов мира; своё у табло — только эффекты на секунды")]
public sealed partial class DayBoard : Entity
{
    /// <summary>The value of a clock that isn't running.</summary>
    const float OFF = -1;

    /// <summary>Seconds between the dawns of a demonstration, and until a demonstrated game is lost.</summary>
    const float DEMO_DAWN = 7, DEMO_OVER = 3;

    enum Demo { Off, Dawns, Over }

    /// <summary>True for the short board: it has fewer lamps, and all above them sits lower.</summary>
    bool month;

    /// <summary>Number of small lamps on this board, lit or not.</summary>
    int lamps = LAMPS;

    /// <summary>Pixels by which the short board's upper part sits lower; 0 for the long one.</summary>
    int lift;

    /// <summary>Numbers of the lamps that are lit: small ones, and crest lamps, which the code calls halves.</summary>
    internal int small, halves;

    internal DayBoardThermo thermo;
    Light2D glowLight, floodLight;
    Demo demoMode;
    float demoT;

    /// <summary>Number of whole sols that the party has lived.</summary>
    public static int Lived => World.I.Lives() ? Math.Max(0, World.I.Day - 1) : 0;

    /// <summary>Number of sols that the lit lamps show.</summary>
    public int Shown => small + halves * lamps;

    /// <summary>Whether lamps of past sols are still to be lit.</summary>
    public bool Behind => demoMode != Demo.Off ? owed > 0 : Shown < Lived;

    bool Idle => dawnT < 0 && transferT < 0 && overT < 0 && chaseT < 0 && !waitHero && demoMode == Demo.Off;

    public void Init(float x)
    {
        X = Maths.Round(x);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        month = GameConfig.I.world.MonthBoard;
        MakeSprite(Tex.Frames(Sheet("")), Band + L_MAIN);
        MakeLamps();
        MakeSkull();
        glowLight = World.MakeLight(Object, default, intensity: 0, BLUE[2], 1.2f, managed: false);
        floodLight = LightCore.Flood(Object, default, angle: 180, width: 90, range: 120, FLOOD, power: 0.8f);
        Shape();
        thermo = new(this, Band);
        thermo.Sync(World.I.Lives() ? World.I.DifficultyIndex : 1);
        foreach (string key in App.Args)
            demoMode = key switch { "--tablo" => Demo.Dawns, "--tablo=over" => Demo.Over, _ => demoMode };
        Sync(Lived);
    }

    /// <summary>Shows this number of sols at once, without lighting them one by one.</summary>
    public void Sync(int total)
    {
        owed = 0;
        halves = Math.Min(total / lamps, HALVES);
        small = Math.Clamp(total - lamps * halves, 0, lamps);
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w || P == null) return;
        float dt = Time.Delta, t = WorldTime.Now;
        DemoStep(dt);
        if (GameConfig.I.world.MonthBoard != month && overT < 0) SwitchBoard();
        if (Idle && Shown != Lived) Sync(Lived);
        if (w.GameOver) GameOver();
        Tick(w, dt, t);
        Draw(t, w);
        thermo.Step(dt, w.DifficultyIndex, follow: demoMode == Demo.Off);
    }

    void Tick(World w, float dt, float t)
    {
        DawnStep(dt);
        BeginTransfer();
        LightOwedLamps(dt);
        TransferStep(dt);
        FadeCrests(dt);
        Dip(dt);
        Greet(w, dt);
        MoveNeedle(dt, t);
        GameOverStep(w, dt);
        Weathering(dt);
        MoveBits(dt);
        MoveDot(dt);
    }

    void DemoStep(float dt)
    {
        if (demoMode == Demo.Off) return;
        demoT += dt;
        if (demoMode == Demo.Over && demoT >= DEMO_OVER) GameOver();
        if (demoMode != Demo.Dawns || demoT < DEMO_DAWN) return;
        demoT = 0;
        Dawn();
    }

    /// <summary>Changes from the long board to the short one, or back.</summary>
    void SwitchBoard()
    {
        FinishDawn();
        month = !month;
        Shape();
        Recount();
    }

    /// <summary>Stops waiting and catching up, and shows the sols that were lived.</summary>
    void Recount()
    {
        (chaseT, waitHero) = (OFF, false);
        Sync(Lived);
    }

    string Sheet(string tail) => (month ? "day_board_m" : "day_board") + tail;

    /// <summary>Runs a clock that was started, and stops it at its end.</summary>
    static void Run(ref float clock, float dt, float end)
    {
        if (clock >= 0 && (clock += dt) > end) clock = OFF;
    }
}
