using Tarnwel;

namespace Game.Tests.Hero;

public class HeroSaveTests
{
    /// <summary>The bits of "learned" are, from the right: walking, boosting, giving energy, going on foot.</summary>
    static readonly HeroSave SAVED = new()
    {
        x = -340, energy = 3.25f, facing = -1, kind = "spider", pack = "Горб 2", planks = 2,
        walked = 300, boosted = 20, given = 4, astroWalked = 7, learned = 0b0101,
    };

    [Fact]
    public void AHeroComesBackAsHeWasSaved()
    {
        using var drive = new Drive();
        drive.Hero.Restore(SAVED);
        Assert.Equal(Json.Write(SAVED, pretty: true), Json.Write(drive.Hero.Capture(), pretty: true));
        var hero = drive.Hero;
        Assert.Equal((true, false, true, false), (hero.KnowsWalk, hero.KnowsBoost, hero.KnowsGive, hero.KnowsAstro));
        drive.For(0.5f, axis: 1);
        Assert.True(drive.Hero.X > SAVED.x);
    }

    /// <summary>
    /// Energy lies in a backpack as grains of a gram each. Once they have settled, more fit in than can be stacked there at first,
    /// so the last ones are added some time after a load.
    /// </summary>
    [Theory]
    [InlineData("Мини",   11)]
    [InlineData("Горб 1", 17)]
    [InlineData("Горб 3", 31)]
    public void AFullBackpackComesBackFull(string pack, float energy)
    {
        using var drive = new Drive();
        drive.Hero.Restore(new() { pack = pack, energy = energy });
        drive.For(15);
        Assert.Equal(energy, drive.Hero.Energy);
    }

    /// <summary>Like the grains, more planks fit into a backpack once the first ones have settled.</summary>
    [Theory]
    [InlineData("Горб 2", 3)]
    [InlineData("Горб 5", 5)]
    public void AllPlanksComeBackIntoTheBackpack(string pack, int planks)
    {
        using var drive = new Drive();
        drive.Hero.Restore(new() { pack = pack, energy = 7, planks = planks });
        drive.For(15);
        Assert.Equal((planks, 0), (drive.Hero.Capture().planks, World.I.PlankBank));
        // They lie in it, and no longer wait for room.
        drive.Hero.ForgetDuePlanks();
        Assert.Equal(planks, drive.Hero.PackPlanks);
    }

    /// <summary>
    /// −1 is progress that an old file doesn't tell. If the pixels walked are missing, the hero counts as experienced and needs
    /// no lessons at all; if only those on foot are, he needs no lesson on foot. 1000000 is more than any lesson asks. The launch
    /// key's walker stays, and takes no more energy than its backpack holds.
    /// </summary>
    [Theory]
    [InlineData(-1,  20, 4,  7,  "1000000 1000000 1000000 1000000")]
    [InlineData(300, -1, -1, -1, "300 0 0 1000000")]
    public void OlderFilesAreRead(float walked, float boosted, float given, float astro, string after)
    {
        using var drive = new Drive("--walker=tracks");
        var hero = drive.Hero;
        hero.Restore(new() { kind = "spider", energy = 99, walked = walked, boosted = boosted, given = given, astroWalked = astro });
        Assert.Equal(after, $"{hero.SelfPx} {hero.BoostPx} {hero.GivenGrams} {hero.AstroPx}");
        Assert.Equal((hero.MaxEnergy, "tracks", false), (hero.Energy, hero.Kind.Id, hero.KnowsWalk));
    }
}
