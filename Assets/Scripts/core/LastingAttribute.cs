namespace Tarnwel;

/// <summary>
/// Lets a static keep its value when a party ends and a new world begins. The text says why it may, and is mostly one of
/// <see cref="Because"/>. What belongs to a single party has a <see cref="PartyAttribute"/> instead.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LastingAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
