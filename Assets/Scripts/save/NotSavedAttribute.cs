namespace Tarnwel;

/// <summary>Says why a component has no record of its own in a save. World.AuditSave demands it of each unsaved entity.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotSavedAttribute(string why) : Attribute
{
    public string Why { get; } = why;
}
