using System.Runtime;
using System.Text;

namespace Tarnwel;

/// <summary>
/// Times each frame from its first script to the next frame's, and writes into the run's log those that took too long, with
/// what held them up. It runs with "--freezes" and in a benchmark; the profiler measures only while it does.
/// </summary>
[RunOrder(-32100), NotSaved("замеряет кадры")]
public sealed partial class FreezeTrap : Component
{
    public const string KEY = "--freezes";

    /// <summary>Milliseconds from which a frame is a freeze, and from which it is slow.</summary>
    const double FREEZE_MS = 50, SLOW_MS = 20;

    /// <summary>Bytes in a megabyte.</summary>
    const double MEGABYTE = 1 << 20;

    /// <summary>Maximum number of sheets that a line names.</summary>
    const int NAMES = 6;

    /// <summary>Characters of slow spots after which no more are added.</summary>
    const int SPOTS_LENGTH = 600;

    [Lasting(Because.PROGRAM)] public static FreezeTrap I { get; private set; }

    /// <summary>sb: the line that is being written. loaded, spots: this frame's sheets and slow spots, for that line.</summary>
    readonly StringBuilder sb = new(512), loaded = new(256), spots = new(256);

    /// <summary>Timestamps at which the frame and its early step began.</summary>
    long frameAt, fixedAt;

    /// <summary>Bytes of the heap when the frame began.</summary>
    long mem;

    /// <summary>Number of this frame's early steps (the engine makes exactly one), and milliseconds of their scripts.</summary>
    int fixedSteps;
    double fixedMs;

    /// <summary>Number of sheets that were loaded, or read back from the graphics card, in this frame.</summary>
    int loads;

    /// <summary>Garbage collections of each generation until the frame began.</summary>
    int gc0, gc1, gc2;

    /// <summary>Names of work in this frame that is known to be slow; null without any.</summary>
    string own;
    double ownMs;

    /// <summary>Milliseconds from the last frame's beginning to the end of its late pass.</summary>
    public double ScriptsMs { get; private set; }

    /// <summary>Number of timed parts of the frame. Only a development build has any.</summary>
    public static int ThingCount => App.DevelopmentBuild ? Counters.Markers.Count : 0;
    public static string ThingName(int i) => Counters.Markers[i].Name;
    public static long ThingNs(int i) => Counters.Markers[i].Nanoseconds;

    /// <summary>Returns the time, for <see cref="Spot"/>; 0 while nobody measures.</summary>
    public static long SpotStart() => FrameProf.Mark();

    /// <summary>Adds something to the report if it took at least a millisecond.</summary>
    /// <param name="from">What <see cref="SpotStart"/> returned before it.</param>
    public static void Spot(string what, long from)
    {
        if (from == 0 || I == null || I.spots.Length > SPOTS_LENGTH) return;
        if (FrameProf.MsSince(from) is >= 1 and var ms) I.spots.Append($" {what} {ms:0} мс;");
    }

    /// <summary>Notes work that is known to be slow. A freeze that is mostly such work is counted apart.</summary>
    public static void Own(string what, double ms)
    {
        if (I == null) return;
        I.ownMs += ms;
        if (I.own == null) I.own = what;
        else if (!I.own.Contains(what)) I.own += ", " + what;
    }

    /// <summary>Adds a sheet to those of <see cref="loads"/>.</summary>
    public static void Loaded(string sheet)
    {
        if (I != null && ++I.loads <= NAMES) I.loaded.Append(I.loads > 1 ? ", " : "").Append(sheet);
    }

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (!App.Batch && (LaunchKeys.Has(KEY) || Bench.Asked)) Begin();
    }

    internal static void Begin()
    {
        if (I != null) return;
        var home = new SceneObject("FreezeTrap");
        home.Keep();
        I = home.Add<FreezeTrap>();
        home.Add<FreezeTrapLate>();
        I.OpenMirror();
        I.minGc = Counters.Collections(generation: 0);
        if (App.DevelopmentBuild)
        {
            Counters.MeasuresScripts = true;
            RunLog.Line($"ловушка фризов: отладочная сборка — в строке фриза вещи по именам, отметок скриптов {ThingCount}");
        }
        Camera.Before += I.CameraBegins;
        Camera.After += I.CameraEnds;
        RunLog.Line($"ловушка фризов: порог {FREEZE_MS} мс, сводка секунды с кадров длиннее {SLOW_MS} мс · " +
            $"сборка мусора целиком, режим {GCSettings.LatencyMode}");
    }

    protected override void OnEarly() => fixedAt = Time.Ticks;

    internal void EarlyDone()
    {
        fixedSteps++;
        fixedMs += FrameProf.MsSince(fixedAt);
    }

    protected override void OnFrame()
    {
        // Else the next step, which is the first scripts', would be blamed for it.
        FrameProf.Mem("отрисовка и ожидание экрана");
        long now = Time.Ticks, heap = Counters.HeapBytes;
        int c0 = Counters.Collections(0), c1 = Counters.Collections(1), c2 = Counters.Collections(2);
        if (frameAt != 0)
        {
            double ms = FrameProf.TickMs * (now - frameAt);
            if (ms > FREEZE_MS) Report(ms, c0 - gc0, c1 - gc1, c2 - gc2, heap - mem, heap);
            // Sums of this second (sec…) and of this minute (min…).
            secGrow += Math.Max(0, heap - mem);
            if (memScripts >= 0) minRest += Math.Max(0, heap - memScripts);
            memScripts = -1;

            // A collection of an older generation counts as one of the youngest too.
            Second(now, ms, c0 - gc0);
        }
        (frameAt, mem, gc0, gc1, gc2) = (now, heap, c0, c1, c2);
        (loads, own, ownMs) = (0, null, 0);
        loaded.Clear();
        spots.Clear();
        FrameProf.NextFrame();
    }

    internal void ScriptsDone()
    {
        ScriptsMs = FrameProf.MsSince(frameAt);
        FrameProf.Mem("после позднего мира: чужие OnLate");
        memScripts = Counters.HeapBytes;
        minScripts += Math.Max(0, memScripts - mem);
        (fixedMs, fixedSteps) = (0, 0);
    }

    protected override void OnGone()
    {
        Camera.Before -= CameraBegins;
        Camera.After -= CameraEnds;
        I = null;
    }
}
