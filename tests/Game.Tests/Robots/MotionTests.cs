using Tarnwel;

namespace Game.Tests.Robots;

public class MotionTests
{
    [Fact]
    public void ANewSpeedInTheSettingsHoldsForRobotsThatAreAlreadyThere()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Miner, 500);
        float before = robot.speed;
        GameConfig.I.robots.speed *= 2;
        yard.Party.Frames();
        Assert.Equal(2 * before, robot.speed);
    }

    /// <summary>A new robot shows the visor of its own tool at once. Only a change of the tool makes the old one fade.</summary>
    [Fact]
    public void AVisorFadesOnlyWhenTheToolChanges()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Repairman, 500);
        bool Fades() => robot.Object.GetAll<SpriteRenderer>().Any(r => r.Enabled && r.Object.Name == "visor_old");

        yard.Party.Frames(2);
        Assert.False(Fades());
        robot.Assemble(RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Miner), robot.chassis);
        yard.Party.Frames(2);
        Assert.True(Fades());
        yard.Party.Seconds(0.6f);
        Assert.False(Fades());
    }

    [Fact]
    public void RobotsOnEveryChassisStrollWithoutAJerkAndAreHeard()
    {
        using var yard = new Yard();
        for (int i = 0; i < 5; i++)
        {
            yard.Add(Robot.Role.Builder, -80 + i * 30, chassis: i);
            yard.Add(Robot.Role.Waterer, -60 + i * 30, chassis: i);
        }
        var robots = yard.World.Robots;
        // Turned: frame in which the robot last turned round. Far: pixels that it has walked.
        var before = robots.Select(r => (r.X, r.Facing, Turned: -1000, Far: 0f)).ToArray();
        var faults = new List<string>();
        var heard = new HashSet<string>();
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            yard.Party.Frames();
            if (frame % 30 == 0) heard.UnionWith(Tarnwel.Engine.Audio.Sounding.Select(source => source.Clip.Name));
            for (int i = 0; i < robots.Count; i++)
            {
                var (r, was) = (robots[i], before[i]);
                float step = Math.Abs(r.X - was.X);
                bool turns = r.Facing != was.Facing;
                if (step > r.speed / 60 + 0.01f) faults.Add($"{r.ChassisSheet} jumps {step} in frame {frame}");
                if (turns && frame - was.Turned < 30) faults.Add($"{r.ChassisSheet} dithers in frame {frame}");
                before[i] = (r.X, r.Facing, turns ? frame : was.Turned, was.Far + step);
            }
        }
        faults.AddRange(robots.Where((_, i) => before[i].Far < 300).Select(r => $"{r.ChassisSheet} hardly moves"));
        faults.AddRange(robots.Where(r => !heard.Contains(r.ChassisSheet.Replace("chassis", "robot"))).Select(r => $"{r.ChassisSheet} is silent"));
        Assert.Empty(faults);
    }

    [Fact]
    public void IdleRobotsStopForAWhileOrForARest()
    {
        using var yard = new Yard();
        // Those that hover drift for a while, so that one can't see when they have arrived.
        for (int i = 0; i < 6; i++) yard.Add(Robot.Role.Miner, -60 + i * 30, chassis: i % 3);
        var robots = yard.World.Robots;
        // Frames in which the robot came to a stop and began to stretch there; −1 for not yet.
        var since = robots.Select(static _ => (StoppedAt: -1, RestedAt: -1)).ToArray();
        var (stops, rests) = (new List<float>(), new List<float>());
        for (int frame = 0; frame < 90 * 60; frame++)
        {
            yard.Party.Frames();
            for (int i = 0; i < robots.Count; i++)
            {
                ref var last = ref since[i];
                if (robots[i].moving)
                {
                    if (last.RestedAt >= 0) rests.Add((frame - last.RestedAt) / 60f);
                    else if (last.StoppedAt > 0) stops.Add((frame - last.StoppedAt) / 60f);
                    last = (0, -1);
                }
                else if (last.StoppedAt == 0) last.StoppedAt = frame;
                else if (last is { StoppedAt: > 0, RestedAt: < 0 } && Stretches(robots[i])) last.RestedAt = frame;
            }
        }
        Assert.True(stops.Count > 5 && rests.Count > 20, $"{stops.Count} stops, {rests.Count} of them with a rest");
        Assert.All(stops, static seconds => Assert.InRange(seconds, 1.45f, 4.1f));
        Assert.All(rests, static seconds => Assert.InRange(seconds, 4.9f, 5.1f));

        static bool Stretches(Robot robot) =>
            robot.Object.Find("body").Get<SpriteRenderer>().Sprite.Name.Contains("_idle");
    }

    /// <summary>A new player's base lies between two heaps of rubble, and his gardeners' dome beyond one of them.</summary>
    [Fact]
    public void AGardenerWhomRubbleKeepsFromItsDomeStrollsInFrontOfTheRubble()
    {
        using var yard = new Yard();
        var w = yard.World;
        float dome = w.GardenDome.X;
        int side = Maths.Side(dome - w.HomeX);
        Blockade.Create(w.Stage, side, dome - 300 * side);
        var robot = yard.Add(Robot.Role.Waterer, dome - 350 * side);
        yard.Party.Seconds(20);
        float walked = 0;
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            float before = robot.X;
            yard.Party.Frames();
            walked += Math.Abs(robot.X - before);
        }
        // The robot pauses now and then. At 48 pixels per second it gets 2880 far in this minute; much more would be jumps.
        Assert.InRange(walked, 100, 5000);
    }
}
