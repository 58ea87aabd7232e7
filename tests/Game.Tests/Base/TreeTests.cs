/*
 * Drives the tree at the base through its stages, from ruin to released oxygen, and checks level,
 * dome, price, sound and saved record on the way. Tests mostly create a Garden, move it with
 * Reach, Pay and Sweep or jump ahead with Showcase and Restore, then let Party run frames or
 * seconds before they look at the result. Settings are changed on the shared GameConfig.I, so a
 * change acts on the running tree, and whether it comes before or after Reach is part of the case.
 * Where a test ends in Party.Until, that time-limited wait is itself the check.
 */
using Game.Tests.Audio;
using Tarnwel;
using static Tarnwel.TreeCore;

namespace Game.Tests.Base;

public class TreeTests
{
    [Fact]
    public void FromTheRuinToTheFreeTree()
    {
        using var garden = new Garden();
        Assert.Equal((Stage.Ruined, 0, 0), (garden.Tree.At, garden.Tree.Level, garden.Tree.DomeLevel));

        // Each round begins with the dome one step ahead of the tree: level 0 stands under dome 1
        // when it calls for water, and level 4 under dome 5. Growth then closes the gap, and the
        // next dome has to be paid.
        for (int level = 0; level < TOP_LEVEL; level++)
        {
            garden.Reach(Stage.NeedWater);
            Assert.Equal((level, level + 1), (garden.Tree.Level, garden.Tree.DomeLevel));
            garden.Reach(Stage.Harvesting);
        }
        garden.Reach(Stage.Opening);
        // The plinth's repair and five domes.
        Assert.Equal(6 + 4 + 5 + 6 + 7 + 8, garden.Spent, 0.01);
        // Reaching Opening has spent 36 grams and nothing of the release, which is paid only here:
        // 36 + 15 = 51.
        garden.Pay();
        const int RELEASE = 15;
        Assert.Equal(36 + RELEASE, garden.Spent, 0.01);
        garden.Party.Frames(2);

        // The day has already begun, so the release is tomorrow: until then the glass stays.
        garden.Party.Seconds(3);
        Assert.Equal((Stage.Opening, 5, false), (garden.Tree.At, garden.Tree.DomeLevel, garden.World.OxygenFreed));
        // Only the day is moved on, so payment and dome remain as they were and the new date is
        // what lets the release start.
        garden.World.Day++;

        // Eight seconds before nightfall the hour of the release has passed, so it begins at once.
        garden.World.CycleT = World.DayLength - 8;
        garden.Party.Seconds(6);
        Assert.True(garden.World.OxygenFreed);
        Assert.Equal((Stage.Open, 0, 0f), (garden.Tree.At, garden.Tree.DomeLevel, garden.Tree.Energy));
    }

