namespace Tarnwel;

// A launch key lets the titan check itself: the hero walks up, climbs in, drives to and fro, and climbs out again. The program
// ends with code 1 when a step takes too long or the titan is wrecked.
public partial class TitanField
{
    enum TestStep { Approach, Board, Drive, Leave, Over }

    const string TEST = "Титан в игре, проверка";

    /// <summary>Seconds of waiting at the start.</summary>
    const float TEST_WAIT = 1;

    /// <summary>Seconds of the drive to each side.</summary>
    const float TEST_DRIVE = 2.5f;

    /// <summary>With --salvotest: seconds for which the titan stands before its drive, to let its salvos be watched.</summary>
    const float TEST_WATCH = 120;

    /// <summary>Seconds that a step may take; climbing out is the longest.</summary>
    const float STEP_LIMIT = 60, LEAVE_LIMIT = 70;

    TestStep testStep;

    /// <summary>Seconds in this step.</summary>
    float testT;

    /// <summary>Number of creatures that the log has told last; −1 before that.</summary>
    int lastEnemies = -1;

    /// <summary>Whether the titan checks itself.</summary>
    public static bool SelfTest => Array.IndexOf(App.Args, "--swaptest") >= 0;

    /// <summary>Whether that check also shows the salvos. Without --swaptest the key does nothing.</summary>
    public static bool SalvoTest => Array.IndexOf(App.Args, "--salvotest") >= 0;

    (float Axis, bool Up) RunTest(float dt)
    {
        testT += dt;
        switch (testStep)
        {
            case TestStep.Approach: return (0, TestApproach());
            case TestStep.Drive: return TestDrive();
            case TestStep.Board when swap.InTitan:
                Log.Info($"{TEST}: в Титане, {TestPlaces}");
                (testStep, testT) = (TestStep.Drive, 0);
                break;
            case TestStep.Leave when swap.InHero:
                Log.Info($"{TEST} окончена: в шагоходе, {TestPlaces}, герой держится: {w.hero.Held}");
                testStep = TestStep.Over;
                App.Quit();
                break;
            case TestStep.Board when testT > STEP_LIMIT: Fail("не сел в Титана"); break;
            case TestStep.Leave when testT > LEAVE_LIMIT: Fail("не вернулся в шагоход"); break;
        }
        return default;
    }

    string TestPlaces => $"Титан x={Maths.RoundInt(X)}, шагоход x={Maths.RoundInt(w.hero.X)}, обзор {w.ExtraZoomOut:0.00}";

    /// <summary>Steers the walker to the titan; returns true, as a press to climb in, when it is near enough.</summary>
    bool TestApproach()
    {
        if (testT < TEST_WAIT) return false;
        bool near = swap.Near;
        GameInput.ForcedAxis = near ? null : Maths.Side(X - w.hero.X);
        if (near) (testStep, testT) = (TestStep.Board, 0);
        else if (testT > STEP_LIMIT) Fail("не дошёл до Титана");
        return near;
    }

    (float Axis, bool Up) TestDrive()
    {
        float t = testT - (SalvoTest ? TEST_WATCH : 0);
        if (t < 0)
        {
            if (w.Enemies.Count != lastEnemies) Log.Info($"{TEST}: тварей {w.Enemies.Count} на {testT:0} с");
            lastEnemies = w.Enemies.Count;
            return default;
        }
        if (t < 2 * TEST_DRIVE) return (t < TEST_DRIVE ? -1 : 1, false);
        if (t > STEP_LIMIT) Fail("не дошёл до шагохода");
        else if (!swap.Near) return (Maths.Side(w.hero.X - X), false);
        else if (swap.CanSwap) (testStep, testT) = (TestStep.Leave, 0);
        return (0, testStep == TestStep.Leave);
    }

    void Fail(string why)
    {
        if (testStep == TestStep.Over) return;
        testStep = TestStep.Over;
        Log.Error($"{TEST}: {why}");
        App.Quit(1);
    }
}
