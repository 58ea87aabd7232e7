namespace Tarnwel.Engine;

public enum TouchPhase { Began, Moved, Ended }

/// <summary>One of ten fingers.</summary>
public sealed class Touch
{
    public int Finger { get; internal set; }
    public bool Held { get; internal set; }
    public bool Down { get; internal set; }
    public bool Up { get; internal set; }
    public Vector2 Position { get; internal set; }
}

public sealed class Touchscreen : InputDevice
{
    internal Touchscreen(string name) : base(name) { }

    public static Touchscreen? Current => null;
    public IReadOnlyList<Touch> Touches { get; } = [.. Enumerable.Range(0, 10).Select(_ => new Touch())];
    public Touch Primary => Touches[0];
    public override IReadOnlyList<ButtonControl> Buttons => [];

    public void Queue(int finger, TouchPhase phase, Vector2 position) { }
}
