/*
 * Holds a slider's range, value and moving parts; assigning Value notifies nobody, since Changed
 * is raised only by Tell.
 */
namespace Tarnwel.Engine;

public sealed class Slider : Selectable
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool Whole { get; set; }
    public float Value { get; set; }
    public void SetSilently(float value) { }
    public event Action<float>? Changed;

    /// <summary>Their anchors follow the value.</summary>
    public UiObject? Fill { get; set; }
    public UiObject? Handle { get; set; }

    /// <summary>
    /// Sends the Value held at this moment, so assign it first.
    /// </summary>
    internal void Tell() => Changed?.Invoke(Value);
}
