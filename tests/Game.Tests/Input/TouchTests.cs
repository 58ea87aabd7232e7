using Game.Tests.Net;
using Game.Tests.Ui;
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Input;

/// <summary>Virtual fingers; places are shares of the screen, from its lower left.</summary>
public class TouchTests
{
    readonly Touchscreen screen = Devices.AddVirtualTouchscreen("Touch");

    static Vector2 At(float x, float y) => new(x * Display.Width, y * Display.Height);

    /// <summary>Puts a finger down; moves it if it is down already.</summary>
    void Put(int finger, float x, float y = 0.4f) => screen.SetTouch(finger, TouchPhase.Began, At(x, y));

    void Lift(int finger) => screen.SetTouch(finger, TouchPhase.Ended, screen.Primary.Position);

    /// <summary>Held commands by name, and with a "!" those that went down but aren't held.</summary>
    static string Commands() => string.Join(' ', Enum.GetValues<Command>()
        .Select(static c => Held(c) ? $"{c}" : Pressed(c) ? $"{c}!" : null).OfType<string>());

    /// <summary>A finger comes down at x, lies still for some seconds ("wait"), and then moves by dx and dy.</summary>
    /// <param name="scheme">0: the screen's sides walk and its middle acts; 1: a stick lies where the finger came down</param>
    /// <param name="given">The commands after the move. Half a second is too slow for a swipe, which gives Up or Down.</param>
    [Theory]
    [InlineData(0, 0.1f, 0.00f, 0.0f, 0, "Left")]
    [InlineData(0, 0.9f, 0.00f, 0.0f, 0, "Right")]
    [InlineData(0, 0.1f, 0.30f, 0.0f, 0, "Action")]
    [InlineData(0, 0.5f, 0.00f, 0.1f, 0.3f, "Up!")]
    [InlineData(0, 0.1f, 0.00f, -.1f, 0.3f, "Down!")]
    [InlineData(0, 0.5f, 0.00f, 0.1f, 0.5f, "Action")]
    [InlineData(0, 0.5f, 0.10f, 0.1f, 0, "Action")]    // more sideways than up
    [InlineData(1, 0.2f, 0.00f, 0.0f, 0, "")]
    [InlineData(1, 0.2f, 0.01f, 0.0f, 0.2f, "Action")]
    [InlineData(1, 0.8f, -.03f, 0.0f, 0.2f, "Left")]
    [InlineData(1, 0.2f, 0.20f, 0.0f, 0, "Right Boost")]    // pulled far
    public void AFingerThatWaitsAndMovesGivesItsCommand(int scheme, float x, float dx, float dy, float wait, string given)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(1);
        GameConfig.I.mobile.touchScheme = scheme;
        Put(finger: 1, x);
        party.Seconds(wait + 0.01f);
        Put(finger: 1, x + dx, 0.4f + dy);
        party.Frames();
        Assert.Equal(given, Commands());
        party.Frames();
        Assert.Equal(given.EndsWith('!') ? "" : given, Commands());
    }

    /// <summary>On a slow machine a quick finger has come, moved and gone within a frame or two.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ASwipeCountsHoweverFewFramesSeeIt(int frames)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(1);
        Put(finger: 1, 0.5f);
        party.Frames(frames);
        screen.SetTouch(1, TouchPhase.Moved, At(0.5f, 0.6f));
        screen.SetTouch(1, TouchPhase.Ended, At(0.5f, 0.6f));
        int swipes = 0;
        for (int frame = 0; frame < 4; frame++)
        {
            party.Frames();
            if (Pressed(Command.Up)) swipes++;
        }
        Assert.Equal((1, ""), (swipes, Commands()));
    }

    [Fact]
    public void TheStickWalksTheHeroWhileAFingerOnTheOtherHalfActs()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(3);
        GameConfig.I.mobile.touchScheme = 1;
        float from = party.World.hero.X;
        Put(finger: 1, 0.2f);
        party.Frames();
        Put(finger: 1, 0.25f);
        // On the stick's half of the screen, another finger does nothing.
        Put(finger: 2, 0.4f);
        party.Seconds(1);
        Assert.Equal("Right", Commands());
        Assert.True(party.World.hero.X > from + 10);
        Put(finger: 3, 0.8f);
        party.Frames();
        Assert.Equal("Right Action", Commands());
    }

    [Fact]
    public void ACarouselTurnsOnceForAFingerAndNobodyWalks()
    {
        using var party = new Party("--seed=5");
        int turned = 0;
        for (int frame = 0; frame < 10; frame++)
        {
            TouchPad.Carousel();
            Put(finger: 1, 0.2f - 0.01f * frame);
            party.Frames();
            turned += TouchPad.Turns();
            Assert.Equal("", Commands());
        }
        // One step to the left.
        Assert.Equal(-1, turned);
    }

    /// <param name="scheme">0: the screen's sides walk and its middle acts; 1: a stick lies where the finger came down</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void FingersAloneLeadHomeFromThePlatform(int scheme)
    {
        using var party = new Party("--seed=5", "--peace", "--platform");
        (GameConfig.I.mobile.touchMouse, GameConfig.I.mobile.touchScheme) = (1, scheme);
        var me = new Space.Visitor(party);
        void Pull(float x, float dx, float dy, Func<bool> until)
        {
            const int STEPS = 8;
            Put(finger: 1, x, 0.5f);
            for (int step = 1; step <= STEPS; step++)
            {
                party.Frames();
                Put(finger: 1, x + dx * step / STEPS, 0.5f + dy * step / STEPS);
            }
            party.Until(until, 60);
            Lift(finger: 1);
            party.Frames(3);
        }
        void Walk(int way, Func<bool> until) => Pull(0.5f + 0.3f * way, 0.1f * way, 0, until);
        float ToPod() => me.Visit.Bay.PodX - me.Visit.X;

        me.Await(PlatformVisit.State.Gangway);
        Walk(-1, () => me.Visit.Now == PlatformVisit.State.ClimbDown);
        me.Await(PlatformVisit.State.Free);
        int way = Math.Sign(ToPod());
        Walk(way, () => ToPod() * way < 2);
        Pull(0.5f, 0, 0, () => me.Visit.InPod && me.Visit.Bay.DoorShut);
        Pull(0.5f, 0, -0.15f, () => me.Visit.Now == PlatformVisit.State.PodDown);
        party.Until(() => me.Visit.Bay.Holo.Ready, 30);
        var home = me.Visit.Bay.Holo.Selected;
        Pull(0.5f, 0.1f, 0, () => me.Visit.Bay.Holo.Selected != home);
        Pull(0.5f, -0.1f, 0, () => me.Visit.Bay.Holo.Selected == home);
        Pull(0.5f, 0, 0, () => me.Visit.Now == PlatformVisit.State.Prep);
    }

    [Fact]
    public void WithTheMouseAsAFingerTheCornerOpensTheMenuAndATapLeavesIt()
    {
        Devices.Remove(screen);
        using var desk = new MenuDesk();
        // Outside tests, and here from the second world on, fingers are read before the menu is.
        Scenes.Reload();
        desk.Party.Seconds(1.5f);
        GameConfig.I.mobile.touchMouse = 1;
        void Tap(Vector2 at)
        {
            for (int frame = 0; frame < 8; frame++)
            {
                desk.Point(at, down: frame < 6);
                Assert.False(Beam());
            }
        }
        Tap(At(0.97f, 0.95f));
        Assert.True(ReleaseMenu.IsOpen);
        desk.Party.Seconds(1);
        var row = MenuDesk.Part("main/Play");
        Tap(row.ToWorld(row.Rect.Center));
        desk.Party.Seconds(0.5f);
        Assert.False(ReleaseMenu.IsOpen);
        desk.AssertCostsNoMemory();
    }

    /// <summary>On a computer the system reports the first finger a second time, as a mouse.</summary>
    [Fact]
    public void AFingerThatIsAlsoAMouseCountsOnce()
    {
        using var desk = new MenuDesk();
        desk.Open();
        void Tap(string row)
        {
            var part = MenuDesk.Part(row);
            var at = part.ToWorld(part.Rect.Center);
            screen.SetTouch(1, TouchPhase.Began, at);
            for (int frame = 0; frame < 5; frame++) desk.Point(at, down: true);
            screen.SetTouch(1, TouchPhase.Ended, at);
            desk.Point(at);
        }
        Tap("main/Settings");
        bool was = ReleaseMode.VSync;
        Tap("settings/VSync");
        Assert.Equal(!was, ReleaseMode.VSync);

        desk.Press(Key.Escape);
        Put(finger: 1, 0.6f);
        desk.Point(At(0.6f, 0.4f), down: true);
        Assert.Equal((true, 0), (Beam(), Axis()));
    }

    [Fact]
    public void AfterALostGameAFingerBeginsANewOne()
    {
        using var party = new Party("--seed=5");
        var lost = party.World;
        lost.CoreStolen();
        party.Until(() => lost.hud.RestartArmed, 30);
        Put(finger: 1, 0.5f);
        party.Until(() => !lost.Lives() && World.I is { GameOver: false }, 10);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void TwoFingersAreTheRightButtonInTheSettings(int fingers, bool clicks)
    {
        using var party = new Party("--seed=5");
        GameConfig.I.mobile.touchMouse = 1;
        // As while the settings' window is open.
        Halt.Hold("settings", Halt.What.Screen);
        for (int i = 1; i <= fingers; i++, party.Frames()) Put(i, 0.25f * i);
        for (int i = 1; i <= fingers; i++) Lift(i);
        party.Frames(2);
        Assert.Equal((clicks, At(0.25f, 0.4f)), (TouchPad.Twin.Right.Down, TouchPad.Twin.Position));
    }

    [Fact]
    public void FingersTravelOverTheWireButDoNotSteerTheShopThatTheySwipe()
    {
        using var wire = new Wire(hosts: true, Lockstep.Phase.Running);
        byte HeldAsSent()
        {
            wire.Play(3);
            return Wire.LastTick(wire.Take('I')[^1]).Held;
        }
        Put(finger: 1, 0.5f);
        Assert.Equal(1 << (int)Command.Action, HeldAsSent());
        wire.Play(Lockstep.DELAY);

        // The swipe ends the action with the tick that carries it, not at once on this machine alone.
        Put(finger: 1, 0.5f, 0.6f);
        Assert.Equal(0, HeldAsSent());
        Assert.True(First.Beam());

        World.I.Shop.Open(seat: 0);
        Put(finger: 2, 0.1f);
        Assert.Equal(0, HeldAsSent());
    }

    [Fact]
    public void AGuestKeepsItsOwnWayOfTouching()
    {
        using var wire = new Wire(hosts: false);
        byte[] hosts = Wire.OwnParty.Pack();
        string shared = GameConfig.WorldJson();
        GameConfig.I.mobile.touchScheme = 1;
        Assert.Equal(shared, GameConfig.WorldJson());
        wire.SendParty(hosts, Lockstep.Epoch + 1);
        Assert.True(GameConfig.Adopted && TouchPad.Joystick);
    }

    [Fact]
    public void APhoneKeepsItsSettingsButForThoseThatANewVersionChanges()
    {
        using (new Party("--seed=5"))
        {
            TouchPad.Remember();
            (TouchPad.Cfg.touchScheme, TouchPad.Cfg.touchWalkZone) = (1, 40);
            TouchPad.Remember();
        }
        using var party = new Party("--seed=5");
        // The new version ships this width.
        TouchPad.Cfg.touchWalkZone = 30;
        TouchPad.Remember();
        Assert.Equal((1, 30), (TouchPad.Cfg.touchScheme, TouchPad.Cfg.touchWalkZone));
        GameConfig.Load();
        TouchPad.Remember();
        Assert.True(TouchPad.Joystick);
    }

    [Fact]
    public void ADamagedFileOfAPhonesSettingsIsSetAside()
    {
        const string CUT = """{"phone":{"scheme":1.0,"zo""";
        string path = Path.Combine(Folders.Persistent, "touch.json");
        File.WriteAllText(path, CUT);
        using var party = new Party("--seed=5");
        TouchPad.Remember();
        Assert.Single(party.TakeErrors());
        Assert.Equal(CUT, File.ReadAllText(path + ".broken"));
        // The new file also holds the values with which this version ships.
        Assert.Contains("ship", File.ReadAllText(path));
    }

    /// <param name="phone">1 if the computer draws as a phone does</param>
    /// <param name="lines">Lines to draw, of the screen's 720; 0 for all</param>
    [Theory]
    [InlineData(1, 540, 0.75f)]
    [InlineData(1, 900, 1)]
    [InlineData(1, 0, 1)]
    [InlineData(0, 540, 1)]
    public void APhoneDrawsNoMoreLinesThanItIsTold(float phone, float lines, float scale)
    {
        using var party = new Party("--seed=5");
        (TouchPad.Cfg.renderOnPc, TouchPad.Cfg.renderHeight, Display.RenderScale) = (phone, lines, 0.1f);
        MobileView.Tick();
        Assert.Equal((scale, scale), (MobileView.Scale, Display.RenderScale));
    }
}
