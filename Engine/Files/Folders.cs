namespace Tarnwel.Engine;

public static class Folders
{
    /// <summary>Survives updates: saves and preferences.</summary>
    public static string Persistent => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Tarnwel");
    public static string Cache => Path.Combine(Path.GetTempPath(), "Tarnwel");

    /// <summary>The data folder beside the program.</summary>
    public static string Data => Path.Combine(AppContext.BaseDirectory, "Tarnwel_Data");
    public static string Streaming => Path.Combine(Data, "Streaming");
}
