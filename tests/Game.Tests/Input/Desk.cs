using Tarnwel;

namespace Game.Tests.Input;

/// <summary>A program without a world, which has a keyboard, a mouse and two pads.</summary>
sealed class Desk : IDisposable
{
    readonly ErrorWatch errors = new();

    public readonly Keyboard Keyboard;
    public readonly Mouse Mouse;
    public readonly Gamepad PadA, PadB;

    public Desk()
    {
        Scenes.Define(0, static () => { });
        App.Begin(["-batchmode"]);
        Keyboard = Devices.AddVirtualKeyboard("Keyboard");
        Mouse = Devices.AddVirtualMouse("Mouse");
        PadA = Devices.AddVirtualGamepad("Pad A");
        PadB = Devices.AddVirtualGamepad("Pad B");
        PadA.MakeCurrent();
        GameInput.NewWorld();
    }

    public void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++) App.Frame();
    }

    /// <summary>Runs a frame in which only these keys are held, and leaves them held until the next call.</summary>
    public void Keys(params ReadOnlySpan<Key> keys)
    {
        Keyboard.SetState(keys);
        Frame();
    }

    /// <summary>
    /// Runs a frame in which pad A's left stick, its left trigger and its buttons are held like this, and leaves them so.
    /// </summary>
    public void Pad(Vector2 left = default, float trigger = 0, params ReadOnlySpan<PadButton> buttons)
    {
        uint held = 0;
        foreach (var button in buttons) held |= 1u << (int)button;
        PadA.SetState(new(left, RightStick: default, trigger, RightTrigger: 0, held));
        Frame();
    }

    public void Dispose()
    {
        App.End();
        errors.Dispose();
    }
}
