namespace Tarnwel;

/// <summary>
/// The arm that lifts ore from the belt into the factory. It lives in a port in the factory's wall. If the belt is empty, it
/// feels about, finds nothing and goes home with a sigh.
/// </summary>
public sealed partial class FactoryArm : Component
{
    enum Job { None, Grab, Search }

    /// <summary>
    /// Pixels from the belt's left end, where this object stands, to the factory's wall. The arm's places are counted from the
    /// wall.
    /// </summary>
    const float BELT_LENGTH = Conveyor.LENGTH;

    /// <summary>Minimum speed of the arm, as a multiple of its usual one.</summary>
    const float SLOWEST = 0.1f;

    Conveyor belt;

    /// <summary>The belt's sorting band, in which the arm is drawn, too.</summary>
    int band;
    Job job;

    /// <summary>Seconds into the job; those of a grab pass armSpeed times as fast.</summary>
    float t;

    /// <summary>Number of the plate from which Grab fetches a chunk.</summary>
    int slot;

    /// <summary>X of the plate to which the arm reaches, from the wall: negative, as the belt lies to the left.</summary>
    float target;

    /// <summary>Whether the claw holds a chunk, and whether it closed on nothing.</summary>
    bool gripped, missed;

    /// <summary>Number of the last sound in this job; each is played only once.</summary>
    int cue;

    /// <summary>Fetches the chunk from a plate.</summary>
    public void Grab(int slot, float slotX)
    {
        this.slot = slot;
        Begin(Job.Grab, slotX);
    }

    /// <summary>Reaches for a plate and finds nothing.</summary>
    public void Search(float slotX) => Begin(Job.Search, slotX);

    public bool Busy => job != Job.None;
    public bool Carrying => job == Job.Grab && gripped;

    /// <summary>Whether the arm is fetching a chunk and hasn't missed it.</summary>
    public bool Fetching => job == Job.Grab && !missed;

    void Begin(Job what, float slotX)
    {
        (job, t, cue, gripped, missed) = (what, 0, 0, false, false);
        target = slotX - BELT_LENGTH;
        Show(on: true);
    }

    protected override void OnFrame()
    {
        if (!Busy) return;
        t += Time.Delta * (job == Job.Grab ? Math.Max(SLOWEST, GameConfig.I.robots.armSpeed) : 1);
        var pose = Pose.Rest;
        if (job == Job.Grab ? GrabStep(ref pose) : SearchStep(ref pose))
        {
            Apply(pose);
            return;
        }
        job = Job.None;
        Show(on: false);
    }

    /// <summary>Plays sound number n of the job, unless it has been played.</summary>
    /// <param name="at">X of the sound, counted from the wall.</param>
    void Cue(int n, string sound, float at)
    {
        if (n <= cue) return;
        cue = n;
        Sfx.At(sound, Object.Position.X + BELT_LENGTH + at);
    }
}
