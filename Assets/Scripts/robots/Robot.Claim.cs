namespace Tarnwel;

public partial class Robot
{
    /// <summary>What a robot can hold a seat on.</summary>
    public enum Claim
    {
        WallBuild,
        WallRepair,
        Rock,
        Ore,
        Pile,
        Heap,
        OrbDig,
        OrbFix,
        Lab,
        Ruin,
        Call,
        Haul,
        Dome,
        Lift,
        Plinth,
        Blockade,
        Garden,
        Weed,
    }
}
