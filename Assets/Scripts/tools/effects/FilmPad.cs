namespace Tarnwel;

/// <summary>Lets a picture be dragged, and zoomed by the wheel.</summary>
public sealed class FilmPad : Component, IDrag, IScroll
{
    /// <summary>Called when the pointer has dragged by some screen pixels.</summary>
    public Action<Vector2> Drag;

    /// <summary>Called when the wheel turns; true for up.</summary>
    public Action<bool> Wheel;

    public void OnDrag(PointerEvent e) => Drag?.Invoke(e.Delta);

    public void OnScroll(PointerEvent e)
    {
        if (e.Wheel.Y != 0) Wheel?.Invoke(e.Wheel.Y > 0);
    }
}
