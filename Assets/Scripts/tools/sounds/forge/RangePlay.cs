namespace Tarnwel;

/// <summary>Plays a piece of a clip, once or round and round.</summary>
public sealed class RangePlay : Component
{
    /// <summary>Seconds before a clip's end that already count as its end.</summary>
    const float END = 0.005f;

    /// <summary>Seconds before a clip's end at which it may begin at the latest.</summary>
    const float LAST = 0.01f;

    AudioSource src;

    /// <summary>Returns the piece's start and end, in seconds of the clip.</summary>
    Func<(float a, float b)> range;

    /// <summary>
    /// Whether the piece's end was still ahead in the last frame. After a seek beyond it the clip plays to its own end.
    /// </summary>
    bool endAhead;

    /// <summary>
    /// wasPlaying: whether the clip was begun and not stopped since, so that its silence means its end. paused: whether it waits in the
    /// middle.
    /// </summary>
    bool wasPlaying, paused;

    /// <summary>True to stop at the end of the piece, false to begin again.</summary>
    public bool Once { get; set; } = true;

    /// <summary>Called when the piece has played to its end, but not when it was stopped.</summary>
    public Action Ended { get; set; }

    public bool Sounding => src.Lives() && src.Playing;

    public void Init(AudioSource source, Func<(float a, float b)> bounds) => (src, range, Enabled) = (source, bounds, false);

    public void Begin() => At(range().a);

    /// <summary>Plays from second t of the clip.</summary>
    public void At(float t)
    {
        if (src.Alive()?.Clip is not { } clip) return;
        src.Loop = false;
        src.Play();
        src.Seconds = t = Within(clip, t);
        endAhead = t < EndIn(clip);
        (wasPlaying, paused, Enabled) = (true, false, true);
    }

    /// <summary>Pauses, goes on, or begins.</summary>
    public void Toggle()
    {
        if (Sounding)
        {
            src.Pause();
            (paused, Enabled) = (true, false);
        }
        else if (paused)
        {
            src.Resume();
            (wasPlaying, paused, Enabled) = (true, false, true);
        }
        else Begin();
    }

    public void Halt()
    {
        (Enabled, wasPlaying, paused) = (false, false, false);
        if (src.Lives()) src.Stop();
    }

    protected override void OnFrame()
    {
        if (src.Alive()?.Clip is not { } clip) return;
        if (src.Playing) Follow(clip);
        else if (wasPlaying && !paused)
        {
            // A piece that reaches to the clip's end mostly ends between two frames.
            if (endAhead && !Once) Begin();
            else Finish();
        }
    }

    void Follow(AudioClip clip)
    {
        float end = EndIn(clip), now = src.Seconds;
        if (endAhead && now >= end)
        {
            if (Once)
            {
                Finish();
                return;
            }
            src.Seconds = now = Within(clip, range().a);
        }
        endAhead = now < end;
    }

    float EndIn(AudioClip clip) => Math.Min(range().b, clip.Seconds - END);
    static float Within(AudioClip clip, float t) => Math.Clamp(t, 0, Math.Max(0, clip.Seconds - LAST));

    void Finish()
    {
        Halt();
        Ended?.Invoke();
    }
}
