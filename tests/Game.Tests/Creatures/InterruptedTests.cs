using Game.Tests.Audio;
using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>What becomes of a creature's act when something else happens in the middle of it.</summary>
public class InterruptedTests
{
    /// <summary>
    /// What interrupts the act: a titan, an aurora or the dawn comes, the creature flees, or its prey is safe in a shelter.
    /// </summary>
    public enum Comes { Titan, Aurora, Dawn, Flight, Shelter }

    /// <summary>World x at which creatures and their prey are put, far from the base.</summary>
    const float AT = 2000;

    /// <summary>A night without raids or wind, on which an aurora holds the creatures in awe as soon as it begins.</summary>
    static Party Night()
    {
        var party = new Party("--seed=5", "--night", "--peace", "--calm", "--day=4");
        party.Until(() => party.World.IsNight, 5);
        var aurora = GameConfig.I.aurora;
        (aurora.fadeIn, aurora.aweAt, aurora.strengthSpread) = (0.1f, 0.05f, 0);
        return party;
    }

    static RaidKind KindOf(string name) => (RaidKind)typeof(BeastParts).GetField(name).GetValue(null);

    /// <summary>Builds the first wall to the right of the base to its full height, and returns it.</summary>
    static Wall BuildWall(World world)
    {
        var wall = world.Walls.Find(wall => wall is { Slot: 0, Side: 1 });
        wall.Restore(new() { level = 3, hp = Wall.MaxHp(3) });
        return wall;
    }

    [Fact]
    public void WhoHasHalfVanishedInItsCaveIsSeenUnderAnAurora()
    {
        using var party = Night();
        var frog = party.World.Hatch(BeastParts.Frog.Make(), side: 1);
        frog.X = party.World.LairX(side: 1) - 160;
        frog.Flee();
        party.Until(() => frog.Spr.Color.A < 0.5f, 5);
        Aurora.I.Begin();
        party.Seconds(3);
        Assert.Equal(1, frog.Spr.Color.A);
    }

    /// <summary>
    /// A chain and a roller can't turn on the spot, a gimlet's picture goes by its drill, and each flea looks its own way.
    /// </summary>
    [Theory]
    [InlineData(nameof(Chain))]
    [InlineData(nameof(Roller))]
    [InlineData(nameof(Gimlet))]
    [InlineData(nameof(SandFleas))]
    public void NobodyStrollsBackwardsUnderAnAurora(string name)
    {
        using var party = Night();
        var kind = KindOf(name);
        var herd = Enumerable.Range(0, 4).Select(i => party.World.Hatch(kind.Make(), side: -1)).ToArray();
        for (int i = 0; i < herd.Length; i++) herd[i].X = -AT - 70 * i;
        Aurora.I.Begin();
        party.Until(() => Aurora.Awe, 1);
        float ahead = 0, back = 0;
        for (int left = 25 * 60; left > 0; left--)
        {
            float[] was = [.. herd.Select(enemy => enemy.X)];
            party.Frames();
            foreach (var (enemy, from) in herd.Zip(was))
            {
                float way = (enemy.X - from) * (enemy.Spr.FlipX ? -1 : 1);
                (ahead, back) = (ahead + Math.Max(way, 0), back + Math.Max(-way, 0));
            }
        }
        Assert.True(ahead > 30 && back < 10, $"{ahead} ahead, {back} back");
    }

    /// <summary>A pet's cloud of light holds them at the wall. Once it is gone, those inside would go on to the base.</summary>
    [Fact]
    public void NobodyStrollsThroughAWallUnderAnAurora()
    {
        using var party = Night();
        var wall = BuildWall(party.World);
        var herd = Enumerable.Range(0, 8).Select(_ => Dunes.LetOut<Chain>(party.World, BeastParts.Chain, wall.X + 25)).ToArray();
        party.Seconds(1);
        AuroraCloud.Spawn(party.World, wall.Pos, wall.X, width: 300, life: 40, baseY: 40);
        party.Seconds(40);
        Assert.All(herd, chain => Assert.True(chain.Spellbound && chain.X > wall.X, $"{chain.X - wall.X}"));
    }

