using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// Figures over many frames. Times are those that the game's thread worked, so a busy machine changes them little.
/// </summary>
static partial class Measure
{
    /// <summary>Returns the median of these numbers. The array is sorted in place.</summary>
    public static double Median(double[] all)
    {
        Array.Sort(all);
        return all[all.Length / 2];
    }

    /// <summary>Plays frames, with a change before each; returns the median, in milliseconds of work.</summary>
    public static double Frame(int frames, Action change)
    {
        var all = new double[frames];
        for (int i = 0; i < frames; i++) all[i] = Milliseconds(() => { change(); App.Frame(); });
        return Median(all);
    }

    /// <summary>Milliseconds that something keeps this thread at work.</summary>
    public static double Milliseconds(Action what)
    {
        double from = SecondsWorked;
        what();
        return (SecondsWorked - from) * 1000;
    }

    /// <summary>Bytes that this thread allocates meanwhile.</summary>
    public static double Bytes(Action what)
    {
        long before = Counters.AllocatedBytes;
        what();
        return Counters.AllocatedBytes - before;
    }

    /// <summary>Seconds that this thread has worked; outside Linux, those that have passed.</summary>
    public static double SecondsWorked
    {
        get
        {
            const int THIS_THREAD = 3;
            if (!OperatingSystem.IsLinux()) return Time.Ticks / (double)Time.TicksPerSecond;
            clock_gettime(THIS_THREAD, out var time);
            return time.Seconds + time.Nanoseconds * 1e-9;
        }
    }

    readonly record struct Moment(long Seconds, long Nanoseconds);

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Moment time);
}
