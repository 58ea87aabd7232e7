using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Creatures;

public class StrikeTests
{
    /// <summary>Leaps at a walking body as soon as it can, and counts its blows.</summary>
    sealed class Striker : Dummy
    {
        public Robot Prey;
        public float PreyVx;
        public int Blows;
        public bool Resting => !Leaping;

        protected override void Think(float dt, World w) =>
            LeapAt(dt, Prey.X, touch: 20, static (me, _) => ((Striker)me).Blows++, Prey, new(Prey, PreyVx));
    }

    /// <param name="moves">Pixels by which the prey moves away once the leap has begun.</param>
    [Theory]
    [InlineData(0, 1)]     // stands
    [InlineData(3, 1)]     // not far enough
    [InlineData(9, 0)]     // runs on
    [InlineData(-35, 1)]   // comes towards it
    [InlineData(-60, 0)]   // runs under it and out behind
    public void ALeapMissesWhoeverGetsAway(float moves, int blows)
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var striker = HatchStriker(party, preyX: 1040);
        party.Frames(2);
        striker.Prey.X += moves;
        while (!striker.Resting) party.Frames();
        Assert.Equal((blows, 1000f), (striker.Blows, striker.X));
        // Just before the pause between two leaps is over.
        party.Seconds(GameConfig.I.enemies.leapPause - 0.2f);
        Assert.True(striker.Resting);
    }

    /// <summary>Puts a creature at x 1000, and at preyX a robot that does nothing by itself.</summary>
    static Striker HatchStriker(Party party, float preyX)
    {
        var world = party.World;
        var striker = new SceneObject("striker", world.Stage).Add<Striker>();
        striker.Prey = new SceneObject("prey", world.Stage).Add<Robot>();
        striker.Prey.Enabled = false;
        striker.Init(side: 1);
        (striker.X, striker.Prey.X) = (1000, preyX);
        world.Enemies.Add(striker);
        return striker;
    }

    /// <summary>At ten frames a second, a single frame lasts as long as the whole leap.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void ALeapHitsWhoeverRunsEvenlyAtAnyFrameRate(int framesPerSecond)
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var striker = HatchStriker(party, preyX: 1030);
        striker.PreyVx = 70;
        Time.ForcedDelta = 1f / framesPerSecond;
        for (int frame = 0; frame == 0 || !striker.Resting; frame++)
        {
            party.Frames();
            striker.Prey.X += striker.PreyVx * Time.ForcedDelta;
        }
        Assert.Equal(1, striker.Blows);
    }

    /// <param name="push">Pixels by which a shield pushes the creature; 0 for a creature that leaps at its prey.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(70)]
    public void ShotsAreAimedAheadOfACreatureThatLeapsOrIsPushed(float push)
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var striker = HatchStriker(party, preyX: push > 0 ? 3000 : 1040);
        if (push > 0) striker.Shove(push, time: 0.35f);
        party.Until(() => striker.Ahead(1).X > striker.X + 50, 2);
    }

    /// <summary>The leap's three parts and the pause after it each end between two frames.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void ACreatureLeapsAsOftenAtAnyFrameRate(int framesPerSecond)
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var striker = HatchStriker(party, preyX: 1030);
        Time.ForcedDelta = 1f / framesPerSecond;
        party.Frames(60 * framesPerSecond);
        Assert.InRange(striker.Blows, 31, 33);
    }

    /// <param name="free">X from which on nothing covers the target, whose middle is at 0.</param>
    /// <param name="found">X of the point that is found, to half a pixel; NaN for none.</param>
    [Theory]
    [InlineData(-99, 0)]           // the middle is free
    [InlineData(1.3f, 1.5f)]       // the middle is covered
    [InlineData(50, float.NaN)]    // all covered
    public void ShootersFindTheNearestFreePoint(float free, float found)
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var target = new SceneObject("target", party.World.Stage).Add<Dummy>();
        // The target's whole width may be aimed at.
        GameConfig.I.robots.aimBand = 1;
        bool hit = target.AimWithin(free, static (from, at) => at.X >= from, out var at);
        Assert.Equal(found, hit ? at.X : float.NaN, 0.5f);
    }

    /// <summary>This walker moves 28 pixels from one frame to the next, farther than the 25 within which it treads on leeches.</summary>
    [Fact]
    public void NoLeechIsSteppedOverAtTenFramesASecond()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        Time.ForcedDelta = 0.1f;
        var (world, hero) = (party.World, party.World.hero);
        var leech = (Leech)world.Hatch(BeastParts.Leech.Make(), side: 1);
        (leech.X, hero.Vx) = (hero.X + 26, 300);
        party.Frames(2);
        Assert.True(hero.X > leech.X);
        Assert.False(leech.Lives());
    }

    /// <summary>They come towards each other so fast that a frame can take them past each other.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void ALeechBitesWhoeverWalksToAndFroAtAnyFrameRate(int framesPerSecond)
    {
        using var drive = new Drive("--night", "--peace", "--at=900");
        GameConfig.I.enemies.leechBitesLeft = 0;
        drive.Party.World.Hatch(BeastParts.Leech.Make(), side: 1).X = drive.Hero.X + 150;
        Time.ForcedDelta = 1f / framesPerSecond;
        drive.Hero.Energy = 10;
        int bites = 0;
        for (int leg = 0; leg < 8; leg++)
        {
            float seconds = leg == 0 ? 4 : 8;
            // For counts 60 frames as a second, whatever the frame rate.
            drive.For(seconds * framesPerSecond / 60, axis: leg % 2 == 0 ? 1 : -1, each: () =>
            {
                if (drive.Hero.Energy < 10) bites++;
                drive.Hero.Energy = 10;
            });
        }
        Assert.InRange(bites, 5, 12);
    }

    [Fact]
    public void AFastWalkerSquashesTheLeechesInFrontOfHim()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var world = party.World;
        Leech[] leeches = [.. new[] { -40f, -10, 10, 24, 40 }.Select(off => Put(world.hero.X + off))];
        world.hero.Vx = world.hero.TopSpeed;
        // The walker itself reaches 25 pixels ahead; this call stands for something heavy on the leech at 40.
        Leech.SquashUnder(world, world.hero.X + 35, world.hero.X + 45, dir: 1);
        party.Frames();
        Assert.Equal([true, true, false, false, false], leeches.Select(leech => leech.Lives()));

        Leech Put(float x)
        {
            var leech = (Leech)BeastParts.Leech.Make();
            leech.Object.SetParent(world.Stage);
            leech.Init(side: 1);
            leech.X = x;
            world.Enemies.Add(leech);
            return leech;
        }
    }

    [Fact]
    public void ACaveFightsBackAndFalls()
    {
        using var party = new Party("--seed=5", "--day=3");
        party.Frames(5);
        var world = party.World;
        var cave = world.Caves.First(one => one.X > 0);
        // A cave that is shot at sends creatures out only while a gunner is near.
        world.SpawnRobot(side: 1, cave.X - 150, Robot.Role.Gunner);
        cave.Damage(50, side: 1, who: null);
        Assert.Equal((Cave.MaxHp - 50, true), (cave.HpNow, cave.Active));
        party.Seconds(1);
        Assert.Contains(world.Enemies, enemy => enemy.Side == 1);

        // A shot from the left meets the mound's edge, 31 pixels from its middle.
        var from = cave.Pos + new Vector2(-200, 10);
        Assert.InRange(cave.HitPoint(from).X, cave.X - 32, cave.X - 28);
        cave.Damage(1e9f, side: 1, who: null);
        party.Seconds(3);
        Assert.Equal((false, false, 0f), (cave.Alive, cave.Standing, cave.HpNow));
        Assert.NotEqual(cave.X, world.FrontCave(side: 1));
    }
}
