namespace Tarnwel;

/// <summary>
/// What "--acidfruit" shows: three acid plants in a row in front of the hero. "--acidfruittest" also lets him walk over the first
/// one, go back, and run over all.
/// </summary>
sealed class AcidShow(World w)
{
    /// <summary>Values of <see cref="World.acidFruitDemo"/>: only the plants, or the walk over them too.</summary>
    public const int SHOW = 1, TEST = 2;

    enum AcidPhase { Walk, Back, Stop, Run, Settle, Linger, Over }

    /// <summary>Pixels from the start to each plant.</summary>
    static readonly float[] ACID_DEMO_AT = [150, 300, 450];

    /// <summary>
    /// ACID_DEMO_REACH: pixels to the right of the hero within which a free start is looked for. ACID_DEMO_STEP: pixels between
    /// two tries.
    /// </summary>
    const float ACID_DEMO_REACH = 2400, ACID_DEMO_STEP = 10;

    /// <summary>Seconds after which the test gives up.</summary>
    const float ACID_TEST_LIMIT = 40;

    /// <summary>
    /// Maximum seconds for stopping before the run; seconds of waiting until the verdict, and from there to the program's end.
    /// </summary>
    const float ACID_TEST_STOP = 2, ACID_TEST_SETTLE = 3, ACID_TEST_TAIL = 1;

    /// <summary>Pixels past a fruit at which the walk and the run end.</summary>
    const float ACID_WALK_PAST = 40, ACID_RUN_PAST = 60;

    readonly AcidPlant[] acidDemo = new AcidPlant[ACID_DEMO_AT.Length];

    /// <summary>X at which the hero starts.</summary>
    float acidDemoFrom;

    /// <summary>Seconds since the test and its phase began.</summary>
    float acidTestT, acidTestPhaseT;
    AcidPhase acidTestPhase;

    /// <summary>Fruits crushed at walking pace; −1 until that walk is over.</summary>
    int acidTestSlow = -1;
    bool acidTestPassed;

    Protagonist Hero => w.hero;
    bool AcidDemoStands => Array.TrueForAll(acidDemo, static plant => plant.Lives());

    public void AcidFruitSetup()
    {
        if (!Hero.Lives()) return;
        w.PutHero(acidDemoFrom = AcidDemoStart());
        Hero.Facing = 1;
        for (int variant = 0; variant < acidDemo.Length; variant++)
        {
            acidDemo[variant] = w.MakeAcidPlant(acidDemoFrom + ACID_DEMO_AT[variant], variant);
            w.PushAside(acidDemo[variant].X, AcidPlant.HALF);
        }
        string places = string.Join(", ", acidDemo.Select(plant => Maths.RoundInt(plant.X)));
        Log.Info($"Кислотный плод: показ — герой у {Maths.RoundInt(acidDemoFrom)}, растения a, b, c у {places}; " +
                 $"давить — не медленнее {Maths.RoundInt(AcidPlant.SpeedNeeded(Hero))} пикс/с");
        if (w.titanDemo) w.ShowTitan();
    }

    float AcidDemoStart()
    {
        for (float offset = 0; offset <= ACID_DEMO_REACH; offset += ACID_DEMO_STEP)
        {
            float start = Maths.Round(Hero.X + offset);
            if (ACID_DEMO_AT.All(at => Free(start + at))) return start;
        }
        Log.Warn("Кислотный плод: справа от героя тесно — растения встают как есть");
        return Hero.X;
    }

    bool Free(float x) => x < World.WORLD_HALF - AcidPlant.HALF && w.StaticFree(x, AcidPlant.HALF);

    /// <summary>
    /// Drives the hero through the test and ends the program, with code 1 unless walking crushed no fruit and running crushed
    /// all.
    /// </summary>
    public void AcidFruitTest(float delta)
    {
        if (!Hero.Lives() || acidDemo[0] == null || acidTestPhase == AcidPhase.Over) return;
        acidTestT += delta;
        acidTestPhaseT += delta;
        if (acidTestPhase < AcidPhase.Settle && (acidTestT > ACID_TEST_LIMIT || !AcidDemoStands)) AcidTestPhase(AcidPhase.Settle);

        (float? axis, bool done) = acidTestPhase switch
        {
            AcidPhase.Walk => (1, Hero.X > acidDemo[0].FruitX + ACID_WALK_PAST),
            AcidPhase.Back => (-1, Hero.X <= acidDemoFrom),
            AcidPhase.Stop => (0, Math.Abs(Hero.Vx) < 1 || acidTestPhaseT >= ACID_TEST_STOP),
            AcidPhase.Run => (1, Hero.X > acidDemo[^1].FruitX + ACID_RUN_PAST),
            AcidPhase.Settle => (0, acidTestPhaseT >= ACID_TEST_SETTLE),
            _ => ((float?)null, acidTestPhaseT >= ACID_TEST_TAIL),
        };
        (GameInput.ForcedAxis, GameInput.ForcedBoost) = (axis, axis == null ? null : acidTestPhase == AcidPhase.Run);
        if (!done) return;
        if (acidTestPhase == AcidPhase.Walk) acidTestSlow = AcidPlant.Squashed;
        if (acidTestPhase == AcidPhase.Settle) AcidVerdict();
        if (acidTestPhase == AcidPhase.Linger) App.Quit(acidTestPassed ? 0 : 1);
        AcidTestPhase(acidTestPhase + 1);
    }

    void AcidTestPhase(AcidPhase phase) => (acidTestPhase, acidTestPhaseT) = (phase, 0);

    void AcidVerdict()
    {
        int crushed = acidDemo.Count(plant => plant.Lives() && plant.Crushed);
        acidTestPassed = acidTestSlow == 0 && crushed == acidDemo.Length;
        Log.Info($"acidfruit: шагом раздавлено {Math.Max(acidTestSlow, 0)} (надо 0), с разгона {crushed} из 3, " +
                 $"скорость {AcidPlant.SquashSpeed:F0} при нужной {AcidPlant.SpeedNeeded(Hero):F0}, " +
                 $"кислотный буст {Hero.AcidBoost:F2}, от плода осталось {Hero.AcidFruitLeft:F1} с, t={acidTestT:F1}");
    }
}