    /// <summary>A free tree needs no care: gardeners visit it if there are any, but no lamp may ask players to buy one.</summary>
    [Fact]
    public void AFreeTreeCallsNoGardenerWhomTheBaseLacks()
    {
        using var garden = new Garden();
        // Capturing, altering and restoring a record puts the tree into a state without playing up
        // to it. Fields that aren't named here keep the values of the running tree.
        var free = garden.Tree.Capture();
        (free.at, free.level, free.careWait) = ((int)Stage.Open, TOP_LEVEL, 1);
        garden.Tree.Restore(free);
        garden.Party.Seconds(2);
        Assert.False(garden.Tree.Calling);
        garden.World.SpawnRobot(side: 1, 3000, Robot.Role.Waterer);
        garden.World.SpawnRobot(side: 1, 3000, Robot.Role.Harvester);
        garden.Party.Until(() => garden.Tree.Calling, 15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGardenersDoorIsHeardOnlyWhereThereIsGlass(bool dome)
    {
        using var party = new Party("--seed=5", "--dome=3", "--peace", "--calm");
        party.Frames(5);
        var (w, tree) = (party.World, party.World.worldTree);
        var free = tree.Capture();
        (free.at, free.domeLevel, free.careWait) = ((int)Stage.Open, 0, 1);
        // With a dome the party's own tree, set up by --dome=3, is left as it is. Only the case
        // without glass restores the altered record.
        if (!dome) tree.Restore(free);
        foreach (var role in (Robot.Role[])[Robot.Role.Waterer, Robot.Role.Harvester]) w.SpawnRobot(side: 1, tree.X - 100, role);
        bool heard = false;
        party.Until(() =>
        {
            // The sound is looked up before the portal is, at every check, so one that is heard at
            // the very check that ends the wait still counts.
            heard |= SoundStage.Heard("dome_door").Length > 0;
            return tree.PortalOpen;
        }, 60);
        Assert.Equal(dome, heard);
    }

    /// <summary>Oxygen sounds when the crown has turned blue. Its settings could put that off until the show was over.</summary>
    [Fact]
    public void TheReleaseIsHeardHoweverSlowlyTheCrownIsSetToTurnBlue()
    {
        using var garden = new Garden();
        var cfg = GameConfig.I.tree;
        (cfg.oxyGather, cfg.oxyFacet, cfg.oxyBloomDelay, cfg.oxyBloomT) = (0.7f, 0.5f, 0, 0.1f);
        garden.World.hero.X = garden.Tree.X + 200;
        garden.Tree.BurstOxygen(toNoon: 0, unpaid: 0);
        // The limit is the length of the show itself, openTime + oxyTime. A sound that waited for
        // the slow crown beyond that would come too late.
        garden.Party.Until(() => SoundStage.Heard("oxygen").Length > 0, cfg.openTime + cfg.oxyTime);
    }

    [Fact]
    public void AReleaseThatCostsNothingWaitsForNoPayment()
    {
        using var garden = new Garden();
        // The price has to be 0 before Opening is reached, since the case is a release that is
        // free from its first frame. Pay is never called here.
        GameConfig.I.tree.openCost = 0;
        garden.Reach(Stage.Opening);
        garden.Party.Frames(3);
        Assert.False(garden.Tree.AsksRelease);
    }

    /// <summary>The developers' tools can let a tree grow, or free its oxygen, while the plinth asks for a dome.</summary>
    [Fact]
    public void ATreeThatIsHurriedOnNoLongerAsksForWhatItHasSkipped()
    {
        using var garden = new Garden();
        garden.Reach(Stage.Harvesting);
        garden.Party.Until(() => garden.Plinth.Want > 0, 5);
        // The tree is at level 1 and the plinth asks for the second dome. Boost takes the tree to
        // level 2, so the plinth must now ask the price of the third.
        garden.Tree.Boost();
        garden.Party.Frames(2);
        Assert.Equal((2, GameConfig.I.tree.domeCost3), (garden.Tree.Level, garden.Plinth.Want));
        garden.Tree.BurstOxygen(toNoon: 5, unpaid: 0);
        garden.Party.Frames(2);
        Assert.False(garden.Plinth.Taker.CanAccept());
    }

    /// <param name="away">Whether the hour passes while the ground stands still, as its players are in space.</param>
    [Theory]
    [InlineData("--eclipse", false)]
    [InlineData("--calm", false)]   // a cave falls
    [InlineData("--calm", true)]
    public void APaidReleaseIsHeldOnItsDayWhateverTheSkyLooksLike(string key, bool away)
    {
        using var party = new Party("--final", key, "--peace", "--seed=5");
        var world = party.World;
        party.Until(() => world.Tree.Alive() is { At: Stage.Opening }, 20);
        int day = world.Day;
        // A day whose sky is already red is left alone. Otherwise the fall of a cave is reported,
        // so that each case has something unusual going on when the hour comes.
        if (!world.SkyRedToday) world.CaveFell(null);
        party.Frames(2);
        if (away) world.HoldTime(on: true);
        party.Frames(2);
        // With players present the clock stops 2 short of the end of the gathering, and the last
        // stretch is played. When they are away it jumps 20 past the end while time is held, so
        // the release has to be caught up with once the hold is lifted.
        world.CycleT += world.Tree.GatherLeft + (away ? 20 : -2);
        if (away) world.HoldTime(on: false);
        party.Until(() => world.OxygenFreed, 10);
        // The day must be the one noted before the clock was moved, and still light: a release put
        // off to the night or to the next day fails here.
        Assert.Equal((day, false), (world.Day, world.IsNight));
    }

    [Fact]
    public void ADomeTakesEightBoltsAndBreaksAtTheNinth()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(2);
        // The number of the picture of cracks after each bolt.
        int[] cracks = [3, 6, 9, 12, 14, 17, 20, 23];
        foreach (int picture in cracks)
        {
            tree.HitDome(GameConfig.I.weather.boltDomeDamage);
            Assert.Equal(picture, tree.Cracks);
        }
        // The ninth blow takes the dome from any level straight to 0, but not the tree's own
        // level. That is why the price asked after the sweeping is again that of the third dome.
        tree.HitDome(GameConfig.I.weather.boltDomeDamage);
        Assert.Equal((Stage.NeedDome, 0, true, true), (tree.At, tree.DomeLevel, tree.Shards, tree.RaidCall));

        // The next dome isn't sold before the shards are gone.
        garden.Party.Frames(3);
        Assert.Equal(0, garden.Plinth.Want);
        garden.Sweep();
        garden.Party.Frames();
        Assert.Equal((false, GameConfig.I.tree.domeCost3), (tree.Shards, garden.Plinth.Want));
    }

    /// <summary>The old dome comes down from its top while the new one rises.</summary>
    [Fact]
    public void GlassThatIsTakenDownTakesItsCracksWithIt()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        garden.Reach(Stage.Harvesting);
        // One point short of breaking, so the glass is cracked but still stands when the next dome
        // is paid.
        tree.HitDome(GameConfig.I.tree.domeHp - 1);
        garden.Reach(Stage.Building);
        Assert.True(tree.DomeCracked);
        tree.RaiseDome(GameConfig.I.tree.domeTime / 2);
        garden.Party.Frames();
        var cracks = tree.Object.Find("cracks").Get<SpriteRenderer>().Sprite.Texture;
        // Pixels are stored row by row, so the last opaque index divided by the width is the
        // highest row with a crack: in a picture 100 wide, index 1250 lies in row 12. Rows count
        // upward from the bottom, and halfway through the work only the lower half may still show
        // cracks.
        int top = Array.FindLastIndex(cracks.Pixels.ToArray(), static pixel => pixel.A > 0) / cracks.Width;
        Assert.InRange(top, cracks.Height / 2 - 10, cracks.Height / 2);
        // DomeCracked is already false although cracks of the old glass are still drawn, as the
        // lines above have just found.
        Assert.False(tree.DomeCracked);
    }

