namespace Tarnwel;

/// <summary>Robots that a launch key brings: a few about the hero, a whole people around the tree, two that beam.</summary>
public partial class World
{
    const float CREW_SPREAD = 150, GATHER_DEMO_SPREAD = 3600;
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

    void ShowCrews()
    {
        if (crewDemo) CrewSetup();
        if (gatherDemo) GatherSetup();
    }

    void CrewSetup()
    {
        float Near() => hero.X + Dice.Range(-CREW_SPREAD, CREW_SPREAD);
        foreach (var role in CREW)
        {
            SpawnWorker(-1, Near(), role);
            SpawnWorker(1, Near(), role);
        }
        for (int i = 0; i < GARDENERS.Length; i++) SpawnGardener(GARDENERS[i], 1, Near(), chassis: i);
    }

    /// <summary>Puts gardeners at their dome, a fresh weed by the plinth, and the hero beside it.</summary>
    void WeedSetup()
    {
        const float SPREAD = 40, BESIDE = 140;
        float home = GardenDome?.X ?? Hq.Alive()?.X ?? 0;
        for (int i = 0; i < GARDENERS.Length; i++) SpawnGardener(GARDENERS[i], SideOf(home), home + Dice.Range(-SPREAD, SPREAD), i);
        worldTree.WeedNow();
        if (worldTree.Weed.Alive() is not { } weed) return;
        hero.Facing = Maths.Side(weed.X - home);
        PutHero(weed.X - BESIDE * hero.Facing);
    }

    void GatherSetup()
    {
        int ordered = 0;
        foreach (var wall in Walls)
            if (ordered < GATHER_WALLS && wall.Order()) ordered++;
        foreach (var ore in OreNodes)
        {
            ore.PlantBeacon();
            ore.ForceOrder();
        }
        foreach (var rock in Rocks)
        {
            rock.PlantBeacon();
            rock.ForceOrder();
        }
        var tree = Tree.Alive();
        float Somewhere() => ClampToStage((tree?.X ?? 0) + Dice.Range(-GATHER_DEMO_SPREAD, GATHER_DEMO_SPREAD));
        foreach (var (role, count) in PEOPLE)
            for (int i = 0; i < count; i++)
            {
                float x = Somewhere();
                SpawnFor(role, SideOf(x), x);
            }
        for (int i = 0; i < GARDENERS.Length; i++)
        {
            float x = Somewhere();
            SpawnGardener(GARDENERS[i], SideOf(x), x, i);
        }
        if (tree != null) PutHero(tree.X - 320);
    }

    void BeamSetup()
    {
        SpawnWorker(1, hero.X - 40, Robot.Role.Builder).ShowBeam(new(0, 170));
        SpawnWorker(1, hero.X + 70, Robot.Role.Builder).ShowBeam(new(-88, 150));
    }

    Robot SpawnWorker(int side, float x, Robot.Role role) =>
        SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis);

    internal void PutHero(float x)
    {
        hero.X = x;
        SnapCamera(x, false);
    }
}
