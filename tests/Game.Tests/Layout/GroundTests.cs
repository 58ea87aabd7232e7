using Tarnwel;

namespace Game.Tests.Layout;

public class GroundTests
{
    /// <summary>Hours of the sky's clock: it counts from 0 to 1 by day, and from 1 to 2 by night.</summary>
    const float NOON = 0.5f, MIDNIGHT = 1.5f;

    /// <summary>The biome's number.</summary>
    const int DESERT = 2;

    /// <summary>A biome whose sheets nobody has painted, for as long as the test runs.</summary>
    sealed class Unpainted : IDisposable
    {
        readonly BiomeCard card = Biomes.All[0];
        readonly BiomeSoil painted = Biomes.All[0].Soil;

        public Unpainted() => card.Soil = BiomeSoil.Unpainted("nowhere");
        public void Dispose() => card.Soil = painted;
    }

    [Fact]
    public void AWorldWithoutItsSheetsHasGreyGroundAndSaysNothing()
    {
        using var soil = new Unpainted();
        using var party = new Party("--seed=5");
        party.Frames(20);

        var ground = party.World.groundLayer.Sprite;
        Assert.Equal(BiomeSoil.STUB, ground.Texture[3, 3]);
        Assert.Equal(Tex.One("ground").Bounds.H, ground.Bounds.H);
        foreach (var layer in party.World.layers)
            if (layer.Sr != party.World.groundLayer) Assert.Equal(0, layer.Sr.Sprite.Texture[3, 3].A);
        Assert.DoesNotContain(party.Said, line => line.Contains("nowhere"));
    }

    [Fact]
    public void WindowsOfTheDeadCityAreLitOnlyThereAndOnlyAtNight()
    {
        using var party = new Party("--seed=5", "--biome=megapolis", "--peace");
        Assert.False(AnyWindowIsLit(party, NOON));
        Assert.True(AnyWindowIsLit(party, MIDNIGHT));
        World.Biome = DESERT;
        party.World.ReskinGround();
        Assert.False(AnyWindowIsLit(party, MIDNIGHT));
    }

    [Fact]
    public void LampsInTheFarPlacesOfTheWastesBurnOnlyAtNight()
    {
        using var party = new Party("--seed=5", "--peace");
        Assert.False(AnyWindowIsLit(party, NOON));
        Assert.True(AnyWindowIsLit(party, MIDNIGHT));
        party.World.RebuildScenery();
        Assert.True(AnyWindowIsLit(party, MIDNIGHT));
        Assert.All(party.World.Windows.Lit.Keys, static place => Assert.True(place.Lives()));
    }

    /// <summary>Sets the clock to an hour, and returns whether any window is lit then.</summary>
    static bool AnyWindowIsLit(Party party, float hour)
    {
        party.Frames(5);
        party.World.SkyClock(hour);
        party.Frames(2);
        return party.World.Windows.Lit.Values.Any(static windows => windows.Enabled);
    }

    [Fact]
    public void AnotherBiomesGroundReplacesAllOfIt()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var world = party.World;
        World.Biome = DESERT;
        world.ReskinGround();
        party.Frames(5);
        Assert.Equal(["bg_far_desert", "bg_mid_desert", "bg_near_desert", "ground_desert", "foreground_desert"],
            world.layers.Select(layer => layer.Sr.Sprite.Texture.Name));
        Assert.Equal(Biomes.DesertSoil.RidgeFill, world.foreFillSr.Sprite.Texture[0, 0]);

        world.TryGround("ground_winter");
        Assert.Equal("ground_winter", world.groundLayer.Sprite.Texture.Name);
        world.TryGround("ground_unheard_of");
        Assert.Equal(0, world.groundLayer.Sprite.Texture[3, 3].A);
        world.TryGround(null);
        Assert.Equal("ground_desert", world.groundLayer.Sprite.Texture.Name);
    }

    [Fact]
    public void WhatLiesBuriedDiffersFromPartyToPartyButStaysTheSameInOne()
    {
        var first = FindsOf(5);
        Assert.InRange(first.Length, 20, 200);
        Assert.Equal(first, FindsOf(5));
        Assert.NotEqual(first, FindsOf(6));

        static string[] FindsOf(int seed)
        {
            using var party = new Party($"--seed={seed}");
            var finds = Scenes.All<SpriteRenderer>().Where(static sr => sr.Object.Name == "find").ToList();
            Assert.True(finds[0].Object.Position.X < World.WorldLo && finds[^1].Object.Position.X > World.WorldHi,
                "The ends hold none.");
            return [.. finds.Select(static sr => $"{sr.Object.Position.X} {sr.Sprite.Name} {sr.FlipX}")];
        }
    }

    /// <summary>
    /// A plane's picture is repeated to the right, and every repeat hides what lies behind it like the first. BehindFarPlans asks
    /// the two farthest planes of land.
    /// </summary>
    [Fact]
    public void APlaneIsOneWithItsRepeats()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var world = party.World;
        var far = world.layers[0];
        var at = far.Sr.Object.Position;
        float height = far.Sr.Sprite.Bounds.H;

        int hidden = 0;
        for (int x = 1; x < far.Width; x += 7)
        {
            Assert.False(world.BehindFarPlans(at.X + x, at.Y + 1));
            Assert.True(world.BehindFarPlans(at.X + x, at.Y - height - 1));
            bool here = world.BehindFarPlans(at.X + x, at.Y - height / 2);
            if (here) hidden++;
        }
        Assert.InRange(hidden, 1, far.Width / 7 - 1);
        // The next plane hides things, too. Without it only the farthest one is asked.
        var middle = world.layers[1];
        middle.Sr.Enabled = false;
        for (int x = 1; x < far.Width; x += 7)
            Assert.Equal(world.BehindFarPlans(at.X + x, at.Y - height / 2), world.BehindFarPlans(at.X + x + far.Width, at.Y - height / 2));
    }

    [Theory]
    [InlineData(1000, 100, true)]
    [InlineData(5000, 200, false)]   // a landmark
    [InlineData(4800, 100, true)]    // ends where the landmark begins
    [InlineData(9000, 50, false)]    // the boss's open ground
    [InlineData(-9000, 50, true)]    // the boss is on the right only
    [InlineData(-2000, 80, false)]   // the institute
    [InlineData(-2520, 80, true)]    // ends 10 pixels beside the institute
    public void StraitsKeepOffWhatStands(float x, float half, bool free)
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        World.bigSpans.Clear();
        World.factorySpans.Clear();
        World.doorSpans.Clear();
        World.bigSpans.Add((4900, 5100));
        // What a world doesn't have leaves a span of NaN, which is in nobody's way.
        World.doorSpans.Add((float.NaN, float.NaN));
        World.shaftZone = (float.NaN, float.NaN);
        (World.BossSide, World.ArenaLo, World.InstituteX) = (1, 8800, -2000);
        Assert.Equal(free, World.StraitFree(x, half));
    }
}
