namespace Tarnwel;

/// <summary>Drives the hero with four ways of pressing the boost and logs how far each gets.</summary>
[NotSaved("замер буста: приходит с ключом запуска")]
public sealed class BoostTest : Component
{
    /// <summary>In seconds: the length of a frame, the wait before the first run, and the length of a run.</summary>
    const float STEP = 1f / 60, WARMUP = 0.5f, SPAN = 10;

    /// <summary>X at which each run starts.</summary>
    const float START_X = -1500;

    /// <summary>In seconds: a short press, and the short and the long pause that follow one.</summary>
    const float TAP = 0.35f, TAP_GAP = 0.15f, IDLE_GAP = 1.6f;

    /// <summary>Shares of the boost left at which the last pattern lets go, and at which it presses again.</summary>
    const float LET_GO = 0.15f, TAKE_AGAIN = 0.9f;

    /// <summary>The four patterns, in their order.</summary>
    static readonly string[] NAMES =
        ["три коротких нажатия", "одно долгое удержание", "подгазовывание с паузами", "газ на всю и отпустить"];

    /// <summary>Pixels that the hero drove with each pattern.</summary>
    readonly float[] runs = new float[NAMES.Length];
    Protagonist hero;

    /// <summary>Seconds left until the first run.</summary>
    float warm = WARMUP;

    /// <summary>Whether the present pattern is yet to begin.</summary>
    bool fresh = true;

    /// <summary>Index of the present pattern.</summary>
    int step;

    // Figures of the present pattern.

    /// <summary>Seconds that the pattern has run, and seconds of them with boost.</summary>
    float t, boostT;

    /// <summary>Boost that was used, and its last and its lowest reserve; a full one is 1.</summary>
    float spent, was, low;

    /// <summary>How often the boost locked.</summary>
    int denies;

    /// <summary>wasLocked: the boost was locked a frame ago. holding: the last pattern presses the boost.</summary>
    bool wasLocked, holding;

    public void Init(Protagonist walker)
    {
        hero = walker;
        Time.ForcedDelta = STEP;
        Cheats.TimeScale = Time.Scale = 1;
    }

    protected override void OnFrame()
    {
        if (!hero.Lives() || step == runs.Length) return;
        (GameInput.ForcedAxis, GameInput.ForcedBoost) = (0, false);
        if (warm > 0)
        {
            warm -= Time.Delta;
            return;
        }
        if (fresh) Begin();
        Measure();
        if (t >= SPAN) Report();
        else (GameInput.ForcedAxis, GameInput.ForcedBoost, t) = (1, Want(), t + Time.Delta);
    }

    void Begin()
    {
        hero.Restore();
        (hero.Vx, hero.X) = (0, START_X);
        (t, boostT, spent, denies) = (0, 0, 0, 0);
        was = low = hero.BoostLeft;
        (fresh, wasLocked, holding) = (false, false, true);
        if (step == 0) Head();
    }

    void Measure()
    {
        spent += Math.Max(was - hero.BoostLeft, 0);
        was = hero.BoostLeft;
        low = Math.Min(low, was);
        if (hero.BoostLocked && !wasLocked) denies++;
        wasLocked = hero.BoostLocked;
        if (hero.Boosting) boostT += Time.Delta;
    }

    /// <summary>Whether the pattern presses the boost now.</summary>
    bool Want() => step switch
    {
        0 => t < 3 * (TAP + TAP_GAP) && t % (TAP + TAP_GAP) < TAP,
        1 => true,
        2 => t % (TAP + IDLE_GAP) < TAP,
        _ => holding = holding ? hero.BoostLeft > LET_GO : hero.BoostLeft >= TAKE_AGAIN,
    };

    void Head()
    {
        var cfg = GameConfig.I.protagonist;
        Log.Info($"boosttest шаг={STEP:F4}с окно={SPAN:F0}с крейсер={hero.CruiseSpeed:F0} потолок={hero.TopSpeed:F0} " +
            $"плата={cfg.tapCost:F2} расход={cfg.Drain:F2}/с набор={cfg.refill:F2}/с порог={cfg.unlockAt:F2} " +
            $"рост={cfg.accelRise:F0}");
    }

    void Report()
    {
        float way = runs[step] = hero.X - START_X, gain = way - hero.CruiseSpeed * SPAN;
        Log.Info($"boosttest {step + 1}/{runs.Length} {NAMES[step]}: путь={way:F0} прибавка={gain:+0;-0} " +
            $"под бустом={boostT:F2}с потрачено={spent:F2} дно={low:F2} отказов={denies} остаток={hero.BoostLeft:F2}");
        fresh = true;
        if (++step < runs.Length) return;
        Log.Info($"boosttest итог: удержание {runs[1]:F0} против {runs[0]:F0} у трёх нажатий и {runs[2]:F0} у подгазовывания; " +
            $"лучший ход — отпускать до отказа: {runs[3]:F0}");
        Time.ForcedDelta = 0;
        App.Quit();
    }
}
