namespace Tarnwel;

/// <summary>
/// Marks a static that belongs to one party: a game from its first morning to its end, for one player or two. All other statics
/// that can change have a <see cref="LastingAttribute"/>. The static is put back to its first value whenever a new world wakes,
/// also one that is loaded: the mark saves nothing. A collection is emptied instead, and a read-only array filled with default
/// values, so declare them empty. An array that was null at first is cleared too, and doesn't become null again.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartyAttribute : Attribute;
