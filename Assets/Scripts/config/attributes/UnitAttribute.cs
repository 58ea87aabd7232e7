namespace Tarnwel;

/// <summary>
/// Marks a setting that belongs to one kind of creature, given by its title. The settings window shows it on that creature's card.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UnitAttribute(string creature) : Attribute
{
    public string Creature { get; } = creature;
}
