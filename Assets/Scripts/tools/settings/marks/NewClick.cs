namespace Tarnwel;

/// <summary>Runs an action on a click, with any button, on the dot that marks a new setting.</summary>
sealed class NewClick : Component, IClick
{
    Action click;

    public void Init(Action onClick) => click = onClick;

    public void OnClick(PointerEvent e) => click?.Invoke();
}
