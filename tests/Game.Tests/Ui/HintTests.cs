using System.Reflection;
using Game.Tests.Hero;
using Game.Tests.Net;
using Tarnwel;
using KeyPart = Tarnwel.GameInput.KeyPart;
using Kind = Tarnwel.HintHolo.Kind;

namespace Game.Tests.Ui;

/// <summary>Lessons for newcomers, and hints at what to do next. Whoever has hardly walked for 20 seconds is taught to.</summary>
public class HintTests
{
    /// <summary>The hint that can be seen now; null for none.</summary>
    static HintHolo Holo => Scenes.All<HintHolo>().SingleOrDefault(holo => holo.Visible);
    static Kind? Shown => Holo?.Shows;

    /// <summary>A party that counts as begun without launch keys, as a player's does.</summary>
    static Drive Player()
    {
        var drive = new Drive("--peace");
        typeof(World).GetField("keyLaunch", BindingFlags.NonPublic | BindingFlags.Static).SetValue(null, 0);
        drive.Hero.X = drive.EmptyGround();
        return drive;
    }

    [Fact]
    public void WalkingIsTaughtAfterItsTermHidesWhileTriedAndEndsOnceLearned()
    {
        using var drive = Player();
        drive.For(19);
        Assert.Null(Shown);
        drive.For(2.5f);
        Assert.Equal(Kind.Walk, Shown);
        Assert.Contains(Holo.Object.Find("img").Get<SpriteRenderer>().Sprite.Texture.Pixels.ToArray(), px => px.A > 200);

        drive.For(0.5f, axis: 1);
        drive.For(1.5f);
        Assert.Null(Shown);
        drive.For(4);
        Assert.Equal(Kind.Walk, Shown);

        drive.For(4, axis: 1);
        drive.For(10);
        Assert.Null(Shown);
    }

    /// <summary>The arrows, which he could use alone, now move his partner.</summary>
    [Fact]
    public void WhoSharesHisKeyboardIsShownHisOwnHalf()
    {
        using var drive = Player();
        drive.For(22);
        Assert.Equal(Kind.Walk, Shown);
        drive.Party.World.JoinSecond();
        drive.For(0.1f);
        Assert.Equal(Kind.WalkLetters, Shown);
    }

    /// <summary>The other half of a device moves his partner, and a phone has no keys.</summary>
    [Theory]
    [InlineData("pad", KeyPart.All,     "Stick PadXbox PadFaceXbox")]
    [InlineData("pad", KeyPart.Left,    "Stick PadLeftXbox PadCross")]
    [InlineData("pad", KeyPart.Right,   "Stick PadRightXbox PadFaceXbox")]
    [InlineData("keys", KeyPart.Left,   "WalkLetters Shift DownLetter")]
    [InlineData("keys", KeyPart.Right,  "Walk Shift Down")]
    [InlineData("fingers", KeyPart.All, "TouchSides TouchTwice TouchMiddle")]
    public void LessonsShowOnlyWhatThePlayerHolds(string device, KeyPart part, string shown)
    {
        var controls = GameInput.First;
        Devices.AddVirtualKeyboard("Keyboard");
        Devices.AddVirtualGamepad("Pad");
        (controls.Keys, controls.PadHalf) = device == "pad" ? (KeyPart.None, part) : (part, KeyPart.All);
        GameConfig.I.mobile.touchMouse = device == "fingers" ? 1 : 0;
        Kind[] lessons = [Kind.Walk, Kind.Shift, Kind.Down];
        Assert.Equal(shown, string.Join(' ', lessons.Select(static lesson => SecretHints.ForDevice(seat: 0, lesson))));
    }

    /// <summary>Over a network, each plays with whatever his own machine has.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFarPartnerIsShownTheDeviceThatHeHolds(bool hosts)
    {
        var pad = Devices.AddVirtualGamepad("Pad");
        using var wire = new Wire(hosts, Lockstep.Phase.Running);
        wire.Play(60);
        pad.SetState(new() { LeftStick = new(1, 0) });
        wire.Play(10);
        pad.SetState(default);
        wire.Play(10);
        Assert.Equal(Kind.Stick, SecretHints.ForDevice(World.OwnSeat, Kind.Walk));
        wire.Keyboard.SetState(Key.D);
        wire.Play(10);
        Assert.Equal(Kind.Walk, SecretHints.ForDevice(World.OwnSeat, Kind.Walk));
    }

    /// <summary>His half of the screen ends just above his walker.</summary>
    [Fact]
    public void WhoeverSharesTheScreenSeesHisWholeHintInTheClosestView()
    {
        using var drive = Player();
        GameConfig.I.game.viewScale = 0.7f;
        drive.Party.World.JoinSecond();
        drive.For(10);
        Seat.Second.Hero.X = drive.Hero.X + 2000;
        drive.For(15);
        Assert.Equal(Kind.WalkLetters, Shown);
        AssertWhole();

        // A wrong code at the titan's shaft tells him to fly for the right one.
        drive.Hero.KnowsWalk = drive.Party.World.BossSeen = true;
        foreach (var cave in drive.Party.World.Caves) cave.SetFallen();
        drive.Hero.X = TitanShaft.I.PadX;
        Seat.Second.Hero.X = drive.Hero.X + 2000;
        drive.Until(static () => Shown == Kind.Rocket);
        AssertWhole();

        void AssertWhole()
        {
            var (middle, half) = drive.Party.World.SeenHeights(seat: 0);
            Assert.InRange(Holo.Object.Position.Y + HintHolo.REACH, middle, middle + half);
        }
    }

