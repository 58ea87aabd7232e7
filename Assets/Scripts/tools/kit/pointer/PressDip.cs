/*
 * A press by any button shrinks and lowers the icon; release or the pointer leaving restores it.
 */
namespace Tarnwel;

/// <summary>Lets an icon sink a little while it is pressed.</summary>
public sealed class PressDip : Component, IPointerDown, IPointerUp, IHover
{
    const float PRESSED_SIZE = 0.86f;

    UiObject icon;

    public void Init(UiObject target) => icon = target;

    public void OnPointerDown(PointerEvent e) => Show(PRESSED_SIZE, y: -1);
    public void OnPointerUp(PointerEvent e) => Show(1, 0);
    public void OnEnter(PointerEvent e) { }
    public void OnExit(PointerEvent e) => Show(1, 0);

    void Show(float size, float y)
    {
        // Both values are set outright, so an icon resting at another scale or place would lose
        // it.
        if (icon.Lives()) (icon.Scale, icon.Place) = (new(size), new(0, y));
    }
}
