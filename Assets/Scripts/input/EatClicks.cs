namespace Tarnwel;

/// <summary>
/// Keeps clicks on a panel from the objects that it is a child of: an event rises only to the first that handles it.
/// </summary>
public sealed class EatClicks : Component, IPointerDown, IPointerUp, IClick
{
    [Lasting(Because.SCRATCH)] static readonly List<EatClicks> found = [];

    /// <summary>Whether a menu, a list or another panel with this component lies over a part of the screen, in pixels.</summary>
    public static bool Cover(Rect screen)
    {
        found.Clear();
        Scenes.AddAll(found, typeof(EatClicks));
        foreach (var panel in found)
            if (((UiObject)panel.Object).ScreenRect().Overlaps(screen)) return true;
        return false;
    }

    public void OnPointerDown(PointerEvent e) { }
    public void OnPointerUp(PointerEvent e) { }
    public void OnClick(PointerEvent e) { }
}
