namespace Tarnwel.Engine;

/// <summary>All samples of a clip, interleaved.</summary>
sealed class ClipData(float[] samples, int channels, int rate) : IFrames
{
    public int Rate => rate;
    public int Frames { get; } = samples.Length / channels;
    internal float[] Samples => samples;

    /// <summary>Reads a whole file. If it is shorter than its head says, the rest stays silent.</summary>
    internal static ClipData Of(SoundFile file)
    {
        const int FRAMES_AT_ONCE = 8192;
        var all = new float[file.Frames * file.Channels];
        for (int done = 0, read = 1; done < all.Length && read > 0; done += read)
            read = file.Read(all.AsSpan(done, Math.Min(FRAMES_AT_ONCE * file.Channels, all.Length - done)));
        return new(all, file.Channels, file.Rate);
    }

    public bool Prepare(int frame) => true;

    /// <summary>Copies frames. In front of and behind a clip that doesn't loop, its first or last frame is repeated.</summary>
    public void Read(int from, Span<Vector2> into, bool loop)
    {
        int right = channels > 1 ? 1 : 0, frames = Frames;
        for (int i = 0; i < into.Length; i++)
        {
            int frame = from + i;
            if ((uint)frame >= (uint)frames) frame = loop ? Maths.Repeat(frame, frames) : Math.Clamp(frame, 0, frames - 1);
            int at = frame * channels;
            into[i] = new(samples[at], samples[at + right]);
        }
    }

    public void Release() { }
}
