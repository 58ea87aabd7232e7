namespace Tarnwel.Engine;

/// <summary>A sound on the disk, read piece by piece.</summary>
abstract class SoundFile : IDisposable
{
    internal int Channels { get; private protected init; }

    /// <summary>Frames per second.</summary>
    internal int Rate { get; private protected init; }

    /// <summary>The sound's length in frames, each of which holds one sample for every channel.</summary>
    internal int Frames { get; private protected init; }

    /// <summary>Opens a file; throws if its head isn't that of a sound. If the rest is damaged, Read may throw.</summary>
    internal static SoundFile Open(string path) => Path.GetExtension(path).ToLowerInvariant() switch
    {
        ".ogg" => new OggFile(path),
        ".flac" => new FlacFile(path),
        _ => new WavFile(path),
    };

    /// <summary>
    /// Fills a span with the next samples, interleaved. Returns the number of samples, not of frames; it is less than the span's
    /// length only at the sound's end.
    /// </summary>
    internal abstract int Read(Span<float> into);

    /// <summary>Makes the next Read begin at this frame.</summary>
    internal abstract void Seek(int frame);
    public abstract void Dispose();
}
