namespace Tarnwel;

/// <summary>
/// Marks a static that keeps its value when a party ends and a new world begins. It gives the reason, mostly one of
/// <see cref="Because"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LastingAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
