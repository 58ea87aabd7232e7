using System.Reflection;

namespace Tarnwel;

/// <summary>The small living pictures on the page of the hints.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>How far the lines under rows stop short of the right edge, to leave room for the pictures.</summary>
    float hintCut;

    [Unbuilt] void HintSection(UiObject parent, bool on) { }
    [Unbuilt] void HintIcons(UiObject parent, FieldInfo f, float y) { }

    /// <summary>The y below a group's rows and pictures.</summary>
    [Unbuilt] float HintGroupEnd(float y) => y;
    [Unbuilt] void HintIconsPlace(UiObject parent) { }
}
