using System.Runtime.InteropServices;

namespace Tarnwel;

/// <summary>
/// Measures how long the parts of a frame take. Call Start before the work and Add after it. For smaller steps call Mark before
/// the first and Sub after each, with the result of the call before. While the freeze trap is off, each call costs one
/// comparison.
/// </summary>
public static class FrameProf
{
    /// <summary>Slots, one for each part of the game that is measured.</summary>
    public const int WORLD = 0, WORLD_LATE = 1, ROBOTS = 2, ENEMIES = 3, HERO = 4, WALLS = 5, TREE = 6, ASTRO = 7, FLIGHT = 8,
        JET = 9, SMOKE = 10, GPU = 11;

    /// <summary>The slots' names in the log, at the indices above.</summary>
    [Lasting(Because.CATALOG)]
    public static readonly string[] Names =
    [
        "мир", "мир поздний", "роботы", "твари", "герой", "стены", "дерево", "космонавт", "полёт ракеты", "пламя", "дым",
        "отдача видеокарте",
    ];

    /// <summary>Milliseconds of one tick of the machine's clock (<see cref="Time.Ticks"/>), not of the game's.</summary>
    public static readonly double TickMs = 1000.0 / Time.TicksPerSecond;

    /// <summary>Milliseconds that each slot took: in this second, and in the benchmark's stage.</summary>
    [Lasting(Because.TOOL)] public static readonly double[] Ms = new double[Names.Length], Total = new double[Names.Length];

    /// <summary>Bytes by which each slot let the heap grow in this minute.</summary>
    [Lasting(Because.TOOL)] public static readonly double[] Bytes = new double[Names.Length];

    /// <summary>Milliseconds that each named step took in the benchmark's stage.</summary>
    [Lasting(Because.TOOL)] public static readonly Dictionary<string, double> MsBy = [];

    /// <summary>True while the game is paused in the middle of a benchmark's stage, whose milliseconds then stay as they are.</summary>
    [Lasting(Because.TOOL)] public static bool StagePaused;

    /// <summary>Bytes by which each named step let the heap grow in this minute.</summary>
    [Lasting(Because.TOOL)] public static readonly Dictionary<string, double> MemBy = [];

    /// <summary>The slowest step that <see cref="Mem"/> ended in this frame, and in the one before, and their milliseconds.</summary>
    [Lasting(Because.TOOL)] public static string SlowStep, LastSlowStep;
    [Lasting(Because.TOOL)] public static double SlowMs, LastSlowMs;

    /// <summary>Bytes of the heap at the last Start, and at the end of the last named step, before which memMark is −1.</summary>
    [Lasting(Because.TOOL)] static long startMem, memMark = -1;

    /// <summary>Timestamp at which the last named step ended; 0 before that.</summary>
    [Lasting(Because.TOOL)] static long stepAt;

    /// <summary>Returns the time, for <see cref="Add"/>, and notes the heap's size; 0 while nobody measures.</summary>
    public static long Start()
    {
        if (FreezeTrap.I == null) return 0;
        startMem = Counters.HeapBytes;
        return Time.Ticks;
    }

    /// <summary>
    /// Adds to a slot the time since <see cref="Start"/> returned "from", and the growth of the heap since the last Start of any
    /// slot: if another part is measured within this one, what this one allocated before that isn't counted.
    /// </summary>
    public static void Add(int slot, long from)
    {
        if (from == 0) return;
        AddMs(slot, MsSince(from));
        Bytes[slot] += Math.Max(0, Counters.HeapBytes - startMem);
    }

    public static void AddMs(int slot, double ms)
    {
        if (FreezeTrap.I == null) return;
        Ms[slot] += ms;
        if (!StagePaused) Total[slot] += ms;
    }

    /// <summary>Returns the time, for <see cref="Sub"/>; 0 while nobody measures.</summary>
    public static long Mark() => FreezeTrap.I == null ? 0 : Time.Ticks;

    /// <summary>Ends a named small step that began at a given time; returns the beginning of the next.</summary>
    public static long Sub(string name, long from)
    {
        if (from == 0) return 0;
        long now = Time.Ticks;
        if (!StagePaused) Charge(MsBy, name, TickMs * (now - from));
        return now;
    }

    /// <summary>Ends a named step: all time and new memory since the last call count as the step's.</summary>
    public static void Mem(string name)
    {
        if (FreezeTrap.I != null) EndStep(name);
    }

    internal static double MsSince(long ticks) => TickMs * (Time.Ticks - ticks);

    internal static void NextFrame() => (LastSlowStep, LastSlowMs, SlowStep, SlowMs) = (SlowStep, SlowMs, null, 0);

    static void EndStep(string name)
    {
        long now = Time.Ticks, heap = Counters.HeapBytes;
        if (stepAt != 0)
        {
            double ms = TickMs * (now - stepAt);
            if (!StagePaused) Charge(MsBy, name, ms);
            if (ms > SlowMs) (SlowStep, SlowMs) = (name, ms);
        }
        if (memMark >= 0 && heap > memMark) Charge(MemBy, name, heap - memMark);
        (stepAt, memMark) = (now, heap);
    }

    static void Charge(Dictionary<string, double> steps, string name, double more) =>
        CollectionsMarshal.GetValueRefOrAddDefault(steps, name, out _) += more;
}
