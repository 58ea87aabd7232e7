namespace Tarnwel;

/// <summary>Paints a button by the state of its switches, and again when one of them is flipped elsewhere.</summary>
public sealed class CheatWatch : Component
{
    Func<bool> on, deep;
    Action<bool, bool> paint;

    /// <summary>The state that the button shows.</summary>
    (bool On, bool Deep) shown;

    /// <param name="isDeep">Whether the button's second switch is on, which a double click flips; null if it has none.</param>
    /// <param name="onPaint">Paints the button; gets what isOn and isDeep return.</param>
    public void Init(Func<bool> isOn, Func<bool> isDeep, Action<bool, bool> onPaint)
    {
        (on, deep, paint) = (isOn, isDeep, onPaint);
        Repaint();
    }

    public void Repaint()
    {
        shown = Now();
        paint(shown.On, shown.Deep);
    }

    (bool On, bool Deep) Now() => (on(), deep?.Invoke() ?? false);

    protected override void OnFrame()
    {
        if (Now() != shown) Repaint();
    }
}
