namespace Tarnwel;

// What was chosen for the packs and tracks, on disk.
public static partial class MusicLibrary
{
    const string FILE = "music.json";

    [Serializable]
    sealed class PackRow
    {
        public string id, name, author, description;
        public bool on = true;
    }

    [Serializable]
    sealed class TrackRow
    {
        public string key;
        public bool on = true, loop = true;

        /// <summary>−1 disliked, 1 liked, 0 neither.</summary>
        public int mark;

        /// <summary>
        /// How often the loop is played; 0 to play the full version alone; −1 in older files, which only have "loop".
        /// </summary>
        public int rounds = -1;
    }

    [Serializable]
    sealed class Book
    {
        public List<PackRow> packs = [];
        public List<TrackRow> tracks = [];
        public bool shuffle = true;
    }

    [Lasting(Because.ONCE)] static bool loaded;

    /// <summary>This copy's choices when they were last read or written, to tell what has changed since.</summary>
    [Lasting(Because.SETTING)] static Book settled;

    static string OwnPath => Path.Combine(GameConfig.Folder, FILE);

    /// <summary>
    /// Reads the choices, once in a run. An installed copy takes the shipped ones until it has written its own.
    /// </summary>
    public static void Ensure()
    {
        if (loaded) return;
        loaded = true;
        string path = File.Exists(OwnPath) ? OwnPath : GameConfig.Pick(FILE);
        try
        {
            if (File.Exists(path) && Json.Read<Book>(File.ReadAllText(path)) is { } book) Apply(book);
        }
        catch (Exception error)
        {
            PlayerFiles.KeepAtNextWrite(path);
            Log.Warn("music.json не прочитан: " + error.Message);
        }
        settled = Choices();
    }

    /// <summary>Writes what was chosen here. The rest of the file stays as another copy of the game may have set it.</summary>
    public static void Save()
    {
        var book = Choices();
        try
        {
            PlayerFiles.Write(OwnPath, Json.Write(Joined(book), pretty: true));
            settled = book;
        }
        catch (Exception error)
        {
            Log.Warn("music.json не записан: " + error.Message);
        }
    }

    static Book Choices() => new()
    {
        packs = [.. Packs.Select(static p =>
            new PackRow { id = p.Id, name = p.Name, author = p.Author, description = p.Description, on = p.On })],
        tracks = [.. All.Select(static t =>
            new TrackRow { key = t.Key, on = t.On, loop = t.Loops, mark = t.Mark, rounds = t.Rounds })],
        shuffle = Shuffle,
    };

    /// <summary>Returns these choices, but takes from the file whatever hasn't been changed here.</summary>
    static Book Joined(Book ours)
    {
        if (settled == null || PlayerFiles.ReadToJoin<Book>(OwnPath) is not { } file) return ours;
        Edits.Copy(ours, settled, file);
        return file;
    }

    static void Apply(Book book)
    {
        Shuffle = book.shuffle;
        foreach (var row in book.packs)
            foreach (var pack in Packs.Where(p => p.Id == row?.id))
            {
                if (!string.IsNullOrEmpty(row.name)) pack.Name = row.name;
                (pack.Author, pack.Description, pack.On) =
                    (row.author ?? pack.Author, row.description ?? pack.Description, row.on);
            }
        foreach (var row in book.tracks)
            foreach (var track in All.Where(t => t.Key == row?.key))
                (track.On, track.Rounds, track.Mark) = (row.on, RoundsOf(row), Math.Clamp(row.mark, -1, 1));
    }

    static int RoundsOf(TrackRow row)
    {
        if (row.rounds >= 0) return Math.Min(row.rounds, Track.MaxRounds);
        return row.loop ? Math.Clamp((int)MathF.Round(GameConfig.I.music.loops), 1, Track.MaxRounds) : 0;
    }
}
