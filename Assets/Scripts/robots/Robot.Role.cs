namespace Tarnwel;

public partial class Robot
{
    /// <summary>The last three are the gardeners.</summary>
    public enum Role { Citizen, Builder, Gunner, Miner, Repairman, Planter, Waterer, Harvester }
}
