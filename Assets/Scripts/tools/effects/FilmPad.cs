namespace Tarnwel;

/// <summary>A picture that is dragged and zoomed.</summary>
public sealed class FilmPad : Component, IDrag, IScroll
{
    /// <summary>Called when the pointer has dragged by some screen pixels.</summary>
    public Action<Vector2> Drag;

    /// <summary>True for up.</summary>
    public Action<bool> Wheel;

    public void OnDrag(PointerEvent e) => Drag?.Invoke(e.Delta);

    public void OnScroll(PointerEvent e)
    {
        if (e.Wheel.Y != 0) Wheel?.Invoke(e.Wheel.Y > 0);
    }
}
