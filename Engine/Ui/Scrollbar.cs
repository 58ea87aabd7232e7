namespace Tarnwel.Engine;

public sealed class Scrollbar : Selectable
{
    public UiObject? Handle { get; set; }

    /// <summary>0 at the bottom, 1 at the top.</summary>
    public float Value { get; set; } = 1;

    /// <summary>Of the thumb, as a share.</summary>
    public float Share { get; set; } = 1;
    public bool HidesWhenIdle { get; set; }
    public event Action<float>? Changed;
    internal void Tell() => Changed?.Invoke(Value);
}
