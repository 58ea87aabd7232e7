namespace Tarnwel;

/// <summary>
/// Marks a row that belongs to one creature, given by its title. The page of creatures shows it in that creature's block.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UnitAttribute(string creature) : Attribute
{
    public string Creature { get; } = creature;
}
