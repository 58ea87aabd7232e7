using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Tarnwel;

// Packs the archive. The newest logs come first, so that the oldest are left out once it is full.
public static partial class PhoneLogs
{
    /// <summary>Bytes from which on no further file is added to the archive.</summary>
    const int CAP = 48 << 20;

    [Lasting(Because.CATALOG)]
    static readonly string[]
        PLAYER_FILES = ["stats.json", "slot.txt", "prefs.json", "touch.json"],
        SLOTS        = ["save1", "save2", "save3"],
        LOG_FOLDERS  = [.. SLOTS, "debug_runs", "logs", "saves"];

    /// <param name="count">Number of files in the archive, besides the note about the machine.</param>
    public static byte[] Pack(out int count)
    {
        RunLog.Flush();
        count = 0;
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            using (var note = new StreamWriter(zip.CreateEntry("phone.txt").Open()))
                note.Write($"{App.Device}\n{App.System}\n{App.GraphicsDevice}\n{App.Version}\n" +
                    $"экран {Display.Width}×{Display.Height}\n");
            foreach (string file in Candidates().Where(File.Exists))
                if (bytes.Length <= CAP && Add(zip, file)) count++;
        }
        return bytes.ToArray();
    }

    static string Own(params string[] names) => Path.Combine([Folders.Persistent, .. names]);

    static IEnumerable<string> Candidates()
    {
        var logs = LOG_FOLDERS.SelectMany(folder => FilesOf(folder, "*.log")).Concat(FilesOf("bench", "bench_*.json"));
        return PLAYER_FILES.Select(name => Own(name)).Concat(SLOTS.SelectMany(PartyOf))
            .Concat(logs.OrderByDescending(File.GetLastWriteTimeUtc));
    }

    static string[] FilesOf(string folder, string pattern) =>
        Directory.Exists(Own(folder)) ? Directory.GetFiles(Own(folder), pattern) : [];

    /// <summary>
    /// Returns the file that names a slot's present party, and that party's file. A name that contains a path is refused, because
    /// it could fetch any file.
    /// </summary>
    static string[] PartyOf(string slot)
    {
        string pointer = Own(slot, "continue.txt"), name = UpdateCheck.Read(pointer);
        return string.IsNullOrEmpty(name) || name.AsSpan().ContainsAny(@"/\:") ? [pointer] : [pointer, Own(slot, name + ".json")];
    }

    static bool Add(ZipArchive zip, string file)
    {
        try
        {
            using var from = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            string name = Path.GetRelativePath(Folders.Persistent, file).Replace('\\', '/');
            using var reader = new StreamReader(from);
            using var to = new StreamWriter(zip.CreateEntry(name, CompressionLevel.Optimal).Open()) { NewLine = "\n" };
            while (reader.ReadLine() is { } line) to.WriteLine(Nameless(line));
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"В логи не попал {Path.GetFileName(file)}: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Takes names and addresses out of a line: the path of the player's files holds his name, and a party that he joined holds a
    /// friend's address.
    /// </summary>
    static string Nameless(string line)
    {
        string home = Path.GetFileName(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));
        foreach (string name in new[] { home, Environment.UserName })
            if (name != "" && line.Contains(name)) line = Regex.Replace(line, $@"(?<=[/\\]){Regex.Escape(name)}(?![\w.-])", "~");
        return JoinedHost.Replace(line, "…");
    }

    /// <summary>
    /// Finds the address of a host: after the launch key, and in two messages of Lockstep.Begin.cs, whose words it must match.
    /// </summary>
    [GeneratedRegex(@"(?<=--net-join[= ]|Сеть: гость, к )\S+|(?<=до )\S+(?= не добраться)")]
    private static partial Regex JoinedHost { get; }
}
