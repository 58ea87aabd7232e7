namespace Tarnwel;

// Where the configuration and the other shipped JSON files lie.
public partial class GameConfig
{
    /// <summary>Number of folders, from the game's own upwards, in which the project is looked for.</summary>
    const int FOLDERS_UP = 5;

    /// <summary>
    /// Environment variable with which a copy inside the project folder runs like an installed one. ./play sets it, unless it is
    /// given a developer's launch key.
    /// </summary>
    internal const string AS_SHIPPED = "TARNWEL_AS_SHIPPED";

    /// <summary>The settings files that ship with the game.</summary>
    public static readonly string[] Shipped =
    [
        "config.json", "parts.json", "sounds.json", "effects.json", "music.json", "secret_stops.json", "bg_sound_zones.json",
        "robot_look.txt",
    ];

    /// <summary>What Project returns, once it is known.</summary>
    [Lasting(Because.PROGRAM)]
    internal static string project;

    [Lasting(Because.PROGRAM)]
    internal static bool projectKnown;

    /// <summary>The developer's project folder; null in an installed copy.</summary>
    public static string Project
    {
        get
        {
            if (!projectKnown && Environment.GetEnvironmentVariable(AS_SHIPPED) is null or "")
                project = FindProject(Path.GetDirectoryName(Folders.Data));
            projectKnown = true;
            return project;
        }
    }

    /// <summary>True in a mere copy of the project folder, where no party is saved or loaded.</summary>
    public static bool Snapshot => Project != null && !File.Exists(Path.Combine(Project, "settings", "project.json"));

    /// <summary>The project folder; in an installed copy, the folder above the game's own.</summary>
    public static string Root => Project ?? Path.GetDirectoryName(Path.GetDirectoryName(Folders.Data));

    /// <summary>GameConfig's main source file. The sections' files, with the built-in values, are found from here.</summary>
    public static string SourcePath => Root == null ? null : Path.Combine(Root, "Assets", "Scripts", "GameConfig.cs");

    /// <summary>The source of the built-in sky palettes, which the sky's editor rewrites.</summary>
    public static string SkySourcePath =>
        Root == null ? null : Path.Combine(Root, "Assets", "Scripts", "config", "GameConfig.Sky.cs");

    /// <summary>The folder into which settings are written.</summary>
    public static string Folder => Project == null ? Folders.Persistent : Path.Combine(Project, "settings");

    /// <summary>The file into which the configuration is written.</summary>
    public static string FilePath => Path.Combine(Folder, "config.json");

    /// <summary>The shipped configuration. Only in the project is it the same file as <see cref="FilePath"/>.</summary>
    public static string ReadPath => Pick("config.json");

    /// <summary>Path from which a shipped settings file is read.</summary>
    public static string Pick(string name)
    {
        if (Project != null) return Path.Combine(Folder, name);
        return Path.Combine(App.Android ? AndroidDefaults.Dir : Path.Combine(Folders.Data, "defaults"), name);
    }

    internal static string FindProject(string start)
    {
        string folder = start;
        for (int i = 0; i < FOLDERS_UP && folder != null; i++, folder = Path.GetDirectoryName(folder))
        {
            bool project = Directory.Exists(Path.Combine(folder, "Assets")) && Directory.Exists(Path.Combine(folder, "tools"));
            if (project) return folder;
        }
        return null;
    }
}
