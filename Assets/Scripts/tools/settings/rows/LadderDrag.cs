namespace Tarnwel;

/// <summary>Steps a value while it is dragged: right and up raise it, left and down lower it.</summary>
public sealed class LadderDrag : Component, IBeginDrag, IDrag
{
    /// <summary>Canvas units for a step.</summary>
    const float STEP_UNITS = 12;

    /// <summary>Called with 1 or −1 for each step.</summary>
    Action<int> step;

    /// <summary>Canvas units that were dragged since the last step.</summary>
    float acc;

    public void Init(Action<int> onStep) => step = onStep;

    public void OnBeginDrag(PointerEvent e)
    {
        acc = 0;
        // As in WheelStep: what is being typed counts first.
        if (e.Button == PointerButton.Left && Object.Get<TextField>() is { Focused: true } field) field.Commit();
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left) return;
        float scale = Math.Max((Object as UiObject)?.Canvas?.ScaleFactor ?? 1, 0.01f);
        acc += (e.Delta.X + e.Delta.Y) / scale;
        for (; acc >= STEP_UNITS; acc -= STEP_UNITS) step?.Invoke(1);
        for (; acc <= -STEP_UNITS; acc += STEP_UNITS) step?.Invoke(-1);
    }
}
