using Tarnwel;

namespace Game.Tests.Layout;

/// <summary>What comes back to the map while the game goes on.</summary>
public class GrowthTests
{
    [Theory]
    [InlineData("--seed=1")]
    [InlineData("--seed=2")]
    [InlineData("--seed=3 --biome=winter")]
    [InlineData("--seed=4 --biome=megapolis")]
    [InlineData("--seed=7 --biome=desert")]
    public void DugHeapsComeBackBehindTheirCaves(string keys)
    {
        using var party = new Party(keys.Split(' '));
        var world = party.World;
        int Standing() => IronPile.All.Count(pile => pile.Lives() && pile.Renews);
        foreach (var pile in IronPile.All.FindAll(pile => pile.Renews)) pile.Object.DiscardNow();
        party.Seconds(40);   // until the survey has seen that the ground is free again
        Assert.Equal(0, Standing());
        world.DawnIronPiles();
        int back = Standing();
        Assert.Equal(2 * World.CaveCount, back);   // CaveCount is that of one side
        world.DawnIronPiles();
        Assert.Equal(back, Standing());
    }

    /// <summary>In these worlds the ground of the first heap has become too tight for another.</summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(18, 1)]
    [InlineData(74, 3)]   // only in front of houses is there any room
    public void TheWindBringsANewHeapForOneThatWasDug(int seed, int visit)
    {
        using var party = new Party($"--seed={seed}", $"--biomevisit={visit}");
        var world = party.World;
        GameConfig.I.resources.windChance = 100;
        // The only heap that does not renew is the wind's own. Digging it sets the day of the next one.
        IronPile.All.Find(pile => !pile.Renews).Burst();
        party.Seconds(40);   // until the survey has seen that the ground is free again
        world.DawnIronPiles();
        Assert.False(world.WindPileStands());
        world.Day = world.WindPileDue;
        world.DawnIronPiles();
        Assert.True(world.WindPileStands());
    }

    /// <summary>Here a robot has broken on the only place for an orb that no house stands behind.</summary>
    [Fact]
    public void ATurretGetsItsOrbAlsoWhereLittleGroundIsLeft()
    {
        using var party = new Party("--seed=41");
        var world = party.World;
        var first = Assert.Single(world.Orbs);
        world.Orbs.Clear();
        first.Object.DiscardNow();
        world.LayWreck(first.X, Robot.Role.Builder);
        party.Seconds(16);   // for the survey to see the wreck
        Assert.True(world.SpawnNextOrb(unseen: false));
        Assert.Single(world.Orbs);
    }

    [Fact]
    public void CrushedAcidPlantsGrowAgain()
    {
        using var party = new Party("--seed=10", "--biomevisit=2");
        int atFirst = AcidPlant.All.Count;
        Assert.NotEqual(0, atFirst);
        foreach (var plant in AcidPlant.All.ToArray()) plant.Object.DiscardNow();
        party.Seconds(16);   // for the survey to see the free ground
        using (Dice.Seeded()) party.World.GrowAcidPlants(atStart: false);
        Assert.Equal(atFirst, AcidPlant.All.Count);
    }

    /// <param name="away">Pixels from the cave, negative towards the base.</param>
    /// <param name="charge">Grams of energy in the cocoon.</param>
    [Theory]
    [InlineData(100, 8)]
    [InlineData(225, 6)]
    [InlineData(-400, 4)]
    public void CocoonsNearACaveHoldMore(float away, int charge)
    {
        using var party = new Party("--seed=5");
        Assert.Equal(charge, party.World.CocoonCharge(World.CAVE_X + away));
    }

    /// <summary>The yard is the last ground on the left.</summary>
    [Fact]
    public void NoSatelliteFallsBehindTheColossusInItsYard()
    {
        using var party = new Party("--seed=7", "--biome=megapolis");
        for (int i = 0; i < 20; i++) Assert.InRange(party.World.SatelliteSpot(), -party.World.LayoutEdgeOf(-1), World.WorldHi);
    }

