namespace Tarnwel;

// For the sound designer and the inspector: what a sound is made of, what sounds now, and trying other clips.
public partial class Sfx
{
    /// <summary>A sound that was heard; without a place its x is not a number.</summary>
    public record struct Heard(string Id, string Clip, float X);

    /// <summary>The last sounds, newest first.</summary>
    [Unbuilt] public static void History(List<Heard> into) => into.Clear();
    [Unbuilt] public static void Playing(List<Heard> into) => into.Clear();
    [Unbuilt] public static string Census() => "";

    /// <summary>Its name and where it is heard, in words.</summary>
    [Unbuilt] public static void Describe(string id, out string title, out string where) => title = where = "";

    [Unbuilt] public static bool IsMuted(string id) => false;
    [Unbuilt] public static void ToggleMute(string id) { }
    [Unbuilt] public static bool Previewing(string id) => false;
    [Unbuilt] public static bool PreviewPaused(string id) => false;
    [Unbuilt] public static void TogglePreview(string id) { }
    [Unbuilt] public static void StopPreview() { }

    /// <summary>Other clips for a sound; none make it silent.</summary>
    [Unbuilt] public static void TryOn(string id, AudioClip clip) { }

    /// <param name="turns">One at a time instead of all together.</param>
    [Unbuilt] public static void TryOn(string id, IReadOnlyList<AudioClip> clips, bool turns) { }
    [Unbuilt] public static void TryOff(string id) { }

    /// <summary>How far it is heard, as a factor; 0 takes the trial back.</summary>
    [Unbuilt] public static void TryReach(string id, float k) { }

    /// <summary>How often it repeats in a second; below 0 takes the trial back.</summary>
    [Unbuilt] public static void TryPulse(string id, float rate) { }
    [Unbuilt] public static float PulsePitch(string id) => 1;
    [Unbuilt] public static void SetWalk(string id, PitchWalkCfg cfg) { }
}
