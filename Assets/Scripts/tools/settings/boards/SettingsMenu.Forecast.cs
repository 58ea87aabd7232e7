namespace Tarnwel;

/// <summary>The nights to come.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] float ForecastBoard(UiObject parent, float y) => y;

    /// <summary>Paints a strip of nights anew.</summary>
    [Unbuilt] void DrawStrip(UiObject row, NightStrip s) { }
}
