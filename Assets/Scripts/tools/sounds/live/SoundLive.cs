namespace Tarnwel;

/// <summary>
/// Has new recordings made and old ones cut while the game runs. The work is done by the project's sound program, which
/// answers with lines of JSON.
/// </summary>
public static class SoundLive
{
    /// <summary>Seconds that a program may take: to start, for each recording, and for a cut.</summary>
    const double TIMEOUT_BASE = 60, TIMEOUT_EACH = 20, TRIM_TIMEOUT = 240;
    const string LATE = "помощник не успел", NO_ANSWER = "помощник ничего не вернул",
        NO_SDK = "помощник не запустился: нужен .NET", UNREADABLE = "новый файл не прочитался";

    /// <summary>What the sound program answers about one variant. key: the variant's. error: what went wrong, or empty.</summary>
    [Serializable]
    public sealed class Result
    {
        /// <summary>name, kind: the recording's title and origin. wav: path of its file. peaks: its waveform as text.</summary>
        public string key, name = "", wav, error, kind = "", peaks = "";

        /// <summary>Number that grows with every change of the recording.</summary>
        public int gen;

        /// <summary>dur: length in seconds. peak: the highest sample. a, b: seconds at which the cut begins and ends.</summary>
        public float dur, peak, a, b;
        public bool Failed => !string.IsNullOrEmpty(error);
    }

    /// <summary>A program at work, and what it has said.</summary>
    sealed class Job(List<string> keys, Action<Result> done, double limit)
    {
        readonly List<string> lines = [];

        public readonly List<string> keys = keys;
        public readonly Action<Result> done = done;
        readonly double until = Time.RealNow + limit;
        ChildProcess process;

        public bool Start(IEnumerable<string> command)
        {
            SoundForge.WaitWritten();
            process = Desktop.Start("dotnet", [Program, .. command], GameConfig.Root, output: Hear, errors: static _ => { });
            return process != null;
        }

        /// <summary>Takes a line of the program's output, on another thread.</summary>
        void Hear(string line)
        {
            lock (lines) lines.Add(line.Trim());
        }

        /// <summary>Whether the program took too long and was stopped.</summary>
        public bool Late { get; private set; }

        /// <summary>Whether the program has ended. Asking stops one whose time is up.</summary>
        public bool Over
        {
            get
            {
                if (process.Ended) return true;
                if (Time.RealNow <= until) return false;
                process.Kill();
                return Late = true;
            }
        }

        /// <summary>Returns the program's answers; an empty list if it had to be stopped.</summary>
        public List<Result> Take()
        {
            if (!Late) process.WaitForEnd(milliseconds: 1000);
            process.Dispose();
            lock (lines) return Late ? [] : [.. lines.Where(l => l.StartsWith('{')).Select(Parse).Where(r => r != null)];
        }

        static Result Parse(string line)
        {
            try
            {
                return Json.Read<Result>(line);
            }
            catch (FormatException)
            {
                return null;
            }
        }
    }

    /// <summary>The batch of recordings in work, and the recording that is read or cut; null without one.</summary>
    [Lasting(Because.TOOL)] static Job current, trim;
    [Lasting(Because.TOOL)] static readonly Queue<List<string>> queue = [];

    /// <summary>The variants that wait for a recording, in the queue or in work.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<string> busy = [];
    [Lasting(Because.TOOL)] static readonly Dictionary<string, AudioClip> clips = [];

    /// <summary>By variant: the playlist's sound that is copied into it in place of a new recording.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, int> paste = [];

    /// <summary>What has been finished and not been polled yet.</summary>
    [Lasting(Because.TOOL)] static readonly List<Result> results = [];

    /// <summary>Path of the sound program as ./play has built it; null in an installed copy.</summary>
    static string Program
    {
        get
        {
            string built = Path.Combine(GameConfig.Project ?? "", "tools", "sound", "bin", "Release");
            if (GameConfig.Project == null || !Directory.Exists(built)) return null;
            return Directory.EnumerateFiles(built, "sound.dll", SearchOption.AllDirectories).FirstOrDefault();
        }
    }

