using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Robots;

public class WreckTests
{
    /// <summary>Pixels from the middle of a builder's wreck to its mast on the right.</summary>
    const float MAST_FOOT = 3;

    [Fact]
    public void AFallenWorkersWreckComesOutOfTheGroundAndTheBeamBringsTheSameRobotBack()
    {
        using var drive = new Drive();
        var (w, head) = (drive.Party.World, RobotParts.WorkerHead);
        w.SpawnUnit(side: -1, drive.EmptyGround(), head, RobotParts.BodyFor(Robot.Role.Miner), head.Chassis[2])
            .Damage(float.PositiveInfinity);
        var wreck = w.Wrecks[^1];
        Assert.False(wreck.HasAntenna());
        (drive.Hero.X, drive.Hero.Energy) = (wreck.X - 30, 3);
        drive.For(2);
        for (int i = 0; i < 600 && w.Robots.Count == 0; i++) drive.For(1 / 60f, beam: true);

        Assert.Equal(0, wreck.Charge(1));
        var robot = Assert.Single(w.Robots);
        Assert.Equal((Robot.Role.Miner, head.Chassis[2].Sheet), (robot.Job, robot.ChassisSheet));
        Assert.Equal(3 - GameConfig.I.robots.repairCost, drive.Hero.Energy, 0.02f);
        drive.For(1);
        Assert.False(wreck.Lives());
    }

