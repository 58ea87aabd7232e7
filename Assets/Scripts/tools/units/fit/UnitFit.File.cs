using System.Globalization;

namespace Tarnwel;

// Developers' edits of how units' parts fit together lie in parts.json, each with the value that the source had when it was made.
public static partial class UnitFit
{
    const string FILE = "parts.json";

    [Serializable]
    public sealed class Row
    {
        public string key;

        /// <summary>The value that the source had when the edit was made.</summary>
        public float codeX, codeY;

        /// <summary>The edited value: a point in pixels, or a single number in y. codeX and codeY likewise.</summary>
        public float x, y;
    }

    [Serializable]
    public sealed class Book
    {
        public List<Row> joints = [];
    }

    /// <summary>Key of the file's first joint, which Trouble names if the program knows none of the file's joints.</summary>
    [Lasting(LASTS)] static string firstRow;

    /// <summary>Rows: number of joints in the file. Trouble: how reading went, in words, also if all went well.</summary>
    [Lasting(LASTS)] public static int Rows { get; private set; }
    [Lasting(LASTS)] public static string Trouble { get; private set; } = "";

    /// <summary>ReadPath: the file that is read, in a build the shipped one. FilePath: the file that the designer writes.</summary>
    public static string ReadPath => GameConfig.Pick(FILE);
    public static string FilePath => Path.Combine(GameConfig.Folder, FILE);

    /// <summary>The file's rows by today's keys.</summary>
    public static Dictionary<string, Row> Read()
    {
        var rows = new Dictionary<string, Row>();
        (Rows, Trouble, firstRow) = (0, "", null);
        try
        {
            var file = new FileInfo(ReadPath);
            if (!file.Exists)
            {
                Trouble = "файла нет";
                return rows;
            }
            Trouble = string.Create(CultureInfo.InvariantCulture, $"{file.Length} Б, {file.LastWriteTime:HH:mm:ss}");
            if (Parse(File.ReadAllText(ReadPath)) is { } found)
            {
                Sort(found, rows);
                (Rows, firstRow) = (rows.Count, rows.Keys.FirstOrDefault());
                Trouble += ", строк в книге " + found.Count;
            }
            else Trouble = "файл прочитан, но строк в нём нет";
        }
        catch (Exception error)
        {
            Trouble = error.Message;
            Log.Error($"UnitFit: не прочитать {ReadPath}: {error.Message}");
        }
        return rows;
    }

    /// <summary>Brings the file's rows under today's keys; of several for one joint, the newest form of the key counts.</summary>
    static void Sort(IEnumerable<Row> found, Dictionary<string, Row> rows)
    {
        var ranks = new Dictionary<string, int>();
        foreach (var row in found)
        {
            if (string.IsNullOrEmpty(row?.key)) continue;
            int rank = Rank(row.key, out row.key);
            if (ranks.TryGetValue(row.key, out int best) && best <= rank) continue;
            (ranks[row.key], rows[row.key]) = (rank, row);
        }
    }

    /// <summary>Reads the rows and replaces invalid numbers; null if the text holds no table.</summary>
    static List<Row> Parse(string text)
    {
        if (Json.Read<Book>(text) is not { joints: not null } book) return null;
        if (NumberGate.Mend(book) is not "" and var bad) Log.Warn("UnitFit: негодные числа заменены нулями: " + bad);
        return book.joints;
    }

    /// <summary>
    /// Writes what was edited since the last time. The rest of the file stays as it is: another copy of the game may have changed
    /// it, and it may hold edits of units that this program doesn't know.
    /// </summary>
    public static void Save()
    {
        if (GameConfig.Frozen)
        {
            Log.Info("UnitFit: запись пропущена — настройки заморожены");
            return;
        }
        var book = new Book();
        try
        {
            book.joints = Joined(PlayerFiles.ReadToJoin<Book>(FilePath)?.joints);
        }
        catch (Exception error)
        {
            Log.Error($"UnitFit: не прочесть {FilePath} перед записью, правка не записана: {error.Message}");
            return;
        }
        try
        {
            PlayerFiles.Write(FilePath, Json.Write(book, pretty: true));
            foreach (var joint in joints) joint.Keep();
            Log.Info($"UnitFit: записано правок {book.joints.Count} в {FilePath}");
        }
        catch (Exception error)
        {
            Log.Error($"UnitFit: не записать {FilePath}: {error.Message}");
        }
    }

    static List<Row> Edits() => [.. Joints.Where(static joint => joint.Edited).Select(RowOf)];

    static Row RowOf(Joint joint) => new()
    {
        key = joint.Key, codeX = joint.Code.X, codeY = joint.Code.Y, x = joint.Value.X, y = joint.Value.Y,
    };

    /// <summary>Puts what was edited since the last save into the file's rows; null stands for a file without any.</summary>
    static List<Row> Joined(List<Row> found)
    {
        if (found == null) return Edits();
        List<Row> strangers = [.. found.Where(static row => !string.IsNullOrEmpty(row?.key) && !Known(row.key))];
        var rows = new Dictionary<string, Row>();
        Sort(found.Except(strangers), rows);
        return [.. Joints.Where(static joint => !joint.InConfig).Select(Newest).Where(static row => row != null), .. strangers];

        // A row that was made upon another value of the source has no effect any more.
        Row Newest(Joint joint)
        {
            if (joint.Dirty) return joint.Edited ? RowOf(joint) : null;
            return rows.GetValueOrDefault(joint.Key) is { } row && Same(new(row.codeX, row.codeY), joint.Code) ? row : null;
        }
    }

    /// <summary>
    /// Whether a key belongs to a joint. Older forms of a key count too, or an edit that was taken back would return from its old
    /// row.
    /// </summary>
    static bool Known(string key)
    {
        Rank(key, out string now);
        return byKey.ContainsKey(now);
    }
}
