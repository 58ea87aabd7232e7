/*
 * Puts robots into danger and checks how they flee, fly, hide, die and go back to work. Nearly all
 * tests build a Yard, add robots by their role, and pay for the plinth's repair by setting its
 * Energy to Plinth.FixCost when a repairman should have work. Creatures are either hatched or
 * plain Dummy objects, which the test has to add to World.Enemies itself. Then frames are played,
 * and the robot's place, its fright and its membership of the plinth's crew are compared. Where a
 * fault would show only for a moment, the check runs in every frame.
 */
using Game.Tests.Creatures;
using Tarnwel;

namespace Game.Tests.Robots;

public class HarmTests
{
    [Theory]
    [InlineData(0, false)]    // nobody
    [InlineData(-100, true)]  // in its way to the plinth
    [InlineData(100, false)]  // behind it
    [InlineData(10, true)]    // at its feet
    [InlineData(-250, false)] // far off
    public void ACreatureFrightensARobotThatItKeepsFromItsWork(float off, bool scares)
    {
        using var yard = new Yard();
        // Without speed the robot can't flee or walk to work, so the creature stays at the given
        // offset throughout.
        GameConfig.I.robots.speed = 0;
        // The plinth's repair is paid, so a repairman has work there.
        yard.Plinth.Energy = Plinth.FixCost;
        var robot = yard.Add(Robot.Role.Repairman, yard.Plinth.X + 400);
        // An offset of zero stands for no creature at all, so it can't be used for one exactly at
        // the robot's place.
        if (off != 0)
        {
            var bogey = new SceneObject("Bogey", yard.World.Stage).Add<Dummy>();
            // The robot stands to the right of the plinth, so a negative offset puts the creature
            // between the two: −100 is 300 pixels from the plinth, with the robot at 400.
            bogey.X = robot.X + off;
            yard.World.Enemies.Add(bogey);
        }
        yard.Party.Frames(30);
        // Fright doesn't cost the robot its place in the crew: the second value is true in all
        // five cases.
        Assert.Equal((scares, true), (robot.InspectFlees, yard.Plinth.FixCrew.Has(robot)));
        // Leaving this list is enough to end the fright, although the creature's object is still
        // in the scene.
        yard.World.Enemies.Clear();
        yard.Party.Frames(30);
        Assert.Equal((false, true), (robot.InspectFlees, yard.Plinth.FixCrew.Has(robot)));
    }

    [Fact]
    public void AGardenerWalksToTheTreePastACreature()
    {
        using var yard = new Yard();
        yard.Plinth.FixNow();
        var gardener = yard.Add(Robot.Role.Planter, yard.Tree.LiftX + 400);
        var bogey = new SceneObject("Bogey", yard.World.Stage).Add<Dummy>();
        // The creature stands between the gardener, 400 pixels out, and the lift, so there is no
        // way round it.
        bogey.X = yard.Tree.LiftX + 150;
        yard.World.Enemies.Add(bogey);
        yard.Party.Until(() => gardener.Aloft, 30);
    }

