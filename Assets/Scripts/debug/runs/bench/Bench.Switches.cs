namespace Tarnwel;

// What a benchmark changes in the whole game. Anybody may read it, even long before the run begins.
public sealed partial class Bench
{
    /// <summary>Launch keys: KEY starts a benchmark, and PLAIN_KEY beside it leaves out the snow.</summary>
    public const string KEY = "--bench", PLAIN_KEY = "--benchplain";

    /// <summary>
    /// True in a program started for a benchmark until the run's report, the passport, is written. Frames aren't limited then, and
    /// the game doesn't pause without the focus.
    /// </summary>
    [Lasting(Because.PROGRAM)] public static bool Running;
    [Lasting(Because.LAUNCH_KEY)] static bool? asked, snowAsked;

    /// <summary>Whether the program was started for a benchmark. Unlike Running, this stays true after the report.</summary>
    public static bool Asked => asked ??= LaunchKeys.Has(KEY);

    /// <summary>Whether the run wants snow everywhere.</summary>
    public static bool Snow => snowAsked ??= Asked && !LaunchKeys.Has(PLAIN_KEY);

    /// <summary>Factor on the bosses' hit points, which keeps a run's fights short.</summary>
    public static float BossHp => Asked ? 0.3f : 1;

    /// <summary>Factor on the pause between the ooze's fogs: the fewer there are, the sooner the fight is over.</summary>
    public static float FogRest => Asked ? 3 : 1;

    /// <summary>Whether the run has a stage with two players. A phone's menu offers none.</summary>
    public static bool CoopOn => !App.Android;

    /// <summary>Whether the game goes on after the run.</summary>
    public static bool StayOpen => App.Android;

    /// <summary>Seconds that a run is planned to take.</summary>
    public static float TOTAL => SETTLE + BASE_T + NIGHT_T + BOSS_T + (CoopOn ? COOP_T : 0) + RESULT_T;

    static string Folder => Path.Combine(Folders.Persistent, "bench");
    static string ShippedSave => StreamFile.Path("bench_save.json");

    /// <summary>
    /// Copies the shipped party, so that the run can save over it; returns the copy's path, null if that fails.
    /// </summary>
    public static string PrepareSave()
    {
        try
        {
            if (ShippedSave is not { } shipped) return null;
            string work = Path.Combine(Folder, "work.json");
            SafeFile.Write(work, File.ReadAllBytes(shipped));
            return work;
        }
        catch (Exception error)
        {
            Log.Warn("Контрольный прогон: запись не подготовлена — " + error.Message);
            return null;
        }
    }
}
