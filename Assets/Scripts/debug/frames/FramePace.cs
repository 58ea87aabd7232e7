namespace Tarnwel;

/// <summary>
/// Real frame times jitter around the screen's period, and motion stutters with them. While frames are steady, this makes
/// each step a whole number of periods, and pays the difference to real time back a little at a time.
/// </summary>
public static class FramePace
{
    /// <summary>Frames that are averaged before steps may lock to the screen's period.</summary>
    const int MIN_SAMPLES = 60;

    /// <summary>Periods that a step makes up for at most. The game doesn't catch up with a longer hitch.</summary>
    const int MAX_STEPS = 6;

    /// <summary>Weight of a new frame in the average.</summary>
    const double AVG_K = 0.02;

    /// <summary>How far the average may be off the period, as a share of it: for steps to lock, and to stay locked.</summary>
    const double LOCK_ON = 0.03, LOCK_OFF = 0.12;

    /// <summary>Share of the debt that a frame pays back.</summary>
    const double DRIFT_K = 0.02;

    /// <summary>Most that a frame pays back, as a share of the period.</summary>
    const double DRIFT_MAX = 0.02;

    /// <summary>A period that differs by more than this share is another screen's.</summary>
    const double OTHER_SCREEN = 0.01;

    /// <summary>Refresh rates outside these limits aren't believed.</summary>
    internal const double SLOWEST_HZ = 20, FASTEST_HZ = 500;

    /// <summary>Whether steps follow real time in this run, whatever the settings say.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Raw;

    /// <summary>Whether steps follow real time because the settings say so.</summary>
    [Lasting(Because.PROGRAM)] public static bool Off;

    /// <summary>Time of the last tick, in seconds; −1 before the first.</summary>
    [Lasting(Because.PROGRAM)] static double last = -1;

    /// <summary>Seconds: the screen's period, and the average frame.</summary>
    [Lasting(Because.PROGRAM)] static double period, avg;

    /// <summary>Seconds of real time that the game hasn't stepped yet.</summary>
    [Lasting(Because.PROGRAM)] static double debt;

    /// <summary>Number of frames in the average, counted only up to MIN_SAMPLES.</summary>
    [Lasting(Because.PROGRAM)] static int samples;

    /// <summary>Step that this class has set; any other belongs to a recording or to the network.</summary>
    [Lasting(Because.PROGRAM)] static float ours;

    /// <summary>Seconds that the last frame really took.</summary>
    [Lasting(Because.PROGRAM)] public static float RealDt { get; private set; }

    /// <summary>Whether steps now follow the screen's period.</summary>
    [Lasting(Because.PROGRAM)] public static bool Locked { get; private set; }

    /// <summary>How often steps have locked or come loose.</summary>
    [Lasting(Because.PROGRAM)] public static int Switches { get; private set; }

    /// <summary>The screen's period in seconds, 0 before it is known.</summary>
    public static float Period => (float)period;

    public static void Tick() => Advance(Time.SinceStart, App.Batch ? 0 : Nominal());

    /// <summary>Seconds between two pictures of the screen; 0 when frames don't wait for it, or it doesn't tell.</summary>
    public static double Nominal() =>
        Display.VSync > 0 && Display.CurrentMode.Rate is >= SLOWEST_HZ and <= FASTEST_HZ and var rate ? Display.VSync / rate : 0;

    internal static void Advance(double now, double nominal)
    {
        double before = last, dt = now - before;
        last = now;
        if (before < 0) return;
        RealDt = (float)dt;

        // Play that must repeat exactly, as a recording or over the network, has a step of its own.
        if (RealClock.Locked || Time.ForcedDelta != 0 && Time.ForcedDelta != ours)
        {
            ours = 0;
            SetLocked(false);
            return;
        }
        bool wanted = !Raw && !Off && nominal > 0;
        if (wanted) UpdateLock(dt, nominal);
        if (wanted && Locked) ours = Time.ForcedDelta = (float)PacedStep(dt);
        else Release();
    }

    static void UpdateLock(double dt, double nominal)
    {
        if (Math.Abs(period - nominal) > nominal * OTHER_SCREEN)
        {
            (period, samples) = (nominal, 0);
            SetLocked(false);
        }
        double frame = Math.Min(dt, 2 * period);
        avg = samples == 0 ? frame : avg + (frame - avg) * AVG_K;
        if (samples < MIN_SAMPLES) samples++;
        double stray = Math.Abs(avg / period - 1);
        if (stray < LOCK_ON && samples >= MIN_SAMPLES) SetLocked(true);
        if (stray > LOCK_OFF) SetLocked(false);
    }

    static double PacedStep(double dt)
    {
        debt += dt;
        double periods = Math.Max(1, Math.Round(debt / period));
        if (periods > MAX_STEPS)
        {
            debt = 0;
            return period;
        }
        debt -= periods * period;
        double paid = Math.Clamp(debt * DRIFT_K, -DRIFT_MAX * period, DRIFT_MAX * period);
        debt = Math.Clamp(debt - paid, -period, period);
        return periods * period + paid;
    }

    static void SetLocked(bool on)
    {
        if (Locked == on) return;
        (Locked, debt) = (on, 0);
        Switches++;
    }

    static void Release()
    {
        SetLocked(false);
        if (ours != 0 && Time.ForcedDelta == ours) Time.ForcedDelta = 0;
        ours = 0;
    }
}
