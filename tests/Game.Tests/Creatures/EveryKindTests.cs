using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>The life that every kind of enemy must be able to lead, from its cave to its death.</summary>
public class EveryKindTests
{
    /// <summary>World x at which the hero and the creatures' prey stand, in front of the base.</summary>
    const float BASE_EDGE = 700;

    /// <summary>Runs a night that doesn't end, as its clock stays at one second, and in which nobody else comes.</summary>
    static void Night(Party party, Func<bool> done, float seconds, string what) => party.Until(() =>
    {
        (Cheats.Peace, party.World.IsNight, party.World.CycleT) = (true, true, 1);
        // A periscope would crawl up slowly, wait for the crowd, and throw only at what stands by a wall.
        var cfg = GameConfig.I.enemies;
        (cfg.periscopeAhead, cfg.periscopeRobotNear, cfg.speedPeriscope) = (999, 9999, 120);
        return done();
    }, seconds, what);

    static void Shoot(World world)
    {
        if (Dice.Tick % 6 != 0) return;
        foreach (var enemy in world.Enemies)
            if (enemy.Targetable) world.FireBullet(enemy.AimPoint + new Vector2(-25, 2), enemy, damage: 4);
    }

    public static TheoryData<string> Kinds => [.. Bestiary.All.Select(kind => kind.English)];

    static RaidKind Named(string name) =>
        (RaidKind)(typeof(AlienParts).GetField(name) ?? typeof(BeastParts).GetField(name)).GetValue(null);

    [Theory]
    [MemberData(nameof(Kinds))]
    public void ItComesDoesHarmAndIsShotWheneverItWasSaved(string name)
    {
        var kind = Named(name);
        string key = "--save=" + Path.Combine(Folders.Persistent, "kinds.json");
        using (var party = new Party("--seed=5", "--bossleft", "--at=-300", name == nameof(Grapple) ? "--steal=1" : "--night", key))
        {
            party.Frames(3);
            var world = party.World;
            var states = RunLife(party, kind);
            Assert.True(states.Count > 0);
            foreach (var state in states) Raise(world, kind, state);
            world.hero.X = BASE_EDGE;
            Assert.True(world.WriteSave());
        }
        using var next = new Party(key);
        Assert.Contains(next.World.resume.enemies, enemy => enemy.kind == name);
        Night(next, () =>
        {
            Shoot(next.World);
            return next.World.Enemies.Count == 0;
        }, 60, "all that were saved are shot");
    }

    /// <summary>The last wall on the right, when all stand.</summary>
    static Wall OutermostWall(Party party)
    {
        party.Frames(5);
        return party.World.Walls.Where(one => one.Solid).MaxBy(one => one.X);
    }

    /// <summary>No frame is longer than half a second, however long the program stood still.</summary>
    [Fact]
    public void NobodyGetsPastAWallInTheLongestFrame()
    {
        using var party = new Party("--seed=5", "--walls", "--at=-3000");
        var (world, wall) = (party.World, OutermostWall(party));
        foreach (var kind in Bestiary.All)
            for (int far = 40; far < 170; far += 10)
            {
                (Cheats.Peace, world.IsNight, world.CycleT) = (true, true, 1);
                foreach (var other in world.Enemies.ToArray()) other.Dismiss();
                wall.Put(Wall.TIERS);
                var enemy = world.Hatch(Named(kind.English).Make(), side: 1);
                enemy.X = wall.X + far;
                party.Frames(2);
                Time.ForcedDelta = 0.5f;
                party.Frames();
                Time.ForcedDelta = 0;
                bool through = enemy.Lives() && !enemy.Flies && enemy.X < wall.X - Wall.HALF_W;
                Assert.False(through, $"A {kind.English} got through from {far} pixels away.");
            }
    }

    /// <summary>A titan whom the test moves.</summary>
    sealed class Titan : ITitanBody
    {
        public float BodyX { get; set; }
        public bool BodyAlive => true;
        public void BodyHit(float dmg) { }
    }

