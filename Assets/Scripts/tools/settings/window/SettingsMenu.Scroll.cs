namespace Tarnwel;

/// <summary>Every page is found again where it was left.</summary>
public sealed partial class SettingsMenu
{
    SmoothScroll scroll;

    /// <summary>The column that a page's rows stand in.</summary>
    UiObject scrollContent;

    /// <summary>The place last kept for the page.</summary>
    float keptAt = -1;

    [Unbuilt] void KeepScroll() { }
    [Unbuilt] void RestoreScroll() { }
}
