namespace Tarnwel;

/// <summary>The paid dome boils until the hour of its release.</summary>
public sealed partial class OxygenWait
{
    /// <summary>How far the dome jumps in this frame.</summary>
    [Unbuilt] public Vector2 Jolt { get; private set; }

    /// <param name="left">Seconds until the release.</param>
    /// <param name="foot">The middle of the dome's foot.</param>
    [Unbuilt] public void Tick(bool waiting, float left, Vector2 foot, float domeH, float domeHalf, int band, float dt) { }
}
