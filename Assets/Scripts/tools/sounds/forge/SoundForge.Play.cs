namespace Tarnwel;

// Listening: one voice, one variant at a time.
public sealed partial class SoundForge
{
    /// <summary>Milliseconds after which a press of a play button counts as slow, and is logged.</summary>
    const int SLOW_MS = 50;

    /// <summary>Key of the variant that sounds, or will as soon as its clip is there; null for none.</summary>
    string playing;

    /// <summary>Key of the variant whose clip is still being read or shaped; null for none.</summary>
    string shapeWait;

    /// <summary>Key of the variant whose recording is being cut; null for none.</summary>
    string cutting;

    /// <summary>The variant that was played last, by the sound's id.</summary>
    readonly Dictionary<string, int> lastPlayed = [];

    /// <summary>The variants' newest recordings, called candidates, that were read so far; by the variants' keys.</summary>
    readonly Dictionary<string, AudioClip> candLoaded = [];

    // The recording that is being read in the background, and the variant that it belongs to.
    Loading<AudioClip> candJob;
    Entry candEntry;
    int candV;

    /// <summary>Plays a piece of a whole recording.</summary>
    RangePlay rowPlay;

    /// <summary>Start and end, in seconds, of the piece that is played out of a whole recording.</summary>
    (float a, float b) rowRange;

    /// <summary>
    /// Whether the voice plays a piece out of a whole recording now, and not a clip. Nothing to do with rowCuts, the rows that
    /// the designer has crossed out.
    /// </summary>
    bool rowCut;

    /// <summary>The looped sound that is begun again for every round, so that its pitch can walk; null for none.</summary>
    Entry walkLoop;

    /// <summary>How far the pitch has walked while one listened here, by the sound's id.</summary>
    readonly Dictionary<string, PitchWalkState> hearWalks = [];

    /// <summary>Rows that loop here although the game plays them once.</summary>
    readonly HashSet<string> loopRows = [];

    bool Looped(Entry sound) => sound.loop || loopRows.Contains(sound.id);

    /// <summary>Start and end, in seconds, of the part of the voice's clip that a variant plays; (0, 0) for all of it.</summary>
    (float a, float b) PlaySpan(string key) => rowCut && key == playing ? rowRange : default;

    /// <summary>Whether one of the sound's variants plays, or will as soon as its clip is there.</summary>
    bool Plays(Entry sound) => playing != null && Split(playing).id == sound.id;

    /// <summary>Whether a variant is heard now, or will be as soon as its clip is there.</summary>
    bool IsPlaying(string key) => playing == key && (voice.Playing || pulsePlay.Active || shapeWait == key);

    /// <summary>Plays a variant, or silences it if it plays already. Logs a press that takes too long.</summary>
    void Play(Entry sound, int variant)
    {
        double began = Time.SinceStart;
        PlayNow(sound, variant);
        int took = (int)((Time.SinceStart - began) * 1000);
        if (took > SLOW_MS) Log.Warn($"Конструктор звуков: нажатие «слушать» {Key(sound, variant)} заняло {took} мс");
    }

    /// <summary>Like Play, but without the log.</summary>
    void PlayNow(Entry sound, int variant)
    {
        string key = Key(sound, variant);
        if (cutting == key)
        {
            Tell("кусок ещё режется — через секунду можно слушать");
            return;
        }
        bool wasOn = IsPlaying(key);
        Silence();
        if (wasOn || !Begin(sound, variant, key)) return;
        playing = key;
        lastPlayed[sound.id] = variant;
        if (IsNew(sound, variant))
        {
            heard[key] = Gen(sound, variant);
            fresh.Remove(key);
            Paint(key);
            PaintWarn(sound);
            saveAt = Time.RealNow + HEARD_SAVE;
        }
        MarkPlaying(key);
    }

    /// <summary>
    /// Starts a variant: as a pulse, as a piece out of its whole recording, or as a clip of its own, which may first have to be
    /// read. Returns false if a pulse has no clip.
    /// </summary>
    bool Begin(Entry sound, int variant, string key)
    {
        if (PulseSet(sound) > 0)
        {
            if (CandClip(sound, variant) is not { } hit) return false;
            // The setting counts tenths of a stroke per second.
            pulsePlay.Begin(Stroke(sound, variant, hit), () => PulseSet(sound) / 10f, sound.id);
        }
        else if (!Cut(sound, key)) // no piece to play out of the whole recording
        {
            if ((SoundLive.Clip(key) ?? LoadedCand(sound, variant)) is { } clip) Hear(sound, variant, clip);
            else LoadCandInBackground(sound, variant);
        }
        return true;
    }

    /// <summary>Returns a clip as a pulse repeats it: with the variant's knobs and the sound's loudness.</summary>
    AudioClip Stroke(Entry sound, int variant, AudioClip clip) =>
        Louder(Shaped(sound, variant, clip), VolSet(sound) / 100f);

    /// <summary>Plays the row's next variant that exists.</summary>
    void PlayNext(Entry sound)
    {
        var living = Order(sound).Where(variant => Alive(sound, variant)).ToList();
        if (living.Count == 0) return;
        int next = living[(living.IndexOf(lastPlayed.GetValueOrDefault(sound.id)) + 1) % living.Count];
        Stop();
        Play(sound, next);
    }

    AudioClip LoadedCand(Entry sound, int variant) => candLoaded.GetValueOrDefault(Key(sound, variant)).Alive();

    void LoadCandInBackground(Entry sound, int variant)
    {
        (candJob, candEntry, candV) = (Assets.LoadLater<AudioClip>(CandPath(sound, variant)), sound, variant);
        shapeWait = Key(sound, variant);
    }

