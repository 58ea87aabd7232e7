namespace Tarnwel.Engine;

/// <summary>
/// On the class of a JSON text's outermost record, limits all lists in that text: a short text could name a million things, and
/// the game would build them for minutes. A text with more entries is refused like a damaged one. On a field, the limit is for
/// that list alone, whose entries then don't count toward the common limit.
/// </summary>
/// <param name="each">Most entries in one list.</param>
/// <param name="together">Most entries in all lists together, with those inside other lists.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class MostItemsAttribute(int each, int together = int.MaxValue) : Attribute
{
    public int Each { get; } = each;
    public int Together { get; } = together;
}
