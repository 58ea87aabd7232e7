namespace Tarnwel;

// A quick press of the boost throws the walker forward.
public partial class Protagonist
{
    const float START_STILL = 7.5f;

    /// <summary>
    /// Seconds for which the boost stays on after a tap, and within which another press counts as a double tap.
    /// </summary>
    const float BURST = 0.35f;

    /// <summary>How long the boost has been held, and what is left of the time after a tap.</summary>
    float heldT, burstT;

    /// <summary>This press has already thrown it.</summary>
    bool started;

    /// <param name="want">It may be thrown now.</param>
    void TapDash(GameConfig.ProtagonistCfg cfg, bool held, bool want, float dt)
    {
        burstT = Math.Max(0, burstT - dt);
        if (held)
        {
            if (heldT <= 0) PressBoost(cfg, want);
            heldT += dt;
            return;
        }
        bool tapped = heldT > 0 && heldT <= cfg.tapTime && Boosting && !BoostLocked;
        if (tapped && !started) Dash(cfg);
        if (tapped) burstT = BURST;
        heldT = 0;
        started = false;
    }

    void PressBoost(GameConfig.ProtagonistCfg cfg, bool want)
    {
        if (burstT > 0 && Boosting)
        {
            burstT = 0;
            Pay();
        }
        started = want && !BoostLocked && Math.Abs(Vx) < START_STILL;
        if (started) Dash(cfg);
    }

    void Dash(GameConfig.ProtagonistCfg cfg)
    {
        if (sand.Mired) return;
        float speed = cfg.dashSpeed * SpeedK * Weather.Slow * Weather.WindPace(Facing);
        if (Vx * Facing < speed) Vx = speed * Facing;
    }
}
