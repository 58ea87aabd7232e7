using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Pages go by number: the sections in the configuration's order, then the designers of units, sounds and effects.
/// Their ids outlive changes of the order.
/// </summary>
public sealed partial class SettingsMenu
{
    static readonly string[] STAND_IDS = ["#forge", "#sounds", "#fx", "#raids"];

    /// <summary>The sections that have a page of their own.</summary>
    readonly (FieldInfo Field, SectionAttribute Mark)[] sections =
        [.. AllSections.Where(s => string.IsNullOrEmpty(s.Mark.Inside))];

    /// <summary>The page that is shown, or is about to be.</summary>
    int sectionIndex;

    /// <summary>The page whose rows stand in the list; −1 for none.</summary>
    int builtSection = -1;

    /// <summary>All sections in the configuration's order, those shown on another's page too.</summary>
    public static (FieldInfo Field, SectionAttribute Mark)[] AllSections =>
        ConfigFields.Marked<SectionAttribute>(typeof(GameConfig));

    public bool OnForge => sectionIndex == sections.Length;
    public bool OnSounds => sectionIndex == sections.Length + 1;
    public bool OnEffects => sectionIndex == sections.Length + 2;

    /// <summary>−1 for an id of no page.</summary>
    [Unbuilt] int PageOf(string id) => -1;
    [Unbuilt] int PageOfSection(FieldInfo section) => -1;
    [Unbuilt] string PageId(int page) => "";

    /// <summary>The page comes back in the next run.</summary>
    [Unbuilt] void Remember() { }
}
