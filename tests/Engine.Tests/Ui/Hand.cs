namespace Tarnwel.Engine.Tests;

/// <summary>Moves a virtual mouse and keyboard over an interface that no window shows, one frame for each step.</summary>
sealed class Hand : IDisposable
{
    public readonly Stage Stage = new();
    public readonly Mouse Mouse = Devices.AddVirtualMouse("hand");
    public readonly Keyboard Keyboard = Devices.AddVirtualKeyboard("hand");
    public readonly Canvas Canvas = Canvas.Make("canvas", 0);

    Vector2 at;
    bool left, right;

    public Hand()
    {
        new SceneObject("events").Add<UiEvents>();
        Time.ForcedDelta = 0.05f;
    }

    public void Dispose()
    {
        Time.ForcedDelta = 0;
        Stage.Dispose();
        Devices.Remove(Mouse);
        Devices.Remove(Keyboard);
    }

    /// <summary>
    /// Makes a rectangle. x, y: its lower left corner, in pixels from that of its parent, or of the screen without one. If it
    /// catches, the pointer doesn't go through.
    /// </summary>
    public UiObject Box(string name, float x, float y, float w, float h, SceneObject parent = null, bool catches = true)
    {
        var box = new UiObject(name, parent ?? Canvas.Object)
        {
            AnchorMin = default, AnchorMax = default, Pivot = default, Size = new(w, h), Place = new(x, y),
        };
        if (catches) box.Add<Image>().Color = Color.Clear;
        return box;
    }

    public void Move(float x, float y) => Act(new(x, y), left, right);
    public void Press(bool rightButton = false) => Act(at, left || !rightButton, right || rightButton);
    public void Release() => Act(at, leftHeld: false, rightHeld: false);
    public void Scroll(float notches) => Act(at, left, right, notches);

    public void Click(float x, float y, bool rightButton = false)
    {
        Move(x, y);
        Press(rightButton);
        Release();
    }

    /// <summary>Holds these keys together for one frame, and lets them go.</summary>
    public void Keys(params ReadOnlySpan<Key> held)
    {
        Keyboard.SetState(held);
        Stage.Frames();
        Keyboard.SetState();
        Stage.Frames();
    }

    public void Type(string text)
    {
        Devices.Type(text);
        Stage.Frames();
    }

    void Act(Vector2 to, bool leftHeld, bool rightHeld, float notches = 0)
    {
        (at, left, right) = (to, leftHeld, rightHeld);
        Mouse.SetState(to, new(0, notches), leftHeld, rightHeld);
        Stage.Frames();
    }
}
