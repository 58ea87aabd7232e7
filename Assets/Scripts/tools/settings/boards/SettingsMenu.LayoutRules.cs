namespace Tarnwel;

/// <summary>The rules by which a world is laid out, and what a developer thinks of each.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>The layout's page shows the rules, not its numbers.</summary>
    [Unbuilt] public static bool LayoutRulesShown { get => false; set { } }

    [Unbuilt] float LayoutRulesBoard(UiObject parent, float y) => y;
}
