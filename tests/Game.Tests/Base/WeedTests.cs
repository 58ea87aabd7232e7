using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

/// <summary>The weed that grows beside the tree. It pops when a beam has filled it or the tree's oxygen reaches it.</summary>
public class WeedTests
{
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");

    [Fact]
    public void TheBeamPopsItAndItsStainMeltsOnTheNextDay()
    {
        using var drive = new Drive("--weed", "--peace");
        var (w, weed) = (drive.Party.World, drive.Party.World.Tree.Weed);
        (drive.Hero.X, drive.Hero.Energy) = (weed.X - 30 * weed.Dir, Weed.Grams + 1);
        for (int i = 0; i < 100 && weed.Alive; i++) drive.For(0.2f, beam: true);
        Assert.Equal((false, Weed.Grams, 0, 0), (weed.Alive, weed.Fill, weed.Owed, weed.Charge(1)));
        Assert.NotNull(weed.Object.Find("bits"));

        // A stain melts in 6 seconds. Neither in the rest of this day nor by night does it begin to.
        drive.For(8);
        w.CycleT = World.DayLength - 0.1f;
        drive.For(8);
        Assert.True(w.IsNight && weed.Lives() && weed.Spr.Color.A == 1);
        w.CycleT = World.DayLength + World.NightLength - 0.1f;
        drive.Party.Until(() => !weed.Lives(), 10);
    }

    [Theory]
    [InlineData(1, new int[0])]
    [InlineData(2, new[] { 3, 4, 5 })]
    public void FromTheSecondBiomeOnItGrowsOnceALevelWhileTheHeroIsAway(int visit, int[] levels)
    {
        using var party = new Party("--seed=5", "--peace", "--calm", $"--biomevisit={visit}");
        var (w, tree) = (party.World, party.World.Tree);

        // The weed sprouts while the hero is more than weedHeroAway pixels from the tree; "away" is added to that.
        void Stand(float away)
        {
            w.hero.X = tree.X + Maths.Side(w.HomeX - tree.X) * (GameConfig.I.tree.weedHeroAway + away);
            party.Frames(3);
        }

        List<int> grown = [];
        tree.Showcase(0);
        while (tree.Level < TreeCore.TOP_LEVEL)
        {
            Stand(away: -50);
            tree.Boost();
            Stand(away: -50);
            Assert.False(tree.WeedAlive, "It grew under the hero's eyes.");
            Stand(away: 50);
            if (!tree.WeedAlive) continue;
            grown.Add(tree.Level);
            Assert.Equal((w.weedPlotX, Maths.Side(tree.X - w.weedPlotX)), (tree.Weed.X, tree.Weed.Dir));
            tree.Weed.Object.Discard();
            Stand(away: 50);
            Assert.False(tree.WeedAlive, "It grew twice at one level.");
        }
        Assert.Equal(levels, grown);
    }

