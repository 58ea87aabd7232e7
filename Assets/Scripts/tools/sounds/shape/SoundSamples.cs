namespace Tarnwel;

/// <summary>Clips to samples and back.</summary>
static class SoundSamples
{
    /// <summary>None when they can't be read. Several channels are mixed into one.</summary>
    public static float[] Mono(AudioClip clip)
    {
        if (clip.Alive()?.Samples is not { } all || clip.Channels == 1) return clip.Alive()?.Samples;
        var mono = new float[clip.Frames];
        for (int i = 0; i < mono.Length; i++)
        {
            for (int c = 0; c < clip.Channels; c++) mono[i] += all[i * clip.Channels + c];
            mono[i] /= clip.Channels;
        }
        return mono;
    }

    public static float Peak(ReadOnlySpan<float> samples)
    {
        float peak = 0;
        foreach (float x in samples) peak = Math.Max(peak, Math.Abs(x));
        return peak;
    }

    /// <summary>
    /// Shapes by the variant's own knobs and then by the bus. Clips lie on the disk as loud as the game plays them, so the
    /// result gets the loudness of its source back.
    /// </summary>
    public static float[] Render(float[] mono, int rate, SoundShape.Knobs own, SoundShape.Knobs bus, bool loop)
    {
        float level = Peak(mono) / (float)SoundShape.PEAK;
        if (!own.IsNeutral) mono = SoundShape.Render(mono, rate, own, loop);
        if (!bus.IsNeutral) mono = SoundShape.Render(mono, rate, bus, loop);
        return own.IsNeutral && bus.IsNeutral ? mono : Array.ConvertAll(mono, x => x * level);
    }
}
