namespace Tarnwel.Engine;

public sealed class Button : Selectable, IClick
{
    /// <summary>Raised when the left mouse button was pressed and released on this one.</summary>
    public event Action? Clicked;
    public void Click() => Clicked?.Invoke();

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && Usable) Click();
    }
}
