namespace Tarnwel.Harness;

/// <summary>
/// Lets every test begin like a program that was just started: with the first values in all statics, and in empty folders.
/// </summary>
static partial class FreshStart
{
    static readonly string home = Directory.CreateTempSubdirectory("tarnwel").FullName;
    /// <summary>The first values of all statics; null before the first test.</summary>
    static Statics start;
    static int tests;

    /// <summary>Loads once, for all tests of a process, what takes long and never differs.</summary>
    static partial void Preload();

    /// <summary>Puts into a test's folder whatever else the program would look for outside.</summary>
    static partial void Furnish(string folder);

    public static void Begin()
    {
        if (start == null) First();
        start.GoBack();
        string folder = Path.Combine(home, $"{++tests}");
        (Folders.Persistent, Folders.Cache) = (Path.Combine(folder, "player"), Path.Combine(folder, "cache"));
        Furnish(folder);
    }

    static void First()
    {
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(home, recursive: true);
        (Folders.Persistent, Folders.Cache) = (home, home);
        Preload();
        start = new();
    }
}
