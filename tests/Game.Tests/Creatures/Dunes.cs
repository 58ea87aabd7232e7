using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>A desert without raids, for the creatures that fight on, in and over its sand.</summary>
static class Dunes
{
    public static Party Open(params string[] keys)
    {
        var party = new Party(["--seed=5", "--biome=desert", "--peace", .. keys]);
        party.Frames(3);
        return party;
    }

    /// <summary>Lets a creature out at a place.</summary>
    /// <param name="parts">The creature's body, as Enemy.PartsKey tells it; "" for one as the game makes it.</param>
    public static T LetOut<T>(World w, RaidKind kind, float x, string parts = "") where T : Enemy
    {
        var enemy = (T)kind.Make();
        enemy.ForceParts(parts);
        w.Hatch(enemy, Maths.Side(x)).X = x;
        return enemy;
    }

    /// <summary>A robot that stays where it is, because it counts as held by a creature.</summary>
    public static Robot Bait(World w, float x, float hp)
    {
        var head = RobotParts.WorkerHead;
        var robot = w.SpawnUnit(Maths.Side(x), x, head, RobotParts.BodyFor(Robot.Role.Citizen), head.Chassis[0]);
        (robot.X, robot.Grabbed, robot.Hp) = (x, true, hp);
        return robot;
    }

    /// <summary>Builds the second wall of a side.</summary>
    public static Wall BuildWall(World w, int side)
    {
        var wall = w.Walls.Find(wall => wall.Side == side && wall.Slot == 1);
        wall.Restore(new() { level = 1, hp = 10 });
        return wall;
    }
}
