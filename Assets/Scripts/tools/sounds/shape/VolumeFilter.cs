namespace Tarnwel;

/// <summary>
/// Makes the sounds that are tried out in the sound designer louder or quieter, without ever clipping them. A gain of 1 leaves
/// them as they are.
/// </summary>
public sealed partial class VolumeFilter : Component, IAudioFilter
{
    float gain = 1;

    public float Gain
    {
        get => gain;
        set => gain = Math.Max(0, value);
    }

    public void Filter(Span<float> samples, int channels)
    {
        float now = gain;
        if (Math.Abs(now - 1) < 0.0001f) return;
        for (int i = 0; i < samples.Length; i++) samples[i] = Shape(now * samples[i]);
    }
}
