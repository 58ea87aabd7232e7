namespace Tarnwel;

// The creatures that come at night: planned at dawn, let out one by one.
public sealed partial class World
{
    /// <summary>Tonight.</summary>
    public RaidPlan.Night raid = RaidPlan.Empty();

    /// <summary>Who comes out, in order, and for which day that was planned.</summary>
    public List<RaidPlan.Exit> schedule = [];
    public int scheduleDay = -1;

    public static readonly IComparer<RaidPlan.Exit> ByAt = Comparer<RaidPlan.Exit>.Create(static (a, b) => a.At.CompareTo(b.At));

    /// <summary>How many of them are out.</summary>
    public int raidOut;

    /// <summary>Seconds by which the left and the right begin before dusk, −1 for none.</summary>
    public float[] raidLead = [-1, -1];
    public float spawnTimer;

    public int RaidSeed { get; private set; }

    /// <summary>Seconds since dusk, below 0 before it.</summary>
    [Unbuilt] public float RaidClock => 0;

    [Unbuilt] public void Reseed(int seed) { }
    [Unbuilt] public void PlanRaid() { }

    /// <summary>Plans anew, with those that are out already.</summary>
    [Unbuilt] public void ReplanNight(bool duskHold, string why) { }

    /// <summary>How long before dusk each side begins.</summary>
    [Unbuilt] public void RefreshLeads() { }

    [Unbuilt] public void SpawnEnemy(RaidPlan.Exit x) { }
    [Unbuilt] public void CountRaider(Enemy e) { }

    /// <summary>How many have come out tonight on a side, and which kinds.</summary>
    [Unbuilt] public int CrowdOut(int side) => 0;
    [Unbuilt] public string CrowdKinds() => "";

    /// <summary>Nobody more comes from that side tonight, and those who came are gone.</summary>
    [Unbuilt] public bool RaidCleared(int side) => false;

    /// <summary>When the first of the crowd reaches the base on that side; not a number for never.</summary>
    [Unbuilt] public float CrowdArrive(int side) => float.NaN;

    /// <summary>The side's nearest cave is farther off than the first one was.</summary>
    [Unbuilt] public bool FarSide(int side) => false;

    /// <summary>Makes a night for the test stand.</summary>
    [Unbuilt] public void RaidRangeArm(int sol, bool blood, int lastBlood, bool dawn) { }
    [Unbuilt] public void SnapFence() { }
    [Unbuilt] public float FenceReach(int side) => 0;

    /// <summary>A boss or a cave is defended.</summary>
    [Unbuilt] public Enemy SpawnDefender(float x, int side) => null;
    [Unbuilt] public Enemy SpawnDefender(Cave cave) => null;
}
