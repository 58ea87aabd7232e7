namespace Tarnwel;

/// <summary>
/// The launch keys of this run, like "--seed=5". A phone has no command line: keys for the next start are left in a file, from
/// which that start takes them.
/// </summary>
public static class LaunchKeys
{
    const string FILE = "next_run.txt";
    static readonly char[] BLANKS = [' ', '\n', '\r', '\t'];

    [Lasting(Because.LAUNCH_KEY)] static IReadOnlyList<string> all;

    /// <summary>The command line with which "all" was read.</summary>
    [Lasting(Because.LAUNCH_KEY)] static string[] typed;

    /// <summary>
    /// The command line as it counts in a host's world: this machine's keys, with the host's in place of those that change play.
    /// </summary>
    [Lasting(Because.LINK)] static string[] lent;

    static string NextRun => Path.Combine(Folders.Persistent, FILE);

    /// <summary>
    /// All launch keys: those of the command line, and on phones also those that the last run left for this one.
    /// </summary>
    public static IReadOnlyList<string> All
    {
        get
        {
            if (typed != App.Args) (typed, all) = (App.Args, Read(App.Args, App.Android));
            return all;
        }
    }

    public static bool Has(string key) => All.Contains(key);

    /// <summary>
    /// The command line by which this world goes. Both machines of a network game must do the same, so a guest's world follows the
    /// keys of its host wherever they change play.
    /// </summary>
    public static string[] OfWorld => lent != null && Lockstep.Visiting ? lent : App.Args;

    /// <summary>Returns the keys that a guest's machine needs; none outside network play.</summary>
    public static List<string> Capture() => Lockstep.On ? [.. OfWorld.Where(World.ChangesPlay)] : [];

    /// <summary>Takes over the keys of a host's party, for as long as the two play together.</summary>
    public static void Borrow(SaveData party) => lent =
    [
        .. App.Args.Where(static key => !World.ChangesPlay(key)),
        .. (party.world?.launchKeys ?? []).Where(static key => key != null && World.ChangesPlay(key)),
    ];

    /// <summary>
    /// Leaves a key, or several with blanks between them, for the next start on a phone. Those left before are forgotten.
    /// </summary>
    public static void Next(string key)
    {
        try { SafeFile.Write(NextRun, key); }
        catch (Exception error) { Log.Warn("Ключ следующего запуска не записан: " + error.Message); }
    }

    /// <summary>Returns the typed keys and, on a phone, those that were left for this start, which it deletes.</summary>
    public static IReadOnlyList<string> Read(string[] typed, bool phone)
    {
        if (!phone) return typed;
        try
        {
            if (!File.Exists(NextRun)) return typed;
            string[] left = File.ReadAllText(NextRun).Split(BLANKS, StringSplitOptions.RemoveEmptyEntries);
            File.Delete(NextRun);
            Log.Info("Ключи запуска с телефона: " + string.Join(' ', left));
            return [.. typed, .. left];
        }
        catch (Exception error)
        {
            Log.Warn("Ключи следующего запуска не прочитаны: " + error.Message);
            return typed;
        }
    }
}
