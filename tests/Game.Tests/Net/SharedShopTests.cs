using Tarnwel;

namespace Game.Tests.Net;

public class SharedShopTests
{
    /// <summary>A game in which a player has opened the shop, a second later: by then its arrows have flown in.</summary>
    static Wire InShop(int seat)
    {
        var wire = new Wire(hosts: true, Lockstep.Phase.Running);
        Cheats.FreeBuilds = true;
        wire.Play(2);
        World.I.Shop.Open(seat);
        wire.Play(60);
        wire.Take('I');
        return wire;
    }

    /// <summary>The wishes in the newest tick of each input message (kind I) that the game has sent.</summary>
    static ScreenWish[] Sent(Wire wire) =>
    [
        .. wire.Take('I').Select(static message => Wire.LastTick(message).Wish)
            .Where(static wish => wish != ScreenWish.None),
    ];

    [Fact]
    public void EscapeClosesTheShopOnlyWithTheTickThatCarriesIt()
    {
        using var wire = InShop(seat: 0);
        wire.Keyboard.SetState(Key.Escape);
        wire.Play(Lockstep.DELAY + 1);
        Assert.True(World.I.InScreen);
        wire.Play(1);
        Assert.False(World.I.InScreen || ReleaseMenu.IsOpen);
        Assert.Equal([ScreenWish.Cancel], Sent(wire));
    }

    [Theory]
    [InlineData("click", 1)]
    [InlineData("tap", 1)]
    [InlineData("tap", 0)]
    [InlineData("swipe", 1)]
    [InlineData("swipe", 0)]
    public void APointerChoosesThroughTheWire(string how, float shopInverted)
    {
        using var wire = InShop(seat: 0);
        GameConfig.I.robots.shopInverted = shopInverted;
        var shop = World.I.Shop;
        var before = (shop.SelectedHead, shop.SelectedBody);
        var button = Scenes.All<Button>().First(static b => b.Object.Name == "arrow");
        // The head to the left of the chosen one: the rack's parts are 64 pixels apart, and the heads begin 48 pixels up.
        var part = Camera.Main.ToScreen(new(World.I.Factory.X - 64, 56));
        var (mouse, screen) = (Devices.AddVirtualMouse("Mouse"), Devices.AddVirtualTouchscreen("Touch"));
        // The arrow hangs by its upper edge, so a point a little lower is on it.
        Vector2 from = how == "click" ? button.Object.Position - new Vector2(0, 8) : new(part.X, part.Y);
        var to = from + new Vector2(how == "swipe" ? 0.1f * Display.Height : 0, 0);
        for (int step = 0; step < 3; step++, wire.Play(1))
            if (how == "click") mouse.SetState(from, left: step == 1);
            else screen.SetTouch(1, step switch { 0 => TouchPhase.Began, 1 => TouchPhase.Moved, _ => TouchPhase.Ended },
                step == 0 ? from : to);
        Assert.Equal(before, (shop.SelectedHead, shop.SelectedBody));

        wire.Play(2 * Lockstep.DELAY);
        Assert.True(Sent(wire) is [ScreenWish.Row, ScreenWish.Left or ScreenWish.Right]);
        Assert.NotEqual(before, (shop.SelectedHead, shop.SelectedBody));
        // A tap on the head to the left and a finger that pulls the heads to the right both bring that head to the middle.
        if (how != "click") Assert.Same(RobotParts.Heads[RobotParts.Heads.IndexOf(before.SelectedHead) - 1], shop.SelectedHead);
    }

