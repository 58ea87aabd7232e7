namespace Tarnwel;

// What the sound designer puts in place of the shipped clips and tables while the game runs.
public sealed partial class Sfx
{
    /// <summary>The clips on trial for a sound, by its id; an empty list for silence.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, List<AudioClip>> tryOn = [];

    /// <summary>Ids of the sounds whose clips on trial play in turn.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<string> tryTurns = [];

    /// <summary>By a sound's id: the factor on its distance, and its strokes per second.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, float> tryReach = [], tryPulse = [];

    /// <summary>Tries another clip for a sound; null makes the sound silent.</summary>
    public static void TryOn(string id, AudioClip clip) => TryOn(id, clip.Lives() ? [clip] : [], turns: false);

    /// <summary>Tries other clips for a sound.</summary>
    /// <param name="turns">Whether they play one at a time instead of all together.</param>
    public static void TryOn(string id, IReadOnlyList<AudioClip> clips, bool turns)
    {
        tryOn[id] = [.. clips];
        if (turns) tryTurns.Add(id);
        else tryTurns.Remove(id);
    }

    /// <summary>Puts a sound's shipped clips back. Its reach and its pulse stay on trial.</summary>
    public static void TryOff(string id)
    {
        tryOn.Remove(id);
        tryTurns.Remove(id);
    }

    /// <summary>Tries a factor on the distance at which a sound is heard; 0 ends the trial.</summary>
    public static void TryReach(string id, float k)
    {
        if (k > 0) tryReach[id] = k;
        else tryReach.Remove(id);
    }

    /// <summary>Tries a rate for a sound that beats, in strokes per second; 0 is no beat, below 0 ends the trial.</summary>
    public static void TryPulse(string id, float rate)
    {
        if (rate >= 0) tryPulse[id] = rate;
        else tryPulse.Remove(id);
    }
}
