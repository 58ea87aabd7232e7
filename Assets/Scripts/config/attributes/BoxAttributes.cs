namespace Tarnwel;

/// <summary>The section holds a box of values for every kind of walker.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WalkerSectionAttribute : Attribute;

/// <summary>What to remember about one box of a set, shown on its tab.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AboutAttribute(params string[] lines) : Attribute
{
    public string[] Lines { get; } = lines;
}

/// <summary>The only rows that a box's tab shows.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RowsAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;
}
