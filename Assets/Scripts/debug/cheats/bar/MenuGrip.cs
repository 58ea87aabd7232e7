namespace Tarnwel;

/// <summary>
/// Tells when the left mouse button is pressed on the button that opens a menu, and over what it is released: null over nothing.
/// So an entry can be chosen with one press, held and dragged.
/// </summary>
public sealed class MenuGrip : Component, IPointerDown, IPointerUp
{
    Action down;
    Action<SceneObject> up;

    public void Init(Action onDown, Action<SceneObject> onUp) => (down, up) = (onDown, onUp);

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) down();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) up(e.Over);
    }
}
