namespace Tarnwel;

// The curve that limits a sample is alone in this file because /tools/sound compiles it too.
public sealed partial class VolumeFilter
{
    /// <summary>Amplitude up to which a sample stays as it is; 1 is full scale.</summary>
    const float KNEE = 0.8f;

    /// <summary>Limits a sample: above the knee it approaches 1, and never exceeds it.</summary>
    public static float Shape(float y)
    {
        float a = Math.Abs(y);
        return a <= KNEE ? y : Math.Sign(y) * (KNEE + (1 - KNEE) * (float)Math.Tanh((a - KNEE) / (1 - KNEE)));
    }
}
