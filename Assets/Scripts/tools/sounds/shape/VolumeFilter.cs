namespace Tarnwel;

/// <summary>Makes the designer's voice louder without ever clipping it.</summary>
public sealed class VolumeFilter : Component, IAudioFilter
{
    const float KNEE = 0.8f;

    float gain = 1;

    public float Gain
    {
        get => gain;
        set => gain = Math.Max(0, value);
    }

    /// <summary>Above the knee it bends towards 1.</summary>
    public static float Shape(float y)
    {
        float a = Math.Abs(y);
        return a <= KNEE ? y : Math.Sign(y) * (KNEE + (1 - KNEE) * (float)Math.Tanh((a - KNEE) / (1 - KNEE)));
    }

    public void Filter(Span<float> samples, int channels)
    {
        float now = gain;
        if (Math.Abs(now - 1) < 0.0001f) return;
        for (int i = 0; i < samples.Length; i++) samples[i] = Shape(now * samples[i]);
    }
}
