namespace Tarnwel;

/// <summary>
/// Robots that a launch key brings: a few about the hero, a whole people around the tree, gardeners for a weed, two that beam.
/// </summary>
sealed class CrewShow(World w)
{
    /// <summary>Maximum pixels from the hero to his crew, and from the tree to its people.</summary>
    const float SPREAD = 150, GATHER_DEMO_SPREAD = 3600;

    /// <summary>Walls that are ordered for the builders.</summary>
    const int GATHER_WALLS = 3;

    static readonly Robot.Role[] CREW = [Robot.Role.Miner, Robot.Role.Builder, Robot.Role.Repairman];
    static readonly Robot.Role[] GARDENERS = [Robot.Role.Planter, Robot.Role.Waterer, Robot.Role.Harvester];

    static readonly (Robot.Role Role, int Count)[] PEOPLE =
    [
        (Robot.Role.Gunner,    6),
        (Robot.Role.Builder,   6),
        (Robot.Role.Miner,     6),
        (Robot.Role.Repairman, 4),
        (Robot.Role.Citizen,   5),
    ];

    public void ShowCrews()
    {
        if (w.crewDemo) CrewSetup();
        if (w.gatherDemo) GatherSetup();
    }

    void CrewSetup()
    {
        float Near() => w.hero.X + Dice.Range(-SPREAD, SPREAD);
        foreach (var role in CREW)
        {
            w.SpawnWorker(side: -1, Near(), role);
            w.SpawnWorker(side: 1, Near(), role);
        }
        for (int i = 0; i < GARDENERS.Length; i++) w.SpawnGardener(GARDENERS[i], side: 1, Near(), chassis: i);
    }

    /// <summary>Puts gardeners at their dome, a fresh weed by the plinth, and the hero beside it.</summary>
    public void WeedSetup()
    {
        const float FROM_DOME = 40, FROM_WEED = 140;
        float home = w.GardenDome?.X ?? w.Hq.Alive()?.X ?? 0;
        for (int i = 0; i < GARDENERS.Length; i++)
            w.SpawnGardener(GARDENERS[i], World.SideOf(home), home + Dice.Range(-FROM_DOME, FROM_DOME), chassis: i);
        w.worldTree.WeedNow();
        if (w.worldTree.Weed.Alive() is not { } weed) return;
        w.hero.Facing = Maths.Side(weed.X - home);
        w.PutHero(weed.X - FROM_WEED * w.hero.Facing);
    }

    /// <summary>Spreads robots over the map, with work to do, before they are called to the tree.</summary>
    void GatherSetup()
    {
        int ordered = 0;
        foreach (var wall in w.Walls)
            if (ordered < GATHER_WALLS && wall.Order()) ordered++;
        foreach (var ore in w.OreNodes)
        {
            ore.PlantBeacon();
            ore.ForceOrder();
        }
        foreach (var rock in w.Rocks)
        {
            rock.PlantBeacon();
            rock.ForceOrder();
        }
        var tree = w.Tree.Alive();
        float Somewhere() => w.ClampToStage((tree?.X ?? 0) + Dice.Range(-GATHER_DEMO_SPREAD, GATHER_DEMO_SPREAD));
        foreach (var (role, count) in PEOPLE)
            for (int i = 0; i < count; i++)
            {
                float x = Somewhere();
                w.SpawnFor(role, World.SideOf(x), x);
            }
        for (int i = 0; i < GARDENERS.Length; i++)
        {
            float x = Somewhere();
            w.SpawnGardener(GARDENERS[i], World.SideOf(x), x, chassis: i);
        }
        if (tree != null) w.PutHero(tree.X - 320);
    }

    public void BeamSetup()
    {
        w.SpawnWorker(side: 1, w.hero.X - 40, Robot.Role.Builder).ShowBeam(new(4, 135));
        w.SpawnWorker(side: 1, w.hero.X + 70, Robot.Role.Builder).ShowBeam(new(-4, 135));
    }
}
