namespace Tarnwel;

/// <summary>Runs an action on a double click by any button, and flashes. No control of the game has it at present.</summary>
public sealed class DoubleClick : Component, IClick
{
    /// <summary>Maximum seconds between the two clicks.</summary>
    const float WINDOW = 0.35f;

    /// <summary>Seconds that the flash lasts, and the share by which the control grows in it.</summary>
    const float POP_TIME = 0.28f, POP_SIZE = 0.3f;

    Action action;

    /// <summary>Real time of a first click; negative infinity if the next click is a first one.</summary>
    double last = double.NegativeInfinity;
    Image plate;
    Color baseColor;

    /// <summary>How much of the flash is left, from 1 to 0.</summary>
    float pop;

    public void Init(Action onDouble) => (action, plate) = (onDouble, Object.Get<Image>());

    public void OnClick(PointerEvent e)
    {
        if (Time.RealNow - last >= WINDOW)
        {
            last = Time.RealNow;
            return;
        }
        last = double.NegativeInfinity;
        action?.Invoke();
        Flash();
    }

    void Flash()
    {
        if (pop <= 0 && plate.Lives()) baseColor = plate.Color;
        pop = 1;
    }

    protected override void OnFrame()
    {
        if (pop <= 0) return;
        pop = Math.Max(0, pop - Time.RealDelta / POP_TIME);
        Object.Scale = new(1 + POP_SIZE * pop * pop);
        if (plate.Lives()) plate.Color = Color.Lerp(baseColor, SettingsMenu.ACCENT, pop * pop);
    }
}
