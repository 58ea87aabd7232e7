/*
 * Checks what a robot keeps when saved state is restored to it, and when it is assembled anew from
 * other parts.
 */
using Tarnwel;

namespace Game.Tests.Robots;

public class SavedRobotTests
{
    [Fact]
    public void ASavedRobotStaysAsWornAsItWasAndGoesOnRushingHome()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Waterer, 0, chassis: 3);
        const int HURRIES_HOME = 2;
        // Home lies so far off that the robot is still on its way after the three frames below.
        robot.Restore(new() { hp = 1.5f, facing = -1, gather = HURRIES_HOME, gatherHome = 40000, rank = -1 });
        // Read before any frame runs, since a robot bound for a home on its right may turn round.
        Assert.Equal(-1, robot.Capture().facing);
        yard.Party.Frames(3);
        var s = robot.Capture();
        Assert.Equal(("head_gardener", "body_garden_can", "chassis_garden_hover"), (s.head, s.body, s.chassis));
        Assert.Equal((HURRIES_HOME, 40000f, 0, -1), (s.gather, s.gatherHome, s.squad, s.rank));
        // It heals by day, a little in these frames.
        Assert.InRange(s.hp, 1.5f, 1.51f);
    }

    [Fact]
    public void ANewChassisLeavesARobotItsTaskAndANewTradeDoesNot()
    {
        using var yard = new Yard();
        // With this energy in place the plinth takes on the repairman, who has 30 frames to join
        // its crew.
        yard.Plinth.Energy = Plinth.FixCost;
        var robot = yard.Add(Robot.Role.Repairman, yard.Plinth.X + 300);
        yard.Party.Frames(30);
        robot.Assemble(robot.Head, robot.BodyPart, robot.Head.Chassis[2]);
        Assert.True(yard.Plinth.FixCrew.Has(robot));
        // The job follows from the body, so this swap alone makes him a builder and empties the
        // crew.
        robot.Assemble(robot.Head, RobotParts.BodyFor(Robot.Role.Builder), robot.chassis);
        Assert.Equal((Robot.Role.Builder, 0), (robot.Job, yard.Plinth.Fixers));
    }
}
