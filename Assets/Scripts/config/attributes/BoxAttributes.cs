namespace Tarnwel;

/// <summary>Marks a section that has its own values for every kind of walker.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WalkerSectionAttribute : Attribute;

/// <summary>
/// Gives a box some lines of explanation, which its tab shows. A box holds a section's values for one biome or kind of walker.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AboutAttribute(params string[] lines) : Attribute
{
    public string[] Lines { get; } = lines;
}

/// <summary>Names the rows that a box's tab shows. Without this mark it shows all.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RowsAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;
}
