/*
 * Runs the game in short staged scenes and checks how creatures hunt, grab, strike, flee, die and
 * come back from a save. A test makes a Party from start options, puts creatures and their prey at
 * chosen X positions, and steps the party on with Frames, Seconds or Until before it looks at the
 * result. In scenes at positive X the base lies towards smaller X, so a growing X means a way
 * outwards. Where a test ends in Until, the condition coming true within the limit is itself the
 * check. GameConfig.I, Time.ForcedDelta and GameInput.First are shared statics, which the tests
 * set once their party exists.
 */
using Tarnwel;

namespace Game.Tests.Creatures;

public class KindsTests
{
    /// <param name="hp">hit points of both parts, and 4 for the head</param>
    [Theory]
    [InlineData("body_gorilla_shell|chassis_gorilla_stump", 32.2f, 39)]
    [InlineData("body_gorilla_arms|chassis_gorilla_hover",  15f,   91)]
    public void PartsGiveHitPointsAndPace(string parts, float hp, float pace)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        // The parts are passed as one key, body and chassis joined by a bar. With the head's 4
        // points taken off, the first pair yields 28.2 hit points and the second 11.
        var gorilla = Dunes.LetOut<Gorilla>(party.World, AlienParts.Gorilla, 2000, parts);
        // Comparing tuples allows no tolerance, so hit points and pace must match to the last bit.
        Assert.Equal((parts, hp, pace), (gorilla.PartsKey, gorilla.MaxHp, gorilla.WalkSpeed));
        Assert.True(gorilla.Width > 20 && gorilla.Size > 900);
    }

    [Fact]
    public void ACreatureThatComesUpShinesAsItIsSeen()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var boogie = Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 2000);
        var light = boogie.Object.GetAll<Light2D>().First();
        // The light's own brightness has to be read before Emerge, which puts it to 0 at once. The
        // later checks are shares of it, so they hold whatever colour the light is given.
        float own = light.Color.R;
        boogie.Emerge(dir: 0);
        Assert.Equal(0, light.Color.R);
        party.Seconds(0.5f);
        // Half a second in, the light is between 30 and 60 percent of its own brightness. After
        // another second, 1.5 in all, it has to be back at exactly the old value.
        Assert.InRange(light.Color.R, 0.3f * own, 0.6f * own);
        party.Seconds(1);
        Assert.Equal(own, light.Color.R);
    }

    [Fact]
    public void ABoogieBreaksARobotAndRunsHome()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        // Half a hit point is little enough for the boogie to cover the 60 pixels, break the robot
        // and turn back within four seconds.
        var bait = Dunes.Bait(party.World, 2000, hp: 0.5f);
        var boogie = Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 2060);
        party.Seconds(4);
        Assert.True(bait.Hp <= 0);
        Assert.Equal(Enemy.St.Flee, boogie.State);
        // Beyond its starting point, not just away from the robot: it is on its way outwards.
        Assert.True(boogie.X > 2060);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AFleeingBoogieRobsWhicheverPlayerItPasses(int seat)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Frames(3);
        // The second player first has to be out of the base, as both are then put in place by
        // hand.
        party.Until(static () => Seat.Second.Hero is not { LeavingBase: true }, 10);
        Protagonist[] players = [party.World.hero, Seat.Second.Hero];
        (players[seat].X, players[1 - seat].X) = (2000, 1000);
        // Both start from the same amount, so a loss on either side shows.
        foreach (var player in players) player.Energy = 5;
        // It starts already in flight, 10 pixels on the base's side of the chosen player, so its
        // way home leads past him. The other player stands 1000 pixels off.
        Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 1990).State = Enemy.St.Flee;
        party.Seconds(1);
        // The one it passes has lost some energy, however much, and the other still has exactly 5.
        Assert.Equal((true, 5), (players[seat].Energy < 5, players[1 - seat].Energy));
    }

    /// <summary>It would notice him and give up in turns, and stand still all night.</summary>
    [Fact]
    public void ACreatureGetsToAHeroWhomItNoticesFromFartherAwayThanItGivesUp()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        (GameConfig.I.enemies.chaseSee, GameConfig.I.enemies.chaseLose) = (400, 100);
        // The hero is 300 pixels from the creature: inside the 400 at which it notices him, but
        // outside the 100 beyond which it gives up.
        party.World.hero.X = 2000;
        var boogie = Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 1700);
        // The base lies the other way, so 250 pixels outwards can only come from going after the
        // hero.
        party.Until(() => boogie.X > 1950, 10);
    }

    [Fact]
    public void APilotOnFootIsHuntedWhileHisPartnerIsInARoom()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Frames(3);
        (party.World.hero.X, Seat.Second.Hero.X) = (1000, 2000);
        AstroEscape.ExitInHangar(party.World, seat: 1);
        party.Until(() => Astronaut.Second.IsOut, 10);
        // The creature is placed by the pilot's actual position, which is known only once he is
        // out of the hangar.
        Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, Astronaut.Second.X + 100);
        party.Until(() =>
        {
            // Reported anew whenever the condition is checked, so that the first player counts as
            // being in a room for as long as the hunt lasts.
            Secrets.Report(seat: 0, inside: true, dim: 0, enter: 0);
            return AstroEscape.SeatDead(seat: 1);
        }, 5);
    }

    [Fact]
    public void AShakerGrabsAPlayerWhosePartnerIsHeldAlready()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Until(static () => !Seat.Second.Hero.LeavingBase, 10);
        party.Frames(3);
        var (held, free) = (party.World.hero, Seat.Second.Hero);
        (held.X, held.Grabbed, free.X) = (2000, true, 1990);
        // The held player is 10 pixels from the shaker and the free one 20. It has to pass over
        // the nearer one to seize the other.
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, 2010);
        party.Until(() => free.Grabbed, 2);
    }

    [Fact]
    public void AHoveringRobotInAShakersJawsBlowsNoDust()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var robot = party.World.SpawnUnit(1, 2000, RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Citizen),
            RobotParts.WorkChassis.Find(chassis => chassis.Gait == "hover"));
        // Looks at the drawn layer itself: there is dust only if a layer of that name exists and
        // is enabled.
        bool Dusty() => robot.Object.GetAll<SpriteRenderer>().Any(layer => layer.Object.Name == "dust" && layer.Enabled);
        // Dust must have been seen first, or the last check would also pass for a robot that never
        // blew any.
        party.Until(Dusty, 5);
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, robot.X + 10);
        party.Until(() => robot.Grabbed, 5);
        // The dust gets two frames to go out after the grab.
        party.Frames(2);
        Assert.False(Dusty());
    }

    [Fact]
    public void AShakerTurnsRoundToWhomItGrabsBehindItself()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var hero = party.World.hero;
        var shaker = Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, 2000);
        // For half a second the hero is far away on the base's side, so that the shaker faces that
        // way. Then he is put 20 pixels behind its back.
        hero.X = 1000;
        party.Seconds(0.5f);
        hero.X = shaker.X + 20;
        party.Frames(5);
        Assert.True(hero.Grabbed);
        // The shaker holds the hero in front of itself.
        Assert.Equal(shaker.X + 20, hero.X, 10f);
    }

    /// <summary>If the view shook with the walker, its player would see a walker at rest on shaking ground.</summary>
    [Fact]
    public void TheViewStaysCalmWhileAShakerShakesAWalker()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var (world, hero) = (party.World, party.World.hero);
        hero.X = 1980;
        // The hero has just been moved, so the view gets three seconds to settle on him before its
        // path is recorded.
        party.Seconds(3);
        Dunes.LetOut<Shaker>(world, BeastParts.Shaker, 2000);
        party.Until(() => hero.Grabbed, 1);
        List<float> walker = [], view = [];
        // 75 frames are a second and a quarter at 60 frames a second, long enough for more than
        // eight changes of direction.
        for (int i = 0; i < 75; i++)
        {
            party.Frames();
            walker.Add(hero.X);
            view.Add(world.ViewCamera(0).Object.Position.X);
        }
        // The first half proves that there was shaking at all. Without it a calm view would mean
        // nothing.
        Assert.True(Turns(walker) > 8 && Turns(view) < 2, $"{Turns(walker)} and {Turns(view)}");

        // Counts changes of direction: two steps in a row with opposite signs give a negative
        // product. The way 0, 3, 1, 1, 4 has the steps 3, -2, 0, 3 and the products -6, 0, 0,
        // hence one turn. A reversal across a standstill isn't counted.
        static int Turns(List<float> way) =>
            Enumerable.Range(2, way.Count - 2).Count(i => (way[i] - way[i - 1]) * (way[i - 1] - way[i - 2]) < 0);
    }

    /// <summary>All caves of the creature's side have fallen, so it doesn't go home after its two shakes or its fill.</summary>
    /// <param name="taken">Grams that the creature takes from the hero until it lets go.</param>
    [Theory]
    [InlineData(nameof(Shaker), 2)]
    [InlineData(nameof(Glider), 2.1f)]
    public void AWalkerGetsAwayFromACreatureThatHasNoHome(string name, float taken)
    {
        using var party = new Party("--seed=5", "--bossright", "--peace", "--calm", "--at=-2000");
        party.Frames(5);
        var (world, hero) = (party.World, party.World.hero);
        // The scene plays at X = -2000, so the caves at negative X are the ones on the creature's
        // side.
        foreach (var cave in world.Caves)
            if (cave.X < 0) cave.SetFallen();
        hero.Energy = 9;
        var kind = (RaidKind)typeof(BeastParts).GetField(name).GetValue(null);
        var enemy = Dunes.LetOut<Enemy>(world, kind, hero.X - 15);
        // The two creatures hold their prey in different ways: a shaker marks it as grabbed, while
        // a glider rides on it.
        bool Held() => hero.Grabbed || enemy.Riding == hero;
        party.Until(Held, 5);
        // The input is fed only once he is held, so he can't walk away before the creature has
        // him.
        GameInput.First.Fed = new() { Axis = 127 };
        party.Seconds(15);
        Assert.False(Held());
        // 7 grams are left after the shaker and 6.9 after the glider. Had he been caught a second
        // time within the 15 seconds, more would be missing.
        Assert.Equal(9 - taken, hero.Energy, 0.01f);
    }

    /// <summary>A shaker this close to the hero reaches past him, over the water (from 800 on) or the edge of the map.</summary>
    [Theory]
    [InlineData("--biome=islands", "--straits=900:200")]
    [InlineData("--biome=winter", "--at=edge")]
    public void AShakerHoldsNobodyWhereHeCouldNotWalk(string biome, string edge)
    {
        using var party = new Party("--seed=5", "--peace", biome, edge);
        party.Frames(3);
        var (w, hero) = (party.World, party.World.hero);
        // The hero is put on the very limit that the last check uses. Starting from the map's
        // upper end and looking towards home, one expression serves both the strait and the edge
        // of the map.
        float end = hero.X = Water.Ashore(World.WorldHi, w.HomeX);
        var shaker = Dunes.LetOut<Shaker>(w, BeastParts.Shaker, end - 3);
        party.Until(() => hero.Grabbed, 3);
        party.Frames(3);
        // Makes sure that the scene is the intended one: the place in front of the jaws lies past
        // the limit, so the hero must have been kept back from it.
        Assert.True(shaker.X + 15 > end);
        Assert.InRange(hero.X, end - 10, end);
    }

    /// <summary>The walker's shield throws off whoever strikes him meanwhile, but not the one in whose jaws he hangs.</summary>
    [Fact]
    public void AWalkerIsShakenWhereHeWasSeized()
    {
        using var party = new Party("--seed=5", "--peace", "--at=2000");
        party.Frames(3);
        var hero = party.World.hero;
        // Enough energy to live through the repeated blows below.
        hero.Energy = 9;
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, hero.X + 10);
        party.Until(() => hero.Grabbed, 3);
        party.Frames();
        // Taken one frame after the grab, as the place around which he is shaken.
        float seized = hero.X;
        party.Until(() =>
        {
            // Strikes him at every check until he is let go. If a blow threw him off, he would end
            // up away from where he was seized.
            hero.HitByEnemy(1);
            return !hero.Grabbed;
        }, 5);
        // Shaking may move him a little, hence the 10 pixels of tolerance.
        Assert.Equal(seized, hero.X, 10f);
    }

    [Fact]
    public void AFrogBehindACaveEndsItsHopBeforeItFlees()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night");
        party.Frames(3);
        var world = party.World;
        var frog = world.Hatch(BeastParts.Frog.Make(), side: 1);
        frog.X = world.FrontCave(side: 1) + 150;
        // The hero stands farther out than the frog and lures it away from the cave that it will
        // have to flee to.
        world.hero.X = frog.X + 110;
        // The dawn has to catch the frog in mid-air on an outward hop, so both height and
        // direction are waited for.
        party.Until(() => frog.Pos.Y > 8 && frog.Vx > 0, 10);
        frog.Dawn();
        party.Until(() => frog.Pos.Y == 0, 1);
        // A creature that moves outwards behind a cave is removed, which the rest of this hop must
        // not bring about. Only after landing does the frog turn, and vanish when it is home.
        Assert.True(frog.Lives());
        party.Until(() => !frog.Lives(), 10);
    }

    [Fact]
    public void AShakerThatTheDawnSendsHomeShakesNothingOnItsWay()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night");
        party.Frames(3);
        var shaker = Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, 2010);
        // The texture tells which sheet a creature is drawn from. It is taken before the hero
        // comes near, while the shaker still walks.
        var walking = shaker.Spr.Sprite.Texture;
        party.World.hero.X = 2000;
        party.Until(() => party.World.hero.Grabbed, 3);
        party.Frames(10);
        // Shaking uses another sheet than walking. If it didn't, the comparison after the dawn
        // would prove nothing.
        Assert.NotSame(walking, shaker.Spr.Sprite.Texture);
        shaker.Dawn();
        party.Frames(2);
        Assert.Same(walking, shaker.Spr.Sprite.Texture);
    }

    [Theory]
    [InlineData(nameof(Brooder), -1)]
    [InlineData(nameof(Brooder), 1)]
    [InlineData(nameof(Shaker),  1)]
    public void WhoIsLoadedAtAWallStrikesItAndNotTheAirBehind(string name, int side)
    {
        // Both parties are given the same save file: the first writes it and the second starts
        // from it.
        string key = "--save=" + Path.Combine(Folders.Persistent, "wall.json");
        using (var party = new Party("--seed=5", "--peace", "--night", key))
        {
            party.Frames(3);
            var wall = party.World.Walls.Find(wall => wall.Slot == 0 && wall.Side == side);
            wall.Restore(new() { level = 3, hp = Wall.MaxHp(3) });
            var kind = (RaidKind)typeof(BeastParts).GetField(name).GetValue(null);
            // Times the side, so that the beast stands outside the wall on either side of the
            // base.
            Dunes.LetOut<Beast>(party.World, kind, wall.X + 60 * side);
            // Saved only after a first blow has landed, so that the beast is loaded in its place
            // at the wall.
            party.Until(() => wall.Hp < Wall.MaxHp(3), 5);
            Assert.True(party.World.WriteSave());
        }
        // The first party has been disposed of at the end of its block, before the second one
        // starts.
        using var next = new Party("--peace", key);
        next.Seconds(1);
        var beast = Assert.Single(next.World.Enemies);
        // It must look towards the base: at the right wall that is facing -1 with a flipped
        // picture, at the left wall facing 1 without.
        Assert.Equal((-side, side > 0), (beast.facing, beast.Spr.FlipX));
    }

    [Fact]
    public void LeechesCrawlThroughAWallOrHopIntoIt()
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        party.Frames(3);
        var world = party.World;
        var wall = world.Walls.Find(wall => wall.Slot == 0 && wall.Side == 1);
        wall.Restore(new() { level = 3, hp = Wall.MaxHp(3) });
        // Twelve of them, spread from 80 to 212 pixels outside the wall, reach it at different
        // points of their gait.
        Leech[] leeches =
            [.. Enumerable.Range(0, 12).Select(i => Dunes.LetOut<Leech>(world, BeastParts.Leech, wall.X + 80 + 12 * i))];
        // At least one must be in the air inside the wall's thickness, or the hop into it would go
        // untested. After that, all of them have to come out on the base's side.
        party.Until(() => leeches.Any(leech => leech.InAir && Math.Abs(leech.X - wall.X) < Wall.HALF_W - 1), 12);
        party.Until(() => leeches.All(leech => leech.X < wall.X), 12);
    }

    [Fact]
    public void AGorillaTurnsToWhomItStones()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var gorilla = Dunes.LetOut<Gorilla>(party.World, AlienParts.Gorilla, 2000, "body_gorilla_thrower");
        // The hero is on the outer side, away from the base, so the gorilla has to turn round for
        // its throw.
        party.World.hero.X = 2150;
        party.Until(() => Scenes.All<Boulder>().Any(), 2);
        Assert.Equal(1, gorilla.facing);
    }

    /// <summary>Creatures that move outwards behind a cave are removed: one that fled the wrong way would be missing.</summary>
    [Fact]
    public void CreaturesBehindACaveFleeBackToIt()
    {
        using var party = new Party("--seed=5", "--peace", "--night");
        party.Frames(3);
        var world = party.World;
        float cave = world.FrontCave(side: 1);
        foreach (var kind in Bestiary.All)
        {
            // Hatched on the cave's side and then moved 150 pixels behind it, from where the way
            // home leads inwards.
            var enemy = world.Hatch(kind.Make(), side: 1);
            enemy.X = cave + 150;
            enemy.Flee();
        }
        party.Seconds(0.6f);
        // Nobody may be missing after 0.6 seconds. The lists are compared in order, so the world
        // has to keep its creatures as they were hatched, and a kind's English name must equal the
        // name of its class.
        Assert.Equal(Bestiary.All.Select(kind => kind.English), world.Enemies.Select(enemy => enemy.GetType().Name));
        // In the end they do all disappear.
        party.Until(() => world.Enemies.Count == 0, 30);
    }

    /// <summary>A killed creature stands there to the end of its last frame, and the next gunner's bullet finds it.</summary>
    [Fact]
    public void NobodyIsKilledTwiceInAFrame()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var boogie = Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 2000);
        boogie.Hit(99, Harm.Bullet, boogie.AimPoint);
        // No frame passes between the two deadly hits, so the creature is still there for the
        // second, which must not count as another kill.
        boogie.Hit(99, Harm.Bullet, boogie.AimPoint);
        Assert.Equal(1, party.World.Vapors);
    }

    /// <summary>An earlier hit by a laser doesn't decide how the creature falls apart.</summary>
    [Fact]
    public void AWalkersExplosionTearsACreatureApart()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var boogie = Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, 2000);
        // Too weak to kill, but it leaves a laser as the last harm before the blast.
        boogie.Hit(0.01f, Harm.Laser, boogie.AimPoint);
        party.World.BlastKill(boogie.Pos, 20);
        // The name of the remains tells which way of falling apart was chosen, and Single makes
        // sure that there is just one.
        Assert.Equal("Demise Blast", Assert.Single(Scenes.All<Demise>()).Object.Name);
    }

    /// <summary>A creature in the water is drawn 22 pixels lower than on land.</summary>
    [Fact]
    public void WhoWadesThroughAStraitIsShotAndBurnt()
    {
        using var party = new Party("--seed=5", "--biome=islands", "--peace");
        party.Frames(3);
        var world = party.World;
        float bank = Water.Straits[0].Hi;
        // 45 pixels from the strait's right bank, in the water.
        var boogie = Dunes.LetOut<Boogie>(world, AlienParts.Boogie, bank - 45);
        party.Frames();
        (boogie.Enabled, boogie.Hp) = (false, 50);
        // Switched off, the boogie stays where it is, and with 50 hit points it outlives the
        // bullet. A shot aimed at its height on land would pass over it.
        world.FireBullet(new(bank + 40, 25), boogie);
        party.Until(() => world.Hits == 1, 1);

        world.hero.X = bank + 45;
        // The flame starts on the bank, 90 pixels from the boogie, and has to find it at its lower
        // height as well.
        PetFlame.Spawn(world, bank + 45, seat: 0);
        party.Until(() => boogie.OnFire, 10);
    }

    /// <summary>Leaps are aimed ahead of a robot that runs, and fell short of one that was seized as it ran towards them.</summary>
    [Fact]
    public void ARobotThatWasSeizedOnTheRunIsHitByOthersToo()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var robot = Dunes.Bait(party.World, 2000, hp: 50);
        robot.Grabbed = false;
        // The robot must be in full run towards the base, for only then is there a speed by which
        // a leap could be aimed wrongly.
        party.Until(() => robot.Vx < -40, 10);
        robot.Grabbed = true;
        // Placed 80 pixels ahead of the robot on its way, so that a leap aimed by the old speed
        // would come down short of it.
        Dunes.LetOut<Boogie>(party.World, AlienParts.Boogie, robot.X - 80);
        party.Until(() => robot.Hp < 50, 20);
    }

    /// <summary>In a long frame the brooder has steps left after its death, and mustn't let the leeches out again in them.</summary>
    [Theory]
    [InlineData(15)]
    [InlineData(60)]
    public void AKilledBrooderLetsItsLeechesOut(int framesPerSecond)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        Time.ForcedDelta = 1f / framesPerSecond;
        var world = party.World;
        var brooder = Dunes.LetOut<Brooder>(world, BeastParts.Brooder, 2000);
        // Serves as a mark: the leeches take this value over from the brooder, so they can be told
        // from others below.
        brooder.GuardedX = 3500;
        // The second hit finds the brooder already dying, and must neither shorten its last
        // moments nor bring out a second brood.
        brooder.Hit(99);
        brooder.Hit(99);
        // Seven frames at 15 a second, 30 at 60: about half a second. The brooder is still there
        // alone, with nothing left on its health bar.
        party.Frames(framesPerSecond / 2);
        Assert.Same(brooder, Assert.Single(world.Enemies));
        Assert.True(HpView.Life(brooder, out float left, out _, out _) && left == 0);
        // Nine or 36 frames more make about 1.1 seconds in all, by when the brooder is gone and
        // its leeches are out.
        party.Frames(framesPerSecond * 3 / 5);
        // Like the brooder, the leeches count as defenders of their lair.
        Assert.Equal(Maths.RoundInt(GameConfig.I.enemies.brooderHatch),
            world.Enemies.Count(e => e is Leech { GuardedX: 3500 } && Math.Abs(e.X - 2000) < 60));
        Assert.False(brooder.Lives());
    }

    [Theory]
    [InlineData(nameof(Brooder))]
    [InlineData(nameof(Shaker))]
    public void OneSavedInItsLastMomentsDiesAfterLoading(string kind)
    {
        string key = "--save=" + Path.Combine(Folders.Persistent, "dying.json");
        using (var party = new Party("--seed=5", key))
        {
            party.Frames(3);
            Dunes.Bait(party.World, 2000, hp: 50);
            var enemy = Dunes.LetOut<Enemy>(party.World, kind == nameof(Brooder) ? BeastParts.Brooder : BeastParts.Shaker, 2010);
            party.Seconds(0.5f);
            enemy.Hit(999);
            // A blast on top of the deadly hit must not remove the creature before it is saved.
            party.World.BlastKill(enemy.Pos, 20);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(key);
        // What was read from the file is looked at first: the dying creature was saved, under the
        // name of its class.
        Assert.Equal(kind, Assert.Single(next.World.resume.enemies).kind);
        // Long enough for the last moments to run out after loading.
        next.Seconds(1.2f);
        Assert.DoesNotContain(next.World.Enemies, enemy => enemy is not Leech);
        // Together with the line above: a brooder leaves leeches and nothing else, a shaker nobody
        // at all.
        Assert.Equal(kind == nameof(Brooder), next.World.Enemies.Count > 0);
    }

    [Theory]
    [InlineData(nameof(Brooder))]
    [InlineData(nameof(Shaker))]
    public void OneInItsLastMomentsNoLongerFlees(string kind)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        Dunes.Bait(party.World, 2000, hp: 50);
        var enemy = Dunes.LetOut<Enemy>(party.World, kind == nameof(Brooder) ? BeastParts.Brooder : BeastParts.Shaker, 2010);
        party.Seconds(0.5f);
        enemy.Hit(999);
        // Flight is ordered after the deadly hit, and must not set the creature moving again.
        enemy.Flee();
        party.Seconds(0.8f);
        // Still there after 0.8 seconds, and exactly where it was let out, since the tuple allows
        // no tolerance.
        Assert.Equal((true, 2010), (enemy.Lives(), enemy.X));
    }

    /// <param name="sip">hit points that a sip takes; the glider is full once it has drunk 2 points</param>
    [Theory]
    [InlineData(0.35f, 6)]
    [InlineData(0,     1)] // A sip that yields nothing is the last.
    public void AGliderDrinksItsFillAndLeaves(float sip, int sips)
    {
        using var party = new Party("--seed=5");
        // The test sets the sip itself, so its count doesn't depend on the game's balance.
        GameConfig.I.enemies.gliderDamage = sip;
        party.Frames(3);
        var bait = Dunes.Bait(party.World, 2000, hp: 50);
        var glider = Dunes.LetOut<Glider>(party.World, BeastParts.Glider, 2150, "dragon");
        party.Seconds(20);
        // Five sips of 0.35 make 1.75, short of the 2 points that fill it. The sixth makes 2.1 and
        // leaves 47.9. With a sip of 0 the robot keeps its 50.
        Assert.Equal(50 - sips * sip, bait.Hp, 0.01f);
        Assert.True(!glider.Lives() || glider.State == Enemy.St.Flee);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void AGliderSitsDownOnWhoeverWalksAndHoldsOnWhenHeRuns(int framesPerSecond)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        Time.ForcedDelta = 1f / framesPerSecond;
        var prey = Dunes.Bait(party.World, 3000, hp: 50);
        var glider = Dunes.LetOut<Glider>(party.World, BeastParts.Glider, 3050, "dragon");
        // The limit shrinks with the frame rate: 10 at 60 frames a second, about 1.67 at 10.
        // Counted at 60 frames to the second that is 600 and 100 frames, ten seconds of the game
        // in both cases.
        party.Until(() =>
        {
            // The prey is moved within the condition, so it walks on with each check until the
            // glider sits on it.
            Run(-70);
            return glider.Riding == prey;
        }, 10 * framesPerSecond / 60f);
        // Two seconds at either rate. At 10 frames a second the prey jumps 42 pixels in a frame,
        // and the glider may not lose it even once.
        for (int left = 2 * framesPerSecond; left > 0; left--)
        {
            // As fast as a boosting walker.
            Run(-420);
            party.Frames();
            Assert.Equal(prey, glider.Riding);
        }

        // Multiplied by the length of a frame, so that the prey covers the same way in a second at
        // both rates.
        void Run(float speed) => prey.X += speed * Time.ForcedDelta;
    }

    /// <summary>At its place on the one, the glider may be nearer to the next, and goes for him.</summary>
    /// <param name="bodies">number of robots in a row; 0 for two players side by side</param>
    /// <param name="apart">pixels from each to the next</param>
    [Theory]
    [InlineData(0, 14)]
    [InlineData(2, 14)]
    [InlineData(8, 14)]
    public void AGliderInTheMidstOfOthersSitsDownOnOneOfThem(int bodies, float apart)
    {
        const float LEFT = 2000;
        using var party = new Party("--seed=5", "--peace", bodies == 0 ? "--coop" : "--calm");
        // With robots there is nothing to wait for. With two players, both must be walking and the
        // second must have left the base before they are put in place.
        party.Until(() => bodies > 0 || party.World.Walkers().Count == 2 && !Seat.Second.Hero.LeavingBase, 10);
        party.Frames(3);
        for (int i = 0; i < bodies; i++) Dunes.Bait(party.World, LEFT + apart * i, hp: 50);
        if (bodies == 0) (party.World.hero.X, Seat.Second.Hero.X) = (LEFT, LEFT + apart);
        // The middle of the row: 2007 for two players or two robots, 2049 for eight robots. Max
        // treats the case of 0 bodies as one gap.
        float middle = LEFT + apart * Math.Max(1, bodies - 1) / 2;
        var glider = Dunes.LetOut<Glider>(party.World, BeastParts.Glider, middle, "dragon");
        party.Until(() => glider.Riding.Lives(), 15);
    }

    [Fact]
    public void AShakerWearsTheHeadOfWhomItBreaks()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        // Enough hit points to be seen hanging in the jaws after half a second, but few enough to
        // break within the next three.
        var bait = Dunes.Bait(party.World, 2000, hp: 1.5f);
        var shaker = Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, 2010);
        party.Seconds(0.5f);
        Assert.True(bait.Pos.Y > 5);
        party.Seconds(3);
        Assert.Contains(shaker.Object.Children.ToArray(), part => part.Name == "trophy");
    }

    [Fact]
    public void AFrogGoesByHopsTowardsTheBase()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var frog = Dunes.LetOut<Frog>(party.World, BeastParts.Frog, 2000);
        // A hop is 33 pixels high and covers at most 180 pixels per second.
        float highest = 0, last = frog.X;
        for (int i = 0; i < 600; i++)
        {
            party.Frames();
            highest = Math.Max(highest, frog.Pos.Y);
            // 180 pixels a second are 3 in a frame. The one pixel more in 181 leaves room for
            // rounding.
            Assert.True(Math.Abs(frog.X - last) <= 181f / 60);
            last = frog.X;
        }
        // Height is read once a frame and may miss the peak of the hop, so a little less than 33
        // will do.
        Assert.InRange(highest, 31, 33);
        // 600 frames are ten seconds. Hopping without a rest would cover 1800 pixels, so the range
        // also asks for pauses between hops.
        Assert.InRange(2000 - frog.X, 300, 900);
    }

    /// <summary>A workshop has taken the robot in, just where the frog comes down.</summary>
    [Fact]
    public void AFrogPaysNoHeedToARobotInsideABuilding()
    {
        using var party = new Party("--seed=5", "--night");
        party.Frames(3);
        // Sheltered marks the robot as inside a building, while it still stands in the frog's way.
        Dunes.Bait(party.World, x: 1820, hp: 3).Sheltered = true;
        var frog = Dunes.LetOut<Frog>(party.World, BeastParts.Frog, 2030);
        // Followed to 1700, well past the robot at 1820. It may rest between hops but not give up
        // a pixel, as it would on recoiling from prey.
        for (float last = frog.X; frog.X > 1700; last = frog.X)
        {
            party.Frames();
            Assert.True(frog.X <= last, $"It has recoiled from {last} to {frog.X}.");
        }
    }

    [Fact]
    public void AGliderStaysUpOverTheOpenTree()
    {
        // With these dice a creature on foot would hop up at the tree within seconds.
        using var party = new Party("--seed=4", "--peace");
        party.Frames(3);
        var tree = party.World.Tree;
        tree.BurstOxygen(toNoon: 1, unpaid: 0);
        // The glider is let out only once the tree is open, which takes a while after the burst.
        party.Until(() => tree.Freed, 60);
        var glider = Dunes.LetOut<Glider>(party.World, BeastParts.Glider, tree.X);
        for (int i = 0; i < 1800; i++)
        {
            // Put back over the tree in each of the 1800 frames, or it would fly off and the
            // height would prove nothing.
            glider.X = tree.X;
            party.Frames();
            Assert.True(glider.Pos.Y > 20, $"{glider.Pos}");
        }
    }

    /// <summary>Inside, the frog would claw the gardeners and strike at the glass from within.</summary>
    [Fact]
    public void AFrogStaysOutsideTheTreesDome()
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night");
        party.Frames(3);
        var tree = party.World.Tree;
        tree.Showcase(3);
        // The side on which the tree stands, so that gardener and frog are both on its outer side:
        // he 50 pixels from the middle, inside the dome, and the frog 180, outside.
        int side = Maths.Side(tree.X);
        var gardener = Dunes.Bait(party.World, tree.X + 50 * side, hp: 5);
        var frog = Dunes.LetOut<Frog>(party.World, BeastParts.Frog, tree.X + 180 * side);
        party.Until(() =>
        {
            // Checked all along, not only at the end, so that even a short visit inside is
            // noticed.
            Assert.True(Math.Abs(frog.X - tree.X) > 99, $"{frog.X - tree.X}");
            // Goes on until the glass has cracked more than once, which shows that the frog did
            // come and strike instead of keeping away.
            return tree.Cracks > 1;
        }, 15);
        Assert.Equal(5, gardener.Hp);
    }

    [Theory]
    [InlineData(nameof(Frog))]
    [InlineData(nameof(Gorilla))]
    [InlineData(nameof(Shaker))]
    public void WhoeverStandsUnderTheTreesDomeWhenItIsBuiltGetsOutOfIt(string kind)
    {
        using var party = new Party("--seed=5", "--peace", "--calm", "--night");
        party.Frames(3);
        var tree = party.World.Tree;
        RaidKind parts = kind switch
        {
            nameof(Frog)    => BeastParts.Frog,
            nameof(Gorilla) => AlienParts.Gorilla,
            _               => BeastParts.Shaker,
        };
        // 40 pixels from the middle, well inside the 99 that nobody may come within later on.
        var under = Dunes.LetOut<Enemy>(party.World, parts, tree.X + 40);
        // In long frames, a quick creature takes long steps.
        Time.ForcedDelta = 0.1f;
        tree.Showcase(3);
        // Three seconds of the game, as each of the 30 frames lasts a tenth. Until then the
        // creature may still be on its way out.
        party.Frames(30);
        // Cracks made so far don't count. Only a new one shows that it strikes from outside.
        int cracks = tree.Cracks;
        party.Until(() =>
        {
            Assert.True(Math.Abs(under.X - tree.X) > 99, $"{under.X - tree.X}");
            return tree.Cracks > cracks;
        }, 5);
    }

    [Fact]
    public void AFrogHopsBackFromAnEnergyDome()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var dome = new SceneObject("dome", party.World.Stage) { Position = new(2000, 0) }.Add<EnergyDome>();
        dome.Init(halfWidth: 90, height: 90, sortingOrder: 0);
        dome.Raise();
        var frog = Dunes.LetOut<Frog>(party.World, BeastParts.Frog, 2150);
        float nearest = frog.X;
        // Keeps the nearest point reached, and ends when the frog is 40 pixels back from it. It
        // has then turned, and isn't merely resting.
        party.Until(() => (nearest = Math.Min(nearest, frog.X)) < frog.X - 40, 5);
        // Measured from the edge of the dome: below 0 the frog would have been inside, and above
        // 30 it would have turned before reaching it.
        Assert.InRange(nearest - 2000 - dome.Half, 0, 30);
    }

    /// <summary>In a frame that long a shot passes the glass and meets whoever stands behind it.</summary>
    /// <param name="deep">Pixels from the glass to the robot inside, over whose head a lump of sand comes down.</param>
    [Theory]
    [InlineData(nameof(Spit),      4)]
    [InlineData(nameof(Boulder),   4)]
    [InlineData(nameof(SandShell), 40)]
    public void AnEnergyDomeStopsShotsAtTenFramesASecond(string shot, float deep)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        var world = party.World;
        // The hero is kept far away on the other side of the base, out of the scene.
        world.hero.X = -2000;
        var dome = new SceneObject("dome", world.Stage) { Position = new(2000, 0) }.Add<EnergyDome>();
        dome.Init(halfWidth: 90, height: 90, sortingOrder: 0);
        dome.Raise();
        // The dome's right edge is at 2090, so the robot stands at 2086, or at 2050 for the lump
        // of sand.
        var inside = Dunes.Bait(world, 2090 - deep, hp: 10);
        var from = new Vector2(2200, 25);
        Time.ForcedDelta = 0.1f;
        // Each has a flight of its own length, and comes down at another moment of the frame.
        for (int i = 0; i < 10; i++, from.X += 7)
        {
            // All ten are aimed at the robot and fly at once, starting from 2200 to 2263.
            if (shot == nameof(Spit)) world.Spew(from, inside.X);
            else if (shot == nameof(Boulder)) world.ThrowRock(from, inside.X);
            else
                new SceneObject(shot, world.Stage).Add<SandShell>()
                    .Init(from, inside.X, damage: 1, theft: 0, owner: null, fromGround: false);
        }
        party.Frames(60);
        // Six seconds later the robot has lost nothing, so not one of the shots has got through.
        Assert.Equal(10, inside.Hp);
    }

    [Theory]
    [InlineData(nameof(Boogie))]
    [InlineData(nameof(Gorilla))]
    [InlineData(nameof(Brooder))]
    [InlineData(nameof(Shaker))]
    public void WhoComesToAWallAtNightStrikesIt(string name)
    {
        using var party = new Party("--seed=5", "--night");
        party.Seconds(3);
        var world = party.World;
        var wall = world.Walls.Find(wall => wall is { Slot: 0, Side: 1 });
        wall.Restore(new() { level = 3, hp = Wall.MaxHp(3) });
        // A name is looked up among the aliens first. GetField returns null where there is no such
        // field, and the beasts are tried next.
        var kind = (RaidKind)(typeof(AlienParts).GetField(name) ?? typeof(BeastParts).GetField(name)).GetValue(null);
        var enemy = Dunes.LetOut<Enemy>(world, kind, wall.X + 100);
        party.Until(() => wall.Hp < Wall.MaxHp(3), 15);
        // It has struck from outside, without getting past the wall.
        Assert.InRange(enemy.X - wall.X, 0, 100);
        // No other creature is near, so the damage to the wall is this one's work.
        Assert.DoesNotContain(world.Enemies, other => other != enemy && Math.Abs(other.X - wall.X) < 200);
    }
}
