namespace Tarnwel;

/// <summary>
/// Shows the row a second time on another section's page: at the end of the group with this title, which is added if the page
/// has none.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class MirrorAttribute(string section, string group) : Attribute
{
    public string Section { get; } = section;
    public string Group { get; } = group;
}

/// <summary>Shows a short note to the right of the row's title: the text that this method of the section returns.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TitleNoteAttribute(string method) : Attribute
{
    public string Method { get; } = method;
}

/// <summary>Marks a switch that greys out the rows after it while it is off. It must be a float, and is on from 0.5.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MasterAttribute(bool group = false) : Attribute
{
    /// <summary>True if only the rows up to the next group depend on the switch, not all to the end of the section.</summary>
    public bool Group { get; } = group;
}

/// <summary>The row has two arrow buttons in place of a slider.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StepperAttribute : Attribute;

/// <summary>The row is shown only on the tabs of these biomes.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OnlyInAttribute(params string[] biomes) : Attribute
{
    public string[] Biomes { get; } = biomes;
}
