using Game.Tests.Drawn;
using Game.Tests.Robots;
using Tarnwel;

namespace Game.Tests.Machines;

/// <summary>What the titan does to creatures, what they do to it, and its death.</summary>
public class TitanFightTests
{
    /// <summary>Where the titan stands: far from the base's guns and the hero's walker.</summary>
    const float FIELD = 1500;

    static TitanField Titan => TitanField.I;

    /// <summary>Begins a party with an unhurt titan at FIELD that looks to the right, with or without the first player in it.</summary>
    static Party Begin(bool pilot = true, params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", "--titan", .. keys]);
        party.Frames(5);
        Titan.Resume(FIELD, face: 1, pilot, hp: float.NaN);
        return party;
    }

    /// <summary>Adds a creature that stands still "ahead" pixels in front of the titan.</summary>
    internal static Enemy Foe(World w, float ahead, float hp = 1000, RaidKind kind = null)
    {
        var foe = w.Hatch((kind ?? AlienParts.Boogie).Make(), side: 1);
        (foe.X, foe.Hp, foe.Enabled) = (Titan.X + ahead, hp, false);
        return foe;
    }

    [Theory]
    [InlineData(true,   50,  10)]   // One stomp.
    [InlineData(true,  -50,  10)]
    [InlineData(true,  120,  0)]    // Beyond the feet, too near for the mortar.
    [InlineData(true,  250,  48)]   // Six rockets.
    [InlineData(true, -250,  0)]    // Behind the titan.
    [InlineData(true,  400,  0)]    // Beyond the mortar's range.
    [InlineData(false,  50,  0)]    // An empty titan does nothing.
    [InlineData(false, 250,  0)]
    public void ItStampsOnWhatIsAtItsFeetAndShellsWhatIsAhead(bool pilot, float ahead, float damage)
    {
        using var party = Begin(pilot);
        var foe = Foe(party.World, ahead);
        party.Seconds(4);
        Assert.Equal(1000 - damage, foe.Hp);
    }

    [Fact]
    public void TurningRoundKeepsTheRestOfASalvo()
    {
        using var party = Begin();
        var foe = Foe(party.World, ahead: 250);
        // Two of the six rockets are out by then.
        party.Seconds(0.8f);
        new TitanRide(party).Walk(-1, 0.1f);
        party.Seconds(4);
        Assert.Equal(1000 - 2 * GameConfig.I.titan.rocketDamage, foe.Hp);
    }

    [Fact]
    public void RocketsFlyOnWhileThePilotClimbsOut()
    {
        using var party = Begin();
        var foe = Foe(party.World, ahead: 300);
        party.Until(() => Titan.Rig.Salvoing, 1);
        party.Until(() => !Titan.Rig.Salvoing, 3);
        Assert.True(Titan.Swap.BeginAstroOut());
        party.Frames(1);
        // He still hears them, although his walker is parked far away.
        Assert.InRange(party.World.ListenerX, Titan.X - 100, Titan.X + 100);
        party.Seconds(2);
        Assert.Equal(1000 - 6 * GameConfig.I.titan.rocketDamage, foe.Hp);
    }

    [Fact]
    public void TheGunSwingsHomeAlthoughItsPilotLeavesRightAfterTheShot()
    {
        using var party = Begin();
        var gun = Titan.Rig.Object.Find("gun");
        Assert.True(Titan.Rig.FireCannon(FIELD + 420));
        party.Until(() => !Titan.Rig.Charging, 2);
        party.Frames(3);
        // The shot has kicked the gun back, to the left, by about ten pixels.
        float kicked = gun.LocalPosition.X;
        Titan.CheatLeave(seat: 0);
        party.Seconds(1);
        Assert.InRange(gun.LocalPosition.X - kicked, 6, 14);
    }

