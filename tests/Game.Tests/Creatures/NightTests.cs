using Tarnwel;

namespace Game.Tests.Creatures;

public class NightTests
{
    /// <summary>A party a moment before dusk. On the third sol the whole crowd is out twelve seconds later.</summary>
    static Party Evening(int sol = 3)
    {
        var party = new Party("--seed=5", "--bossright", "--day=" + sol);
        party.Frames(5);
        party.World.CycleT = World.DayLength - 0.2f;
        return party;
    }

    /// <summary>A robot that can't run.</summary>
    static Robot Bait(World world, float x)
    {
        var head = RobotParts.WorkerHead;
        var robot = world.SpawnUnit(x < 0 ? -1 : 1, x, head, RobotParts.BodyFor(Robot.Role.Citizen), head.Chassis[0]);
        robot.Grabbed = true;
        return robot;
    }

    /// <summary>A peaceful party in which all caves left of the base have fallen.</summary>
    static Party WithoutCavesLeft(params string[] keys)
    {
        var party = new Party(["--seed=5", "--bossright", "--peace", .. keys]);
        party.Frames(5);
        foreach (var cave in party.World.Caves)
            if (cave.X < 0) cave.SetFallen();
        return party;
    }

    [Fact]
    public void TheCrowdComesOutHuntsAndGoesHomeAtDawn()
    {
        using var party = Evening();
        var world = party.World;
        var baits = new[] { -1, 1 }.Select(side => Bait(world, side * (World.CAVE_X - 200))).ToArray();
        party.Seconds(12);
        int planned = world.schedule.Count;
        Assert.True(world.IsNight && planned > 4);
        Assert.Equal((planned, planned), (world.raidOut, world.CrowdOut(side: -1) + world.CrowdOut(side: 1)));
        Assert.False(world.RaidCleared(side: 1));
        // A smaller crowd is planned on the easiest level. Creatures that are out already stay, but no longer count.
        GameConfig.I.hardness.difficultyLevel = 0;
        party.Frames(2);
        Assert.True(world.RaidCleared(side: 1));
        Assert.All(world.Enemies, enemy => Assert.True(enemy.X * enemy.Side < World.CAVE_X));
        party.Seconds(25);
        Assert.All(baits, bait => Assert.True(!bait.Lives() || bait.Hp < Robot.HpMax));

        world.CycleT = World.NightLength - 0.1f;
        party.Seconds(1);
        Assert.All(world.Enemies, enemy => Assert.Equal(enemy is Leech ? Enemy.St.Walk : Enemy.St.Flee, enemy.State));
        party.Seconds(60);
        Assert.DoesNotContain(world.Enemies, enemy => enemy is Frog);
    }

    /// <summary>This happens when a partner leaves and comes back, as the game is harder for two.</summary>
    [Fact]
    public void NobodyComesOutTwiceWhenTheDifficultyChangesAndChangesBack()
    {
        using var party = Evening(sol: 9);
        var world = party.World;
        party.Seconds(12);
        int planned = world.schedule.Count;
        GameConfig.I.hardness.difficulty = 0.2f;
        party.Frames(2);
        Assert.True(world.schedule.Count < planned);
        GameConfig.I.hardness.difficulty = 1;
        party.Seconds(10);
        Assert.Equal((planned, planned), (world.raidOut, world.CrowdOut(side: -1) + world.CrowdOut(side: 1)));
    }

    /// <summary>The sol that the new settings give to the next blood night may be over.</summary>
    [Fact]
    public void BloodNightsComeAsForecastOnceTheSettingsMakeThemMoreFrequent()
    {
        using var party = new Party("--seed=5", "--peace");
        var (w, settings) = (party.World, GameConfig.I.world);
        (settings.bloodFrom, settings.bloodDays) = (30, 40);
        for (int i = 0; i < 15; i++) PlayNight();
        (settings.bloodFrom, settings.bloodDays) = (3, 6);
        var forecast = w.RedForecast(20);
        Assert.Contains(true, forecast);
        Assert.Equal(forecast, forecast.Select(_ => PlayNight()));

        // Jumps to dusk and on to the next dawn; returns whether the night was red.
        bool PlayNight()
        {
            w.CycleT = World.DayLength;
            party.Frames();
            bool red = w.BloodNight;
            w.CycleT = World.NightLength;
            party.Frames();
            return red;
        }
    }

    [Fact]
    public void CreaturesFleeWhenOxygenFromTheTreeCutsTheirNightShort()
    {
        using var party = Evening();
        party.Seconds(8);
        party.World.worldTree.BurstOxygen(toNoon: 50, unpaid: 0);
        party.Frames(2);
        Assert.NotEmpty(party.World.Enemies);
        Assert.All(party.World.Enemies, enemy => Assert.Equal(Enemy.St.Flee, enemy.State));
    }

