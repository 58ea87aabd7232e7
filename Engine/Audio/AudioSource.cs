namespace Tarnwel.Engine;

/// <summary>Plays one clip at a time. It knows no distances: the game sets its volume and pan.</summary>
public sealed class AudioSource : Component
{
    /// <summary>In place of a time on the mixer's clock: at once.</summary>
    const double NOW = -1;

    readonly Voice voice = new();
    AudioClip? clip;

    /// <summary>
    /// started: true from a start on, even once the clip has ended by itself. Stop clears it, and so does a new position after
    /// the end.
    /// </summary>
    bool started, paused;

    /// <summary>Numbers of the last order sent to the voice and of the one that started the clip.</summary>
    int lastOrder, startOrder;

    /// <summary>Position in the clip, in frames, that counts until the last order has been carried out.</summary>
    double wanted;

    /// <summary>The clip to play. Setting another clip stops the one that is playing.</summary>
    public AudioClip? Clip
    {
        get => clip.Alive();
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>From 0 to 1; more counts as 1.</summary>
    public float Volume { get => voice.Volume; set => voice.Volume = value; }

    /// <summary>Speed of the clip, and so its pitch; 1 is its own.</summary>
    public float Pitch { get => voice.Pitch; set => voice.Pitch = value; }

    /// <summary>From −1 (left) to 1 (right).</summary>
    public float Pan { get => voice.Pan; set => voice.Pan = value; }
    public bool Loop { get => voice.Loop; set => voice.Loop = value; }
    public bool IgnoresPause { get => voice.IgnoresPause; set => voice.IgnoresPause = value; }

    /// <summary>Edits this voice's samples.</summary>
    public IAudioFilter? Filter { get => voice.Filter; set => voice.Filter = value; }

    /// <summary>True from a start until the clip ends or is stopped, also while it is only scheduled, or paused.</summary>
    bool Running => started && voice.Ended != startOrder;

    /// <summary>True also while a start is scheduled, but false while paused.</summary>
    public bool Playing => Running && !paused;

    /// <summary>Position in the clip, in seconds. If it is set while nothing plays, the next Play begins there.</summary>
    public float Seconds
    {
        get => clip is null ? 0 : (float)(Place / clip.Rate);
        set => Place = clip is null ? 0 : value * (double)clip.Rate;
    }

    /// <summary>Position in the clip, in its own frames, each of which holds one sample for every channel.</summary>
    public int ClipFrame { get => (int)Place; set => Place = value; }

    /// <summary>Position in the clip, in frames with a fraction.</summary>
    double Place
    {
        get
        {
            // A sound that has ended is back at its start.
            if (!Running) return started ? 0 : wanted;
            // Until the audio thread has carried out the last order, the ordered position counts.
            return voice.Obeyed == lastOrder ? voice.Place : wanted;
        }
        set
        {
            wanted = value > 0 ? Math.Min(value, Math.Max(0, (clip?.Frames ?? 0) - 1)) : 0;
            if (Running) Order(VoiceAct.Seek, place: wanted);
            else started = false;
        }
    }

    /// <summary>Plays from the beginning, or from the position that was set while nothing played.</summary>
    public void Play() => Start(NOW, started ? 0 : wanted);

    /// <summary>
    /// Starts exactly when <see cref="Audio.Clock"/> reaches the given time, "offset" seconds into the clip. If that time has
    /// passed, starts at once, and skips nothing.
    /// </summary>
    public void PlayAt(double clock, double offset = 0) => Start(FramesOf(clock), offset > 0 ? offset * (clip?.Rate ?? 0) : 0);

    /// <summary>
    /// Converts seconds to frames, rounded to 1/1024: seconds can't express every whole frame exactly. Voice.SLACK is half of that.
    /// </summary>
    static double FramesOf(double clock) => clock > 0 ? Math.Round(clock * Audio.Rate * 1024) / 1024 : 0;

    void Start(double at, double place)
    {
        if (!shown || Clip?.ToPlay() is not { } data)
        {
            Stop();
            return;
        }
        (started, paused, wanted) = (true, false, place);
        Order(VoiceAct.Start, data, place, at);
        startOrder = lastOrder;
        Audio.Remember(this);
    }

    /// <summary>Ends a sound that is playing or scheduled when the clock reaches the given time.</summary>
    public void StopAt(double clock)
    {
        if (!Running) return;
        wanted = Place;
        Order(VoiceAct.EndAt, at: FramesOf(clock));
    }

    public void Stop()
    {
        if (Running) Order(VoiceAct.Stop);
        (started, paused, wanted) = (false, false, 0);
    }

    public void Pause()
    {
        if (!Playing) return;
        wanted = Place;
        paused = true;
        Order(VoiceAct.Pause);
    }

    public void Resume()
    {
        if (!Running || !paused) return;
        paused = false;
        Order(VoiceAct.Resume);
        Audio.Remember(this);
    }

    void Order(VoiceAct act, IFrames? data = null, double place = 0, double at = NOW) =>
        Mixer.Send(new(voice, act, ++lastOrder, data, place, at));

    internal override void Hidden() => Stop();
}