    [Fact]
    public void TheCannonChargesFiresOneBoltAndSparesCreatures()
    {
        using var party = Begin();
        var (fx, foe) = (Scenes.First<TitanFx>(), Foe(party.World, ahead: 420));
        Assert.True(Titan.Rig.FireCannon(foe.X));
        // It charges for 1.4 seconds, and rests for 0.9 after the shot.
        party.Seconds(1.3f);
        Assert.Equal((0, false), (fx.ShotsInAir, Titan.Rig.FireCannon(foe.X)));
        party.Seconds(0.2f);
        Assert.Equal((1, false), (fx.ShotsInAir, Titan.Rig.FireCannon(foe.X)));
        party.Seconds(0.9f);
        Assert.Equal((0, true, 1000), (fx.ShotsInAir, Titan.Rig.FireCannon(foe.X), foe.Hp));
    }

    /// <summary>A full boost lasts five seconds, and an empty one fills up in five.</summary>
    [Fact]
    public void ABoostThatHasRunDryMustFillUpFirst()
    {
        using var party = Begin();
        var ride = new TitanRide(party);
        float SpeedAfter(float seconds)
        {
            ride.Walk(1, seconds, boost: true);
            return Titan.PilotBody.Vx;
        }
        Assert.Equal(120, SpeedAfter(4), 1f);
        Assert.Equal(80, SpeedAfter(5), 1f);
        Assert.Equal(120, SpeedAfter(2), 1f);
    }

    [Fact]
    public void CreaturesBiteItOutsideTheWallsAndARepairmanMendsItOnlyInside()
    {
        using var party = Begin(pilot: false, "--walls", "--night");
        var w = party.World;
        Titan.Resume(w.OuterWallX(side: 1) + 300, face: 1, pilot: false, hp: float.NaN);
        var foe = Foe(w, ahead: 150);
        foe.Enabled = true;
        party.Until(() => Titan.Hp < Titan.MaxHp, 20);
        foe.Dismiss();
        Assert.False(Titan.NeedsMend);

        Titan.Resume(400, face: 1, pilot: false, hp: 98);
        w.SpawnRobot(side: 1, 250, Robot.Role.Repairman);
        party.Until(() => Titan.Hp == Titan.MaxHp, 30);
    }

    /// <summary>He begins to weld before he has reached his place, and must not glide the rest of the way.</summary>
    [Fact]
    public void ARepairmanWhoWeldsOnHisWayToItMovesHisLegs()
    {
        using var party = Begin(pilot: false, "--walls");
        Titan.Resume(400, face: 1, pilot: false, hp: 50);
        var robot = party.World.SpawnFor(Robot.Role.Repairman, side: 1, 200);
        Assert.InRange(Footwork.LongestGlide(party, [robot], seconds: 4), 0, 12);
    }

    [Theory]
    [InlineData(100, 0)]
    [InlineData(90, 1)]
    [InlineData(30, 7)]
    [InlineData(10.5f, 8)]
    [InlineData(-5, 9)]
    public void EachLostTenthIsAStageOfDamage(float hp, int stage) => Assert.Equal(stage, TitanDamageFx.StageOf(hp, 100));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItsBlastKillsAllAroundAndLeavesThePlayerABody(bool pilot)
    {
        using var party = Begin(pilot);
        var w = party.World;
        Enemy near = Foe(w, ahead: -590), far = Foe(w, ahead: -1000);
        Titan.Hit(1000);
        // It blows up after 6.2 seconds, and the blast reaches 600 pixels.
        party.Seconds(6);
        Assert.True(Titan.Lives() && TitanBody.Nearest(0) == null && near.Hp > 0);
        party.Seconds(0.3f);
        Assert.True(!Titan.Lives() && !(near.Lives() && near.Hp > 0) && far.Hp == 1000);

        Assert.Equal(pilot, World.CamTarget != null);
        float x = w.camX;
        party.Until(() =>
        {
            // The view glides to the pilot in the fallen head.
            Assert.InRange(w.camX - x, -8, 8);
            x = w.camX;
            return TitanBlast.Current == null;
        }, 11);
        Assert.Equal(pilot, Astronaut.Out);
        Assert.Equal(pilot ? GameConfig.I.camera.astroZoom : 1, w.ExtraZoomOut);
        Assert.True(Scenes.First<TitanWreckCam>() == null && Scenes.First<WreckGuard>() == null);
    }

