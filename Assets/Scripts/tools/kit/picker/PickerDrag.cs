namespace Tarnwel;

/// <summary>Lets an item be dragged out of a palette: a picture of it goes with the pointer.</summary>
public sealed class PickerDrag : Component, IBeginDrag, IDrag, IEndDrag
{
    const float ICON = 44, ICON_ALPHA = 0.85f;

    Action<UiObject, float> paint;
    Action<Vector2> drop;
    UiObject palette, ghost;

    /// <param name="painter">Paints the dragged picture; is given its box and size.</param>
    /// <param name="from">The palette; an item that is let go over it isn't dropped.</param>
    /// <param name="onDrop">Called with the point of the screen where the item is dropped.</param>
    public void Init(Action<UiObject, float> painter, UiObject from, Action<Vector2> onDrop) =>
        (paint, palette, drop) = (painter, from, onDrop);

    public void OnBeginDrag(PointerEvent e)
    {
        e.MayClick = false;
        ghost = new UiObject("dragGhost", SettingsMenu.RootOf((UiObject)Object)) { Size = new(ICON) };
        var group = ghost.Add<UiGroup>();
        (group.Alpha, group.CatchesPointer, group.Interactable) = (ICON_ALPHA, false, false);
        paint(ghost, ICON);
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (ghost.Lives()) ghost.Position = e.Position;
    }

    public void OnEndDrag(PointerEvent e)
    {
        ghost.Discard();
        if (!palette.Contains(e.Position)) drop(e.Position);
    }

    protected override void OnGone() => ghost.Discard();
}
