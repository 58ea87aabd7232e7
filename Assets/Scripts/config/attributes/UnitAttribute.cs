namespace Tarnwel;

/// <summary>The row belongs to one creature, named by its title: the page of creatures shows it in that creature's block.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UnitAttribute(string creature) : Attribute
{
    public string Creature { get; } = creature;
}
