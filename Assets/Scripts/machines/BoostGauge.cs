namespace Tarnwel;

/// <summary>
/// The fuel of a war machine's jets. Jets that were switched off early can be used again at once; after they have run dry, the
/// gauge must fill up first.
/// </summary>
public sealed class BoostGauge
{
    /// <summary>Strength that the jets gain and lose per second; 1 is their full strength.</summary>
    const float JET_RISE = 6, JET_FALL = 2.4f;

    /// <summary>Seconds of boost that are left; −1 until the first frame, which fills the gauge.</summary>
    float left = -1;

    /// <summary>Seconds of boost in a full gauge.</summary>
    float full;

    /// <summary>True from when the gauge has run dry until it is full again.</summary>
    public bool Drained { get; private set; }

    /// <summary>Filling, 0 to 1; negative before the first frame.</summary>
    public float Filled => left < 0 ? -1 : Maths.Clamp01(left / full);

    /// <summary>The jets' strength, 0 to 1.</summary>
    public float JetPower { get; private set; }

    /// <summary>Returns by how much the jets speed up the machine's gait, as a factor.</summary>
    /// <param name="most">The factor of jets at full strength.</param>
    public float Hurry(float most) => Maths.Lerp(1, Math.Max(1, most), JetPower);

    /// <summary>Fills or empties the gauge for a frame; returns true if it ran dry in it.</summary>
    /// <param name="on">Whether the jets are wanted.</param>
    /// <param name="lasts">Seconds that a full gauge lasts.</param>
    /// <param name="refill">Seconds in which an empty one fills up.</param>
    public bool Tick(bool on, float lasts, float refill, float dt)
    {
        full = Math.Max(1, lasts);
        if (left < 0) left = full;
        on &= !Drained;
        left = on ? Math.Max(0, left - dt) : Math.Min(full, left + full * dt / Math.Max(0.1f, refill));
        bool ranDry = on && left == 0;
        Drained = ranDry || Drained && left < full;
        JetPower = Maths.Toward(JetPower, on ? 1 : 0, (on ? JET_RISE : JET_FALL) * dt);
        return ranDry;
    }
}