    [Fact]
    public void ItDoesNotSproutInFrontOfAPlayerWhoLiesBrokenWhileHisPartnerIsAway()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--biomevisit=2", "--coop");
        var (w, tree) = (party.World, party.World.Tree);
        party.Frames(5);
        (w.hero.X, w.hero.lying) = (tree.X + 60, true);
        Seat.Second.Hero.X = tree.X + Maths.Side(w.HomeX - tree.X) * (GameConfig.I.tree.weedHeroAway + 50);
        tree.Showcase(3);
        party.Frames(3);
        Assert.False(tree.WeedAlive);
        w.hero.X = Seat.Second.Hero.X;
        party.Frames(3);
        Assert.True(tree.WeedAlive);
    }

    [Fact]
    public void AWatererMakesItFreshAndThenItWilts()
    {
        using var party = new Party("--weed", "--peace");
        var weed = party.World.Tree.Weed;
        float dry = weed.AntennaFoot().Y;
        party.Until(() => weed.Drink > 0.95f, 120);
        Assert.True(weed.AntennaFoot().Y > dry + 10, "It didn't straighten up.");
        party.Until(() => weed.Drink == 0, GameConfig.I.tree.weedWilt + 2);
    }

    /// <param name="filled">Whether a beam has filled it, or else the oxygen has reached it.</param>
    /// <param name="after">Seconds from then to the save. The weed pops 0.7 seconds from then, and its stump falls.</param>
    [Theory]
    [InlineData(true, 0.3f)]
    [InlineData(false, 0.3f)]
    [InlineData(true, 1)]
    public void SavedAroundItsPopItComesBackToLieAsAStain(bool filled, float after)
    {
        using (var party = new Party("--weed", "--peace", SaveKey))
        {
            party.Frames(5);
            if (filled) party.World.Tree.Weed.Charge(99);
            else party.World.Tree.Weed.Rupture();
            party.Seconds(after);
            Assert.True(party.World.WriteSave());
        }
        using (var party = new Party(SaveKey))
        {
            // Longer than the stump's fall and a stain's melting together.
            party.Seconds(9);
            Assert.True(party.World.Tree.Weed is { Alive: false, Gone: false, Spr.Color.A: 1 });
        }
    }

    [Fact]
    public void ItAlsoPopsIfASettingMakesWhatItHoldsEnough()
    {
        using var party = new Party("--weed", "--peace");
        var weed = party.World.Tree.Weed;
        weed.Charge(4);
        GameConfig.I.tree.weedGrams = 3;
        Assert.Equal((true, 0), (weed.CanAccept(), weed.Charge(1)));
        Assert.True(weed.Doomed);
    }

    [Fact]
    public void SavedWhileTheOxygenSpreadsItPopsAllTheSame()
    {
        using (var party = new Party("--weed", "--peace", SaveKey))
        {
            party.World.Tree.BurstOxygen(toNoon: 0, unpaid: 0);
            party.Until(() => party.World.OxygenFreed, 10);
            party.Frames();
            Assert.True(party.World.Tree.WeedAlive && party.World.WriteSave());
        }
        using (var party = new Party(SaveKey)) party.Until(() => !party.World.Tree.WeedAlive, 5);
    }

    [Theory]
    [InlineData("--tree --biomevisit=2 --seed=5")]
    [InlineData("--weed --dome=3")]
    [InlineData("--dome=3 --biomevisit=2 --seed=5")]
    public void AShownTreeHasRoomForWhatBelongsToItAndTheHeroStandsBeside(string keys)
    {
        float plot;
        using (var party = new Party([.. keys.Split(' '), SaveKey]))
        {
            var w = party.World;
            party.Frames(5);
            plot = w.weedPlotX;
            Assert.InRange(plot, Math.Min(w.HomeX, w.Plinth.X), Math.Max(w.HomeX, w.Plinth.X));
            Assert.InRange(Math.Abs(w.hero.X - plot), 0, w.ViewHalf);
            // Logged when the gardeners' dome finds no free place and is put up all the same.
            Assert.DoesNotContain(party.Said, static line => line.Contains("через силу"));
            Assert.True(w.WriteSave());
        }
        using (var party = new Party(SaveKey)) Assert.Equal(plot, party.World.weedPlotX);
    }

    [Fact]
    public void TheLawnGrowsWithTheOxygenAndGetsItsGuests()
    {
        using var party = new Party("--dome=1", "--peace", "--calm");
        var (w, cfg) = (party.World, GameConfig.I.tree);
        SpriteRenderer Layer(string name) => w.Plinth.Object.Find(name).Get<SpriteRenderer>();
        party.Frames(2);
        Assert.False(Layer("tree_lawn").Enabled);
        (w.OxygenFreed, w.oxyRun) = (true, cfg.lawnPlinthTime / 2);
        party.Frames(2);
        // Halfway through its 32 frames.
        Assert.Same(Tex.Frames("tree_lawn_grow")[15], Layer("tree_lawn").Sprite);
        // With 0 no ladybird comes yet: it could be gone again before the test waits for it.
        (w.oxyRun, cfg.lawnBugEvery) = (cfg.lawnPlinthTime, 0);
        party.Until(() => Layer("lawn_bee").Enabled, 2 * cfg.lawnBeeEvery);
        cfg.lawnBugEvery = 60;
        party.Until(() => Layer("lawn_bug").Enabled, 70);
        party.Until(() => !Layer("lawn_bug").Enabled, 10);
    }

    /// <summary>The place is kept free of what the planner lays down, but anything may fall there later.</summary>
    [Fact]
    public void ARobotThatFallsInItsPlaceIsNoFaultWhenThePartyIsLoaded()
    {
        using (var party = new Party("--seed=5", "--peace", "--biomevisit=2", SaveKey))
        {
            var w = party.World;
            w.SpawnRobot(side: 1, w.weedPlotX, Robot.Role.Builder).Damage(Robot.HpMax);
            party.Until(() => w.Wrecks.Exists(wreck => Math.Abs(wreck.X - w.weedPlotX) < 30), 10);
            Assert.True(w.WriteSave());
        }
        using var next = new Party(SaveKey);
        // It is logged, but not as an error, which would fail the test.
        Assert.Contains(next.Said,
            static line => line.StartsWith("Разметчик: в безопасной зоне сорняка", StringComparison.Ordinal));
    }
}
