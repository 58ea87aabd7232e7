namespace Tarnwel;

/// <summary>
/// Tells its owner when the mouse wheel turns over a field or list of a tool, 1 for up and −1 for down, and keeps the page around
/// from scrolling.
/// </summary>
public sealed class PaletteWheel : Component, IScroll
{
    public Action<int> Turned;

    public void OnScroll(PointerEvent e)
    {
        if (Math.Abs(e.Wheel.Y) > 0.001f) Turned?.Invoke(Math.Sign(e.Wheel.Y));
    }
}
