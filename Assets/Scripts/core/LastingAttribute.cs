namespace Tarnwel;

/// <summary>A static that survives the end of a party, with the reason why: mostly one of <see cref="Because"/>.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LastingAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
