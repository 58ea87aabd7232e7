namespace Tarnwel;

// Going from stand to stand. One is always open: the empty ground when no other is.
public sealed partial class Sandbox
{
    /// <summary>Seconds from a call of StartWith until the stand opens.</summary>
    const float START_AFTER = 0.4f;

    static readonly Preset[] PRESETS = Enum.GetValues<Preset>();

    /// <summary>The next stand, seconds until it opens (0 or less: none is waiting), and the test to run on it then.</summary>
    Preset pending;
    float pendingT = -1;
    Action pendingThen;

    /// <summary>Returns the stand of a preset; null for the empty ground, which is the sandbox itself.</summary>
    TestStand StandOf(Preset preset) => preset switch
    {
        Preset.Polygon => w.Polygon.Alive(),
        Preset.Garden  => w.Garden.Alive(),
        Preset.Parade  => w.Parade.Alive(),
        Preset.Yard    => w.Yard.Alive(),
        Preset.Fit     => w.Fit.Alive(),
        Preset.Packs   => w.Packs.Alive(),
        Preset.Titan   => w.Titans.Alive(),
        Preset.Rocket  => w.Rockets.Alive(),
        _              => null,
    };

    public static string Name(Preset preset) => preset switch
    {
        Preset.Polygon => "стрельбище",
        Preset.Garden  => "огород",
        Preset.Parade  => "парад",
        Preset.Yard    => "двор турели",
        Preset.Fit     => "стыковка",
        Preset.Packs   => "полигон рюкзаков",
        Preset.Titan   => "полигон титана",
        Preset.Rocket  => "полигон ракеты",
        _              => "пустая земля",
    };

    /// <summary>Whether a preset's stand is open now.</summary>
    public bool Standing(Preset preset) => preset == Preset.Empty ? IsOpen : StandOf(preset) is { IsOpen: true };

    public void CloseAll()
    {
        foreach (var preset in PRESETS)
            if (StandOf(preset) is { IsOpen: true } stand) stand.Close();
        Close();
    }

    public void Show(Preset preset)
    {
        if (preset == At && Standing(preset)) return;
        CloseAll();
        At = preset;
        if (StandOf(preset) is { } stand) stand.Open();
        else Open();
        if (preset == Preset.Garden)
        {
            w.Garden.TreeDemo(solo: true);
            w.Garden.AddHero(x: 0);
        }
        Log.Info($"Полигон: набор «{Name(preset)}»");
        Changed?.Invoke();
    }

    /// <summary>Opens a stand a little later, and then runs a test on it. The test may be null.</summary>
    public void StartWith(Preset preset, Action then)
    {
        if (preset != Preset.Empty || then != null) (pending, pendingThen, pendingT) = (preset, then, START_AFTER);
    }

    protected override void OnFrame()
    {
        if (!Standing(At))
        {
            Show(Preset.Empty);
            return;
        }
        if (pendingT <= 0 || (pendingT -= Time.RealDelta) > 0) return;
        Show(pending);
        var test = pendingThen;
        pendingThen = null;
        if (test == null) return;
        if (Standing(pending)) test();
        else
        {
            Log.Warn($"Полигон: набор «{Name(pending)}» не открылся — проверять негде");
            EndTest(passed: false);
        }
    }

    /// <summary>Without a window, ends the program after a test; the exit code tells whether it passed.</summary>
    static void EndTest(bool passed)
    {
        if (App.Batch) App.Quit(passed ? 0 : 1);
    }

    /// <summary>Puts each thing of the catalogue down once, and logs how many could be put.</summary>
    public void SelfTest()
    {
        const float END = 600, STEP = 70;
        float x = -END;
        int placed = 0, failed = 0;
        foreach (var item in SandboxKit.Groups.SelectMany(static group => group.Items))
        {
            try
            {
                item.Put(x);
                placed++;
            }
            catch (Exception error)
            {
                failed++;
                Log.Warn($"Полигон: «{item.Title}» не встала — {error.Message}");
            }
            x = x + STEP > END ? -END : x + STEP;
        }
        Log.Info($"Полигон: проверка списка — поставлено {placed}, сорвалось {failed}");
        EndTest(failed == 0);
    }
}
