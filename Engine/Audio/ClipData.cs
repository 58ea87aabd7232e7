namespace Tarnwel.Engine;

/// <summary>The samples of a clip, perhaps still being read on another thread.</summary>
sealed class ClipData(int channels, int rate, int frames)
{
    float[] samples = [];
    volatile int ready;
    Action? reading;

    internal int Channels => channels;
    internal int Rate => rate;
    internal int Frames => frames;
    internal float[] Samples => samples;

    internal static ClipData Of(float[] samples, int channels, int rate)
    {
        int frames = samples.Length / channels;
        return new(channels, rate, frames) { samples = samples, ready = frames };
    }

    /// <summary>Samples that are read on another thread once somebody really listens.</summary>
    internal static ClipData Later(int channels, int rate, int frames, Action<ClipData> read)
    {
        var data = new ClipData(channels, rate, frames);
        data.reading = () => read(data);
        return data;
    }

    internal void Want()
    {
        if (Interlocked.Exchange(ref reading, null) is { } read) Task.Run(read);
    }

    /// <summary>Reads all, making each part known as soon as it is there.</summary>
    internal void Fill(SoundFile file)
    {
        const int PART = 8192;
        samples = new float[frames * channels];
        while (ready < frames)
        {
            int read = file.Read(samples.AsSpan(ready * channels, Math.Min(PART, frames - ready) * channels)) / channels;
            if (read <= 0) break;
            ready += read;
        }
        // A file shorter than it says ends in silence.
        ready = frames;
    }

    /// <summary>What couldn't be read stays silent.</summary>
    internal void GiveUp() => ready = frames;

    internal bool Has(int frame) => frame < ready;

    /// <summary>Frames from any place on, as left and right. Beyond the ends the sound comes round again, or its last frame stays.</summary>
    internal void Read(int from, Span<Vector2> into, bool loop)
    {
        int known = ready, right = channels > 1 ? 1 : 0;
        var all = samples;
        if (all.Length == 0) known = 0;
        for (int i = 0; i < into.Length; i++)
        {
            int frame = from + i;
            if ((uint)frame >= (uint)frames) frame = loop ? Maths.Repeat(frame, frames) : Math.Clamp(frame, 0, frames - 1);
            int at = frame * channels;
            into[i] = frame < known ? new(all[at], all[at + right]) : default;
        }
    }
}
