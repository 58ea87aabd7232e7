namespace Tarnwel;

/// <summary>Turns clips into samples.</summary>
static class SoundSamples
{
    /// <summary>Mixes a clip's channels into one. A mono clip's samples aren't copied. Null if there are none.</summary>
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
}
