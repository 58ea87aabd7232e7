namespace Tarnwel.Engine;

public abstract class InputDevice
{
    private protected InputDevice(string name) => Name = name;

    public string Name { get; }
    public int Id { get; internal set; }
    public bool Connected { get; internal set; } = true;

    /// <summary>Driven by the program, not by a hand.</summary>
    public bool Virtual { get; internal set; }

    public abstract IReadOnlyList<ButtonControl> Buttons { get; }

    /// <summary>Makes it the current one of its kind.</summary>
    public void MakeCurrent() { }
}
