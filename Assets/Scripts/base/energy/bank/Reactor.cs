namespace Tarnwel;

/// <summary>
/// The power bank, which makes more energy out of energy. If its input is full at dusk, that energy moves to the output in the
/// course of the night, and in the morning a gain is added. The bank takes nothing new until the output has been emptied, and
/// doesn't work at all as a ruin.
/// </summary>
public sealed partial class Reactor : Entity
{
    /// <summary>Size of the bank's sheet in pixels, and half its width.</summary>
    public const int W = 84, H = 80, HALF_W = W / 2;

    /// <summary>Places of the two masts, in pixels from the sheet's upper left corner.</summary>
    static readonly Vector2 IN_MAST = new(14, 50), OUT_MAST = new(67, 37);

    /// <summary>Grams in the input and in the output.</summary>
    public float InGrams, OutGrams;

    /// <summary>Whether the input reacts, which lasts from nightfall to daybreak.</summary>
    public bool Reacting;

    /// <summary>Grams that react tonight, and those of them that are in the output already; 0 while nothing reacts.</summary>
    float stake, moved;

    /// <summary>Grams of the gain that still have to pour into the output.</summary>
    float pending;

    /// <summary>How far the output has cooled since the gain is in it, from 0 to 1. The bank gives energy only at 1.</summary>
    float cool;

    /// <summary>How ruined the bank is.</summary>
    Decay decay;

    /// <summary>The masts to which beams go: In takes energy, Out gives it.</summary>
    public ReactorPort In { get; private set; }
    public ReactorPort Out { get; private set; }

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;
    public static float InCap => Cfg.ReactorInCap;
    public static float OutCap => Cfg.ReactorOutCap;

    /// <summary>Whether the bank is repaired.</summary>
    bool Whole => decay?.Whole ?? true;
    bool InputFull => Grams.Enough(InGrams, InCap);
    bool OutputFull => Grams.Enough(OutGrams, OutCap);
    bool OutputEmpty => OutGrams <= Grams.EPS;

    public void Init(float x)
    {
        X = Maths.Round(x);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        BuildLook();
        In = NewPort("in", giving: false);
        Out = NewPort("out", giving: true);
        decay = new(this, "reactor_ruin", Band + O_RUIN, HALF_W, ruin: World.I.Pristine ? 0 : 1);
        wasNight = World.I.IsNight;
    }

    ReactorPort NewPort(string name, bool giving)
    {
        var port = new SceneObject(name, Object).Add<ReactorPort>();
        port.Init(this, giving);
        return port;
    }

    /// <summary>Foot of the giving or of the taking mast, from the middle of the bank's foot.</summary>
    public Vector2 MastFoot(bool giving)
    {
        var foot = giving ? OUT_MAST : IN_MAST;
        return new(foot.X + 0.5f - HALF_W, H - foot.Y);
    }

    public bool CanTake => Whole && !Reacting && OutputEmpty && pending <= 0 && !InputFull;
    public bool CanGive => Whole && cool >= 1 && !OutputEmpty;

    /// <summary>Takes energy into the input; returns the grams taken.</summary>
    public float Deposit(float amount)
    {
        if (!CanTake) return 0;
        float taken = Grams.Pour(ref InGrams, InCap, amount);
        if (InputFull) fullBlink = CHEER_SPAN;
        return taken;
    }

    /// <summary>Gives energy from the output; returns the grams given.</summary>
    public float Withdraw(float amount)
    {
        if (!CanGive) return 0;
        float given = Math.Min(Grams.Portion(OutGrams, amount), OutGrams);
        Grams.Spend(ref OutGrams, given);
        return given;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        float dt = Time.Delta;
        if (Whole) TickCycle(w, dt);
        TickLook(w, dt);
        fullBlink = Math.Max(0, fullBlink - dt);
        if (InSight) DrawPips();
        if (demoRun) TickDemo(w);
    }
}
