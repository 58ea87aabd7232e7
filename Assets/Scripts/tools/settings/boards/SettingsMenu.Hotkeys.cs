namespace Tarnwel;

/// <summary>A keyboard that shows what the service keys do.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] float HotkeyBoard(UiObject parent, Type section, object values, float y) => y;
}
