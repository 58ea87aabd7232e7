namespace Tarnwel;

/// <summary>The music player in the settings window.</summary>
public static partial class MusicBoard
{
    /// <summary>The page is opened afresh and shows what plays.</summary>
    [Unbuilt] public static void Entering() { }

    /// <summary>Builds it below y; answers the y below it.</summary>
    [Unbuilt] public static float Build(SettingsMenu window, UiObject parent, float y) => y;

    /// <summary>Where the playing track's row is, asked once.</summary>
    [Unbuilt]
    public static bool TakeJump(out float y)
    {
        y = float.NaN;
        return false;
    }
}
