using Game.Tests.Creatures;
using Game.Tests.Hero;
using Game.Tests.Robots;
using Tarnwel;
using static Tarnwel.Warlord.Mode;

namespace Game.Tests.Machines;

public class WarlordTests
{
    static Warlord Lord => Warlord.All.SingleOrDefault();
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");

    /// <summary>Number of robots in his squad.</summary>
    static int Led(World w) => w.Robots.Count(r => r.Squad.Lives());

    /// <summary>Switches the caves' defenders off, so that the siege's outcome doesn't depend on luck.</summary>
    static void NoDefenders() => GameConfig.I.rifts.defendMax = 0;

    static void Await(Party party, Warlord.Mode mode, float seconds = 120) => party.Until(() => Lord?.Doing == mode, seconds);

    [Theory]
    [InlineData("--warlord", 1)]
    [InlineData("--warlord=left", -1)]
    public void HeLandsInFrontOfTheWallDigsHimselfOutAndTheGroundCloses(string key, int side)
    {
        using var party = new Party("--seed=5", "--peace", key);
        party.Until(() => SlowMotion.Active, 6);
        Assert.Null(Lord);
        Await(party, Stand, 16);
        Assert.Equal((side, false), (Lord.Side, SlowMotion.Active));
        Assert.Equal(party.World.FarthestBuiltWall(side).X + GameConfig.I.warlord.landAhead * side, Lord.X, 1f);
        party.Until(() => !Scenes.All<WarlordLanding>().Any(), 25);
    }

    [Fact]
    public void TheBeamBuysARunThatBringsTheCaveDownAndHeComesHome()
    {
        using var drive = new Drive("--peace", "--warlord=post");
        var (party, w) = (drive.Party, drive.Party.World);
        (drive.Hero.X, drive.Hero.Energy) = (Lord.X - 20, 5);
        float post = Lord.X;
        NoDefenders();
        for (int i = 0; i < 20 && Lord.Doing == Stand; i++) drive.For(0.5f, beam: true);
        drive.For(0.1f);
        Assert.Equal((Gather, w.Robots.Count(r => r.Side == 1)), (Lord.Doing, Led(w)));
        // The run costs three of the hero's five grams.
        Assert.Equal(2, drive.Hero.Energy, 0.01f);

        var cave = Assert.IsType<Cave>(Lord.Target);
        Await(party, Siege, 200);
        drive.Hero.X = Lord.X;
        Assert.True(Hums());
        party.Until(() => !cave.Alive, 200);

        // While his gunners hunt the last creatures, he hangs there in silence.
        Await(party, Mop);
        var last = Dunes.LetOut<Periscope>(w, BeastParts.Periscope, Lord.X + 200);
        last.Hp = 9999;
        Assert.False(Hums());
        Assert.Equal(Mop, Lord.Doing);
        last.Object.DiscardNow();
        Await(party, Return);
        Assert.Equal(0, Led(w));
        party.Until(() => Math.Abs(Lord.X - post) < 20 || Lord.Doing == Hidden, 200);

        bool Hums()
        {
            // A hum takes a moment to swell and to fade.
            drive.For(3);
            List<Sfx.Heard> heard = [];
            Sfx.Playing(heard);
            return heard.Exists(sound => sound.Id == "warlord_levitate");
        }
    }

