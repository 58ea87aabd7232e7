namespace Tarnwel;

public sealed partial class ForgeData
{
    public const string FILE = "backdrop_forge.json";

    /// <summary>
    /// known: the file's text when it was last read or written here; if the file differs from it, somebody else has changed that.
    /// shared: like known, but empty if the text couldn't be read. A save compares both sides with it to find out who has changed
    /// what. Both are empty if there was no file.
    /// </summary>
    string known = "", shared = "";

    /// <summary>Path of the file; null without a project folder, and then nothing is saved.</summary>
    public static string Path => GameConfig.Project == null ? null : System.IO.Path.Combine(GameConfig.Project, "settings", FILE);

    /// <summary>Reads the file. One that can't be read is kept under another name when the next save replaces it.</summary>
    public static ForgeData Load()
    {
        if (Path is not { } path || !File.Exists(path)) return new();
        string text = "";
        try
        {
            text = File.ReadAllText(path);
            var data = Parse(text) ?? new();
            (data.known, data.shared) = (text, text);
            return data;
        }
        catch (Exception error)
        {
            KeepUnread(path, error);
            return new() { known = text };
        }
    }

    /// <summary>Writes the file. If that fails, the changes go out with the next save.</summary>
    public void Save()
    {
        if (Path is not { } path) return;
        TakeChanges();
        try
        {
            string text = Json.Write(this, pretty: true);
            PlayerFiles.Write(path, text);
            (known, shared) = (text, text);
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не записать {FILE}: {error.Message}");
        }
    }

    /// <summary>
    /// Takes over what somebody else has written into the file since it was last read or written here. Each save does so; call it
    /// also before many records are changed at once, such as all pieces of a sheet: records changed here keep what they are.
    /// </summary>
    public void TakeChanges()
    {
        if (Path is not { } path) return;
        try
        {
            if (!File.Exists(path) || File.ReadAllText(path) is var text && text == known) return;
            if (Parse(text) is not { } theirs) return;
            Join(theirs, Json.Read<ForgeData>(shared) ?? new());
            (known, shared, Joined) = (text, text, true);
        }
        catch (Exception error)
        {
            KeepUnread(path, error);
        }
    }

    /// <summary>Turns the file's text into data; null for an empty one.</summary>
    static ForgeData Parse(string text)
    {
        var data = Json.Read<ForgeData>(text);
        if (data == null || NumberGate.Mend(data) is not { Length: > 0 } bad) return data;
        Log.Warn("Конструктор фонов: негодные числа заменены: " + bad);
        PlayerFiles.KeepAtNextWrite(Path);
        return data;
    }

    static void KeepUnread(string path, Exception error)
    {
        PlayerFiles.KeepAtNextWrite(path);
        Log.Error($"Конструктор фонов: не прочитать {FILE}: {error.Message}");
    }
}
