/*
 * Runs a periscope through days and nights in a simulated party and checks its acts, its shells,
 * its sounds and its end. Fights begin with Siege, which sets up a wall, a periscope outside it
 * and a robot inside. A test then lets frames pass until Doing shows the wanted act, interferes at
 * that moment, and compares the state that follows. Two tests need no periscope: one compares the
 * table of eyes with the pictures, the other drops a single shell.
 */
using Game.Tests.Audio;
using Tarnwel;
using static Game.Tests.Creatures.Dunes;
using Act = Tarnwel.Periscope.Act;

namespace Game.Tests.Creatures;

public class PeriscopeTests
{
    /// <summary>Pixels from the wall to a periscope's post.</summary>
    const float STANDOFF = 260;

    /// <summary>Pixels from the wall to the robot behind it.</summary>
    const float BEHIND = 50;

    /// <summary>A periscope near its post in front of the right wall, and a robot behind that wall.</summary>
    static (Periscope, Robot) Siege(Party party, float robotHp)
    {
        // On the right side X grows outwards. The periscope starts 300 pixels outside the wall, 40
        // beyond its post, so it has to travel before it can watch.
        float edge = BuildWall(party.World, side: 1).X;
        var periscope = LetOut<Periscope>(party.World, BeastParts.Periscope, edge + STANDOFF + 40);
        return (periscope, Bait(party.World, edge - BEHIND, robotHp));
    }

    /// <summary>Number of eyes that have popped off killed periscopes and aren't gone yet.</summary>
    static int LooseEyes(Party party) => party.World.Stage.GetAll<PeriscopeEye>().Count();

    [Fact]
    public void ItProwlsUnseenByDayShellsFromItsPostAtNightAndGoesHomeAtDawn()
    {
        using var party = Open();
        var world = party.World;
        var (periscope, bait) = Siege(party, robotHp: 50);
        // By day it passes its post and the wall and comes to rest under the robot. Position alone
        // would also be met by one that is just passing, hence the check of its speed.
        party.Until(() => Math.Abs(periscope.X - bait.X) < 1 && Math.Abs(periscope.Vx) < 1, 100);
        Assert.Equal((false, 50), (periscope.Targetable, bait.Hp));

        world.CycleT = World.DayLength - 1;
        party.Until(() => periscope.Doing == Act.Watch, 100);
        // bait.X + BEHIND is the wall again, so this is the post, 260 pixels outside: at dusk it
        // has come back from under the robot.
        Assert.Equal(bait.X + BEHIND + STANDOFF, periscope.X, 2f);
        party.Until(() => bait.Hp < 50, 1);
        party.Until(() => periscope.Doing == Act.Crawl, 4);
        // The loss is exactly one HitDamage, so a second hit before it crawls off would fail here.
        Assert.Equal(50 - periscope.HitDamage, bait.Hp);

        world.CycleT = World.NightLength - 0.1f;
        party.Until(() => !periscope.Lives(), 90);
        // One killed with its eye up would have left that eye behind. None is there, so it ended
        // by going home.
        Assert.Equal(0, LooseEyes(party));
    }

    [Fact]
    public void ItDoesNotShellARobotThatABuildingHasTakenIn()
    {
        using var party = Open("--night");
        var (periscope, bait) = Siege(party, robotHp: 50);
        bait.Sheltered = true;
        // Acts are gathered after each of 6000 frames, 100 seconds at 60 a second, because a
        // strike could begin and end between rarer looks.
        var done = new HashSet<Act>();
        for (int i = 0; i < 60 * 100; i++)
        {
            party.Frames();
            done.Add(periscope.Doing);
        }
        Assert.DoesNotContain(Act.Strike, done);
    }

