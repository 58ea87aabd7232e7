using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

public class TurretTests
{
    static GameConfig.TurretCfg Cfg => GameConfig.I.turret;

    /// <summary>Only the hero's walk to the orb and back is done for him.</summary>
    [Fact]
    public void RobotsAndTheDroneBuildATurretAndTheOrbFollowsTheHeroToIt()
    {
        using var drive = new Drive("--turret");
        var (party, w) = (drive.Party, drive.Party.World);
        var orb = Assert.Single(w.Orbs);
        party.Until(() => w.Turrets.Exists(t => t.State == Turret.Phase.Idle), 600);
        var turret = w.Turrets.Find(t => t.State == Turret.Phase.Idle);
        Assert.Null(w.Labs.Find(lab => lab.Owner == turret).Part);
        for (int tier = 1; tier <= Turret.TIERS; tier++) party.Until(() => turret.Tiers == tier, 200);
        party.Until(() => orb.State >= TurretOrb.Phase.Dug, 600);
        w.hero.X = orb.X;
        party.Until(() => orb.Levitating, 3);
        party.Until(() =>
        {
            w.hero.X = Maths.Toward(w.hero.X, turret.X, 1);
            return w.Turrets.Exists(t => t.Armed);
        }, 150);
        Assert.Equal(orb.Owner.OrbSeat, orb.Pos);
        party.Until(() => w.Orbs.Count == 2, 1);
        Assert.False(w.OnScreen(w.Orbs[1].X, Cfg.orbUnseen));
    }

    [Theory]
    [InlineData("heap")]
    [InlineData("lab")]
    [InlineData("orb")]
    public void TheHeroTagsAFindAndPaysItsDigging(string what)
    {
        using var drive = new Drive("--peace");
        var w = drive.Party.World;
        Entity find = what switch { "heap" => w.Turrets[1], "lab" => w.Labs[1], _ => w.Orbs[0] };
        Assert.False(find.CanAccept());
        (w.hero.X, w.hero.Energy) = (find.X + find.AntennaFoot().X - 10, 5);
        drive.Party.Until(find.CanAccept, 3);
        drive.For(6, beam: true);
        // Digging out any of the three costs 3 grams.
        Assert.Equal(2, w.hero.Energy, 0.05f);
        Assert.True(find is Turret { NeedsDig: true } or TurretLab { NeedsClear: true } or TurretOrb { NeedsDig: true });
    }

    /// <summary>
    /// Two creatures, a boogie and a gorilla, stand this many pixels outward of the turret. Which of them is hit?
    /// </summary>
    /// <param name="mode">0 to aim at the nearest, 1 at the largest</param>
    [Theory]
    [InlineData(1, 150, 300, "gorilla")]
    [InlineData(0, 150, 300, "boogie")]
    [InlineData(0, -120, 300, "gorilla")]   // one in front goes before a nearer one behind
    [InlineData(1, 150, 450, "boogie")]     // out of range
    [InlineData(1, 150, 0, "boogie")]       // under the orb
    [InlineData(1, 0, 450, "")]
    public void ItAimsFiresOnceAndRecharges(int mode, float boogieAt, float gorillaAt, string victim)
    {
        using var party = Armed(out var turret);
        var w = party.World;
        Cfg.targetMode = mode;
        Enemy boogie = w.Hatch(AlienParts.Boogie.Make(), side: 1),
            gorilla = w.Hatch(AlienParts.Gorilla.Make(), side: 1);
        (float small, float big) = (boogie.Hp, gorilla.Hp);
        Hold(Cfg.aimTime - 0.2f);
        Assert.Equal(0, w.ShotsFired);
        Hold(Cfg.shotPeriod);
        Assert.Equal(victim == "" ? 0 : 1, w.ShotsFired);
        Assert.Equal((victim == "boogie", victim == "gorilla"), (boogie.Hp < small, gorilla.Hp < big));

        void Hold(float seconds)
        {
            for (int i = 0; i < seconds * 60; i++)
            {
                boogie.Alive()?.X = turret.X + boogieAt;
                gorilla.Alive()?.X = turret.X + gorillaAt;
                party.Frames();
            }
        }
    }

    /// <summary>A brooder that has been killed still swells for a while, and then lets its leeches out.</summary>
    [Fact]
    public void ItKeepsItsShotForCreaturesThatCanStillBeHurt()
    {
        using var party = Armed(out var turret);
        var (w, brooder) = (party.World, party.World.Hatch(BeastParts.Brooder.Make(), side: 1));
        for (int i = 0; i < (Cfg.aimTime - 0.4f) * 60; i++)
        {
            brooder.X = turret.X + 150;
            party.Frames();
        }
        brooder.Hit(999);
        party.Seconds(0.8f);
        Assert.Equal((true, 0), (brooder.Lives(), w.ShotsFired));
    }

