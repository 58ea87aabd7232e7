namespace Tarnwel.Engine;

/// <summary>
/// Where files lie. The folders that are written to exist by the time they are asked for, if they can be made at all.
/// </summary>
public static class Folders
{
    static string? persistent, cache;

    /// <summary>Survives updates: saves and preferences. A test gives its own.</summary>
    public static string Persistent
    {
        get
        {
            if (persistent != null) return persistent;
            persistent = Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), App.Product);
            try { Made(persistent); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // One can still play, but nothing is saved.
                Log.Error($"Игра ничего не сохранит, папку {persistent} не завести: {error.Message}");
            }
            return persistent;
        }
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
