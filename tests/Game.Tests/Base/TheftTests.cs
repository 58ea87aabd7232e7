/*
 * Tests what a thief does to the tree, and what becomes of what he takes. Some tests call Uproot
 * without a thief, which tilts the tree until it settles back by itself. Others hatch a Grapple,
 * place it near the tree and follow its tasks beside the tree's stages. Capture shows what a save
 * would hold, such as the stage before the theft or the state of the remains. Where a test sets
 * times in GameConfig, it does so after the world is made.
 */
using Tarnwel;
using static Tarnwel.TreeCore;

namespace Game.Tests.Base;

public class TheftTests
{
    [Fact]
    public void ATreeThatIsLetGoSettlesBackIntoWhatItWasDoing()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        // A save holds the stage from before the theft.
        Assert.Equal((Stage.Uprooting, (int)Stage.NeedWater), (tree.At, tree.Capture().at));
        garden.Party.Seconds(1);
        // The tree is back in its old stage within a second, with its level and its dome, which is
        // one level above the tree's.
        Assert.Equal((Stage.NeedWater, 3, 4), (tree.At, tree.Level, tree.DomeLevel));
    }

    [Fact]
    public void ADryTreeStaysDryWhileAThiefPullsAtIt()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        // Both times are cut to a second, so the three seconds below are enough to dry the tree
        // out.
        GameConfig.I.tree.thirstTime = GameConfig.I.tree.witherTime = 1;
        garden.Party.Seconds(3);
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        garden.Party.Frames();
        // Single demands that exactly one dry crown is lit. It must be the tilted picture, though
        // the tree dried while it stood upright.
        var crown = Scenes.All<SpriteRenderer>().Single(layer => layer.IsOn() && layer.Object.Name == "leaves_dry");
        Assert.Equal("tree_3_tilt_leaves_dry", crown.Sprite.Texture.Name);
    }

    [Fact]
    public void ATreeStaysAskewWhileARepairmanSweepsUpShardsBesideTheThief()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        tree.Shatter();
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        // Sweeping a little of the shards must not set the bark upright again. No frame runs in
        // between, so nothing else could repaint it.
        tree.Sweep(0.01f);
        Assert.Equal("tree_3_tilt", tree.Object.Find("bark").Get<SpriteRenderer>().Sprite.Texture.Name);
    }

    [Fact]
    public void ADomeThatIsBeingReplacedStaysEmptyWhileAThiefPullsAtTheTree()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        garden.Reach(Stage.Harvesting);
        garden.Reach(Stage.Building);
        // The wait outlasts the fading of the gas, so the dome is empty before the thief pulls.
        garden.Party.Seconds(GameConfig.I.tree.gasFade + 1);
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        // Short enough that the tree has not settled back yet: the stage is still Uprooting when
        // the gas is read.
        garden.Party.Seconds(0.3f);
        Assert.Equal((Stage.Uprooting, 0f), (tree.At, tree.Capture().gasFill));
    }

    /// <summary>Others strike at the glass while the thief pulls.</summary>
    [Fact]
    public void AThiefWhoIsKilledInTimeCostsNoPaidDome()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        garden.Reach(Stage.Harvesting);
        garden.Reach(Stage.Building);
        // Without a thief the tree settles back at once, as it does when he is killed.
        tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        // The blow equals the dome's full strength and lands while the tree is being uprooted. The
        // tree must still return to Building, with the dome it was paid for.
        tree.HitDome(GameConfig.I.tree.domeHp);
        garden.Party.Until(() => tree.At != Stage.Uprooting, 3);
        Assert.Equal(Stage.Building, tree.At);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAThiefOrABrokenDomeTheTreeGrowsFromTheStart(bool thief)
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        garden.Reach(Stage.Harvesting);
        GameConfig.I.tree.growTime2 = 10;
        garden.Reach(Stage.Growing);
        garden.Party.Seconds(5);
        // Five of the ten seconds set above make the tree about half grown, so a fresh start can
        // be told from mere continuing.
        Assert.InRange(tree.Capture().grown, 0.4f, 0.6f);
        if (thief) tree.Uproot(by: null, k: 0.5f, loadX: float.NaN, loadY: float.NaN);
        else
        {
            tree.Shatter();
            garden.Sweep();
        }
        garden.Reach(Stage.Growing);
        garden.Party.Frames(2);
        // Two frames are a tiny part of ten seconds. A tree that had kept its growth would still
        // show about 0.5.
        Assert.InRange(tree.Capture().grown, 0, 0.1f);
    }

    /// <summary>A hero's shield can shove it to either side.</summary>
    [Theory]
    [InlineData(-70)]
    [InlineData(70)]
    public void AThiefThatIsShovedAwayLetsTheTreeGoAndClimbsUpAgain(float dx)
    {
        using var party = new Party("--seed=5", "--calm");
        party.Frames(5);
        var (w, tree) = (party.World, party.World.worldTree);
        tree.StealShowcase(3);
        party.Until(() => w.Enemies.Exists(static foe => foe is Grapple), 5);
        var thief = w.Enemies.OfType<Grapple>().First();
        // Side is the thief's side as a sign, so it starts 60 from the tree on the side it came
        // from.
        thief.X = tree.X + 60 * thief.Side;
        party.Until(() => tree.At == Stage.Uprooting, 10);
        thief.Shove(dx, 0.35f);
        // Letting go returns the tree to the stage it had before the thief pulled.
        party.Until(() => tree.At == Stage.NeedDome, 3);
        party.Until(() => thief.Doing == Grapple.Task.Come, 3);
        // It must have come down to the ground before it walks to the tree again.
        Assert.Equal(0, thief.Pos.Y);
        party.Until(() => tree.At == Stage.Uprooting, 10);
        // It pulls from beside the tree again, not from the place to which it was shoved.
        Assert.InRange(Math.Abs(thief.X - tree.X), 0, 35);
    }

    /// <summary>On the garden's stand one can call as many thieves as one likes.</summary>
    [Fact]
    public void OfTwoThievesOnlyOneGetsTheTree()
    {
        using var party = new Party("--seed=5", "--calm");
        party.Frames(5);
        var (w, tree) = (party.World, party.World.worldTree);
        tree.Showcase(3);
        Grapple Call(float away)
        {
            var thief = (Grapple)w.Hatch(BeastParts.Grapple.Make(), Maths.Side(tree.X));
            thief.X = tree.X + away * thief.Side;
            return thief;
        }

        // The first starts 40 from the tree and the late one 100, so the first has the lead, yet
        // both get to pull.
        var (first, late) = (Call(away: 40), Call(away: 100));
        party.Until(() => late.Doing == Grapple.Task.Pull, 20);
        party.Until(() => tree.At == Stage.Ruined, 20);
        // The second thief goes home with nothing.
        party.Until(() => late.Doing == Grapple.Task.Haul, 10);
        // The remains keep the level of the whole tree, although two thieves pulled at it.
        Assert.Equal(3, tree.Capture().lostLevel);
        // Killing the first thief drops the remains, which shows that he was the one who carried
        // them.
        first.Hit(float.PositiveInfinity);
        party.Seconds(1);
        Assert.True(tree.LostOnGround);
    }

    /// <param name="openTime">Seconds in which the dome comes down. The thief comes after two.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public void AThiefLeavesATreeAloneThatIsFreeOrReleasesItsOxygen(float openTime)
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        GameConfig.I.tree.openTime = openTime;
        tree.BurstOxygen(toNoon: 0, unpaid: 0);
        garden.Party.Seconds(2);
        // After two seconds a dome that opens in 1 has freed the tree, while one that takes 40 is
        // still opening. The thief is tested against both.
        Assert.Equal(openTime < 2, tree.Freed);
        var thief = (Grapple)garden.World.Hatch(BeastParts.Grapple.Make(), Maths.Side(tree.X));
        thief.X = tree.X;
        garden.Party.Seconds(3);
        // It turns round and goes home, with nothing to haul.
        Assert.True(thief.Doing is Grapple.Task.About or Grapple.Task.Haul, $"It is at {thief.Doing}.");
    }

    /// <summary>If it went home at once, it would slide there in the pose of its turn or its climb.</summary>
    [Theory]
    [InlineData(Grapple.Task.About)]
    [InlineData(Grapple.Task.Down)]
    public void AThiefThatDawnSurprisesTurnsRoundOrClimbsDownBeforeItGoesHome(Grapple.Task task)
    {
        using var party = new Party("--seed=5", "--calm");
        party.Frames(5);
        var (w, tree) = (party.World, party.World.worldTree);
        // Only a tree worth taking makes the thief climb, which the Down case needs. In the About
        // case it finds nothing and turns round by itself.
        if (task == Grapple.Task.Down) tree.Showcase(3);
        var thief = (Grapple)w.Hatch(BeastParts.Grapple.Make(), Maths.Side(tree.X));
        thief.X = tree.X + 60 * thief.Side;
        if (task == Grapple.Task.Down)
        {
            party.Until(() => tree.At == Stage.Uprooting, 20);
            // The shove tears it from the tree, so that it begins to climb down.
            thief.Shove(70, 0.35f);
        }
        party.Until(() => thief.Doing == task, 5);
        party.Seconds(0.5f);
        float x = thief.X;
        thief.Dawn();
        party.Frames(10);
        // Ten frames after dawn it must still be at the same task and at exactly the same place,
        // so it has not begun to slide.
        Assert.Equal((task, x), (thief.Doing, thief.X));
        party.Until(() => thief.Doing != task, 2);
        party.Seconds(1);
        // Multiplied by Side, the distance is positive only if it went back towards its own side.
        Assert.True((thief.X - x) * thief.Side > 20);
    }

    /// <summary>In a long frame even what lies on the ground gains so much speed that it could bounce for ever.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(10)]
    public void RemainsThatNobodyHuntsMeltHoweverLongTheFramesAre(int framesPerSecond)
    {
        using var garden = new Garden();
        GameConfig.I.tree.lostNights = 0;
        Time.ForcedDelta = 1f / framesPerSecond;
        garden.Tree.Showcase(3);
        garden.Tree.LostDemo(3);
        // Frames are counted instead of seconds, so that both rates cover 12 seconds: 720 frames
        // at 60 and 120 at 10.
        garden.Party.Frames(12 * framesPerSecond);
        Assert.False(garden.Tree.Capture().lostAlive);
    }

    [Fact]
    public void WhatThievesLeaveIsHuntedForThreeNightsAndThenMeltsByDay()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(3);
        tree.LostDemo(3);
        // The demo leaves what a theft leaves: a ruined tree at level 0 on a razed plinth that
        // must be paid for again.
        Assert.Equal((Stage.Ruined, 0, true, false), (tree.At, tree.Level, garden.Plinth.Razed, garden.Plinth.Paid));
        garden.Party.Seconds(2);
        for (int night = 0; night < 3; night++)
        {
            tree.Nightfall();
            Assert.True(tree.RaidCall);
            // Saving and loading every night shows that the count of nights hunted is kept in the
            // save, and that the remains still lie there.
            tree.Restore(tree.Capture());
            Assert.True(tree.RaidCall && tree.LostOnGround);
            tree.Daybreak();
        }
        tree.Nightfall();
        // The fourth night is one too many, so the remains call no more raiders.
        Assert.False(tree.RaidCall);
        // Only the tree was told of these nights: in the world it is still day, so the remains melt, in eight seconds.
        garden.Party.Seconds(7.5f);
        // At 7.5 seconds the remains are still there, and at 8.5 they are gone.
        Assert.True(tree.Capture().lostAlive);
        garden.Party.Seconds(1);
        Assert.False(tree.Capture().lostAlive || tree.WorthStealing);
    }

    /// <summary>The water lies lower than the land on which he took it.</summary>
    [Fact]
    public void AStolenTreeIsCarriedThroughAStraitOnItsThiefsBack()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night", "--biome=islands", "--straits=2500:300");
        party.Frames(3);
        var tree = party.World.Tree;
        tree.Showcase(3);
        var thief = party.World.Hatch(BeastParts.Grapple.Make(), Maths.Side(tree.X));
        thief.X = 2300 * thief.Side;
        tree.Carry((Grapple)thief);
        var remains = tree.Object.Find("lost");
        party.Seconds(2);
        // The height of the load above its thief is measured on land, to be compared in the water.
        float up = remains.Position.Y - thief.Pos.Y;
        party.Until(() => thief.Pos.Y < -15, 10);
        // Both have sunk by the same amount, give or take 2, so the load did not stay at the
        // height of the land.
        Assert.Equal(up, remains.Position.Y - thief.Pos.Y, 2f);
        thief.Slay();
        party.Seconds(3);
        // Once its thief is dead the load must lie on the strait's bed, not at the height of the
        // shore.
        Assert.True(remains.Position.Y < -15, $"{remains.Position}");
    }

    [Fact]
    public void AThiefWhoseCaveFallsTurnsRoundWithTheTreeBeforeItGoesToTheOtherSide()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night", "--bossright");
        party.Frames(3);
        var world = party.World;
        world.Tree.Showcase(3);
        var thief = (Grapple)world.Hatch(BeastParts.Grapple.Make(), side: -1);
        thief.X = -2300;
        world.Tree.Carry(thief);
        party.Until(() => thief.Doing == Grapple.Task.Haul, 5);
        // The left cave, where the thief was going, is destroyed with one blow.
        world.Caves.First(static cave => cave.X < 0).Damage(Cave.MaxHp, side: -1, who: null);
        bool mirrored = thief.Spr.FlipX;
        party.Frames(2);
        // While it turns, its sprite still faces the old way. The flip may come only when it walks
        // to the right, past -2200.
        Assert.Equal((Grapple.Task.About, mirrored), (thief.Doing, thief.Spr.FlipX));
        party.Until(() => thief.X > -2200, 10);
        Assert.NotEqual(mirrored, thief.Spr.FlipX);
    }
}
