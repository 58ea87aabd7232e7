/*
 * Checks how two seats share the keyboard and two pads. A test joins a second player, sets devices
 * (Dev) or reserved pads (OwnPad), and calls Apply, which settles the pad that each seat reads
 * (PadOwn). The seats are static, while the Desk with its pads A and B is made for each test and
 * disposed of after it.
 */
using Tarnwel;
using static Tarnwel.Seat;

namespace Game.Tests.Input;

public sealed class SeatTests : IDisposable
{
    readonly Desk desk = new();
    readonly Protagonist walker = new SceneObject("second").Add<Core.Walker>();

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// Any other letter, such as "-", gives null: no pad is reserved.
    /// </summary>
    Gamepad PadOf(char name) => name switch { 'A' => desk.PadA, 'B' => desk.PadB, _ => null };

    /// <summary>Names the pad that a seat reads (PadOwn). One that is reserved for it (OwnPad) may be out of use.</summary>
    string Seen(Seat seat) => seat.Input.PadOwn == desk.PadA ? "A" : seat.Input.PadOwn == desk.PadB ? "B" : "-";

    // Devices of both seats, the pads that they own, and the pads that they then read; A was used last.
    [Theory]
    [InlineData(Device.Keyboard, Device.Gamepad, "--", "-A")]
    [InlineData(Device.Keyboard, Device.Gamepad, "AB", "AB")]
    [InlineData(Device.Gamepad, Device.Gamepad, "--", "AB")]
    [InlineData(Device.Gamepad, Device.Gamepad, "B-", "BA")]
    [InlineData(Device.Gamepad, Device.Gamepad, "-A", "BA")]
    [InlineData(Device.GamepadLeft, Device.GamepadRight, "--", "AA")]
    [InlineData(Device.GamepadLeft, Device.GamepadRight, "-B", "BB")]
    [InlineData(Device.KeyboardLeft, Device.KeyboardRight, "--", "--")]
    public void PadsAreSharedOut(Device first, Device second, string own, string seen)
    {
        JoinWith(walker, PadOf(own[0]), PadOf(own[1]));
        (First.Dev, Second.Dev) = (first, second);
        // A reserved pad goes to its owner first. With "-A" and two whole pads the second seat
        // reads A, which leaves B to the first: "BA". Two halves share one pad, so "-B" gives
        // "BB".
        Apply();
        Assert.Equal(seen, Seen(First) + Seen(Second));
    }

    [Fact]
    public void PadsComeAndGoWhileTwoPlay()
    {
        Join(walker, halves: false);
        Assert.Equal((Device.Keyboard, Device.Gamepad), (First.Dev, Second.Dev));
        Assert.True(Devices.PadsInBackground);
        // The second seat gets A by name, since that is the pad pressed and pulled out below.
        Second.OwnPad = desk.PadA;
        Apply();
        desk.Pad(buttons: PadButton.South);
        Assert.True(Second.Input.Held(GameInput.Command.Action));
        // South is still down when the pad goes. Action must not stay held, and B takes over.
        Devices.Remove(desk.PadA);
        Apply();
        desk.Frame();
        Assert.False(Second.Input.Held(GameInput.Command.Action));
        Assert.Equal("B", Seen(Second));
        Devices.Remove(desk.PadB);
        Join(walker, halves: false);
        // Without any pad the keyboard is divided, even though halves weren't asked for.
        Assert.Equal((Device.KeyboardLeft, Device.KeyboardRight), (First.Dev, Second.Dev));
        Leave();
        Assert.False(Second.Input.On || Devices.PadsInBackground);
        Assert.Equal(GameInput.KeyPart.All, First.Input.Keys);
    }

    /// <param name="chosen">whether both have chosen a whole pad in the menu, which doesn't ask which one</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverHasLostHisPadTakesTheNextOne(bool chosen)
    {
        JoinWith(walker, desk.PadA, desk.PadB);
        // Nothing is reserved any more, so the seats must remember by themselves which pad each
        // was reading.
        if (chosen) (First.Dev, First.OwnPad, Second.OwnPad) = (Device.Gamepad, null, null);
        Apply();
        Devices.Remove(desk.PadA);
        Apply();
        // The first seat goes without a pad rather than taking B from his friend.
        Assert.Equal("-B", Seen(First) + Seen(Second));
        var spare = Devices.AddVirtualGamepad("Spare");
        Apply();
        Assert.Equal((spare, desk.PadB), (First.Input.PadOwn, Second.Input.PadOwn));
    }

    /// <summary>The first player's pad sleeps, since he plays on the keyboard, and then his friend's breaks.</summary>
    [Fact]
    public void ANewPadGoesToWhoeverHasNothingElse()
    {
        JoinWith(walker, desk.PadA, desk.PadB);
        Devices.Remove(desk.PadA);
        Devices.Remove(desk.PadB);
        Apply();
        var spare = Devices.AddVirtualGamepad("Spare");
        Apply();
        // Both have lost a pad, but the first still has the keyboard, so the only new one goes to
        // the second.
        Assert.Equal((null, spare), (First.Input.PadOwn, Second.Input.PadOwn));
    }

    [Theory]
    [InlineData(Device.KeyboardLeft, Device.Gamepad, Device.KeyboardRight)]
    [InlineData(Device.Gamepad, Device.Gamepad, Device.Gamepad)]
    [InlineData(Device.Gamepad, Device.KeyboardLeft, Device.Gamepad)]
    [InlineData(Device.Gamepad, Device.KeyboardLeft, Device.Keyboard, 1)]
    [InlineData(Device.GamepadRight, Device.Keyboard, Device.GamepadLeft)]
    public void ADeviceBringsItsCounterpart(Device taken, Device otherHad, Device otherGets, int pads = 2)
    {
        // With a single pad, the other player can't get one when the first takes it. He gets the
        // whole keyboard, where two pads would have given him a pad.
        if (pads < 2) Devices.Remove(desk.PadA);
        Join(walker, halves: false);
        (Second.Dev, Second.OwnPad) = (otherHad, desk.PadB);
        First.Take(taken);
        Assert.Equal(otherGets, Second.Dev);
        // The reserved pad stays with a player whose device doesn't change, as in the row with
        // three whole pads; in the other rows it is dropped.
        Assert.Equal(otherGets == otherHad ? desk.PadB : null, Second.OwnPad);
    }

    [Fact]
    public void EscapeTellsWhoAsksForTheMenu()
    {
        Join(walker, halves: false);
        desk.Keys(Key.Escape);
        Assert.True(GameInput.PauseMenuPressed(out int by));
        Assert.Equal(0, by);
        // Escape is still down, but once eaten this press must not ask for the menu again.
        GameInput.EatEscape();
        Assert.False(GameInput.PauseMenuPressed(out _));
        // The keys are let go so that the next answer can come from the pad alone, whose owner is
        // seat 1.
        desk.Keys();
        Second.OwnPad = desk.PadA;
        Apply();
        desk.Pad(buttons: PadButton.Start);
        Assert.True(GameInput.PauseMenuPressed(out by));
        Assert.Equal(1, by);
    }
}
