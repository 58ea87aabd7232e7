namespace Tarnwel.Engine;

/// <summary>
/// How much the lists in a record's text may hold: a short text can name a million things, and a world be built of them for
/// minutes. A text that names more is refused like a damaged one. On a field it is that list's own measure, and what the list
/// holds doesn't count with the others.
/// </summary>
/// <param name="each">The longest list.</param>
/// <param name="together">All lists, also those within lists.</param>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class MostItemsAttribute(int each, int together = int.MaxValue) : Attribute
{
    public int Each { get; } = each;
    public int Together { get; } = together;
}
