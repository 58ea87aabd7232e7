namespace Tarnwel;

// The file that tells how far developers moved the ends of the zones, stretches of the world with a sound of their own.
public static partial class BackgroundSounds
{
    const string FILE = "bg_sound_zones.json";

    [Serializable]
    public sealed class Row
    {
        public string key;

        /// <summary>Pixels to the right by which the zone's left and its right end were moved.</summary>
        public float left, right;
    }

    [Serializable]
    sealed class Book
    {
        public List<Row> rows = [];
    }

    [Lasting(Because.TOOL)] static Dictionary<string, Row> rows;

    /// <summary>How far developers moved the ends of zones, by the zones' keys.</summary>
    static Dictionary<string, Row> All => rows ??= Read();

    static Dictionary<string, Row> Read()
    {
        var read = new Dictionary<string, Row>();
        string path = GameConfig.Pick(FILE);
        try
        {
            if (!File.Exists(path)) return read;
            foreach (var row in Json.Read<Book>(File.ReadAllText(path))?.rows ?? [])
                if (!string.IsNullOrEmpty(row?.key)) read[row.key] = row;
        }
        catch (Exception error)
        {
            Log.Error($"BackgroundSounds: не прочитать {path}: {error.Message}");
            PlayerFiles.KeepAtNextWrite(path);
        }
        return read;
    }

    /// <summary>Writes a zone's row. The others stay as another copy of the game may have left them in the file meanwhile.</summary>
    static void Save(string key)
    {
        string path = Path.Combine(GameConfig.Folder, FILE);
        var own = Of(key);
        // An installed game doesn't read the file that it writes.
        if (GameConfig.Project != null && Read() is { Count: > 0 } there)
        {
            rows = there;
            rows[key] = own;
        }
        var book = new Book();
        foreach (var (_, row) in All)
            if (row.left != 0 || row.right != 0) book.rows.Add(row);
        book.rows.Sort(static (a, b) => string.CompareOrdinal(a.key, b.key));
        try
        {
            PlayerFiles.Write(path, Json.Write(book, pretty: true));
            Log.Info("BackgroundSounds: записано " + path);
        }
        catch (Exception error)
        {
            Log.Error($"BackgroundSounds: не записать {path}: {error.Message}");
        }
    }

    /// <summary>Returns the row of a zone, and adds one if it has none yet.</summary>
    static Row Of(string key)
    {
        if (!All.TryGetValue(key, out var row)) All[key] = row = new() { key = key };
        return row;
    }
}
