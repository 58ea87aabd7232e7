namespace Tarnwel;

/// <summary>The test stand for the tree and those who tend it.</summary>
public sealed partial class Garden : Component
{
    public const float HALF = 630;

    [Unbuilt] public bool IsOpen { get; private set; }
    /// <summary>The hero has been brought here.</summary>
    [Unbuilt] public bool HeroHere { get; private set; }
    [Unbuilt] public TreeCore Tree { get; private set; }
}