    [Fact]
    public void ASideWithoutCavesIsQuietAndItsCreaturesFightOn()
    {
        using var party = Evening();
        var world = party.World;
        party.Seconds(12);
        var stranded = world.Enemies.First(enemy => enemy.Side < 0);
        foreach (var cave in world.Caves)
            if (cave.X * stranded.Side > 0) cave.SetFallen();
        Assert.Equal((false, true), (world.HasLair(stranded.Side), world.HasLair(-stranded.Side)));
        stranded.Flee();
        Assert.Equal(Enemy.St.Walk, stranded.State);

        world.PlanRaid();
        party.Seconds(12);
        Assert.Equal((world.schedule.Count, 0), (world.raidOut, world.CrowdOut(stranded.Side)));
    }

    /// <summary>The creature's own caves have fallen, so it has no home to flee to. Nobody at the base has stopped it.</summary>
    [Fact]
    public void WhoHasCrossedTheWholeMapComesBack()
    {
        using var party = WithoutCavesLeft();
        var world = party.World;
        var boogie = world.Hatch(AlienParts.Boogie.Make(), side: -1);
        boogie.X = world.LairX(side: 1) - 20;
        party.Until(() => boogie.Side > 0, 2);
        party.Until(() => boogie.X < world.LairX(side: 1) - 20, 2);
    }

