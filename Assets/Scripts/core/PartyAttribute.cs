namespace Tarnwel;

/// <summary>A static that belongs to one party: it returns to its first value whenever a new world wakes.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartyAttribute : Attribute;
