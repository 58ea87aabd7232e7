namespace Tarnwel;

/// <summary>The developers' row of buttons at the top of the screen.</summary>
public sealed partial class CheatBar : Component
{
    [Unbuilt] public static bool Shown => false;

    /// <summary>How far the bar, and its buttons alone, reach down; other panels begin below.</summary>
    [Unbuilt] public static float Bottom => 0;
    [Unbuilt] public static float ButtonsBottom => 0;

    [Unbuilt] public void Init() { }

    /// <summary>Between a window and the whole display, both of the display's own size.</summary>
    public static void ToggleFullscreen()
    {
        var display = Display.Native;
        bool full = ScreenSetup.Full;
        Display.Resize(display.Width, display.Height, full ? WindowMode.Window : WindowMode.Borderless);
        if (full) ScreenSetup.MaximizeSoon();
    }

    /// <summary>A caption to the right of a button.</summary>
    [Unbuilt] public static Label ItemLabel(UiObject button, string text) => null;
}
