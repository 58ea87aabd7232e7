namespace Tarnwel;

/// <summary>
/// Sets the game's step: the seconds by which play moves on in a frame. Real frame times jitter around the screen's period (the
/// seconds between two of its pictures), and motion would stutter with them. While frames are steady, each step is therefore a
/// whole number of periods, and the difference to real time is paid back a little at a time.
/// </summary>
public static class FramePace
{
    /// <summary>Frames that are averaged before steps may lock to the screen's period.</summary>
    const int MIN_SAMPLES = 60;

    /// <summary>
    /// Length of the longest step, in periods of the screen. After a longer hitch the game steps a single period, and the rest of
    /// the time is lost.
    /// </summary>
    const int MAX_STEPS = 6;

    /// <summary>Weight of a new frame in the average, 0 to 1.</summary>
    const double AVG_K = 0.02;

    /// <summary>Steps lock when the average frame is off the period by less than this share of it.</summary>
    const double LOCK_ON = 0.03;

    /// <summary>Locked steps come loose when the average frame is off the period by more than this share of it.</summary>
    const double LOCK_OFF = 0.12;

    /// <summary>Share of the debt that a frame pays back.</summary>
    const double DRIFT_K = 0.02;

    /// <summary>Most that a frame pays back, as a share of the period.</summary>
    const double DRIFT_MAX = 0.02;

    /// <summary>When the period changes by more than this share, the game is on another screen and averages afresh.</summary>
    const double OTHER_SCREEN = 0.01;

    /// <summary>Refresh rates outside these limits count as unknown.</summary>
    internal const double SLOWEST_HZ = 20, FASTEST_HZ = 500;

    /// <summary>Whether steps follow real time in this run, whatever the settings say.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Raw;

    /// <summary>Whether steps follow real time because the settings say so.</summary>
    [Lasting(Because.PROGRAM)] public static bool Off;

    /// <summary>Time of the last tick, in seconds since the program started; −1 before the first.</summary>
    [Lasting(Because.PROGRAM)] static double last = -1;

    /// <summary>The screen's period in seconds, 0 before it is known.</summary>
    [Lasting(Because.PROGRAM)] static double period;

    /// <summary>Seconds that a frame really takes, averaged over the latest ones.</summary>
    [Lasting(Because.PROGRAM)] static double avg;

    /// <summary>Seconds by which the steps are behind real time; below 0 when they are ahead.</summary>
    [Lasting(Because.PROGRAM)] static double debt;

    /// <summary>Number of frames in the average, counted only up to MIN_SAMPLES.</summary>
    [Lasting(Because.PROGRAM)] static int samples;

    /// <summary>
    /// Seconds that this class has put into Time.ForcedDelta; 0 for none. Any other value there was set for a recording or for
    /// play over the network.
    /// </summary>
    [Lasting(Because.PROGRAM)] static float ours;

    /// <summary>Seconds that the last frame really took.</summary>
    [Lasting(Because.PROGRAM)] public static float RealDt { get; private set; }

    /// <summary>Whether steps are now whole periods of the screen. Otherwise they follow real time.</summary>
    [Lasting(Because.PROGRAM)] public static bool Locked { get; private set; }

    /// <summary>How often steps have locked or come loose.</summary>
    [Lasting(Because.PROGRAM)] public static int Switches { get; private set; }

    public static float Period => (float)period;

    /// <summary>Sets the step of the next frame. Called once a frame. In a run without a window steps never lock.</summary>
    public static void Tick() => Advance(Time.SinceStart, App.Batch ? 0 : Nominal());

    /// <summary>
    /// Seconds between two pictures of the screen that show a new frame: with a VSync of 2, every second one does. 0 when frames
    /// don't wait for the screen, or its rate is unknown.
    /// </summary>
    public static double Nominal() =>
        Display.VSync > 0 && Display.CurrentMode.Rate is >= SLOWEST_HZ and <= FASTEST_HZ and var rate ? Display.VSync / rate : 0;

    /// <param name="now">Seconds since the program started.</param>
    /// <param name="nominal">Seconds between two pictures of the screen; 0 to follow real time.</param>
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

        // A single hitch must not spoil the average.
        double frame = Math.Min(dt, 2 * period);
        avg = samples == 0 ? frame : avg + (frame - avg) * AVG_K;
        if (samples < MIN_SAMPLES) samples++;
        double offBy = Math.Abs(avg / period - 1);
        if (offBy < LOCK_ON && samples >= MIN_SAMPLES) SetLocked(true);
        if (offBy > LOCK_OFF) SetLocked(false);
    }

    /// <summary>Returns the seconds of the next step: whole periods, and a little of the debt.</summary>
    /// <param name="dt">Seconds that the last frame really took.</param>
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

    /// <summary>Lets steps follow real time again.</summary>
    static void Release()
    {
        SetLocked(false);
        if (ours != 0 && Time.ForcedDelta == ours) Time.ForcedDelta = 0;
        ours = 0;
    }
}
