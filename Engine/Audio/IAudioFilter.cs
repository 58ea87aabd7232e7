namespace Tarnwel.Engine;

public interface IAudioFilter
{
    /// <summary>Called on the audio thread with interleaved samples to change in place. One that throws is removed.</summary>
    void Filter(Span<float> samples, int channels);
}
