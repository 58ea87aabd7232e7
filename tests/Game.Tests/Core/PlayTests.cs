/*
 * Most tests here write straight into the world's state or call one of its methods, then run
 * frames and look at what the world has made of it. Whatever a test sets must therefore be
 * complete before the next party.Frames. The demonstration is the exception: it is started by a
 * key alone and only watched.
 */
using Tarnwel;

namespace Game.Tests.Core;

/// <summary>What the world itself sets going in a party.</summary>
public class PlayTests
{
    [Fact]
    public void ALargeCrowdComesOutInPortions()
    {
        using var party = new Party("--seed=5");
        var world = party.World;
        party.Frames(2);
        (world.IsNight, world.CycleT) = (true, 0);
        var leeches = RaidPlan.Breeds.First(breed => breed.Beast == BeastParts.Leech);
        world.schedule = [.. Enumerable.Range(0, 100).Select(_ => new RaidPlan.Exit { Breed = leeches, Side = 1 })];
        (world.scheduleDay, world.raidOut) = (world.DifficultyIndex, 0);
        party.Frames();
        // The most that come out in one frame.
        Assert.Equal(64, world.raidOut);
        // The 36 that are left follow in the next frame, and raidOut goes on counting from 64 to
        // 100.
        party.Frames();
        Assert.Equal(100, world.raidOut);
    }

    /// <summary>
    /// Gunners change over until the sides differ by one at most: 3 and 2 stay, 4 and 1 become 3
    /// and 2, 0 and 2 become 1 and 1.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 3)]
    [InlineData(4, 1, 3)]
    [InlineData(0, 2, 1)]
    public void GunnersGoWhereTheyAreFew(int left, int right, int leftThen)
    {
        using var party = new Party("--seed=5");
        for (int i = 0; i < left + right; i++)
        {
            int side = i < left ? -1 : 1;
            party.World.SpawnRobot(side, side * 300, Robot.Role.Gunner);
        }
        party.Seconds(1);
        // Counted by Side, not by X, so it doesn't matter how far a gunner has walked within the
        // second.
        Assert.Equal(leftThen, party.World.Robots.Count(r => r.Side < 0));
    }

    [Fact]
    public void TheSettingsAreBuiltBehindACoverForWhoeverAsksFirst()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        string did = "";
        // The first action waits until the settings are built, within the next two frames, and one
        // that comes meanwhile is dropped. Once they are built, an action runs inside the call
        // itself and needs no frame.
        party.World.WithMenu(_ => did += "first ");
        party.World.WithMenu(_ => did += "ignored ");
        Assert.Equal("", did);
        Assert.NotNull(Scenes.Find("MenuVeil"));
        party.Frames(2);
        Assert.Null(Scenes.Find("MenuVeil"));
        party.World.WithMenu(_ => did += "at once");
        Assert.Equal("first at once", did);
    }

    /// <summary>A save as an early version may have left it: lists that have grown since are short or missing.</summary>
    [Fact]
    public void AMeagreSaveGoesOn()
    {
        using var party = new Party("--seed=5");
        party.World.resume = Json.Read<SaveData>("""
            {"piles": null, "cocoons": null, "robots": null, "outposts": null, "shards": [120, 130], "annex": [5]}
            """);
        // Lists that are null have to be passed over, while the two numbers under "shards" give
        // two OreShards. The frames afterwards would fail on anything left unset here.
        party.World.ResumeWorld();
        Assert.Equal(2, Scenes.All<OreShard>().Length);
        party.Frames(10);
    }

    /// <summary>The places are those of DemoPilot's script: he stops at two to beam, and the drive ends at the last.</summary>
    [Fact]
    public void TheDemonstrationDrivesByItself()
    {
        using var party = new Party("--seed=5", "--demo", "--peace");
        var hero = party.World.hero;
        var stops = new List<int>();
        for (int i = 0; i < 90 * 60; i++)
        {
            party.Frames();
            // The beam stays on for many frames, so a stop is noted only if it is more than 50
            // pixels from the last one.
            if (GameInput.ForcedBeam == true && (stops.Count == 0 || Math.Abs(stops[^1] - hero.X) > 50)) stops.Add((int)hero.X);
        }
        Assert.Equal([45, 345], stops, (a, b) => Math.Abs(a - b) < 6);
        Assert.InRange(hero.X, -636, -624);
        Assert.Equal(0, hero.Vx);
    }
}
