namespace Tarnwel;

public partial class World
{
    const float SWELL_PEAK = 0.4f;
    const float SHAKE_VERT = 0.55f;

    /// <summary>Shakes every view; a swelling shake comes and goes. False when nobody felt it.</summary>
    [Unbuilt] public bool Shake(float amp, float time, bool swell) => false;

    /// <summary>Shakes the views near x.</summary>
    [Unbuilt] public void Shake(float amp, float time, float x, bool swell) { }

    /// <param name="peak">when the rumble is strongest, as a share of its time</param>
    /// <param name="vert">the vertical share</param>
    public void Rumble(float amp, float time, float peak, float freq, float vert) => Rumble(amp, time, peak, freq, vert, float.NaN);
    [Unbuilt] public void Rumble(float amp, float time, float peak, float freq, float vert, float x) { }

    /// <summary>Asks for each camera how strongly it shakes.</summary>
    [Unbuilt] public void ShakeEach(float time, Func<Camera, float> amp) { }
}
