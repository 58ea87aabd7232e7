namespace Tarnwel;

/// <summary>Makes a field of <see cref="GameConfig"/> a section: a page of the settings editor.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SectionAttribute(string title, string hint, string icon = "") : Attribute
{
    public string Title { get; } = title;
    public string Hint { get; } = hint;

    /// <summary>The section's sign in the icon font; empty for none.</summary>
    public string Icon { get; } = icon;

    /// <summary>Field name of the section on whose page this one is shown; null for a page of its own.</summary>
    public string Inside { get; set; }
}
