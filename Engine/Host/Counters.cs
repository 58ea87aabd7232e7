namespace Tarnwel.Engine;

/// <summary>Figures about the running frame.</summary>
public static class Counters
{
    public static int Draws { get; internal set; }
    public static int Batches { get; internal set; }
    public static int MaterialChanges { get; internal set; }
    public static int Vertices { get; internal set; }
    public static long UploadedBytes { get; internal set; }
    public static string BatchBreaks => "";

    /// <summary>Milliseconds of the last frame; NaN when not known.</summary>
    public static float CpuMs { get; internal set; } = float.NaN;
    public static float RenderMs { get; internal set; } = float.NaN;
    public static float GpuMs { get; internal set; } = float.NaN;
    public static float WaitMs { get; internal set; } = float.NaN;

    public static long HeapBytes => GC.GetTotalMemory(false);
    public static long AllocatedBytes => GC.GetAllocatedBytesForCurrentThread();
    public static int Collections(int generation) => GC.CollectionCount(generation);

    internal static float MsSince(long ticks) => (Time.Ticks - ticks) * 1000f / Time.TicksPerSecond;

    /// <summary>Times a named part of the frame until it is disposed.</summary>
    public static Timing Measure(string name) => default;

    public readonly struct Timing : IDisposable
    {
        public void Dispose() { }
    }
}
