namespace Tarnwel;

/// <summary>Runs an action when a press of the left button ends that another component here has taken, such as a slider.</summary>
public sealed class PointerUpAction : Component, IPointerUp
{
    public Action act;

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) act?.Invoke();
    }
}
