namespace Tarnwel;

/// <summary>Repaints a button when its switch is flipped elsewhere.</summary>
public sealed class CheatWatch : Component
{
    Func<bool> on, deep;
    Action repaint;
    bool wasOn, wasDeep;

    /// <param name="isDeep">Whether the button's second switch is on, which a double click flips; null if it has none.</param>
    public void Init(Func<bool> isOn, Func<bool> isDeep, Action onChanged)
    {
        (on, deep, repaint) = (isOn, isDeep, onChanged);
        (wasOn, wasDeep) = Now();
    }

    (bool On, bool Deep) Now() => (on(), deep?.Invoke() ?? false);

    protected override void OnFrame()
    {
        var now = Now();
        if (now == (wasOn, wasDeep)) return;
        (wasOn, wasDeep) = now;
        repaint();
    }
}