    [Fact]
    public void OnFootTheHintForWalkingIsDrawnInFrontOfThePilot()
    {
        using var drive = Player();
        Astronaut.I.Free(drive.Hero.X, face: 1);
        drive.For(22);
        Assert.Equal(Kind.Walk, Shown);
        Assert.True(Holo.Object.Find("img").Get<SpriteRenderer>().Order > Astronaut.I.Picture.Order);
    }

    [Fact]
    public void TheBeamIsTaughtOverAMastAndTheBoostInTheSignsOfThePlayersDevice()
    {
        using var drive = Player();
        SecretHints.Cfg.giveMinutes = SecretHints.Cfg.boostMinutes = 0.05f;
        drive.For(5);
        Assert.Equal(Kind.Shift, Shown);
        var boost = Holo;
        GameInput.First.PadLast = true;
        drive.For(0.1f);
        Assert.Equal((boost, Kind.PadXbox), (Holo, Shown));

        var wreck = drive.Party.World.LayWreck(drive.Hero.X + 30, Robot.Role.Builder);
        drive.Hero.Energy = 0;
        drive.For(2);
        Assert.Equal((Kind.PadFaceXbox, wreck.BeamAnchor().X), (Shown, Holo.Object.Position.X));
        drive.Hero.Energy = 3;
        drive.For(1.5f, beam: true);
        drive.For(5);
        Assert.Equal(Kind.PadXbox, Shown);
    }

    /// <summary>The annex has a mast even when it is paid, but then there is nothing to hold the button for.</summary>
    [Fact]
    public void TheFactorysAnnexInvitesTheBeamUntilItIsPaid()
    {
        using var drive = new Drive("--peace");
        var annex = drive.Party.World.Factory.Annex;
        bool Shines() => Scenes.All<SpriteRenderer>().Any(picture => picture.Enabled
            && picture.Order == Entity.ORDER_OVERLAY + 1 && Vector2.Distance(picture.Object.Position, annex.BeamAnchor()) < 3);

        (drive.Hero.X, drive.Hero.Energy) = (annex.X, 1);
        drive.For(4);
        Assert.Equal((annex, true), (drive.Hero.Candidate, Shines()));
        annex.Energy = annex.Cost;
        drive.For(2);
        Assert.Equal((annex, false), (drive.Hero.Candidate, Shines()));
    }

    [Fact]
    public void ADevelopersRunGetsNoLessonsButThePlinthAsksForItsGardener()
    {
        using var drive = new Drive("--hintspade");
        var w = drive.Party.World;
        // It asks whoever comes within 200 pixels.
        drive.Hero.X = w.Plinth.X + 300;
        drive.For(25);
        Assert.Null(Shown);
        drive.Hero.X = w.Plinth.X + 150;
        drive.For(4);
        Assert.Equal(Kind.Spade, Shown);

        w.SpawnRobot(side: 1, 3000, Robot.Role.Planter);
        drive.For(2);
        Assert.Null(Shown);
        // Nothing keeps the plinth's arm out any more.
        Assert.False(w.Plinth.Giver.HoldOut);
    }

    [Fact]
    public void AFlightIsHintedForTheTitansCodeOnceTheCavesHaveFallenAndTheBossWasSeen()
    {
        using var drive = new Drive("--peace", "--biome=desert", "--biomevisit=2");
        var w = drive.Party.World;
        w.BossSeen = true;
        Assert.False(SecretHints.Judge(w).Key);
        foreach (var cave in w.Caves) cave.SetFallen();
        Assert.True(SecretHints.Judge(w).Key);
        w.BossSeen = false;
        Assert.False(SecretHints.Judge(w).Key);
    }

    [Fact]
    public void AnOpenTreeFlashesTheHintForARocketAfterALongTermAndThenAfterShortOnes()
    {
        using var drive = new Drive("--peace");
        var (w, cfg) = (drive.Party.World, SecretHints.Cfg);
        // The rocket means: fly for a warlord. Seconds: 20 until the first flash, 8 from one to the next, and 2 that each lasts.
        (cfg.warlordSols, cfg.warlordAgainSols, cfg.flash) = (20 / World.SolLength, 8 / World.SolLength, 2);
        var open = w.Tree.Capture();
        (open.at, open.level) = ((int)TreeCore.Stage.Open, TreeCore.TOP_LEVEL);
        w.Tree.Restore(open);
        foreach (var (seconds, shown) in ((float, Kind?)[])[(19, null), (2, Kind.Rocket), (4, null), (4, Kind.Rocket)])
        {
            drive.For(seconds);
            Assert.Equal(shown, Shown);
        }
        // A rocket that the station has found clean flies again and again: none has to be built.
        w.RocketApproved = true;
        drive.For(8);
        Assert.Null(Shown);
    }
}
