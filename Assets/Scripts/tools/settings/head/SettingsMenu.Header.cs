namespace Tarnwel;

/// <summary>The bar along the window's top.</summary>
public sealed partial class SettingsMenu
{
    Label headTitle, searchHint, searchClearInk;
    TextField searchBox;
    UiObject searchClear;

    [Unbuilt] void PaintAudio() { }
    [Unbuilt] void PaintCursor() { }
    [Unbuilt] void PaintTrace() { }

    [Unbuilt] public void ToggleMusic() { }
    [Unbuilt] public void ToggleFps() { }
    [Unbuilt] public void ToPauseMenu() { }
}
