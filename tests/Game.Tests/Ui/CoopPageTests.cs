using Tarnwel;
using Tarnwel.NetSoak;

namespace Game.Tests.Ui;

/// <summary>
/// The pause menu's page for two players. Each has a plate there, CoopTop and CoopBottom, on which he chooses his colour
/// (Seat.Glass, an index into Seat.GLASS) and the device that he plays with (Seat.Dev). CoopHere is the button by which a second
/// player joins at this machine.
/// </summary>
public sealed class CoopPageTests
{
    /// <summary>Pixels of the screen per pixel of the menu's pictures.</summary>
    const int PIXEL = 2;

    /// <param name="before">what happens before the menu opens</param>
    static MenuDesk Open(Action<MenuDesk> before = null)
    {
        var desk = new MenuDesk();
        before?.Invoke(desk);
        desk.Open();
        // The page is the third row of the menu.
        desk.Press(Key.Down, Key.Down, Key.Enter);
        return desk;
    }

    /// <summary>
    /// Brings in a second player, who gets the right half of the keyboard. Both have the same hero, which doesn't matter here.
    /// </summary>
    static void ShareKeyboard(MenuDesk desk) => Seat.Join(desk.Party.World.hero, halves: true);

    static bool Shown(string part) => MenuDesk.Part(part).ActiveInTree;

    [Fact]
    public void AnEmptySeatOffersTwoWaysToJoinAboveTheWayBack()
    {
        using var desk = Open();
        Assert.False(Shown("coop/CoopHere"));
        desk.ClickOn(MenuDesk.Part("coop/CoopBottom"));
        Assert.True(Shown("coop/CoopHere"));
        // Past the two ways to join, down to the way back. The Left key takes that, as Enter does.
        desk.Press(Key.Down, Key.Down, Key.Left);
        Assert.True(Shown("main"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASecondPlayerComesInUnlessThePartyIsLost(bool lost)
    {
        using var desk = Open(d =>
        {
            // In spite of its name this ends the party, whatever the reason.
            if (lost) d.Party.World.CoreStolen();
        });
        // The second player's empty plate, and then CoopHere.
        desk.Press(Key.Enter, Key.Enter);
        bool twoPlay = Seat.Two;
        Assert.Equal(!lost, twoPlay);
    }

    [Fact]
    public void TwoPlayersChooseColoursAndDevices()
    {
        using var desk = Open(ShareKeyboard);
        Assert.Equal((Seat.Device.KeyboardLeft, Seat.Device.KeyboardRight), (Seat.First.Dev, Seat.Second.Dev));
        Assert.Equal(1, Seat.Second.Glass);
        var lower = MenuDesk.Part("coop/CoopBottom");
        // The arrow to the next device.
        desk.Click(lower, right: 40 * PIXEL, up: -22 * PIXEL);
        Assert.Equal((Seat.Device.Keyboard, Seat.Device.Gamepad), (Seat.First.Dev, Seat.Second.Dev));
        var colours = lower.Children.Where(c => c.Name == "dot");
        desk.ClickOn((UiObject)colours.ElementAt(4));
        Assert.Equal(4, Seat.Second.Glass);
        // The arrow to the previous colour.
        desk.Click(lower, right: -40 * PIXEL, up: 30 * PIXEL);
        Assert.Equal(3, Seat.Second.Glass);
        desk.AssertCostsNoMemory();
    }

    /// <summary>
    /// While the second player's choice of device stands at a keyboard, the pad is nobody's; it steers the menu all the same.
    /// </summary>
    [Fact]
    public void WhoHoldsAPadCanStepPastTheKeyboards()
    {
        using var desk = new MenuDesk();
        // Unlike in ShareKeyboard, the second player gets the pad.
        Seat.Join(desk.Party.World.hero, halves: false);
        // Opens the menu, and the page in its third row, where the second player's device is chosen.
        desk.Push(PadButton.Start, PadButton.DpadDown, PadButton.DpadDown, PadButton.South);
        Assert.Equal((Seat.Device.Keyboard, Seat.Device.Gamepad), (Seat.First.Dev, Seat.Second.Dev));
        // Past the keyboard's right half to its left one. The first player always gets the other half.
        desk.Push(PadButton.DpadLeft, PadButton.DpadLeft);
        Assert.Equal((Seat.Device.KeyboardRight, Seat.Device.KeyboardLeft), (Seat.First.Dev, Seat.Second.Dev));
        // To the main page and back.
        desk.Push(PadButton.East, PadButton.South);
        desk.Push(PadButton.DpadRight, PadButton.DpadRight, PadButton.Start);
        Assert.Equal((Seat.Device.Keyboard, Seat.Device.Gamepad), (Seat.First.Dev, Seat.Second.Dev));
        Assert.False(ReleaseMenu.IsOpen);
    }

    /// <summary>His friend comes by an address that he has been told.</summary>
    [Fact]
    public void AHostWithAnOpenPortHasNobodyToInvite()
    {
        using var desk = new MenuDesk($"--net-host={Relay.FreePort()}");
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Enter);
        Assert.DoesNotContain(MenuDesk.Part("coop").Children, part => part.Name == "CoopNet" && part.ActiveInTree);
        desk.Press(Key.Enter);
        Assert.Equal((true, true), (Shown("main"), Lockstep.Waiting));
    }

    [Fact]
    public void OverTheNetworkEachColourIsTakenByAClick()
    {
        using var desk = Open(d =>
        {
            ShareKeyboard(d);
            // As if the second player were at another machine.
            Lockstep.On = Lockstep.Pair = true;
        });
        // Over the network the colours are squares with this name, not the dots of a game at one machine.
        var colours = MenuDesk.Part("coop/CoopTop").Children.Where(c => c.Name == "glass").ToArray();
        for (int i = Seat.GLASS.Length - 1; i >= 0; i--)
        {
            desk.ClickOn((UiObject)colours[i]);
            Assert.Equal(i, Seat.First.Glass);
        }
        Lockstep.On = Lockstep.Pair = false;
    }

    /// <summary>The picture is a ring with a dot in its middle, which is pixel 12: only the ring is the edge.</summary>
    [Fact]
    public void ADevicesEdgeIsWhatTouchesTheRimOfItsPicture()
    {
        string[] rows = ["#####", "#...#", "#.#.#", "#...#", "#####"];
        bool[] ink = [.. string.Concat(rows).Select(c => c == '#')];
        bool[] edge = ReleaseMenu.EdgeOf(ink, 5, 5);
        Assert.Equal([12], Enumerable.Range(0, 25).Where(i => ink[i] && !edge[i]));
    }
}
