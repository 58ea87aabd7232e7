namespace Tarnwel;

// The curve by itself: the sound program needs it too.
public sealed partial class VolumeFilter
{
    const float KNEE = 0.8f;

    /// <summary>Above the knee it bends towards 1.</summary>
    public static float Shape(float y)
    {
        float a = Math.Abs(y);
        return a <= KNEE ? y : Math.Sign(y) * (KNEE + (1 - KNEE) * (float)Math.Tanh((a - KNEE) / (1 - KNEE)));
    }
}
