using Tarnwel;

namespace Game.Tests.Input;

public sealed class SecondPlayerTests : IDisposable
{
    readonly Party party = new("--seed=5");
    readonly Keyboard keyboard = Devices.AddVirtualKeyboard("Keyboard");

    World World => party.World;
    static Protagonist Second => Seat.Second.Hero;

    public void Dispose()
    {
        foreach (var device in Devices.All.ToArray()) Devices.Remove(device);
        party.Dispose();
    }

    /// <summary>Presses a key for one frame. J brings the second player into the game, or sends him home.</summary>
    void Tap(Key key)
    {
        keyboard.SetState(key);
        party.Frames();
        keyboard.SetState();
        party.Frames();
    }

    /// <param name="inGate">whether he comes again just as the base's gate takes his walker in</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoWalkOnOneKeyboardAndTheWalkerWaitsForTheNextTime(bool inGate)
    {
        party.Frames(3);
        Tap(Key.J);
        party.Seconds(6);
        Assert.False(Second.LeavingBase);
        float first = World.hero.X, second = Second.X;
        keyboard.SetState(Key.A, Key.Right);
        party.Seconds(1);
        Assert.True(World.hero.X < first - 10 && Second.X > second + 10);
        keyboard.SetState();

        Second.Energy = 4;
        Second.GivePlanks(1);
        Second.SetKind(WalkerKind.Spider);
        Tap(Key.J);
        Assert.False(Seat.Two);
        Assert.Equal(1, World.PlankBank);
        if (inGate)
        {
            party.Until(() => World.Hq.gate == 1, 12);
            party.Frames(10);
            Assert.NotNull(World.homing);
            // A frame now lasts a second: he is home in the very frame in which he is called back.
            Time.ForcedDelta = 1;
        }
        else
        {
            // Nobody sits in the walker on its way home, so its backpack stays shut while the first player uses his beam.
            keyboard.SetState(Key.Space);
            party.Seconds(1);
            Assert.True(World.homing.pack.Covered);
            keyboard.SetState();
            party.Seconds(11);
            Assert.Null(World.homing);
            Assert.Equal(4, World.parkedGrams, 0.5f);
        }

        Tap(Key.J);
        Assert.Equal(4, Second.Energy, 0.5f);
        Assert.Same(WalkerKind.Spider, Second.Kind);
        // Nothing waits for him at the base any more.
        Assert.Equal(-1, World.parkedGrams);
    }

    /// <summary>The base takes the walker in, in the very frame in which its backpack would make room for the plank.</summary>
    [Fact]
    public void APlankThatComesTooLateForTheWalkerOnItsWayHomeFallsDown()
    {
        party.Frames(3);
        Tap(Key.J);
        party.Seconds(6);
        var walker = Second;
        Tap(Key.J);
        party.Until(() => World.Hq.gate == 1, 12);
        party.Frames(10);
        Assert.Same(walker, World.homing);
        var plank = new SceneObject("MemoryPlank", World.Stage).Add<MemoryPlank>();
        plank.Init(World.Stage, MemoryPlank.LOOSE_ORDER, mat: null, molOrder: Entity.ORDER_SHOT);
        plank.PourFrom(walker, walker.PackCenter, walker.X + 30);
        Time.ForcedDelta = 1;
        party.Frames(2);
        Assert.Null(World.homing);
        party.Frames(2);
        Assert.Equal(1, World.PlankBank + LostPlanks.All.Sum(static row => row.Count));
    }

    [Fact]
    public void WhoComesWhileHisPartnerWatchesARocketLandCanWalk()
    {
        party.Seconds(2);
        RocketLanding.Launch();
        party.Seconds(1);
        Tap(Key.J);
        party.Until(() => !Second.LeavingBase, 6);
        float from = Second.X;
        keyboard.SetState(Key.Right);
        party.Seconds(1);
        Assert.True(RocketLanding.Active);
        Assert.True(Second.X > from + 10);
    }

    [Fact]
    public void ANewPadBringsItsPlayerUnlessTheGameIsPaused()
    {
        party.Frames(3);
        var one = Devices.AddVirtualGamepad("One");
        Press(one);
        var two = Devices.AddVirtualGamepad("Two");
        Press(one);
        Assert.False(Seat.Two);
        Halt.Paused = true;
        Press(two);
        Assert.False(Seat.Two);
        Halt.Paused = false;
        Press(two, PadButton.Start);
        Assert.Equal((true, false), (Seat.Two, ReleaseMenu.IsOpen));
        Assert.Equal((one, two), (Seat.First.OwnPad, Seat.Second.OwnPad));
    }

