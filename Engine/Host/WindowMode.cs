namespace Tarnwel.Engine;

public enum WindowMode
{
    Window,
    Maximized,
    /// <summary>Fills the display without changing its mode.</summary>
    Borderless,
    /// <summary>Has the display for itself, in a mode of its choice.</summary>
    Exclusive,
}
