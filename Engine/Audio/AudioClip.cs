namespace Tarnwel.Engine;

public enum ClipState { NotLoaded, Loading, Loaded, Failed }

/// <summary>A recorded or computed sound.</summary>
public sealed class AudioClip : Asset
{
    /// <summary>Longer ones are read while they play, and forgotten afterwards.</summary>
    const int LONG_SECONDS = 25;

    readonly string? path;
    readonly WeakReference<ClipData> passing = new(null!);
    ClipData? data;
    volatile bool failed;

    /// <param name="samples">interleaved; belong to the clip from now on</param>
    public AudioClip(string name, float[] samples, int channels, int rate)
    {
        Name = name;
        data = ClipData.Of(samples, channels, rate);
        (Channels, Rate, Frames) = (channels, rate, data.Frames);
    }

    AudioClip(string name, string path, SoundFile file)
    {
        Name = name;
        this.path = path;
        (Channels, Rate, Frames) = (file.Channels, file.Rate, file.Frames);
    }

    /// <summary>A WAV or Ogg file; throws when it is none. Its samples are read when they are first needed.</summary>
    internal static AudioClip FromFile(string name, string path)
    {
        using var file = SoundFile.Open(path);
        return new(name, path, file);
    }

    public int Channels { get; }
    public int Rate { get; }
    public int Frames { get; }
    public float Seconds => (float)Frames / Rate;
    bool Long => Frames > (long)LONG_SECONDS * Rate;

    public ClipState State => failed ? ClipState.Failed : data is not null || Long ? ClipState.Loaded : ClipState.NotLoaded;

    /// <summary>Reads a short one now, so that its first start doesn't have to.</summary>
    public void LoadNow()
    {
        if (gone || State != ClipState.NotLoaded) return;
        var fresh = new ClipData(Channels, Rate, Frames);
        Fill(fresh);
        if (!failed) data = fresh;
    }

    /// <summary>A copy, interleaved; null when they can't be read.</summary>
    public float[]? Samples
    {
        get
        {
            LoadNow();
            if (gone) return null;
            if (data is not null) return (float[])data.Samples.Clone();
            var all = new ClipData(Channels, Rate, Frames);
            Fill(all);
            return failed ? null : all.Samples;
        }
    }

    /// <summary>What a voice plays; null when there is nothing to hear.</summary>
    internal ClipData? ToPlay()
    {
        LoadNow();
        if (failed || Frames == 0) return null;
        if (data is not null) return data;
        if (passing.TryGetTarget(out var current)) return current;
        var fresh = ClipData.Later(Channels, Rate, Frames, Fill);
        passing.SetTarget(fresh);
        return fresh;
    }

    void Fill(ClipData into)
    {
        try
        {
            using var file = SoundFile.Open(path!);
            into.Fill(file);
        }
        catch (Exception error)
        {
            failed = true;
            into.GiveUp();
            Log.Warn($"Sound {path}: {error.Message}");
        }
    }

    internal override void Destroy()
    {
        base.Destroy();
        data = null;
    }
}
