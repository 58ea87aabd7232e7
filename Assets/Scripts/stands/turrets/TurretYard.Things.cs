namespace Tarnwel;

// What stands in the yard, and where.
public sealed partial class TurretYard
{
    /// <summary>
    /// X of what is in the yard, except the heap (HEAP_X), and of where the hero starts: HERO_BY_ORB with the launch key
    /// --orbtrace, else HERO_START.
    /// </summary>
    const float LAB_X = 330, LAB2_X = 620, ORB_X = -400, BELT_X = -600, WALL_NEAR_X = 60, WALL_X = 980;
    const float BUILDER_X = 840, REPAIRMAN_X = 210, FOE_X = 1200;
    const float HERO_START = -170, HERO_BY_ORB = -330;

    /// <summary>Pixels left of the heap at which the miner starts.</summary>
    const float MINER_BEFORE_HEAP = 120;

    /// <summary>Pixels left of the heap at which a chunk of iron falls, and the height from which it falls.</summary>
    const float IRON_BEFORE_HEAP = 160, IRON_Y = 20;

    /// <summary>X of two turrets off to the side: one gets the part from DEMO_PART_X, one begs for iron beside the hero.</summary>
    const float DEMO_X = -1100, DEMO_PART_X = -990, BEG_X = -1500, BEG_HERO_X = -1420;

    /// <summary>Seconds of work that finish anything.</summary>
    const float LONG_ENOUGH = 999;

    /// <summary>turret: the yard's own. demo, beg: the turrets at DEMO_X and BEG_X; null until they are asked for.</summary>
    Turret turret, demo, beg;
    TurretPart demoPart;
    TurretLab lab, lab2;
    TurretOrb orb;

    /// <summary>
    /// True while no iron falls by itself when a turret begs: from ClearIron, or from the load of a yard with a begging turret, until
    /// DropShard or a restart.
    /// </summary>
    bool noIron;

    /// <summary>X of the turret, and of the heap in which it lies buried at first.</summary>
    public static float HEAP_X => WALL_NEAR_X + GameConfig.I.turret.wallAhead;

    void Build()
    {
        turret = PutTurret(HEAP_X);
        lab = PutLab(LAB_X, kind: 1);
        lab2 = PutLab(LAB2_X, kind: 2);
        orb = w.MakeOrb(ORB_X, turret);
        var belt = w.New<Conveyor>(static belt => belt.Init(BELT_X, SandboxKit.BELT_BAND));
        w.Drone = w.New<Drone>(drone => drone.Init(belt));
        if (World.OrbTrace) orb.DebugDug();
        if (World.PartTrace) ShowPartDrop();
        PutWall(WALL_NEAR_X).Put(level: 1);
        PutWall(WALL_X);
        AddWorker(Robot.Role.Builder, BUILDER_X);
        AddWorker(Robot.Role.Miner, HEAP_X - MINER_BEFORE_HEAP);
        AddWorker(Robot.Role.Repairman, REPAIRMAN_X);
        AddHero();
    }

    void Forget()
    {
        (turret, demo, beg, demoPart, lab, lab2, orb) = (null, null, null, null, null, null, null);
        noIron = false;
    }

    Turret PutTurret(float x)
    {
        var made = w.New<Turret>(turret => turret.Init(x, side: 1));
        w.Turrets.Add(made);
        return made;
    }

    TurretLab PutLab(float x, int kind)
    {
        var made = w.New<TurretLab>(lab => lab.Init(x, kind, turret));
        w.Labs.Add(made);
        return made;
    }

    Wall PutWall(float x)
    {
        var wall = w.New<Wall>(wall => wall.Init(side: 1, slot: 0, x));
        w.Walls.Add(wall);
        return wall;
    }

    Wall WallAt(float x) => w.Walls.Find(wall => Maths.Near(wall.X, x));
    Turret TurretAt(float x) => w.Turrets.Find(turret => Maths.Near(turret.X, x));

