namespace Tarnwel;

// A quick press of the boost throws the walker forward.
public partial class Protagonist
{
    /// <summary>Pixels per second below which the walker counts as standing.</summary>
    const float START_STILL = 7.5f;

    /// <summary>Seconds for which the boost stays on after a tap. A press within them costs as much as a new start.</summary>
    const float BURST = 0.35f;

    /// <summary>Seconds for which the boost has been held; 0 while it isn't.</summary>
    float heldT;

    /// <summary>Seconds for which the boost still stays on after a tap.</summary>
    float burstT;

    /// <summary>True if this press has already thrown the walker forward.</summary>
    bool started;

    /// <summary>Follows the boost's button: a press from a standstill, or a short tap on the way, throws the walker forward.</summary>
    /// <param name="held">Whether the player asks for the boost, even where he can't have it.</param>
    /// <param name="mayDash">Whether the walker may be thrown forward now.</param>
    void TapDash(bool held, bool mayDash, float dt)
    {
        burstT = Math.Max(0, burstT - dt);
        if (held)
        {
            if (heldT <= 0) PressBoost(mayDash);
            heldT += dt;
            return;
        }
        bool tapped = heldT > 0 && heldT <= Boost.tapTime && Boosting && !BoostLocked;
        if (tapped && !started) Dash();
        if (tapped) burstT = BURST;
        heldT = 0;
        started = false;
    }

    void PressBoost(bool mayDash)
    {
        // The boost of the last tap still runs and simply goes on, so nothing else would pay for this press.
        if (burstT > 0 && Boosting)
        {
            burstT = 0;
            Pay();
        }
        started = mayDash && !BoostLocked && Math.Abs(Vx) < START_STILL;
        if (started) Dash();
    }

    /// <summary>Raises the speed to that of a dash at once, unless the walker is stuck in sand.</summary>
    void Dash()
    {
        if (sand.Mired) return;
        float speed = Boost.dashSpeed * SpeedK * Weather.SlowOf(SeatNo) * Weather.WindPaceOf(SeatNo, Facing);
        if (Vx * Facing < speed) Vx = speed * Facing;
    }
}
