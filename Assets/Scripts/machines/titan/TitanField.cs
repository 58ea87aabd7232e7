namespace Tarnwel;

/// <summary>The titan in the world, from its first step to its wreck.</summary>
public sealed partial class TitanField : Component
{
    [Unbuilt] public static TitanField I => null;

    /// <summary>This player drives it.</summary>
    [Unbuilt] public static bool SeatIn(int seat) => false;
    [Unbuilt] public TitanPilot PilotBody => null;
}
