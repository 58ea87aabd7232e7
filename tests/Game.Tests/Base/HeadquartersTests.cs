using Game.Tests.Hero;
using Game.Tests.Space;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Base;

public sealed class HeadquartersTests
{
    /// <summary>A wish holds for two frames. The gate has more than enough time to open.</summary>
    /// <param name="everyFrames">frames from one wish to the next</param>
    /// <param name="open">how far the gate is open in the end: 1 wholly, 0 not at all</param>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(8, 0)]
    public void TheGateIsOpenWhileSomebodyKeepsAsking(int everyFrames, int open)
    {
        using var party = new Party("--seed=5");
        var hq = party.World.Hq;
        for (int frame = 0; frame < 96; frame++)
        {
            if (frame % everyFrames == 0) hq.HangarWant();
            party.Frames();
        }
        Assert.InRange(hq.gate, open - 0.1f, open + 0.1f);
        party.Seconds(1);
        Assert.Equal(0, hq.gate);
    }

    [Fact]
    public void ADeathCostsABodyAndTheSaveKnowsIt()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "bodies.json");
        using (var drive = new Drive(save, "--bodies=2"))
        {
            var w = drive.Party.World;
            Kill(drive);
            drive.Party.Until(() => drive.Hero.Status == Protagonist.Life.Whole, 10);
            Landing.Board(drive);
            Assert.True(w.WriteSave());
        }
        using var party = new Party("--seed=5", save);
        // Of the three that a party begins with, the launch key had taken one, and the death another.
        Assert.Equal((1, 2), (party.World.SpareBodies, party.World.UsedBodies));
    }

    [Fact]
    public void WithoutABodyTheGameIsLostAndAKeyBeginsANewOne()
    {
        using var desk = new MenuDesk();
        var lost = desk.Party.World;
        lost.SpareBodies = 0;
        lost.HeroLost(lost.hero, onFoot: false);
        desk.Press(Key.Space);
        desk.Party.Until(() => lost.hud.RestartArmed, 15);
        // The list of past parties can be read first.
        desk.Press(Key.F1);
        desk.Party.Seconds(2);
        Assert.True(lost.GameOver && lost.Lives() && StatsWindow.IsOpen);
        desk.Press(Key.F1, Key.Space);
        desk.Party.Until(() => !lost.Lives() && World.I.Lives() && World.I.hero.Lives(), 10);
        Assert.Equal((false, Respawn.BODIES), (World.I.GameOver, World.I.SpareBodies));
    }

    /// <summary>
    /// The party plays in the wastes, so a station above them flies nowhere, and there is no biome "moon". The mounds of earth
    /// that the record has near the base (introWall) are only for a hero on foot.
    /// </summary>
    [Theory]
    //          bodies ribbons above     bodies ribbons next
    [InlineData(5,     9,      "desert", 3,     4,      "desert")]
    [InlineData(-1,    -1,     "wastes", 0,     0,      null)]
    [InlineData(2,     1,      "moon",   2,     1,      null)]
    public void ARecordIsTakenUpWithinItsLimits(int bodies, int ribbons, string above, int bodiesLeft, int ribbonsLeft,
        string next)
    {
        using var party = new Party("--seed=5");
        var w = party.World;
        w.ResumeRocket(new()
        {
            bodies = bodies, ribbons = ribbons, above = above, aloft = 1, deaths = ["", "winter"], introWall = true,
        }, astro: false);
        Assert.Equal((bodiesLeft, ribbonsLeft, next, next != null, "winter"),
            (w.SpareBodies, w.RibbonsLeft, w.NextBiome, PlanetGlobe.Flying, w.DeathAt[1]));
        var again = w.CaptureRocket([]);
        Assert.Equal((next, false), (again.above, again.introWall));
    }

    /// <summary>Hits the hero, far from home and without energy, until he is dead.</summary>
    static void Kill(Drive drive)
    {
        (drive.Hero.X, drive.Hero.Energy) = (700, 0);
        for (int i = 0; i < 60 && drive.Hero.Status != Protagonist.Life.Dead; i++)
        {
            drive.Hero.HitByEnemy(grams: 1);
            drive.For(0.3f);
        }
        Assert.Equal(Protagonist.Life.Dead, drive.Hero.Status);
    }
}
