using Tarnwel;

namespace Game.Tests.Layout;

/// <summary>Whole worlds as the planner lays them out.</summary>
public class PlanTests
{
    static readonly string[] BIOMES = ["wastes", "desert", "winter", "islands", "megapolis"];

    /// <summary>Every biome with one, two and three caves on a side.</summary>
    public static TheoryData<string, int> Worlds()
    {
        var worlds = new TheoryData<string, int>();
        foreach (string biome in BIOMES)
            for (int caves = 1; caves <= World.MAX_CAVES; caves++) worlds.Add(biome, caves);
        return worlds;
    }

    [Theory]
    [MemberData(nameof(Worlds))]
    public void EverythingFindsItsPlace(string biome, int caves)
    {
        for (int seed = 1; seed <= 3; seed++)
        {
            using var party = new Party($"--seed={seed * 7 + caves}", "--biome=" + biome, "--caves=" + caves);
            var world = party.World;
            Assert.Equal(caves, World.CaveCount);
            Assert.Contains(party.Said, line => line.StartsWith("Разметчик: порядок крупного", StringComparison.Ordinal));
            Assert.DoesNotContain(party.Said, line => line.StartsWith("Разметчик: толчок", StringComparison.Ordinal));
            Assert.Empty(party.Unplaced);
            Assert.Empty(world.CheckLayout().ConvertAll(static trouble => trouble.ToString()));
            Assert.False(float.IsNaN(world.SatelliteSpot()));
            // A place outside the range that a save may hold would be another one after each load.
            Assert.Equal("", NumberGate.Faults(world.Capture()));
            StandsApart(world);
            BigThingsKeepTheirOrder(world);
            CanBeReached(world);
        }
    }

    /// <summary>The caravan reaches its oases in half a sol. speed: its pixels per second. day: seconds from dawn to dusk.</summary>
    [Theory]
    [InlineData(5, 170, 5)]
    [InlineData(20, 15, 5)]
    [InlineData(5, 170, 7)]   // the camp lies so that an oasis would be in the headquarters
    public void TheOasesOfAShortTripStayWhereTheyAre(float speed, float day, int seed)
    {
        GameConfig.SaveFields(file => (file.resources.caravanSpeed, file.world.dayLength) = (speed, day));
        using var party = new Party("--seed=" + seed, "--biome=desert", "--biomevisit=3");
        // Places outside the range that a save may hold would be others after each load.
        Assert.Equal("", NumberGate.Faults(party.World.Capture()));
    }

    [Fact]
    public void TheWeedHasItsPlaceHoweverFarThingsStandApart()
    {
        GameConfig.SaveFields(static file => file.layout.clearance = 100);
        using var party = new Party("--seed=5", "--biome=winter");
        Assert.False(float.IsNaN(party.World.weedPlotX));
    }

    /// <summary>The settings may leave out so many walls that there are no two for the tree to stand between.</summary>
    [Theory]
    [InlineData("winter", 5)]
    [InlineData("megapolis", 7)]
    public void TheTreeKeepsOffTheBaseWhereWallsAreFew(string biome, int seed)
    {
        GameConfig.SaveFields(static file => file.layout.wallCaveGap = 1500);
        using var party = new Party("--seed=" + seed, "--biome=" + biome);
        Assert.InRange(Math.Abs(party.World.Plinth.X), 1000, World.CAVE_X);
    }

    /// <summary>Neither the sea nor the map's end keeps a walker or a robot from anything that stands in the world.</summary>
    static void CanBeReached(World world)
    {
        // Pixels from which a thing can still be used.
        const float ARM = 60;
        foreach (var thing in Scenes.All<Entity>())
        {
            float stop = world.ClampMap(Water.Hold(world.Hq.X, thing.X, flies: false, Water.ROBOT_SHORE_KEEP));
            Assert.True(Math.Abs(stop - thing.X) <= ARM, $"seed {World.Seed}: the way to {thing.GetType().Name} at {thing.X} ends at {stop}");
        }
    }

    [Fact]
    public void NoWallIsPlannedBehindTheWater()
    {
        using var party = new Party("--seed=5", "--biome=islands", "--caves=2");
        var (lo, hi) = Assert.Single(World.StraitPlan);
        float shore = Math.Min(Math.Abs(lo), Math.Abs(hi));
        for (int seed = 1; seed <= 200; seed++)
        {
            SharedRandom.Seed(seed);
            Assert.All(World.RollWalls(extra: 0, Math.Sign(lo)), wall => Assert.InRange(wall, 0, shore));
        }
    }

