namespace Tarnwel;

/// <summary>
/// Tells when the left button is pressed on a menu's head, and over what it is released: null over nothing. So an entry can be
/// chosen with one press, held and dragged.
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
