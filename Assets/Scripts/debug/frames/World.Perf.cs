/*
 * Sums up frame times, heap and garbage collections for the World and logs them in three separate
 * ways. Perf adds a frame to running sums until they span PERF_EVERY seconds, then ReportPerf logs
 * averages and spreads and empties them. HitchProbe times the gap between its own calls, and
 * TraceCamera logs a line at each call while the hero lives. Reports and hitches keep separate
 * baselines of the collection count, so neither resets the other's.
 */
using System.Diagnostics;

namespace Tarnwel;

// Figures about the frames for runs with "--perf", "--hitch" and "--camtrace".
public partial class World
{
    const float PERF_EVERY = 5;
    const double HITCH_MS = 25;

    /// <summary>Seconds into the report that is being gathered; not a number when nobody wants any.</summary>
    float perf = float.NaN;
    float perfSum, perfWorst;
    /// <summary>
    /// Sums of squares let Spread work without a list of frames.
    /// </summary>
    double perfRealSq, perfStepSum, perfStepSq;
    /// <summary>
    /// −1 in perfGc means no baseline yet; the first frame takes one, so earlier collections aren't
    /// reported.
    /// </summary>
    int perfFrames, perfLong, perfGc = -1, perfDrawn, perfCulled;

    [Lasting(Because.LAUNCH_KEY)] static bool? hitchOn;
    readonly Stopwatch hitchWatch = new();
    int hitchGc;

    float traceHeroX = float.NaN, traceDt;

    static float RealFrame => FramePace.RealDt > 0 ? FramePace.RealDt : Time.RealDelta;

    static int Collections => Counters.Collections(0);

    void Perf()
    {
        float real = RealFrame, step = Time.RealDelta;
        if (perfGc < 0) perfGc = Collections;
        perfFrames++;
        perf += real;
        perfSum += real;
        perfRealSq += (double)real * real;
        perfStepSum += step;
        perfStepSq += (double)step * step;
        perfWorst = Math.Max(perfWorst, real);
        // With a period of 16 ms, a frame above 24 ms is long. Without a period, the average so
        // far, this frame included, stands in.
        float period = FramePace.Period > 0 ? FramePace.Period : perfSum / perfFrames;
        if (real > 1.5f * period) perfLong++;
        perfDrawn += Painter.I.Drawn;
        perfCulled += Painter.I.Culled;
        // NaN plus a number stays NaN and compares as false, so no report comes until perf is set
        // to a number.
        if (perf >= PERF_EVERY) ReportPerf();
    }

    void ReportPerf()
    {
        double n = perfFrames;
        Log.Info($"perf t={Time.SinceStart:F0} avg={perfSum / n * 1000:F1}мс worst={perfWorst * 1000:F1}мс кадров={perfFrames} " +
            $"разброс=±{Spread(perfSum / n, perfRealSq / n):F2}мс длинных={perfLong} " +
            $"шаг мира ±{Spread(perfStepSum / n, perfStepSq / n):F2}мс " +
            $"ровняю={(FramePace.Locked ? "да" : "нет")} развёртка={Display.Current.Rate:F2}Гц vsync={Display.VSync} " +
            $"сборок мусора={Collections - perfGc} врагов={Enemies.Count} роботов={Robots.Count} " +
            $"стадо={fauna?.Beasts.Count ?? 0} примитивов={Painter.I.Pool} " +
            $"(в кадре {perfDrawn / perfFrames}, отсечено {perfCulled / perfFrames}) память={Megabytes:F1}МБ");
        perf = perfSum = perfWorst = 0;
        perfRealSq = perfStepSum = perfStepSq = 0;
        perfFrames = perfLong = perfDrawn = perfCulled = 0;
        perfGc = Collections;
    }

    /// <summary>The standard deviation in milliseconds.</summary>
    static double Spread(double mean, double meanOfSquares) => Math.Sqrt(Math.Max(0, meanOfSquares - mean * mean)) * 1000;

    static double Megabytes => Counters.HeapBytes / 1048576.0;

    /// <summary>Spans a whole frame, from one late pass to the next.</summary>
    void HitchProbe()
    {
        hitchOn ??= Array.IndexOf(App.Args, "--hitch") >= 0;
        if (hitchOn == false) return;
        double ms = hitchWatch.Elapsed.TotalMilliseconds;
        int collected = Collections - hitchGc;
        // On the first call the watch isn't running and hitchGc is still 0, so there is nothing to
        // compare with.
        if (hitchWatch.IsRunning && (ms > HITCH_MS || collected > 0))
            Log.Info($"Рывок: {ms:0.0} мс (мир {updMs:0.0}, поздний {lateMs:0.0}), сборок мусора {collected}, " +
                $"память {Megabytes:0.0} МБ, t={WorldTime.Now:0.0}");
        // Both baselines are taken after logging, so the line's own cost isn't blamed on the next
        // frame.
        hitchGc = Collections;
        hitchWatch.Restart();
    }

    /// <param name="camWas">where the camera stood before it caught up with the hero</param>
    void TraceCamera(float camWas)
    {
        if (!Protagonist.Lives()) return;
        float real = RealFrame, x = Protagonist.X;
        // Moves a twentieth of the way to the new frame: from 16 ms, one of 40 ms gives 17.2, and
        // 40 exceeds 1.6 × 17.2, so it is marked.
        traceDt = traceDt > 0 ? traceDt + (real - traceDt) * 0.05f : real;
        // After a spell without a living hero, the step spans the whole gap, since traceHeroX kept
        // its old value.
        float step = float.IsNaN(traceHeroX) ? 0 : x - traceHeroX;
        traceHeroX = x;
        string late = real > 1.6f * traceDt ? " !!" : "";
        Log.Info($"ход: кадр {Time.Frame} dt {real * 1000:F1} мс{late} мир {Time.RealDelta * 1000:F2} мс " +
            $"герой {x:F2} шаг {step:F2} камера {camWas:F2} -> {camX:F2} " +
            $"герой-камера {x - camX:F2} опережение {V.look:F1} {GpuWarm.Report}");
    }
}
