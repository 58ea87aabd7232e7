namespace Tarnwel.Engine;

/// <summary>Where files lie. The folders that are written to exist by the time they are asked for.</summary>
public static class Folders
{
    static string? persistent, cache;

    /// <summary>Survives updates: saves and preferences. A test gives its own.</summary>
    public static string Persistent
    {
        get => persistent ??= Made(Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), App.Product));
        set => persistent = Made(value);
    }

    /// <summary>For what one part of the run hands to the next. It belongs to this process alone, and goes with it.</summary>
    public static string Cache
    {
        get => cache ??= RunFolder.Make();
        set => cache = Made(value);
    }

    /// <summary>The data folder beside the program.</summary>
    public static string Data { get; set; } = Path.Combine(AppContext.BaseDirectory, App.Product + "_Data");
    public static string Streaming => Path.Combine(Data, "Streaming");

    static string Made(string folder) => Directory.CreateDirectory(folder).FullName;
}
