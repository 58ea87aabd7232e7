using System.Reflection;

namespace Tarnwel;

/// <summary>The tabs above a long page, and which of them is open.</summary>
public sealed partial class SettingsMenu
{
    UiObject tabBar;

    /// <summary>Where the tabs of the creatures' page end.</summary>
    float tabsRight;

    /// <summary>The tab last opened on each section's page.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, string> sectionTab = [];

    /// <summary>The biome whose tab is open, on every page that has one; empty for none.</summary>
    [Unbuilt] public static string BiomeShown { get => ""; set { } }

    /// <summary>The same for kinds of walker.</summary>
    [Unbuilt] public static string WalkerShown { get => ""; set { } }

    /// <summary>The open biome tab of an ordinary section's values; none when another tab is open.</summary>
    [Unbuilt] static string BiomeTab(Type section) => null;

    /// <summary>The open one of a section's named tabs.</summary>
    [Unbuilt] static string OpenTab(FieldInfo section) => null;

    /// <summary>The key of the box whose values are shown; none for an ordinary section.</summary>
    [Unbuilt] static string SectionBiome(FieldInfo section) => null;
    [Unbuilt] static string SectionBiomeTitle(FieldInfo section) => null;

    /// <summary>The object that holds a section's values, or those of its open box.</summary>
    [Unbuilt] static object Shown(FieldInfo section, GameConfig cfg) => null;

    /// <summary>The value belongs on the open tab of a section with boxes.</summary>
    [Unbuilt] static bool OnSectionTab(FieldInfo section, FieldInfo f) => true;

    /// <summary>Opens the tab on which a value stands.</summary>
    [Unbuilt] static void ShowBiomeOf(FieldInfo f) { }

    /// <summary>The section whose boxes are of this type.</summary>
    [Unbuilt] static FieldInfo SetSectionOf(Type numbers) => null;
}
