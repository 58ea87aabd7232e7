namespace Tarnwel;

/// <summary>The pause and main menu.</summary>
public sealed partial class ReleaseMenu : Component
{
    public static readonly Color
        MenuWhite = new Color(236 / 255f, 242 / 255f, 248 / 255f, 1),
        MenuAccent = new Color(89 / 255f, 242 / 255f, 1, 1),
        MenuRed = new Color(240 / 255f, 96 / 255f, 96 / 255f, 1);

    /// <summary>The next world starts with the menu open.</summary>
    [Lasting("передаётся в следующий мир")] public static bool MainNext;

    [Unbuilt] public static bool IsOpen => false;

    /// <summary>The seat that opened it; -1 while it is closed.</summary>
    [Unbuilt] public static int Owner => -1;

    /// <summary>The colour of what isn't chosen.</summary>
    [Unbuilt] public static Color Unselected => default;

    [Unbuilt] public static void Create(SceneObject parent) { }

    /// <summary>Not in the frame in which it was closed.</summary>
    /// <param name="by">The seat, or -1.</param>
    [Unbuilt] public static void OpenIfClosed(int by) { }
    [Unbuilt] public static void CloseNow() { }

    /// <summary>The player wants the settings window, asked once.</summary>
    [Unbuilt] public static bool TakeConfigWish() => false;

    [Unbuilt] public static Sprite MenuPlate(int w, int h) => null;
    [Unbuilt] public static Sprite DifficultyBack(bool chosen) => null;
}
