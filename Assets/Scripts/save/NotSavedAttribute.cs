namespace Tarnwel;

/// <summary>Nothing of this type goes into a save, for this reason.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotSavedAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
