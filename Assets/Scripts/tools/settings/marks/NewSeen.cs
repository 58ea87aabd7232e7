namespace Tarnwel;

/// <summary>Tells when the pointer first comes to its object, and lets the dot that marks a new setting fade then.</summary>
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
        if (dot.Lives()) dot.Object.GetOrAdd<NewFade>();
        seen?.Invoke();
    }

    public void OnExit(PointerEvent e) { }
}
