namespace Tarnwel.Engine;

public abstract class InputDevice
{
    private protected ButtonControl[] buttons = [];

    private protected InputDevice(string name) => Name = name;

    public string Name { get; }
    public bool Connected { get; private set; }

    /// <summary>True for a device that the program itself operates, for instance in a test.</summary>
    public bool Virtual { get; internal init; }

    public IReadOnlyList<ButtonControl> Buttons => buttons;

    /// <summary>Makes this the current device of its kind, as using it does.</summary>
    public abstract void MakeCurrent();

    internal virtual void Join() => Connected = true;

    internal virtual void Leave()
    {
        Connected = false;
        LetGo();
        // The first call shows that all was let go, the second ends that: a removed device gets no more frames.
        BeginFrame();
        BeginFrame();
    }

    /// <summary>Begins a frame: makes visible what the device has reported since the last one.</summary>
    internal virtual void BeginFrame()
    {
        foreach (var button in buttons) button.BeginFrame();
    }

    /// <summary>Releases everything that is held, as the device can no longer report it.</summary>
    internal virtual void LetGo()
    {
        foreach (var button in buttons) button.Set(false);
    }
}
