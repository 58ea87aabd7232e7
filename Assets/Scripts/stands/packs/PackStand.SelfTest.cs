using System.Globalization;

namespace Tarnwel;

// "--packtest": for each way in which grains move, the packs are filled, walked, filled up and emptied. Pictures of them go into
// the project's Build folder. The program ends with code 1 when a pack wouldn't fill or empty, or a picture is missing.
public sealed partial class PackStand
{
    enum TestStep { Fill, Walk, Rest, Refill, Empty, Over }

    /// <summary>Seconds that a step takes, or the most that it may take.</summary>
    const float FILL_LIMIT = 90, WALK_TIME = 6, REST_TIME = 2, REFILL_LIMIT = 30, EMPTY_LIMIT = 40;

    /// <summary>Seconds into filling and emptying at which their pictures are taken.</summary>
    const float POUR_SHOT = 0.25f, DRAIN_SHOT = 0.12f;

    /// <summary>
    /// The ways in which grains move, by the number that the setting "grains" gives them: their names in the log and in the
    /// pictures' file names.
    /// </summary>
    static readonly (string Word, string File)[] MODES = [("по сетке", "grid"), ("дробно", "smooth"), ("кувырком", "tumble")];

    TestStep testStep;

    /// <summary>Seconds since the step began.</summary>
    float testT;

    /// <summary>Index in MODES of the way that is tested now.</summary>
    int testMode;

    /// <summary>Whether the pictures of filling and of emptying have been taken for this way of moving.</summary>
    bool pourShot, meltShot;
    bool testFailed;

    public static bool SelfTest => Array.IndexOf(App.Args, "--packtest") >= 0;

    void BeginTest()
    {
        testFailed = false;
        BeginMode(0);
    }

    void BeginMode(int mode)
    {
        (testMode, testStep, testT, pourShot, meltShot) = (mode, TestStep.Fill, 0, false, false);
        Grains = mode;
        ResetAll();
        Filling = true;
    }

    void RunTest(float dt)
    {
        testT += dt;
        switch (testStep)
        {
            case TestStep.Fill:
                ShootOnce(ref pourShot, POUR_SHOT, "pour");
                if (!Done(Filling, FILL_LIMIT)) return;
                Report($": доверху за {Seconds} с — ");
                Shoot("full");
                Patrol = true;
                break;
            case TestStep.Walk:
                if (testT <= WALK_TIME) return;
                Patrol = false;
                foreach (var carrier in carriers) carrier.V = 0;
                break;
            case TestStep.Rest:
                if (testT <= REST_TIME) return;
                Report(": после прогулки — ");
                Shoot("shut");   // the covers are open all the same: KeepOpen is on
                Filling = true;
                break;
            case TestStep.Refill:
                if (!Done(Filling, REFILL_LIMIT)) return;
                Report(": досыпано после прогулки — ");
                (Filling, Emptying) = (false, true);
                break;
            case TestStep.Empty:
                ShootOnce(ref meltShot, DRAIN_SHOT, "drain");
                if (!Done(Emptying, EMPTY_LIMIT)) return;
                Report($": опустели за {Seconds} с — ");
                if (testMode + 1 < MODES.Length)
                {
                    BeginMode(testMode + 1);
                    return;
                }
                testStep = TestStep.Over;
                Close();
                App.Quit(testFailed ? 1 : 0);
                return;
            default: return;
        }
        testStep++;
        testT = 0;
    }

    string Seconds => testT.ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>Returns whether a step is over. One that takes too long fails the test.</summary>
    /// <param name="busy">Whether a pack is still being filled or emptied.</param>
    /// <param name="limit">The most seconds that this may take.</param>
    bool Done(bool busy, float limit)
    {
        if (busy && testT <= limit) return false;
        testFailed |= busy;
        return true;
    }

    void Report(string what) => Log.Info("Рюкзаки, " + MODES[testMode].Word + what + Counts());

    void ShootOnce(ref bool shot, float at, string name)
    {
        if (shot || testT <= at) return;
        shot = true;
        Shoot(name);
    }

    void Shoot(string name) => testFailed |= !Snapshot($"packs_{MODES[testMode].File}_{name}.png");

    /// <summary>Tells how full each backpack is.</summary>
    public string Counts() => string.Join(", ", carriers.Select(static c => FormattableString.Invariant(
        $"{c.Pack.Shape.Title} {c.Pack.Energy:0.0} из {c.Pack.Capacity}{(c.Pack.Full ? " (полон)" : "")}")));

    /// <summary>Writes a picture of all backpacks side by side; returns false if that fails.</summary>
    public bool Snapshot(string name)
    {
        const int SCALE = 8, GAP = 4;
        var back = new Color32(117, 94, 79);
        int wide = SCALE * (GAP + carriers.Sum(static c => c.Pack.CanvasSize.W + GAP));
        int high = SCALE * (carriers.Max(static c => c.Pack.CanvasSize.H) + 2 * GAP);
        var picture = new Color32[wide * high];
        Array.Fill(picture, back);
        int x = SCALE * GAP;
        foreach (var carrier in carriers)
        {
            var pixels = carrier.Pack.Snapshot(back, SCALE);
            int w = SCALE * carrier.Pack.CanvasSize.W;
            for (int row = 0; row < pixels.Length / w; row++)
                pixels.AsSpan(row * w, w).CopyTo(picture.AsSpan(x + (row + SCALE * GAP) * wide));
            x += w + SCALE * GAP;
        }
        try
        {
            SafeFile.Write(Path.Combine(GameConfig.Root, "Build", name), Texture.EncodePng(picture, wide, high));
            Log.Info("Полигон рюкзаков: снимок " + name);
            return true;
        }
        catch (Exception e)
        {
            Log.Warn("Полигон рюкзаков: снимок не записан — " + e.Message);
            return false;
        }
    }
}
