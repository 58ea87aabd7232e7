using Tarnwel;

namespace Game.Tests.Ui;

public sealed class CoopPageTests
{
    /// <summary>Pixels of the screen per pixel of the menu's pictures.</summary>
    const int PIXEL = 2;

    static MenuDesk Open(Action<MenuDesk> before = null)
    {
        var desk = new MenuDesk();
        before?.Invoke(desk);
        desk.Open();
        desk.Press(Key.Down, Key.Down, Key.Enter);
        return desk;
    }

    static bool Shown(string part) => MenuDesk.Part(part).ActiveInTree;

    [Fact]
    public void AnEmptySeatOffersTwoWaysToJoinAboveTheWayBack()
    {
        using var desk = Open();
        Assert.False(Shown("coop/CoopHere"));
        desk.Click(MenuDesk.Part("coop/CoopBottom"));
        Assert.True(Shown("coop/CoopHere"));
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
            if (lost) d.Party.World.CoreStolen();
        });
        desk.Press(Key.Enter, Key.Enter);
        Assert.Equal(!lost, Seat.Two);
    }

    [Fact]
    public void TwoPlayersChooseColoursAndDevices()
    {
        using var desk = Open(d => Seat.Join(d.Party.World.hero, halves: true));
        Assert.Equal((Seat.Device.KeyboardLeft, Seat.Device.KeyboardRight, 1), (Seat.First.Dev, Seat.Second.Dev, Seat.Second.Glass));
        var lower = MenuDesk.Part("coop/CoopBottom");
        // The arrow to the next device.
        desk.Click(lower, right: 40 * PIXEL, up: -22 * PIXEL);
        Assert.Equal((Seat.Device.Keyboard, Seat.Device.Gamepad), (Seat.First.Dev, Seat.Second.Dev));
        desk.Click((UiObject)lower.Children.Where(c => c.Name == "dot").ElementAt(4));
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
        Seat.Join(desk.Party.World.hero, halves: false);
        desk.Push(PadButton.Start, PadButton.DpadDown, PadButton.DpadDown, PadButton.South);
        Assert.Equal(Seat.Device.Gamepad, Seat.Second.Dev);
        desk.Push(PadButton.DpadLeft, PadButton.DpadLeft);
        Assert.Equal((Seat.Device.KeyboardLeft, Seat.Device.KeyboardRight), (Seat.Second.Dev, Seat.First.Dev));
        // To the main page and back.
        desk.Push(PadButton.East, PadButton.South);
        desk.Push(PadButton.DpadRight, PadButton.DpadRight, PadButton.Start);
        Assert.Equal((Seat.Device.Gamepad, Seat.Device.Keyboard, false), (Seat.Second.Dev, Seat.First.Dev, ReleaseMenu.IsOpen));
    }

    [Fact]
    public void OverTheNetworkEachColourIsTakenByAClick()
    {
        using var desk = Open(d =>
        {
            Seat.Join(d.Party.World.hero, halves: true);
            Lockstep.On = Lockstep.Pair = true;
        });
        var colours = MenuDesk.Part("coop/CoopTop").Children.Where(c => c.Name == "glass").ToArray();
        for (int i = Seat.GLASS.Length - 1; i >= 0; i--)
        {
            desk.ClickOn((UiObject)colours[i]);
            Assert.Equal(i, Seat.First.Glass);
        }
        Lockstep.On = Lockstep.Pair = false;
    }

    /// <summary>A ring with a dot in it: only the ring is the edge.</summary>
    [Fact]
    public void ADevicesEdgeIsWhatTouchesTheRimOfItsPicture()
    {
        string[] rows = ["#####", "#...#", "#.#.#", "#...#", "#####"];
        bool[] ink = [.. string.Concat(rows).Select(c => c == '#')];
        bool[] edge = ReleaseMenu.EdgeOf(ink, 5, 5);
        Assert.Equal([12], Enumerable.Range(0, 25).Where(i => ink[i] && !edge[i]));
    }
}
