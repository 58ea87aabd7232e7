namespace Tarnwel.Engine;

/// <summary>One voice. It knows no distances: volume and pan are what the game works out.</summary>
public sealed class AudioSource : Component
{
    readonly Voice voice = new();
    AudioClip? clip;
    bool started, paused;
    int orders, run;
    double wanted;

    /// <summary>Another one ends what is playing.</summary>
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

    public float Volume { get => voice.Volume; set => voice.Volume = value; }
    public float Pitch { get => voice.Pitch; set => voice.Pitch = value; }
    public float Pan { get => voice.Pan; set => voice.Pan = value; }
    public bool Loop { get => voice.Loop; set => voice.Loop = value; }
    public bool IgnoresPause { get => voice.IgnoresPause; set => voice.IgnoresPause = value; }

    /// <summary>Edits this voice's samples on the audio thread.</summary>
    public IAudioFilter? Filter { get => voice.Filter; set => voice.Filter = value; }

    bool Running => started && voice.Ended != run;

    /// <summary>False while paused, true while scheduled but not begun.</summary>
    public bool Playing => Running && !paused;

    /// <summary>The place in the clip. Set in silence, it is where the next start begins.</summary>
    public float Seconds
    {
        get => clip is null ? 0 : (float)(Place / clip.Rate);
        set => Place = clip is null ? 0 : value * (double)clip.Rate;
    }

    public int Sample { get => (int)Place; set => Place = value; }

    double Place
    {
        // What was ordered holds until the audio thread has done it.
        get => !Running ? started ? 0 : wanted : voice.Obeyed == orders ? voice.Place : wanted;
        set
        {
            wanted = value > 0 ? Math.Min(value, Math.Max(0, (clip?.Frames ?? 0) - 1)) : 0;
            if (Running) Order(VoiceAct.Seek, place: wanted);
            else started = false;
        }
    }

    /// <summary>From the beginning, or from the place that was set while nothing played.</summary>
    public void Play() => Start(-1, Running || started ? 0 : wanted);

    /// <summary>Begins at this moment of <see cref="Audio.Clock"/>, to the sample, some seconds into the clip.</summary>
    public void PlayAt(double clock, double offset = 0) => Start(FramesOf(clock), offset > 0 ? offset * (clip?.Rate ?? 0) : 0);

    /// <summary>Seconds can't name every frame exactly, so what is nearly a whole one is meant to be one.</summary>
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
        run = orders;
        Audio.Remember(this);
    }

    /// <summary>Ends at this moment of the clock; only what is playing or scheduled.</summary>
    public void StopAt(double clock)
    {
        if (Running) Order(VoiceAct.EndAt, at: FramesOf(clock));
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

    void Order(VoiceAct act, IFrames? data = null, double place = 0, double at = -1) =>
        Mixer.Send(new(voice, act, ++orders, data, place, at));

    internal override void Hidden() => Stop();
}