    [Fact]
    public void NoSatelliteFallsIntoTheCampAroundAPortal()
    {
        // As wide as World.OUTPOST_HALF.
        const float CAMP_HALF = 240;
        using var party = new Party("--seed=32");
        var world = party.World;
        foreach (var cave in world.Caves)
        {
            cave.SetFallen();
            world.MakeOutpost(cave.X, Maths.Side(cave.X), built: true);
        }
        for (int i = 0; i < 40; i++)
        {
            float x = world.SatelliteSpot();
            Assert.All(Outpost.All, camp => Assert.True(Math.Abs(x - camp.X) > CAMP_HALF, $"{x} lies in the camp at {camp.X}."));
        }
    }

    /// <summary>A titan has broken right where this world has room for the wind's heap.</summary>
    [Fact]
    public void NoHeapIsBlownUnderTheTitansPieces()
    {
        using var party = new Party("--seed=5", "--peace");
        TitanWreckPart.ClearAll();
        TitanWreckPart.Scatter(party.World, x: 2300, headDir: 1, fromY: 60);
        party.Seconds(12);   // for the pieces to come to rest, and the survey to see them
        for (int i = 0; i < 20; i++)
        {
            foreach (var old in IronPile.All.FindAll(pile => !pile.Renews)) old.Object.DiscardNow();
            using (Dice.Seeded()) party.World.PlaceWindPile(unseen: true);
            party.Frames();
            Assert.All(IronPile.All, pile => Assert.DoesNotContain(TitanWreckPart.All,
                part => Math.Abs(part.X - pile.X) < part.Half + IronPile.HALF));
        }
    }

    /// <summary>Otherwise a heap, an orb or a satellite would come to lie on what stands there.</summary>
    [Theory]
    [InlineData("--seed=5")]
    [InlineData("--seed=8 --biome=desert")]
    [InlineData("--seed=11 --biome=megapolis")]
    public void GroundThatIsTakenInANewWorldIsTakenAfterALoad(string keys)
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        string taken;
        using (var party = new Party([.. keys.Split(' '), file]))
        {
            taken = Taken(party.World);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party(file);
        Assert.Equal(taken, Taken(again.World));

        static string Taken(World world) => string.Join(' ', Enumerable.Range(-800, 1600).Select(static i => 10 * i)
            .Where(x => !world.GroundFree(x, gap: 0, Satellite.HALF)));
    }

    [Fact]
    public void APartyWhoseFileHasLostItsOreGetsNewOreAndNothingElseTwice()
    {
        string file = Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--save=" + file)) Assert.True(party.World.WriteSave());
        var save = SaveGame.ReadFile(file);
        save.ore.Clear();
        SaveGame.Write(save, file);
        using var again = new Party("--save=" + file);
        Assert.NotEmpty(again.World.OreNodes);
        Assert.Equal(save.acidPlants.Count, AcidPlant.All.Count);
        Assert.Equal(save.piles.Count, IronPile.All.Count);
    }

    [Fact]
    public void ASurveyJudgesAPlaceAgainBeforeItOffersIt()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        const int GAP = 150, STEP = 4;
        var atlas = world.SpotSurvey.Atlas(nameof(IronPile), IronPile.HALF, GAP, STEP, warn: false);
        float x = Pick(out bool wait);
        Assert.True(world.GroundFree(x, GAP, IronPile.HALF));
        Assert.False(wait);

        // The survey learns of a new heap only when it looks at that place again.
        world.MakeIronPile(x, IronPile.Kind.Renew);
        Assert.Equal(World.SPOT_CLEAN, atlas.Right[(int)(x / STEP)]);
        Assert.True(float.IsNaN(Pick(out _, x, x)));
        Assert.Equal(World.SPOT_TAKEN, atlas.Right[(int)(x / STEP)]);

        // Free places that the caller refuses are worth waiting for.
        Assert.True(float.IsNaN(Pick(out wait, ok: _ => false)));
        Assert.True(wait);

        // However many of them he refuses, the one that suits him is found.
        float last = STEP * Array.LastIndexOf(atlas.Right, (sbyte)World.SPOT_CLEAN);
        Assert.Equal(last, Pick(out _, ok: at => at == last));

        float Pick(out bool wait, float lo = 1500, float hi = 9000, Func<float, bool> ok = null) =>
            world.SpotSurvey.AtlasPick(atlas, sides: [1], lo, hi, World.SPOT_CLEAN, ok, pick: (from, _) => from, out wait);
    }
}
