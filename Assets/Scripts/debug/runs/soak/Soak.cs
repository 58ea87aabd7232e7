namespace Tarnwel;

/// <summary>
/// "--soak": the hero patrols the base for a long while, and now and then all that exists is counted, so that the log tells
/// what piles up.
/// </summary>
[NotSaved("долгий прогон")]
public sealed partial class Soak : Component
{
    const string KEY = "--soak", LENGTH_KEY = "--soak=", EVERY_KEY = "--soakevery=";

    /// <summary>Minimum game minutes of a run, and minimum game minutes between two counts.</summary>
    const float SHORTEST = 1, MOST_OFTEN = 0.25f;

    /// <summary>Frame of the first count. In the frame before it, some things are still being set up.</summary>
    const int FIRST_CENSUS = 2;

    public static Soak I;
    public static bool On => I.Lives();

    /// <summary>Game minutes of the run, and game minutes between two counts.</summary>
    float minutes, every;

    /// <summary>Game seconds since the run began.</summary>
    double gameT;

    /// <summary>Game seconds into the run at which the next count is due.</summary>
    double nextAt;
    int frames;

    /// <summary>Real milliseconds of each frame since the last count.</summary>
    readonly List<float> frameMs = new(20000);

    /// <summary>Real time of the last frame; −1 before the first.</summary>
    double lastReal = -1;

    /// <summary>Reads a launch key into the run's length and interval; returns whether the key asks for a soak run.</summary>
    public static bool Parse(string arg, ref float soakMinutes, ref float soakEvery)
    {
        if (Number(arg, EVERY_KEY) is { } interval) soakEvery = Math.Max(MOST_OFTEN, interval);
        if (Number(arg, LENGTH_KEY) is { } length) soakMinutes = Math.Max(SHORTEST, length);
        return arg == KEY || arg.StartsWith(LENGTH_KEY);
    }

    static float? Number(string arg, string key) =>
        arg.StartsWith(key) && float.TryParse(arg[key.Length..], System.Globalization.NumberStyles.Float, null, out float n) &&
        float.IsFinite(n) ? n : null;

    public static Soak Begin(SceneObject parent, float soakMinutes, float soakEvery)
    {
        I = new SceneObject("Soak", parent).Add<Soak>();
        (I.minutes, I.every) = (soakMinutes, Math.Min(soakEvery, soakMinutes));
        Cheats.InfiniteEnergy = App.RunInBackground = true;
        if (App.Batch) Time.ForcedDelta = 1 / 60f;
        Log.Info($"soak: прогон на {I.minutes:F0} игровых минут, перепись раз в {I.every:F1} мин, " +
            $"шаг {(App.Batch ? "1/60 с" : "по часам")}");
        return I;
    }

    protected override void OnFrame()
    {
        double real = Time.SinceStart;
        if (lastReal >= 0) frameMs.Add((float)((real - lastReal) * 1000));
        lastReal = real;
        if (++frames == FIRST_CENSUS) Census();
        gameT += Time.Delta;
        CountNight();
        if (frames <= FIRST_CENSUS) return;
        bool over = gameT >= minutes * 60;
        if (gameT >= nextAt || over) Census();
        if (!over) return;
        Summary();
        Enabled = false;
        App.Quit(TellLeaks() ? 1 : 0);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }
}
