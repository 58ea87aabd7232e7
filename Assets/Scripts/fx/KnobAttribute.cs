namespace Tarnwel;

/// <summary>A number or colour of an effect that the effect designer can change. A colour ignores min, max and step.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KnobAttribute(string title, float min, float max, float step, string hint = "") : Attribute
{
    public string Title { get; } = title;
    public float Min { get; } = min;
    public float Max { get; } = max;
    public float Step { get; } = step;

    /// <summary>The unit, or an explanation of a few words.</summary>
    public string Hint { get; } = hint;
}
