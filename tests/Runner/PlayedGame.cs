using System.Diagnostics;

namespace Tarnwel.Runner;

/// <summary>
/// The game that ./play starts, in a window and with an empty player's folder. It is played here by key presses; the test looks
/// at the screen and reads the game's log.
/// </summary>
sealed class PlayedGame : IDisposable
{
    /// <summary>Milliseconds between two looks at what the game has said.</summary>
    const int LOOK_MS = 50;

    /// <summary>Number of the last lines, and of the last errors, that a failure quotes.</summary>
    const int LAST_LINES = 8;

    readonly string home = Directory.CreateTempSubdirectory("tarnwel-play").FullName;
    readonly VirtualScreen screen;
    readonly Process process;
    readonly List<string> said = [], errors = [];
    readonly string logFile, photoFile;

    /// <summary>The number of lines that are done with: the next search begins after them.</summary>
    int heard;

    public Keys Keys { get; }

    /// <param name="name">The name of the files that get the game's log and its last picture.</param>
    public PlayedGame(string name)
    {
        (logFile, photoFile) = ($"TestResults/{name}.log", $"TestResults/{name}.png");
        screen = new(home);
        Keys = new(screen.Name);
        process = Process.Start(new ProcessStartInfo("./play")
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            Environment = { ["TMPDIR"] = home, ["XDG_DATA_HOME"] = home, ["DISPLAY"] = screen.Name },
        });
        process.OutputDataReceived += (_, line) => Hear(line.Data, said);
        process.ErrorDataReceived += (_, line) => Hear(line.Data, errors);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    void Hear(string line, List<string> where)
    {
        if (line == null) return;
        lock (said)
        {
            where.Add(line);
            File.AppendAllText(logFile, line + "\n");
        }
    }

    /// <summary>Waits until the game says this, and returns the line.</summary>
    public string Await(string words, double seconds)
    {
        string line = null;
        Until(() => (line = TakeLine(words)) != null, seconds, $"It never said “{words}”");
        return line;
    }

    /// <summary>
    /// Returns the next line with these words, or null if it hasn't come yet. That line and all before it are then done with.
    /// </summary>
    public string TakeLine(string words)
    {
        lock (said)
        {
            int found = said.FindIndex(heard, line => line.Contains(words));
            if (found < 0) return null;
            heard = found + 1;
            return said[found];
        }
    }

    void Until(Func<bool> done, double seconds, string otherwise)
    {
        for (var clock = Stopwatch.StartNew(); ; Thread.Sleep(LOOK_MS))
        {
            // Asked before "done": the last words of an ended game may still be on their way, and WaitForExit awaits them.
            bool ended = process.HasExited;
            if (ended) process.WaitForExit();
            if (done()) return;
            if (ended) throw Failed($"{otherwise}, and ended with code {process.ExitCode}");
            if (clock.Elapsed.TotalSeconds > seconds) throw Failed($"{otherwise} within {seconds} s");
        }
    }

    /// <summary>Photographs the screen and keeps the picture. A blank one is a failure.</summary>
    public void Look()
    {
        var photo = Photograph();
        if (photo.Blank) throw Failed("The screen is blank");
    }

    Photo Photograph()
    {
        var photo = new Photo(screen.PixelFile);
        photo.Keep(photoFile);
        return photo;
    }

    /// <summary>Waits until the game ends, and returns its exit code.</summary>
    public int AwaitEnd(double seconds)
    {
        if (!process.WaitForExit(TimeSpan.FromSeconds(seconds))) throw Failed($"It didn't end within {seconds} s");
        // Without a time limit it also awaits the last lines that the game has said.
        process.WaitForExit();
        return process.ExitCode;
    }

    /// <summary>Makes an error that also tells what was last seen and said.</summary>
    public Exception Failed(string what)
    {
        if (!process.HasExited) Photograph();
        lock (said)
            return new InvalidOperationException($"{what}. Its picture is {photoFile}; the last that it said:\n" +
                string.Join('\n', said.TakeLast(LAST_LINES).Concat(errors.TakeLast(LAST_LINES))));
    }

    public void Dispose()
    {
        if (!process.HasExited) process.Kill(entireProcessTree: true);
        process.WaitForExit();
        Keys.Dispose();
        screen.Dispose();
        Directory.Delete(home, recursive: true);
    }
}