    /// <summary>
    /// Robots and titans walk through walls. Only creatures that get past every wall may follow, like those that fly or dig.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyFollowsItsPreyThroughAWall(bool titan)
    {
        using var party = new Party("--seed=5", "--walls", "--at=-3000");
        var (world, wall) = (party.World, OutermostWall(party));
        var (robot, body) = (titan ? null : Dunes.Bait(world, wall.X + 60, hp: 9999), new Titan());
        if (titan) TitanBody.Add(body);
        foreach (var kind in Bestiary.All)
        {
            var enemy = world.Hatch(Named(kind.English).Make(), side: 1);
            enemy.X = wall.X + 150;
            if (enemy.Flies || enemy is Digger or Leech or SandFleas or Periscope or Grapple) enemy.Dismiss();
        }
        Assert.NotEmpty(world.Enemies);
        for (float x = wall.X + 60; x > wall.X - 100; x -= 20 / 60f)
        {
            (Cheats.Peace, world.IsNight, world.CycleT) = (true, true, 1);
            wall.Put(Wall.TIERS);
            body.BodyX = x;
            if (!titan) robot.X = x;
            party.Frames();
            // At a titan they may leap from outside as far as the wall's inner face, and back.
            Assert.DoesNotContain(world.Enemies, enemy => enemy.X < wall.X - (titan ? Wall.HALF_W : 0));
        }
    }

    /// <summary>In long frames an act may end late, a leap come down short, or prey be passed by.</summary>
    [Fact]
    public void EachDoesAsMuchHarmAtTenFramesASecond()
    {
        var bodies = new Dictionary<string, string>();
        var (usual, slow) = (Harm(framesPerSecond: 60, bodies), Harm(framesPerSecond: 10, bodies));
        Assert.All(usual, kind => Assert.Equal(kind.Value, slow[kind.Key], 0.2f * kind.Value));
    }

    /// <summary>Returns the grams that each kind of creature takes from the hero within half a minute.</summary>
    /// <param name="bodies">What the creatures are made of, by their kind; a kind that is missing is added.</param>
    static Dictionary<string, float> Harm(int framesPerSecond, Dictionary<string, string> bodies)
    {
        const float PLACE = 2000, GRAMS = 10;
        using var party = new Party("--seed=5", "--peace", "--calm");
        party.Frames(3);
        Time.ForcedDelta = 1f / framesPerSecond;
        var (world, hero, harm) = (party.World, party.World.hero, new Dictionary<string, float>());
        // Without its tree, which a grapple steals, the party would be over.
        foreach (string kind in Bestiary.All.Select(kind => kind.English).Where(name => name != nameof(Grapple)))
        {
            Enemy enemy = null;
            harm[kind] = 0;
            for (int left = 30 * framesPerSecond; left > 0; left--)
            {
                (world.IsNight, world.CycleT, hero.X, hero.Energy) = (true, 1, PLACE, GRAMS);
                // Some die of their bites, and some fly home when they are full.
                if (!enemy.Lives() || enemy.State == Enemy.St.Flee)
                {
                    enemy.Alive()?.Dismiss();
                    enemy = Dunes.LetOut<Enemy>(world, Named(kind), PLACE + 100, bodies.GetValueOrDefault(kind, ""));
                    bodies.TryAdd(kind, enemy.PartsKey);
                }
                party.Frames();
                harm[kind] += GRAMS - hero.Energy;
            }
            enemy.Dismiss();
        }
        return harm;
    }

    /// <summary>Lets a creature out, and shoots it once it has done harm. Returns its record for each sheet it showed.</summary>
    static List<EnemySave> RunLife(Party party, RaidKind kind)
    {
        var world = party.World;
        foreach (var other in world.Enemies.ToArray()) other.Dismiss();
        var bait = world.SpawnRobot(side: 1, BASE_EDGE, Robot.Role.Citizen);
        // A grabbed robot can't flee.
        (bait.X, bait.Grabbed, bait.Hp) = (BASE_EDGE, true, 50);
        int side = kind == BeastParts.Grapple ? Maths.Side(world.Tree.X) : 1;
        world.SpawnEnemy(new() { Breed = new(kind), Side = side });
        var enemy = Assert.Single(world.Enemies);
        Assert.Equal(world.LairX(side), enemy.X, 150f);

        var (seen, states) = (new HashSet<Texture>(), new List<EnemySave>());
        bool Watch(bool done)
        {
            if (enemy.Lives() && (enemy.Spr.Alive()?.Sprite.Alive() is { } shown ? seen.Add(shown.Texture) : states.Count == 0))
                states.Add(enemy.Capture());
            return done;
        }
        bool Harmed() => enemy is Grapple thief ? thief.Doing == Grapple.Task.Haul && world.Tree.Level == 0 : bait.Hp < 50;
        Night(party, () => Watch(Harmed()), 240, "harm");
        Night(party, () =>
        {
            Shoot(world);
            return Watch(!enemy.Lives());
        }, 30, "its death");
        return states;
    }

    /// <summary>Lets a creature out again in the state of its record.</summary>
    static void Raise(World world, RaidKind kind, EnemySave state)
    {
        var copy = kind.Make();
        copy.ForceParts(state.parts);
        world.Hatch(copy, state.side).Restore(state);
    }
}
