namespace Tarnwel;

// What the sound designer puts in place of the shipped clips and tables while the game runs.
public sealed partial class Sfx
{
    [Lasting(Because.TOOL)] static readonly Dictionary<string, List<AudioClip>> tryOn = [];
    [Lasting(Because.TOOL)] static readonly HashSet<string> tryTurns = [];
    [Lasting(Because.TOOL)] static readonly Dictionary<string, float> tryReach = [], tryPulse = [];

    /// <summary>Another clip for a sound; none makes it silent.</summary>
    public static void TryOn(string id, AudioClip clip) => TryOn(id, clip.Lives() ? [clip] : [], turns: false);

    /// <param name="turns">One at a time instead of all together.</param>
    public static void TryOn(string id, IReadOnlyList<AudioClip> clips, bool turns)
    {
        tryOn[id] = [.. clips];
        if (turns) tryTurns.Add(id);
        else tryTurns.Remove(id);
    }

    public static void TryOff(string id)
    {
        tryOn.Remove(id);
        tryTurns.Remove(id);
    }

    /// <summary>How far it is heard, as a factor; 0 takes the trial back.</summary>
    public static void TryReach(string id, float k)
    {
        if (k > 0) tryReach[id] = k;
        else tryReach.Remove(id);
    }

    /// <summary>How often it repeats per second; below 0 takes the trial back.</summary>
    public static void TryPulse(string id, float rate)
    {
        if (rate >= 0) tryPulse[id] = rate;
        else tryPulse.Remove(id);
    }
}