    /// <summary>In a storm a robot doesn't look out for creatures, so later nothing would end its fright.</summary>
    [Fact]
    public void AFrightenedRobotThatGoesUnderCoverForgetsItsFright()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Repairman, 300);
        var bogey = new SceneObject("Bogey", yard.World.Stage).Add<Dummy>();
        bogey.X = robot.X + 60;
        yard.World.Enemies.Add(bogey);
        yard.Party.Frames(30);
        // Makes sure that there is a fright to forget.
        Assert.True(robot.InspectFlees);
        yard.World.weather.Restore(new() { dust = 1 });
        // Only three frames: the fright has to end as the storm drives the robot under cover, not
        // some time later.
        yard.Party.Frames(3);
        Assert.False(robot.InspectFlees);
    }

    /// <summary>Such a robot once fled on as if it had no task: it was given one and dropped it, four times per second.</summary>
    [Fact]
    public void AFrightenedRobotKeepsATaskThatLeadsItAwayFromTheCreature()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Repairman, yard.Plinth.X + 200);
        var bogey = new SceneObject("Bogey", yard.World.Stage).Add<Dummy>();
        // The robot is at 200 pixels from the plinth and the creature at 260, so the way to work
        // is also the way to flee.
        bogey.X = robot.X + 60;
        yard.World.Enemies.Add(bogey);
        yard.Party.Frames(10);
        Assert.True(robot.InspectFlees);
        // The work appears only now, when the robot is already frightened.
        yard.Plinth.Energy = Plinth.FixCost;
        yard.Party.Until(() => yard.Plinth.FixCrew.Has(robot), 1);
        // Looking once at the end could miss a task that is dropped and given again. Sixty frames
        // are one second, which would hold about four such rounds.
        for (int i = 0; i < 60; i++)
        {
            yard.Party.Frames();
            Assert.Equal((false, true), (robot.InspectFlees, yard.Plinth.FixCrew.Has(robot)));
        }
    }

    /// <summary>Such a robot once ran to and fro, away from whichever was nearer or towards its work.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARobotBetweenTwoCreaturesStaysInTheMiddle(bool hasWork)
    {
        using var yard = new Yard();
        if (hasWork) yard.Plinth.Energy = Plinth.FixCost;
        var robot = yard.Add(Robot.Role.Repairman, yard.Plinth.X + 400);
        // The robot starts 10 pixels off the middle, so one creature is 110 pixels away and the
        // other 130: it has to find the middle itself.
        float middle = robot.X + 10;
        for (int side = -1; side <= 1; side += 2)
        {
            var bogey = new SceneObject("Bogey", yard.World.Stage).Add<Dummy>();
            bogey.X = middle + 120 * side;
            yard.World.Enemies.Add(bogey);
        }
        yard.Party.Seconds(3);
        // Three seconds are allowed for settling. From here on it may stray by one pixel only,
        // which a robot running to and fro couldn't keep to.
        float at = robot.X;
        Assert.InRange(at, middle - 25, middle + 25);
        for (int i = 0; i < 5 * 60; i++)
        {
            yard.Party.Frames();
            Assert.InRange(robot.X, at - 1, at + 1);
        }
    }

    /// <summary>Sand fleas keep diving and coming up; the robot would turn back to its work at every dive.</summary>
    [Fact]
    public void ARobotFleesOnFromACreatureThatGoesUnderTheSand()
    {
        using var yard = new Yard();
        yard.Plinth.Energy = Plinth.FixCost;
        // Either 1 or −1, whichever side the plinth is on, so that all places below are mirrored
        // with it.
        int away = Maths.Side(yard.Plinth.X);
        var robot = yard.Add(Robot.Role.Repairman, yard.Plinth.X + 600 * away);
        var fleas = yard.World.Hatch(BeastParts.SandFleas.Make(), away);
        // Seen from the plinth, the fleas are at 430 pixels and the robot at 600: its work lies
        // behind them and draws it back.
        fleas.X = robot.X - 170 * away;
        yard.Party.Until(() => robot.InspectFlees, 5);
        yard.Party.Until(() => !robot.InspectFlees, 30);
        // Had a dive ended the flight, the robot would have stopped nearer than the range at which
        // it may return. Five pixels are allowed for rounding and its last step.
        Assert.InRange(Math.Abs(robot.X - fleas.X), GameConfig.I.robots.builderReturnRange - 5, 600);
    }

    /// <summary>Not even where that leads it away from home, to the end of the map.</summary>
    [Fact]
    public void ARobotNeverFleesPastTheCreatureThatFrightensIt()
    {
        using var yard = new Yard();
        var (w, lair) = (yard.World, yard.World.FrontCave(side: 1));
        var robot = yard.Add(Robot.Role.Repairman, lair + 300);
        var leech = w.Hatch(BeastParts.Leech.Make(), side: 1);
        // The leech is 100 pixels from the robot, on the side towards home, so fleeing can only
        // lead outwards.
        leech.X = lair + 200;
        yard.Party.Seconds(8);
        // The lower bound is measured from where the leech is now, and is wider than the first 100
        // pixels: the robot must have gained ground and stayed on its side.
        Assert.InRange(robot.X, leech.X + 150, World.WorldHi);
    }

    /// <summary>
    /// The time grows with the root of the height: four times as high, 28 instead of 7, takes twice
    /// as long, 0.84 instead of 0.42 seconds. A height of 1 would give about 0.16, so there the
    /// least time of 0.21 holds.
    /// </summary>
    [Theory]
    [InlineData(30, 7, 0.42f)]
    [InlineData(-30, 28, 0.84f)]
    [InlineData(12, 1, 0.21f)] // no throw takes less time, however low it is
    public void AKnockThrowsARobotJustSoFarInAnArc(float dx, float hop, float time)
    {
        using var yard = new Yard();
        // All movement must come from the knock, so the robot doesn't walk.
        GameConfig.I.robots.speed = 0;
        var robot = yard.Add(Robot.Role.Miner, 500);
        yard.Party.Frames();
        float from = robot.X, top = 0, topAt = 0;
        robot.Knock(dx, hop);
        int frames = 0;
        // In the first round the robot is still on the ground, hence the exception for frame 0.
        // The limit of 120 frames ends the loop if it never lands.
        for (; frames < 120 && (frames == 0 || robot.Pos.Y > 0); frames++)
        {
            yard.Party.Frames();
            if (robot.Pos.Y > top) (top, topAt) = (robot.Pos.Y, frames + 1);
        }
        Assert.Equal(from + dx, robot.X, 0.01f);
        Assert.Equal(hop, top, 0.15f * hop);
        Assert.InRange(frames / 60f, time - 0.02f, time + 0.02f);
        // The highest point must come near the middle of the flight, as in an arc. As topAt is a
        // float, the division keeps its fraction.
        Assert.InRange(topAt / frames, 0.35f, 0.65f);
    }

    /// <summary>A shield or a digger can throw a robot against a pile. From inside it, the robot would jump back.</summary>
    [Fact]
    public void AKnockThrowsARobotNoFartherThanItCanWalk()
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Miner, 500);
        float inner = robot.X + 30;
        Blockade.Create(yard.World.Stage, side: 1, inner);
        // Unhindered, the shove would carry the robot 40 pixels past the pile's edge, which is
        // only 30 away.
        robot.Shove(dx: 70, time: 0.35f);
        for (int i = 0; i < 30; i++)
        {
            yard.Party.Frames();
            // Tested in each frame, as a robot that went in and jumped back would look right at
            // the end. Thirty frames outlast the shove's 0.35 seconds.
            Assert.InRange(robot.X, 500, inner);
        }
    }

    [Fact]
    public void AFallenRobotLeavesItsPlaceToAnother()
    {
        using var yard = new Yard();
        yard.Plinth.Energy = Plinth.FixCost;
        var team = Enumerable.Range(0, 4).Select(i => yard.Add(Robot.Role.Repairman, yard.Plinth.X + 100 + 50 * i)).ToArray();
        yard.Party.Frames(30);
        // The crew has three places, and the last robot, which is the farthest from the plinth,
        // gets none.
        Assert.False(yard.Plinth.FixCrew.Has(team[3]));
        // Inside a workshop a robot can't be hurt.
        team[0].Sheltered = true;
        // The same blow hits a sheltered robot and an unsheltered one, so that only the shelter
        // can make the difference.
        team[0].Damage(1000);
        team[1].Damage(1000);
        yard.Party.Frames(30);
        Assert.True(team[0].Lives() && !team[1].Lives());
        Assert.Equal([team[0], team[2], team[3]], yard.World.Robots);
        // The crew is full again: the robot left out before has taken the fallen one's place.
        Assert.Equal((3, true), (yard.Plinth.Fixers, yard.Plinth.FixCrew.Has(team[3])));
    }

    [Fact]
    public void WorkersWaitOutAHurricaneBehindAWallAndThenGoBackToWork()
    {
        using var yard = new Yard();
        var (world, party) = (yard.World, yard.Party);
        Cheats.Peace = true;
        // A wall on the other side from the plinth: cover and work lie in opposite directions, so
        // neither can be mistaken for the other.
        var wall = world.Walls.Find(wall => wall.Slot == 0 && wall.Side != Math.Sign(yard.Plinth.X));
        wall.Restore(new() { level = 1, hp = Wall.MaxHp(1) });
        world.weather.Force(Weather.Phase.Hurricane, Weather.RainKind.Water);
        // Forcing the phase doesn't raise the dust at once. The robot is added only when it is
        // thick, and so has to seek cover before anything else.
        party.Until(() => world.weather.Dust > 0.9f, 120);

        yard.Plinth.Energy = Plinth.FixCost;
        var robot = yard.Add(Robot.Role.Repairman, wall.X - wall.Side * 150);
        party.Seconds(15);
        var cfg = GameConfig.I.robots;
        // Counted from the wall towards home, whichever side it is on: with side −1, a wall at
        // −500 and a robot at −450, this is −1 × (−500 + 450) = 50. A robot outside the wall would
        // give a negative number.
        float behind = wall.Side * (wall.X - robot.X);
        Assert.InRange(behind, cfg.shelterWallGap - 5, cfg.shelterWallGap + cfg.shelterWallSpread + 5);

        world.weather.Force(Weather.Phase.Clear, Weather.RainKind.Water);
        party.Until(() => Math.Abs(robot.X - yard.Plinth.X) < 200, 180);
    }

    [Fact]
    public void AHurricaneInterruptsTheHaulingOfAWreck()
    {
        using var party = new Party("--seed=5", "--peace", "--titandie");
        var w = party.World;
        party.Until(() => TitanWreckPart.AnyFlying, 15);
        // The wait before this one is needed, because nothing flies at the start either and this
        // condition would hold at once.
        party.Until(() => !TitanWreckPart.AnyFlying, 10);
        var part = TitanWreckPart.All[0];
        part.Charge(TitanWreckPart.Price);
        var head = RobotParts.WorkerHead;
        w.SpawnUnit(side: 1, part.X, head, RobotParts.BodyFor(Robot.Role.Builder), head.Chassis[0]);
        // The part must be on its way, to the right, or the storm would have nothing to interrupt.
        party.Until(() => part.Vx > 5, 60);

        w.weather.Force(Weather.Phase.Hurricane, Weather.RainKind.Water);
        party.Until(() => w.weather.Dust > 0.9f, 120);
        // Noted only once the dust is thick, since hauling may go on while the storm is rising.
        float at = part.X;
        party.Seconds(15);
        // Compared without any tolerance: the part mustn't creep on at all in fifteen seconds.
        Assert.Equal(at, part.X);
        w.weather.Force(Weather.Phase.Clear, Weather.RainKind.Water);
        party.Until(() => part.X > at + 50, 180);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASeizedRobotHangsStillAndAThrownOneIdles(bool seized)
    {
        using var yard = new Yard();
        var robot = yard.Add(Robot.Role.Miner, 300);
        // Its legs have a picture for each step, and fold at rest.
        string Legs() => robot.Object.Find("chassis").Get<SpriteRenderer>().Sprite.Name;
        // It must be caught in mid-step, with a picture that differs from the one at rest, or the
        // two cases couldn't be told apart.
        yard.Party.Until(() => robot.moving && !Legs().Contains("fold"), 30);
        if (seized) robot.Grabbed = true;
        else robot.Knock(dx: 30, hop: 28);
        string before = Legs();
        var seen = new HashSet<string>();
        // 45 frames are 0.75 seconds, and a throw 28 pixels high lasts 0.84, so the thrown robot
        // is in the air all the while.
        for (int i = 0; i < 45; i++)
        {
            yard.Party.Frames();
            seen.Add(Legs());
        }
        // The set keeps each picture once, so a seized robot must have shown just the one from the
        // moment it was seized.
        if (seized) Assert.Equal([before], seen);
        else Assert.All(seen, static picture => Assert.Matches("fold|stand|idle", picture));
    }
}
