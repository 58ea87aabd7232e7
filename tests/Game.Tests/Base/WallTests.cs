using Tarnwel;

namespace Game.Tests.Base;

public class WallTests
{
    /// <summary>What is paid for, how long one builder needs, and what stands then.</summary>
    [Theory]
    [InlineData(0, 0, 3, 20, 1)]
    [InlineData(1, 0, 5, 30, 2)]
    [InlineData(2, 0, 7, 45, 3)]
    [InlineData(0, 3, 7, 45, 3)]    // a ruin comes back as it was, for the price of that tier alone
    public void APaidTierIsBuilt(int level, int ruin, float price, float seconds, int built)
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = level, ruin = ruin, hp = 1 });
        Assert.Equal(price, wall.Charge(1) + wall.Charge(100));
        Assert.True(wall.Pending && !wall.Solid && !wall.CanAccept() && !wall.Order());
        float t = 0;
        while (!wall.Build(0.5f)) t += 0.5f;
        Assert.InRange(t, seconds - 1, seconds + 1);
        Assert.Equal((built, 0, Wall.MaxHp(built), true), (wall.Level, wall.Ruin, wall.Hp, wall.Solid));
    }

    /// <summary>A wall leaves its ruin; while it is being built, that of what stood there before.</summary>
    [Theory]
    [InlineData(2, false, 0, 2)]
    [InlineData(2, true, 0, 2)]
    [InlineData(0, true, 3, 3)]
    [InlineData(0, true, 0, 0)]
    public void ABlowTooManyLeavesARuin(int level, bool pending, int ruin, int left)
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = level, pending = pending, ruin = ruin, hp = 5, progress = 0.9f, paid = 1 });
        wall.Settle();
        wall.Damage(8);
        Assert.Equal((0, false, left, 0f, 0f, 0f), (wall.Level, wall.Pending, wall.Ruin, wall.Hp, wall.Progress, wall.Paid));
        party.Seconds(3);
        Assert.True(wall.Spr.Enabled);
        Assert.Equal(left == 0 ? Tex.Frames("wall")[0] : Tex.Frames("wall_ruin_" + left)[^1], wall.Spr.Sprite);
    }

    [Fact]
    public void ASavedWallIsBroughtWithinItsBounds()
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = 5, pending = true, hp = 1000, ruin = 2, paid = -1, progress = 7 });
        Assert.Equal((3, false, Wall.MaxHp(3), 0, 0f, 1f), (wall.Level, wall.Pending, wall.Hp, wall.Ruin, wall.Paid, wall.Progress));
    }

    /// <summary>Cracks come with each lost quarter and go while it is mended.</summary>
    [Fact]
    public void ScarsComeAndHeal()
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = 3, hp = 60 });
        wall.Settle();
        var seen = new List<Sprite>();

        // Just above three quarters, just three quarters, a little more than one, and mended.
        foreach (float hp in (float[])[45.6f, 45, 16, 60])
        {
            wall.Hp = hp;
            party.Seconds(2.5f);
            seen.Add(wall.Spr.Sprite);
        }
        var whole = Tex.Frames("wall")[3];
        Assert.Equal([true, false, false, true], seen.Select(s => s == whole));
        Assert.True(Ink(seen[1]) <= Ink(whole));
        Assert.True(Ink(seen[2]) < Ink(seen[1]));

        static int Ink(Sprite s) => Tex.Pixels(s, out _, out _).Count(p => p.A > 0);
    }

    /// <summary>Beyond the nearest living cave there is no place for walls, but a ruin is still seen there.</summary>
    [Fact]
    public void BehindACaveNothingIsBuilt()
    {
        using var party = Begin(out _);
        var far = party.World.Walls.First(w => w.Side == 1 && w.X > party.World.LairDist(side: 1));
        party.Seconds(1);
        Assert.False(far.Open || far.CanAccept() || far.Charge(5) > 0 || far.Spr.Enabled);
        far.Ruin = 2;
        party.Seconds(1);
        Assert.True(far.Spr.Enabled);
    }

    /// <summary>Whoever has come through the base isn't held by walls that stand as far out on the side that he came from.</summary>
    [Theory]
    [InlineData("Матка")]   // claws at walls
    [InlineData("Копач")]   // burrows under them
    public void AWallHoldsNobodyOnTheOtherSideOfTheMap(string kind)
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = 3, hp = 60 });
        wall.Settle();
        var enemy = party.World.Hatch(BeastParts.Kinds.First(k => k.Title == kind).Make(), side: 1);
        enemy.X = -wall.X - 10;
        party.Seconds(4);
        Assert.Equal(60, wall.Hp);
        // It has gone on outwards from its start.
        Assert.InRange(enemy.X, -wall.X - 400, -wall.X - 50);
    }

    /// <summary>Old cracks neither open anew nor throw rubble when the party is loaded.</summary>
    [Fact]
    public void ASavedWallComesBackWithItsCracks()
    {
        using var party = Begin(out var wall);
        wall.Restore(new() { level = 3, hp = 10 });
        wall.Settle();
        var cracked = wall.Spr.Sprite;
        party.Seconds(3);
        Assert.NotEqual(Tex.Frames("wall")[3], cracked);
        Assert.Equal(cracked, wall.Spr.Sprite);
    }

    [Fact]
    public void ACrackedWallShinesOnThroughTheNight()
    {
        using var party = Begin(out var wall);
        (party.World.IsNight, party.World.Daylight, party.World.CycleT) = (true, 0, World.NightLength / 2);
        wall.Put(level: 3);
        party.Seconds(1);
        float whole = Shine();
        Assert.True(whole > 0);
        wall.Damage(50);
        party.Seconds(2);
        Assert.Equal(whole, Shine(), 0.05f);

        float Shine() => wall.Object.GetAll<Light2D>().Where(light => light.Enabled && light.Object.Name == "lamp_light")
            .Sum(light => light.Intensity);
    }

    static Party Begin(out Wall wall)
    {
        var party = new Party("--seed=5", "--peace");
        party.Frames(5);
        wall = party.World.WallAt(side: 1, slot: 0);
        Assert.True(wall.Open);
        return party;
    }

    /// <summary>On the islands, the outermost wall stands some 200 pixels from the water.</summary>
    [Fact]
    public void StonesOfAFallenWallRollDownTheBeachAndSink()
    {
        using var party = new Party("--seed=5", "--peace", "--biome=islands", "--straits=900:200");
        Gravel.Burst(new(760, 0), order: 0, level: 3, top: 54, halfW: 12);
        // All have landed, and some roll on. On their way they hop a pixel high.
        party.Seconds(3);
        SpriteRenderer[] stones = [.. Scenes.First<Gravel>().Object.GetAll<SpriteRenderer>().Where(stone => stone.Enabled)];
        Assert.Contains(stones, stone => stone.Object.Position.X < 760);
        Assert.All(stones, stone => Assert.InRange(stone.Object.Position.Y - Water.Floor(stone.Bounds.Center.X), -2, 3));
        Assert.True(stones.Count(stone => Water.Floor(stone.Bounds.Center.X) <= Water.Level) <= 1);
    }
}
