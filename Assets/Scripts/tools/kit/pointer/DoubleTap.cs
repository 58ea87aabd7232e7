namespace Tarnwel;

/// <summary>Runs an action on the second of several quick clicks by any button, and on no other.</summary>
public sealed class DoubleTap : Component, IClick
{
    public Action twice;

    public void OnClick(PointerEvent e)
    {
        if (e.Clicks == 2) twice?.Invoke();
    }
}
