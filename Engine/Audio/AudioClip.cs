namespace Tarnwel.Engine;

public enum ClipState { NotLoaded, Loading, Loaded, Failed }

/// <summary>A recorded or computed sound.</summary>
public sealed class AudioClip : Asset
{
    /// <param name="samples">interleaved</param>
    public AudioClip(string name, float[] samples, int channels, int rate)
    {
        Name = name;
        Channels = channels;
        Rate = rate;
    }

    /// <summary>A WAV or Ogg file; throws when it is damaged. Its samples may be read later.</summary>
    internal static AudioClip? FromFile(string name, string path) => null;

    public int Channels { get; }
    public int Rate { get; }
    public int Frames => 0;
    public float Seconds => (float)Frames / Rate;
    public ClipState State => ClipState.Loaded;
    public void LoadNow() { }

    /// <summary>Interleaved; null when they can't be read.</summary>
    public float[]? Samples => null;
}
