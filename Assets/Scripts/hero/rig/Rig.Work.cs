namespace Tarnwel;

// How a machine works with its tool.
public sealed partial class Rig
{
    const float SPIN_FPS = 16;

    /// <summary>
    /// In steps of SWING, which has four: a tool that swings shows its sheet from SWING_FROM on, for SWING_SPAN steps. That is
    /// after a sixth of the swing, for two thirds of it.
    /// </summary>
    const float SWING_FROM = 4 / 6f, SWING_SPAN = 4 * 2 / 3f;

    /// <summary>
    /// Seconds of rest after which a held tool starts its movement again: from the frame that its way back has got to, or from
    /// the first one.
    /// </summary>
    const float HOLD_GAP = 0.25f;

    /// <summary>
    /// Seconds since the last work within which a held tool still begins to go back the way it came. Later it is gone at once.
    /// </summary>
    const float HOLD_BACK = 0.3f;

    /// <summary>Numbers of the body's poses, one after the other, for each kind of work.</summary>
    static readonly int[] SWING = [1, 2, 3, 0], PUSH = [0, 4, 4, 0], CIRCLE = [1, 2, 3, 4];

    /// <summary>Frames of the tool's sheet that have gone by, with a fraction; for a tool that swings, steps of SWING.</summary>
    float workT;

    /// <summary>Frames that a spinning drill or a flickering flame has gone through.</summary>
    float spinT;

    /// <summary>
    /// True while the picture is put together for a machine at work, with any tool: only within a call of Work or WorkAt.
    /// </summary>
    bool spinning;
    Tool workTool;

    /// <summary>The "fps" of the last call of Work. A held tool goes back as fast.</summary>
    float workFps = 7;

    /// <summary>Second of the rig's clock at which Work was last called; NEVER once a held tool goes back.</summary>
    float lastWorkAt = NEVER;

    /// <summary>Second of the rig's clock at which a held tool began to go back.</summary>
    float holdBackAt = NEVER;

    /// <summary>Number of the frame that a held tool has got to, from which it goes back.</summary>
    int holdFrom;

    /// <summary>Number of the frame that a tool at work shows; −1 at rest, and while a held tool goes back.</summary>
    public int WorkFrame { get; private set; } = -1;
    public int WorkLength => bodyWork?.Length ?? 0;

    /// <summary>Whether a held tool has gone out all the way; true for all other tools, and without a sheet of the work.</summary>
    public bool WorkHeld => workTool != Tool.Hold || bodyWork == null || WorkFrame == bodyWork.Length - 1;

    /// <param name="fps">Frames of the tool's sheet per second; for a swing, poses of SWING, over which its sheet is spread.</param>
    public void Work(float dt, float fps, Tool tool)
    {
        float now = Clock;
        if (tool == Tool.Hold && now - lastWorkAt > HOLD_GAP) workT = Math.Max(Retracted(now), 0);
        holdBackAt = NEVER;
        lastWorkAt = now;
        workFps = fps;
        workT += dt * fps;
        spinT += dt * SPIN_FPS;
        ShowWork(tool);
    }

    /// <summary>Shows one frame of the work.</summary>
    public void WorkAt(float frame, Tool tool)
    {
        workT = Math.Max(frame, 0);
        if (tool == Tool.Swing && bodyWork != null) workT = SWING_FROM + (workT + 0.5f) / bodyWork.Length * SWING_SPAN;
        holdBackAt = NEVER;
        ShowWork(tool);
    }

    void ShowWork(Tool tool)
    {
        (idling, moving, braced) = (false, false, true);
        if (!freezeRoll) walkT = 0;
        workTool = tool;
        var poses = tool switch { Tool.Swing => SWING, Tool.Circle => CIRCLE, _ => PUSH };
        spinning = true;
        Compose(BraceFrame, poses[(int)workT % poses.Length]);
        spinning = false;
    }

    /// <summary>Sets WorkFrame, moves a held tool back after the work, and returns the frame to show; −1 for none.</summary>
    int WorkOrRetract(float now)
    {
        WorkFrame = -1;
        if (bodyWork == null) return -1;
        if (!spinning) return workTool == Tool.Hold ? Retract(now) : -1;
        WorkFrame = SheetFrame(bodyWork.Length);
        if (workTool == Tool.Hold) holdFrom = WorkFrame;
        return WorkFrame;
    }

    int SheetFrame(int n)
    {
        if (workTool == Tool.Hold) return Math.Min(n - 1, (int)workT);
        if (workTool != Tool.Swing) return (int)workT % n;
        float t = workT - (int)(workT / SWING.Length) * SWING.Length;
        float u = (t - SWING_FROM) / SWING_SPAN;
        return u is < 0 or >= 1 ? 0 : Math.Min(n - 1, (int)(u * n));
    }

    /// <summary>Moves a tool that was held back the way it came, and returns its frame; −1 when it is back.</summary>
    int Retract(float now)
    {
        if (now - lastWorkAt < HOLD_BACK) (holdBackAt, lastWorkAt) = (now, NEVER);
        int frame = Retracted(now);
        if (frame < 0) holdBackAt = NEVER;
        return frame;
    }

    /// <summary>Puts a held tool away at once, instead of the way it came.</summary>
    public void DropTool() => lastWorkAt = holdBackAt = NEVER;

    /// <summary>Returns the frame that a held tool has got back to; −1 if none goes back.</summary>
    int Retracted(float now)
    {
        if (holdBackAt == NEVER || bodyWork == null) return -1;
        return Math.Max(Math.Min(holdFrom, bodyWork.Length - 1) - (int)((now - holdBackAt) * workFps), -1);
    }
}
