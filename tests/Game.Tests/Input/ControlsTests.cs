using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Input;

public sealed class ControlsTests : IDisposable
{
    readonly Desk desk = new();

    public void Dispose() => desk.Dispose();

    static string Held(Controls seat) => string.Join(' ', Enum.GetValues<Command>().Where(c => seat.Held(c)));

    /// <param name="firm">Whether a push of a stick isn't enough.</param>
    static string Pressed(Controls seat, bool firm = false) =>
        string.Join(' ', Enum.GetValues<Command>().Where(c => seat.Pressed(c, firm)));

    [Theory]
    [InlineData(KeyPart.All, Key.Left, "Left")]
    [InlineData(KeyPart.All, Key.D, "Right")]
    [InlineData(KeyPart.All, Key.RightShift, "Boost")]
    [InlineData(KeyPart.All, Key.Enter, "")]
    [InlineData(KeyPart.Left, Key.W, "Up")]
    [InlineData(KeyPart.Left, Key.Space, "Action")]
    [InlineData(KeyPart.Left, Key.Down, "")]
    [InlineData(KeyPart.Left, Key.RightShift, "")]
    [InlineData(KeyPart.Right, Key.Down, "Down")]
    [InlineData(KeyPart.Right, Key.NumpadEnter, "Action")]
    [InlineData(KeyPart.Right, Key.Space, "")]
    [InlineData(KeyPart.None, Key.A, "")]
    public void ASeatHasItsPartOfTheKeyboard(KeyPart part, Key key, string commands)
    {
        var seat = new Controls(0) { Keys = part };
        desk.Keys(key);
        Assert.Equal((commands, commands), (Held(seat), Pressed(seat, firm: true)));
        desk.Keys(key);
        Assert.Equal((commands, ""), (Held(seat), Pressed(seat)));
        desk.Keys();
        Assert.Equal("", Held(seat));
    }

    [Theory]
    [InlineData(KeyPart.All, PadButton.South, "Action")]
    [InlineData(KeyPart.All, PadButton.West, "")]
    [InlineData(KeyPart.Left, PadButton.DpadUp, "Up")]
    [InlineData(KeyPart.Left, PadButton.LeftShoulder, "Action")]
    [InlineData(KeyPart.Left, PadButton.South, "")]
    [InlineData(KeyPart.Right, PadButton.South, "Down")]
    [InlineData(KeyPart.Right, PadButton.West, "Left")]
    [InlineData(KeyPart.Right, PadButton.RightShoulder, "Action")]
    [InlineData(KeyPart.Right, PadButton.DpadLeft, "")]
    public void ASeatHasItsPartOfThePad(KeyPart part, PadButton button, string commands)
    {
        var seat = new Controls(1) { On = true, Pad = desk.PadA, PadHalf = part };
        desk.Pad(buttons: button);
        Assert.Equal((commands, commands), (Held(seat), Pressed(seat, firm: true)));
        Assert.True(seat.PadLast);
    }

    /// <summary>
    /// A push beyond 0.6 presses, and below 0.35 the stick is let go. While it is pushed sideways, up is held but not pressed.
    /// </summary>
    [Fact]
    public void AStickPressesOnceAndOnlyWhereItIsMeantTo()
    {
        var seat = new Controls(0);
        desk.Pad(new(0, 0.8f));
        Assert.Equal(("Up", "Up", ""), (Held(seat), Pressed(seat), Pressed(seat, firm: true)));
        desk.Pad(new(0, 0.55f));
        Assert.Equal(("Up", ""), (Held(seat), Pressed(seat)));
        desk.Pad();
        Assert.Equal("", Held(seat));
        desk.Pad(new(0.7f, 0.7f));
        Assert.Equal(("Right Up", "Right"), (Held(seat), Pressed(seat)));
    }

    /// <summary>The dead zone ends at 0.4, and from 0.925 the hero has his full speed; −0.6625 lies halfway.</summary>
    [Theory]
    [InlineData(0.4f, 0)]
    [InlineData(-0.6625f, -0.5f)]
    [InlineData(0.95f, 1)]
    public void TheStickDrivesBeyondItsDeadZone(float push, float axis)
    {
        desk.Pad(new(push, 0));
        Assert.Equal(axis, new Controls(0).Axis(), 0.001f);
    }

    [Fact]
    public void ASwallowedCommandIsDeadUntilItIsReleased()
    {
        var seat = new Controls(0);
        desk.Keys(Key.Space);
        seat.Eat(Command.Action);
        Assert.False(seat.Held(Command.Action));
        Assert.Equal(default, seat.Sample());
        desk.Keys(Key.Space);
        Assert.False(seat.Held(Command.Action));
        desk.Keys();
        Assert.False(seat.Held(Command.Action));
        desk.Keys(Key.Space);
        Assert.True(seat.Pressed(Command.Action));
    }

