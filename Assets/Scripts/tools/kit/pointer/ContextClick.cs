namespace Tarnwel;

/// <summary>A right click that opens a menu.</summary>
public sealed class ContextClick : Component, IPointerDown, IClick
{
    /// <summary>Called with the pointer's place on the screen and the camera that shows it.</summary>
    public Action<Vector2, Camera> act;

    /// <summary>Whether the left button was held as well, which doesn't open a menu.</summary>
    bool chord;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Right) chord = GameInput.UiLeftHeld();
    }

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Right && !chord) act?.Invoke(e.Position, e.Camera);
    }
}
