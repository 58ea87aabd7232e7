namespace Tarnwel;

/// <summary>A ring that fills while the player holds a key, and then starts something for good.</summary>
public sealed partial class LaunchHatch
{
    /// <summary>Seconds: of the panel, of the ring's fading in, of the wait sign's, and of a full ring's dissolving.</summary>
    const float OPEN_TIME = 0.8f, SHOW_TIME = 0.4f, WAIT_FADE = 0.3f, DISSOLVE_T = 1;

    /// <summary>How far the panel is open when the ring comes, and how far a tap fills a floating ring.</summary>
    const float SHOW_FROM = 0.7f, NUDGE = 0.2f;

    /// <summary>
    /// SLOW: share by which a nearly full ring fills slower. FULL_AT: factor that makes it full in the configured time all the
    /// same.
    /// </summary>
    const float SLOW = 0.85f, FULL_AT = 2.232f, FULL = 0.995f;

    const float QUICKEST_FILL = 0.1f, QUICKEST_DRAIN = 0.05f;
    const int LAST_STEP = RocketHatchData.RingSteps - 1;

    public static readonly float BlinkTotal = RocketHatchData.Blink.Sum();

    /// <summary>How far the panel is open and the wait sign shown, and the seconds for which that has been.</summary>
    float open, wait, waitT;

    /// <summary>Seconds since the ring was full; −1 before.</summary>
    float blinkT = -1;
    bool nudging, heldWas;

    /// <summary>How far the ring is filled and shown.</summary>
    public float Fill { get; private set; }
    public float Show { get; private set; }

    /// <summary>It was full, and nothing takes that back but a reset.</summary>
    public bool Committed => blinkT >= 0;
    public float Dissolve => Maths.Clamp01(blinkT / DISSOLVE_T);
    public int RingFrame => Committed ? LAST_STEP : Maths.RoundInt(Fill * LAST_STEP);

    /// <summary>Its owner paints the ring.</summary>
    public bool Floating => corner != null;

    /// <summary>Whether a ring that has been full for t seconds is lit; it blinks.</summary>
    public static bool BlinkOn(float t)
    {
        for (int i = 0; i < RocketHatchData.Blink.Length; i++)
            if ((t -= RocketHatchData.Blink[i]) < 0) return i % 2 == 0;
        return true;
    }

    /// <summary>True once it has been full and has blinked.</summary>
    /// <param name="ready">The ring may be seen.</param>
    /// <param name="waiting">One player waits for the other.</param>
    public bool Tick(float dt, bool ready, bool held, bool waiting)
    {
        if (Committed) blinkT += dt;
        else
        {
            open = Maths.Toward(open, ready ? 1 : 0, Floating ? 1 : dt / OPEN_TIME);
            Show = Maths.Toward(Show, ready && open >= SHOW_FROM ? 1 : 0, dt / SHOW_TIME);
            wait = Maths.Toward(wait, waiting && WaitReady() && Fill <= 0 ? 1 : 0, dt / WAIT_FADE);
            waitT = wait > 0 ? waitT + dt : 0;
            Charge(Nudged(held && !waiting && wait <= 0), dt);
        }
        Place();
        return blinkT >= BlinkTotal;
    }

    public void Reset()
    {
        if (Floating && Committed) Show = 0;
        (nudging, Fill, wait, waitT, blinkT) = (false, 0, 0, 0, -1);
    }

    /// <summary>A tap on a floating ring counts as holding for a moment, so that the player sees what holding would do.</summary>
    bool Nudged(bool held)
    {
        nudging = Floating && (nudging || held && !heldWas) && Show >= 1 && Fill < NUDGE;
        heldWas = held;
        return held || nudging;
    }

    void Charge(bool held, float dt)
    {
        var cfg = GameConfig.I.space;
        Fill = held && Show >= 1
            ? Fill + (1 - SLOW * Fill) * dt * FULL_AT / Math.Max(cfg.launchFill, QUICKEST_FILL)
            : Math.Max(0, Fill - dt / Math.Max(cfg.launchDrain, QUICKEST_DRAIN));
        float x = ring.Object.Position.X;
        if (Fill > FULL)
        {
            (Fill, blinkT) = (1, 0);
            Sfx.At("rocket_launch_ready", x);
        }
        else if (held && Fill > 0)
            Sfx.Hold(ring, "rocket_launch_charge", x, gain: Maths.Lerp(0.3f, 1, Fill), pitch: Maths.Lerp(0.8f, 1.3f, Fill));
    }
}
