namespace Tarnwel;

/// <summary>A ring that fills while a player holds a key. Once it is full, letting go changes nothing any more.</summary>
public sealed partial class LaunchHatch
{
    /// <summary>Seconds in which the panel opens, the ring fades in, the wait sign fades in, and a full ring dissolves.</summary>
    const float OPEN_TIME = 0.8f, SHOW_TIME = 0.4f, WAIT_FADE = 0.3f, DISSOLVE_T = 1;

    /// <summary>How far the panel must be open for the ring to show.</summary>
    const float SHOW_FROM = 0.7f;

    /// <summary>How far a tap fills a <see cref="Bare"/> ring.</summary>
    const float NUDGE = 0.2f;

    /// <summary>Share of its speed that the filling loses by the time the ring is full.</summary>
    const float SLOW = 0.85f;

    /// <summary>
    /// Factor on the filling's speed, and no threshold like FULL: with it the ring is full in the configured time although it
    /// slows down. It belongs to SLOW: −ln(1 − SLOW) / SLOW.
    /// </summary>
    const float FULL_AT = 2.232f;

    /// <summary>Filling from which the ring counts as full.</summary>
    const float FULL = 0.995f;

    /// <summary>Minimum seconds in which the ring fills and empties.</summary>
    const float QUICKEST_FILL = 0.1f, QUICKEST_DRAIN = 0.05f;

    /// <summary>Frame of the full ring.</summary>
    const int LAST_STEP = RocketHatchData.RingSteps - 1;

    /// <summary>Seconds for which a full ring blinks.</summary>
    public static readonly float BlinkTotal = RocketHatchData.Blink.Sum();

    /// <summary>How far the panel is open, 0 to 1.</summary>
    float open;

    /// <summary>How far the wait sign is shown, 0 to 1.</summary>
    float wait;

    /// <summary>Seconds for which the wait sign has been shown.</summary>
    float waitT;

    /// <summary>Seconds since the ring was full; −1 before.</summary>
    float blinkT = -1;

    /// <summary>Whether a tap still fills the ring, and whether the key was held in the last tick.</summary>
    bool nudging, heldWas;

    /// <summary>How far the ring is filled, 0 to 1.</summary>
    public float Fill { get; private set; }

    /// <summary>How far the ring is shown, 0 to 1.</summary>
    public float Show { get; private set; }

    /// <summary>Whether the ring has been full. Nothing but a reset takes that back.</summary>
    public bool Committed => blinkT >= 0;

    /// <summary>How far a full ring has dissolved, 0 to 1.</summary>
    public float Dissolve => Maths.Clamp01(blinkT / DISSOLVE_T);
    public int RingFrame => Committed ? LAST_STEP : Maths.RoundInt(Fill * LAST_STEP);

    /// <summary>Whether this ring has no pictures, because its owner paints it.</summary>
    bool Bare => heardAt != null;

    /// <summary>Whether a ring that has been full for t seconds is lit; it blinks.</summary>
    public static bool BlinkOn(float t)
    {
        for (int i = 0; i < RocketHatchData.Blink.Length; i++)
            if ((t -= RocketHatchData.Blink[i]) < 0) return i % 2 == 0;
        return true;
    }

    /// <summary>Moves panel and ring; returns true once the ring has been full and has blinked.</summary>
    /// <param name="ready">Whether the ring may be seen.</param>
    /// <param name="held">Whether the key is held now.</param>
    /// <param name="waiting">Whether one player waits for the other, so that the ring doesn't fill.</param>
    public bool Tick(float dt, bool ready, bool held, bool waiting)
    {
        if (Committed) blinkT += dt;
        else
        {
            open = Maths.Toward(open, ready ? 1 : 0, Bare ? 1 : dt / OPEN_TIME);
            Show = Maths.Toward(Show, ready && open >= SHOW_FROM ? 1 : 0, dt / SHOW_TIME);
            wait = Maths.Toward(wait, waiting && WaitReady() && Fill <= 0 ? 1 : 0, dt / WAIT_FADE);
            waitT = wait > 0 ? waitT + dt : 0;
            Charge(Nudged(held && !waiting && wait <= 0), dt);
        }
        if (!Bare) Place();
        return blinkT >= BlinkTotal;
    }

    /// <summary>Empties the ring, even one that has been full.</summary>
    public void Reset()
    {
        if (Bare && Committed) Show = 0;
        (nudging, Fill, wait, waitT, blinkT) = (false, 0, 0, 0, -1);
    }

    /// <summary>
    /// A tap on a <see cref="Bare"/> ring counts as holding for a moment, so that the player sees what holding would do.
    /// </summary>
    bool Nudged(bool held)
    {
        nudging = Bare && (nudging || held && !heldWas) && Show >= 1 && Fill < NUDGE;
        heldWas = held;
        return held || nudging;
    }

    /// <summary>Fills the ring while the key is held, and empties it otherwise.</summary>
    void Charge(bool held, float dt)
    {
        var cfg = GameConfig.I.space;
        if (held && Show >= 1) Fill += (1 - SLOW * Fill) * dt * FULL_AT / Math.Max(cfg.launchFill, QUICKEST_FILL);
        else Fill = Math.Max(0, Fill - dt / Math.Max(cfg.launchDrain, QUICKEST_DRAIN));
        float x = heardAt?.Invoke() ?? ring.Object.Position.X;
        if (Fill > FULL)
        {
            (Fill, blinkT) = (1, 0);
            Sfx.At("rocket_launch_ready", x);
        }
        else if (held && Fill > 0)
            Sfx.Hold(this, "rocket_launch_charge", x, gain: Maths.Lerp(0.3f, 1, Fill), pitch: Maths.Lerp(0.8f, 1.3f, Fill));
    }
}
