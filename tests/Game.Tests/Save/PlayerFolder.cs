using Tarnwel;

namespace Game.Tests.Save;

/// <summary>A player's folder, and a run of the game that finds it: an installed copy with a window.</summary>
sealed class PlayerFolder : IDisposable
{
    readonly (string Folder, string Project, bool Known) before = (Folders.Persistent, GameConfig.project, GameConfig.projectKnown);
    readonly (string[] Args, bool Batch) run = (App.Args, App.Batch);
    readonly GameStats.Session session = GameStats.current;

    /// <summary>The warnings and errors that were logged.</summary>
    public readonly List<string> Warnings = [];

    public PlayerFolder(params string[] keys)
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("tarnwel").FullName;
        (GameConfig.project, GameConfig.projectKnown) = (null, true);
        Log.Written += Hear;
        Start(keys);
    }

    /// <summary>Starts the game again: it knows only what is in the folder.</summary>
    public void Start(params string[] keys)
    {
        Run(["tarnwel", .. keys], batch: false);
        (SaveGame.LoadOnce, SaveGame.ReadOnce, GameStats.current) = (false, null, null);
    }

    /// <summary>Sets what otherwise only the program's start can set.</summary>
    static void Run(string[] args, bool batch)
    {
        typeof(App).GetProperty(nameof(App.Args)).SetValue(null, args);
        typeof(App).GetProperty(nameof(App.Batch)).SetValue(null, batch);
    }

    public string this[string name]
    {
        get => File.Exists(In(name)) ? File.ReadAllText(In(name)) : null;
        set
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(name)));
            File.WriteAllText(In(name), value);
        }
    }

    public string In(string name) => Path.Combine(Folders.Persistent, name);

    /// <summary>The paths of all files, as seen from the folder, sorted.</summary>
    public string[] Names =>
        [.. Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Folders.Persistent, file).Replace('\\', '/')).Order(StringComparer.Ordinal)];

    /// <summary>Begins a party with this id, and returns what is to be saved of it.</summary>
    public static SaveData Play(string id, int day = 1)
    {
        GameStats.Resume(id, time: 0);
        return new() { world = { statsId = id, day = day } };
    }

    void Hear(string line, string stack, LogLevel level)
    {
        if (level != LogLevel.Info) Warnings.Add(line);
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        PlayerFiles.Finish();
        Directory.Delete(Folders.Persistent, recursive: true);
        (Folders.Persistent, GameConfig.project, GameConfig.projectKnown) = before;
        Run(run.Args, run.Batch);
        GameStats.current = session;
    }
}