    [Theory]
    [InlineData(nameof(Saltwing))]
    [InlineData(nameof(Sandwhale))]
    public void TheDesertsFlyersGlideToAHaltUnderAnAurora(string name)
    {
        using var party = Night();
        var kind = KindOf(name);
        var flyer = party.World.Hatch(kind.Make(), side: 1);
        flyer.X = AT;
        party.Seconds(2);
        Aurora.I.Begin();
        party.Until(() => Aurora.Awe, 1);
        float held = flyer.X;
        party.Seconds(2);
        float rests = flyer.X;
        Assert.InRange(held - rests, 10, 60);
        party.Seconds(1);
        Assert.Equal(rests, flyer.X);
    }

    /// <summary>The beetle pushes its ball tail first, and strolls like that too. Without the ball that looks wrong.</summary>
    [Fact]
    public void ARollerMakesItselfANewBallAlsoUnderAnAurora()
    {
        using var party = Night();
        var roller = (Roller)party.World.Hatch(BeastParts.Roller.Make(), side: 1);
        roller.X = AT;
        Aurora.I.Begin();
        party.Until(() => Aurora.Awe, 1);
        // The ball takes the whole blow, and breaks.
        roller.Hit(roller.HpFor());
        party.Until(() => roller.HasBall, 5);
        Assert.True(Aurora.Awe);
    }

    /// <summary>Whether a creature is where it may not stay: with its prey, under the ground, or in the air.</summary>
    static bool Midway(Enemy enemy, Robot prey) => enemy switch
    {
        Shaker     => prey.Lives() && prey.Pos.Y > 5,
        Digger     => !enemy.Spr.Enabled,
        Glider     => enemy.Riding.Lives(),
        Frog       => enemy.Pos.Y > 10,
        _          => throw new ArgumentException(enemy.GetType().Name),
    };

    [Theory]
    [InlineData(nameof(Shaker),    Comes.Titan)]
    [InlineData(nameof(Shaker),    Comes.Aurora)]
    [InlineData(nameof(Shaker),    Comes.Dawn)]
    [InlineData(nameof(Shaker),    Comes.Flight)]
    [InlineData(nameof(Digger),    Comes.Titan)]
    [InlineData(nameof(Digger),    Comes.Aurora)]
    [InlineData(nameof(Digger),    Comes.Dawn)]
    [InlineData(nameof(Glider),    Comes.Titan)]
    [InlineData(nameof(Glider),    Comes.Aurora)]
    [InlineData(nameof(Glider),    Comes.Dawn)]
    [InlineData(nameof(Glider),    Comes.Shelter)]
    [InlineData(nameof(Frog),      Comes.Titan)]
    [InlineData(nameof(Frog),      Comes.Aurora)]
    public void ItFinishesOrLetsGo(string name, Comes what)
    {
        using var party = Night();
        var world = party.World;
        var kind = KindOf(name);
        float x = kind == BeastParts.Digger ? BuildWall(world).X + 60 : AT;
        // Held, the prey stays where it is.
        var prey = world.SpawnRobot(side: 1, AT, Robot.Role.Citizen);
        (prey.X, prey.Grabbed, prey.Hp) = (AT, true, 10);
        var enemy = world.Hatch(kind.Make(), side: 1);
        enemy.X = x + 12;

        party.Until(() => Midway(enemy, prey), 30);
        switch (what)
        {
            case Comes.Titan: TitanField.Spawn(world, enemy.X + 40); break;
            case Comes.Aurora: Aurora.I.Begin(); break;
            case Comes.Dawn: world.CycleT = World.NightLength - 0.05f; break;
            case Comes.Flight: enemy.Flee(); break;
            case Comes.Shelter: prey.Sheltered = true; break;
        }
        party.Frames(10);
        Assert.Equal(what == Comes.Aurora, Aurora.Awe);
        // Only a titan leaves it the time to kill or to drink its fill.
        party.Until(() => !Midway(enemy, prey), what == Comes.Titan ? 9 : 3);
    }

