/*
 * Runs Reset on each left click whose count is two or more.
 */
namespace Tarnwel;

public sealed class DoubleClickReset : Component, IClick
{
    public Action Reset;

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && e.Clicks >= 2) Reset?.Invoke();
    }
}
