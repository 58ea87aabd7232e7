namespace Tarnwel;

/// <summary>
/// Puts a static back to its first value whenever a new world wakes, so that nothing of one party (a game from its first
/// morning to its end) is left over in the next. All other statics that can change have a <see cref="LastingAttribute"/>.
/// The mark saves nothing: a loaded party begins with these first values, too. A collection is emptied instead, and a read-only
/// array filled with default values, so declare them empty. An array that was null at first is cleared too, and doesn't become
/// null again.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartyAttribute : Attribute;
