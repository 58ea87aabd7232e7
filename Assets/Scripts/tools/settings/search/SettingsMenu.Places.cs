using System.Reflection;

namespace Tarnwel;

/// <summary>Where a value's row is to be found.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>A page, and the group on it.</summary>
    readonly record struct RowPlace(int Section, string Group);

    [Unbuilt] List<RowPlace> PlacesOf(FieldInfo f) => [];

    /// <summary>Opens a page at a value's row.</summary>
    [Unbuilt] void JumpToRow(int section, FieldInfo f) { }
}
