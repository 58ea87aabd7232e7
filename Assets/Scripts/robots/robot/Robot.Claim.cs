namespace Tarnwel;

// What a robot works on. Every claim is noted on the WorkBoard, so that each thing knows who works on it or is on the way.
public partial class Robot
{
    /// <summary>Kinds of work for which a robot holds a seat at a thing.</summary>
    public enum Claim
    {
        WallBuild,
        WallRepair,

        /// <summary>A rock of energy.</summary>
        Rock,

        /// <summary>A deposit of iron.</summary>
        Ore,

        /// <summary>A pile of iron.</summary>
        Pile,

        /// <summary>The sand over a turret's printer.</summary>
        Heap,

        /// <summary>The sand over the orb of a turret.</summary>
        OrbDig,

        /// <summary>The orb of a turret, while it has to be repaired.</summary>
        OrbFix,

        /// <summary>The rubble over a laboratory.</summary>
        Lab,

        /// <summary>A ruined building.</summary>
        Ruin,

        /// <summary>A building calls the robot in.</summary>
        Call,

        /// <summary>A piece of the wrecked titan, to be pulled away.</summary>
        Haul,

        /// <summary>The glass dome over the tree, while it is built.</summary>
        Dome,

        /// <summary>The lift to the tree, which takes one gardener at a time.</summary>
        Lift,

        /// <summary>The machine that the tree stands on, while it has to be repaired.</summary>
        Plinth,

        /// <summary>A pile that closes a side of the training pen, for a builder to melt.</summary>
        Blockade,

        /// <summary>The tree itself, which gardeners tend.</summary>
        Garden,

        /// <summary>The weed beside the tree.</summary>
        Weed,
    }

    public Wall JobWall { get => Held<Wall>(Claim.WallBuild); private set => Hold(Claim.WallBuild, value); }
    public Wall JobRepair { get => Held<Wall>(Claim.WallRepair); private set => Hold(Claim.WallRepair, value); }
    public Rock JobRock { get => Held<Rock>(Claim.Rock); private set => Hold(Claim.Rock, value); }
    public OreNode JobOre { get => Held<OreNode>(Claim.Ore); private set => Hold(Claim.Ore, value); }
    public IronPile JobPile { get => Held<IronPile>(Claim.Pile); private set => Hold(Claim.Pile, value); }
    public Turret JobHeap { get => Held<Turret>(Claim.Heap); private set => Hold(Claim.Heap, value); }
    public TurretOrb JobOrbDig { get => Held<TurretOrb>(Claim.OrbDig); private set => Hold(Claim.OrbDig, value); }
    public TurretOrb JobOrbFix { get => Held<TurretOrb>(Claim.OrbFix); private set => Hold(Claim.OrbFix, value); }
    public TurretLab JobLab { get => Held<TurretLab>(Claim.Lab); private set => Hold(Claim.Lab, value); }
    public Decay JobRuin { get => Held<Decay>(Claim.Ruin); private set => Hold(Claim.Ruin, value); }
    public FactoryCall JobCall { get => Held<FactoryCall>(Claim.Call); private set => Hold(Claim.Call, value); }
    TitanWreckPart haul { get => Held<TitanWreckPart>(Claim.Haul); set => Hold(Claim.Haul, value); }
    TreeCore domeBuild { get => Held<TreeCore>(Claim.Dome); set => Hold(Claim.Dome, value); }
    TreeCore liftHeld { get => Held<TreeCore>(Claim.Lift); set => Hold(Claim.Lift, value); }
    Plinth jobPlinth { get => Held<Plinth>(Claim.Plinth); set => Hold(Claim.Plinth, value); }
    Blockade jobBlockade { get => Held<Blockade>(Claim.Blockade); set => Hold(Claim.Blockade, value); }
    TreeCore gardenDuty { get => Held<TreeCore>(Claim.Garden); set => Hold(Claim.Garden, value); }
    Weed weedDuty { get => Held<Weed>(Claim.Weed); set => Hold(Claim.Weed, value); }

    // Work that has room for everybody, so that it isn't on the board.

    /// <summary>The tree whose dome has cracks that the robot mends.</summary>
    TreeCore jobDome;

    /// <summary>The tree whose broken dome has left shards that the robot sweeps up.</summary>
    TreeCore jobSweep;
    TitanField jobTitan;

    /// <summary>Number of the robot's seat, from 0: at a wall, at a deposit, at the dome and at the plinth.</summary>
    int jobSlot, mineSlot, domeBuildSlot, plinthSlot;

    /// <summary>True once the robot has reached its task and begun.</summary>
    bool siteStarted;

    static readonly Claim[] CLAIMS = Enum.GetValues<Claim>();

    /// <summary>The thing that the robot works on, for each kind of claim; null for none.</summary>
    readonly object[] held = new object[CLAIMS.Length];

    T Held<T>(Claim kind) where T : class => (T)held[(int)kind];

    /// <summary>Puts a thing in place of the one that the robot works on, and tells the WorkBoard; null gives the claim up.</summary>
    void Hold(Claim kind, object thing)
    {
        ref object now = ref held[(int)kind];
        if (ReferenceEquals(now, thing)) return;
        WorkBoard.Move(kind, now, thing, this);
        now = thing;
    }

    /// <summary>Returns the number of the robot's seat at a thing; 0 for work without such numbers, −1 if it doesn't work on it.</summary>
    public int SeatOf(Claim kind, object thing)
    {
        if (thing == null || !ReferenceEquals(held[(int)kind], thing)) return -1;
        return kind switch
        {
            Claim.WallBuild => jobSlot,
            Claim.Rock or Claim.Ore or Claim.Pile => mineSlot,
            Claim.Dome => domeBuildSlot,
            Claim.Plinth => plinthSlot,
            _ => 0,
        };
    }

    /// <summary>Gives up one claim.</summary>
    public void Drop(Claim kind)
    {
        switch (kind)
        {
            case Claim.Haul: DropHaul(); break;
            case Claim.Blockade: DropBlockade(); break;
            case Claim.Lift: LeaveTree(); return;
            default: Hold(kind, null); break;
        }
        siteStarted = false;
    }
}
