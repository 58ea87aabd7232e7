namespace Tarnwel;

/// <summary>A right click that opens a menu.</summary>
public sealed class ContextClick : Component, IPointerDown, IClick
{
    /// <summary>Called with the pointer's place on the screen.</summary>
    public Action<Vector2> act;

    /// <summary>Whether the left button was held as well, which doesn't open a menu.</summary>
    bool chord;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Right) chord = GameInput.UiLeftHeld();
    }

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Right && !chord) act?.Invoke(e.Position);
    }
}