    [Fact]
    public void WhoeverChoosesStandsStillAndTheShopClosesWhenHeLeaves()
    {
        using var wire = InShop(seat: 1);
        while (Seat.Second.Hero.LeavingBase) wire.Play(1);
        float x = Seat.Second.Hero.X;
        for (int i = 0; i < 30; i++) wire.Play(1, new() { Axis = 127, Boost = true });
        Assert.Equal((x, true), (Seat.Second.Hero.X, World.I.InScreen));
        // The other player leaves.
        wire.Say('Q', 1);
        Assert.Equal((false, false), (Seat.Two, World.I.InScreen));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void OnlyWhoeverChoosesHearsIt(int seat, bool heard)
    {
        using var wire = InShop(seat);
        World.I.Shop.Step(row: 0, dir: -1);
        wire.Play(5);
        Assert.Equal(heard, Tarnwel.Engine.Audio.Sounding.Any(static source => source.Clip.Name.StartsWith("factory_swipe")));
    }

    [Fact]
    public void TheOtherPlayersShopObeysOnlyTheWire()
    {
        using var wire = InShop(seat: 1);
        wire.Keyboard.SetState(Key.Escape);
        wire.Play(2 * Lockstep.DELAY);
        Assert.True(World.I.InScreen && ReleaseMenu.IsOpen);

        wire.Play(2 * Lockstep.DELAY, new() { Wish = ScreenWish.Row + 2 });
        Assert.Equal(2, World.I.Shop.SelectedRow);
        // The menu that Escape has opened pauses the world, but not the shop.
        wire.Play(2 * Lockstep.DELAY, new() { Pressed = 1 << (int)GameInput.Command.Up });
        Assert.Equal((true, 1), (GameInput.FedPause, World.I.Shop.SelectedRow));
        wire.Play(2 * Lockstep.DELAY, new() { Wish = ScreenWish.Finish });
        Assert.False(World.I.InScreen);
        Assert.Single(World.I.Robots);
    }

    /// <param name="clicks">whether he clicks on the arrow over the door, and doesn't press up</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyEntersTheShopWhileHisFriendPausesTheGame(bool clicks)
    {
        using var wire = new Wire(hosts: true, Lockstep.Phase.Running);
        Cheats.FreeBuilds = true;
        World.I.hero.X = World.I.Factory.X;
        bool Enters(byte friend)
        {
            for (int tick = 0; tick < 20; tick++)
            {
                if (tick == 10 && clicks) ScreenWishes.Ask(seat: 0, ScreenWish.Enter);
                else if (tick == 10) wire.Keyboard.SetState(Key.W);
                wire.Play(1, new() { Held = friend });
            }
            wire.Keyboard.SetState();
            return World.I.InScreen;
        }
        Assert.False(Enters(GameInput.InputTick.MENU));
        Assert.True(Enters(0));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    public void WhoeverLosesHisWalkerWhileHeChoosesGetsHisControlsBack(int seat, bool carriedOff)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        // By then the second walker has come out of the base.
        party.Seconds(6);
        var (w, hero) = (party.World, Seat.All[seat].Hero);
        Cheats.FreeBuilds = true;
        w.Shop.Open(seat);
        party.Seconds(1);
        Assert.Equal((true, true), (w.InScreen, Halt.SeatInputBlocked(seat)));
        if (carriedOff) hero.Grabbed = true;
        else hero.DebugHit();
        party.Until(() => carriedOff || !hero.IsWhole, 5);
        party.Frames(2);
        Assert.Equal((false, false), (w.InScreen, Halt.SeatInputBlocked(seat)));
        Assert.Empty(w.Robots);
    }

    [Fact]
    public void TheWorldWaitsForWhoeverChoosesOnceTheOtherPlayerHasLeft()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        // By then the second walker has come out of the base.
        party.Seconds(6);
        var (w, shop) = (party.World, party.World.Shop);
        shop.Open(seat: 0);
        party.Seconds(1);
        shop.Step(row: 0, dir: -1);
        var head = shop.SelectedHead;
        Assert.False(w.ScreenStopsWorld);
        w.LeaveSecond();
        party.Frames(2);
        Assert.Equal((true, true, head), (w.ScreenStopsWorld, Halt.TimeStopped, shop.SelectedHead));
        shop.Cancel();
        party.Frames(2);
        Assert.Equal((false, false, false), (w.InScreen, Halt.TimeStopped, Halt.SeatInputBlocked(0)));
    }
}
