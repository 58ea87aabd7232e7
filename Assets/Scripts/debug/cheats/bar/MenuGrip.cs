namespace Tarnwel;

/// <summary>Tells when the left button is pressed on a thing, and over what it is released.</summary>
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
