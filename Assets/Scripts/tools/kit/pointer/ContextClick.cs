namespace Tarnwel;

/// <summary>Runs an action on a right click, usually one that opens a menu.</summary>
public sealed class ContextClick : Component, IPointerDown, IClick
{
    /// <summary>Called with the pointer's place on the screen.</summary>
    public Action<Vector2> act;

    /// <summary>Whether the left button was held when the right one went down. Such a click does nothing.</summary>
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
