namespace Tarnwel;

// The boost drives the walker faster than its cruise, and is paid from a gauge. Once empty, that must refill up to Boost.unlockAt.
public partial class Protagonist
{
    /// <summary>Seconds in which the cost of a press is taken from the gauge.</summary>
    const float TAP_DRAIN_TIME = 0.18f;

    /// <summary>Pixels per second below which the gauge refills as if the walker stood.</summary>
    const float REST_SPEED = 7.5f;

    /// <summary>Seconds between two sprays of sparks when the boost is refused.</summary>
    const float DENY_GAP = 0.32f;

    /// <summary>Seconds by which the steady sound overlaps that of the start, whose clip fades out in this time.</summary>
    const float BOOST_XFADE = 0.6f;

    public bool Boosting { get; set; }

    /// <summary>Filling of the boost's gauge, from 0 to 1.</summary>
    public float BoostLeft { get; set; } = 1;

    /// <summary>True while the boost is overheated and can't be used.</summary>
    public bool BoostLocked { get; set; }

    /// <summary>Heat of the boost: 0 while its gauge is full, 1 when it is empty.</summary>
    public float Heat => 1 - BoostLeft;

    /// <summary>Acceleration by the boost in pixels per second squared; it grows while the boost is on.</summary>
    float boostAccel;

    /// <summary>Seconds until an emptied gauge begins to refill.</summary>
    float penaltyT;

    /// <summary>Share of the gauge that is still to be paid for presses.</summary>
    float owed;

    /// <summary>
    /// Whether the button may start the boost: it must have been released since the last start. With boostAlways, walking boosts
    /// without a button, so overheating counts as its release.
    /// </summary>
    bool rearmed = true;

    /// <summary>Seconds of boosting since the sound of the start began.</summary>
    float boostSoundT;

    /// <summary>True while the boost is pressed although it is overheated: the walker throws sparks and limps.</summary>
    bool jammed;

    /// <summary>Seconds until the next sparks of a refused boost.</summary>
    float denyT;

    /// <param name="axis">Direction in which the player steers, −1 (left) to 1; 0 for none.</param>
    /// <param name="input">Whether the player's button counts in this frame.</param>
    void UpdateBoost(float dt, float axis, bool input)
    {
        // A partner's menu pauses the game, but doesn't block this player's button.
        if (dt <= 0) return;
        AcidTick(dt);
        bool pressed = input && !WalkOnly && (Ctl.Boost() || boostAlways && axis != 0);
        // On the way into the rocket the button starts no boost, but still counts as held.
        bool active = pressed && !RocketDock.SeatUp(SeatNo);
        TapDash(pressed, active, dt);
        if (!active || boostAlways && BoostLocked) rearmed = true;

        // After a tap the boost stays on for a moment without the button.
        bool on = !BoostLocked && (active ? Boosting || rearmed : Boosting && burstT > 0);
        if (on) RunBoost(dt);
        else StopBoost();
        UpdateGauge(dt);
        Jam(dt, active);
    }

    void RunBoost(float dt)
    {
        if (!Boosting)
        {
            Pay();
            rearmed = false;
        }
        Boosting = true;
        boostSoundT += dt;
        boostAccel += Boost.accelRise * dt;
        HoldBoostLoops();
    }

    /// <summary>Charges a press, which the gauge then pays bit by bit, and plays the sound of the start.</summary>
    void Pay()
    {
        Sfx.From(this, "hero_boost", X);
        boostSoundT = 0;
        owed = Math.Min(BoostLeft, owed + Boost.tapCost);
    }

    /// <summary>The loops take over from the sound of the start.</summary>
    void HoldBoostLoops()
    {
        float gain = boostSoundT >= Sfx.Length("hero_boost") - BOOST_XFADE ? 1 : 0;
        Sfx.Hold(this, "hero_boost_loop", X, gain);
        Sfx.Hold(this, "hero_boost_loop2", X, gain);
        if (AcidBoost > 0.01f) Sfx.Hold(this, "hero_boost_acid", X, gain * AcidBoost);
    }

    void StopBoost()
    {
        if (Boosting) Sfx.Cut(this, "hero_boost");
        Boosting = false;
        boostAccel = 0;
    }

    void UpdateGauge(float dt)
    {
        if (Cheats.InfiniteBoost)
        {
            owed = penaltyT = 0;
            BoostLocked = false;
            BoostLeft = 1;
            return;
        }
        if (owed > 0)
        {
            float pay = Math.Min(owed, RainHeatK * Boost.tapCost * dt / TAP_DRAIN_TIME);
            owed -= pay;
            BoostLeft = Math.Max(0, BoostLeft - pay);
        }
        else if (Boosting) BoostLeft = Math.Max(0, BoostLeft - dt * RainHeatK * Boost.Drain);
        else if (penaltyT > 0) penaltyT = Math.Max(0, penaltyT - dt);
        else BoostLeft = Math.Min(1, BoostLeft + (Math.Abs(Vx) < REST_SPEED ? Math.Max(1, Boost.restK) : 1) * Boost.refill * dt);

        if (BoostLeft <= 0) Overheat();
        else if (BoostLocked && BoostLeft >= Boost.unlockAt)
        {
            BoostLocked = false;
            Cooled();
        }
    }

    void Overheat()
    {
        if (!BoostLocked)
        {
            penaltyT = Boost.penalty;
            Sfx.At("hero_overheat", X);
            Sfx.Cut(this, "hero_boost");
        }
        boostAccel = 0;
        BoostLocked = true;
        Boosting = false;
    }

    /// <summary>Throws sparks every now and then while the boost is pressed although it is overheated.</summary>
    void Jam(float dt, bool active)
    {
        jammed = active && BoostLocked;
        if (!jammed)
        {
            denyT = 0;
            return;
        }
        denyT -= dt;
        if (denyT > 0) return;
        denyT = DENY_GAP;
        DenySparks();
    }
}
