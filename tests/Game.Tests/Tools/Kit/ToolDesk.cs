/*
 * Gives tool tests a canvas called "tool" on top of Desk, and turns simple calls into mouse input.
 * Moves, presses and wheel turns send the whole state of the mouse and run one frame, so a test
 * can look at the result on its next line. The position and both buttons are remembered between
 * calls, which lets a button stay held during a move.
 */
using Game.Tests.Input;
using Tarnwel;

namespace Game.Tests.Tools.Kit;

/// <summary>A tool's canvas without a world, with a mouse and a keyboard that a test moves and presses.</summary>
sealed class ToolDesk : IDisposable
{
    readonly Desk desk = new();
    Vector2 at;
    bool left, right;

    public readonly UiObject Canvas;

    public ToolDesk()
    {
        GameConfig.Load();
        Canvas = (UiObject)Tarnwel.Engine.Canvas.Make("tool", 0).Object;
        SettingsMenu.EnsureEventSystem();
        // A fixed step makes 60 frames one second, which Seconds counts on whatever the machine's
        // speed.
        Time.ForcedDelta = 1 / 60f;
        // Starts in a corner, away from the middle where Square puts its part.
        Move(new(1, 1));
    }

    public Keyboard Keyboard => desk.Keyboard;

    /// <summary>A square in the middle of the canvas that the pointer finds.</summary>
    public UiObject Square(float size = 100)
    {
        var square = SettingsMenu.Panel(Canvas, "square", Color.White);
        square.Size = new(size);
        return square;
    }

    public static Vector2 Middle(UiObject part) => part.ToWorld(part.Rect.Center);

    public void Frames(int count) => desk.Frame(count);
    /// <summary>
    /// Rounded to whole frames: 0.08 seconds are 4.8 frames and become 5.
    /// </summary>
    public void Seconds(float seconds) => desk.Frame(Maths.RoundInt(seconds * 60));

    public void Move(Vector2 to) => SetMouse(to, left, right);
    public void Left(bool down) => SetMouse(at, down, right);
    public void Right(bool down) => SetMouse(at, left, down);

    public void Wheel(float notches)
    {
        // The scroll lasts for this one frame, as SetMouse sends none. The buttons stay as they
        // were.
        desk.Mouse.SetState(at, new(0, notches), left, right);
        desk.Frame();
    }

    public void Click(UiObject part, int times = 1, bool withRight = false)
    {
        Move(Middle(part));
        for (int i = 0; i < times; i++)
        {
            // A click takes two frames, one down and one up, and lets go of a button that was held
            // before.
            SetMouse(at, !withRight, withRight);
            SetMouse(at, l: false, r: false);
        }
    }

    public void Drag(UiObject part, Vector2 by)
    {
        Move(Middle(part));
        Left(true);
        // Two halves make the pointer pass a point on the way. The position is updated in between,
        // so together they add up to the full distance.
        Move(at + by / 2);
        Move(at + by / 2);
        Left(false);
    }

    void SetMouse(Vector2 to, bool l, bool r)
    {
        (at, left, right) = (to, l, r);
        desk.Mouse.SetState(at, default, left, right);
        desk.Frame();
    }

    /// <summary>Asserts that a tool allocates nothing while nobody touches it.</summary>
    public void AssertCostsNoMemory()
    {
        // Gives animations time to end before the count starts. Only this thread's allocations are
        // counted.
        Seconds(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(30);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    public void Dispose() => desk.Dispose();
}
