namespace Tarnwel;

// Keys of the developers' tools, and a few that players have too.
public static partial class GameInput
{
    public static bool ShiftHeld => Keys is { } keys && (keys[Key.LeftShift].Held || keys[Key.RightShift].Held);

    /// <summary>The autoplay bot may be switched on by its key.</summary>
    [Unbuilt] public static bool BotKeyOn => false;

    [Unbuilt] public static bool PausePressed() => false;
    [Unbuilt] public static bool FullscreenPressed() => false;
    [Unbuilt] public static bool StatsPressed() => false;
    [Unbuilt] public static bool IntroSkipPressed() => false;

    /// <summary>Held for a second, once for each press.</summary>
    [Unbuilt] public static bool StartHeldLong() => false;
    [Unbuilt] public static bool SelectHeldLong() => false;

    /// <summary>Switches between the players' and the developers' game.</summary>
    [Unbuilt] public static bool ReleasePressed() => false;
    [Unbuilt] public static bool WheelClicked() => false;
    [Unbuilt] public static bool LauncherPressed() => false;
    [Unbuilt] public static bool JoinKeysPressed() => false;

    /// <summary>The pilot climbs out.</summary>
    [Unbuilt] public static bool ExitPressed() => false;
    [Unbuilt] public static bool KillHeroPressed() => false;

    /// <summary>A developer's run: −1 to the left, 1 to the right.</summary>
    [Unbuilt] public static int Sprint => 0;

    /// <summary>A speed of the game, or 0.</summary>
    [Unbuilt] public static float SpeedPressed() => 0;
    [Unbuilt] public static int ZoomStep() => 0;
    [Unbuilt] public static int ZoomNudge() => 0;

    [Unbuilt] public static bool PinPressed() => false;
    [Unbuilt] public static bool RulerPressed() => false;
    [Unbuilt] public static bool TapePressed() => false;
    [Unbuilt] public static bool KillPressed() => false;
    [Unbuilt] public static bool HpPressed() => false;
    [Unbuilt] public static bool IronPressed() => false;
    [Unbuilt] public static bool BoostPressed() => false;
    [Unbuilt] public static bool OxygenPressed() => false;
    [Unbuilt] public static bool FillPressed() => false;
    [Unbuilt] public static bool WallCamsPressed() => false;
    [Unbuilt] public static bool WallKeyHeld() => false;
    [Unbuilt] public static bool InspectPressed() => false;
    [Unbuilt] public static bool FrameCounterPressed() => false;

    /// <summary>Shows where secret places stop the walker.</summary>
    [Unbuilt] public static bool StopsPressed() => false;

    /// <summary>Shows the zones of background sounds.</summary>
    [Unbuilt] public static bool ZonesPressed() => false;
}
