namespace Tarnwel;

// Shakes of the views, strongest near their cause. V is the current view, and vi its index.
public partial class World
{
    /// <summary>Part of its time after which a swelling shake is strongest.</summary>
    const float SWELL_PEAK = 0.4f;

    /// <summary>Strength of the shake up and down, compared with that sideways.</summary>
    const float SHAKE_VERT = 0.55f;

    /// <summary>Radians per second. The speeds differ, or the picture would move along a straight line.</summary>
    const float SHAKE_X_SPEED = 47, SHAKE_Y_SPEED = 61;

    /// <summary>Radians by which the shake up and down is ahead of that sideways.</summary>
    const float SHAKE_Y_PHASE = 1.7f;

    /// <summary>Shakes every view. A swelling shake grows first and then fades. Returns false if no view was shaken.</summary>
    /// <param name="amp">most pixels by which a view is shaken sideways</param>
    /// <param name="time">seconds</param>
    public bool Shake(float amp, float time, bool swell)
    {
        int was = vi;
        bool felt = false;
        for (vi = 0; vi < Views; vi++) felt |= ShakeView(amp, time, swell);
        vi = was;
        return felt;
    }

    /// <summary>Shakes the views near x.</summary>
    public void Shake(float amp, float time, float x, bool swell)
    {
        int was = vi;
        for (vi = 0; vi < Views; vi++)
        {
            float near = ShakeNear(x);
            if (near > 0) ShakeView(amp * near, time, swell);
        }
        vi = was;
    }

    /// <summary>Rumbles in every view.</summary>
    /// <param name="amp">most pixels by which a view is shaken sideways</param>
    /// <param name="peak">when the rumble is strongest, as a share of its time</param>
    /// <param name="freq">speed of the shaking, compared with a usual shake</param>
    /// <param name="vert">strength up and down, compared with that sideways</param>
    public void Rumble(float amp, float time, float peak, float freq, float vert) =>
        Rumble(amp, time, peak, freq, vert, x: float.NaN);

    /// <summary>Rumbles in the views near x.</summary>
    public void Rumble(float amp, float time, float peak, float freq, float vert, float x)
    {
        int was = vi;
        for (vi = 0; vi < Views; vi++)
        {
            float near = float.IsNaN(x) ? 1 : ShakeNear(x);
            if (near <= 0 || !ShakeView(amp * near, time, swell: true)) continue;
            V.shakePeak = Math.Clamp(peak, 0.05f, 0.95f);
            V.shakeFreq = Math.Max(freq, 0.05f);
            V.shakeVert = Math.Max(vert, 0);
        }
        vi = was;
    }

    /// <summary>Shakes each view as strongly as the given function says for its camera.</summary>
    public void ShakeEach(float time, Func<Camera, float> amp)
    {
        int was = vi;
        for (vi = 0; vi < Views; vi++)
            if (V.Cam.Lives() && amp(V.Cam) is > 0 and var strength) ShakeView(strength, time, swell: false);
        vi = was;
    }

    /// <summary>How strongly the current view feels a shake at x: 1 near the view's middle, 0 far from it.</summary>
    public float ShakeNear(float x)
    {
        float beyond = Math.Abs(x - V.camX) - Math.Max(Cam.shakeFull, 0);
        if (beyond <= 0) return 1;
        return Cam.shakeFade <= 0 ? 0 : 1 - Ease.Smooth(beyond / Cam.shakeFade);
    }

    /// <summary>
    /// Whether the current view is at the height of what shakes it now: a flight isn't felt by a partner on the ground, nor the
    /// ground by whoever flies. A scene in orbit whose height (OrbitY) is NaN is felt at every height.
    /// </summary>
    bool Feels => InOrbitScope ? !(Math.Abs(OrbitY - ViewLift) > SCREEN_H) : !(vi == 0 && GroundMuted) && ViewLift <= SCREEN_H;

    /// <summary>Shakes the current view, unless what is left of an earlier shake is stronger. Returns whether it did.</summary>
    public bool ShakeView(float amp, float time, bool swell)
    {
        // In a pause the player may still change the view's size, and the view mustn't shake on then.
        if (!Feels || Fx.Dt <= 0) return false;
        if (Math.Max(time, 0) * amp < V.shakeAmp * V.shakeLeft) return false;
        V.shakeAmp = amp;
        V.shakeTime = V.shakeLeft = Math.Max(time, 0.01f);
        V.shakeSwell = swell;
        (V.shakePeak, V.shakeFreq, V.shakeVert) = (SWELL_PEAK, 1, SHAKE_VERT);
        return true;
    }

    /// <summary>
    /// Pixels by which the current view is shaken off its place. The shake ages once per frame, however often this is called.
    /// </summary>
    Vector2 AgeShake()
    {
        if (V.shakeLeft <= 0) return default;
        if (V.shakeFrame != Time.Frame) V.shakeLeft = Math.Max(0, V.shakeLeft - Time.RealDelta);
        V.shakeFrame = Time.Frame;
        float left = V.shakeLeft / V.shakeTime, t = (float)Time.RealNow * V.shakeFreq;
        float amp = V.shakeAmp * (V.shakeSwell && left > 0 ? Ease.Swell(1 - left, V.shakePeak) : left * MathF.Sqrt(left));
        return new(amp * Maths.Sin(t * SHAKE_X_SPEED), amp * V.shakeVert * Maths.Sin(t * SHAKE_Y_SPEED + SHAKE_Y_PHASE));
    }
}
