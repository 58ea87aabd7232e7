namespace Tarnwel;

/// <summary>Runs an action on a right click.</summary>
public sealed class RightClick : Component, IClick
{
    Action act;

    public void Init(Action click) => act = click;

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Right) act?.Invoke();
    }
}
