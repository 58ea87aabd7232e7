namespace Tarnwel.Engine;

public enum WindowMode
{
    Window,
    Maximized,
    /// <summary>Fills the display without changing its resolution.</summary>
    Borderless,
    /// <summary>Has the display for itself, and can switch it to another resolution.</summary>
    Exclusive,
}
