namespace Tarnwel;

/// <summary>The developers' stands that can take the world's place.</summary>
public partial class World
{
    /// <summary>This run is for the stands; they are built with the world.</summary>
    [Party] public static bool IsSandbox;
}
