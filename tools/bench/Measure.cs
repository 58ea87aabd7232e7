namespace Bench;

/// <summary>Prints the median of several runs, each of which is the median of its frames.</summary>
static class Measure
{
    const int RUNS = 5, FRAMES = 60;

    public static void Frames(string what, Action change)
    {
        long bytes = 0;
        TimeSpan worked = Environment.CpuUsage.TotalTime;
        double ms = Median(RUNS, () => Median(FRAMES, () =>
        {
            long from = Time.Ticks, before = Counters.AllocatedBytes;
            change();
            App.Frame();
            bytes = Counters.AllocatedBytes - before;
            return Ms(from);
        }));
        // On a busy machine the work of all cores together tells more than the clock.
        double work = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / (RUNS * FRAMES);
        Console.WriteLine($"{ms,8:F2} ms  {what}: {work:F1} ms of work, {Counters.Last.Draws} draws, {bytes} bytes allocated");
    }

    /// <summary>What the game does in a frame, and the layer until it has a list of draws.</summary>
    public static void Own(string what, Action change)
    {
        long bytes = Counters.AllocatedBytes;
        double ms = Median(RUNS, () => Median(FRAMES, () =>
        {
            change();
            App.Frame();
            var last = Counters.Last;
            return last.CpuMs - last.RenderMs + Counters.Markers.Sum(m => m.Name.StartsWith("pictures") ? m.Nanoseconds / 1e6 : 0);
        }));
        Console.WriteLine($"{ms,8:F2} ms  {what}: {(Counters.AllocatedBytes - bytes) / (RUNS * FRAMES)} bytes allocated a frame");
    }

    /// <summary>The processor's time alone: what the change costs, and what the layer does more because of it.</summary>
    public static void Layer(string what, Action change)
    {
        double ms = Median(RUNS, () => Median(FRAMES, () =>
        {
            long from = Time.Ticks;
            change();
            double spent = Ms(from);
            App.Frame();
            return spent;
        }));
        Console.WriteLine($"{ms,8:F2} ms  {what}");
    }

    static double Ms(long from) => (Time.Ticks - from) * 1000.0 / Time.TicksPerSecond;

    static double Median(int count, Func<double> measure)
    {
        var all = new double[count];
        for (int i = 0; i < count; i++) all[i] = measure();
        Array.Sort(all);
        return all[count / 2];
    }
}
