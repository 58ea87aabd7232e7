namespace Tarnwel;

/// <summary>
/// A thread of its own that notices when the game hangs, and tells where: once for each hang. Only network play starts it.
/// </summary>
public static class Watchdog
{
    /// <summary>Milliseconds without a sign of life that count as a hang, and between two checks.</summary>
    const int STALL_MS = 10000, CHECK_MS = 1000;

    /// <summary>The last mark that the main thread has passed.</summary>
    [Lasting(Because.PROGRAM)] static volatile string where = "";

    /// <summary>Number of marks that the main thread has passed.</summary>
    [Lasting(Because.PROGRAM)] static volatile int beat;
    [Lasting(Because.PROGRAM)] static Thread thread;

    /// <summary>Watches from now until the program ends.</summary>
    public static void Start() => Start(CHECK_MS);

    /// <param name="checkMs">
    /// Milliseconds between two checks. Ten of them without a new mark count as a hang, however short they are.
    /// </param>
    internal static void Start(int checkMs)
    {
        if (thread != null) return;
        var ended = new ManualResetEventSlim();
        App.Quitting += ended.Set;
        thread = new(() => Watch(checkMs, ended)) { Name = "Watchdog", IsBackground = true };
        thread.Start();
    }

    /// <summary>Notes that the main thread has come to a place, which proves that it doesn't hang.</summary>
    public static void Mark(string at)
    {
        where = at;
        beat++;
    }

    static void Watch(int checkMs, ManualResetEventSlim ended)
    {
        int seen = -1, quietChecks = 0;
        while (!ended.Wait(checkMs))
        {
            int now = beat;
            if (now != seen) (seen, quietChecks) = (now, 0);
            else if (++quietChecks == STALL_MS / CHECK_MS)
                Log.Error($"Сторож: главный поток стоит {STALL_MS / 1000} с — последняя отметка: {where}, такт {Dice.Tick}");
        }
    }
}
