namespace Tarnwel.Engine;

/// <summary>A sound on the disk, read from its start on.</summary>
abstract class SoundFile : IDisposable
{
    internal int Channels { get; private protected init; }
    internal int Rate { get; private protected init; }
    internal int Frames { get; private protected init; }

    /// <summary>Throws when it is no sound, or a damaged one.</summary>
    internal static SoundFile Open(string path) =>
        path.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase) ? new OggFile(path) : new WavFile(path);

    /// <summary>The next interleaved samples; answers how many there were.</summary>
    internal abstract int Read(Span<float> into);
    public abstract void Dispose();
}
