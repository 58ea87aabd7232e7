namespace Tarnwel;

/// <summary>How deep a machine has sunk into soft sand. It sinks while it stands and digs itself out as it moves.</summary>
public sealed partial class SandSink
{
    [Unbuilt] public float Depth { get; private set; }
    public bool Mired => Depth > 0;

    /// <summary>It has just come free.</summary>
    [Unbuilt] public bool BrokeFree { get; private set; }

    /// <summary>What is left of its speed.</summary>
    [Unbuilt] public float SpeedK => 1;

    /// <summary>How fast its legs go for a speed over the ground.</summary>
    public float Churn(float speed) => speed / SpeedK;

    [Unbuilt] public void Step(float dt, bool moving, float max) { }
    [Unbuilt] public void Reset() { }

    [Unbuilt] public void Fx(float dt, float x, float halfW, float back, int order) { }

    /// <summary>Sand that a hovering machine blows up.</summary>
    [Unbuilt] public void Hover(float dt, float x, float halfW, float pace, float back, int order) { }

    /// <summary>The parts show through the sand.</summary>
    [Unbuilt] public void Ghost(IReadOnlyList<SpriteRenderer> parts) { }
    [Unbuilt] public void DropGhosts() { }
}
