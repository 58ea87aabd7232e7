namespace Tarnwel.Engine;

public interface IAudioFilter
{
    /// <summary>Changes interleaved samples in place, as a rule on the audio thread. A filter that throws is removed.</summary>
    void Filter(Span<float> samples, int channels);
}
