namespace Tarnwel;

/// <summary>The developers' panel from which the game restarts with other launch keys.</summary>
[NotSaved("окно инструмента: строится при открытии из файла рядом с плеером")]
public sealed partial class LauncherMenu : Component
{
    [Unbuilt] public static bool IsOpen => false;

    /// <summary>Open, or closed in this very frame.</summary>
    [Unbuilt] public static bool Busy => false;
    [Unbuilt] public static void Keys() { }
    [Unbuilt] public static void Toggle() { }
}
