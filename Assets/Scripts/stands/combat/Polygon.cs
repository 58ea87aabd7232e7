namespace Tarnwel;

/// <summary>The test stand where robots fight creatures.</summary>
public sealed partial class Polygon : Component
{
    [Unbuilt] public bool IsOpen { get; private set; }
    /// <summary>The hero has been brought here.</summary>
    [Unbuilt] public bool HeroHere { get; private set; }

    /// <summary>Where its gunners wait.</summary>
    [Unbuilt] public float Post => 0;
}