    /// <summary>No two things that a walker meets share their ground.</summary>
    static void StandsApart(World world)
    {
        var things = new List<(string what, float lo, float hi)>();
        foreach (var ore in world.OreNodes)
        {
            // Among the trees, two ore nodes may lie in a heap.
            float half = world.InForest(ore.X) ? World.ORE_HEAP_HALF : OreNode.HALF;
            things.Add(("ore", ore.X - half, ore.X + half));
        }
        foreach (var rock in world.Rocks) things.Add(("rock", rock.X - Rock.HALF, rock.X + Rock.HALF));
        foreach (var wall in world.Walls) things.Add(("wall", wall.X - Wall.HALF_W, wall.X + Wall.HALF_W));
        foreach (float stop in world.TurretStops()) things.Add(("turret", stop - World.TURRET_HALF, stop + World.TURRET_HALF));
        foreach (var cave in world.Caves) things.Add(("cave", cave.X - World.CAVE_HALF, cave.X + World.CAVE_HALF));
        foreach (var pile in Scenes.All<IronPile>()) things.Add(("pile", pile.X - IronPile.HALF, pile.X + IronPile.HALF));
        foreach (var lab in world.Labs) things.Add(("lab", lab.X - TurretLab.HALF, lab.X + TurretLab.HALF));
        foreach (var (lo, hi) in World.StraitPlan) things.Add(("strait", lo, hi));
        things.Add(("plinth", world.Plinth.SpanLeft, world.Plinth.SpanRight));
        things.Add(("base", -Hq.HALF_W, Hq.HALF_W));
        things.Sort((a, b) => a.lo.CompareTo(b.lo));
        for (int i = 1; i < things.Count; i++)
            Assert.True(things[i - 1].hi <= things[i].lo, $"seed {World.Seed}: {things[i - 1]} {things[i]}");
    }

    static void BigThingsKeepTheirOrder(World world)
    {
        foreach (float x in new[] { World.HiveX, World.CarouselX, World.SmelterX })
            Assert.InRange(x, World.WorldLo, World.WorldHi);
        // One of these two workshops lies before the first cave, on Const0FactorySide. The tree's plinth lies on the other side.
        Assert.Single(new[] { World.HiveX, World.CarouselX }, x => Math.Abs(x) < World.CaveAt(1));
        Assert.NotEqual(World.Const0FactorySide, Math.Sign(world.Plinth.X));
        float shaft = world.plannedShaftX;
        Assert.Equal(Biomes.Current.Shaft, !float.IsNaN(shaft));
        if (float.IsNaN(shaft)) return;
        Assert.Equal(World.BossSide, Math.Sign(shaft));
        Assert.InRange(Math.Abs(shaft), World.CaveAt(Math.Max(World.CaveCount - 1, 1)), World.WorldHi - World.WorldLo);
    }

