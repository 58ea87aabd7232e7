namespace Tarnwel;

// Three acid plants in a row before the hero; and a test in which he walks over the first, goes back, and runs over all.
public partial class World
{
    enum AcidPhase { WalkOver, Back, Stop, Run, Settle, Linger, Over }

    /// <summary>Pixels from the start to each plant.</summary>
    static readonly float[] ACID_DEMO_AT = [150, 300, 450];

    /// <summary>A start is sought so many pixels to the right, in such steps.</summary>
    const float ACID_DEMO_REACH = 2400, ACID_DEMO_STEP = 10;

    /// <summary>Seconds: until the test gives up, for stopping, for the verdict, and from it to the end.</summary>
    const float ACID_TEST_LIMIT = 40, ACID_TEST_STOP = 2, ACID_TEST_SETTLE = 3, ACID_TEST_TAIL = 1;

    /// <summary>Pixels past a fruit at which the walk and the run end.</summary>
    const float ACID_WALK_PAST = 40, ACID_RUN_PAST = 60;

    readonly AcidPlant[] acidDemo = new AcidPlant[ACID_DEMO_AT.Length];
    float acidDemoFrom, acidTestT, acidTestPhaseT;
    AcidPhase acidTestPhase;

    /// <summary>Fruits crushed at walking pace; −1 until that walk is over.</summary>
    int acidTestSlow = -1;
    bool acidTestPassed;

    bool AcidDemoStands => Array.TrueForAll(acidDemo, static plant => plant.Lives());

    void AcidFruitSetup()
    {
        if (!hero.Lives()) return;
        PutHero(acidDemoFrom = AcidDemoStart());
        hero.Facing = 1;
        for (int variant = 0; variant < acidDemo.Length; variant++)
        {
            acidDemo[variant] = MakeAcidPlant(acidDemoFrom + ACID_DEMO_AT[variant], variant);
            PushAside(acidDemo[variant].X, AcidPlant.HALF);
        }
        string places = string.Join(", ", acidDemo.Select(plant => Maths.RoundInt(plant.X)));
        Log.Info($"Кислотный плод: показ — герой у {Maths.RoundInt(acidDemoFrom)}, растения a, b, c у {places}; " +
                 $"давить — не медленнее {Maths.RoundInt(AcidPlant.SpeedNeeded(hero))} пикс/с");
        if (titanDemo) ShowTitan();
    }

    float AcidDemoStart()
    {
        for (float offset = 0; offset <= ACID_DEMO_REACH; offset += ACID_DEMO_STEP)
        {
            float start = Maths.Round(hero.X + offset);
            if (ACID_DEMO_AT.All(at => start + at < WORLD_HALF - AcidPlant.HALF && StaticFree(start + at, AcidPlant.HALF))) return start;
        }
        Log.Warn("Кислотный плод: справа от героя тесно — растения встают как есть");
        return hero.X;
    }

    /// <summary>The program ends with code 1 unless walking crushed no fruit and running crushed all.</summary>
    public void AcidFruitTest(float delta)
    {
        if (!hero.Lives() || acidDemo[0] == null || acidTestPhase == AcidPhase.Over) return;
        acidTestT += delta;
        acidTestPhaseT += delta;
        if (acidTestPhase < AcidPhase.Settle && (acidTestT > ACID_TEST_LIMIT || !AcidDemoStands)) AcidTestPhase(AcidPhase.Settle);

        (float? axis, bool done) = acidTestPhase switch
        {
            AcidPhase.WalkOver => (1, hero.X > acidDemo[0].FruitX + ACID_WALK_PAST),
            AcidPhase.Back => (-1, hero.X <= acidDemoFrom),
            AcidPhase.Stop => (0, Math.Abs(hero.Vx) < 1 || acidTestPhaseT >= ACID_TEST_STOP),
            AcidPhase.Run => (1, hero.X > acidDemo[^1].FruitX + ACID_RUN_PAST),
            AcidPhase.Settle => (0, acidTestPhaseT >= ACID_TEST_SETTLE),
            _ => ((float?)null, acidTestPhaseT >= ACID_TEST_TAIL),
        };
        (GameInput.ForcedAxis, GameInput.ForcedBoost) = (axis, axis == null ? null : acidTestPhase == AcidPhase.Run);
        if (!done) return;
        if (acidTestPhase == AcidPhase.WalkOver) acidTestSlow = AcidPlant.Squashed;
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
                 $"скорость {AcidPlant.SquashSpeed:F0} при нужной {AcidPlant.SpeedNeeded(hero):F0}, " +
                 $"кислотный буст {hero.AcidBoost:F2}, от плода осталось {hero.acidFruitT:F1} с, t={acidTestT:F1}");
    }
}
