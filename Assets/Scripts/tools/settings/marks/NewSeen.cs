namespace Tarnwel;

/// <summary>Lets the dot that marks a new setting fade when the pointer first comes to it, or to the setting if it has no dot.</summary>
sealed class NewSeen : Component, IHover
{
    Image dot;
    Action seen;
    bool entered;

    public void Init(Image d, Action onSeen) => (dot, seen) = (d, onSeen);

    public void OnEnter(PointerEvent e)
    {
        if (entered) return;
        entered = true;
        if (dot.Lives()) dot.Object.Need<NewFade>();
        seen?.Invoke();
    }

    public void OnExit(PointerEvent e) { }
}
