/*
 * Plays parties to check the life of an iron heap, from payment through digging and bursting to
 * regrowth or removal, and the miner's wreck that a base without iron is given. Most tests set up
 * the world or the times in GameConfig.I, let game time run, and wait for a state within a limit
 * of seconds. Another compares the heights that darts aim by with the pixels of the sheets. The
 * helpers work on the current world, so a party has to be running when they are called.
 */
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

public class IronPileTests
{
    /// <summary>
    /// Distance is counted from x = 0, and the result is null if there is no heap of the wanted
    /// kind.
    /// </summary>
    static IronPile Nearest(bool renews) => IronPile.All.Where(pile => pile.Renews == renews).MinBy(pile => Math.Abs(pile.X));
    static int ShownChunks(IronPile pile) =>
        pile.Object.GetAll<SpriteRenderer>().Count(r => r.Enabled && r.Object.Name.StartsWith("chunk", StringComparison.Ordinal));
    static void SpawnMiner(float x) =>
        World.I.SpawnUnit(side: 1, x, RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Miner), RobotParts.DefaultChassis);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APaidHeapIsShotDownGivesThreeChunksAndGrowsAgainOrGoes(bool renews)
    {
        using var drive = new Drive("--peace");
        var (party, pile) = (drive.Party, Nearest(renews));
        (GameConfig.I.resources.pileDig, GameConfig.I.resources.pileRegen) = (6, 8);
        Assert.False(pile.CanAccept());
        (drive.Hero.X, drive.Hero.Energy) = (World.MastTop(pile).X, 5);
        drive.For(2);
        for (int i = 0; i < 600 && !pile.Ordered; i++) drive.For(1 / 60f, beam: true);
        drive.For(0.1f);
        // The hero came with 5 grams, so the heap has taken 3, the same sum that it owes again
        // once it has regrown.
        Assert.Equal(2, drive.Hero.Energy, 0.02f);
        SpawnMiner(pile.X - 150);

        party.Until(() => pile.Ripe, 30);
        Assert.Equal(IronPileData.DIG - 1, pile.Frame);
        party.Until(() => !pile.Diggable, 3.5f);   // sooner than it would burst without a dart
        party.Seconds(1.9f);
        Assert.Equal((3, 0, false), (OreShard.All.Count(shard => shard.From == pile), ShownChunks(pile), pile.Ordered));
        Assert.All(party.World.Robots, robot => Assert.Null(robot.JobPile));
        if (!renews)
        {
            party.Until(() => !pile.Lives(), 2);
            Assert.True(party.World.WindPileDue > 0);
            return;
        }
        party.Seconds(12);   // of 8 s at rest and 8 s of growth
        Assert.False(pile.Diggable);
        // About 13.9 s (1.9 + 12) have passed since the burst, so the 16 s should end within the
        // next 6.
        party.Until(pile.CanAccept, 6);
        Assert.Equal((0, 3, 3f), (pile.Frame, ShownChunks(pile), pile.Owed));
    }

    [Fact]
    public void ARipeHeapBurstsByItselfOnlyWhileItIsWorkedAndGrowsAgainOnceAChunkIsFetched()
    {
        using var party = new Party("--seed=5", "--peace");
        var (pile, cfg) = (Nearest(renews: true), GameConfig.I.resources);
        (cfg.pileWaitHaul, cfg.pileRegen, cfg.pileGrow) = (1, 1, 1);
        // The drone could fetch a chunk by itself and so start the regrowth before the test does.
        party.World.Drone.Object.Discard();
        pile.Dig(cfg.pileDig * 0.99f);
        // With 99% of the digging done the heap isn't ripe yet, and darts can't burst it.
        Assert.False(pile.SalvoBlast(pile.Pos));
        pile.Dig(cfg.pileDig);
        party.Seconds(6);
        Assert.True(pile.Ripe);
        // Zero work adds nothing to the digging but still counts as working at the heap. The 6 s
        // before had no such call, so the heap stayed whole.
        party.Until(() => pile.Dig(0), 4.2f);   // after 4 s of further work
        // Rest and growth take 1 s each, so 4 s would be enough if the heap didn't wait for a
        // chunk to be fetched.
        party.Seconds(4);
        Assert.False(pile.Diggable);
        OreShard.All[0].Hauled();
        party.Until(() => pile.Diggable, 2.2f);   // 1 s at rest and 1 s of growth
    }

    [Theory]
    [InlineData("iron_pile")]
    [InlineData("wind_pile_desert")]
    public void DartsAimAtWhatIsPainted(string sheet)
    {
        using var party = new Party("--seed=5");
        var frames = Tex.Frames(sheet);
        Assert.Equal(IronPileData.DIG + IronPileData.SLUMP, frames.Length);
        for (int f = 0; f < frames.Length; f++)
        {
            var pixels = Tex.Pixels(frames[f], out int w, out int h);
            var painted = Enumerable.Range(0, w).Select(x => Enumerable.Range(0, h).Count(y => pixels[y * w + x].A > 0));
            // Surface counts x from the middle of the picture: with a width of 100, the columns
            // would run from -50 to 49.
            Assert.Equal(Enumerable.Range(-w / 2, w).Select(x => IronPile.Surface(f, x)), painted);
        }
        var pile = Nearest(renews: true);
        for (int i = 0; i < 200; i++)
        {
            var hit = pile.SalvoHit() - pile.Pos;
            // Nobody has dug here, so the heights of frame 0 apply. The lower limit of 1 keeps
            // hits off the ground line.
            Assert.InRange(hit.Y, 1, IronPile.Surface(0, Maths.FloorInt(hit.X)));
        }
    }

    public enum Help { None, Miner, LyingOre, Wreck }

    [Theory]
    [InlineData(Help.None)]
    [InlineData(Help.Miner)]
    [InlineData(Help.LyingOre)]
    [InlineData(Help.Wreck)]
    public void ABaseThatCannotGetIronIsGivenOneMinersWreck(Help help)
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        party.Until(() => w.Factory.HasMaterial, 20);
        foreach (var wreck in w.Wrecks) wreck.Object.Discard();
        w.Wrecks.Clear();
        party.Seconds(2);
        // Iron in the factory is enough to hold the gift back, even with no wreck left.
        Assert.Empty(w.Wrecks);

        if (help == Help.Miner) SpawnMiner(0);
        if (help == Help.Wreck) w.LayWreck(w.Hq.X, Robot.Role.Miner);
        // The drone sets out for this chunk, which is far enough away that it doesn't arrive before the check.
        if (help == Help.LyingOre) World.Under<OreShard>(w.Stage).Init(new(w.Factory.X + 1500, 0), default);
        party.Seconds(4);
        // The factory's iron goes only now, after the help has had 4 s in the world, so the wreck
        // can't be given too early.
        w.Factory.Belt.Restore([false, false, false]);
        w.Factory.loaded = false;
        party.Seconds(4);
        // guardWreck is the wreck that the game gives. The one laid by hand for Help.Wreck must
        // not show up there.
        Assert.Equal(help == Help.None, w.guardWreck.Lives());
        if (help != Help.None) return;
        Assert.Equal((Robot.Role.Miner, true), (Assert.Single(w.Wrecks).Job, w.guardWreck.HasAntenna()));
        Assert.InRange(w.guardWreck.X - w.Factory.X, -500, 500);
    }

    /// <summary>A newcomer may spend all his iron on robots that can neither dig nor build a way out of the pen.</summary>
    /// <param name="room">Whether his base has room for the wreck. Otherwise it lies on the factory's ore.</param>
    [Theory]
    [InlineData(4, false)]
    [InlineData(8, true)]
    public void ANewcomersWreckLiesOnHisSideOfTheRubble(int seed, bool room)
    {
        using var party = new Party("--seed=" + seed, "--tutorial");
        var w = party.World;
        party.Until(() => w.Factory.HasMaterial, 20);
        w.Factory.Belt.Restore([false, false, false]);
        w.Factory.loaded = false;
        party.Until(() => w.guardWreck.Lives(), 4);
        // HoldX gives back the same x only for a place within the limits that it keeps to.
        Assert.Equal((true, w.guardWreck.X), (w.TutorialRunning, w.HoldX(w.guardWreck.X)));
        // The two half widths add up to the distance at which wreck and ore just touch; any
        // nearer, they overlap.
        float fromOre = Math.Abs(w.guardWreck.X - w.FactoryOre.X), touching = Wreck.HalfFor(Robot.Role.Miner) + OreNode.HALF;
        Assert.Equal(room, fromOre > touching);
    }
}
