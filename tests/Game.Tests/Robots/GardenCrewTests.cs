/*
 * Plays whole scenes frame by frame and checks how gardener robots reach, tend and leave the world
 * tree, through storms, knocks, seizure, creatures and winter ground. Each test makes its own
 * Party, or a Yard with a Party inside, and only then changes GameConfig.I, because the settings
 * are read while the frames run. It then brings the tree to a stage, steps until the gardener is
 * where the trouble should strike, and strikes. A wait with Party.Until is often the check itself:
 * the test passes only if the condition comes true within the given seconds, at sixty frames each.
 */
using Game.Tests.Creatures;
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
        // Short times let repair, dome and growth all fit into the loop below, which allows 600 ×
        // 60 frames, or ten minutes of play.
        var cfg = GameConfig.I.tree;
        (cfg.fixTime, cfg.domeTime, cfg.growTime1, cfg.growTime2) = (4, 6, 2, 2);
        var seen = new List<TreeCore.Stage>();
        for (int i = 0; i < 600 * 60 && tree.Level < 1; i++)
        {
            // The test pays for the plinth itself, one unit in each frame in which energy is still
            // wanted.
            if (tree.Plinth.WantsEnergy) tree.Plinth.Charge(1);
            party.Frames();
            // Only changes are noted, so the stages A, A, B, A give A, B, A. The count is tested
            // first because seen[^1] throws on an empty list.
            if (seen.Count == 0 || seen[^1] != tree.At) seen.Add(tree.At);
        }
        // The query runs when the message is joined, after the loop, so it shows what each robot
        // was doing at the end.
        var crew = party.World.Robots.Select(robot => robot.TraceState + " · " + robot.TreeDuty());
        Assert.True(tree.Level >= 1, string.Join(' ', seen) + "\n" + string.Join('\n', crew));
    }

    /// <summary>Only one gardener at a time tends the tree.</summary>
    [Fact]
    public void AHarvesterGetsHisTurnHoweverOftenTheTreeIsSetToDrink()
    {
        using var party = new Party("--seed=5", "--crew", "--peace", "--calm");
        party.Frames(5);
        var tree = party.World.worldTree;
        // Thirst is set to a time of 10 against 30 for the growth, so drinking competes with the
        // harvest for the one gardener's turn.
        var cfg = GameConfig.I.tree;
        (cfg.thirstTime, cfg.waitWaterAt, cfg.growTime3) = (10, 0.1f, 30);
        tree.Showcase(2);
        party.Until(() => tree.At == TreeCore.Stage.Harvesting, 180);
    }

    [Fact]
    public void AWatererPoursOnBesideACreatureAndComesBackToTheWeedAfterAStorm()
    {
        using var party = new Party("--seed=5", "--weed", "--peace", "--calm");
        party.Frames(5);
        var weed = party.World.Tree.Weed;
        var waterer = party.World.Robots.First(robot => robot.Job == Robot.Role.Waterer);
        // A function and not a value, since both checks below need the distance at their own
        // moment.
        float Away() => Math.Abs(waterer.X - weed.X);
        party.Until(() => waterer.AtWork, 40);
        // The creature is put right on the weed, where the waterer is already pouring.
        party.World.Hatch(new SceneObject("Bogey").Add<Dummy>(), Maths.Side(weed.X)).X = weed.X;
        party.Seconds(2);
        Assert.True(waterer.AtWork);
        for (int i = 0; i < 10 * 60; i++)
        {
            // No storm is planned, so the dust would settle again.
            Weather.I.Restore(new() { dust = 1 });
            party.Frames();
        }
        // At least 100 pixels off shows that the waterer really left for cover; otherwise the
        // return checked below would prove nothing.
        Assert.InRange(Away(), 100, 5000);
        Weather.I.Restore(new());
        party.Until(() => waterer.AtWork, 40);
        // Being at work doesn't tell where, so the distance shows that it is this weed again.
        Assert.InRange(Away(), 0, 60);
    }

    /// <summary>
    /// The storm comes while the gardener is on its way to the lift. If it kept the lift while it is under cover, no other gardener
    /// could get in, and the oxygen couldn't be released.
    /// </summary>
    [Fact]
    public void AGardenerWhomAStormDrivesUnderCoverLeavesTheLiftToOthers()
    {
        using var party = new Party("--seed=5", "--crew", "--peace", "--calm");
        party.Frames(5);
        var tree = party.World.worldTree;
        tree.Showcase(level: 2);
        // The pattern also demands that there is a guest: the lift is already promised to a
        // gardener who still walks on the ground.
        party.Until(() => tree.Guest is { Aloft: false }, 60);
        for (int i = 0; i < 2 * 60; i++)
        {
            // The dust is renewed before each frame, so that it can't settle during the two
            // seconds.
            Weather.I.Restore(new() { dust = 1 });
            party.Frames();
        }
        Assert.False(tree.Occupied);
        Weather.I.Restore(new());
        // Work at the tree must go on after the storm, which needs a lift that somebody can enter.
        party.Until(() => tree.At == TreeCore.Stage.Watering, 90);
    }

    /// <summary>
    /// A creature that bursts out of the ground throws a gardener aside, who must not go on working there, beside the tree. One
    /// that was thrown past the plinth's end (−80 pixels, but not −36) falls to the ground and has to come up again.
    /// </summary>
    [Theory]
    [InlineData(-36, true)]
    [InlineData(-80, false)]
    public void AGardenerThatWasKnockedAsideWorksOnAtTheDomesDoor(float dx, bool staysUp)
    {
        using var party = new Party("--seed=5", "--crew", "--peace", "--calm");
        party.Frames(5);
        var tree = party.World.worldTree;
        // Planting takes long, so that the planter still has work after being thrown and coming
        // back.
        var cfg = GameConfig.I.tree;
        (cfg.fixTime, cfg.domeTime, cfg.plantTime) = (4, 6, 60);
        Robot planter = null;
        for (int i = 0; i < 300 * 60 && planter == null; i++)
        {
            if (tree.Plinth.WantsEnergy) tree.Plinth.Charge(1);
            party.Frames();
            // Find gives null as long as no planter works up on the plinth, and the loop goes on
            // until one does.
            planter = party.World.Robots.Find(robot => robot.Job == Robot.Role.Planter && robot.Aloft && robot.AtWork);
        }
        Assert.NotNull(planter);
        planter.Knock(dx);
        bool fell = false;
        for (int i = 0; i < 3 * 60; i++)
        {
            float height = planter.FeetY;
            party.Frames();
            // At most 6 pixels up or down in a frame: the robot may fall or ride, but not jump to
            // another height.
            Assert.InRange(planter.FeetY, height - 6, height + 6);
            // Once set, this stays set, even if the gardener is up again before the three seconds
            // are over.
            fell |= !planter.Aloft;
        }
        Assert.Equal(staysUp, !fell);
        party.Until(() => planter.AtWork, 20);
        Assert.Equal(tree.DoorX, planter.X, 8f);
    }

    [Fact]
    public void AGardenerWhoIsThrownOffTheLiftFallsAndWalksBackToIt()
    {
        using var party = new Party("--seed=5", "--crew", "--peace", "--calm");
        party.Frames(5);
        var tree = party.World.worldTree;
        tree.Showcase(level: 2);
        party.Until(() => tree.Guest is { Aloft: true }, 60);
        var gardener = tree.Guest;
        gardener.Knock(20);
        party.Until(() => !gardener.Aloft, 2);
        float x = gardener.X;
        // The condition is evaluated once a frame, so it also compares each place with the last
        // one: a leap back to the lift of more than 5 pixels fails at once.
        party.Until(() =>
        {
            Assert.Equal(x, gardener.X, 5f);
            x = gardener.X;
            return gardener.AtWork;
        }, 60);
    }

    [Fact]
    public void AGardenerThatIsSeizedAtWorkFreesTheLiftAndComesBackOnceItIsLetGo()
    {
        using var yard = new Yard();
        yard.Plinth.FixNow();
        GameConfig.I.tree.plantTime = 60;
        var planter = yard.Add(Robot.Role.Planter, yard.Tree.LiftX - 50);
        yard.Party.Until(() => planter.AtWork, 30);
        planter.Grabbed = true;
        // The lift must come free while the planter is still held, not only after its release.
        yard.Party.Until(() => !yard.Tree.Occupied, 5);
        planter.Grabbed = false;
        yard.Party.Until(() => planter.AtWork, 20);
    }

    [Fact]
    public void AGardenerOnThePlinthIsSpatAtRiddenAndBurstsUpThere()
    {
        // Height in pixels at which the gardener stands.
        const float PLINTH = 27;
        using var yard = new Yard();
        yard.Plinth.FixNow();
        GameConfig.I.tree.plantTime = 60;
        var planter = yard.Add(Robot.Role.Planter, yard.Tree.LiftX - 50);
        yard.Party.Until(() => planter.AtWork, 30);
        planter.Hp = 100;
        // 15 pixels above the plinth's top, so at a height of 42. A shot aimed at a robot on the
        // ground would pass below.
        var body = new Vector2(planter.X, PLINTH + 15);
        // It flies level from 100 pixels to the left. At a speed of 380 that takes about 0.26
        // seconds, well within the second that is played.
        RiftSpit.Fire(yard.World.Stage, body - new Vector2(100, 0), body, speed: 380, arc: 0);
        yard.Party.Seconds(1);
        // The one hit costs 8 of the 100 points set above.
        Assert.Equal(92, planter.Hp);
        var glider = yard.World.Hatch(BeastParts.Glider.Make(), side: 1);
        glider.X = planter.X + 60;
        yard.Party.Until(() => glider.Riding == planter, 20);
        Assert.Equal(PLINTH, planter.FeetY, 0.1f);
        Assert.InRange(glider.Pos.Y, PLINTH + 25, PLINTH + 40);
        planter.Damage(planter.Hp);
        // Single fails unless there is exactly one blast. Its height must lie between 32 and 52,
        // so at the gardener's body and not at the ground.
        Assert.InRange(Scenes.All<Boom>().Single().Object.Position.Y, PLINTH + 5, PLINTH + 25);
    }

    [Fact]
    public void AGardenerOnThePlinthClearsNoSnowOffTheGroundBelow()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--biome=winter");
        party.Frames(5);
        var tree = party.World.worldTree;
        // Far from all views, snow isn't cleared pixel by pixel.
        Seat.First.Hero.X = tree.X + 250;
        var tracks = RobotParts.GardenChassis.Find(chassis => chassis.Gait == "tracks");
        var body = RobotParts.GardenBodyFor(Robot.Role.Waterer);
        var waterer = party.World.SpawnUnit(side: 1, tree.X - 150, RobotParts.GardenerHead, body, tracks);
        tree.Showcase(level: 2);
        party.Until(() => waterer.Aloft, 60);
        // Measured at the dome's door while the waterer is up, before it has worked there and come
        // back.
        float before = SnowCore.Depth(tree.DoorX);
        // There must be snow to lose; on bare ground the comparison at the end would hold whatever
        // the robot did.
        Assert.InRange(before, 2, 20);
        party.Until(() => !waterer.Aloft, 120);
        Assert.Equal(before, SnowCore.Depth(tree.DoorX), 0.5f);
    }

    /// <summary>On ice the gardener would slide through the dome's glass, and on the way back off the plinth's rim.</summary>
    [Fact]
    public void AGardenerDoesNotSlipOnThePlinthInWinter()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--biome=winter");
        party.Frames(5);
        var tree = party.World.worldTree;
        var wheels = RobotParts.GardenChassis.Find(chassis => chassis.Gait == "wheels");
        var body = RobotParts.GardenBodyFor(Robot.Role.Waterer);
        var waterer = party.World.SpawnUnit(side: 1, tree.X - 150, RobotParts.GardenerHead, body, wheels);
        tree.Showcase(level: 2);
        party.Until(() => waterer.Aloft, 60);
        while (waterer.Aloft)
        {
            // The lift lies to the left of the door, and the gardener may go only 5 pixels beyond
            // either.
            Assert.InRange(waterer.X, tree.LiftX - 5, tree.DoorX + 5);
            party.Frames();
        }
        // Having come down isn't enough, as a fall off the rim would do that too; the lift must
        // have brought it.
        Assert.True(tree.LiftDown);
    }
}
