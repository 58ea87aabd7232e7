namespace Tarnwel;

/// <summary>Runs an action when the left button is let go. A component beside it must take the press, as a slider does.</summary>
public sealed class PointerUpAction : Component, IPointerUp
{
    public Action act;

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) act?.Invoke();
    }
}
