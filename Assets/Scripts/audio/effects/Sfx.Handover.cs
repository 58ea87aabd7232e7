namespace Tarnwel;

// Sounds that go on while one world goes and the next one comes.
public sealed partial class Sfx
{
    /// <summary>Returns the clips that a sound is made of; none while the game has no sound.</summary>
    public static List<AudioClip> Clips(string id) => I.Lives() ? [.. Layers(id)] : [];

    /// <summary>Whether a sound's clips play one at a time instead of all together.</summary>
    public static bool TakesTurns(string id) => I.Lives() && I.Turns(id);

    /// <summary>Stops the audible voices of a sound that plays once, and returns where in their clips they were.</summary>
    public static List<(AudioClip clip, float time, float volume, float pitch)> OnceTake(string id)
    {
        var taken = new List<(AudioClip, float, float, float)>();
        if (!I.Lives()) return taken;
        foreach (var voice in I.voices)
        {
            var source = voice.source;
            if (voice.id != id || !source.Playing || source.Clip is not { } clip || source.Volume <= 0.005f) continue;
            taken.Add((clip, source.Seconds, source.Volume, source.Pitch));
            source.Stop();
        }
        return taken;
    }

    /// <summary>Finds where in its clip a held loop is, and its volume; returns false if it isn't held.</summary>
    public static bool LoopNow(object owner, string id, out float time, out float vol)
    {
        time = vol = 0;
        if (LoopOf(owner, id) is not [var first, ..]) return false;
        (time, vol) = (first.Seconds, first.Volume);
        return true;
    }

    /// <summary>Moves a held loop to a place in its clip, at a volume; returns false if it isn't held.</summary>
    public static bool LoopTake(object owner, string id, float time, float vol)
    {
        if (LoopOf(owner, id) is not [_, ..] sources) return false;
        foreach (var source in sources)
            if (source.Clip is { } clip) (source.Seconds, source.Volume) = (Maths.Repeat(time, clip.Seconds), vol);
        return true;
    }

    static List<AudioSource> LoopOf(object owner, string id) =>
        I.Lives() && I.held.TryGetValue((owner, id), out var loop) ? loop.srcs : null;
}
