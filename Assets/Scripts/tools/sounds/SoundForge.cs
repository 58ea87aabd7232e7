namespace Tarnwel;

/// <summary>
/// The page where sounds are heard, trimmed, mixed and marked. Without the settings window it still runs by itself, and
/// applies to the game what was decided there.
/// </summary>
public sealed partial class SoundForge
{
    /// <summary>Batch runs go without it unless this is set.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool TryInBatch;

    /// <summary>The sound player has been made: gives it the saved decisions.</summary>
    [Unbuilt] public static void Prepare(SceneObject host) { }

    /// <summary>Each frame, from the sound player.</summary>
    [Unbuilt] public static void Headless() { }

    /// <summary>The game quits: writes what is still unsaved, and waits for it.</summary>
    [Unbuilt] public static void FlushSave() { }
}
