using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Robots whose body shows a tape: "_idle" at rest, "_turn" on the way round, "_work" at work.</summary>
static class RobotScenes
{
    /// <summary>The body of the first robot that shows such a tape; null if none does.</summary>
    public static SceneObject Body(World w, string tape) => w.Robots.Select(robot => robot.Object.Find("body"))
        .FirstOrDefault(body => body.Get<SpriteRenderer>().Sprite.Name.Contains(tape));

    public static void PayWalls(World w)
    {
        foreach (var wall in w.Walls.Where(wall => wall.Slot == 0)) wall.Charge(99);
    }
}