    /// <summary>Takes a variant's recording once it is loaded, and plays it unless something else was started meanwhile.</summary>
    void TakeCand()
    {
        if (candJob is not { Done: true } job) return;
        candJob = null;
        string key = Key(candEntry, candV);
        if (job.Result is { } clip) candLoaded[key] = clip;
        if (shapeWait != key || playing != key) return;
        if (LoadedCand(candEntry, candV) is { } ready) Hear(candEntry, candV, ready);
        else shapeWait = null;
    }

    /// <summary>Plays a clip with the variant's knobs. It may have to be rendered first.</summary>
    void Hear(Entry sound, int variant, AudioClip clip)
    {
        shapeWait = null;
        if (ShapedReady(TagOf(sound, variant, clip)) is { } ready) Voice(sound, ready);
        else ShapeInBackground(sound, variant, clip);
    }

    /// <summary>Plays a clip as it is, at the sound's loudness and with the next step of its pitch's walk.</summary>
    void Voice(Entry sound, AudioClip clip)
    {
        (voice.Clip, voiceGain.Gain) = (clip, VolSet(sound) / 100f);
        SetVoiceLoop(sound);
        var walk = WalkOf(sound.id);
        if (walk.on)
        {
            if (!hearWalks.TryGetValue(sound.id, out var state)) hearWalks[sound.id] = state = new();
            voice.Pitch = PitchWalkState.Ratio(state.Next(walk, (float)Time.RealNow));
        }
        voice.Play();
    }

    /// <summary>Lets the voice repeat its clip if the sound is looped, at the clip's own pitch unless that walks.</summary>
    void SetVoiceLoop(Entry sound)
    {
        bool loops = Looped(sound) && !rowCut, walks = WalkOf(sound.id).on;
        (voice.Loop, walkLoop) = (loops && !walks, loops && walks ? sound : null);
        if (!walks) voice.Pitch = 1;
    }

    /// <summary>
    /// Plays a newly chosen piece out of the whole recording, as long as it hasn't been cut into a clip of its own. Cuts nothing
    /// itself. Returns false if there is no such piece.
    /// </summary>
    bool Cut(Entry sound, string key)
    {
        if (Uncut(key, out var item) is not { } whole) return false;
        (voice.Clip, voice.Loop, voice.Pitch, rowRange, rowCut) = (whole, false, 1, TrimNow(key), true);
        voiceGain.Gain = Lift(item, rowRange.a, rowRange.b, whole) * VolSet(sound) / 100;
        if (!rowPlay.Lives())
        {
            rowPlay = voice.Object.Add<RangePlay>();
            rowPlay.Init(voice, () => rowRange);
        }
        rowPlay.Once = !Looped(sound);
        rowPlay.Begin();
        return true;
    }

    /// <summary>
    /// Lets a variant be heard after one of its knobs or a pulse's loudness was changed. If it plays, it goes on from the same
    /// place with the new sound; if another one does, or none, it begins.
    /// </summary>
    void Rehear(string key)
    {
        if (key.StartsWith(PLAYLIST, StringComparison.Ordinal))
        {
            RehearPlaylist(Split(key).variant);
            return;
        }
        var (id, variant) = Split(key);
        if (EntryOf(id) is not { } sound) return;
        bool audible = pulsePlay.Active || voice.Playing && !rowCut;
        if (key != playing) Play(sound, variant);
        // The rendering that is still in work has the former knobs.
        else if (shapeWait == key && shapeJob != null && shapeTag.Key == key) Hear(sound, variant, shapeTag.Source);
        else if (!audible || CandClip(sound, variant) is not { } clip) return;
        else if (pulsePlay.Active) pulsePlay.Clip = Stroke(sound, variant, clip);
        else Exchange(Shaped(sound, variant, clip));
    }

    /// <summary>Puts another clip in the place of the one that plays, and goes on at the same share of its length.</summary>
    void Exchange(AudioClip clip)
    {
        // Minimum seconds of the new clip that are still played.
        const float REST = 0.02f;
        if (clip == voice.Clip) return;
        float share = voice.Clip is { Seconds: > 0 } old ? voice.Seconds / old.Seconds : 0;
        voice.Clip = clip;
        voice.Play();
        voice.Seconds = Math.Clamp(share * clip.Seconds, 0, Math.Max(0, clip.Seconds - REST));
    }

    /// <summary>When the clip has ended: begins the next round of a loop whose pitch walks, or stops.</summary>
    void HandleClipEnd()
    {
        if (playing == null || voice.Playing || pulsePlay.Active || shapeWait == playing) return;
        // A looped piece that reaches to its recording's end is about to begin again.
        if (rowCut && rowPlay.Enabled) return;
        if (walkLoop != null && voice.Clip is { } clip) Voice(walkLoop, clip);
        else Stop();
    }

    void Stop()
    {
        (shapeWait, walkLoop, rowCut) = (null, null, false);
        if (rowPlay.Lives()) rowPlay.Halt();
        pulsePlay.Halt();
        voice.Stop();
        if (playing != null) UnmarkPlaying();
        playing = null;
    }

    /// <summary>Ends whatever this tool plays, or is about to play after the turn of a knob.</summary>
    public void Silence()
    {
        (shapeRenderAt, shapeForce) = (-1, false);
        Stop();
        StopPreview();
    }

    void ToggleLoop(Entry sound)
    {
        if (!loopRows.Remove(sound.id)) loopRows.Add(sound.id);
        PaintLoop(sound);
        if (!Plays(sound)) return;
        SetVoiceLoop(sound);
        if (rowPlay.Lives()) rowPlay.Once = !Looped(sound);
    }
}
