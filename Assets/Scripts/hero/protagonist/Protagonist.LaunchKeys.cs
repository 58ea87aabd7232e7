using System.Globalization;

namespace Tarnwel;

// Launch keys that the walker reads itself. Most others are in World.KeyTable; --sim and --wreck are in both, and do more there.
public partial class Protagonist
{
    /// <summary>
    /// boostAlways: the walker boosts whenever it walks. boostSimLog: the boost is logged every few seconds. boostTest: BoostTest
    /// drives the walker. wreckTest: the walker soon falls apart, once.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] static bool boostAlways, boostSimLog, boostTest, wreckTest;

    /// <summary>startPack: index of the backpack's shape in PackShape.Tests. startPlanks: memory planks in it.</summary>
    [Lasting(Because.LAUNCH_KEY)] static int startPack, startPlanks;

    /// <summary>The command line whose keys were read last.</summary>
    [Lasting(Because.LAUNCH_KEY)] static string[] argsRead;

    static void ReadArgs()
    {
        if (argsRead == LaunchKeys.OfWorld) return;
        bool first = argsRead == null;
        argsRead = LaunchKeys.OfWorld;
        boostAlways = boostSimLog = boostTest = false;
        startPack = startPlanks = 0;
        foreach (string key in argsRead)
        {
            if (key == "--boost") boostAlways = true;
            else if (key == "--sim") boostSimLog = true;
            else if (key == "--boosttest") boostTest = true;
            else if (key == "--wreck") wreckTest |= first;
            else if (!ReadNumber(key, "--packplanks=", ref startPlanks)) ReadNumber(key, "--pack=", ref startPack);
        }
    }

    /// <summary>Reads the number behind a key's name, or 0 if there is none; returns false if the key has another name.</summary>
    static bool ReadNumber(string key, string name, ref int value)
    {
        if (!key.StartsWith(name, StringComparison.Ordinal)) return false;
        int.TryParse(key.AsSpan(name.Length), NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
        return true;
    }
}
