namespace Tarnwel;

/// <summary>
/// A static that belongs to one party: it returns to its first value whenever a new world wakes. A collection is emptied instead,
/// and a read-only array filled with default values, so declare them empty. An array that was null at first is cleared
/// too, and doesn't become null again.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartyAttribute : Attribute;
