namespace Tarnwel.Engine;

/// <summary>Paths of the program's folders. Those that the program writes to are created when they are first asked for.</summary>
public static class Folders
{
    static string? persistent, cache;

    /// <summary>Folder for saves and preferences, which survive updates. Tests set one of their own.</summary>
    public static string Persistent
    {
        get
        {
            if (persistent != null) return persistent;
            const Environment.SpecialFolder OWN_DATA = Environment.SpecialFolder.LocalApplicationData;
            string home = Environment.GetFolderPath(OWN_DATA, Environment.SpecialFolderOption.DoNotVerify);
            persistent = Path.Combine(home, App.Product);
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

    /// <summary>Folder for temporary files of this process alone. It is deleted when the process ends.</summary>
    public static string Cache
    {
        get => cache ??= RunFolder.Make();
        set => cache = Made(value);
    }

    /// <summary>The data folder beside the program.</summary>
    public static string Data { get; set; } = Path.Combine(AppContext.BaseDirectory, App.Product + "_Data");

    /// <summary>Folder of the files that ship with the program and are read by their names.</summary>
    public static string Streaming => Path.Combine(Data, "Streaming");

    static string Made(string folder) => Directory.CreateDirectory(folder).FullName;
}
