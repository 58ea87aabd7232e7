namespace Tarnwel;

/// <summary>
/// Marks a kind of thing that has no record of its own in a save, with the reason why: it is made anew, or saved by its owner.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotSavedAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
