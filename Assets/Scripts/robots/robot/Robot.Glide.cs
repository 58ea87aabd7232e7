namespace Tarnwel;

// A hovering chassis follows its own speed softly, so it starts late and drifts past its place a little.
public partial class Robot
{
    const float LEAST_GLIDE = 0.05f;

    /// <summary>The speed that its own follows.</summary>
    float glideV;

    bool Gliding => Hovers && Cfg.hoverGlide > 0;

    bool Glide(float x, float dt, ref float want)
    {
        float left = x - X;
        if (Math.Abs(left) <= ARRIVE && Math.Abs(vx) < ICE_STOP)
        {
            Ease(0, dt);
            return true;
        }
        want = left < 0 ? -1 : 1;
        float from = X, cap = speed * Hurry() * Weather.Slow;
        Ease(Math.Clamp(left / (2 * Cfg.hoverGlide), -cap, cap), dt);
        X += vx * dt;
        StayInWorld(from);
        if (vx == 0) glideV = 0;
        return false;
    }

    void Ease(float goal, float dt)
    {
        float k = 1 - Maths.Exp(-dt / Math.Max(LEAST_GLIDE, Cfg.hoverGlide));
        glideV += (goal - glideV) * k;
        vx += (glideV - vx) * k;
    }
}
