namespace Tarnwel;

/// <summary>
/// Reads and writes whole files of the player. A file that couldn't be read may still be worth something, so it is kept under
/// another name before a new one takes its place.
/// </summary>
static class PlayerFiles
{
    /// <summary>Paths of files that couldn't be read, or not wholly: the next write keeps what is in them.</summary>
    [Lasting(Because.PROGRAM)] static readonly HashSet<string> unread = [];

    /// <summary>The writes that are still on their way to the disk.</summary>
    [Lasting(Because.PROGRAM)] static Task<bool> writing = Task.FromResult(true);

    /// <summary>Makes the next write to this file keep what is in it now, under another name.</summary>
    public static void KeepAtNextWrite(string path)
    {
        lock (unread) unread.Add(path);
    }

    /// <summary>Writes a file, from any thread. Throws if that fails; the old file then stays.</summary>
    /// <param name="spare">whether the file's last state is kept as a copy, in case the disk damages the new one</param>
    public static void Write(string path, string text, bool spare = false)
    {
        string moved = null;
        lock (unread)
        {
            if (unread.Contains(path) || Directory.Exists(path)) moved = Keep(path);
            else if (spare) KeepSpare(path);
        }
        try
        {
            SafeFile.Write(path, text);
        }
        catch (IOException e) when (spare && moved == null && IsDiskFull(e) && File.Exists(SpareOf(path)))
        {
            // Without the spare copy there is mostly room for the new state. The file keeps its old state until the new one is
            // whole.
            File.Delete(SpareOf(path));
            SafeFile.Write(path, text);
        }
        catch (Exception) when (moved != null && File.Exists(moved))
        {
            // A full disk takes neither a copy nor the new state: the old one must not be missing where it is looked for.
            File.Move(moved, path);
            KeepAtNextWrite(path);
            throw;
        }
    }

    static bool IsDiskFull(IOException e)
    {
        // The systems' error numbers for a full disk or a used-up quota.
        const int LINUX = 28, LINUX_QUOTA = 122, WINDOWS = 112, WINDOWS_HANDLE = 39;
        return (e.HResult & ushort.MaxValue) is LINUX or LINUX_QUOTA or WINDOWS or WINDOWS_HANDLE;
    }

    /// <summary>Path of the copy that holds a file's state before the last write.</summary>
    public static string SpareOf(string path) => path + ".bak";

    /// <summary>
    /// Reads a file, or its spare copy if it can't be read; null if neither can. A missing file is null even if a copy is there.
    /// </summary>
    /// <param name="area">Prefix of the log's lines about the file.</param>
    public static T Read<T>(string path, string area) where T : class, new()
    {
        if (!Path.Exists(path)) return null;
        foreach (string file in (string[])[path, SpareOf(path)])
        {
            try
            {
                if (!Path.Exists(file)) continue;
                var record = Json.Read<T>(File.ReadAllText(file)) ?? throw new FormatException("файл пуст");
                if (file != path) Log.Warn($"{area}: взята запасная копия {file}");
                if (NumberGate.Mend(record) is not "" and var bad)
                {
                    Log.Warn($"{area}: негодные числа заменены исходными ({file}): {bad}");
                    KeepAtNextWrite(path);
                }
                return record;
            }
            catch (Exception e)
            {
                Log.Error($"{area}: не прочитать {file}: {e.Message}");
                KeepAtNextWrite(path);
            }
        }
        return null;
    }

    /// <summary>
    /// Returns what a file holds now, for somebody who joins it with his own changes and writes it back; null if there is none. One
    /// that is damaged counts as none, and the next write keeps it.
    /// </summary>
    public static T ReadToJoin<T>(string path) where T : class
    {
        if (!File.Exists(path)) return null;
        try
        {
            return Json.Read<T>(File.ReadAllText(path));
        }
        catch (FormatException)
        {
            KeepAtNextWrite(path);
            return null;
        }
    }

    /// <summary>
    /// Writes a record after all writes that are on their way, and keeps a copy of the state before. A failure is only reported.
    /// </summary>
    /// <param name="record">a copy that nobody changes any more, as another thread turns it into text</param>
    /// <param name="inPlay">true if play goes on, so that nobody waits for the disk</param>
    /// <param name="join">
    /// Adds to the record (first) what another copy of the game has put into the file (second). Runs on that other thread, too.
    /// </param>
    /// <param name="failed">Called on that other thread if the record can't be written.</param>
    public static void Put<T>(string path, T record, bool inPlay, Action<T, T> join, Action<Exception> failed)
        where T : class, new()
    {
        bool TryWrite()
        {
            try
            {
                Write(path, Joined(path, Json.Write(record, pretty: true), join), spare: true);
                return true;
            }
            catch (Exception e)
            {
                failed(e);
                return false;
            }
        }
        RunInBackground(TryWrite);
        if (!inPlay) Finish();
    }

    static string Joined<T>(string path, string text, Action<T, T> join) where T : class, new()
    {
        try
        {
            if (!File.Exists(path) || Json.Read<T>(File.ReadAllText(path)) is not { } there) return text;
            if (NumberGate.Faults(there) != "") return text;
            var ours = Json.Read<T>(text);
            join(ours, there);
            return Json.Write(ours, pretty: true);
        }
        catch (Exception)
        {
            // Nothing can be learned from a damaged file, and ours must still be written.
            return text;
        }
    }

    /// <summary>
    /// Runs work for the disk on another thread, one thing after the other, and returns what the work returns. The work reports
    /// its failures itself and must not throw.
    /// </summary>
    public static Task<bool> RunInBackground(Func<bool> work)
    {
        App.Quitting -= Finish;
        App.Quitting += Finish;
        return writing = writing.ContinueWith(_ => work(), TaskScheduler.Default);
    }

    /// <summary>Waits until the disk has everything.</summary>
    public static void Finish() => writing.Wait();

    /// <summary>
    /// Gives a file, or a folder in its place, a name that the game never reads or writes, and returns it. Throws when that can't
    /// be done.
    /// </summary>
    public static string SetAside(string path)
    {
        string kept = FreeName(path);
        if (Directory.Exists(path)) Directory.Move(path, kept);
        else File.Move(path, kept);
        return kept;
    }

    /// <summary>
    /// Keeps what is in a file under another name. Returns that name if the file had to be moved instead of copied; otherwise
    /// null.
    /// </summary>
    static string Keep(string path)
    {
        string kept = FreeName(path), moved = null;
        try
        {
            if (Path.Exists(path)) File.Copy(path, kept);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // What can't be copied may still be moved.
            File.Delete(kept);
            moved = SetAside(path);
        }
        unread.Remove(path);
        return moved;
    }

    static void KeepSpare(string path)
    {
        try
        {
            // Whole or not at all: a full disk must not damage the copy that is there.
            if (File.Exists(path)) SafeFile.Write(SpareOf(path), File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Запасная копия не записана: {e.Message}");
        }
    }

    static string FreeName(string path)
    {
        string kept = path + ".broken";
        for (int i = 2; Path.Exists(kept); i++) kept = path + ".broken" + i;
        return kept;
    }
}