    /// <summary>He can run at once, with his usual view, while the titan still stands in its agony.</summary>
    /// <param name="onFoot">whether he climbs out of the titan on foot, and not into it with his walker</param>
    /// <param name="seconds">how long he has been climbing</param>
    [Theory]
    [InlineData(false, 0.5f)]   // His walker goes up to the titan.
    [InlineData(false, 11)]     // He is on the titan's ladder.
    [InlineData(false, 20.5f)]  // The titan rises with him, and his view widens.
    [InlineData(true,  11)]     // He climbs out of the titan.
    public void APilotWhoseTitanDiesWhileHeClimbsIsNotLostWithIt(bool onFoot, float seconds)
    {
        using var party = new Party("--seed=5", "--peace", onFoot ? "--intitan" : "--titan");
        party.Frames(5);
        if (onFoot) Titan.Swap.BeginAstroOut();
        else new TitanRide(party).BeginBoarding();
        party.Seconds(seconds);
        Assert.True(Titan.Swap.Playing);
        Titan.Hit(1000);
        party.Frames(2);
        var body = party.World.Player;
        float from = body.X;
        new TitanRide(party).Walk(1, 1);
        Assert.True(body.IsWhole && body.X > from + 10 && body is Astronaut == onFoot);
        Assert.Equal(onFoot ? GameConfig.I.camera.astroZoom : 1, party.World.ExtraZoomOut);
        party.Until(() => !Titan.Lives(), 10);
        Assert.Same(body, party.World.Player);
    }

    [Fact]
    public void TheTitansKillersAlsoKillItsPilotWhoClimbsOut()
    {
        using var party = new Party("--seed=5", "--peace", "--intitan");
        party.Frames(5);
        Titan.Swap.BeginAstroOut();
        party.Seconds(11);
        Titan.Hit(1000);
        party.Frames(2);
        party.World.Hatch(AlienParts.Boogie.Make(), side: 1).X = party.World.Player.X;
        party.Until(static () => AstroEscape.HeroDead, 1);
    }

    [Fact]
    public void ATitanThatWasSavedInItsAgonyStillBlowsUp()
    {
        string key = "--save=" + Path.Combine(Folders.Persistent, "titan.json");
        using (var party = new Party("--seed=5", "--titandie", key))
        {
            party.Until(() => TitanBlast.Current != null, 2);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(key);
        next.Frames(3);
        Assert.Equal(GameConfig.I.camera.titanZoom, next.World.ExtraZoomOut, 0.001f);
        Assert.True(Titan.Rig.LightsOn);
        next.Until(() => Astronaut.Out, 20);
    }

    /// <summary>Otherwise the pilot would see the titan stand still and the ground shake.</summary>
    [Fact]
    public void TheViewDoesNotTrembleWithADyingTitan()
    {
        using var party = new Party("--seed=5", "--peace", "--titandie");
        party.Until(() => TitanBlast.Current != null, 2);
        // By now it has come to a stop.
        party.Seconds(1.5f);
        HashSet<float> places = [], looks = [];
        for (int i = 0; i < 240; i++)
        {
            party.Frames();
            places.Add(Titan.X);
            looks.Add(Titan.CamX);
        }
        // The titan trembles between three places; the view stays in one.
        Assert.Equal((3, 1), (places.Count, looks.Count));
    }

    [Fact]
    public void BoardingAndFiveCreaturesUnderOneFootAreAchievements()
    {
        using var window = new WindowParty(["--seed=5", "--saving", "--peace", "--titan"]);
        Cheats.TimeScale = 10;
        Titan.DebugBoard(seat: 0);
        window.Party.Until(() => Achievements.Has("titan_first"), 10);
        for (int i = 0; i < 5; i++) Foe(window.Party.World, 10 * i, hp: 1);
        window.Party.Until(() => Achievements.Has("titan_stomp"), 3);
    }
}
