namespace Tarnwel;

/// <summary>Marks a kind of thing that has no record of its own in a save, and tells why.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotSavedAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
