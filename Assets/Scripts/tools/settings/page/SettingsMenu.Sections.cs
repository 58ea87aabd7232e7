using System.Reflection;

namespace Tarnwel;

/// <summary>Which section is shown where.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The sections shown on a section's page, below its own values.</summary>
    [Unbuilt] static (FieldInfo Field, SectionAttribute Mark)[] NestedIn(FieldInfo host) => [];

    /// <summary>A section and those on its page.</summary>
    [Unbuilt] static IEnumerable<(FieldInfo Field, SectionAttribute Mark)> Family(FieldInfo host) => [];

    /// <summary>The section on whose page this one is shown: often itself.</summary>
    [Unbuilt] static FieldInfo HostOf(FieldInfo section) => section;

    /// <summary>A nested section's heading; none for a section with a page of its own.</summary>
    [Unbuilt] static string NestTitle(FieldInfo section) => null;

    /// <summary>The headings that a nested section shows in place of its groups.</summary>
    [Unbuilt] static Dictionary<GroupAttribute, GroupAttribute> NestedGroups(Type rows) => [];

    /// <summary>The group a value stands in, by the name that mirrors and the search give it.</summary>
    [Unbuilt] static string GroupOf(FieldInfo f) => null;

    /// <summary>A group's path below a nested section's heading.</summary>
    [Unbuilt] static string Within(string nest, string group) => group;

    /// <summary>Some value of the section isn't the built-in one.</summary>
    [Unbuilt] bool PartChanged(FieldInfo section) => false;
}
