using System.Reflection;

namespace Tarnwel;

/// <summary>Folded groups hide their rows, in later runs too.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The folded heading under which a value lies that has no row.</summary>
    readonly Dictionary<FieldInfo, UiObject> foldHidden = [];

    /// <summary>The headings of the first level.</summary>
    readonly HashSet<UiObject> foldTop = [];

    [Unbuilt] bool IsFolded(string top, string sub = null) => false;

    /// <summary>A heading for a board; tells whether it is shut, and answers the y below it.</summary>
    [Unbuilt]
    float FoldRow(UiObject parent, string title, float y, out bool shut)
    {
        shut = false;
        return y;
    }

    /// <summary>Unfolds what hides a value on a page.</summary>
    [Unbuilt] void FoldReveal(int section, FieldInfo f) { }
}
