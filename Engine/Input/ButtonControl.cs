namespace Tarnwel.Engine;

/// <summary>Anything that is pressed and let go.</summary>
public sealed class ButtonControl(string name, InputDevice device)
{
    /// <summary>As shown to the player.</summary>
    public string Name { get; } = name;
    public InputDevice Device { get; } = device;
    public bool Held { get; internal set; }

    /// <summary>Went down in this frame.</summary>
    public bool Down { get; internal set; }

    /// <summary>Was let go in this frame.</summary>
    public bool Up { get; internal set; }

    /// <summary>0 to 1; triggers give values in between.</summary>
    public float Value { get; internal set; }
}
