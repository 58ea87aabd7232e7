namespace Tarnwel;

/// <summary>
/// The claw that lifts ore from the belt into the factory. It lives in a port in the factory's wall; at an empty belt it
/// feels about, finds nothing and goes home with a sigh.
/// </summary>
public sealed partial class FactoryArm : Component
{
    enum Job { None, Grab, Search }

    /// <summary>Length of the belt in pixels. It ends at the wall, and all places of the arm are counted from there.</summary>
    const float BELT_LENGTH = 168;
    const float SLOWEST = 0.1f;

    Conveyor belt;
    int band;
    Job job;

    /// <summary>Seconds into the job.</summary>
    float t;

    /// <summary>slot: number of the plate. target: its place in pixels from the wall, below 0 to the left.</summary>
    int slot;
    float target;

    bool gripped, missed;

    /// <summary>Number of the last sound that was played in this job; each comes once.</summary>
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

    /// <summary>Whether the arm is on its way for a chunk and hasn't missed it.</summary>
    public bool Fetching => job == Job.Grab && !missed;

    void Begin(Job what, float slotX)
    {
        (job, t, cue, gripped, missed) = (what, 0, 0, false, false);
        target = slotX - BELT_LENGTH;
        Show(true);
    }

    protected override void OnFrame()
    {
        if (!Busy) return;
        t += Time.Delta * (job == Job.Grab ? Math.Max(SLOWEST, GameConfig.I.robots.armSpeed) : 1);
        var pose = Pose.Rest;
        if (job == Job.Grab ? GrabPose(ref pose) : SearchPose(ref pose))
        {
            Apply(pose);
            return;
        }
        job = Job.None;
        Show(false);
    }

    void Cue(int n, string sound, float at)
    {
        if (n <= cue) return;
        cue = n;
        Sfx.At(sound, Object.Position.X + BELT_LENGTH + at);
    }
}
