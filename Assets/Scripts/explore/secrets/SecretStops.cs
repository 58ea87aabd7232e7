namespace Tarnwel;

/// <summary>Walls that a developer has set by hand in place of a room's own, and their file.</summary>
public static partial class SecretStops
{
    public const string FILE = "secret_stops.json";

    /// <summary>The stops of one room, in pixels from its origin: "left" only with hasLeft, "right" only with hasRight.</summary>
    [Serializable]
    public sealed class Row
    {
        public string key;
        public bool hasLeft;
        public float left;
        public bool hasRight;
        public float right;
    }

    [Serializable]
    public sealed class Book
    {
        public List<Row> rows = [];
    }

    [Lasting(Because.CATALOG)] static SortedDictionary<string, Row> rows;

    /// <summary>Walls that were moved or put back here since the last save. Side: −1 for the left one, 1 for the right.</summary>
    [Lasting(Because.TOOL)] static readonly SortedSet<(string Key, int Side)> edited = [];

    /// <summary>The stops of the host, on the machine of his guest.</summary>
    [Lasting(Because.LINK)] static SortedDictionary<string, Row> lent;

    /// <summary>Whether this machine plays as a guest, with the host's stops.</summary>
    static bool Borrowed => lent != null && Lockstep.Visiting;

    /// <summary>The stops that hold now, by room.</summary>
    public static SortedDictionary<string, Row> All => Borrowed ? lent : rows ??= Read();

    /// <summary>Tells where a room's left stop is, in pixels from the room's origin; false if it has none.</summary>
    public static bool Left(string key, out float x)
    {
        var row = Find(key);
        x = row is { hasLeft: true } ? row.left : 0;
        return row is { hasLeft: true };
    }

    /// <summary>Tells where a room's right stop is, in pixels from the room's origin; false if it has none.</summary>
    public static bool Right(string key, out float x)
    {
        var row = Find(key);
        x = row is { hasRight: true } ? row.right : 0;
        return row is { hasRight: true };
    }

    static Row Find(string key) => key != null && All.TryGetValue(key, out var row) ? row : null;

    /// <summary>Returns a room's stops; adds an empty row if the room has none yet.</summary>
    public static Row Of(string key) => Find(key) ?? (All[key] = new() { key = key });

    /// <summary>
    /// Returns the stops that a party's record holds. Stops move walls, so over the network the guest needs the host's, and the
    /// two worlds are seen to differ when the host moves one.
    /// </summary>
    public static List<Row> Capture() => Lockstep.On ? SetRows(All) : [];

    /// <summary>Takes over the stops of a host's party, for as long as the two play together.</summary>
    public static void Borrow(SaveData party) => lent = Checked(new() { rows = party.world?.roomStops });

    /// <summary>Returns the rows in which a stop has been set.</summary>
    static List<Row> SetRows(SortedDictionary<string, Row> from) =>
        [.. from.Values.Where(static row => row.hasLeft || row.hasRight)];

    /// <summary>Returns the book's rows by key, without the nameless ones and without wild numbers.</summary>
    static SortedDictionary<string, Row> Checked(Book book)
    {
        NumberGate.Mend(book);
        var byKey = new SortedDictionary<string, Row>(StringComparer.Ordinal);
        foreach (var row in book.rows ?? [])
            if (!string.IsNullOrEmpty(row?.key)) byKey[row.key] = row;
        return byKey;
    }

    static SortedDictionary<string, Row> Read()
    {
        string path = GameConfig.Pick(FILE);
        try
        {
            return Checked((File.Exists(path) ? Json.Read<Book>(File.ReadAllText(path)) : null) ?? new());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            PlayerFiles.KeepAtNextWrite(path);
            Log.Error($"SecretStops: не прочитать {path}: {error.Message}");
            return Checked(new());
        }
    }

    /// <summary>
    /// Writes the walls that were edited here. The others stay as another copy of the game may have left them in the file.
    /// </summary>
    static void Save()
    {
        string path = Path.Combine(GameConfig.Folder, FILE);
        try
        {
            PlayerFiles.Write(path, Json.Write(new Book { rows = SetRows(Joined(path)) }, pretty: true));
            edited.Clear();
            Log.Info("SecretStops: записано " + path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"SecretStops: не записать {path}: {error.Message}");
        }
    }

    /// <summary>Returns the file's stops with those edited here; all of this copy's if there is no file to join.</summary>
    static SortedDictionary<string, Row> Joined(string path)
    {
        // An installed game doesn't read the file that it writes.
        if (GameConfig.Project == null || PlayerFiles.ReadToJoin<Book>(path) is not { } file) return rows;
        var joined = Checked(file);
        foreach (var (key, side) in edited)
        {
            var own = rows[key];
            if (!joined.TryGetValue(key, out var row)) joined[key] = row = new() { key = key };
            if (side < 0) (row.hasLeft, row.left) = (own.hasLeft, own.left);
            else (row.hasRight, row.right) = (own.hasRight, own.right);
        }
        return joined;
    }
}