    [Fact]
    public void WhoHasCrossedToASideWithoutCavesFleesBackToItsOwn()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = WithoutCavesLeft(save))
        {
            var boogie = party.World.Hatch(AlienParts.Boogie.Make(), side: 1);
            boogie.X = 20 - World.WORLD_HALF;
            party.Until(() => boogie.Side < 0, 20);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(save);
        var enemy = next.World.Enemies.Single();
        enemy.Dawn();
        float was = enemy.X;
        next.Seconds(1);
        Assert.Equal((Enemy.St.Flee, true), (enemy.State, enemy.X > was + 5));
    }

    /// <summary>The frog is farther from the middle than its own cave, but on the other side of the map.</summary>
    [Fact]
    public void WhoFleesHomeAcrossTheWholeMapIsSeen()
    {
        using var party = WithoutCavesLeft();
        var world = party.World;
        var frog = world.Hatch(BeastParts.Frog.Make(), side: 1);
        frog.X = -world.LairX(side: 1) - 200;
        frog.Flee();
        party.Seconds(1);
        Assert.Equal((Enemy.St.Flee, 1), (frog.State, frog.Spr.Color.A));
    }

    [Fact]
    public void AFarCrowdSetsOutByDay()
    {
        using var party = new Party("--seed=5", "--bossright", "--day=6");
        party.Frames(5);
        var world = party.World;
        // Seconds before dusk at which each side's crowd sets out; −1 is for one that waits for it.
        Assert.Equal([-1, -1], world.raidLead);
        foreach (var cave in world.Caves)
            if (cave.X > 0) cave.SetFallen();   // the boss's end of the map takes their place
        party.Frames(2);
        Assert.True(world.FarSide(side: 1) && world.raidLead[0] < 0 && world.raidLead[1] > 5);
        Assert.Equal(-world.raidLead[1], world.schedule.Where(exit => exit.Side > 0).Min(exit => exit.At), 0.01f);
    }

    [Fact]
    public void AKilledHeroComesBackShortlyBeforeMorning()
    {
        using var party = Evening();
        var world = party.World;
        party.Seconds(8);
        Assert.NotEmpty(world.Enemies);
        world.RespawnMorningOnce();
        party.Frames(2);
        Assert.Equal((0, true, true), (world.Enemies.Count, world.RespawnCalm, world.respawnHold));
        Assert.Equal(World.NightLength - GameConfig.I.space.respawnLead, world.CycleT, 0.1f);
        world.RespawnDescent();
        party.Seconds(5);
        Assert.Empty(world.Enemies);
        party.Seconds(GameConfig.I.space.respawnLead);
        Assert.Equal((false, false), (world.IsNight, world.RespawnCalm));
    }

    /// <summary>The sky over the platform has its own clock, and the biome goes on at the sky's hour, in the same sol.</summary>
    /// <param name="caveFell">Whether the night is red because a cave has fallen, and not because its sol had come.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARedNightThatEndsWhileItsHeroIsInSpaceDoesNotComeAgain(bool caveFell)
    {
        using var party = Evening(sol: 6);
        var world = party.World;
        int seed = 1;
        while (RaidPlan.Foretell(seed, world.DifficultyIndex, world.LastBloodSol) == caveFell) seed++;
        world.Reseed(seed);
        world.BloodToday = world.SkyRedToday = !caveFell;
        world.PlanRaid();
        if (caveFell) world.CaveFell(null);
        party.Seconds(3);
        Assert.True(world.BloodNight);
        int red = world.schedule.Count;
        world.HoldTime(on: true);
        party.Frames(2);
        (world.IsNight, world.CycleT) = (false, 20);
        world.HoldTime(on: false);
        party.Frames(2);
        Assert.Equal((6, false, false, false), (world.DifficultyIndex, world.IsNight, world.BloodToday, world.SkyRedToday));
        Assert.True(world.schedule.Count < red);
    }

    [Fact]
    public void ANightThatBeganWhileItsHeroWasInSpaceStillSendsItsCreaturesOneByOne()
    {
        using var party = Evening(sol: 12);
        var world = party.World;
        world.HoldTime(on: true);
        party.Frames(2);
        (world.IsNight, world.CycleT) = (true, 20);
        world.HoldTime(on: false);
        party.Seconds(2);
        Assert.InRange(world.raidOut, 1, 3);
        party.Until(() => world.raidOut == world.schedule.Count, 0.5f * world.schedule.Count);
    }

    /// <summary>Creatures come out for a player near their cave. They can't reach him in a room, and raid his base.</summary>
    [Fact]
    public void NobodyComesOutForAHeroInASecretRoom()
    {
        using var party = new Party("--seed=5", "--day=4", "--secret");
        party.Frames(5);
        var (world, room) = (party.World, Scenes.First<SecretCabin>().Guests);
        Assert.False(float.IsNaN(world.DenBehind(room.DoorX)));
        var visitor = new Explore.Explorer(party);
        visitor.PassDoor(room);
        world.CycleT = World.DayLength - 0.01f;
        party.Frames(3);
        // The night's crowd counts as out already. Others come only after a player who is near their cave.
        world.raidOut = world.schedule.Count;
        party.Seconds(20);
        Assert.Equal((true, true, 0), (world.IsNight, Secrets.HeroInside, world.Enemies.Count));
        visitor.PassDoor(room);
        party.Until(() => world.Enemies.Count > 0, 5);
    }

    /// <summary>A developer tries out in the settings who comes for the hero behind a cave.</summary>
    [Fact]
    public void AKindThatIsAddedToTheAmbushBehindACaveComesWhileTheHeroIsStillThere()
    {
        using var party = new Party("--seed=5", "--day=4", "--night");
        party.Frames(5);
        var world = party.World;
        // The night's crowd counts as out already.
        world.raidOut = world.schedule.Count;
        GameConfig.I.yard.nightHero = [];
        world.hero.X = world.FrontCave(side: 1) + 500;
        party.Seconds(3);
        Assert.Empty(world.Enemies);
        GameConfig.I.yard.nightHero = [Bestiary.NumberOf(typeof(Boogie)), 20];
        party.Seconds(1);
        Assert.IsType<Boogie>(Assert.Single(world.Enemies));
    }

    /// <summary>Creatures come out for a player near their cave, wherever the walker stands that he has left.</summary>
    [Fact]
    public void CreaturesComeOutForASecondPlayerOnFoot()
    {
        using var party = new Party("--seed=5", "--day=4", "--coop");
        party.Frames(3);
        var world = party.World;
        (world.hero.X, Seat.Second.Hero.X) = (1000, 1000);
        AstroEscape.ExitInHangar(world, seat: 1);
        party.Until(() => Astronaut.Second.IsOut, 10);
        world.CycleT = World.DayLength - 0.01f;
        party.Frames(3);
        // The night's crowd counts as out already. Others come only after a player who is near their cave.
        world.raidOut = world.schedule.Count;
        party.Seconds(5);
        Assert.Empty(world.Enemies);
        Astronaut.Second.Place(world.FrontCave(side: 1) - 50, face: 1);
        party.Until(() => world.Enemies.Count > 0, 5);
    }

    [Fact]
    public void ACreatureComesBackFromASaveAsItWas()
    {
        using var party = Evening();
        var world = party.World;
        var digger = (Digger)BeastParts.Digger.Make();
        digger.ForceParts("worm");
        digger.Init(side: 1);
        (digger.X, digger.Hp) = (700, 2);
        digger.Flee();
        digger.Ignite();
        var saved = digger.Capture();
        world.ResumeEnemy(saved);
        var back = (Digger)world.Enemies.Single();
        Assert.Equal(("worm", 700, 2, Enemy.St.Flee, true, digger.MaxHp), (back.PartsKey, back.X, back.Hp, back.State, back.OnFire, back.MaxHp));
        // The fire goes on, and kills it.
        party.Seconds(2.5f);
        Assert.False(back.Lives());
    }

    [Fact]
    public void ACreatureThatHasFoundNobodyTurnsBackAtTheEndOfTheMap()
    {
        using var party = Evening();
        var world = party.World;
        var frog = world.New<Frog>(static frog => frog.Init(side: -1));
        world.Enemies.Add(frog);
        frog.X = World.WorldHi - 50;
        party.Seconds(10);
        Assert.InRange(frog.X, World.CAVE_X, World.WorldHi - 50);
    }

    [Fact]
    public void WhoeverJoinsDuringARaidCanBeRobbedInTheBasesGate()
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        var w = party.World;
        party.Frames(5);
        w.hero.X = w.HomeX + 600;
        w.JoinSecond();
        for (int i = -1; i <= 1; i++) w.Hatch(AlienParts.Boogie.Make(), side: 1).X = w.Hq.X + 40 * i;
        var second = Seat.Second.Hero;
        float grams = second.Energy;
        party.Until(() => second.Energy < grams, 5);
        Assert.True(second.LeavingBase);
    }
}