    /// <summary>Whether a new recording for a variant is being made or waits for its turn.</summary>
    public static bool Busy(string key) => busy.Contains(key);
    public static bool TrimBusy => trim != null;

    /// <summary>The recording that was made or cut for a variant in this run.</summary>
    public static AudioClip Clip(string key) => clips.GetValueOrDefault(key).Alive();

    /// <summary>Gives a variant this recording, which was cut while the game runs.</summary>
    public static void Adopt(string key, AudioClip clip)
    {
        if (clip != null) clips[key] = clip;
    }

    /// <summary>Makes a variant get a copy of a sound from the playlist instead of a new recording.</summary>
    public static void SetPaste(string key, int item) => paste[key] = item;

    /// <summary>Takes SetPaste back.</summary>
    public static void DropPaste(string key) => paste.Remove(key);

    /// <summary>Whether a sound of the playlist still waits to be copied into a variant.</summary>
    public static bool AwaitsPaste(int item) => paste.ContainsValue(item);

    /// <summary>Makes new recordings, one batch after another; false when there is no program for it.</summary>
    public static bool Start(IEnumerable<string> keys)
    {
        if (Program == null) return false;
        var batch = keys.Where(busy.Add).ToList();
        if (batch.Count > 0) queue.Enqueue(batch);
        Launch();
        return true;
    }

    static void Launch()
    {
        while (current == null && queue.TryDequeue(out var batch))
        {
            var job = new Job(batch, done: null, TIMEOUT_BASE + TIMEOUT_EACH * batch.Count);
            var words = batch.Select(k => ProgramKey(k) + (paste.TryGetValue(k, out int item) ? "=" + item : ""));
            if (job.Start(["live", .. words])) current = job;
            else
                foreach (string key in batch) Finish(key, new() { key = key, error = NO_SDK });
        }
    }

    /// <summary>A variant's key in the program's form: "id:number".</summary>
    public static string ProgramKey(string key) => key.Replace('#', ':');

    static void Finish(string key, Result result)
    {
        busy.Remove(key);
        paste.Remove(key);
        if (!result.Failed)
        {
            if (LoadFile(result.wav, key) is { } clip) clips[key] = clip;
            else result.error = UNREADABLE;
        }
        results.Add(result);
    }

    /// <summary>Returns what has been finished since the last call.</summary>
    public static IReadOnlyList<Result> Poll()
    {
        if (current is { Over: true } job)
        {
            var said = job.Take();
            foreach (string key in job.keys)
                Finish(key, said.FindLast(r => r.key == key) ?? new() { key = key, error = job.Late ? LATE : NO_ANSWER });
            current = null;
            Launch();
        }
        if (results.Count == 0) return [];
        List<Result> finished = [.. results];
        results.Clear();
        return finished;
    }

    /// <summary>Reads or cuts one recording; false while another one is in work, or without the program.</summary>
    public static bool RunTrim(string[] command, Action<Result> done)
    {
        if (trim != null || Program == null) return false;
        var job = new Job([], done, TRIM_TIMEOUT);
        if (!job.Start(["trim", .. command])) return false;
        trim = job;
        return true;
    }

    /// <summary>Gives the result of RunTrim to its caller once the work is over.</summary>
    public static void PollTrim()
    {
        if (trim is not { Over: true } job) return;
        trim = null;
        job.done(job.Take().LastOrDefault() ?? new() { error = job.Late ? LATE : NO_ANSWER });
    }

    /// <summary>Reads a sound from anywhere on the disk; null if it is unreadable.</summary>
    public static AudioClip LoadFile(string path, string name)
    {
        try
        {
            var clip = AudioClip.FromFile(name, path);
            // The file may soon be written again.
            clip.Streamed = false;
            clip.LoadNow();
            return clip.State == ClipState.Loaded ? clip : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
