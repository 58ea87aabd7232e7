namespace Tarnwel;

// Puts the things of the catalogue on the stage. The base, its station, the factory and the drone count as the world's own ones
// until the stand is cleared.
public static partial class SandboxKit
{
    /// <summary>Pixels to the left of a drone at which it gets a belt if there is no factory.</summary>
    const float BELT_AHEAD = 120;

    /// <summary>The lowest of the belt's sorting orders.</summary>
    public const int BELT_BAND = 1600;

    /// <summary>Pixels above the ground from which a piece of iron falls.</summary>
    const float SHARD_Y = 20;

    /// <summary>Pixels to the right of an orb or a laboratory at which a turret is made for it.</summary>
    const float TURRET_BESIDE = 200;

    static void PutWall(float x) => W.Walls.Add(W.New<Wall>(wall => wall.Init(Maths.Side(x), slot: 0, x)));
    static void PutAnnex(float x) => W.MakeAnnex(x, GameConfig.I.resources.refitCost, hostEdge: x - Annex.FEED_HOST);
    static void PutStation(float x) => W.Station = W.New<ChargeStation>(station => station.Init(x));
    static void PutHq(float x) => W.Hq = W.New<Hq>(hq => hq.Init(x));
    static void PutCave(float x) => W.New<Cave>(cave => cave.Init(x));

    static void PutFactory(float x)
    {
        W.Factory = W.New<Factory>(factory => factory.Init(x));
        W.GiveAnnex(W.Factory);
        W.GiveBelt(W.Factory);
    }

    static void PutTree(float x)
    {
        var tree = W.New<TreeCore>(tree => tree.Init(x));
        if (W.GardenOpen) W.Garden.Tree = tree;
        else if (W.Sandbox.Lives()) W.Sandbox.Tree = tree;
    }

    static void PutDrone(float x)
    {
        var belt = W.StandOne<Factory>()?.Belt.Alive() ?? W.New<Conveyor>(belt => belt.Init(x - BELT_AHEAD, BELT_BAND));
        W.Drone = W.New<Drone>(drone => drone.Init(belt));
    }

    static void PutLab(float x)
    {
        // The kind is one of two looks: in the game the first stands to the left of the base, the second to the right.
        var owner = Nearest(x);
        W.Labs.Add(W.New<TurretLab>(lab => lab.Init(x, kind: x > owner.X ? 2 : 1, owner)));
    }

    static Turret MakeTurret(float x)
    {
        var turret = W.New<Turret>(turret => turret.Init(x, Maths.Side(x)));
        W.Turrets.Add(turret);
        foreach (var lab in W.Labs)
            if (!lab.Owner.Lives()) lab.Serve(turret);
        return turret;
    }

    /// <summary>Returns the nearest turret, or makes one if there is none.</summary>
    static Turret Nearest(float x) => W.NearTurret(x) ?? MakeTurret(x + TURRET_BESIDE);
}
