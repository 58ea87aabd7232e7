namespace Tarnwel;

/// <summary>Closes a popup when the pointer is pressed outside it. What lies there gets the press too.</summary>
public sealed class ClickAway : Component
{
    /// <summary>Seconds after opening in which no press closes the popup, since it may be the one that opened it.</summary>
    const float GUARD = 0.1f;

    Action close;
    UiObject[] safe = [];

    /// <summary>When the popup opened, on the clock of Time.RealNow.</summary>
    double since;

    /// <summary>Sets what closes the popup, and boxes on which a press doesn't close it.</summary>
    public void Init(Action onClose, params UiObject[] keep) => (close, safe) = (onClose, keep);

    public void Close() => close?.Invoke();

    protected override void OnShow() => since = Time.RealNow;

    protected override void OnFrame()
    {
        if (Time.RealNow - since < GUARD || Mouse.Current is not { } mouse || !mouse.Left.Down && !mouse.Right.Down) return;
        if (Holds((UiObject)Object, mouse.Position)) return;
        foreach (var box in safe)
            if (Holds(box, mouse.Position)) return;
        close?.Invoke();
    }

    static bool Holds(UiObject box, Vector2 at) => box.Lives() && box.ActiveInTree && box.Contains(at);
}
