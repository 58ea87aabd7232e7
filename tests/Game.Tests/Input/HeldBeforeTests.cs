using Tarnwel;

namespace Game.Tests.Input;

/// <summary>What a player held or tapped before anybody asked about it.</summary>
public class HeldBeforeTests
{
    [Fact]
    public void AStickThatWalksIsNoPressInTheMenuThatOpens()
    {
        using var party = new Party("--seed=5", "--peace");
        var pad = Devices.AddVirtualGamepad("Pad");
        void Walk(float seconds, uint buttons = 0)
        {
            pad.Queue(new(LeftStick: Vector2.UnitX, RightStick: default, LeftTrigger: 0, RightTrigger: 0, buttons));
            party.Seconds(seconds);
        }
        Walk(1);
        Walk(0.02f, 1u << (int)PadButton.Start);
        Walk(0.2f);
        Assert.True(ReleaseMenu.IsOpen);
    }

    /// <summary>On foot he runs only after a double tap, and not for ever after.</summary>
    [Fact]
    public void ADoubleTapCountsUntilTheKeyIsReleased()
    {
        using var party = new Party("--seed=5", "--peace");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        int Speed(Key held, float seconds)
        {
            keyboard.Queue(held);
            party.Seconds(seconds);
            return Maths.RoundInt(Astronaut.I.Alive()?.Vx ?? 0);
        }
        party.Seconds(2);
        Speed(Key.Home, 0.1f);
        party.Until(() => Astronaut.Out, 10);
        int walk = Speed(Key.D, 1);
        Speed(Key.None, 1);
        Speed(Key.D, 0.05f);
        Speed(Key.None, 0.05f);
        Assert.InRange(Speed(Key.D, 1), walk + 10, 100);
        Speed(Key.None, 1);
        Assert.Equal(walk, Speed(Key.D, 1));
    }
}
