namespace Tarnwel;

/// <summary>Runs an action on a double click with any one button, and not on quick clicks that follow it.</summary>
public sealed class DoubleTap : Component, IClick
{
    public Action twice;

    public void OnClick(PointerEvent e)
    {
        if (e.Clicks == 2) twice?.Invoke();
    }
}