    /// <summary>His own pad had slept when they began, so it was connected later than his friend's.</summary>
    [Fact]
    public void WhoeverPlaysOnAloneDoesNotBringHisFriendBackByHisOwnPad()
    {
        party.Frames(3);
        var (friends, own) = (Devices.AddVirtualGamepad("Friend's"), Devices.AddVirtualGamepad("Own"));
        World.JoinSecond(own, friends);
        party.Seconds(1);
        World.LeaveSecond();
        party.Frames();
        Press(own);
        Assert.False(Seat.Two);

        // The friend comes and goes once more by the menu, which gives neither of them a pad of his own.
        World.JoinSecond();
        party.Seconds(1);
        World.LeaveSecond();
        party.Frames();
        Press(own);
        Assert.False(Seat.Two);

        // For a while he plays with somebody over the network.
        Lockstep.On = true;
        party.Frames();
        Lockstep.On = false;
        Scenes.Reload();
        party.Seconds(2);
        Press(own);
        Assert.False(Seat.Two);
        Press(friends);
        Assert.Equal((own, friends), (Seat.First.OwnPad, Seat.Second.OwnPad));
    }

    void Press(Gamepad pad, PadButton button = PadButton.West)
    {
        pad.SetState(new(LeftStick: default, RightStick: default, LeftTrigger: 0, RightTrigger: 0, 1u << (int)button));
        party.Frames();
        pad.SetState(default);
        party.Frames();
    }

    /// <summary>
    /// The first player's pad doesn't pass to the second walker, and he can close the menu that the second player has left open.
    /// </summary>
    [Fact]
    public void WhenThePadOfWhoeverOpenedTheMenuDiesTheOtherPlayerGoesOn()
    {
        party.Frames(3);
        var (one, two) = (Devices.AddVirtualGamepad("One"), Devices.AddVirtualGamepad("Two"));
        Press(two);
        Press(two, PadButton.Start);
        party.Seconds(0.5f);
        two.SetState(new(LeftStick: default, RightStick: default, LeftTrigger: 0, RightTrigger: 0, 1u << (int)PadButton.South));
        party.Frames(3);
        Assert.Equal((false, false), (ReleaseMenu.IsOpen, Seat.Second.Input.Beam()));
        two.SetState(default);
        party.Frames();

        Press(two, PadButton.Start);
        Devices.Remove(two);
        party.Frames();
        Assert.Equal((true, null), (ReleaseMenu.IsOpen, Seat.Second.Input.PadOwn));
        Tap(Key.Escape);
        Assert.False(ReleaseMenu.IsOpen);
    }

    [Fact]
    public void OnlyWhoIsInTheFactorysScreenLeavesIt()
    {
        party.Frames(3);
        var (one, two) = (Devices.AddVirtualGamepad("One"), Devices.AddVirtualGamepad("Two"));
        Press(two);
        party.Seconds(1);
        World.Shop.Open(seat: 1);
        Press(one, PadButton.East);
        Assert.True(World.InScreen);

        // His partner pauses the game meanwhile, by the pad and by a key.
        Press(one, PadButton.Start);
        Assert.Equal((true, true), (ReleaseMenu.IsOpen, World.InScreen));
        Press(one, PadButton.Start);
        Tap(Key.Escape);
        Assert.Equal((true, true), (ReleaseMenu.IsOpen, World.InScreen));
        Tap(Key.Escape);
        party.Frames(2);
        Assert.Equal((false, true), (ReleaseMenu.IsOpen, World.InScreen));
        Press(two, PadButton.East);
        Assert.False(World.InScreen);

        // When both share a pad, its right half is the second player's, and the same button is his step to the right.
        Seat.First.Take(Seat.Device.GamepadLeft);
        Seat.First.OwnPad = null;
        Seat.Apply();
        World.Shop.Open(seat: 1);
        Press(one, PadButton.East);
        Assert.True(World.InScreen);
        Press(one, PadButton.Start);
        Assert.False(World.InScreen);

        // Who has lost his device is helped out by his partner.
        Seat.First.Take(Seat.Device.Keyboard);
        Seat.Apply();
        World.Shop.Open(seat: 1);
        Devices.Remove(one);
        Devices.Remove(two);
        party.Frames();
        Tap(Key.Escape);
        Assert.Equal((false, false), (ReleaseMenu.IsOpen, World.InScreen));
    }

    /// <summary>The east button leaves the menu, and in the game it is the step to the right of who has that half.</summary>
    [Fact]
    public void OnASharedPadTheButtonThatLeavesTheMenuMovesNobody()
    {
        party.Frames(3);
        var pad = Devices.AddVirtualGamepad("Pad");
        World.JoinSecond();
        Seat.First.Take(Seat.Device.GamepadLeft);
        party.Seconds(6);
        float from = Second.X;
        ReleaseMenu.OpenIfClosed(by: -1);
        party.Seconds(0.5f);
        pad.SetState(new(LeftStick: default, RightStick: default, LeftTrigger: 0, RightTrigger: 0, 1u << (int)PadButton.East));
        party.Seconds(0.5f);
        Assert.Equal((false, from), (ReleaseMenu.IsOpen, Second.X));
    }

