/*
 * Plays sand flea swarms through simulated parties and checks how they dive, bite, burn, die and
 * are loaded from a save. A test opens a party, places a swarm by x and head count, and often a
 * bait that draws it in some direction. It then lets game time run until a condition holds and
 * reads the swarm's fleas and totals. Waiting comes before reading, because diving and surfacing
 * take time. A flea stands at the swarm's x plus its own offset, so checks on places go by the
 * flea and not by the swarm.
 */
using Game.Tests.Hero;
using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Creatures;

public class SandFleaTests
{
    /// <summary>
    /// LetOut takes the count as text, as its last argument.
    /// </summary>
    static SandFleas Swarm(World w, float x, int count) => LetOut<SandFleas>(w, BeastParts.SandFleas, x, $"{count}");

    [Fact]
    public void TheyPassUnderAWallAndEachBurstsOnItsBite()
    {
        using var party = Open("--at=-300");
        var wall = BuildWall(party.World, side: 1);
        var bait = Bait(party.World, wall.X - 70, hp: 50);
        // Bait and swarm stand 70 pixels to either side of the wall, so the way to the bait leads
        // through it.
        var swarm = Swarm(party.World, wall.X + 70, count: 4);
        // The condition also carries an assertion, so the way past the wall is checked during the
        // wait and not just at its end. The wait is over when the swarm is gone, for which it has
        // 40 seconds.
        party.Until(() =>
        {
            if (!swarm.Lives()) return true;
            Assert.DoesNotContain(swarm.Fleas, flea => flea.Grounded && Math.Abs(swarm.X + flea.Off - wall.X) < 10);
            return false;
        }, 40);
        // Four bites of one sandFleaDamage each. A flea that bit twice, or died without biting,
        // would change the sum.
        Assert.Equal(50 - 4 * GameConfig.I.enemies.sandFleaDamage, bait.Hp, 0.001f);
        Assert.Equal(10, wall.Hp);
    }

    /// <summary>Otherwise a warlord would come out of hiding at every dive, and run back when they come up.</summary>
    [Fact]
    public void AWallIsStillThreatenedWhenTheyHaveJustDived()
    {
        using var party = Open("--at=-300");
        var wall = BuildWall(party.World, side: 1);
        Bait(party.World, wall.X - 70, hp: 50);
        var swarm = Swarm(party.World, wall.X + 100, count: 3);
        // The threat is read as soon as the swarm counts as underground, while it is still on its
        // way to the wall.
        party.Until(() => swarm.Underground, 5);
        Assert.True(party.World.WallThreat(side: 1));
    }

    [Fact]
    public void AHitTakesOneFleaAndNoneThatIsUnderTheSand()
    {
        using var party = Open("--at=-300");
        var swarm = Swarm(party.World, 2000, count: 3);
        // Each has half a hit point. What a hit has left over is lost.
        swarm.Hit(5);
        swarm.Hit(5);
        // Three fleas have 1.5 hit points together. Two hits of 5 take 0.5 each and leave one flea
        // with 0.5.
        Assert.Equal((1, 0.5f), (swarm.Alive(), swarm.Hp));
        // Spr has to follow the survivors, since the flea it showed before may be dead.
        Assert.Same(swarm.Fleas.Single(flea => flea.Alive).Body, swarm.Spr);

        Bait(party.World, 1850, hp: 50);
        party.Until(() => swarm.Underground, 3);
        // Even endless damage must do nothing to a buried swarm. The squash further down, which
        // still finds one flea, shows that it lived.
        swarm.Hit(float.PositiveInfinity);
        // The stretch from 2100 to 1800 takes in both the swarm's start and the bait, so 0 comes
        // from the depth and not from a miss. The same call gives 1 once the flea is up.
        Assert.Equal(0, SandFleas.SquashUnder(party.World, from: 2100, to: 1800, dir: -1));
        party.Until(() => swarm.Targetable, 15);
        Assert.Equal(1, SandFleas.SquashUnder(party.World, from: 2100, to: 1800, dir: -1));
        Assert.Empty(party.World.Enemies.OfType<SandFleas>());
    }

