using System.Reflection;

namespace Tarnwel;

/// <summary>Boards that stand among the rows of some pages.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] float AchievementBoard(UiObject parent, float y) => y;

    /// <summary>What to remember about the box that is shown; nest is the heading it stands under, if any.</summary>
    [Unbuilt] float AboutBoard(UiObject parent, FieldInfo sf, float y, string nest = null) => y;

    /// <summary>Blinking lamps in all their sizes.</summary>
    [Unbuilt] float BlinkSizes(UiObject parent, float y) => y;

    /// <summary>The player's commands and their keys.</summary>
    [Unbuilt] float CommandBoard(UiObject parent, float y) => y;
}