    /// <summary>Nobody else has a weapon. Two machines draw different sparks, and must come to the same world.</summary>
    [Fact]
    public void TurretsKillCreaturesOfARaidWhateverTheSparksDo()
    {
        Assert.Equal(Night(sparks: 1), Night(sparks: 2));

        static string Night(int sparks)
        {
            using var party = new Party("--seed=5", "--night", "--day=4");
            var w = party.World;
            SharedRandom.Seed(sparks);
            w.Orbs[0].Owner.DebugBuildMast();
            w.Orbs[0].Restore(new() { x = w.Orbs[0].Owner.X, y = 60, state = (int)TurretOrb.Phase.Seating, hp = 40 });
            var raid = new HashSet<Enemy>();
            for (int i = 0; i < 50 * 60; i++)
            {
                party.Frames();
                raid.UnionWith(w.Enemies);
            }
            Assert.Contains(raid, e => e.Hp <= 0);
            return $"{w.Hits} {w.Orbs[0].EyeAt} {w.Orbs[1].X} {string.Join(' ', w.Enemies.Select(e => (e.X, e.Hp)))}";
        }
    }

    [Fact]
    public void ItDrivesBeyondAFartherWallWithItsOrb()
    {
        using var party = Armed(out var turret);
        var (orb, from, wall) = (turret.Orb, turret.X, Build(party.World, slot: 1));
        party.Until(() => turret.X > from + 30, 20);
        // On the way the orb is hidden in the tank, where no blow harms it.
        orb.Hit(999);
        Assert.Equal((turret.X, false, false), (orb.X, orb.Broken, orb.Object.Active));
        party.Until(() => turret.State == Turret.Phase.Unfolding, 60);
        Assert.Equal(wall.X + Cfg.wallAhead, turret.X);
        wall = Build(party.World, slot: 2);
        party.Until(() => turret.State == Turret.Phase.Ready, 90);
        Assert.Equal((wall.X + Cfg.wallAhead, turret.OrbSeat, true), (turret.X, orb.Pos, orb.Object.Active));
    }

    [Fact]
    public void ATurretTakesABrokenOrbAlongAndItIsMendedOnTheWay()
    {
        using var party = Armed(out var turret);
        turret.Orb.Hit(TurretOrb.MaxHp);
        var wall = Build(party.World, slot: 1);
        party.Until(() => turret.State == Turret.Phase.Driving, 20);
        Assert.True(turret.Orb.Broken);
        party.World.SpawnRobot(side: 1, turret.X - 60, Robot.Role.Repairman);
        party.Until(() => turret.Armed && turret.State == Turret.Phase.Ready, Cfg.orbFixTime + 60);
        Assert.Equal(wall.X + Cfg.wallAhead, turret.X);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void ARepairmanWeldsTheOrbOfARollingTankWithoutAPause(int side)
    {
        using var party = Armed(out var turret, side);
        turret.Orb.Hit(30);
        var robot = party.World.SpawnRobot(side, turret.X - 60, Robot.Role.Repairman);
        Build(party.World, slot: 1, side);
        float from = turret.X;
        party.Until(() => robot.AtWork, 10);
        party.Until(() =>
        {
            Assert.True(robot.AtWork);
            return Math.Abs(turret.X - from) > 100;
        }, 30);
    }

    /// <summary>Otherwise it would peck at the air above the tank, and then fly home.</summary>
    [Fact]
    public void AGliderLetsGoOfAnOrbWhoseTurretFolds()
    {
        using var party = Armed(out var turret);
        var glider = party.World.Hatch(BeastParts.Glider.Make(), side: 1);
        glider.X = turret.X + 150;
        Build(party.World, slot: 1);
        party.Seconds(6);
        Assert.Equal((Turret.Phase.Folding, Enemy.St.Walk, 0), (turret.State, glider.State, turret.Orb.Pecks));
    }

    [Fact]
    public void ATankThatIsSavedStandsUpWithItsOrbInTheSeat()
    {
        using var party = Armed(out var turret);
        var w = party.World;
        Build(w, slot: 1);
        party.Until(() => turret.State == Turret.Phase.Driving, 20);
        party.Seconds(4);
        var again = new SceneObject("Turret", w.Stage).Add<Turret>();
        again.Init(0, side: 1);
        again.Restore(turret.Capture());
        w.MakeOrb(0, again).Restore(turret.Orb.Capture());
        Assert.Equal((Turret.Phase.Ready, turret.X, again.OrbSeat), (again.State, again.X, again.Orb.Pos));
    }

    [Fact]
    public void ABrokenOrbBurstsAndARepairmanSendsItBack()
    {
        using var party = Armed(out var turret);
        var (w, orb) = (party.World, turret.Orb);
        // It has 40 hit points. When they are gone it is broken, and any other blow makes it burst.
        orb.Hit(30);
        Assert.True(turret.Armed);
        orb.Hit(15);
        Assert.True(orb.Seated && !turret.Armed);
        orb.Hit(1);
        var saved = orb.Capture();
        party.Until(() => orb.State == TurretOrb.Phase.Wrecked, 4);
        Assert.Equal(new(saved.x, 0), orb.Pos);
        Assert.Null(turret.Orb);
        w.SpawnRobot(side: 1, turret.X - 100, Robot.Role.Repairman);
        party.Until(() => turret.Armed, Cfg.orbFixTime + 40);
        Assert.Equal((orb, TurretOrb.MaxHp), (turret.Orb, orb.Hp));
        Assert.StartsWith($"искр {OrbDeath.SPARKS}, крошек {OrbDeath.SHARDS},", OrbDeath.LastReport);
    }

    [Fact]
    public void TwoOrbsNeverShareASeat()
    {
        using var party = Armed(out var turret);
        var second = party.World.MakeOrb(turret.X, turret);
        second.Restore(new() { x = turret.X, y = 60, state = (int)TurretOrb.Phase.Seating, hp = 40 });
        party.Seconds(10);
        Assert.True(second.Levitating);
    }

    /// <summary>Digs out an orb, which then follows the first hero.</summary>
    static TurretOrb FollowedByAnOrb(Party party)
    {
        party.Seconds(6);
        var orb = party.World.Orbs[0];
        orb.DebugDug();
        party.World.hero.X = orb.X;
        party.Until(() => orb.Levitating, 3);
        return orb;
    }

    /// <param name="lost">Whether the hero dies, or else flies up to the platform while his partner is out of his walker.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhileAHeroIsLostOrInSpaceHisPartnerLeadsTheOrb(bool lost)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        var (w, orb, partner) = (party.World, FollowedByAnOrb(party), Seat.Second.Hero);
        if (lost)
        {
            Respawn.Begin(w, seat: 0, direct: false);
            party.Until(() => Respawn.HeroAway, 10);
        }
        else
        {
            partner.Vacate();
            RocketFlight.Platform();
            partner.Board(x: 0, face: 1);
        }
        partner.X = orb.X + 300;
        party.Until(() => Math.Abs(orb.X - partner.X) < 60, 20);
    }

