namespace Tarnwel;

/// <summary>Splits a section's page into tabs; <see cref="TabAttribute"/> says where each begins.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SectionTabsAttribute(params string[] titles) : Attribute
{
    public string[] Titles { get; } = titles;
}
