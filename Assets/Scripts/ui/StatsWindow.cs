namespace Tarnwel;

/// <summary>The list of games played.</summary>
[NotSaved("окно статистики: строится из файла статистики")]
public sealed partial class StatsWindow : Component
{
    /// <summary>
    /// Constantly false, whatever Toggle is asked, since Toggle and Keys have empty bodies and
    /// change no state.
    /// </summary>
    [Unbuilt] public static bool IsOpen => false;
    [Unbuilt] public static void Keys() { }
    [Unbuilt] public static void Toggle() { }
}
