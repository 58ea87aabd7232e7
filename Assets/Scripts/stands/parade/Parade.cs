namespace Tarnwel;

/// <summary>The test stand where everything that lives stands in a row.</summary>
public sealed partial class Parade : Component
{
    [Unbuilt] public bool IsOpen { get; private set; }
    /// <summary>The hero has been brought here.</summary>
    [Unbuilt] public bool HeroHere { get; private set; }

    /// <summary>How far from its middle it reaches.</summary>
    [Unbuilt] public float Half => 0;
    public readonly List<Grazer> herd = [];
}
