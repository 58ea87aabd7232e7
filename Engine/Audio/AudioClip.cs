namespace Tarnwel.Engine;

public enum ClipState { NotLoaded, Loaded, Failed }

/// <summary>A recorded or computed sound.</summary>
public sealed class AudioClip : Asset
{
    /// <summary>Length in seconds above which a file is streamed unless told otherwise.</summary>
    const int LONG_SECONDS = 25;

    readonly string? path;
    ClipData? data;

    /// <summary>Stands in for the samples where there is no sound device.</summary>
    SilentClip? silent;
    volatile bool failed;

    /// <param name="samples">interleaved; belong to the clip from now on</param>
    public AudioClip(string name, float[] samples, int channels, int rate)
    {
        Name = name;
        data = new(samples, channels, rate);
        (Channels, Rate, Frames) = (channels, rate, data.Frames);
    }

    AudioClip(string name, string path, SoundFile file)
    {
        Name = name;
        this.path = path;
        (Channels, Rate, Frames) = (file.Channels, file.Rate, file.Frames);
        Streamed = Frames > (long)LONG_SECONDS * Rate;
    }

    /// <summary>
    /// Makes a clip from a WAV, FLAC or Ogg file; throws if the file is none of these. The samples are read on first use.
    /// </summary>
    public static AudioClip FromFile(string name, string path)
    {
        using var file = SoundFile.Open(path);
        return new(name, path, file);
    }

    public int Channels { get; }

    /// <summary>Frames per second.</summary>
    public int Rate { get; }

    /// <summary>The clip's length in frames, each of which holds one sample for every channel.</summary>
    public int Frames { get; }
    public float Seconds => (float)Frames / Rate;

    /// <summary>True if the file is read while the clip plays, instead of being kept in memory as a whole.</summary>
    public bool Streamed { get; set; }

    /// <summary>Whether the clip can play at once. A streamed one counts as loaded, unless its file can't be read.</summary>
    public ClipState State => failed ? ClipState.Failed : data is not null || Streamed ? ClipState.Loaded : ClipState.NotLoaded;

    /// <summary>Reads the samples now, so that the first start needn't wait for them. Does nothing for a streamed clip.</summary>
    public void LoadNow()
    {
        if (!gone && State == ClipState.NotLoaded) data = ReadAll();
    }

    /// <summary>A copy of the samples, interleaved; null if they can't be read.</summary>
    public float[]? Samples
    {
        get
        {
            LoadNow();
            return gone || failed ? null : (float[]?)data?.Samples.Clone() ?? ReadAll()?.Samples;
        }
    }

    /// <summary>The source of frames for one voice; null if there is nothing to hear.</summary>
    internal IFrames? ToPlay()
    {
        if (SoundDevice.IsOpen) LoadNow();
        if (failed || Frames == 0) return null;
        return data is not null ? data : Streamed ? new ClipStream(this) : silent ??= new(this);
    }

    internal ClipData? Data => data;

    internal SoundFile Open() => SoundFile.Open(path!);

    /// <summary>Marks the clip as unreadable and logs why. May be called on any thread.</summary>
    internal void Fail(Exception error)
    {
        failed = true;
        Log.Warn($"Sound {path}: {error.Message}");
    }

    ClipData? ReadAll()
    {
        try
        {
            using var file = Open();
            return ClipData.Of(file);
        }
        catch (Exception error)
        {
            Fail(error);
            return null;
        }
    }

    internal override void Destroy()
    {
        base.Destroy();
        data = null;
    }
}
