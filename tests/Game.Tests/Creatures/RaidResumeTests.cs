using Tarnwel;

namespace Game.Tests.Creatures;

public class RaidResumeTests
{
    readonly string file = Path.Combine(Folders.Persistent, "party.json");

    /// <summary>
    /// A party some seconds before dusk, whose nearest cave on the left is gone, so that its crowd comes from far away.
    /// </summary>
    /// <param name="felled">True if the cave is felled, which makes the night red; false if it is a ruin as after a load.</param>
    Party FarCaves(bool felled)
    {
        var party = new Party("--seed=5", "--bossright", "--day=6", "--biomevisit=3", "--save=" + file);
        party.Frames(5);
        var world = party.World;
        var cave = world.Caves.Where(cave => cave.X < 0).MaxBy(cave => cave.X);
        if (felled) cave.Damage(1e9f, side: 1, who: null);
        else cave.SetFallen();
        party.Frames(2);
        world.CycleT = World.DayLength - 4;
        party.Seconds(1);
        return party;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANightFromAFarCaveGoesOnAsPlannedInALoadedParty(bool felled)
    {
        string planned;
        using (var party = FarCaves(felled))
        {
            // A crowd from far away sets out by day. But a cave that is felled makes the night red, and then all wait for dusk.
            Assert.Equal(felled, party.World.raidOut == 0);
            planned = Plan(party.World);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--seed=999", "--save=" + file);
        Assert.Equal(planned, Plan(next.World));
        next.Until(() => next.World.IsNight, 5);
        Assert.False(next.World.RaidCleared(side: -1));
    }

    /// <summary>The creatures are late because their night began while the hero was in space.</summary>
    [Fact]
    public void CreaturesThatAreLateStillComeOneByOneInALoadedParty()
    {
        int cameOut;
        using (var party = new Party("--seed=5", "--day=12", "--save=" + file))
        {
            var world = party.World;
            party.Frames(5);
            world.HoldTime(on: true);
            party.Frames(2);
            (world.IsNight, world.CycleT) = (true, 20);
            world.HoldTime(on: false);
            party.Seconds(2);
            cameOut = world.raidOut;
            Assert.True(world.WriteSave());
        }
        using var next = new Party("--save=" + file);
        next.Seconds(2);
        Assert.InRange(next.World.raidOut, cameOut + 1, cameOut + 3);
    }

    /// <summary>They set out by day, as their cave is far away, and the party comes back some sols later, after their time.</summary>
    [Fact]
    public void CreaturesOfAFarCaveComeOneByOneWhenThePartyReturnsFromAnotherBiome()
    {
        using (var party = FarCaves(felled: false))
        {
            var elsewhere = party.World.Capture();
            elsewhere.world.day += 2;
            WriteBack(party.World, elsewhere);
        }
        using var back = new Party("--save=" + file);
        back.Seconds(2);
        Assert.False(back.World.IsNight);
        Assert.InRange(back.World.raidOut, 1, 3);
    }

    /// <summary>The warlord stays in hiding, and takes no pay, until the night's raid is over.</summary>
    [Fact]
    public void ARaidThatIsOverStaysOverInALoadedPartyWhileOthersAreOut()
    {
        float came;
        using (var party = new Party("--seed=5", "--day=2", "--save=" + file))
        {
            party.Frames(5);
            var world = party.World;
            world.CycleT = World.DayLength;
            party.Until(() =>
            {
                foreach (var enemy in world.Enemies.ToArray()) enemy.Alive()?.Hit(1e6f);
                return world.RaidCleared(side: 1);
            }, 60);
            // The boss's lair lies beyond the end of the map.
            var defender = world.SpawnDefender(RiftBoss.I.MouthX, RiftBoss.I.Side);
            defender.X = came = RiftBoss.I.MouthX;
            Dunes.LetOut<Leech>(world, BeastParts.Leech, 2000 * RiftBoss.I.Side);
            Assert.True(world.RaidCleared(RiftBoss.I.Side));
            Assert.True(world.WriteSave());
        }
        using var next = new Party("--save=" + file);
        next.Frames(2);
        Assert.Equal(2, next.World.Enemies.Count);
        Assert.Equal(came, next.World.Enemies.Single(static enemy => !float.IsNaN(enemy.GuardedX)).X, 10f);
        Assert.True(next.World.RaidCleared(RiftBoss.I.Side));
    }

    /// <summary>Over the network a party of two is loaded each time one machine shares it with the other.</summary>
    [Fact]
    public void APartyOfTwoIsTakenUpWithACrowdForTwo()
    {
        int forTwo;
        using (var party = new Party("--seed=5", "--day=9", "--save=" + file))
        {
            party.Frames(5);
            int forOne = party.World.schedule.Count;
            party.World.JoinSecond(keyHalves: true);
            party.Frames(2);
            forTwo = party.World.schedule.Count;
            Assert.True(forTwo > forOne);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--coop", "--save=" + file);
        next.Frames(2);
        Assert.Equal(forTwo, next.World.schedule.Count);
    }

    [Fact]
    public void ACrowdThatWaitsForDuskAlsoWaitsWhenTheDifficultyChanges()
    {
        using var party = FarCaves(felled: true);
        GameConfig.I.hardness.difficultyLevel = 0;
        party.Seconds(2);
        Assert.Equal((false, 0), (party.World.IsNight, party.World.raidOut));
    }

    /// <summary>What may happen by day when the crowd of the left, whose cave is far away, has already set out.</summary>
    public enum Change { CaveFalls, PlayerLeaves, Reload, ShortFlight }

    /// <summary>Unless creatures that are out come first in a new schedule, one side sends its crowd twice and the other none.</summary>
    [Theory]
    [InlineData(Change.CaveFalls)]
    [InlineData(Change.PlayerLeaves)]
    [InlineData(Change.Reload)]
    [InlineData(Change.ShortFlight)]
    public void EachSideSendsItsOwnCrowdOnceWhateverChangesAfterOneHasSetOut(Change change)
    {
        var party = new Party("--seed=5", "--bossright", "--day=8", "--biomevisit=3", "--save=" + file);
        party.Frames(5);
        var world = party.World;
        world.Caves.Where(cave => cave.X < 0).MaxBy(cave => cave.X).SetFallen();
        party.Frames(2);
        // The left side began eight seconds ago.
        world.CycleT = World.DayLength - world.raidLead[0] + 8;
        party.Seconds(3);
        int left = world.CrowdOut(side: -1);
        Assert.Equal((false, world.raidOut), (world.IsNight, left));
        Assert.Equal(left, world.schedule.Count(exit => exit.Side < 0));
        // All that a player's leaving changes for the raid is the difficulty.
        if (change == Change.PlayerLeaves) GameConfig.I.hardness.difficulty = 0.3f;
        else
        {
            var caves = world.Caves.Where(cave => cave.X > 0);
            if (change == Change.CaveFalls) caves.MinBy(cave => cave.X).Damage(1e9f, side: -1, who: null);
            else foreach (var cave in caves) cave.SetFallen();   // the right's crowd comes from far away too, so it is due by day
        }
        party.Frames(2);
        if (change is Change.Reload or Change.ShortFlight)
        {
            Assert.True(world.WriteSave());
            // To another biome and back on the same day.
            if (change == Change.ShortFlight) WriteBack(world, elsewhere: world.Capture());
            party.Dispose();
            party = new("--save=" + file);
            world = party.World;
        }
        using (party)
        {
            Assert.Equal(left, world.CrowdOut(side: -1));
            world.CycleT = World.DayLength - 0.1f;
            party.Seconds(20);
            int planned = world.schedule.Count(exit => exit.Side > 0);
            Assert.Equal((true, planned), (planned > 0, world.CrowdOut(side: 1)));
            Assert.Equal(Math.Max(left, world.schedule.Count(exit => exit.Side < 0)), world.CrowdOut(side: -1));
        }
    }

    /// <summary>Saves a party that comes back from another biome to this one.</summary>
    void WriteBack(World asLeft, SaveData elsewhere)
    {
        var record = asLeft.Capture();
        record.version = SaveData.VERSION;
        World.Carry(elsewhere, record);
        File.WriteAllText(file, Json.Write(record, pretty: false));
    }

    /// <summary>When the next red night comes depends on the last one, which must count even if nobody was there.</summary>
    [Fact]
    public void RedNightsGoOnInABiomeWhosePartyWasElsewhereWhenOneFell()
    {
        using (var party = new Party("--seed=5", "--bossright", "--day=6"))
        {
            party.Frames(5);
            var world = party.World;
            int seed = 1;
            while (!RaidPlan.Foretell(seed, world.DifficultyIndex, world.LastBloodSol)) seed++;
            world.Reseed(seed);
            var elsewhere = world.Capture();
            (elsewhere.world.night, elsewhere.world.cycleT) = (true, 60);
            WriteBack(world, elsewhere);
        }
        using var back = new Party("--save=" + file);
        back.Frames(5);
        Assert.True(back.World.IsNight);
        Assert.Contains(true, back.World.RedForecast(60));
    }

    [Fact]
    public void RedNightsComeInAPartyThatALaunchKeyBeginsOnALaterSol()
    {
        using var party = new Party("--seed=5", "--day=40");
        party.Frames(5);
        Assert.Contains(true, party.World.RedForecast(60));
    }

    static string Plan(World world) => $"{world.raidOut} out of {world.schedule.Count}: " +
        string.Join(", ", world.schedule.Select(exit => $"{exit.Order} at {exit.At:0.00}"));

    [Fact]
    public void ANightInWhichAHeroHasDiedStaysCalmInALoadedParty()
    {
        using (var party = FarCaves(felled: false))
        {
            party.Seconds(6);
            party.World.RespawnMorningOnce();
            party.World.RespawnDescent();
            party.Seconds(2);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--save=" + file);
        next.Seconds(2);
        Assert.Equal((true, true, 0), (next.World.IsNight, next.World.RespawnCalm, next.World.Enemies.Count));
    }

    /// <summary>A siege goes on after a load. The lair sends its next defender when that is due, not at once.</summary>
    [Theory]
    [InlineData("eye",      "wastes")]
    [InlineData("salt den", "desert")]
    [InlineData("cave",     "wastes")]
    public void ALoadBringsNoDefenderBeforeItsTime(string lair, string biome)
    {
        using (var party = new Party("--seed=5", "--biome=" + biome, "--save=" + file))
        {
            party.Frames(5);
            Strike();
            party.Frames(10);
            Assert.Equal(1, Defending);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--save=" + file);
        Strike();
        next.Frames(10);
        Assert.Equal(1, Defending);
        next.Until(static () => Defending == 2, 4);

        void Strike()
        {
            if (lair == "eye") RiftBoss.I.Guard.Hit();
            else if (lair == "salt den") SaltRock.I.Guard.Hit();
            else
            {
                // Only a gunner nearby keeps a cave's siege going. This one lasts, and does nothing: it would shoot the defenders.
                var cave = World.I.Caves.Where(static cave => cave.X > 0).MinBy(static cave => cave.X);
                var head = RobotParts.SoldierHead;
                var gunner = World.I.SpawnUnit(side: 1, cave.X, head, head.Bodies[0], head.Chassis[0]);
                (gunner.X, gunner.Hp, gunner.Enabled) = (cave.X, 1000, false);
                cave.Damage(1, side: 1, gunner);
            }
        }
    }

    static int Defending => World.I.Enemies.Count(static enemy => !float.IsNaN(enemy.GuardedX));
}
