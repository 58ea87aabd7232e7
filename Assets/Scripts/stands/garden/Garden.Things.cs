namespace Tarnwel;

// What comes onto the stand, and where.
public sealed partial class Garden
{
    /// <summary>Where the search for a free place begins, and where the hero stands.</summary>
    const float FIRST_X = -170, HERO_X = -250;

    /// <summary>Pixels: half the ground that a tree, a deposit, a crystal and a wall take.</summary>
    const float TREE_HALF = 100, ORE_HALF = 21, ROCK_HALF = 25, WALL_HALF = Wall.HALF_W;

    /// <summary>X of the first robot, and pixels from one to the next.</summary>
    const float ROBOT_X = -210, ROBOT_STEP = 26;

    /// <summary>
    /// Finds the first free place to the right of where the search begins, or else to its left; returns false if there is none.
    /// </summary>
    bool NextX(float half, out float x)
    {
        const float STEP = 5;
        for (x = FIRST_X; x <= HALF - half; x += STEP)
            if (w.GroundFree(x, gap: 0, half)) return true;
        for (x = FIRST_X - STEP; x >= half - HALF; x -= STEP)
            if (w.GroundFree(x, gap: 0, half)) return true;
        x = 0;
        return false;
    }

    public void AddTree()
    {
        if (!IsOpen || Tree != null || !NextX(TREE_HALF, out float x)) return;
        Tree = w.New<TreeCore>(tree => tree.Init(x));
    }

    /// <summary>Adds a tree with its whole crew.</summary>
    /// <param name="solo">Whether there is one builder instead of two.</param>
    public void TreeDemo(bool solo)
    {
        AddTree();
        AddWorker(Robot.Role.Repairman);
        AddWorker(Robot.Role.Builder);
        if (!solo) AddWorker(Robot.Role.Builder);
        AddGardener(Robot.Role.Planter, chassis: 0);
        AddGardener(Robot.Role.Waterer, chassis: 1);
        AddGardener(Robot.Role.Harvester, chassis: 2);
        PayTree();
    }

    public void AddWorker(Robot.Role role)
    {
        if (!IsOpen) return;
        w.SpawnFor(role, side: 1, NextRobotX);
    }

    /// <param name="chassis">Index of the gardener's chassis; any number above the last one gives the last one.</param>
    public void AddGardener(Robot.Role role, int chassis)
    {
        if (!IsOpen) return;
        w.SpawnGardener(role, side: 1, NextRobotX, chassis);
    }

    float NextRobotX => ROBOT_X + ROBOT_STEP * roster.Robots.Count;

    public void AddGrapple() => AddFoe(BeastParts.Grapple);
    public void AddBoogie() => AddFoe(AlienParts.Boogie);

    /// <summary>Lets a creature rise at one of the two lairs.</summary>
    void AddFoe(RaidKind kind)
    {
        if (!IsOpen) return;
        int side = SharedRandom.Side;
        var foe = w.Hatch(kind.Make(), side);
        foe.X = w.LairX(side);
        foe.Emerge(dir: 0);
    }

    public void AddOre() => AddAt(ORE_HALF, x => w.MakeOreNode(x, variant: 0));

    /// <summary>Adds a vein of crystal, which the code calls a rock.</summary>
    public void AddRock() => AddAt(ROCK_HALF, x => w.MakeRock(x));

    public void AddWall() => AddAt(WALL_HALF, x =>
    {
        var wall = w.New<Wall>(wall => wall.Init(side: 1, slot: 0, x));
        roster.Walls.Add(wall);
        wall.Order();
    });

    void AddAt(float half, Action<float> add)
    {
        if (!IsOpen || !NextX(half, out float x)) return;
        add(x);
    }

    /// <summary>Brings the hero onto the stand, repaired and fully charged; NaN puts him at his usual place.</summary>
    public void AddHero(float x = float.NaN)
    {
        if (!IsOpen || !w.hero.Lives()) return;
        w.hero.Restore();
        w.BringHero(float.IsNaN(x) ? HERO_X : x);
    }
}
