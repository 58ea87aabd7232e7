namespace Tarnwel;

/// <summary>
/// Drags an entry of the settings window's list while the list is being arranged; else the list scrolls as usual.
/// </summary>
public sealed class OrderGrip : Component, IBeginDrag, IDrag, IEndDrag
{
    SettingsMenu menu;

    /// <summary>Number of the entry, which it keeps wherever it is moved.</summary>
    int entry;
    bool moving;

    public void Init(SettingsMenu owner, int number) => (menu, entry) = (owner, number);

    public void OnBeginDrag(PointerEvent e)
    {
        moving = menu.Arranging && e.Button == PointerButton.Left;
        if (moving) menu.BeginItemDrag(entry, e);
        else UiEvents.Send<IBeginDrag>(Object.Parent, e, static (list, e) => list.OnBeginDrag(e));
    }

    public void OnDrag(PointerEvent e)
    {
        if (moving) menu.ItemDrag(entry, e);
        else UiEvents.Send<IDrag>(Object.Parent, e, static (list, e) => list.OnDrag(e));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (moving) menu.EndItemDrag(entry);
        else UiEvents.Send<IEndDrag>(Object.Parent, e, static (list, e) => list.OnEndDrag(e));
        moving = false;
    }
}