    /// <param name="beside">Pixels from the mast of the factory's annex to where the wreck's own mast would stand.</param>
    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(8)]
    public void AWorkerThatFellUnderAnotherMastCanBeChosenFromBothSides(float beside)
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        var annex = w.Annexes[0];
        drive.ClearAround(annex);
        float mast = World.MastTop(annex).X;
        w.SpawnFor(Robot.Role.Builder, side: 1, mast + beside - MAST_FOOT).Damage(float.PositiveInfinity);
        drive.For(2);
        AssertChosenFromBothSides(drive, w.Wrecks[^1], mast);
    }

    [Fact]
    public void OfTwoWorkersThatFellOnOneSpotEachCanBeChosen()
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        float at = drive.EmptyGround();
        for (int i = 0; i < 2; i++) w.SpawnFor(Robot.Role.Builder, side: 1, at).Damage(float.PositiveInfinity);
        drive.For(2);
        AssertChosenFromBothSides(drive, w.Wrecks[^2], at);
        AssertChosenFromBothSides(drive, w.Wrecks[^1], at);
    }

    [Fact]
    public void AWreckThrownUnderAnotherMastCanBeChosenFromBothSides()
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        var annex = w.Annexes[0];
        drive.ClearAround(annex);
        float mast = World.MastTop(annex).X;
        var wreck = w.LayWreck(mast + (100 - MAST_FOOT), Robot.Role.Builder);
        wreck.Toss(-100, height: 3, g: 300);
        drive.Until(() => !wreck.Flying);
        AssertChosenFromBothSides(drive, wreck, mast);
    }

    [Fact]
    public void AWorkerAndTheWeedThatGrowsWhereHeFellAreBothChosenFromBothSides()
    {
        using var drive = new Drive("--peace", "--biomevisit=3");
        var w = drive.Party.World;
        float plot = w.weedPlotX;
        w.SpawnFor(Robot.Role.Builder, side: 1, plot).Damage(float.PositiveInfinity);
        drive.For(2);
        w.worldTree.WeedNow();
        AssertChosenFromBothSides(drive, w.Wrecks[^1], plot);
        AssertChosenFromBothSides(drive, w.worldTree.Weed, plot);
    }

    /// <summary>The warlord always comes back to his post, so he can be paid again once the worker has got up.</summary>
    /// <param name="beside">Pixels from the warlord's mast to the wreck's.</param>
    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(8)]
    public void AWorkerThatFellAtTheWarlordsPostIsChosenBeforeHim(float beside)
    {
        using var drive = new Drive("--peace", "--warlord=post");
        var (w, lord) = (drive.Party.World, Warlord.Of(side: 1));
        drive.Until(() => lord.HasAntenna());
        drive.ClearAround(lord);
        float mast = World.MastTop(lord).X;
        drive.Hero.X = mast;
        drive.Until(() => drive.Hero.Candidate == lord);
        w.SpawnFor(Robot.Role.Builder, side: 1, mast + beside - MAST_FOOT).Damage(float.PositiveInfinity);
        drive.For(2);
        Assert.Equal(w.Wrecks[^1], drive.Hero.Candidate);
        AssertChosenFromBothSides(drive, w.Wrecks[^1], mast);
        w.Wrecks[^1].Charge(GameConfig.I.robots.repairCost);
        AssertChosenFromBothSides(drive, lord, mast);
    }

    /// <param name="beside">Pixels from the warlord's middle to the ore's mast.</param>
    [Theory]
    [InlineData(-2)]
    [InlineData(0)]
    [InlineData(2)]
    public void TheWarlordAndTheOreAtHisPostAreBothChosenFromBothSides(float beside)
    {
        using var drive = new Drive("--peace", "--warlord=post");
        var (w, lord) = (drive.Party.World, Warlord.Of(side: 1));
        drive.Until(() => lord.HasAntenna());
        drive.ClearAround(lord);
        var ore = w.OreNodes[0];
        // He takes up his post anew.
        lord.X++;
        ore.X = lord.X + beside - ore.AntennaFoot().X;
        drive.For(1);
        AssertChosenFromBothSides(drive, ore, lord.X);
        AssertChosenFromBothSides(drive, lord, lord.X);
    }

    /// <summary>
    /// The tree's tap reaches out once there is energy. The beam meets a crystal or turret at its beacon while it is buried,
    /// and then a few pixels beside that. A wall's mast stands elsewhere on its second tier.
    /// </summary>
    [Theory]
    [InlineData(typeof(PlinthArm))]
    [InlineData(typeof(Rock))]
    [InlineData(typeof(Turret))]
    [InlineData(typeof(Wall))]
    public void AWorkerAndTheMastThatLaterStandsWhereHeFellAreBothChosenFromBothSides(Type kind)
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        var (tap, turret, rock) = (w.Plinth.Giver, w.TurretOf(side: 1), w.Rocks.Find(static rock => !rock.Starter));
        var wall = w.WallAt(side: 1, slot: 0);
        Entity other = new Entity[] { tap, rock, turret, wall }.First(kind.IsInstanceOfType);
        drive.ClearAround(other);
        float at = other == tap ? tap.CupAt.X : other.X;
        w.SpawnFor(Robot.Role.Builder, side: 1, at - MAST_FOOT).Damage(float.PositiveInfinity);
        drive.For(2);

        w.worldTree.Showcase(level: 4);
        w.worldTree.Energy = w.worldTree.Capacity;
        rock.Restore(new() { state = (int)Rock.Phase.Open, charge = 9, tagged = true });
        turret.Dig(999);
        turret.Unseal();
        wall.Put(level: 2);
        drive.For(3);
        Assert.Equal(at, World.MastTop(other).X);
        AssertChosenFromBothSides(drive, w.Wrecks[^1], at);
        AssertChosenFromBothSides(drive, other, at);
    }

    /// <param name="at">World x of the place that the thing shares with another.</param>
    static void AssertChosenFromBothSides(Drive drive, Entity thing, float at)
    {
        // Pixels from there to a hero who has both in reach.
        const float NEAR = 60;
        for (int side = -1; side <= 1; side += 2)
        {
            (drive.Hero.X, drive.Hero.Candidate) = (at + 150 * side, null);
            drive.Until(() => drive.Hero.Candidate == thing && Math.Abs(drive.Hero.X - at) < NEAR, axis: -side);
        }
    }

    [Fact]
    public void AWreckSavedUnderAnotherMastLiesBesideItWhenThePartyGoesOn()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        float mast;
        using (var party = new Party("--seed=5", "--save=" + file))
        {
            mast = World.MastTop(party.World.Annexes[0]).X;
            party.World.LayWreck(mast, Robot.Role.Builder).RestoreRepaired(grams: 3);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--save=" + file);
        var wreck = next.World.Wrecks.Single(wreck => wreck.Repaired > 0);
        // So far aside that the beam can choose between the masts.
        Assert.InRange(Math.Abs(wreck.X - mast), 10, 60);
    }

    /// <summary>Only hovering robots get beyond the shore, and no beam reaches a wreck there.</summary>
    /// <param name="bank">27 pixels from the water, where robots stop.</param>
    [Theory]
    [InlineData(Robot.Role.Miner,  2000,  2300,  2150,  1973)]
    [InlineData(Robot.Role.Miner,  2000,  2300,  2500,  1973)]
    [InlineData(Robot.Role.Gunner, -2300, -2000, -2150, -1973)]
    public void WhoFallsBeyondTheShoreIsWashedBack(Robot.Role job, float from, float to, float at, float bank)
    {
        using var yard = new Yard();
        Water.Straits.Add(new(from, to));
        yard.World.SpawnFor(job, side: 1, at).Damage(float.PositiveInfinity);
        Entity fallen = job == Robot.Role.Gunner ? Crawler.All[^1] : yard.World.Wrecks[^1];
        Assert.Equal(bank, fallen.X, 0.5f);
    }

    /// <summary>Thrown 100 pixels far and high enough, it bounces another 22. Without gravity it isn't thrown at all.</summary>
    /// <param name="lands">Pixels from where it lay to where it comes to rest.</param>
    [Theory]
    [InlineData(50, 300, 122)]
    [InlineData(3, 300, 100)]
    [InlineData(50, 0, 0)]
    public void AThrownWreckBouncesWhenItFlewHigh(float height, float gravity, float lands)
    {
        using var yard = new Yard();
        var wreck = yard.World.LayWreck(1500, Robot.Role.Builder);
        wreck.Toss(100, height, gravity);
        Assert.Equal((lands == 0, 1500 + lands), (wreck.HasAntenna(), wreck.RestX));
        yard.Party.Seconds(3);
        Assert.Equal(new(1500 + lands, 0), wreck.Pos);
        Assert.True(wreck.HasAntenna());
    }

    /// <summary>Prices can be lowered in the settings at any time.</summary>
    [Fact]
    public void ABeamRaisesWhatIsPaidAlreadyOnceThePriceHasFallen()
    {
        using var yard = new Yard();
        var (w, cfg) = (yard.World, GameConfig.I.robots);
        (cfg.repairCost, cfg.crawlerCost) = (6, 6);
        w.ForgeCrawler(1700, RobotParts.Weapon.Laser);
        yard.Party.Seconds(3);
        Entity[] fallen = [w.LayWreck(1500, Robot.Role.Builder), Crawler.All[^1]];
        foreach (var wreck in fallen) wreck.Charge(4);
        (cfg.repairCost, cfg.crawlerCost) = (2, 2);
        Assert.All(fallen, static wreck => Assert.Equal((true, 0), (wreck.HasAntenna(), wreck.Charge(1))));
        Assert.Equal([Robot.Role.Builder, Robot.Role.Gunner], w.Robots.Select(robot => robot.Job));
    }

    /// <summary>A miner may fall at the heap that he digs, and a builder at the part of the titan that he hauls to its shaft.</summary>
    [Fact]
    public void WhoFallsAtHisWorkLiesInFrontOfItAndBehindWhoeverComes()
    {
        using var yard = new Yard();
        var w = yard.World;
        var wreck = w.LayWreck(1500, Robot.Role.Miner);
        Entity[] work = [.. IronPile.All, .. w.OreNodes, .. w.Rocks, .. TitanWreckPart.All];
        var pictures = work.Select(static thing => thing.Spr).Concat(TitanShaft.I.Hatch.Object.GetAll<SpriteRenderer>());
        Assert.All(pictures.Where(static picture => picture.Bounds.Top > 0),
            picture => Assert.InRange(picture.Order, 0, wreck.Spr.Order - 1));
        Assert.True(wreck.Spr.Order < yard.Add(Robot.Role.Builder, 1400).Band);
    }

    [Fact]
    public void AResumedWreckAlwaysLacksSomething()
    {
        using var yard = new Yard();
        var wreck = yard.World.LayWreck(1500, Robot.Role.Repairman);
        wreck.RestoreRepaired(grams: 99);
        Assert.True(wreck.CanAccept());
        Assert.Equal(0.01f, wreck.Charge(1), 0.001f);
        Assert.Single(yard.World.Robots);
    }
}
