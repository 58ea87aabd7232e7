namespace Tarnwel;

/// <summary>
/// Repeats one clip evenly. Strokes are scheduled ahead on the audio clock, so that slow frames don't break the rhythm.
/// </summary>
public sealed class PulsePlay : Component
{
    const int SOURCES = 12;

    /// <summary>Seconds by which strokes are scheduled ahead, and until the first one.</summary>
    const double AHEAD = 0.12, FIRST = 0.03;

    /// <summary>The part of the time between two strokes that a stroke may last.</summary>
    const double STROKE = 0.97;

    /// <summary>The fewest strokes per second.</summary>
    const float SLOWEST = 0.5f;

    readonly AudioSource[] src = new AudioSource[SOURCES];
    int nextSrc;

    /// <summary>Time of the next stroke on the audio clock; −1 until the first one is scheduled.</summary>
    double next = -1;

    Func<float> rate;
    string id;

    public bool Active { get; private set; }

    /// <summary>The clip that is repeated; null while nothing is. A new one is heard from the next stroke on.</summary>
    public AudioClip Clip
    {
        get => Active ? field : null;
        set;
    }

    protected override void OnWake()
    {
        for (int i = 0; i < SOURCES; i++)
        {
            src[i] = Object.Add<AudioSource>();
            src[i].IgnoresPause = true;
        }
    }

    /// <param name="perSecond">Returns the strokes per second. It is called again all the time.</param>
    /// <param name="eventId">The sound in the catalogue whose wandering pitch the strokes get.</param>
    public void Begin(AudioClip hit, Func<float> perSecond, string eventId)
    {
        Halt();
        (Clip, rate, id, next, Active) = (hit, perSecond, eventId, -1, hit.Lives());
    }

    public void Halt()
    {
        Active = false;
        foreach (var source in src) source.Stop();
    }

    protected override void OnFrame()
    {
        if (!Clip.Lives()) return;
        double now = Audio.Clock, interval = 1 / Math.Max(SLOWEST, rate());
        if (next < now) next = now + FIRST;
        for (; next < now + AHEAD; next += interval)
        {
            var source = src[nextSrc];
            nextSrc = (nextSrc + 1) % SOURCES;
            (source.Clip, source.Pitch) = (Clip, Sfx.PulsePitch(id));
            source.PlayAt(next);
            source.StopAt(next + STROKE * interval);
        }
    }
}
