namespace Tarnwel;

// Writes the trap's lines into the run's log, and for a developer also into two files in the project's "Build" folder.
public sealed partial class FreezeTrap
{
    /// <summary>A freeze within this many milliseconds of the program's end is only the window closing.</summary>
    const double CLOSING_MS = 300;

    /// <summary>File that gets every line too; null outside a project, or once writing has failed.</summary>
    string mirror;

    static string InBuild(string name) => Path.Combine(GameConfig.Project, "Build", name);

    void OpenMirror()
    {
        if (GameConfig.Project == null) return;
        mirror = InBuild("freezes.log");
        Mirror($"──── {App.Product} {App.Version} · {DateTime.Now:yyyy-MM-dd HH:mm:ss} · {string.Join(' ', LaunchKeys.All)}");
    }

    void WriteLine()
    {
        RunLog.Line(sb);
        if (mirror != null) Mirror($"{DateTime.Now:HH:mm:ss.fff} {sb}");
    }

    void Mirror(string line)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(mirror));
            File.AppendAllText(mirror, line + "\n");
        }
        catch (Exception error)
        {
            mirror = null;
            Log.Warn(@"Ловушка фризов: Build\freezes.log не пишется — " + error.Message);
        }
    }

    /// <summary>Writes how many freezes the run had. The run's log is still open at this time.</summary>
    protected override void OnQuit()
    {
        if (count > 0 && FrameProf.MsSince(lastAt) < CLOSING_MS)
        {
            (worst, count) = (wasWorst, count - 1);
            sb.Clear().Append("последний фриз — закрытие окна при выходе, в счёт не идёт");
            WriteLine();
        }
        sb.Clear().Append($"фризов за запуск {count}");
        if (count > 0) sb.Append($", худший {worst:0} мс");
        if (ownCount > 0) sb.Append($" · своих (отложенные дела автора) {ownCount}");
        WriteLine();
        RunLog.Flush();
        if (GameConfig.Project == null || !File.Exists(RunLog.Path)) return;
        try { CopyLastRun(RunLog.Path, InBuild("last_run.log"), sb.ToString()); }
        catch (Exception error) { Log.Warn("Ловушка фризов: журнал запуска не скопирован — " + error.Message); }
    }

    /// <summary>
    /// Copies the last run out of a journal. That holds many runs and up to a gigabyte, so it goes through a small buffer.
    /// </summary>
    internal static void CopyLastRun(string journal, string copy, string summary)
    {
        using (var from = new FileStream(journal, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
        using (var to = File.Create(copy))
        {
            from.Position = LastHeader(from);
            from.CopyTo(to);
        }
        File.AppendAllText(copy, summary + "\n");
    }

    /// <summary>
    /// Returns where the last run's first line begins. The journal is searched from its end, in blocks that overlap.
    /// </summary>
    static long LastHeader(Stream journal)
    {
        const int BLOCK = 1 << 16;
        var header = "\n════════ "u8;
        var block = new byte[BLOCK + header.Length];
        for (long end = journal.Length; end > 0; end -= BLOCK)
        {
            long start = journal.Position = Math.Max(0, end - BLOCK);
            int read = journal.ReadAtLeast(block, block.Length, throwOnEndOfStream: false);
            if (block.AsSpan(0, read).LastIndexOf(header) is >= 0 and var at) return start + at + 1;
        }
        return 0;
    }
}
