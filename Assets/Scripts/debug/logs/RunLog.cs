using System.Buffers;
using System.Text;

namespace Tarnwel;

/// <summary>
/// Writes everything that is logged into a file: at first the run's own, and once a party is known, that party's journal. Any
/// thread may write. Lines that aren't urgent wait in a buffer for the timer.
/// </summary>
public static partial class RunLog
{
    /// <summary>Number of runs whose logs are kept, this one included. The journals of parties don't count.</summary>
    const int KEEP_RUNS = 10;

    /// <summary>Milliseconds after which the buffer is written into the file.</summary>
    const int FLUSH_MS = 2000;

    /// <summary>Characters in the buffer.</summary>
    const int BUFFER = 65536;

    /// <summary>Least length of the array that is rented for a line, so that all lines of usual length can share one.</summary>
    const int USUAL_LINE = 4096;

    static readonly UTF8Encoding UTF8 = new(false);
    static readonly Lock gate = new();

    [Lasting(Because.PROGRAM)] static StreamWriter file;
    [Lasting(Because.PROGRAM)] static Timer flusher;

    /// <summary>The run's first line: the program, its version, the time and the launch keys.</summary>
    [Lasting(Because.PROGRAM)] static string head;

    /// <summary>The file that is being written.</summary>
    [Lasting(Because.PROGRAM)] public static string Path { get; private set; }

    /// <summary>Writes a line into the file only, not to the terminal.</summary>
    public static void Line(ReadOnlySpan<char> text)
    {
        lock (gate)
        {
            if (file == null) return;
            // A full disk must not stop the thing that logs something.
            try
            {
                Put(" ", text);
                CutIfTooLong();
            }
            catch (IOException) { }
        }
    }

    public static void Line(StringBuilder text)
    {
        char[] chars = ArrayPool<char>.Shared.Rent(Math.Max(text.Length, USUAL_LINE));
        text.CopyTo(0, chars, text.Length);
        Line(chars.AsSpan(0, text.Length));
        ArrayPool<char>.Shared.Return(chars);
    }

    public static void Flush()
    {
        lock (gate)
        {
            try { file?.Flush(); }
            catch (IOException) { /* There is nowhere to tell of it. */ }
        }
    }

    [OnStart(SceneStart.Before)]
    static void Start()
    {
        try
        {
            var now = DateTime.Now;
            OpenNew(System.IO.Path.Combine(RunFolder(), $"run_{now:yyyy-MM-dd_HH-mm-ss}"));
            head = $"{App.Product} {App.Version} · {now:yyyy-MM-dd HH:mm:ss} · {string.Join(' ', App.Args)}";
            file.WriteLine(head);
            Log.Written += Write;
            App.Quitting += Stop;
            flusher = new(_ => Flush(), null, FLUSH_MS, FLUSH_MS);
        }
        catch (Exception error) { Log.Warn("Журнал запуска не завёлся: " + error.Message); }
    }

    /// <summary>Returns the folder of the logs. The oldest logs are deleted to make room for one more.</summary>
    static string RunFolder()
    {
        string folder = System.IO.Path.Combine(Folders.Persistent, "debug_runs");
        string formerName = System.IO.Path.Combine(Folders.Persistent, "logs");
        if (Directory.Exists(formerName) && !Directory.Exists(folder)) Directory.Move(formerName, folder);
        Directory.CreateDirectory(folder);
        foreach (string run in Directory.GetFiles(folder, "run_*.log").Order(StringComparer.Ordinal).SkipLast(KEEP_RUNS - 1))
            File.Delete(run);
        return folder;
    }

    /// <summary>Opens a new log. Copies of the game that are started together get one each.</summary>
    static void OpenNew(string name)
    {
        for (int copy = 1; file == null; copy++)
        {
            Path = copy == 1 ? name + ".log" : $"{name}_{copy}.log";
            try { Open(Path, FileMode.CreateNew); }
            catch (IOException) when (copy < KEEP_RUNS && File.Exists(Path)) { /* Another copy was faster. */ }
        }
    }

    /// <summary>
    /// A file that other copies of the game may write too. They play the same party when both went on with the last one.
    /// </summary>
    sealed class SharedFile(string path, FileMode mode) : FileStream(path, mode, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0)
    {
        public override void Write(byte[] text, int from, int count)
        {
            Seek(0, SeekOrigin.End);
            base.Write(text, from, count);
        }
    }

    static void Open(string path, FileMode mode) => file = new(new SharedFile(path, mode), UTF8, BUFFER) { NewLine = "\n" };

    static void Close()
    {
        var open = file;
        file = null;
        // A full disk must not keep the program from going on or ending.
        try { open?.Dispose(); }
        catch (IOException) { /* There is nowhere to tell of it. */ }
    }

    static void Write(string text, string stack, LogLevel level)
    {
        lock (gate)
        {
            if (file == null) return;
            try
            {
                Put(level == LogLevel.Info ? " " : $" [{level}] ", text);
                if (level >= LogLevel.Error) file.WriteLine(stack);
                if (level != LogLevel.Info) Flush();
                CutIfTooLong();
            }
            catch (IOException) { }
        }
    }

    static void Put(string mark, ReadOnlySpan<char> text)
    {
        const string TIME = "HH:mm:ss.fff";
        Span<char> time = stackalloc char[TIME.Length];
        DateTime.Now.TryFormat(time, out _, TIME);
        file.Write(time);
        file.Write(mark);
        file.WriteLine(text);
    }

    static void Stop()
    {
        lock (gate)
        {
            Log.Written -= Write;
            App.Quitting -= Stop;
            flusher?.Dispose();
            Line("выход из игры");
            (flusher, party) = (null, null);
            Close();
        }
    }
}
