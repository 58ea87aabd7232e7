namespace Tarnwel;

public sealed partial class ForgeData
{
    public const string FILE = "backdrop_forge.json";

    /// <summary>Path of the file; null without a project folder, and then nothing is saved.</summary>
    public static string Path => GameConfig.Project == null ? null : System.IO.Path.Combine(GameConfig.Project, "settings", FILE);

    /// <summary>Reads the file. One that can't be read is kept under another name when the next save replaces it.</summary>
    public static ForgeData Load() => Path is { } path ? Load(path) : new();

    public static ForgeData Load(string path)
    {
        if (!File.Exists(path)) return new();
        try
        {
            if (Json.Read<ForgeData>(File.ReadAllText(path)) is not { } data) return new();
            if (NumberGate.Mend(data) is not "" and var bad) Log.Warn("Конструктор фонов: негодные числа заменены: " + bad);
            return data;
        }
        catch (Exception error)
        {
            PlayerFiles.KeepAtNextWrite(path);
            Log.Error($"Конструктор фонов: не прочитать {FILE}: {error.Message}");
            return new();
        }
    }

    /// <summary>Writes the file. If that fails, the changes go out with the next save.</summary>
    public void Save()
    {
        if (Path is not { } path) return;
        try
        {
            PlayerFiles.Write(path, Json.Write(this, pretty: true));
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не записать {FILE}: {error.Message}");
        }
    }
}
