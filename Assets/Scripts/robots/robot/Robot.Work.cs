namespace Tarnwel;

// What kinds of task there are, and which of them a robot has.
public partial class Robot
{
    /// <summary>The kinds of task that the dispatcher offers.</summary>
    public enum Work
    {
        None,
        Build,      // Build a wall.
        Dome,       // Build the glass dome over the tree.
        Haul,       // Drag a piece of the wrecked titan into its shaft.
        Call,       // Come to a building that calls.
        Ore,        // Dig open a deposit of iron ore.
        Rock,       // Dig the rock off a vein of crystal.
        Pile,       // Shoot down a heap of rubble with iron in it.
        Repair,     // Repair a wall.
        DomeCrack,  // Mend the dome's cracks.
        Titan,      // Repair the titan.
        Sweep,      // Sweep up the dome's shards.
        Plinth,     // Repair the machine that the tree stands on.
        OrbFix,     // Repair a turret's orb.
        Lab,        // Clear the rubble off a laboratory.
        Heap,       // Dig the sand off a turret's printer.
        OrbDig,     // Dig the sand off a turret's orb.
        Ruin,       // Weld up a ruined building.
        Blockade,   // Melt the pile that closes a side of the training pen.
        Garden,     // Tend the tree.
        Weed,       // Water the weed beside the tree.
    }

    /// <summary>Tasks in the order of their rank: if a robot has several, the first of these counts.</summary>
    static readonly Work[] BY_RANK =
    [
        Work.Call, Work.Build, Work.Dome, Work.Haul, Work.Ore, Work.Rock, Work.Pile, Work.Repair, Work.DomeCrack, Work.Titan,
        Work.Sweep, Work.Plinth, Work.OrbFix, Work.Lab, Work.Heap, Work.OrbDig, Work.Ruin, Work.Blockade, Work.Garden, Work.Weed,
    ];

    /// <summary>
    /// Gets the kind of claim that a task needs; returns false for tasks with room for everybody, which need none.
    /// </summary>
    static bool Board(Work kind, out Claim claim)
    {
        Claim? found = kind switch
        {
            Work.Build => Claim.WallBuild,
            Work.Dome => Claim.Dome,
            Work.Haul => Claim.Haul,
            Work.Call => Claim.Call,
            Work.Ore => Claim.Ore,
            Work.Rock => Claim.Rock,
            Work.Pile => Claim.Pile,
            Work.Repair => Claim.WallRepair,
            Work.Plinth => Claim.Plinth,
            Work.OrbFix => Claim.OrbFix,
            Work.Lab => Claim.Lab,
            Work.Heap => Claim.Heap,
            Work.OrbDig => Claim.OrbDig,
            Work.Ruin => Claim.Ruin,
            Work.Blockade => Claim.Blockade,
            Work.Garden => Claim.Garden,
            Work.Weed => Claim.Weed,
            _ => null,
        };
        claim = found ?? default;
        return found != null;
    }

    /// <summary>Returns the thing that the robot works on in a kind of task, or null.</summary>
    object ThingOf(Work kind) => kind switch
    {
        Work.DomeCrack => jobDome,
        Work.Titan => jobTitan,
        Work.Sweep => jobSweep,
        _ => Board(kind, out var claim) ? held[(int)claim] : null,
    };

    /// <summary>Gets the robot's task that ranks first.</summary>
    void CurrentWork(out Work kind, out object thing)
    {
        foreach (var work in BY_RANK)
        {
            thing = ThingOf(kind = work);
            if (thing.Lives()) return;
        }
        (kind, thing) = (Work.None, null);
    }

    int WorkCount()
    {
        int n = 0;
        foreach (var work in BY_RANK)
            if (ThingOf(work).Lives()) n++;
        return n;
    }

    bool HoldsJob
    {
        get
        {
            CurrentWork(out var kind, out _);
            return kind != Work.None || liftHeld.Lives() || visit != Visit.None;
        }
    }

    /// <summary>Makes the robot give up all its tasks and leave the tree. why: reason for the log.</summary>
    public void DropJobs(string why)
    {
        if (!dying && GameTrace.On && HoldsJob) GameTrace.Ev("дело", $"{TraceState} — бросил дела: {why}");
        YieldEnRoute();
        LeaveTree();
    }

    /// <summary>Lets go of every task. A gardener stays in the tree, and keeps the lift to it.</summary>
    void YieldEnRoute()
    {
        siteStarted = false;
        DropHaul();
        DropBlockade();
        foreach (var claim in CLAIMS)
            if (claim != Claim.Lift) Hold(claim, null);
        jobDome = jobSweep = null;
        jobTitan = null;
        (sweepSlot, sweepBegun) = (-1, false);
    }
}
