using System.Reflection;

namespace Tarnwel;

/// <summary>The list of pages at the left.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Its entries: the three designers, then the sections.</summary>
    readonly List<UiObject> items = [];

    /// <summary>A value on the section's page isn't the built-in one.</summary>
    [Unbuilt] bool SectionChanged(FieldInfo section) => false;

    /// <summary>Shows on an entry whether its page has values that nobody has looked at.</summary>
    [Unbuilt] void NewSectionMark(UiObject item, FieldInfo section) { }
}
