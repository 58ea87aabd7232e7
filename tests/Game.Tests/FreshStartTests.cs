using Tarnwel;

namespace Game.Tests;

/// <summary>The harness itself: where it leaks or keeps quiet, other tests pass that shouldn't.</summary>
public class FreshStartTests
{
    [Fact]
    public void EachPartyReadsItsOwnKeysAndNothingLastsIntoIt()
    {
        int heads = RobotParts.Heads.Count;
        foreach (bool wrecked in (bool[])[false, true, true, false])
        {
            using var party = new Party("--seed=5", wrecked ? "--wreck" : "--peace");
            Assert.Equal((!wrecked, false, heads), (Cheats.Peace, Cheats.Ruler, RobotParts.Heads.Count));
            // Nothing that changes while a party is played may last into the next one, either.
            party.Seconds(4);
            Assert.Equal(wrecked, !party.World.hero.IsWhole);
            Cheats.Ruler = true;
            RobotParts.Heads.RemoveAt(0);
        }
    }

    [Fact]
    public void AnErrorAfterThoseThatWereTakenStillFails()
    {
        var party = new Party("--seed=5");
        Log.Error("expected");
        Assert.Equal(["expected"], party.TakeErrors());
        Log.Error("later");
        Assert.Contains("later", Assert.ThrowsAny<Exception>(party.Dispose).Message);
    }
}
