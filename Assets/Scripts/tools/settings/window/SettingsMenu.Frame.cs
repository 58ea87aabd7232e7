namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>How many times larger the window is than usual: on phones.</summary>
    [Unbuilt] public static float Bigger => 1;

    /// <summary>Shows a painted icon button in another icon or colour.</summary>
    [Unbuilt] public static void Redraw(Component button, Action<UiObject, Color> icon, Color col) { }

    /// <summary>Removes all that stands on a thing. It is empty at once.</summary>
    [Unbuilt] public static void Clear(UiObject t) { }
}
