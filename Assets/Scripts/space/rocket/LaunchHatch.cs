namespace Tarnwel;

/// <summary>A ring that fills while the player holds a key, and then starts something for good.</summary>
public sealed partial class LaunchHatch
{
    /// <summary>On the rocket's command module.</summary>
    [Unbuilt] public LaunchHatch(SceneObject parent, SpriteRenderer cmd) { }

    /// <summary>Wherever the function says.</summary>
    [Unbuilt] public LaunchHatch(SceneObject parent, Func<Vector2> corner, string shutSheet, string ringSheet, int order) { }

    /// <summary>How far the ring is filled and shown.</summary>
    [Unbuilt] public float Fill { get; private set; }
    [Unbuilt] public float Show { get; private set; }

    /// <summary>It was full, and nothing takes that back but a reset.</summary>
    [Unbuilt] public bool Committed => false;
    [Unbuilt] public float Dissolve => 0;
    [Unbuilt] public int RingFrame => 0;
    [Unbuilt] public bool Floating => false;

    /// <summary>True once it has been full and has blinked.</summary>
    /// <param name="ready">The ring may be seen.</param>
    /// <param name="waiting">One player waits for the other.</param>
    [Unbuilt] public bool Tick(float dt, bool ready, bool held, bool waiting) => false;
    [Unbuilt] public void Reset() { }
    [Unbuilt] public void Destroy() { }
}
