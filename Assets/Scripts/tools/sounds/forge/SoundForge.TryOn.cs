namespace Tarnwel;

// Lets the running game play its sounds as they are set in this designer, before they are written into the game's files.
public sealed partial class SoundForge
{
    /// <summary>The clips that were handed to the game, by everything on which they depend.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<(ShapeTag, int vol), AudioClip> tryClips = [];

    /// <summary>Makes the game play all sounds as they are decided here.</summary>
    void TryOnAll()
    {
        if (AllSounds.Count == 0 || !loaded) return;
        // A walk is the way in which a sound's pitch changes as it repeats.
        foreach (var sound in AllSounds)
            if (sound.walkNew) walks.TryAdd(sound.id, new() { id = sound.id, on = true, rand = true, randStep = 3 });
        foreach (var sound in AllSounds) Sfx.SetWalk(sound.id, WalkOf(sound.id));
        foreach (var sound in AllSounds) TryOn(sound);
    }

    void TryOn(Entry sound)
    {
        if (sound == null) return;
        // The page counts strokes in tenths per second and the distance in percent. −1 and 0 stand for what the game ships.
        Sfx.TryPulse(sound.id, PulsePending(sound) ? PulseSet(sound) / 10f : -1);
        Sfx.TryReach(sound.id, ReachPending(sound) ? ReachSet(sound) / 100f : 0);
        var chosen = Chosen(sound);
        // A sound of the game whose variants were all rejected falls silent.
        if (chosen.Count == 0 && sound.applied >= 1) Sfx.TryOn(sound.id, clip: null);
        else if (chosen.Count == 0 || AsShipped(sound, chosen) || Fit(sound, chosen) is not { } clips) Sfx.TryOff(sound.id);
        else Sfx.TryOn(sound.id, clips, sound.turns && clips.Count > 1);
    }

    /// <summary>Whether the game's own clips already sound as decided.</summary>
    bool AsShipped(Entry sound, List<int> chosen)
    {
        if (VolPending(sound) || !SameSet(Baked(sound), chosen)) return false;
        return !chosen.Exists(variant => ShapeMoved(Key(sound, variant)) || Stale(sound, variant));
    }

    static bool SameSet(List<int> a, List<int> b) => a.Count == b.Count && a.TrueForAll(b.Contains);

    /// <summary>The chosen recordings, fitted for playing; null if one is missing.</summary>
    List<AudioClip> Fit(Entry sound, List<int> chosen)
    {
        var clips = chosen.ConvertAll(variant => Fitted(sound, variant, VolSet(sound)));
        return clips.Contains(null) ? null : clips;
    }

    /// <summary>The variant as it is to sound in the game.</summary>
    AudioClip Fitted(Entry sound, int variant, int vol)
    {
        if (CandClip(sound, variant) is not { } clip) return null;
        var tag = (TagOf(sound, variant, clip, inGame: true), vol);
        if (tryClips.GetValueOrDefault(tag).Alive() is { } known) return known;
        foreach (var (old, _) in tryClips.Where(t => t.Key.Item1.Key == Key(sound, variant)).ToArray()) tryClips.Remove(old);
        return tryClips[tag] = Louder(Shaped(sound, tag.Item1), vol / 100f);
    }

    /// <summary>Returns a variant's newest recording.</summary>
    AudioClip CandClip(Entry sound, int variant) =>
        SoundLive.Clip(Key(sound, variant)) ?? LoadedCand(sound, variant) ?? Assets.Load<AudioClip>(CandPath(sound, variant));

    /// <summary>Path of a variant's newest recording. One that was never made again lies with the game's own clips.</summary>
    static string CandPath(Entry sound, int variant)
    {
        if (Gen(sound, variant) > 0) return $"Sounds/cand/{sound.id}_{variant}";
        return variant > 1 ? $"Sounds/game/{sound.id}__{variant}" : "Sounds/game/" + sound.id;
    }

    /// <summary>Changes the loudness without clipping.</summary>
    static AudioClip Louder(AudioClip clip, float gain)
    {
        if (!clip.Lives() || Maths.Near(gain, 1) || clip.Samples is not { } samples) return clip;
        for (int i = 0; i < samples.Length; i++) samples[i] = VolumeFilter.Shape(samples[i] * gain);
        return new(clip.Name + Sfx.TRIAL, samples, clip.Channels, clip.Rate);
    }
}