    [Fact]
    public void OfTwoHeroesAtTheBaseTheFirstLeadsTheOrbToItsTurret()
    {
        const float PACE = 2;
        using var party = new Party("--seed=5", "--peace", "--coop");
        var (w, orb, partner) = (party.World, FollowedByAnOrb(party), Seat.Second.Hero);
        w.hero.X = w.HomeX;
        party.Until(() => orb.State == TurretOrb.Phase.Home, 60);

        var turret = w.TurretOf(side: 1);
        turret.DebugBuildMast();
        foreach (var hero in (Protagonist[])[partner, w.hero])
        {
            hero.X = w.HomeX;
            for (int frame = 0; frame < 1200 && !orb.Seated; frame++)
            {
                hero.X = Math.Min(hero.X + PACE, turret.X);
                party.Frames();
            }
            Assert.Equal(hero == w.hero, orb.Seated);
        }
        Assert.Equal(turret, orb.Owner);
    }

    /// <summary>The settings act at once, also on a tier that is paid in part.</summary>
    [Fact]
    public void ATierThatHasBecomeCheaperThanWhatIsPaidStillGetsItsIron()
    {
        using var party = new Party("--seed=5", "--peace");
        var turret = party.World.TurretOf(side: 1);
        turret.Dig(999);
        turret.Unseal();
        turret.Charge(4);
        Cfg.tierCost = 3;
        Assert.Equal((true, 0), (turret.CanAccept(), turret.Charge(1)));
        Assert.True(turret.WantsIron && party.World.HasIronRequest);
    }

    /// <summary>
    /// The eye's angle, the one that it wants, and the one after a turn of up to 0.1: radians from the right, counter-clockwise. The
    /// mast, which it never looks at, is at −π/2.
    /// </summary>
    [Theory]
    [InlineData(0, 3.1f, 0.1f)]
    [InlineData(-0.2f, -2.9f, -0.1f)]
    [InlineData(-2.9f, -0.2f, -3f)]
    public void TheEyeTurnsOverTheTop(float from, float to, float next) =>
        Assert.Equal(next, TurretOrb.TurnTo(from, to, 0.1f), 1e-4f);

    /// <summary>A party in which the turret of a side is finished and carries its orb.</summary>
    static Party Armed(out Turret turret, int side = 1)
    {
        var party = new Party("--seed=5", "--peace");
        turret = party.World.TurretOf(side);
        turret.DebugArm();
        return party;
    }

    /// <summary>Finishes a low wall at once.</summary>
    /// <param name="slot">The wall's place in its side's row, from 0 next to the base.</param>
    static Wall Build(World w, int slot, int side = 1)
    {
        var wall = w.Walls.Find(wall => wall.Side == side && wall.Slot == slot);
        wall.Restore(new() { level = 1, hp = 10 });
        return wall;
    }
}
