namespace Tarnwel;

// What the machine does in this frame: its owner makes one of these calls, or one of those for its work (Rig.Work.cs).
public sealed partial class Rig
{
    /// <summary>Numbers of the body's poses: at rest, firing, and the last one, pushing. Aliens strike in poses 1 to 3.</summary>
    const int PHASE_IDLE = 0, PHASE_FIRE = 1, PHASE_PUSH = 4;

    /// <summary>Frames of the walk that have gone by.</summary>
    float walkT;

    /// <summary>moving: true after Walk. braced: true after Brace, Fire and work. Pose changes neither.</summary>
    bool moving, braced;

    /// <summary>True after a live machine's Idle. Pose doesn't end that.</summary>
    bool idling;

    /// <summary>Number of the walk's frame that is shown.</summary>
    public int Step { get; private set; }

    /// <summary>Number of the body's pose, from 0 to 4.</summary>
    public int Phase { get; private set; }

    /// <summary>Pixels by which body and head are raised now.</summary>
    public float Bobbed { get; private set; }

    /// <summary>Side that the drawing faces, which follows Facing after a turn: −1 is left, 1 is right.</summary>
    public int VisFacing { get; private set; } = 1;

    /// <summary>Number of frames in the walk cycle, at least 1.</summary>
    public int WalkCycle => IsWhole ? whole.WalkLen : Math.Max(WalkFrames, 1);

    /// <summary>
    /// Number of the chassis' frames that belong to the walk. The last one is for bracing, unless there is a sheet for that.
    /// </summary>
    int WalkFrames => chassisFrames.Length - (chassisWork == null ? 1 : 0);
    int StepNow => Maths.Repeat(Maths.FloorInt(walkT), WalkCycle);

    /// <summary>
    /// Number of the chassis' frame for bracing. With a sheet for that there is none, and Compose takes the sheet's picture instead.
    /// </summary>
    int BraceFrame => freezeRoll ? StepNow : WalkFrames;

    /// <param name="fps">Frames per second; below 0 for a machine that walks backwards.</param>
    public void Walk(float dt, float fps)
    {
        if (IsWhole)
        {
            whole.Face(Facing);
            whole.Walk(dt, fps, Clock);
            CopyWhole();
            return;
        }
        if (idling || braced) BeginWalking();
        (idling, moving, braced) = (false, true, false);
        workT = 0;
        // The first step comes once the chassis has got up; wheels roll at once.
        if (parks || Folding(Clock) <= 0) walkT += dt * fps;
        Compose(StepNow, PHASE_IDLE);
    }

    /// <summary>Lets the machine stand; a live one looks around now and then.</summary>
    public void Idle(bool live)
    {
        if (IsWhole)
        {
            whole.Face(Facing);
            whole.Idle(Clock);
            CopyWhole();
            return;
        }
        if (!idling) BeginIdling();
        (idling, moving, braced) = (live, false, false);
        workT = 0;
        if (!freezeRoll) walkT = 0;
        Compose(StepNow, PHASE_IDLE);
    }

    /// <summary>Lets the machine stand at once, without coming to rest first.</summary>
    public void SnapIdle()
    {
        if (!IsWhole)
        {
            Idle(live: true);
            return;
        }
        whole.Face(Facing);
        whole.SnapIdle(Clock);
        CopyWhole();
    }

    /// <summary>Shows the machine braced on the spot. One that is drawn as a whole only turns to its side.</summary>
    public void Brace()
    {
        if (IsWhole)
        {
            whole.Face(Facing);
            return;
        }
        Stiffen(PHASE_IDLE);
    }

    /// <summary>Shows the pose of a machine that fires, whatever it did at rest. The shot is its owner's business.</summary>
    public void Fire() => Stiffen(PHASE_FIRE);

    void Stiffen(int phase)
    {
        (idling, moving, braced) = (false, false, true);
        workT = 0;
        if (!freezeRoll) walkT = 0;
        Compose(BraceFrame, phase);
    }

    /// <summary>Shows the chassis' first frame with a pose of the body.</summary>
    public void Pose(int phase)
    {
        if (IsWhole)
        {
            whole.Face(Facing);
            return;
        }
        walkT = workT = 0;
        Compose(0, phase);
    }

    /// <summary>Shows frame k of stepping on the spot. Only a machine that is drawn as a whole can do it.</summary>
    /// <param name="dy">Pixels by which the body is drawn higher in this frame; "dx" farther ahead. The pilot follows it.</param>
    public void Tap(Sprite body, Sprite[] legs, int k, int dy, int dx)
    {
        if (!IsWhole) return;
        whole.Face(Facing);
        whole.Tap(body, legs, k, dy, dx);
        CopyWhole();
    }

    void CopyWhole() => (Step, Bobbed) = (whole.Step, whole.Bob);
}
