namespace Tarnwel;

/// <summary>Plays the music.</summary>
public sealed partial class Soundtrack : Component
{
    /// <summary>The player listens to the music while the game is paused.</summary>
    [Party] public static bool MenuListen;

    /// <summary>The settings window is open.</summary>
    [Party] public static bool MenuOpen;

    /// <summary>Plays softly, behind other sounds.</summary>
    [Party] public static bool Duck;

    /// <summary>The keys that switch the music set a preference like the menu does.</summary>
    protected override void OnFrame() => UserPrefs.Keep();

    [Unbuilt] public static void LeaveMenu() { }

    /// <summary>The music goes on into the next world, which adopts it.</summary>
    [Unbuilt] public static void KeepAcross() { }
    [Unbuilt] public static bool Adopt() => false;
}
