namespace Tarnwel;

// What a robot works on. It files every claim on the board, so that the things themselves know who is at them.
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

    public Wall JobWall { get; private set => field = Assign(Claim.WallBuild, field, value); }
    public Wall JobRepair { get; private set => field = Assign(Claim.WallRepair, field, value); }
    public Rock JobRock { get; private set => field = Assign(Claim.Rock, field, value); }
    public OreNode JobOre { get; private set => field = Assign(Claim.Ore, field, value); }
    public IronPile JobPile { get; private set => field = Assign(Claim.Pile, field, value); }
    public Turret JobHeap { get; private set => field = Assign(Claim.Heap, field, value); }
    public TurretOrb JobOrbDig { get; private set => field = Assign(Claim.OrbDig, field, value); }
    public TurretOrb JobOrbFix { get; private set => field = Assign(Claim.OrbFix, field, value); }
    public TurretLab JobLab { get; private set => field = Assign(Claim.Lab, field, value); }
    public Decay JobRuin { get; private set => field = Assign(Claim.Ruin, field, value); }
    public FactoryCall JobCall { get; private set => field = Assign(Claim.Call, field, value); }
    TitanWreckPart haul { get; set => field = Assign(Claim.Haul, field, value); }
    TreeCore domeBuild { get; set => field = Assign(Claim.Dome, field, value); }
    TreeCore liftHeld { get; set => field = Assign(Claim.Lift, field, value); }
    Plinth jobPlinth { get; set => field = Assign(Claim.Plinth, field, value); }
    Blockade jobBlockade { get; set => field = Assign(Claim.Blockade, field, value); }
    TreeCore gardenDuty { get; set => field = Assign(Claim.Garden, field, value); }
    Weed weedDuty { get; set => field = Assign(Claim.Weed, field, value); }

    /// <summary>Cracks, shards and the titan have room for everybody, so these aren't on the board.</summary>
    TreeCore jobDome, jobSweep;
    TitanField jobTitan;

    /// <summary>Its seat at a wall, at what it digs, at the dome and at the plinth.</summary>
    int jobSlot, mineSlot, domeBuildSlot, plinthSlot;

    /// <summary>It has got to its task and begun.</summary>
    bool siteStarted;

    T Assign<T>(Claim kind, T old, T now) where T : class
    {
        if (!ReferenceEquals(old, now)) WorkBoard.Move(kind, old, now, this);
        return now;
    }

    object HeldBy(Claim kind) => kind switch
    {
        Claim.WallBuild => JobWall,
        Claim.WallRepair => JobRepair,
        Claim.Rock => JobRock,
        Claim.Ore => JobOre,
        Claim.Pile => JobPile,
        Claim.Heap => JobHeap,
        Claim.OrbDig => JobOrbDig,
        Claim.OrbFix => JobOrbFix,
        Claim.Lab => JobLab,
        Claim.Ruin => JobRuin,
        Claim.Call => JobCall,
        Claim.Haul => haul,
        Claim.Dome => domeBuild,
        Claim.Lift => liftHeld,
        Claim.Plinth => jobPlinth,
        Claim.Blockade => jobBlockade,
        Claim.Garden => gardenDuty,
        Claim.Weed => weedDuty,
        _ => null,
    };

    /// <summary>Its seat at a thing, −1 when it doesn't work there.</summary>
    public int SeatOf(Claim kind, object thing)
    {
        if (thing == null || !ReferenceEquals(HeldBy(kind), thing)) return -1;
        return kind switch
        {
            Claim.WallBuild => jobSlot,
            Claim.Rock or Claim.Ore or Claim.Pile => mineSlot,
            Claim.Dome => domeBuildSlot,
            Claim.Plinth => plinthSlot,
            _ => 0,
        };
    }

    /// <summary>Lets one claim go.</summary>
    public void Drop(Claim kind)
    {
        switch (kind)
        {
            case Claim.WallBuild: JobWall = null; break;
            case Claim.WallRepair: JobRepair = null; break;
            case Claim.Rock: JobRock = null; break;
            case Claim.Ore: JobOre = null; break;
            case Claim.Pile: JobPile = null; break;
            case Claim.Heap: JobHeap = null; break;
            case Claim.OrbDig: JobOrbDig = null; break;
            case Claim.OrbFix: JobOrbFix = null; break;
            case Claim.Lab: JobLab = null; break;
            case Claim.Ruin: JobRuin = null; break;
            case Claim.Call: JobCall = null; break;
            case Claim.Haul: DropHaul(); break;
            case Claim.Dome: domeBuild = null; break;
            case Claim.Lift: LeaveTree(); return;
            case Claim.Plinth: jobPlinth = null; break;
            case Claim.Blockade: DropBlockade(); break;
            case Claim.Garden: gardenDuty = null; break;
            case Claim.Weed: weedDuty = null; break;
        }
        siteStarted = false;
    }
}
