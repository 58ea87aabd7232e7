namespace Tarnwel.Engine;

public sealed class Button : Selectable, IClick
{
    /// <summary>Raised by a left click or a finger's tap on this button while it is usable, and by Click.</summary>
    public event Action? Clicked;

    /// <summary>Does what a click would do, even while the button isn't usable.</summary>
    public void Click() => Clicked?.Invoke();

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && Usable) Click();
    }
}
