namespace Tarnwel;

/// <summary>
/// Plays sounds that have no place in the world, for a loading screen for example: they go on while the next world is loaded.
/// </summary>
/// <param name="clips">Clips by the sound's id; those of one sound play together, unless they take turns.</param>
/// <param name="gains">Volumes by the sound's id, 0 to 1.</param>
/// <param name="turns">Ids of the sounds whose clips play one at a time.</param>
public sealed class FlatVoice(
    SceneObject host, Dictionary<string, List<AudioClip>> clips, Dictionary<string, float> gains, HashSet<string> turns)
{
    /// <summary>How often each sound has played whose clips take turns.</summary>
    readonly Dictionary<string, int> turnAt = [];

    readonly List<AudioSource> once = [];
    readonly Dictionary<string, AudioSource> loops = [];

    float Gain(string id) => gains.GetValueOrDefault(id);

    public void Once(string id)
    {
        if (Gain(id) <= 0.001f || !clips.TryGetValue(id, out var heard)) return;
        if (heard.Count > 1 && turns.Contains(id))
        {
            int turn = turnAt.GetValueOrDefault(id);
            (turnAt[id], heard) = (turn + 1, [heard[turn % heard.Count]]);
        }
        foreach (var clip in heard) Carry(clip, time: 0, Gain(id), pitch: 1);
    }

    /// <summary>
    /// Starts a loop, or changes its volume, a share of its gain. Unlike with Sfx.Hold it goes on by itself; 0 only silences it.
    /// </summary>
    public void Hold(string id, float share, float pitch)
    {
        if (LoopOf(id) is not { } source)
        {
            if (share <= 0.01f || FirstClip(id) is not { } clip) return;
            source = AddLoop(id, clip);
            source.Play();
        }
        (source.Volume, source.Pitch) = (Maths.Clamp01(share) * Gain(id), pitch);
    }

    /// <summary>Plays a clip once, from this second on, as to go on with one that was playing elsewhere.</summary>
    public void Carry(AudioClip clip, float time, float vol, float pitch)
    {
        if (clip.Lives() && time < clip.Seconds) Start(Free(), clip, time, vol, pitch);
    }

    /// <summary>Goes on with a loop that was playing elsewhere, from that place and at that volume.</summary>
    public void Adopt(string id, float time, float vol)
    {
        if (FirstClip(id) is not { } clip) return;
        Start(LoopOf(id) ?? AddLoop(id, clip), clip, Maths.Repeat(time, clip.Seconds), vol, pitch: 1);
    }

    /// <summary>Finds where in its clip a loop is; returns false if it can't be heard.</summary>
    public bool LoopNow(string id, out float time, out float vol)
    {
        time = vol = 0;
        if (LoopOf(id) is not { Playing: true } source) return false;
        (time, vol) = (source.Seconds, source.Volume);
        return vol > 0.005f;
    }

    /// <summary>Silences all loops without stopping them.</summary>
    public void Hush()
    {
        foreach (var (_, source) in loops)
            if (source.Lives()) source.Volume = 0;
    }

    static void Start(AudioSource source, AudioClip clip, float time, float vol, float pitch)
    {
        source.Stop();
        (source.Clip, source.Volume, source.Pitch, source.Seconds) = (clip, vol, pitch, time);
        source.Play();
    }

    AudioClip FirstClip(string id) => clips.GetValueOrDefault(id) is [var first, ..] ? first.Alive() : null;
    AudioSource LoopOf(string id) => loops.GetValueOrDefault(id).Alive();

    AudioSource AddLoop(string id, AudioClip clip)
    {
        var source = loops[id] = Add();
        (source.Clip, source.Loop) = (clip, true);
        return source;
    }

    /// <summary>Returns a source that plays nothing now.</summary>
    AudioSource Free()
    {
        foreach (var source in once)
            if (!source.Playing) return source;
        once.Add(Add());
        return once[^1];
    }

    AudioSource Add()
    {
        var source = host.Add<AudioSource>();
        source.IgnoresPause = true;
        return source;
    }
}