    /// <summary>
    /// With landmarks as large as they will ever be, under many seeds, with the titan's code known and unknown. Without the
    /// rocket's workshops, nobody could leave a biome that he came to without a rocket.
    /// </summary>
    [Theory]
    [MemberData(nameof(Worlds))]
    public void LargeThingsFindAnOrderBetweenTheCaves(string biome, int caves)
    {
        using var party = new Party("--seed=5", "--biome=" + biome, "--biomevisit=3", "--caves=" + caves);
        // Ends of each landmark's ground, relative to its x. The shaft's has room for the titan's pieces on both sides.
        (float lo, float hi) derelictEnds = (-550, 600), forestEnds = (-480, 480), glassworksEnds = (-330, 300);
        (float lo, float hi) oracleEnds = (-450, 450), shaftEnds = (-640, 640), instituteEnds = (-430, 430);
        for (int seed = 1; seed <= 40; seed++)
        {
            SharedRandom.Seed(seed);
            TitanKey.Found = seed % 2 == 0;
            Assert.True(party.World.SequencePlan(Wide(derelictEnds), Wide(forestEnds), Wide(glassworksEnds), Wide(oracleEnds),
                out float derelict, out float forest, out float glassworks, out float oracle, out float shaft));
            List<(float lo, float hi)> spans =
            [
                Ground(derelict, derelictEnds), Ground(forest, forestEnds), Ground(glassworks, glassworksEnds),
                Ground(oracle, oracleEnds), Ground(shaft, shaftEnds), Ground(World.InstituteX, instituteEnds),
                .. Enumerable.Range(0, 3).Select(Workshop),
                .. World.seqPileX.Values.Select(x => (x - IronPile.HALF, x + IronPile.HALF)),
            ];
            spans = [.. spans.Where(span => !float.IsNaN(span.lo)).OrderBy(span => span.lo)];
            for (int i = 1; i < spans.Count; i++)
                Assert.True(spans[i].lo - spans[i - 1].hi >= World.BIG_GAP - 1, $"{seed}: {spans[i - 1]} {spans[i]}");
            Assert.DoesNotContain(spans, span => World.ToCave((span.lo + span.hi) / 2) < World.CaveRing);
            // The pixels by which the map grows at its boss's end.
            Assert.InRange(World.RUBBER_R, 0, World.SAFE_MAX);
        }

        static (float lo, float hi) Ground(float x, (float lo, float hi) ends) => (x + ends.lo, x + ends.hi);
        static (float lo, float hi) Workshop(int f) => Ground(World.SeqFactoryX(f), World.Foot(f));

        static Tarnwel.Layout.Bulk Wide((float lo, float hi) ends) =>
            Tarnwel.Layout.Bulk.Of("", new Rect(ends.lo, 0, ends.hi - ends.lo, 200));
    }

    /// <summary>
    /// A party flies through all biomes and back, with the titan's code known or unknown, and with or without a rocket that the
    /// station has approved. Each holds all that its next step needs, also as it is loaded from its record.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void EveryBiomeHoldsWhatThePartyStillNeeds(bool codeKnown, bool rocketApproved)
    {
        using var party = new Party("--seed=5", "--peace");
        // The later a biome is visited for the first time, the more caves it has.
        string[] ways = codeKnown ? [.. BIOMES.Reverse(), BIOMES[^1]] : [.. BIOMES[1..], BIOMES[0]];
        foreach (string biome in ways)
        {
            var left = party.World;
            (TitanKey.Found, left.RocketApproved) = (codeKnown, rocketApproved);
            Assert.True(left.FlyTo(Biomes.ByKey(biome), towerGone: true));
            party.Until(() => party.World.Lives() && party.World != left && !World.FreshPass && !World.Departing, 5);
            var w = party.World;
            Assert.Equal((biome, codeKnown, rocketApproved), (Biomes.Current.Key, TitanKey.Found, w.RocketApproved));
            Assert.True(rocketApproved || w.RocketHive.Lives() && w.RocketCarousel.Lives() && w.RocketSmelter.Lives());
            Assert.True(codeKnown || World.FirstBiome || w.Institute.Lives());
            Assert.Empty(new WorldChecklist(w).Checklist());
            CanBeReached(w);
        }
    }

    [Fact]
    public void ANewPlayersBaseIsAPen()
    {
        using var party = new Party("--seed=5", "--tutorial");
        var world = party.World;
        Assert.InRange(World.PenLo, -World.WallSlots(side: -1)[0], World.ConveyorLeft);
        Assert.InRange(World.PenHi, world.StationHi(), World.WallSlots(side: 1)[0]);
        Assert.Equal([true, true], world.PenWalls.Select(wall => wall.X > World.PenLo && wall.X < World.PenHi));
        Assert.Equal([world.FactoryOre], world.OreNodes.Where(ore => ore.X > World.PenLo && ore.X < World.PenHi));
        Assert.Equal([world.StarterRock], world.Rocks.Where(rock => rock.X > World.PenLo && rock.X < World.PenHi));
    }

    [Fact]
    public void TheCaravanHasAnOasisOnEitherSide()
    {
        using var party = new Party("--seed=5", "--biome=desert");
        var caravan = party.World.Caravan;
        Assert.Equal(Math.Sign(caravan.X), -party.World.LaunchSide);
        Assert.True(caravan.OasisL < World.ConveyorLeft && caravan.OasisR > party.World.StationHi());
        foreach (float oasis in new[] { caravan.OasisL, caravan.OasisR }) Assert.True(World.ToCave(oasis) > 260);
    }
}
