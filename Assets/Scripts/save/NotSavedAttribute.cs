namespace Tarnwel;

/// <summary>Marks a kind of thing that isn't saved, with the reason why.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotSavedAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
