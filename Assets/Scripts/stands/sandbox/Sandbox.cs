namespace Tarnwel;

/// <summary>The test ground: an empty place for experiments, and the host of all other stands.</summary>
public sealed partial class Sandbox : Component
{
    public const float HALF = 900;

    [Unbuilt] public bool IsOpen { get; private set; }
    /// <summary>The hero has been brought here.</summary>
    [Unbuilt] public bool HeroHere { get; private set; }
    [Unbuilt] public TreeCore Tree { get; private set; }
}