    /// <param name="x">NaN for the next free place in the row.</param>
    public void AddWorker(Robot.Role role, float x = float.NaN)
    {
        const float FIRST = -130, APART = 26;
        if (!IsOpen) return;
        if (float.IsNaN(x)) x = FIRST + APART * w.Robots.Count;
        w.SpawnFor(role, side: 1, x);
    }

    public void WipeRobots()
    {
        if (!IsOpen) return;
        foreach (var robot in w.Robots) robot.Object.Discard();
        w.Robots.Clear();
    }

    /// <summary>Drops a chunk of iron beside the turret's heap.</summary>
    public void DropShard()
    {
        if (!IsOpen) return;
        noIron = false;
        w.New<OreShard>(static shard => shard.Init(new(HEAP_X - IRON_BEFORE_HEAP, IRON_Y), default));
    }

    /// <summary>Takes all iron away, except chunks that somebody is already coming for.</summary>
    public void ClearIron()
    {
        if (!IsOpen) return;
        foreach (var shard in OreShard.All)
            if (shard.Lives() && shard.Object.Parent == root && !shard.Reserved) shard.Object.Discard();
        noIron = true;
    }

    static bool ShardHere => OreShard.All.Exists(static shard => shard.Lives() && Inside(shard.HaulX));

    /// <summary>Digs the turret's heap up at once.</summary>
    public void DigHeap() => Do(() => turret.Dig(LONG_ENOUGH));
    public void BuildMast() => Do(turret.DebugBuildMast);

    /// <summary>Removes the rubble from both labs at once.</summary>
    public void ClearLabs() => Do(() =>
    {
        lab.DebugClear();
        lab2.DebugClear();
    });

    /// <summary>Finishes the turret with its orb, and the nearer wall, at once.</summary>
    public void ArmTurret() => Do(() =>
    {
        turret.DebugArm();
        WallAt(WALL_NEAR_X)?.Put(Wall.TIERS);
    });

    /// <summary>Does something in the yard, if it is open and has its turret.</summary>
    void Do(Action act)
    {
        if (!IsOpen || !turret.Lives()) return;
        act();
    }

    /// <summary>Fires one bolt to the right, at nobody.</summary>
    public void Fire()
    {
        if (IsOpen && turret.Lives()) turret.DebugFire();
    }

    /// <summary>Raises the right wall by a level.</summary>
    public void RaiseWall()
    {
        if (!IsOpen || WallAt(WALL_X) is not { Level: < Wall.TIERS } wall) return;
        wall.Put(wall.Level + 1);
    }

    /// <summary>Shows, off to the side, how the drone brings a turret the part that its printer lacks.</summary>
    public void ShowPartDrop()
    {
        if (!IsOpen) return;
        Remove(ref demo);
        if (demoPart.Lives()) demoPart.Object.Discard();
        demo = PutTurret(DEMO_X);
        demo.Dig(LONG_ENOUGH);
        demoPart = w.New<TurretPart>(part => part.Init(DEMO_PART_X, demo));
    }

    /// <summary>Shows, off to the side, a turret that has been paid but has no iron to print from.</summary>
    public void ShowBegging()
    {
        if (!IsOpen) return;
        Remove(ref beg);
        beg = PutTurret(BEG_X);
        beg.Dig(LONG_ENOUGH);
        beg.Unseal();
        beg.DebugPayTier();
        ClearIron();
        MoveHero(BEG_HERO_X);
    }

    void Remove(ref Turret old)
    {
        w.Turrets.Remove(old);
        if (old.Lives()) old.Object.Discard();
        old = null;
    }

    public void AddBeast() => Release<Boogie>();
    public void AddFlyer() => Release<Glider>();

    /// <summary>Lets a creature come up beyond the right wall.</summary>
    void Release<T>() where T : Enemy, new()
    {
        if (!IsOpen) return;
        var enemy = w.New<T>(enemy => enemy.Init(side: 1));
        enemy.X = FOE_X;
        w.Enemies.Add(enemy);
        enemy.Emerge(dir: 0);
    }
}
