namespace Tarnwel;

// What the machine does in this frame.
public sealed partial class Rig
{
    /// <summary>Stands; a live one looks around now and then.</summary>
    [Unbuilt] public void Idle(bool live) { }
    [Unbuilt] public void SnapIdle() { }
    [Unbuilt] public void Walk(float dt, float fps) { }
    [Unbuilt] public void Work(float dt, float fps, Tool tool) { }

    /// <summary>Holds one frame of work.</summary>
    [Unbuilt] public void WorkAt(float frame, Tool tool) { }
    [Unbuilt] public void Brace() { }
    [Unbuilt] public void Fire() { }
    [Unbuilt] public void Pose(int chassisFrame, int phase) { }

    /// <summary>Opens or shuts a body that folds.</summary>
    [Unbuilt] public void Unfold(float dt, bool open) { }
    [Unbuilt] public bool Folded => true;
    [Unbuilt] public bool Unfolded => true;

    /// <summary>Frames of the walk cycle, at least 1.</summary>
    [Unbuilt] public int WalkCycle => 1;

    /// <summary>The frame of the walk that is shown.</summary>
    [Unbuilt] public int Step { get; private set; }

    /// <summary>The body's pose, from 0 to 4.</summary>
    [Unbuilt] public int Phase { get; private set; }

    /// <summary>The frame of work that is shown, −1 for none.</summary>
    [Unbuilt] public int WorkFrame { get; private set; } = -1;
    [Unbuilt] public int WorkLength => 0;

    /// <summary>The tool is where it is held.</summary>
    [Unbuilt] public bool WorkHeld => true;

    /// <summary>Looks around or stretches.</summary>
    [Unbuilt] public bool EpisodeBusy => false;

    /// <summary>How far body and head bob now.</summary>
    [Unbuilt] public float Bobbed { get; private set; }

    /// <summary>The facing as it is drawn.</summary>
    [Unbuilt] public int VisFacing { get; private set; } = 1;
}
