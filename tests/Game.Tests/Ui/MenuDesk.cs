using Game.Tests.Save;
using Tarnwel;

namespace Game.Tests.Ui;

/// <summary>A party and its player, who has a keyboard, a mouse and a pad for menus and tools.</summary>
sealed class MenuDesk : IDisposable
{
    readonly Keyboard keyboard = Devices.AddVirtualKeyboard("Keyboard");
    readonly Mouse mouse = Devices.AddVirtualMouse("Mouse");
    readonly Gamepad pad = Devices.AddVirtualGamepad("Pad");

    /// <summary>The pointer's place in pixels of the screen.</summary>
    Vector2 at;

    public Vector2 At => at;

    public readonly Party Party;

    /// <param name="keys">launch keys besides the seed</param>
    public MenuDesk(params string[] keys)
    {
        Party = new(["--seed=5", .. keys]);
        Party.Seconds(1.5f);   // until the world is in view and the menu can open
    }

    public static UiObject Part(string path) => (UiObject)Scenes.Find("ReleaseMenu").Find(path);

    /// <summary>Opens the menu on its first row: it remembers where it was left.</summary>
    public void Open()
    {
        Press(Key.Escape);
        Hold(Key.Up, 1);
    }

    /// <summary>Presses keys briefly, one after the other.</summary>
    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys) Hold(key, 0);
    }

    public void Hold(Key key, float seconds)
    {
        keyboard.SetState(key);
        Party.Seconds(Math.Max(seconds, 1 / 60f));
        keyboard.SetState();
        Party.Frames(2);
    }

    /// <summary>Holds two keys together, such as Shift and a letter.</summary>
    public void Chord(Key held, Key key, float seconds)
    {
        keyboard.SetState(held, key);
        Party.Seconds(seconds);
        keyboard.SetState();
        Party.Frames(2);
    }

    /// <summary>Presses buttons of the pad, one after the other.</summary>
    public void Push(params ReadOnlySpan<PadButton> buttons)
    {
        foreach (var button in buttons)
        {
            pad.SetState(new(default, default, 0, 0, Buttons: 1u << (int)button));
            Party.Frames();
            pad.SetState(default);
            Party.Frames(2);
        }
    }

    /// <summary>Moves the mouse to a place of the screen.</summary>
    /// <param name="down">Whether the left button is down then.</param>
    /// <param name="right">Whether the right button is down then.</param>
    /// <param name="turn">Notches by which the wheel turns.</param>
    public void Point(Vector2 to, bool down = false, bool right = false, float turn = 0)
    {
        mouse.SetState(at = to, new(0, turn), down, right);
        Party.Frames();
    }

    /// <summary>Clicks a place that lies this many pixels of the screen to the right of a part's pivot, and above it.</summary>
    public void Click(UiObject part, float right = 0, float up = 0) => Click(part.Position + new Vector2(right, up));

    void Click(Vector2 to)
    {
        Point(to);
        Point(to, down: true);
        Point(to);
    }

    /// <summary>Clicks a place of the screen while a key is held.</summary>
    public void ClickWith(Key held, Vector2 to)
    {
        keyboard.SetState(held);
        Click(to);
        keyboard.SetState();
        Party.Frames(2);
    }

    /// <summary>Clicks the middle of a part.</summary>
    public void ClickOn(UiObject part) => Click(part.ToWorld(part.Rect.Center));

    public void RightClickOn(UiObject part)
    {
        Point(part.ToWorld(part.Rect.Center));
        RightClick();
    }

    /// <summary>Turns the wheel over a part, and waits until what the wheel moves stands still.</summary>
    public void Wheel(UiObject part, float notches)
    {
        mouse.SetState(at = part.ToWorld(part.Rect.Center), new(0, notches));
        Party.Frames();
        mouse.SetState(at);
        Party.Seconds(1);
    }

    /// <summary>Right-clicks where the pointer is.</summary>
    public void RightClick()
    {
        mouse.SetState(at, default, left: false, right: true);
        Party.Frames();
        Point(at);
    }

    /// <summary>Asserts that frames allocate nothing. What the runtime makes once, at a time of its own, doesn't count.</summary>
    public void AssertCostsNoMemory()
    {
        long least = long.MaxValue;
        for (int tries = 0; tries < 20 && least > 0; tries++)
        {
            Party.Seconds(2);
            // The runtime compiles new code hastily at first, so that it boxes numbers, and then again in the background. On a
            // busy machine that takes long.
            if (tries > 0) Thread.Sleep(500);
            long before = GC.GetAllocatedBytesForCurrentThread();
            Party.Frames(30);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }

    public void Dispose() => Party.Dispose();
}