    /// <summary>He was saved 140 pixels from the base with 5 g and 3 planks, and 4 g and 2 planks of his lie in the base.</summary>
    /// <param name="from">Pixels from the base at which he goes on. At 0 he also gets what lies in the base.</param>
    [Theory]
    [InlineData(true, 140, 5, 3)]
    [InlineData(false, 0, 9, 5)]
    public void ASavedSecondPlayerGoesOnWhereHeWasOrFromTheBase(bool inPlace, float from, float energy, int planks)
    {
        party.Frames(3);
        float home = World.Hq.X;
        World.hero.X = home + 300;
        // While he was away, the first player has got a better backpack.
        var (worn, better) = (PackShape.Tests[1], PackShape.Tests[2]);
        World.hero.TakePackAs(better);
        World.ResumeSecond(new()
        {
            seated = true, baseGrams = 4, basePlanks = 2,
            hero = new() { x = home + 140, energy = 5, planks = 3, pack = worn.Title, kind = "spider" },
        });
        World.JoinSecond(inPlace: inPlace);
        Assert.Equal((better, WalkerKind.Spider), (Second.PackShape, Second.Kind));
        Assert.Equal((home + from, energy, planks), (Second.X, Second.Energy, Second.PackPlanks));
        Assert.Null(World.secondRecord);
    }

    /// <summary>A workshop gives both players the same backpack, but not to a walker that goes home without its player.</summary>
    [Fact]
    public void WhoTakesHisWalkerBackOnItsWayHomeGetsTheBackpackThatHisPartnerHasGotMeanwhile()
    {
        party.Frames(3);
        World.JoinSecond();
        Second.SkipLeave();
        Second.X = World.Hq.X + 900;
        party.Seconds(1);
        var walker = Second;
        World.LeaveSecond();
        party.Seconds(1);
        World.hero.TakePackAs(PackShape.Tests[1]);
        World.JoinSecond();
        party.Seconds(2);
        Assert.Same(walker, Second);
        Assert.Equal((PackShape.Tests[1], true), (Second.PackShape, Second.PackShown));
    }

    [Fact]
    public void AFirstPlayerWakesAlthoughTheSecondJoinsWhileHisScreenGoesBlack()
    {
        party.Frames(3);
        World.PlatformVisited = true;
        Respawn.Begin(World, seat: 0, direct: false);
        party.Seconds(0.5f);
        Tap(Key.J);
        party.Until(() => PlatformVisit.SeatOn(seat: 0), 5);
    }

    [Fact]
    public void WhoeverJoinsAPlayerInSpaceFliesHomeWithHim()
    {
        party.Frames(3);
        Respawn.Begin(World, seat: 0, direct: false);
        party.Until(() => PlatformVisit.SeatOn(seat: 0), 5);
        Tap(Key.J);
        Assert.True(PlatformVisit.SeatOn(seat: 1));
        party.Until(() => ShuttleDrop.Active, 30);
        party.Until(() => Astronaut.Out && Astronaut.Second.IsActive && !ShuttleDrop.Active, 60);
    }

    /// <summary>His last view hasn't folded away by then, and shows the platform where he was.</summary>
    [Fact]
    public void WhoeverLeavesInSpaceAndComesAgainAtOnceSeesTheGround()
    {
        party.Frames(3);
        Tap(Key.J);
        World.PlatformVisited = true;
        Respawn.Begin(World, seat: 1, direct: false);
        party.Until(() => World.SecondAloft, 10);
        Tap(Key.J);
        Tap(Key.J);
        party.Seconds(2);
        Assert.Equal((true, false), (Seat.Two, World.SecondAloft));
    }

    /// <summary>Who dies on foot needs no spare body if his partner comes back, so the last one is the first player's.</summary>
    [Fact]
    public void WhoeverLeavesWhileBothDieTakesNoBodyFromTheFirstPlayer()
    {
        party.Frames(3);
        Tap(Key.J);
        party.Seconds(5);
        var hero = World.hero;
        (World.SpareBodies, hero.X) = (1, World.HomeX + 700);
        hero.DebugHit();
        party.Until(() => hero.Status == Protagonist.Life.Crawling, 10);
        AstroEscape.ResumeAt(World, walkerX: 300, walkerFace: 1, astroX: 400, seat: 1, hangar: false);
        party.Seconds(0.5f);
        hero.DebugHit();
        Assert.True(Astronaut.Second.HitByEnemy(grams: 1));
        party.Seconds(1);
        World.LeaveSecond();
        party.Until(static () => Respawn.Reviving(seat: 0), 5);
        Assert.Equal((false, 0), (World.GameOver, World.SpareBodies));
    }

    [Fact]
    public void APartyIsOverWhenTheOnlyHelperLeaves()
    {
        party.Frames(3);
        Tap(Key.J);
        World.hero.lying = true;
        World.LeaveSecond();
        Assert.True(World.GameOver);
    }
}
