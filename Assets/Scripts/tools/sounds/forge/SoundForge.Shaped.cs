namespace Tarnwel;

// Variants as their knobs make them sound. Their recordings stay as they are.
public sealed partial class SoundForge
{
    /// <summary>Number of rendered clips at which those that nothing uses are dropped.</summary>
    const int MOST_RENDERS = 64;

    /// <summary>
    /// The group without the bus, the treatment that all other sounds get. The sound program has the name as Decisions.SCREEN.
    /// </summary>
    const string BUS_SKIP = "Экран";

    /// <summary>Everything on which a rendered variant depends, as the key to find it again.</summary>
    readonly record struct ShapeTag(string Key, SoundShape.Knobs Own, SoundShape.Knobs Bus, AudioClip Source);

    readonly Dictionary<ShapeTag, AudioClip> shapedClips = [];

    /// <summary>The rendering that runs in the background, and the sound and the variant that it is for.</summary>
    Task<float[]> shapeJob;
    Entry shapeEntry;
    ShapeTag shapeTag;

    static SoundShape.Knobs BusFor(Entry sound, int number) =>
        sound.group == BUS_SKIP ? SoundShape.Knobs.Neutral : SoundShape.Bus(number);

    /// <summary>
    /// Returns the key of a variant's rendering. The tool uses a newly chosen bus at once. The game keeps the shipped
    /// one, or it would have to render all its clips at each start.
    /// </summary>
    ShapeTag TagOf(Entry sound, int variant, AudioClip clip, bool inGame = false) =>
        new(Key(sound, variant), KnobsOf(Key(sound, variant)), BusFor(sound, inGame ? busBaked : bus), clip);

    /// <summary>The rendered variant; null if it must be rendered first.</summary>
    AudioClip ShapedReady(ShapeTag tag) =>
        tag.Own.IsNeutral && tag.Bus.IsNeutral ? tag.Source : shapedClips.GetValueOrDefault(tag).Alive();

    AudioClip Shaped(Entry sound, int variant, AudioClip clip) => Shaped(sound, TagOf(sound, variant, clip));

    AudioClip Shaped(Entry sound, ShapeTag tag)
    {
        if (ShapedReady(tag) is { } ready) return ready;
        var clip = tag.Source;
        if (SoundSamples.Mono(clip) is not { } mono) return clip;
        return StoreShaped(tag, SoundShape.Render(mono, clip.Rate, tag.Own, tag.Bus, sound.loop));
    }

    AudioClip StoreShaped(ShapeTag tag, float[] samples)
    {
        if (shapedClips.Count >= MOST_RENDERS) DropRenders(_ => true);
        return shapedClips[tag] = new(tag.Key + "~", samples, channels: 1, tag.Source.Rate);
    }

    /// <summary>Forgets rendered clips, except those in use.</summary>
    void DropRenders(Func<ShapeTag, bool> which)
    {
        foreach (var (tag, clip) in shapedClips.Where(s => which(s.Key)).ToArray())
        {
            bool audible = clip == voice.Clip || clip == pulsePlay.Clip || clip == previewClip;
            if (clip.Lives() && (audible || tryClips.ContainsValue(clip))) continue;
            if (clip.Lives()) Assets.Unload(clip);
            shapedClips.Remove(tag);
        }
    }

    /// <summary>Begins to render a variant in the background; TakeShaped plays it then.</summary>
    void ShapeInBackground(Entry sound, int variant, AudioClip clip)
    {
        if (SoundSamples.Mono(clip) is not { } mono)
        {
            Voice(sound, clip);
            return;
        }
        var tag = TagOf(sound, variant, clip);
        (shapeWait, shapeEntry, shapeTag) = (tag.Key, sound, tag);
        int rate = clip.Rate;
        bool loop = sound.loop;
        shapeJob = Task.Run(() => SoundShape.Render(mono, rate, tag.Own, tag.Bus, loop));
    }

    /// <summary>Takes a clip once its knobs are rendered into it, and plays it unless something else was started meanwhile.</summary>
    void TakeShaped()
    {
        if (shapeJob is not { IsCompleted: true } job) return;
        shapeJob = null;
        bool wanted = shapeWait == shapeTag.Key && playing == shapeTag.Key;
        if (shapeWait == shapeTag.Key) shapeWait = null;
        if (job.Exception is { } error) Log.Exception(error);
        else
        {
            var clip = StoreShaped(shapeTag, job.Result);
            if (wanted) Voice(shapeEntry, clip);
        }
    }
}
