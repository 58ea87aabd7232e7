namespace Tarnwel;

/// <summary>The developers' row of buttons at the top of the screen.</summary>
public sealed partial class CheatBar : Component
{
    [Unbuilt] public static bool Shown => false;

    /// <summary>How far the bar, and its buttons alone, reach down; other panels begin below.</summary>
    [Unbuilt] public static float Bottom => 0;
    [Unbuilt] public static float ButtonsBottom => 0;

    [Unbuilt] public void Init() { }

    [Unbuilt] public static void ToggleFullscreen() { }

    /// <summary>A caption to the right of a button.</summary>
    [Unbuilt] public static Label ItemLabel(UiObject button, string text) => null;
}
