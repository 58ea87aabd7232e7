using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Robots whose body shows a tape: "_idle" at rest, "_turn" on the way round, "_work" at work.</summary>
static class RobotScenes
{
    /// <summary>The body of the first robot that shows such a tape; null if none does.</summary>
    public static SceneObject Body(World w, string tape) => w.Robots.Select(robot => robot.Object.Find("body"))
        .FirstOrDefault(body => body.Get<SpriteRenderer>().Sprite.Name.Contains(tape));

    /// <summary>
    /// Once a robot shows such a tape, stops all of them in their pictures, as a rest can be broken off at any moment. Returns
    /// whether that has been done.
    /// </summary>
    public static bool Hold(World w, string tape)
    {
        if (Body(w, tape) == null) return false;
        foreach (var robot in w.Robots) robot.Enabled = false;
        return true;
    }

    public static void PayWalls(World w)
    {
        foreach (var wall in w.Walls.Where(wall => wall.Slot == 0)) wall.Charge(99);
    }
}
