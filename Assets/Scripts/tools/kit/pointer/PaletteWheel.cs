namespace Tarnwel;

/// <summary>Turns the wheel into steps of 1 and −1, and keeps it from scrolling what is around.</summary>
public sealed class PaletteWheel : Component, IScroll
{
    public Action<int> Turned;

    public void OnScroll(PointerEvent e)
    {
        if (Math.Abs(e.Wheel.Y) > 0.001f) Turned?.Invoke(Math.Sign(e.Wheel.Y));
    }
}
