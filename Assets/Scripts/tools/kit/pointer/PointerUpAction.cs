namespace Tarnwel;

/// <summary>Runs an action when the left button, pressed on this object, is let go, wherever the pointer is by then.</summary>
public sealed class PointerUpAction : Component, IPointerUp
{
    public Action act;

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) act?.Invoke();
    }
}
