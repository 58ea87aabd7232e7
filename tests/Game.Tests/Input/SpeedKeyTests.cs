using Tarnwel;

namespace Game.Tests.Input;

public class SpeedKeyTests
{
    /// <summary>0 switches half speed on and off, Enter halts the game and lets it go on, Page Down widens the view by a tenth.</summary>
    [Fact]
    public void KeysStopSlowAndWidenTheGame()
    {
        using var party = new Party("--seed=5");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        party.Frames(5);
        float normal = Walked();
        Tap(Key.Digit0);
        Assert.InRange(Walked(), normal * 0.4f, normal * 0.6f);
        Tap(Key.Digit0);
        Tap(Key.Enter);
        Assert.Equal(0, Walked());
        Tap(Key.Enter);
        Assert.Equal(normal, Walked(), 2f);

        Tap(Key.PageDown);
        Tap(Key.PageDown);
        Assert.Equal(1.2f, ZoomCore.Base);
        // The cheat has zooms of its own: 0.25, 0.5, 1, 1.5 and so on. From 1.2 it goes to the nearest, 1, and one closer.
        Cheats.StepZoom(dir: 1);
        Assert.Equal(0.5f, ZoomCore.Base);
        ZoomCore.ClearManual();
        Devices.Remove(keyboard);

        void Tap(Key key)
        {
            keyboard.SetState(key);
            party.Frames();
            keyboard.SetState();
            party.Frames(60);
        }

        // Pixels that the hero walks in a second.
        float Walked()
        {
            float from = party.World.hero.X;
            keyboard.SetState(Key.D);
            party.Frames(60);
            float way = party.World.hero.X - from;
            keyboard.SetState();
            party.Frames(60);
            return way;
        }
    }
}
