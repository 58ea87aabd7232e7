using System.Globalization;

namespace Tarnwel;

// What the launch keys say about saving. A run with a developer's keys leaves the player's parties alone; a key may name
// another file for it to load and save.
public static partial class SaveGame
{
    const string PATH_KEY = "--save=", TIME_KEY = "--saveat=";

    /// <summary>The command line whose keys were read last.</summary>
    [Lasting(Because.PROGRAM)] static string[] argsRead;

    /// <summary>
    /// debugRun: value of <see cref="DebugRun"/>. loadNow: a key asks to load the party. bootRead: the first world has looked for
    /// one.
    /// </summary>
    [Lasting(Because.PROGRAM)] static bool debugRun, loadNow, bootRead;

    /// <summary>The file that a key names in place of the slots.</summary>
    [Lasting(Because.PROGRAM)] static string debugPath;

    /// <summary>Value of <see cref="WriteAt"/>.</summary>
    [Lasting(Because.PROGRAM)] static float writeAt = float.NaN;

    static void ReadArgs()
    {
        if (argsRead == App.Args) return;
        argsRead = App.Args;
        debugRun = loadNow = bootRead = wiped = false;
        (debugPath, writeAt, slot) = (null, float.NaN, 0);
        foreach (string key in LaunchKeys.All) ReadKey(key);

        // With this key a developer's run loads and saves like a player's.
        if (debugPath == null && App.Args.Contains("--saving")) debugRun = false;
    }

    static void ReadKey(string key)
    {
        if (key == "--load") loadNow = true;
        if (key is "--load" or "--freezes" or "--gcauto" || !key.StartsWith("--") || Lockstep.IsForPlayers(key)) return;
        debugRun = true;
        if (key == "--bench") debugPath = Bench.PrepareSave();
        else if (key.StartsWith(PATH_KEY) && key.Length > PATH_KEY.Length) debugPath = Path.GetFullPath(key[PATH_KEY.Length..]);
        else if (key.StartsWith(TIME_KEY)) writeAt = Seconds(key[TIME_KEY.Length..]);
    }

    static float Seconds(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds) ? seconds : float.NaN;
}