    /// <summary>The settings window pauses the game, and takes a 0 for any time.</summary>
    [Theory]
    [InlineData(Stage.Fixing)]
    [InlineData(Stage.Building)]
    [InlineData(Stage.Growing)]
    public void WorkThatIsSetToTakeNoTimeInAPauseIsDoneAfterIt(Stage work)
    {
        using var garden = new Garden();
        garden.Reach(work);
        var cfg = GameConfig.I.tree;
        // The times drop to 0 only after the work has begun, so progress is measured against a
        // length that no longer exists.
        cfg.fixTime = cfg.domeTime = cfg.growTime1 = 0;
        Halt.Paused = true;
        garden.Party.Frames(2);
        // Both calls are made in each case, whatever the stage, and while the game is still
        // paused. They must neither spoil the progress nor keep the tree from getting to
        // NeedHarvest later.
        garden.Plinth.Repair(Time.Delta);
        garden.Tree.RaiseDome(Time.Delta);
        Halt.Paused = false;
        garden.Party.Frames();
        garden.Reach(Stage.NeedHarvest);
    }

    /// <summary>The settings window takes a 0 for any price, too.</summary>
    [Fact]
    public void ATreeThatIsSetToNeedNothingAtAllReleasesItsOxygen()
    {
        using var garden = new Garden();
        // Reflection reaches each public float field, so a setting added later is covered without
        // a change here. Fields of other types keep their values. It works because the tree's
        // settings are an object that is changed in place, not a copy.
        foreach (var setting in typeof(GameConfig.TreeCfg).GetFields())
            if (setting.FieldType == typeof(float)) setting.SetValue(GameConfig.I.tree, 0f);
        garden.Reach(Stage.Opening);
        garden.Party.Frames(2);
        garden.World.Day++;
        garden.Party.Until(() => garden.Tree.Freed, World.DayLength);
        Assert.True(garden.World.OxygenFreed);
    }