    /// <summary>Shots take the middle of the row first, so the last fleas stand at its ends, not at the swarm's x.</summary>
    [Fact]
    public void TheLastFleasAreAimedAtWhereTheyStand()
    {
        using var party = Open("--at=-300");
        var swarm = Swarm(party.World, 2000, count: 5);
        for (int left = 4; left > 0; left--) swarm.Hit(5);
        party.Frames();
        var last = swarm.Fleas.Single(flea => flea.Alive).Body.Object.Position;
        // Makes sure that the next check means something: a flea near the swarm's x would also
        // pass if shooters aimed at the swarm itself.
        Assert.True(Math.Abs(last.X - swarm.X) > 15);
        Assert.Equal(last.X, swarm.AimPoint.X, 1f);

        GameConfig.I.robots.rocketAccuracy = 1;
        party.Seconds(1);
        // The rocket starts on the side of the swarm's middle. If the last flea is at 2020, it
        // starts at about 1920 and has to fly past 2000 to reach the flea.
        var from = swarm.AimPoint + new Vector2(-100 * Maths.Side(last.X - swarm.X), 10);
        // The damage is far below a flea's 0.5, so the flea survives and AimPoint can still be
        // read after the hit.
        party.World.FireRocket(from, swarm, damage: 0.01f, aimDx: 0, miss: false);
        party.Until(() => swarm.lastHitAt != null, 5);
        Assert.Equal(swarm.AimPoint.X, swarm.lastHitAt.Value.X, 15f);
    }

    /// <summary>
    /// A flea's ghost is its picture below the ground. Where it stuck out it was cut off, and looked like a black bar.
    /// </summary>
    [Fact]
    public void BuriedFleasLieWhollyUnderTheSand()
    {
        using var party = Open("--at=-300");
        var swarm = Swarm(party.World, 2000, count: 3);
        Bait(party.World, 1850, hp: 50);
        // Waits for the fleas one by one instead of for Underground, because the ghost of each is
        // measured.
        party.Until(() => swarm.Fleas.All(flea => flea.Act == SandFleas.Act.Under), 5);
        // The top edge of a picture is its object's y, plus the last inked row and 1, minus the
        // pivot's row. With the pivot at row 4 and ink up to row 7 it lies 4 above the object,
        // which must then be at -4 or lower.
        Assert.All(swarm.Fleas.Select(flea => flea.Ghost), ghost =>
            Assert.True(ghost.Object.Position.Y + Tex.Ink(ghost.Sprite).Last + 1 - ghost.Sprite.PivotPixels.Y <= 0));
    }

    [Fact]
    public void ASwarmThatCaughtFireUnderTheSandComesUpInFlames()
    {
        using var party = Open("--at=-300");
        var wall = BuildWall(party.World, side: 1);
        Bait(party.World, wall.X - 70, hp: 50);
        var swarm = Swarm(party.World, wall.X + 100, count: 3);
        party.Until(() => swarm.Underground, 5);
        swarm.Ignite();
        party.Until(() => swarm.Targetable, 15);
        // Fleas that are dead or not yet up have no visible body to burn, so they are left out.
        var up = swarm.Fleas.Where(flea => flea.Alive && flea.Body.Enabled).ToList();
        // Needed because the check on the flames would pass on an empty list.
        Assert.NotEmpty(up);
        Assert.All(up, flea => Assert.Contains(flea.Body.Object.GetAll<MeshRenderer>(), flames => flames.Enabled));
    }

    [Fact]
    public void AWoundedSwarmIsStillShotToItsLastFleaAfterLoading()
    {
        string key = "--save=" + Path.Combine(Folders.Persistent, "fleas.json");
        // The first party is closed before the second opens the same save.
        using (var party = new Party("--seed=5", key))
        {
            party.Frames(3);
            // 0.45 is less than one flea's 0.5, so the swarm is saved with three fleas, one of
            // them hurt: 1.5 - 0.45 = 1.05.
            Swarm(party.World, 2000, count: 3).Hit(0.45f);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(key);
        var swarm = Assert.IsType<SandFleas>(Assert.Single(next.World.Enemies));
        Assert.Equal(1.05f, swarm.Fleas.Sum(flea => flea.Hp), 0.001f);
        // A loaded swarm shares its hit points out evenly: 0.35 each, so that every hit kills one.
        for (int left = 3; left > 0; left--)
        {
            Assert.Equal(left, swarm.Alive());
            swarm.Hit(0.4f);
        }
        Assert.Empty(next.World.Enemies);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 0)]
    public void OnlyABoostingWalkerSquashesThem(bool boost, int squashed)
    {
        using var drive = new Drive("--peace");
        // Leaves him 300 pixels to gather speed before he comes to the empty ground.
        drive.Hero.X = drive.EmptyGround() - 300;
        drive.For(2, axis: 1, boost);
        Swarm(drive.Party.World, drive.Hero.X + 90, count: 3).Mode = Enemy.Drill.Stand;
        drive.For(1.5f, axis: 1, boost);
        // Squashed is a static counter, so it has to be 0 when the test begins. The squash
        // pictures on the stage must agree with it.
        Assert.Equal((squashed, squashed), (SandFleas.Squashed, drive.Party.World.Stage.GetAll<SandFleaSquash>().Count()));
    }
}
