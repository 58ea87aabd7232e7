using Tarnwel;

namespace Game.Tests.Robots;

public class GardenCrewTests
{
    [Fact]
    public void ACrewTakesTheTreeFromItsRuinedPlinthToTheFirstHarvest()
    {
        using var party = new Party("--seed=5", "--crew");
        party.Frames(5);
        var tree = party.World.worldTree;
        var cfg = GameConfig.I.tree;
        (cfg.fixTime, cfg.domeTime, cfg.growTime1, cfg.growTime2) = (4, 6, 2, 2);
        var seen = new List<TreeCore.Stage>();
        for (int i = 0; i < 600 * 60 && tree.Level < 1; i++)
        {
            if (tree.Plinth.WantsEnergy) tree.Plinth.Charge(1);
            party.Frames();
            if (seen.Count == 0 || seen[^1] != tree.At) seen.Add(tree.At);
        }
        var crew = party.World.Robots.Select(robot => robot.TraceState + " · " + robot.TreeDuty());
        Assert.True(tree.Level >= 1, string.Join(' ', seen) + "\n" + string.Join('\n', crew));
    }
}
