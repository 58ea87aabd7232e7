namespace Tarnwel;

// Every robot files what it works on, so that the things themselves know who is at them.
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

    [Unbuilt] public Wall JobWall { get; private set; }
    [Unbuilt] public Wall JobRepair { get; private set; }
    [Unbuilt] public Rock JobRock { get; private set; }
    [Unbuilt] public OreNode JobOre { get; private set; }
    [Unbuilt] public IronPile JobPile { get; private set; }
    [Unbuilt] public Turret JobHeap { get; private set; }
    [Unbuilt] public TurretOrb JobOrbDig { get; private set; }
    [Unbuilt] public TurretOrb JobOrbFix { get; private set; }
    [Unbuilt] public TurretLab JobLab { get; private set; }

    /// <summary>It stands at its blockade and works on it.</summary>
    [Unbuilt] public bool OnBlockade => false;

    [Unbuilt] public static Crew CrewOf(Claim kind, object thing, int seats) => default;
    [Unbuilt] public static Robot HolderOf(Claim kind, object thing) => null;
    [Unbuilt] public static int CountOf(Claim kind, object thing) => 0;
    [Unbuilt] public static void ReleaseAll(Claim kind, object thing) { }

    /// <summary>Who has a rope on a piece of the titan.</summary>
    [Unbuilt] public static Robot HaulerOf(TitanWreckPart part) => null;

    /// <summary>Gives up all it holds; the reason goes into the log.</summary>
    [Unbuilt] public void DropJobs(string why) { }
}
