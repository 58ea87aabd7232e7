using static System.FormattableString;

namespace Tarnwel;

// Tests that run by themselves when a launch key asks for them. They log what they find and end the program, with code 1 when
// something failed or took too long.
public sealed partial class TitanStand
{
    /// <summary>
    /// Seconds of the weapons' test between which the titan walks right, then left, and at which the test ends. The times at
    /// which RunTest fires are chosen to fit them.
    /// </summary>
    const float RIGHT_FROM = 1, RIGHT_TO = 4.5f, LEFT_FROM = 5.5f, LEFT_TO = 8, TEST_END = 17;

    /// <summary>Maximum seconds that the shaft may take to raise its titan.</summary>
    const float HATCH_LIMIT = 60;

    float testT;
    int testStep;
    bool testPassed = true;

    /// <summary>How often the main shaft has brought its titan up.</summary>
    int hatchRuns;

    /// <summary>Whether the weapons are tested.</summary>
    public static bool SelfTest => Given("--titantest");

    /// <summary>Whether the pilot's way into the titan and out of it is tested.</summary>
    public static bool SwapTest => Given("--swaptest");

    /// <summary>Whether the main shaft is tested.</summary>
    public static bool HatchTest => Given("--hatchtest");

    static bool Given(string key) => Array.IndexOf(App.Args, key) >= 0;

    /// <summary>
    /// Tries the weapons at rest and on the move, near the target and far from it. Returns the steering from −1 to 1.
    /// </summary>
    float RunTest(float dt)
    {
        testT += dt;
        switch (testStep)
        {
            case 0 when testT >= 0.5f: Check("пушка с места", FireAtTarget); break;
            case 1 when testT >= 3.2f: Check("пушка на ходу", FireAtTarget); break;
            case 2 when testT >= 5:    Check("залп вплотную к цели", StandSalvo, due: FarEnough); break;
            case 3 when testT >= 9:    Check("залп издалека", StandSalvo, due: FarEnough); break;
            case 4 when testT >= TEST_END:
                testStep++;
                string way = lead.Rig.Facing > 0 ? "вправо" : "влево";
                Log.Info($"Титан, проверка окончена: x={Whole(lead.BodyX)}, смотрит {way}");
                App.Quit(testPassed ? 0 : 1);
                break;
        }
        return testT is >= RIGHT_FROM and < RIGHT_TO ? 1 : testT is >= LEFT_FROM and < LEFT_TO ? -1 : 0;
    }

    bool FireAtTarget() => lead.Rig.FireCannon(TARGET_AHEAD);

    /// <summary>Whether the titan is far enough for its mortar from the target, which stands at world x TARGET_AHEAD.</summary>
    bool FarEnough => TARGET_AHEAD - lead.BodyX >= TitanRig.SalvoNearest;

    /// <summary>Fires a weapon and logs whether it did fire. The test fails if that isn't as expected.</summary>
    /// <param name="due">Whether it should fire.</param>
    void Check(string what, Func<bool> act, bool due = true)
    {
        float x = lead.BodyX;
        bool done = act();
        testPassed &= done == due;
        testStep++;
        Log.Info($"Титан, проверка: {what} — {(done ? "да" : "нет")}, x={Whole(x)}");
    }

    static int Whole(float x) => Maths.RoundInt(x);

    /// <summary>Lets the main shaft raise its titan twice.</summary>
    void WatchHatch(bool arrived)
    {
        if (arrived)
        {
            var at = lead.Rig.Object.Position;
            Log.Info(Invariant($"Шахта, проверка: Титан наверху ({++hatchRuns}), x={at.X:F1}, y={at.Y:F1}, ") +
                $"сложен: {(lead.Rig.Folded ? "да" : "нет")}");
            hatchT = 0;
            if (hatchRuns == 1) hatch.Play();
            else
            {
                Log.Info("Шахта, проверка окончена");
                App.Quit();
            }
        }
        else if (hatchRuns < 2 && hatchT > HATCH_LIMIT) Fail("Шахта, проверка: за минуту не управилась");
    }

    static void Fail(string why)
    {
        Log.Error(why);
        App.Quit(1);
    }
}