    [Fact]
    public void WithoutGunnersHeTakesNothingAndStrollsButAlwaysComesBack()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=post");
        float post = Lord.X;
        foreach (var robot in party.World.Robots.ToArray()) robot.Damage(9999);
        party.Frames(5);
        Assert.Equal(0, Lord.Charge(1));
        for (int i = 0; i < 3; i++)
        {
            party.Until(() => Math.Abs(Lord.X - post) > 21, 60);
            party.Until(() => Lord.Doing == Stand && Math.Abs(Lord.X - post) <= 20, 40);
        }
    }

    /// <summary>A developer may type 0. The warlord would stop in mid-stride, and stay there even with a speed again.</summary>
    [Fact]
    public void HeStillTurnsBackWhenTheSettingsGiveHimNoSpeed()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=walk");
        GameConfig.I.warlord.walkSpeed = 0;
        party.Until(() => Lord?.Face < 0, 20);
    }

    /// <summary>The outermost wall stands near the strait, and his usual place in front of it would lie in the water.</summary>
    [Fact]
    public void OnTheIslandsHeLandsAndStrollsAshore()
    {
        using var party = new Party("--seed=5", "--peace", "--biome=islands");
        var w = party.World;
        party.Frames(5);
        var (lo, hi) = Water.Straits.Single();
        int side = Math.Sign(lo);
        // Pixels from home to the near bank, and half of the warlord's width.
        float bank = Math.Min(Math.Abs(lo), Math.Abs(hi)), half = WarlordData.FrameW / 2;
        var wall = w.Walls.Last(wall => wall.Side == side);
        (wall.Level, wall.Hp, wall.X) = (1, Wall.MaxHp(1), (bank - 150) * side);
        w.RefreshWalls();
        // With nothing to attack he isn't waiting to be paid.
        foreach (var cave in w.Caves) cave.SetFallen();
        GameConfig.I.warlord.strollEvery = 2;
        party.Until(() => Lord != null, 10);
        float least = bank, most = 0;
        for (int i = 0; i < 90 * 60; i++)
        {
            party.Frames();
            (least, most) = (Math.Min(least, Lord.X * side), Math.Max(most, Lord.X * side));
        }
        Assert.True(most - least > 60 && most + half <= bank, $"He was {least:0} to {most:0} from home, and the bank is at {bank:0}.");
    }

    [Fact]
    public void AtNightHeHidesBehindTheWallAndTakesNothing()
    {
        using var party = new Party("--seed=5", "--day=6", "--night", "--warlord=post");
        Await(party, Hidden, 40);
        Assert.True(Lord.X < party.World.OuterWallX(side: 1) - 30);
        Assert.Equal(0, Lord.Charge(1));

        // When the outer wall falls, he runs behind the next one, as his gunners do.
        party.World.FarthestBuiltWall(side: 1).Restore(new());
        Await(party, Hide, 1);
        Await(party, Hidden, 40);
        Assert.True(Lord.X < party.World.OuterWallX(side: 1) - 30);
    }

    [Fact]
    public void WhenHisSquadIsDeadHeRunsHomeAndTheCaveStands()
    {
        using var party = new Party("--seed=5", "--warlord=siege");
        Await(party, March);
        foreach (var robot in party.World.Robots.ToArray()) robot.Damage(9999);
        Await(party, Retreat, 3);
        Await(party, Run, 6);
        Assert.True(Lord.Target.Standing && Lord.Wallet == 0);
    }

    /// <summary>All other robots that can be there in time come to the tree.</summary>
    [Fact]
    public void HisGunnersDoNotLeaveHimToWatchTheOxygen()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=post");
        var w = party.World;
        NoDefenders();
        w.worldTree.BurstOxygen(toNoon: -1, unpaid: 0);
        party.Frames(5);
        Assert.Contains(w.Robots, w.worldTree.InParade);
        Lord.DebugMuster();
        Await(party, March);
        for (int i = 0; i < 90 * 60 && !w.OxygenFreed; i++)
        {
            party.Frames();
            Assert.DoesNotContain(w.Robots, static r => r.Squad.Lives() && r.Gathered);
        }
        Assert.Equal((true, true), (w.OxygenFreed, Led(w) > 0));
    }

    /// <summary>Gunners might glide with still legs: on ice behind him, or to their places at the cave while shooting.</summary>
    [Theory]
    [InlineData("--warlord=post", "winter", March)]
    [InlineData("--warlord=siege", "wastes", Siege)]
    public void HisGunnersMoveTheirLegsWhereverTheyGo(string key, string biome, Warlord.Mode mode)
    {
        using var party = new Party("--seed=5", "--peace", key, "--biome=" + biome);
        NoDefenders();
        party.Seconds(10);
        if (Lord.Doing == Stand) Lord.DebugMuster();
        Await(party, mode);
        var squad = party.World.Robots.Where(r => r.Squad.Lives() && r.Gait != "hover");
        Assert.InRange(Footwork.LongestGlide(party, squad, seconds: 3), 0, 12);
    }

    /// <summary>Measured from a wall that is gone, the gunners' places would lie beyond the headquarters.</summary>
    [Fact]
    public void WhenTheWallFallsDuringTheParadeHisGunnersGuardTheHeadquartersOnTheirSide()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=post");
        var w = party.World;
        // Too far outside for him to salute (saluteMeet), so he goes on waiting.
        w.hero.X = Lord.X + 700;
        Lord.DebugParade();
        Await(party, Attend);
        foreach (var wall in w.Walls.Where(wall => wall.Side == 1)) wall.Restore(new());
        party.Seconds(40);
        Assert.Equal(Attend, Lord.Doing);
        Assert.All(w.Robots.Where(r => r.Side == 1), r => Assert.InRange(r.X, w.HqEdge(side: 1), w.HqEdge(side: 1) + 100));
    }

    [Fact]
    public void HisGunnersStayInTheParadeWhenACreatureComesToTheWall()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=salute");
        var w = party.World;
        party.Frames(5);
        // Nobody is near enough for him to salute.
        GameConfig.I.warlord.saluteMeet = float.NegativeInfinity;
        Await(party, Attend);
        party.Seconds(10);
        w.Hatch(new SceneObject("Foe").Add<Dummy>(), side: 1).X = w.OuterWallX(side: 1) + 300;
        party.Seconds(15);
        Assert.True(w.WallThreat(side: 1));
        Assert.All(w.Robots.Where(static r => r.Side == 1),
            static r => Assert.True(Warlord.LineSpot(r, out float x, out _) && Math.Abs(r.X - x) < 8));
    }

    sealed class Giant : Dummy
    {
        public override float Size => 1000;
    }

    /// <summary>A small creature too high for his barrel isn't worth a step back while a big one is about.</summary>
    [Fact]
    public void AGunnerWhoCanAimAtNobodyStaysWithHisSquad()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=siege");
        var w = party.World;
        NoDefenders();
        Await(party, Siege, 60);
        party.Seconds(5);
        var gunner = w.Robots.First(r => r.Squad.Lives() && r.BodyPart.Arm == RobotParts.Weapon.MachineGun);
        foreach (var other in w.Robots) other.HoldFire = other != gunner;
        float from = gunner.X;
        w.Hatch(new SceneObject("Bird").Add<Dummy>(), side: 1).Object.Position = new(from + 20, 90);
        w.Hatch(new SceneObject("Giant").Add<Giant>(), side: 1).X = from + gunner.Reach + 100;
        party.Seconds(5);
        Assert.Equal((true, true), (gunner.Engaged, Math.Abs(gunner.X - from) < 20));
    }

    [Fact]
    public void GunnersDismissedInMidBurstFireTheRestFromWhereTheyStand()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=siege");
        NoDefenders();
        Await(party, Siege, 60);
        List<Sfx.Heard> heard = [];
        party.Until(() =>
        {
            Sfx.Playing(heard);
            return heard.Exists(static sound => sound.Id == "gun_mg");
        }, 20);
        foreach (var robot in party.World.Robots) robot.LeaveSquad();
        for (int i = 0; i < 20; i++)
        {
            party.Frames();
            Assert.All(Scenes.All<Bullet>().Where(static shot => shot.Object.ActiveInTree),
                static shot => Assert.Equal(Lord.X, shot.Object.Position.X, 300f));
        }
    }

    /// <summary>A frame of a quarter of a second has room for several bullets of a burst.</summary>
    [Fact]
    public void HisMachineGunnersDoACaveAsMuchHarmInLongFrames()
    {
        float usual = Harm(framesPerSecond: 60);
        Assert.Equal(usual, Harm(framesPerSecond: 4), 0.15f * usual);

        static float Harm(int framesPerSecond)
        {
            using var party = new Party("--seed=5", "--peace", "--warlord=siege");
            NoDefenders();
            GameConfig.I.rifts.caveHp = 10_000;
            Await(party, Siege, 60);
            foreach (var robot in party.World.Robots)
                if (robot.BodyPart.Arm != RobotParts.Weapon.MachineGun) robot.LeaveSquad();
            party.Seconds(5);
            Time.ForcedDelta = 1f / framesPerSecond;
            var cave = (Cave)Lord.Target;
            float before = cave.HpNow;
            party.Frames(30 * framesPerSecond);
            return before - cave.HpNow;
        }
    }

    /// <summary>The last gunner keeps his place at the column's end, which isn't to be taken for lagging behind.</summary>
    [Fact]
    public void TheLastGunnerOfALongColumnDoesNotHoldHimUp()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=siege");
        var w = party.World;
        GameConfig.I.warlord.squad = 8;
        for (int i = 0; i < 6; i++) w.SpawnFor(Robot.Role.Gunner, side: 1, Lord.X - 60 - 10 * i);
        party.Frames(2);
        Lord.DebugMuster();
        Await(party, March);
        party.Seconds(3);
        var squad = w.Robots.Where(r => r.Squad.Lives()).OrderBy(Lord.RankOf).ToList();
        Assert.Equal(8, squad.Count);
        foreach (var gunner in squad.SkipLast(1)) gunner.Damage(9999);
        Await(party, Siege, 60);
    }

    [Fact]
    public void TheGunnersLineUpAndEachFiresHisRounds()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=salute");
        var w = party.World;
        Await(party, Salute);
        party.Until(() => Fireworks.I.Alive()?.Live > 12, 6);
        Assert.Contains(party.Said, line => line.EndsWith("фейерверков, кругов 4"));
        party.Seconds(9);
        Assert.InRange(w.Robots.Count(r => Warlord.LineSpot(r, out float x, out _) && Math.Abs(r.X - x) < 8), 12, 24);
        Await(party, Walk, 20);
        Assert.False(Lord.ParadePending);
    }

    /// <summary>At ten frames per second only every other picture of his march is shown: the even ones or the odd ones.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void HeAlsoSalutesOnASlowMachine(int frames)
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=salute");
        party.Frames(5);
        var cfg = GameConfig.I.warlord;
        (float meet, cfg.saluteMeet) = (cfg.saluteMeet, float.NegativeInfinity);
        Await(party, Attend);
        party.Seconds(3);
        party.Frames(frames);
        (Cheats.TimeScale, cfg.saluteMeet) = (6, meet);
        Await(party, Salute, 3);
    }

    [Fact]
    public void AVictoryIsCelebratedOnlyWhenThePlayerIsBackFromSpace()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=salute");
        party.Frames(5);
        RocketFlight.Platform();
        Await(party, Attend);
        party.Seconds(10);
        Assert.True(Lord.ParadePending);
        new Space.Visitor(party).ClimbDown();
        new Space.Visitor(party).BoardPod();
        new Space.Visitor(party).Launch();
        Await(party, Salute, 90);
    }

    [Fact]
    public void AVictoryIsCelebratedWithWhoeverIsAtTheBaseAlthoughHisPartnerStandsNearerOutside()
    {
        const float BEYOND = 400;
        using var party = new Party("--seed=5", "--peace", "--coop", "--warlord=salute");
        party.Frames(5);
        var w = party.World;
        // The scenario begins with the first player in a titan.
        TitanField.I.CheatLeave(seat: 0);
        Seat.Second.Hero.SkipLeave();
        (w.hero.X, Seat.Second.Hero.X) = (Lord.X + BEYOND * Lord.Side, w.HomeX);
        Await(party, Salute, 30);
        Assert.Equal(w.hero, w.PlayerNear(Lord.X));
    }

    [Fact]
    public void AVictoryIsCelebratedEvenIfThePartyIsSavedInThatVeryMoment()
    {
        using (var party = new Party("--seed=5", "--peace", "--warlord=boss", SaveKey))
        {
            party.Seconds(1);
            RiftBoss.I.Die();
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--peace", SaveKey);
        again.Frames();
        Assert.True(Lord.ParadePending);
    }

    /// <summary>Without a wall nothing tells that the titan is home, and the squad would follow it right across the map.</summary>
    [Fact]
    public void WhenTheWallsHaveFallenHisSquadStaysOnItsSideOfTheBase()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=boss");
        var w = party.World;
        party.Frames(5);
        TitanField.I.Resume(w.OuterWallX(side: 1) + 200, face: 1, pilot: true, hp: float.NaN);
        Await(party, March);
        foreach (var wall in w.Walls.Where(wall => wall.Side == 1)) wall.Restore(new());
        Lord.DebugPlace(300);
        TitanField.I.Resume(150, face: 1, pilot: true, hp: float.NaN);
        party.Seconds(3);
        Assert.Equal(March, Lord.Doing);
        TitanField.I.Resume(-150, face: 1, pilot: true, hp: float.NaN);
        Await(party, Settle, 1);
        Assert.Equal(0, Led(w));
    }

    [Fact]
    public void HeEscortsATitanBeyondTheWallEvenIfNobodyDrivesItAndWalksHomeOnceItIsBack()
    {
        using var party = new Party("--seed=5", "--peace", "--warlord=boss");
        var w = party.World;
        party.Frames(5);
        void PutTitan(float ahead) => TitanField.I.Resume(w.OuterWallX(side: 1) + ahead, face: 1, pilot: false, hp: float.NaN);
        PutTitan(ahead: 200);
        Await(party, March, 5);
        PutTitan(ahead: -50);
        Await(party, Settle, 1);
        Assert.Equal(0, Led(w));

        // After a victory he walks to the parade in the same way.
        PutTitan(ahead: 200);
        Await(party, March, 60);
        RiftBoss.I.Die();
        Await(party, Mop, 1);
        PutTitan(ahead: -50);
        Await(party, Settle, 1);
        Await(party, Return, 10);
        Assert.True(Lord.ParadePending);
    }

    /// <summary>
    /// He is saved while he does one thing, and does the other after loading, with "led" gunners in his squad. Where that is Mop,
    /// he is saved in the very frame in which his cave falls, if not later.
    /// </summary>
    [Theory]
    [InlineData("--warlord",        Cork,   Stand,  0)]
    [InlineData("--warlord=siege",  Gather, Gather, 4)]
    [InlineData("--warlord=siege",  March,  March,  4)]
    [InlineData("--warlord=siege",  Siege,  Siege,  4)]
    [InlineData("--warlord=siege",  Gather, Mop,    4)]
    [InlineData("--warlord=siege",  Siege,  Mop,    4)]
    [InlineData("--warlord=siege",  Mop,    Mop,    4)]
    [InlineData("--warlord=siege",  Settle, Stand,  0)]
    [InlineData("--warlord=siege",  Fly,    Stand,  0)]
    [InlineData("--warlord=salute", Salute, Attend, 0)]
    public void ASaveBringsHimBack(string key, Warlord.Mode saved, Warlord.Mode resumed, int led)
    {
        using (var party = new Party("--seed=5", "--peace", key, SaveKey))
        {
            NoDefenders();
            if (saved == Fly) Lord.DebugParade();
            Await(party, saved, 200);
            if (resumed == Mop) Lord.Target.Damage(99999, Lord.Side, who: null);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--peace", SaveKey);
        NoDefenders();
        Await(again, resumed, resumed == Attend ? 10 : 0.1f);
        Assert.Equal((led, led), (Led(again.World), Lord.SquadAlive()));
        if (led == 0) return;
        Await(again, Return, 200);
        Assert.Equal((1, 0f), (again.World.Caves.Count(cave => !cave.Alive), Lord.Wallet));
    }

    /// <summary>The save names a cave that lies "caveOff" pixels from any, or a mode that is no run or doesn't exist.</summary>
    [Theory]
    [InlineData("March", 123)]
    [InlineData("Salute", 0)]
    [InlineData("99", 0)]
    public void ARunThatCannotBeTakenUpLeavesHimItsPrice(string mode, float caveOff)
    {
        using var party = new Party("--seed=5", "--warlord=siege");
        var (run, wallet) = (Lord.CaptureRun(), Lord.Wallet);
        (run.mode, run.cave) = (mode, run.cave + caveOff);
        var lord = Warlord.Restore(side: 1, wallet, bossFeared: false, parade: false, run);
        Assert.Equal((Stand, 3f), (lord.Doing, lord.Wallet));
    }

    /// <summary>
    /// He jumps off the platform only once. If he followed a pod to another biome, he comes down when the party is back in the
    /// first.
    /// </summary>
    [Theory]
    [InlineData("wastes", true, 1)]
    [InlineData("wastes", false, 0)]
    [InlineData("desert", true, 0)]
    public void OnceHeHasLeftThePlatformTheFirstBiomeGetsHim(string biome, bool jumped, int warlords)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome);
        party.World.WarlordLeftPlatform = jumped;
        party.Seconds(25);
        Assert.Equal(warlords, Warlord.All.Count);
    }
}
