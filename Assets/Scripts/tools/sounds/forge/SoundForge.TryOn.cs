namespace Tarnwel;

// Lets the running game play what was decided here.
public sealed partial class SoundForge
{
    /// <summary>The clips that were handed to the game, by everything on which they depend.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<(ShapeTag, int vol), AudioClip> tryClips = [];

    void TryOnAll()
    {
        if (Events.Count == 0 || !loaded) return;
        foreach (var e in Events)
            if (e.walkNew && !walks.ContainsKey(e.id)) walks[e.id] = new() { id = e.id, on = true, rand = true, randStep = 3 };
        foreach (var e in Events) Sfx.SetWalk(e.id, WalkOf(e.id));
        foreach (var e in Events) TryOn(e);
    }

    void TryOn(Entry e)
    {
        if (e == null) return;
        Sfx.TryPulse(e.id, PulsePending(e) ? PulseSet(e) / 10f : -1);
        Sfx.TryReach(e.id, ReachPending(e) ? ReachSet(e) / 100f : 0);
        var chosen = Chosen(e);
        if (chosen.Count == 0 && e.applied >= 1) Sfx.TryOn(e.id, null);
        else if (chosen.Count == 0 || AsShipped(e, chosen) || Fit(e, chosen) is not { } clips) Sfx.TryOff(e.id);
        else Sfx.TryOn(e.id, clips, e.turns && clips.Count > 1);
    }

    /// <summary>Whether the game's own clips already sound as decided.</summary>
    bool AsShipped(Entry e, List<int> chosen)
    {
        if (VolPending(e) || !SameSet(Baked(e), chosen)) return false;
        return !chosen.Exists(v => ShapeMoved(Key(e, v)) || Stale(e, v));
    }

    static bool SameSet(List<int> a, List<int> b) => a.Count == b.Count && a.TrueForAll(b.Contains);

    /// <summary>The chosen recordings, fitted for playing; null if one is missing.</summary>
    List<AudioClip> Fit(Entry e, List<int> chosen)
    {
        var clips = chosen.ConvertAll(v => Fitted(e, v, VolSet(e)));
        return clips.Contains(null) ? null : clips;
    }

    /// <summary>The variant as it is to sound in the game.</summary>
    AudioClip Fitted(Entry e, int v, int vol)
    {
        if (CandClip(e, v) is not { } clip) return null;
        var tag = (TagOf(e, v, clip, inGame: true), vol);
        if (tryClips.GetValueOrDefault(tag).Alive() is { } known) return known;
        foreach (var (old, _) in tryClips.Where(t => t.Key.Item1.Key == Key(e, v)).ToArray()) tryClips.Remove(old);
        return tryClips[tag] = Louder(Shaped(e, tag.Item1), vol / 100f);
    }

    /// <summary>Returns a variant's newest recording.</summary>
    AudioClip CandClip(Entry e, int v) =>
        SoundLive.Clip(Key(e, v)) ?? LoadedCand(e, v) ?? Assets.Load<AudioClip>(CandPath(e, v));

    /// <summary>Path of a variant's newest recording. One that was never made again lies with the game's own clips.</summary>
    static string CandPath(Entry e, int v) =>
        Gen(e, v) > 0 ? $"Sounds/cand/{e.id}_{v}" : v > 1 ? $"Sounds/game/{e.id}__{v}" : "Sounds/game/" + e.id;

    /// <summary>Changes the loudness without clipping.</summary>
    static AudioClip Louder(AudioClip clip, float gain)
    {
        if (!clip.Lives() || Maths.Near(gain, 1) || clip.Samples is not { } samples) return clip;
        for (int i = 0; i < samples.Length; i++) samples[i] = VolumeFilter.Shape(samples[i] * gain);
        return new(clip.Name + "_try", samples, clip.Channels, clip.Rate);
    }
}
