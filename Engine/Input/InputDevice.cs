namespace Tarnwel.Engine;

public abstract class InputDevice
{
    private protected ButtonControl[] buttons = [];

    private protected InputDevice(string name) => Name = name;

    public string Name { get; }
    public bool Connected { get; private set; }

    /// <summary>Driven by the program, not by a hand.</summary>
    public bool Virtual { get; internal init; }

    public IReadOnlyList<ButtonControl> Buttons => buttons;

    /// <summary>Makes it the current one of its kind, as using it does.</summary>
    public abstract void MakeCurrent();

    internal virtual void Join() => Connected = true;

    internal virtual void Leave()
    {
        Connected = false;
        LetGo();
        // The second one ends the frame in which all was let go: nobody will begin another for it.
        BeginFrame();
        BeginFrame();
    }

    /// <summary>Shows the frame what has come in since the last one.</summary>
    internal virtual void BeginFrame()
    {
        foreach (var button in buttons) button.BeginFrame();
    }

    internal virtual void LetGo()
    {
        foreach (var button in buttons) button.Set(false);
    }
}
