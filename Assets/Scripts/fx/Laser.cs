namespace Tarnwel;

/// <summary>The gunners' laser: pulses that shoot out and fade into their target.</summary>
static class Laser
{
    /// <summary>Seconds from one pulse to the next, and seconds for which a pulse is lit.</summary>
    const float PULSE = 0.26f, PULSE_LIT = 0.18f;

    /// <summary>Seconds by which a shooter's pulses are ahead, for each pixel of his x: neighbours don't pulse in step.</summary>
    const float AHEAD = 0.017f;

    /// <summary>Seconds for which the muzzle and the impact flash.</summary>
    const float PULSE_EDGE = 0.04f;

    /// <summary>Pixels per second of a pulse's head.</summary>
    const float SPEED = 2600;

    /// <summary>Maximum seconds that a pulse needs to its target.</summary>
    const float FLIGHT = 0.072f;

    static readonly Color COLOR = new(0.55f, 0.98f, 1), CORE = new(0.95f, 1, 1);

    /// <summary>
    /// Draws a frame of a laser at a creature; returns true, and hurts it, while a pulse is lit. That begins with the shot, not when
    /// the pulse arrives.
    /// </summary>
    /// <param name="damage">Hit points for this frame.</param>
    /// <param name="aimDx">Pixels beside the creature's aim point at which the laser aims.</param>
    public static bool Fire(Vector2 from, Enemy target, float damage, float aimDx, int order)
    {
        if (!target.Lives()) return false;
        var at = target.AimPoint + new Vector2(aimDx, 0);
        int over = target.BeamInFront ? Entity.ORDER_SHOT : Math.Max(order, target.Band + Entity.BAND);
        if (!LaserBeam(from, at, over)) return false;
        target.Hit(damage, Harm.Laser, at);
        return true;
    }

    /// <summary>Like Fire, but at a place: what is there can be hurt by the caller.</summary>
    public static bool FireAt(Vector2 from, Vector2 at, int order) => LaserBeam(from, at, order);

    /// <summary>Draws a frame of a laser. Returns whether a pulse is lit, but always false while the game is paused.</summary>
    static bool LaserBeam(Vector2 from, Vector2 to, int order)
    {
        float age = Maths.Repeat(from.X * AHEAD + WorldTime.Now, PULSE);
        if (age > PULSE_LIT) return false;
        if (Painter.I is { } painter) Draw(painter, from, Painter.Unraised(to), order, age);
        return Time.Delta > 0;
    }

    /// <param name="age">Seconds since the pulse began.</param>
    static void Draw(Painter p, Vector2 from, Vector2 to, int order, float age)
    {
        float now = WorldTime.Now;
        var cfg = GameConfig.I.robots;
        float length = Math.Max(1, Vector2.Distance(from, to)), flight = Math.Min(length / SPEED, FLIGHT);
        float head = Maths.Clamp01(age / flight), fade = Maths.Clamp01((age - flight) / Math.Max(PULSE_LIT - flight, 0.001f));
        float tail = Maths.Clamp01(head - (1 - fade) * cfg.laserTail / length);
        float flicker = 0.82f + 0.18f * (0.5f + 0.5f * Maths.Sin(41 * now) * Maths.Cos(17.3f * now));
        float bright = (1 - 0.5f * fade) * flicker;
        Vector2 start = Maths.Lerp(from, to, tail), end = Maths.Lerp(from, to, head);
        p.Ramp(start, end, cfg.laserGlow, COLOR.WithAlpha(0.1f * bright), order);
        p.Ramp(start, end, cfg.laserHalo, COLOR.WithAlpha(0.25f * bright), order);
        p.Ramp(start, end, cfg.laserCore, COLOR.WithAlpha(bright), order);
        if (head < 1)
        {
            var tipFrom = Maths.Lerp(from, to, Math.Max(tail, head - cfg.laserHead / length));
            p.Line(tipFrom, end, 1.4f * cfg.laserCore, CORE, order);
            Flash.Burst(end, 6, COLOR, order, 0.8f, soft: true);
            p.Line(end - new Vector2(3, 0), end + new Vector2(3, 0), cfg.laserCore, CORE.WithAlpha(0.5f), order);
            p.Line(end - new Vector2(0, 2), end + new Vector2(0, 2), cfg.laserCore, CORE.WithAlpha(0.5f), order);
        }
        else Spot(p, to, flicker, 1 - (age - flight) / PULSE_EDGE);
        float muzzle = 1 - age / PULSE_EDGE;
        if (muzzle <= 0) return;
        p.Circle(from, 2.25f * muzzle, CORE.WithAlpha(0.6f), order);
        Flash.Burst(from, 7, COLOR, order, muzzle, soft: true);
    }

    /// <summary>Draws the light where a pulse hits. impact: strength of the first flash, 1 to 0.</summary>
    static void Spot(Painter p, Vector2 at, float flicker, float impact)
    {
        ShotLights.Shine(at, COLOR, 1.2f * flicker, 80);
        p.Circle(at, 2.25f * flicker, COLOR.WithAlpha(0.3f * flicker), Entity.ORDER_OVERLAY);
        Flash.Burst(at, 10, COLOR, Entity.ORDER_OVERLAY, 0.7f * flicker, soft: true);
        if (impact > 0) Flash.Burst(at, 14, CORE, Entity.ORDER_OVERLAY, 0.6f * impact, soft: true);
    }
}
