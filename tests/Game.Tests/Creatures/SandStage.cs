using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>A desert without raids, for what fights with sand.</summary>
static class SandStage
{
    public static Party Open(params string[] keys)
    {
        var party = new Party(["--seed=5", "--biome=desert", "--peace", .. keys]);
        party.Frames(3);
        return party;
    }

    public static T Out<T>(World w, RaidKind kind, float x) where T : Enemy
    {
        var enemy = (T)w.Hatch(kind.Make(), Maths.Side(x), 1);
        enemy.X = x;
        return enemy;
    }

    /// <summary>A robot that stays where it is.</summary>
    public static Robot Bait(World w, float x, float hp)
    {
        var head = RobotParts.WorkerHead;
        var robot = w.SpawnUnit(Maths.Side(x), x, head, RobotParts.BodyFor(Robot.Role.Citizen), head.Chassis[0]);
        (robot.X, robot.Grabbed, robot.Hp) = (x, true, hp);
        return robot;
    }

    /// <summary>Builds the second wall of a side.</summary>
    public static Wall Wall(World w, int side)
    {
        var wall = w.Walls.Find(wall => wall.Side == side && wall.Slot == 1);
        wall.Restore(new() { level = 1, hp = 10 });
        return wall;
    }
}
