namespace Tarnwel;

// Sounds that go on while one world goes and the next one comes.
public partial class Sfx
{
    [Unbuilt] public static List<AudioClip> Clips(string id) => [];

    /// <summary>Stops all that play this once, and tells where they were.</summary>
    [Unbuilt] public static List<(AudioClip clip, float time, float volume, float pitch)> OnceTake(string id) => [];

    /// <summary>Where a held loop is.</summary>
    [Unbuilt]
    public static bool LoopNow(object owner, string id, out float time, out float vol)
    {
        time = vol = 0;
        return false;
    }

    /// <summary>Puts a held loop there.</summary>
    [Unbuilt] public static bool LoopTake(object owner, string id, float time, float vol) => false;
}
