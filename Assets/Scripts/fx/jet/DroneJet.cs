namespace Tarnwel;

/// <summary>
/// The flame and smoke of a jet engine. Its owner says every frame where its nozzles and the ground are, then ticks it.
/// </summary>
public sealed partial class DroneJet : Component
{
    /// <summary>From 0 to 1; it sputters below 0.2.</summary>
    public float Power;

    /// <summary>The velocity of what it drives, and how much that takes the flame along.</summary>
    public Vector2 Carry;
    public float Ride;

    /// <summary>Thrust to the side.</summary>
    public float Push;
    public float Boost = 1;

    /// <summary>How long and how dense each nozzle's flame is: left, right, middle.</summary>
    public readonly float[] NozLength = [1, 1, 1], NozRate = [1, 1, 1];

    /// <summary>How far the flame reaches when there is no ground below.</summary>
    public float FreeBelow = 168;
    public Vector2 Shift;

    /// <summary>Turned by a quarter around the pivot, for engines that fire sideways: -1, 0 or 1.</summary>
    public int Turn;
    public Vector2 Pivot;

    /// <summary>By how much the engine shakes its body.</summary>
    [Unbuilt] public Vector2 Shake { get; private set; }

    [Unbuilt] public static DroneJet Create(SceneObject parent, int order, int seed, Look look = null) => null;
    [Unbuilt] public void Nozzles(float left, float right, float y, float width) { }
    [Unbuilt] public void Nozzles3(float left, float mid, float right, float y, float width) { }

    /// <summary>The only floor; <see cref="AddFloor"/> adds more.</summary>
    [Unbuilt] public void Floor(float y, float from, float to) { }
    [Unbuilt] public void AddFloor(float y, float from, float to) { }

    /// <summary>What gas that comes back from the ground meets.</summary>
    [Unbuilt] public void Belly(float y, float from, float to) { }
    [Unbuilt] public void AddSolid(Solid s) { }
    [Unbuilt] public void RemoveSolid(Solid s) { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>How much flame at least so hot there is within the rectangle.</summary>
    [Unbuilt] public int FlameIn(Rect r, float hot) => 0;

    /// <summary>The power at a moment of an engine test.</summary>
    [Unbuilt] public static float Rehearsal(float t) => 0;
}
