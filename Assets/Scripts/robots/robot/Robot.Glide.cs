namespace Tarnwel;

// A hovering chassis reaches its wanted speed with a lag, so it starts late and drifts past its place a little.
public partial class Robot
{
    /// <summary>Minimum seconds in which a hovering robot follows its wanted speed.</summary>
    const float LEAST_GLIDE = 0.05f;

    /// <summary>
    /// Pixels per second, positive to the right: follows the wanted speed with a lag. The robot's own speed, vx, follows this one
    /// with the same lag again, so that it changes softly.
    /// </summary>
    float glideV;

    bool Gliding => Hovers && Cfg.hoverGlide > 0;

    /// <summary>
    /// Moves a hovering robot towards x; returns true once it has arrived. Until then it sets "want" to the direction of the goal,
    /// −1 or 1.
    /// </summary>
    bool Glide(float x, float dt, ref float want)
    {
        float left = x - X;
        if (Math.Abs(left) <= ARRIVE && Math.Abs(vx) < ICE_STOP)
        {
            EaseSpeed(goal: 0, dt);
            return true;
        }
        want = Maths.Side(left);
        // It slows down well before the goal, as its speed lags behind the wanted one.
        float from = X, cap = speed * Hurry() * Weather.Slow;
        EaseSpeed(Math.Clamp(left / (2 * Cfg.hoverGlide), -cap, cap), dt);
        X += vx * dt;
        StayInWorld(from);
        if (vx == 0) glideV = 0;
        return false;
    }

    void EaseSpeed(float goal, float dt)
    {
        float k = Ease.Approach(dt / Math.Max(LEAST_GLIDE, Cfg.hoverGlide));
        glideV += (goal - glideV) * k;
        vx += (glideV - vx) * k;
    }
}
