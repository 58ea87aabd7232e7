namespace Tarnwel;

/// <summary>A newer build that takes this one's place when the game ends.</summary>
public static partial class BuildParcel
{
    /// <summary>One is ready.</summary>
    [Unbuilt] public static bool Waiting => false;
}
