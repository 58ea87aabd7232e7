namespace Tarnwel;

public partial class Robot
{
    /// <summary>The last three are the gardeners.</summary>
    public enum Role { Citizen, Builder, Gunner, Miner, Repairman, Planter, Waterer, Harvester }

    public bool Gardener => Job >= Role.Planter;

    [Unbuilt] public static Rig.Tool ToolOf(Role job) => default;

    /// <summary>Frames of work a second.</summary>
    [Unbuilt] public static float WorkFpsOf(Role job) => 0;

    /// <summary>It beams from its visor.</summary>
    [Unbuilt] public static bool UsesVisor(Role job) => false;
    [Unbuilt] public static bool HasToolPoint(Role job) => false;
    [Unbuilt] public static Vector2 ToolPointDefault(Role job) => default;
}
