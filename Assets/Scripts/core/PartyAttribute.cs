namespace Tarnwel;

/// <summary>
/// A static that belongs to one party: it returns to its first value whenever a new world wakes. A collection is emptied instead,
/// and a read-only array cleared, so these must begin like that.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartyAttribute : Attribute;
