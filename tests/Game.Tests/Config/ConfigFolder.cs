using Tarnwel;

namespace Game.Tests.Config;

/// <summary>A project folder of its own for the configuration, and what the log says meanwhile.</summary>
sealed class ConfigFolder : IDisposable
{
    readonly (string Project, bool Known) before = (GameConfig.project, GameConfig.projectKnown);
    readonly List<(string Line, LogLevel Level)> log = [];

    public ConfigFolder()
    {
        Path = Directory.CreateTempSubdirectory("tarnwel").FullName;
        Directory.CreateDirectory(In("settings"));
        (GameConfig.project, GameConfig.projectKnown) = (Path, true);
        Log.Written += Listen;
    }

    public string Path { get; }
    public string[] LogLines => [.. log.Select(l => l.Line)];
    public string[] Complaints => [.. log.Where(l => l.Level != LogLevel.Info).Select(l => l.Line)];

    /// <summary>The configuration file's text.</summary>
    public string Text
    {
        get => File.ReadAllText(GameConfig.FilePath);
        set => File.WriteAllText(GameConfig.FilePath, value);
    }

    public string In(params string[] names) => System.IO.Path.Combine([Path, .. names]);

    /// <summary>
    /// Writes a text as the file and returns the values that the game takes from it. Earlier lines of the log are forgotten.
    /// </summary>
    public GameConfig Read(string text)
    {
        Text = text;
        log.Clear();
        return GameConfig.LoadFile().values;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        (GameConfig.project, GameConfig.projectKnown) = before;
        Directory.Delete(Path, recursive: true);
        GameConfig.Load();
    }

    void Listen(string line, string stack, LogLevel level) => log.Add((line, level));
}
