using Tarnwel;

namespace Game.Tests.Robots;

public class GatheringTests
{
    [Fact]
    public void ARobotThatHasSunkIntoSandIsAsSoonAtTheGatheringAsOneThatHasNot()
    {
        using var party = new Party("--seed=5", "--biome=desert", "--peace");
        party.Frames(5);
        var robot = party.World.SpawnFor(Robot.Role.Repairman, side: 1, 600);
        party.Frames(2);
        float walk = robot.GatherWalk(1000), dash = robot.GatherDash(1000);
        // It sinks in while it stands, and will be slow at first.
        party.Until(() => robot.speed < 10, 60);
        Assert.Equal((walk, dash), (robot.GatherWalk(1000), robot.GatherDash(1000)));
    }
}