    /// <summary>Every morning is saved just after the night's creatures were sent home.</summary>
    [Fact]
    public void OneWithoutACaveVanishesInTheMorningAlsoAfterALoad()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "morning.json");
        using (var party = Open("--night", save))
        {
            // The other side's creatures have the boss's den to go to.
            int side = -World.BossSide;
            float edge = BuildWall(party.World, side).X;
            var periscope = LetOut<Periscope>(party.World, BeastParts.Periscope, edge + side * STANDOFF);
            Bait(party.World, edge - BEHIND * side, hp: 50);
            party.Until(() => periscope.Doing == Act.Watch, 100);
            // The product is positive for caves on the periscope's own side: with side −1, a cave
            // at −900 gives 900.
            foreach (var cave in party.World.Caves.Where(cave => cave.X * side > 0)) cave.Damage(99999, side, null);
            Assert.True(party.World.Homeless(side));
            party.World.CycleT = World.NightLength - 0.1f;
            party.Until(() => !party.World.IsNight, 1);
            // It has to outlast dawn itself, or the save would hold no periscope and the loaded
            // party would have nothing to show.
            Assert.True(periscope.Lives());
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(save);
        Assert.Contains(next.World.Enemies, enemy => enemy is Periscope);
        next.Until(() => !next.World.Enemies.Exists(enemy => enemy is Periscope), 20);
    }

    /// <summary>
    /// One shell breaks the robot with 0.5 hit points but not the one with 5, and that alone
    /// decides the act after Watch.
    /// </summary>
    [Theory]
    [InlineData(0.5f, Act.GloatIn)]
    [InlineData(5f,   Act.Hide)]
    public void ItGloatsOnlyOverARobotThatItHasBroken(float robotHp, Act next)
    {
        using var party = Open("--night");
        GameConfig.I.enemies.periscopeWatch = 1;
        var (periscope, _) = Siege(party, robotHp);
        party.Until(() => periscope.Doing == Act.Watch, 100);
        party.Until(() => periscope.Doing != Act.Watch, 3);
        Assert.Equal(next, periscope.Doing);
    }

    [Theory]
    [InlineData("periscope_gloat",  Act.Death, Act.Death)]
    [InlineData("periscope_gloat",  Act.Dodge, Act.Dodge)]
    [InlineData("periscope_gloat",  Act.Hide,  Act.Hide)]
    [InlineData("periscope_charge", Act.Death, Act.Crawl)]    // under the sand it only sinks
    public void WhateverStopsItsChargeOrItsGloatingEndsTheSoundToo(string sound, Act stop, Act next)
    {
        using var party = Open("--night");
        var (periscope, _) = Siege(party, robotHp: 0.5f);
        party.World.hero.X = periscope.X;
        bool Heard() => SoundStage.Heard(sound).Length > 0;
        // The sound must be running before it is stopped, otherwise the silence checked at the end
        // would prove nothing.
        party.Until(Heard, 100);
        if (stop == Act.Death) periscope.Perish();
        else if (stop == Act.Dodge) periscope.Dodge(eta: 0, origin: default);
        else periscope.Flee();
        party.Frames(10);
        Assert.Equal((next, false), (periscope.Doing, Heard()));
    }

    /// <summary>
    /// While it charges it is still under the sand and has no eye to lose; while it watches, the
    /// eye is up and pops off.
    /// </summary>
    [Theory]
    [InlineData(Act.Charge, 0)]
    [InlineData(Act.Watch,  1)]
    public void KilledItSinksAndLosesItsEyeIfThatWasUp(Act killedIn, int eyes)
    {
        using var party = Open("--night");
        var (periscope, _) = Siege(party, robotHp: 50);
        party.Until(() => periscope.Doing == killedIn, 100);
        periscope.Ignite();
        party.Frames(20);
        periscope.Hit(99, Harm.Blast, periscope.AimPoint);
        // It stops being a target with the blow, although it still Lives for up to four seconds as
        // it sinks.
        Assert.False(periscope.Targetable);
        party.Until(() => !periscope.Lives(), 4);
        // Counted as soon as the body is gone, since the eye outlasts the body but disappears
        // later too.
        Assert.Equal(eyes, LooseEyes(party));
        party.Until(() => LooseEyes(party) == 0, 20);
    }

    [Fact]
    public void ItDucksUnderABoltAtTheLastMomentAndComesUpAgain()
    {
        using var party = Open("--night");
        var (periscope, _) = Siege(party, robotHp: 50);
        // Still on its way underground, it has nothing to duck, so even a bolt 0.1 seconds off is
        // refused.
        Assert.False(periscope.Dodge(eta: 0.1f, origin: default));
        party.Until(() => periscope.Doing == Act.Watch, 100);
        // The calls run from left to right: at 0.2 seconds it is too early and nothing happens, at
        // 0.15 it ducks. Swapped, the first call would already start the dodge.
        Assert.Equal((false, true), (periscope.Dodge(eta: 0.2f, origin: default), periscope.Dodge(eta: 0.15f, origin: default)));
        party.Seconds(0.5f);
        Assert.True(periscope.Underground);
        party.Seconds(0.3f);
        Assert.True(periscope.Targetable && periscope.AimPoint.Y > 40);
        party.Until(() => periscope.Doing == Act.Watch, 4.5f);
    }

    [Fact]
    public void TheTableOfEyesAgreesWithThePictures()
    {
        // Pixels of each sheet that lie below the ground.
        const int UNDER_GROUND = 54;
        using var party = Open();
        foreach (string key in "strike watch hide death marvel dodge_rise dodge_stare dodge_toorb dodge_back".Split(' '))
        {
            var sheet = Tex.Frames("periscope_" + key);
            for (int k = 0; k < sheet.Length; k++)
            {
                // Frames in which no eye shows have no entry in the table and are passed over.
                if (PeriscopeEyes.At(key, k) is not { } eye) continue;
                // The picture ends with the lashes, somewhat above the middle of the eye.
                float top = Tex.Ink(sheet[k]).Last - sheet[k].PivotPixels.Y - UNDER_GROUND;
                Assert.InRange(top - eye.Y, 10, 22);
            }
        }
    }

    /// <param name="toWall">Pixels from the wall inwards to where the shell lands.</param>
    /// <param name="toRobot">Pixels from there further inwards to the robot.</param>
    [Theory]
    [InlineData(10, 10, true)]
    [InlineData(20, 50, false)]
    public void AShellSplashesWallAndRobotsNearWhereItLands(float toWall, float toRobot, bool hurt)
    {
        using var party = Open("--night");
        var wall = BuildWall(party.World, side: 1);
        var bait = Bait(party.World, wall.X - toWall - toRobot, hp: 10);
        float whole = wall.Hp;
        var shell = new SceneObject("SandShell", party.World.Stage).Add<SandShell>();
        shell.Init(new(wall.X + 100, 86), wall.X - toWall, damage: 2, theft: 1, owner: null, fromGround: false);
        // Starting at 0, the maximum can't fall below 0, which is what keeps the comparison in the
        // wait false.
        float top = 0;
        // The part after "or" is never true: it only keeps the greatest height.
        party.Until(() => !shell.Lives() || (top = Math.Max(top, shell.Object.Position.Y)) < 0, 1);
        // The setting periscopeShellApex is 180.
        Assert.InRange(top, 178, 184);
        // In the first case wall and robot are each 10 pixels from the landing point and both lose
        // the full 2. In the second they are 20 and 50 away and lose nothing.
        Assert.Equal(hurt ? (whole - 2, 8) : (whole, 10), (wall.Hp, bait.Hp));
    }
}
