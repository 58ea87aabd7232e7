using Tarnwel;

namespace Game.Tests.Robots;

public class MotionTests
{
    [Fact]
    public void Robots_on_every_chassis_stroll_without_a_jerk()
    {
        using var yard = new Yard();
        for (int i = 0; i < 5; i++)
        {
            yard.Add(Robot.Role.Builder, -80 + i * 30, i);
            yard.Add(Robot.Role.Waterer, -60 + i * 30, i);
        }
        var robots = yard.World.Robots;
        var before = robots.Select(r => (r.X, r.facing, Turned: -1000, Far: 0f)).ToArray();
        var said = new List<string>();
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            yard.Party.Frames();
            for (int i = 0; i < robots.Count; i++)
            {
                var r = robots[i];
                var was = before[i];
                float step = Math.Abs(r.X - was.X);
                if (step > r.speed / 60 + 0.01f) said.Add($"{frame} {r.ChassisSheet} step {step}");
                bool turns = r.facing != was.facing;
                if (turns && frame - was.Turned < 30) said.Add($"{frame} {r.ChassisSheet} turns again after {frame - was.Turned}");
                before[i] = (r.X, r.facing, turns ? frame : was.Turned, was.Far + step);
            }
        }
        for (int i = 0; i < robots.Count; i++) if (before[i].Far < 300) said.Add($"{robots[i].ChassisSheet} went {before[i].Far}");
        Assert.True(said.Count == 0, said.Count + "\n" + string.Join('\n', said.Take(40)));
    }
}