    /// <summary>At ten frames a second a key often goes down and up again between two frames.</summary>
    [Theory]
    [InlineData(Key.Space, true, 0)]
    [InlineData(Key.D, false, 1)]
    public void ATapBetweenTwoFramesCountsForOneFrame(Key key, bool beam, float axis)
    {
        var seat = new Controls(0);
        desk.Keyboard.SetState(key);
        desk.Keys();
        Assert.Equal((beam, axis), (seat.Beam(), seat.Axis()));
        desk.Keys();
        Assert.Equal((false, 0), (seat.Beam(), seat.Axis()));
    }

    /// <summary>Up leads through a door, which swallows Action too; but Action goes down only in the next frame.</summary>
    /// <param name="fed">Whether the seat gets recorded ticks of input, as in a network game.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APressAfterASwallowedOneCounts(bool fed)
    {
        var seat = new Controls(0);
        void Press(Key key)
        {
            desk.Keys(key);
            if (fed) seat.Feed(new Controls(0).Sample());
        }
        Press(Key.W);
        seat.EatEnter();
        Press(Key.Space);
        Assert.Equal(("Action", "Action"), (Held(seat), Pressed(seat)));
    }

    /// <summary>The second tap is always to the right, and must follow within 0.3 seconds.</summary>
    /// <param name="apart">Frames from the first tap to the second, at 60 per second.</param>
    [Theory]
    [InlineData(Key.D, 10, true)]
    [InlineData(Key.D, 25, false)]
    [InlineData(Key.A, 10, false)]
    public void TwoQuickTapsOfOneDirectionBoostWhileItIsHeld(Key first, int apart, bool boost)
    {
        var seat = new Controls(0);
        void Keys(params ReadOnlySpan<Key> keys)
        {
            desk.Keys(keys);
            seat.Boost();
        }
        Keys(first);
        for (int i = 1; i < apart; i++) Keys();
        Keys(Key.D);
        Assert.Equal(boost, seat.Boost());
        Keys(Key.D);
        Assert.Equal(boost, seat.Boost());
        // The other direction ends the boost.
        Keys();
        Keys(Key.D);
        Keys(Key.A);
        Assert.False(seat.Boost());
    }

    [Theory]
    [InlineData(0.5f, 64)]
    [InlineData(-0.5f, -64)]
    [InlineData(1.3f, 127)]
    [InlineData(-2, -127)]
    public void TheAxisTravelsInAByte(float forced, int axis)
    {
        ForcedAxis = forced;
        Assert.Equal(axis, First.Sample().Axis);
    }

    /// <summary>
    /// A tick of input (Sample) goes over the network and into recordings. Fed to another seat, it gives the same commands as the
    /// keyboard and the pad gave to the first one.
    /// </summary>
    [Fact]
    public void FedTicksSayWhatTheDevicesSaid()
    {
        Controls live = new(0), fed = new(1) { On = true };
        var random = new Random(7);
        Key[] keys = [Key.A, Key.D, Key.W, Key.S, Key.Space, Key.LeftShift];
        for (int i = 0; i < 600; i++)
        {
            if (i % 4 == 0)
            {
                desk.Keyboard.SetState([.. keys.Where(_ => random.Next(4) == 0)]);
                var stick = new Vector2(random.NextSingle(), random.NextSingle()) * 2 - Vector2.One;
                desk.PadA.SetState(new(stick, RightStick: default, LeftTrigger: random.Next(2), RightTrigger: 0,
                    1u << random.Next(12)));
            }
            desk.Frame();
            WorldTime.Frame();
            fed.Fed = live.Sample();
            Assert.Equal((Held(live), Pressed(live), Pressed(live, firm: true)), (Held(fed), Pressed(fed), Pressed(fed, firm: true)));
            Assert.Equal((live.Boost(), live.Beam(), live.PayDoubleClick()), (fed.Boost(), fed.Beam(), fed.PayDoubleClick()));
            Assert.Equal(live.Axis(withMouse: false), fed.Axis(), 0.005f);
            if (i % 50 != 0) continue;
            live.EatEnter();
            fed.EatEnter();
        }
    }

    /// <summary>
    /// A player who opens a menu stops both. The first who closes his lets both go on, even if the other menu is still open.
    /// </summary>
    [Fact]
    public void MenusInFedInputPauseTheWorld()
    {
        InputTick open = new() { Held = InputTick.MENU }, shut = default;
        (InputTick, InputTick, bool)[] steps =
        [
            (shut, shut, false), (open, shut, true), (open, shut, true), (open, open, true), (open, shut, false),
            (shut, shut, false),
        ];
        foreach (var (first, second, paused) in steps)
        {
            FeedPause(first, second);
            Assert.Equal(paused, FedPause);
        }
    }
}
