using System.Globalization;

namespace Tarnwel;

/// <summary>Measures the steps in which a world is built: how long each takes, and how far the loading bar is.</summary>
public sealed class BootClock
{
    /// <summary>The launch key that slows the boot down, and the greatest factor that it takes.</summary>
    const string SLOW_KEY = "--slow=";
    const float SLOWEST = 20;

    /// <summary>
    /// Factor by which each step is made longer, for looking at the loading screen; −1 until the launch keys were read.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)]
    static float slowBoot = -1;

    /// <summary>When the boot began and when its latest step ended, in seconds since the program's start.</summary>
    readonly double bootAt = Time.SinceStart;
    double bootMark = Time.SinceStart;

    /// <summary>Sum of the weights of all steps that are done.</summary>
    float bootDone;

    /// <summary>Sum of all weights that World.BootSteps yields; the two must be changed together.</summary>
    static float BootTotal => World.IsSandbox ? 5.06f : 3.06f;

    /// <summary>Milliseconds of each step.</summary>
    readonly List<int> bootSteps = [];

    /// <summary>Share of the loading bar, 0 to 1.</summary>
    public float Progress => bootDone / BootTotal;

    /// <summary>Ends a step. Returns how many seconds it took.</summary>
    /// <param name="weight">
    /// What the step has yielded: a float is its weight on the loading bar, out of BootTotal; anything else has none.
    /// </param>
    public float BootMark(object weight)
    {
        if (SlowBoot > 1) Thread.Sleep(Ms((Time.SinceStart - bootMark) * (SlowBoot - 1)));
        float took = CloseStep();
        if (weight is float share) bootDone += share;
        return took;
    }

    public void Finish()
    {
        CloseStep();
        Log.Info($"Запуск: готов за {Ms(bootMark - bootAt)} мс (шаги, мс: {string.Join(" · ", bootSteps)})");
    }

    float CloseStep()
    {
        double now = Time.SinceStart, took = now - bootMark;
        bootSteps.Add(Ms(took));
        bootMark = now;
        return (float)took;
    }

    static int Ms(double seconds) => (int)Math.Round(seconds * 1000);

    static float SlowBoot
    {
        get
        {
            if (slowBoot >= 0) return slowBoot;
            slowBoot = 1;
            foreach (string key in App.Args)
            {
                if (!key.StartsWith(SLOW_KEY)) continue;
                var number = key.AsSpan(SLOW_KEY.Length);
                if (float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out float times))
                    slowBoot = Math.Clamp(times, 1, SLOWEST);
            }
            return slowBoot;
        }
    }
}