    static Sprite[] Walk(Beast beast) => Tex.Frames(beast.Kind.Sheet(beast.Gear, "walk"));

    [Theory]
    [InlineData(nameof(Spitter))]
    [InlineData(nameof(Brooder))]
    [InlineData(nameof(Shaker))]
    public void WhoFleesInTheMiddleOfABlowRunsAndDoesNotSlide(string name)
    {
        using var party = Night();
        var wall = BuildWall(party.World);
        var enemy = (Beast)party.World.Hatch(KindOf(name).Make(), side: 1);
        enemy.X = wall.X + 60;
        bool Strikes() => !Walk(enemy).Contains(enemy.Spr.Sprite);
        party.Until(Strikes, 10);
        enemy.Flee();
        float from = enemy.X, slid = 0;
        for (int left = 90; left > 0; left--)
        {
            float was = enemy.X;
            party.Frames();
            if (Strikes()) slid += Math.Abs(enemy.X - was);
        }
        Assert.True(enemy.X > from + 20 && slid < 5, $"{enemy.X - from} pixels, {slid} of them in the pose of a blow");
    }

    [Theory]
    [InlineData(nameof(Brooder))]
    [InlineData(nameof(Gimlet))]
    public void WhoIsShutInUnderTheTreesDomeInTheMiddleOfABlowDoesNotSlideOut(string name)
    {
        using var party = Night();
        var tree = party.World.Tree;
        Dunes.Bait(party.World, tree.X, hp: 1000);
        var enemy = Dunes.LetOut<Enemy>(party.World, KindOf(name), tree.X + 45);
        var steps = enemy is Beast beast ? Walk(beast) : Tex.Frames("gimlet_swim");
        bool Strikes() => !steps.Contains(enemy.Spr.Sprite);
        party.Seconds(2);
        party.Until(Strikes, 10);
        party.Frames(5);
        tree.Showcase(3);
        float slid = 0;
        party.Until(() =>
        {
            float was = enemy.X;
            party.Frames();
            if (Strikes()) slid += Math.Abs(enemy.X - was);
            return Math.Abs(enemy.X - tree.X) >= 100;
        }, 15);
        Assert.True(slid < 5, $"{slid} pixels in the pose of a blow");
    }

    [Fact]
    public void WhoWaitsAtATitanForItsNextLeapStandsStill()
    {
        using var party = Night();
        TitanField.Spawn(party.World, AT);
        var digger = (Digger)party.World.Hatch(BeastParts.Digger.Make(), side: 1);
        digger.X = AT + 120;
        party.Until(() => digger.Pos.Y > 0, 10);
        int steps = 0;
        for (int left = 180; left > 0; left--)
        {
            var was = digger.Spr.Sprite;
            party.Frames();
            if (digger.Spr.Sprite != was) steps++;
        }
        Assert.InRange(steps, 0, 2);
    }

    [Theory]
    [InlineData(nameof(Digger),    "digger_burrow")]
    [InlineData(nameof(Sandwhale), "sandwhale_dig")]
    public void WhatIsRemovedWhileItDigsFallsSilent(string name, string sound)
    {
        using var party = Night();
        var world = party.World;
        GameConfig.I.sounds.sfxReach = 100_000;
        var wall = BuildWall(world);
        bool digger = name == nameof(Digger);
        var prey = world.SpawnRobot(side: 1, AT, Robot.Role.Citizen);
        (prey.X, prey.Grabbed) = (AT, true);
        var enemy = world.Hatch(KindOf(name).Make(), side: 1);
        enemy.X = digger ? wall.X + 72 : AT + 100;

        bool Heard() => SoundStage.Heard(sound).Length > 0;
        party.Until(Heard, 30);
        party.Frames(5);
        Assert.True(Heard());
        enemy.Vanish();
        party.Frames(10);
        Assert.False(Heard());
    }
}