    [Fact]
    public void ANewDomeIsClearEvenIfTheLastOneBrokeInAcidRain()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        var glass = tree.Object.Find("dome").Get<SpriteRenderer>();
        tree.Showcase(2);
        Weather.I.Force(Weather.Phase.Storm, Weather.RainKind.Acid);
        // Acid rain tints the glass gradually. The dome is broken only when the tint is plain to
        // see, or the new one would have nothing to inherit.
        garden.Party.Until(() => glass.Color.B < 0.5f, 90);
        tree.Shatter();
        Weather.I.Force(Weather.Phase.Clear, Weather.RainKind.Water);
        // The shards must go first, because no new dome is sold while they lie there.
        garden.Sweep();
        garden.Reach(Stage.Building);
        garden.Party.Until(() => glass.Color == Color.White, 90);
    }

    [Fact]
    public void TheBlueGasStaysWhenTheLastLevelIsHarvested()
    {
        using var garden = new Garden();
        // One level below the top, so the harvest that follows is the last one and leads to
        // Opening instead of another dome.
        garden.Tree.Showcase(TOP_LEVEL - 1);
        garden.Reach(Stage.Harvesting);
        garden.Party.Until(() => garden.Tree.At == Stage.Opening, 5);
        Assert.Equal(1, garden.Tree.Capture().gasFill);
    }

    [Fact]
    public void WeldersCloseEveryPixelAndANewHitOpensThoseOfThePresentPictureAgain()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(2);
        tree.HitDome(3);
        var map = DomeCracks.Of(tree.DomeLevel);
        // Welding goes back picture by picture, so closing picture 3 takes the pixels added by
        // pictures 3, 2 and 1 together.
        int total = Enumerable.Range(1, 3).Sum(frame => map.Order(frame).Length);
        float pixel = 1 / GameConfig.I.tree.mendRate;
        // Time for ten and a half pixels closes ten. The half keeps a rounding error from tipping
        // the count to 9 or 11.
        tree.MendDome(pixel * 10.5f);
        Assert.Equal((3, 10), (tree.Cracks, tree.Healed));
        // Too weak a blow to bring on the next picture, yet it opens the ten closed pixels again,
        // so the whole total is due once more.
        tree.HitDome(0.01f);
        Assert.Equal((3, 0), (tree.Cracks, tree.Healed));
        tree.MendDome(pixel * (total - 1));
        Assert.Equal(1, tree.Cracks);
        tree.MendDome(pixel);
        Assert.Equal((0, 0f), (tree.Cracks, tree.Wear));
    }

    /// <summary>The glass of a paid dome jumps at random, and not alike on two machines.</summary>
    [Fact]
    public void WeldersStandFirmWhileTheDomeBoils() => Assert.Equal(StandsAtABoilingDome(seed: 1), StandsAtABoilingDome(seed: 2));

    /// <summary>
    /// Returns where a welder would stand after each step of mending, until no crack is left. The
    /// two seeds make the glass jump differently, so equal arrays show that the stand doesn't
    /// depend on SharedRandom.
    /// </summary>
    static float[] StandsAtABoilingDome(int seed)
    {
        using var garden = new Garden();
        SharedRandom.Seed(seed);
        GameConfig.I.tree.oxyBoilShake = 6000;
        garden.Tree.BurstOxygen(toNoon: 30, unpaid: 0);
        var saved = garden.Tree.Capture();
        // Nearly the greatest wear a standing dome can have, which gives the loop below many steps
        // to compare.
        saved.wear = GameConfig.I.tree.domeHp - 1;
        garden.Tree.Restore(saved);
        garden.Party.Seconds(15);
        var cracks = garden.Tree.Object.GetAll<SpriteRenderer>().First(static layer => layer.Object.Name == "cracks").Object;
        var (stands, places) = (new List<float>(), new HashSet<Vector2>());
        while (garden.Tree.Cracks > 0)
        {
            garden.Tree.MendDome(5);
            garden.Party.Frames();
            stands.Add(garden.Tree.MendStandX(side: 1));
            places.Add(cracks.Position);
        }
        // Guards against an empty success: if the glass stood still, the seeds would agree without
        // proving anything.
        Assert.True(places.Count > 1, "the glass hasn't jumped");
        return [.. stands];
    }

    [Fact]
    public void EveryPictureOfCracksIsClosedUntilThePictureBeforeIsLeft()
    {
        using var garden = new Garden();
        for (int level = 1; level <= TOP_LEVEL; level++)
        {
            var map = DomeCracks.Of(level);
            var painted = new Color32[map.W * map.H];
            for (int frame = 1; frame < map.Frames; frame++)
            {
                int[] order = map.Order(frame);
                Assert.Equal(order.Length, order.Distinct().Count());
                // With all pixels of its order healed, a picture must look just like the one
                // before it. Frames start at 1 because frame 0 has no predecessor. The buffer is
                // used again for each frame, so Paint must also clear what it no longer shows.
                map.Paint(painted, frame, palette: frame, healed: order.Length);
                for (int i = 0; i < painted.Length; i++) Assert.Equal(map.Has(frame - 1, i), painted[i].A != 0);
            }
        }
    }

    [Theory]
    [InlineData(Stage.Planting, Stage.NeedPlanter)]
    [InlineData(Stage.Watering, Stage.NeedWater)]
    [InlineData(Stage.Harvesting, Stage.NeedHarvest)]
    [InlineData(Stage.Growing, Stage.Growing)]
    public void WorkInProgressIsSavedAsTheCallBeforeIt(Stage now, Stage saved)
    {
        using var garden = new Garden();
        garden.Reach(now);
        garden.Party.Frames(2);
        var record = garden.Tree.Capture();
        // Only Growing is saved as itself, and so only it keeps the time it has run. Work of a
        // gardener goes back to its call and starts from 0.
        Assert.Equal(((int)saved, now == saved), (record.at, record.stageT > 0));
        garden.Tree.Restore(record);
        Assert.Equal(saved, garden.Tree.At);
        Assert.True(garden.Plinth.Ready);
    }

    [Fact]
    public void ADamagedOrOldRecordGivesAPossibleTree()
    {
        using var garden = new Garden();
        // Nearly every field is out of range. Restore brings them back to a limit: level 9 and
        // dome 7 become 5, energy 500 becomes 6, and a plinth repaired to 3 counts as 1. A payment
        // of 5 towards a wish of -2 leaves both at 0.
        garden.Tree.Restore(new()
        {
            at = 99, level = 9, energy = 500, domeLevel = 7, wear = -1, cracks = 23,
            plinthFixed = 3, plinthWant = -2, plinthPaying = 5,
        });
        // The store of a tree of the highest level holds 6 grams.
        Assert.Equal((Stage.Open, 5, 6f, 5), (garden.Tree.At, garden.Tree.Level, garden.Tree.Energy, garden.Tree.DomeLevel));
        Assert.Equal((23, 1f, 0f, 0f), (garden.Tree.Cracks, garden.Plinth.Fixed, garden.Plinth.Want, garden.Plinth.Paying));
        garden.Party.Frames(3);
    }

    [Fact]
    public void ADryTreeGivesLessAndInTheEndLosesWhatItHas()
    {
        using var garden = new Garden();
        var tree = garden.Tree;
        tree.Showcase(4);
        garden.Party.Seconds(10);
        // At 5 grams in 26 seconds, ten seconds give about 1.92 grams, well short of a full store
        // that would hide the rate.
        float full = tree.Energy;
        // A tree of level 4 fills its store of 5 grams in 26 seconds.
        Assert.InRange(full, 1.8f, 2);
        // Thirst and withering follow one another, each now lasting 1, so two seconds are enough
        // to dry the tree out completely.
        GameConfig.I.tree.thirstTime = GameConfig.I.tree.witherTime = 1;
        garden.Party.Seconds(2);
        Assert.Equal(1, tree.Wither);
        // Measured again, as the energy has changed while the tree was drying out.
        full = tree.Energy;
        garden.Party.Seconds(10);
        // Quite dry, it no longer makes any energy, and loses a gram in 20 seconds.
        Assert.Equal(full - 0.5f, tree.Energy, 0.02);
    }

    [Fact]
    public void TheTreeSaysWhatItWaitsFor()
    {
        using var garden = new Garden();
        DebugForced = true;
        garden.Party.Frames(2);
        Assert.Contains("Ждёт: героя: оплатить ремонт постамента, внесено 0.0 из 6 г · 0 с", garden.Tree.DebugReport());
        garden.Tree.Showcase(2);
        // The report rounds to whole seconds: 1.8 is shown as 2. Showcase(2) also explains the
        // dome in the text, level 2 standing under dome 3.
        garden.Party.Seconds(1.8f);
        string report = garden.Tree.DebugReport();
        Assert.Contains("Дерево: зовёт лейку 2 с · ступень 2 · колба 3\nЖдёт: лейку (полив по стадии)", report);
        Assert.Contains("Огни: зелёный (лейка)\nЗаказы: лейка по стадии\nЛифт: свободен", report);
        // The flag is static and outlives the garden, so it is put back for the tests that follow.
        DebugForced = false;
    }
}
