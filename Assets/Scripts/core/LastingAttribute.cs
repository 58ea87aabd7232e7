namespace Tarnwel;

/// <summary>A static that survives the end of a party, with the reason why.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LastingAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
