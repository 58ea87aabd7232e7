namespace Tarnwel;

/// <summary>The developers' switches.</summary>
public static partial class Cheats
{
    [Unbuilt] public static bool Move => false;
    [Unbuilt] public static float TimeScale => 1;
}
