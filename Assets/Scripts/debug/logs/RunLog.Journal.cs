namespace Tarnwel;

// A party's journal lies beside its save and grows with every run that plays it, up to a cap.
public static partial class RunLog
{
    /// <summary>Lines that are written between two checks of the journal's size.</summary>
    const int CHECK_EVERY = 2000;
    const int MEGABYTE = 1 << 20;

    /// <summary>Id of the party whose journal is being written; null before there is one.</summary>
    [Lasting(Because.PROGRAM)] static string party;

    /// <summary>Lines since the journal's size was last checked.</summary>
    [Lasting(Because.PROGRAM)] static int sinceCheck;

    /// <summary>Bytes at which a journal is cut. A hunt for freezes writes far more than a usual run.</summary>
    static long Cap => (App.Args.Contains("--freezes") ? 1024L : 20L) * MEGABYTE;

    /// <summary>Bytes at a journal's end that remain when it is cut.</summary>
    static long KeepTail => Cap / 5 * 3;

    /// <summary>
    /// Writes into the party's own journal from now on. The run's first party also gets the lines that were written before it was
    /// known.
    /// </summary>
    /// <param name="what">How the party began or was loaded, for the heading of this run's part of the journal.</param>
    public static void Bind(string id, string what)
    {
        lock (gate)
        {
            if (file == null || string.IsNullOrEmpty(id) || id == party) return;
            try { MoveInto(id, what); }
            catch (Exception error)
            {
                Reopen();
                if (file != null) Put(" [Warning] ", $"журнал партии {id} не завёлся: {error.Message}");
            }
        }
    }

    /// <summary>Closes the present log and opens a party's journal.</summary>
    static void MoveInto(string id, string what)
    {
        string journal = SaveGame.LogPath(id), runFile = party == null ? Path : null;
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(journal));
        Close();
        string soFar = runFile != null && File.ReadAllText(runFile).Split('\n', 2) is [_, var lines] ? lines : "";
        Cut(journal);
        Open(journal, FileMode.Append);
        (Path, party) = (journal, id);
        file.WriteLine($"════════ {head} · {what} · слот {SaveGame.SlotOf(id)}");
        file.Write(soFar);
        file.Flush();
        if (runFile != null) File.Delete(runFile);
    }

    /// <summary>Moves the journal that is being written when its party moves to another slot. Other journals stay.</summary>
    /// <param name="to">Path of the journal from now on.</param>
    public static void Relocate(string id, string to)
    {
        string failure = null;
        lock (gate)
        {
            if (file == null || party != id || Path == to) return;
            try
            {
                Close();
                Directory.CreateDirectory(System.IO.Path.GetDirectoryName(to));
                File.Move(Path, to);
                Path = to;
            }
            catch (Exception error) { failure = error.Message; }
            Reopen();
        }
        if (failure != null) Log.Warn($"Журнал партии {id} не переехал: {failure}");
    }

    /// <summary>Called for each line: once in CHECK_EVERY lines, cuts the party's journal if it has grown too long.</summary>
    static void CutIfTooLong()
    {
        if (party == null || ++sinceCheck < CHECK_EVERY) return;
        sinceCheck = 0;
        try
        {
            file.Flush();
            if (file.BaseStream.Length <= Cap) return;
            Close();
            Cut(Path);
        }
        catch (Exception) { /* The next look tries again. */ }
        Reopen();
    }

    /// <summary>Opens the log again after something had to close it.</summary>
    static void Reopen()
    {
        try
        {
            if (file == null) Open(Path, FileMode.Append);
        }
        catch (Exception) { /* The game goes on without a log. */ }
    }

    /// <summary>Shortens a journal that is too long: its end moves to its beginning, from the start of a line on.</summary>
    static void Cut(string path)
    {
        if (!File.Exists(path) || new FileInfo(path).Length <= Cap) return;
        using var tail = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        using var start = new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
        tail.Seek(-KeepTail, SeekOrigin.End);
        while (tail.ReadByte() is not ('\n' or -1)) { }
        start.Write(UTF8.GetBytes($"… начало журнала срезано: потолок {Cap / MEGABYTE} МБ\n"));
        tail.CopyTo(start, MEGABYTE);
        start.SetLength(start.Position);
    }
}
