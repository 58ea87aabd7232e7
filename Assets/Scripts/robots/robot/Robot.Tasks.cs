namespace Tarnwel;

// What there is to do for each craft.
public partial class Robot
{
    /// <summary>Pixels by which a piece of the titan counts as longer at each end when robots' ways to it are compared.</summary>
    const float HAUL_REACH = 14;

    /// <summary>Number of builders for a wall, and of miners for a deposit.</summary>
    public const int WALL_CREW_SIZE = 2, DIG_CREW_SIZE = 2;

    /// <summary>Lists in "tasks" all that robots of this role could do now.</summary>
    static void GatherTasks(World w, Role craft)
    {
        tasks.Clear();
        foreach (var call in FactoryCall.All)
            if (call.Role == craft && call.Live) Add(Work.Call, call, seats: 1, call.X);
        switch (craft)
        {
            case Role.Builder: BuilderTasks(w); break;
            case Role.Miner: MinerTasks(w); break;
            case Role.Repairman: RepairTasks(w); break;
            default: GardenTasks(w, craft); break;
        }
    }

    static void BuilderTasks(World w)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Pending)
                Add(Work.Build, wall, WALL_CREW_SIZE, wall.X - WORK_STAND, wall.X + WORK_STAND, idle: false);
        if (w.Tree.Alive() is { NeedsDome: true } tree)
            Add(Work.Dome, tree, TreeCore.MAX_DOMERS, tree.DomeWorkX(0), tree.DomeWorkX(TreeCore.MAX_DOMERS - 1), idle: false);
        if (TitanShaft.I.Alive() is { State: TitanShaft.Stage.Collect })
            foreach (var part in TitanWreckPart.All)
                if (part.Lives() && part.Ordered && !part.Falling)
                    Add(Work.Haul, part, seats: 1, part.X - part.Half - HAUL_REACH, part.X + part.Half + HAUL_REACH, idle: false);
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && Blockade.Behind(wall).Alive() is { Falling: false, Gone: false } pile)
                Add(Work.Blockade, pile, seats: 1, wall.X - WORK_STAND * wall.Side);
    }

    static void MinerTasks(World w)
    {
        foreach (var ore in w.OreNodes)
            if (WantsDig(ore)) Add(Work.Ore, ore, DIG_CREW_SIZE, ore.X);
        foreach (var rock in w.Rocks)
            if (WantsDig(rock)) Add(Work.Rock, rock, DIG_CREW_SIZE, rock.X);
        foreach (var pile in IronPile.All)
            if (WantsDig(pile)) Add(Work.Pile, pile, DIG_CREW_SIZE, pile.X);
    }

    static void RepairTasks(World w)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Damaged) Add(Work.Repair, wall, seats: 1, wall.X);
        var tree = w.Tree.Alive();
        if (tree is { DomeCracked: true }) Add(Work.DomeCrack, tree, ANY, tree.X);
        if (TitanField.I.Alive() is { NeedsMend: true } titan) Add(Work.Titan, titan, ANY, titan.X);
        if (tree is { NeedsSweep: true }) Add(Work.Sweep, tree, ANY, tree.X);
        if (w.Plinth.Alive() is { NeedsFix: true } plinth) Add(Work.Plinth, plinth, Plinth.MAX_FIXERS, plinth.X);
        foreach (var orb in w.Orbs)
            if (orb.Lives() && orb.NeedsFix) Add(Work.OrbFix, orb, seats: 1, orb.X);
        foreach (var lab in w.Labs)
            if (lab.Lives() && lab.NeedsClear) Add(Work.Lab, lab, seats: 1, lab.X);
        foreach (var turret in w.Turrets)
            if (turret.Lives() && turret.NeedsDig) Add(Work.Heap, turret, seats: 1, turret.X);
        foreach (var orb in w.Orbs)
            if (orb.Lives() && orb.NeedsDig) Add(Work.OrbDig, orb, seats: 1, orb.X);
        if (!RuinsHere(w)) return;
        foreach (var ruin in w.Decays)
            if (ruin is { Whole: false }) Add(Work.Ruin, ruin, seats: 1, ruin.X, ruin.X, idle: true);
    }

    static void GardenTasks(World w, Role craft)
    {
        if (w.Tree.Alive() is not { } tree) return;
        if (craft == Role.Waterer && tree.WeedAlive) Add(Work.Weed, tree.Weed, seats: 1, tree.Weed.X);
        else if (GardenWanted(tree, craft)) Add(Work.Garden, tree, seats: 1, tree.LiftX);
    }

    /// <param name="seats">Number of robots that can work on it at a time.</param>
    /// <param name="lo">Left end of the stretch in which the work is done; hi is the right one.</param>
    /// <param name="idle">Whether the task is only for robots that have nothing else to do.</param>
    static void Add(Work kind, object thing, int seats, float lo, float hi, bool idle) =>
        tasks.Add(new(kind, thing, seats, lo, hi, idle));

    static void Add(Work kind, object thing, int seats, float at) => Add(kind, thing, seats, at, at, idle: false);

    /// <summary>Whether miners are to dig this deposit.</summary>
    public static bool WantsDig(OreNode find) => find.Lives() && find.Ordered && find.State == OreNode.Phase.Raw;
    public static bool WantsDig(Rock find) => find.Lives() && find.Ordered && find.Diggable;
    public static bool WantsDig(IronPile find) => find.Lives() && find.Object.ActiveInTree && find.Ordered && find.Diggable;

    /// <summary>Whether ruined buildings are repaired; not on test stands.</summary>
    static bool RuinsHere(World w) => !World.IsSandbox && !w.PolygonOpen && !w.GardenOpen && !w.TurretYardOpen;

    /// <summary>Whether the tree needs a gardener of this role, or has one at work.</summary>
    static bool GardenWanted(TreeCore tree, Role job) => tree.Needs(job) || GardenAtWork(tree, job);

    static bool GardenAtWork(TreeCore tree, Role job) => tree.Caring(job) || tree.At == job switch
    {
        Role.Planter => TreeCore.Stage.Planting,
        Role.Waterer => TreeCore.Stage.Watering,
        Role.Harvester => TreeCore.Stage.Harvesting,
        _ => (TreeCore.Stage)(-1), // The tree never is at this stage.
    };
}
