using System.Diagnostics;

namespace Tarnwel;

/// <summary>Writes figures about the frames into the log, in runs with "--perf", "--hitch" and "--camtrace".</summary>
sealed class PerfLog(World w)
{
    /// <summary>Seconds between two reports.</summary>
    const float PERF_EVERY = 5;

    /// <summary>Milliseconds from which a frame is logged as a hitch.</summary>
    const double HITCH_MS = 25;

    // The fields that begin with "perf" count from the last report.

    /// <summary>Seconds of all frames together; NaN without "--perf".</summary>
    float perfSum = float.NaN;

    /// <summary>Seconds of the longest frame.</summary>
    float perfWorst;

    /// <summary>Sum of the frames' squared seconds.</summary>
    double perfRealSq;

    /// <summary>Sums of the world's steps in seconds, and of their squares.</summary>
    double perfStepSum, perfStepSq;

    /// <summary>Number of frames, and of those that took more than one and a half times as long as usual.</summary>
    int perfFrames, perfLong;

    /// <summary>Garbage collections of the run until the last report; −1 before the first frame.</summary>
    int perfGc = -1;

    /// <summary>Shapes that the painter has drawn, and things that were left out because nobody saw them.</summary>
    int perfDrawn, perfCulled;

    [Lasting(Because.LAUNCH_KEY)] static bool? hitchOn;

    /// <summary>Time since the last frame's late pass began.</summary>
    readonly Stopwatch hitchWatch = new();

    /// <summary>Garbage collections of the run until that late pass.</summary>
    int hitchGc;

    /// <summary>The hero's x in the last frame, NaN before the first.</summary>
    float traceHeroX = float.NaN;

    /// <summary>Seconds of a frame, smoothed.</summary>
    float traceDt;

    /// <summary>Seconds that the last frame really took. Time.RealDelta is the world's step, which FramePace evens out.</summary>
    static float RealFrame => FramePace.RealDt > 0 ? FramePace.RealDt : Time.RealDelta;

    static int Collections => Counters.Collections(generation: 0);

    public void StartPerf() => perfSum = 0;

    /// <summary>Adds a frame to the report of "--perf".</summary>
    public void Perf()
    {
        if (float.IsNaN(perfSum)) return;
        float real = RealFrame, step = Time.RealDelta;
        if (perfGc < 0) perfGc = Collections;
        perfFrames++;
        perfSum += real;
        perfRealSq += (double)real * real;
        perfStepSum += step;
        perfStepSq += (double)step * step;
        perfWorst = Math.Max(perfWorst, real);
        float period = FramePace.Period > 0 ? FramePace.Period : perfSum / perfFrames;
        if (real > 1.5f * period) perfLong++;
        perfDrawn += Painter.I.Drawn;
        perfCulled += Painter.I.Culled;
        if (perfSum >= PERF_EVERY) ReportPerf();
    }

    void ReportPerf()
    {
        double n = perfFrames;
        Log.Info($"perf t={Time.SinceStart:F0} avg={perfSum / n * 1000:F1}мс worst={perfWorst * 1000:F1}мс кадров={perfFrames} " +
            $"разброс=±{Spread(perfSum / n, perfRealSq / n):F2}мс длинных={perfLong} " +
            $"шаг мира ±{Spread(perfStepSum / n, perfStepSq / n):F2}мс " +
            $"ровняю={(FramePace.Locked ? "да" : "нет")} развёртка={Display.CurrentMode.Rate:F2}Гц vsync={Display.VSync} " +
            $"сборок мусора={Collections - perfGc} врагов={w.Enemies.Count} роботов={w.Robots.Count} " +
            $"стадо={w.fauna?.Beasts.Count ?? 0} примитивов={Painter.I.Pool} " +
            $"(в кадре {perfDrawn / perfFrames}, отсечено {perfCulled / perfFrames}) память={Megabytes:F1}МБ");
        perfSum = perfWorst = 0;
        perfRealSq = perfStepSum = perfStepSq = 0;
        perfFrames = perfLong = perfDrawn = perfCulled = 0;
        perfGc = Collections;
    }

    /// <summary>Returns the standard deviation in milliseconds, from means in seconds.</summary>
    static double Spread(double mean, double meanOfSquares) => Math.Sqrt(Math.Max(0, meanOfSquares - mean * mean)) * 1000;

    static double Megabytes => Counters.HeapBytes / 1048576.0;

    /// <summary>Logs a frame that took long or collected garbage. It is measured from the start of one late pass to the next.</summary>
    /// <param name="updMs">Milliseconds that the world has worked in this frame.</param>
    /// <param name="lateMs">Milliseconds that its late pass took in the last frame.</param>
    public void HitchProbe(double updMs, double lateMs)
    {
        hitchOn ??= Array.IndexOf(App.Args, "--hitch") >= 0;
        if (hitchOn == false) return;
        double ms = hitchWatch.Elapsed.TotalMilliseconds;
        int collected = Collections - hitchGc;
        if (hitchWatch.IsRunning && (ms > HITCH_MS || collected > 0))
            Log.Info($"Рывок: {ms:0.0} мс (мир {updMs:0.0}, поздний {lateMs:0.0}), сборок мусора {collected}, " +
                $"память {Megabytes:0.0} МБ, t={WorldTime.Now:0.0}");
        hitchGc = Collections;
        hitchWatch.Restart();
    }

    /// <summary>Logs how hero and camera moved in this frame.</summary>
    /// <param name="camWas">The camera's x before it caught up with the hero.</param>
    public void TraceCamera(float camWas)
    {
        if (!w.Protagonist.Lives()) return;
        float real = RealFrame, x = w.Protagonist.X, camX = w.camX;
        traceDt = traceDt > 0 ? traceDt + (real - traceDt) * 0.05f : real;
        float step = float.IsNaN(traceHeroX) ? 0 : x - traceHeroX;
        traceHeroX = x;
        string late = real > 1.6f * traceDt ? " !!" : "";
        Log.Info($"ход: кадр {Time.Frame} dt {real * 1000:F1} мс{late} мир {Time.RealDelta * 1000:F2} мс " +
            $"герой {x:F2} шаг {step:F2} камера {camWas:F2} -> {camX:F2} " +
            $"герой-камера {x - camX:F2} опережение {w.V.look:F1} {GpuWarm.Report}");
    }
}
