namespace Tarnwel;

/// <summary>
/// Plays the game's sounds by their ids. Sounds with a place are heard by distance; a height that isn't a number is the
/// ground's, or the platform's in orbit.
/// </summary>
public sealed partial class Sfx : Component
{
    public static Sfx I;

    /// <summary>The player has only just started, and things that move into place at boot make no noise.</summary>
    [Unbuilt] public static bool Quiet => true;

    [Unbuilt] public static void Create(SceneObject parent) { }

    [Unbuilt] public static void At(string id, float x, float y = float.NaN) { }

    /// <summary>The owner can cut it.</summary>
    [Unbuilt] public static void From(object owner, string id, float x, float y = float.NaN) { }
    [Unbuilt] public static void Cut(object owner, string id) { }

    /// <summary>Quick repeats climb in pitch.</summary>
    [Unbuilt] public static void Step(string id, float x, float y = float.NaN) { }

    /// <summary>From the sky, heard everywhere.</summary>
    [Unbuilt] public static void Sky(string id) { }

    /// <summary>For the interface: no place, and heard while the game stands still.</summary>
    [Unbuilt] public static void Ui(string id) { }
    [Unbuilt] public static void UiFrom(object owner, string id) { }

    /// <summary>Keeps a loop going for this frame; it fades out when the calls stop.</summary>
    [Unbuilt] public static void Hold(object owner, string id, float x, float gain = 1, float pitch = 1, float y = float.NaN) { }

    /// <summary>Keeps a sound repeating for this frame, at its own rate times the pace.</summary>
    /// <param name="sure">Begins at once.</param>
    [Unbuilt]
    public static void Pulse(object owner, string id, float x, float pace = 1, float gain = 1, float y = float.NaN,
        bool sure = false, float pitch = 1) { }
    [Unbuilt] public static bool IsPulse(string id) => false;

    /// <summary>Seconds of the longest clip.</summary>
    [Unbuilt] public static float Length(string id) => 0;

    /// <summary>How loud a sound in orbit at this place would be now.</summary>
    [Unbuilt] public static float HeardAt(float x, float y) => 0;
}
