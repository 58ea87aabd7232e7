namespace Tarnwel.Engine;

/// <summary>
/// Figures about the frames. Counts of what is drawn begin at 0 in each; <see cref="LastFrame"/> holds those of the last whole frame.
/// </summary>
public static class Counters
{
    static readonly Dictionary<string, Marker> byName = [];
    static readonly List<Marker> markers = [];
    static long frameBegan, allocatedBefore;

    public static FrameFigures LastFrame { get; private set; }

    /// <summary>Calls to the graphics card that draw something.</summary>
    public static int Draws { get; internal set; }

    /// <summary>Groups of things that a camera means to draw in one call each. Some groups take several calls.</summary>
    public static int Batches { get; internal set; }
    public static int MaterialChanges { get; internal set; }
    public static int Vertices { get; internal set; }

    /// <summary>Bytes of pictures and corners sent to the graphics card.</summary>
    public static long UploadedBytes { get; internal set; }

    /// <summary>Shaders that the graphics card has compiled in this run.</summary>
    public static int CompiledShaders { get; internal set; }

    /// <summary>
    /// Milliseconds for which the processor worked in the last frame, without waiting; NaN if unknown, like the three below.
    /// </summary>
    public static float CpuMs { get; internal set; } = float.NaN;

    /// <summary>The part of CpuMs that went into drawing.</summary>
    public static float RenderMs { get; internal set; } = float.NaN;

    /// <summary>Milliseconds that the graphics card worked.</summary>
    public static float GpuMs { get; internal set; } = float.NaN;

    /// <summary>Milliseconds of waiting for the display or for the limit of the frame rate.</summary>
    public static float WaitMs { get; internal set; } = float.NaN;

    /// <summary>Memory that objects take now, and all that this thread has ever allocated.</summary>
    public static long HeapBytes => GC.GetTotalMemory(forceFullCollection: false);
    public static long AllocatedBytes => GC.GetAllocatedBytesForCurrentThread();
    public static int Collections(int generation) => GC.CollectionCount(generation);

    /// <summary>
    /// Times the callbacks of every component type, each under a marker of its own whose name ends in "[Invoke]".
    /// </summary>
    public static bool MeasuresScripts { get; set; }

    /// <summary>Asks the graphics card how long it takes to draw; <see cref="GpuMs"/> then comes a few frames late.</summary>
    public static bool MeasuresGpu { get; set; }

    /// <summary>All markers, in the order of their first use.</summary>
    public static IReadOnlyList<Marker> Markers => markers;

    /// <summary>Times a named part of the frame until it is disposed.</summary>
    public static Timing Measure(string name) => new(MarkerOf(name));

    internal static Marker MarkerOf(string name)
    {
        if (byName.TryGetValue(name, out var marker)) return marker;
        markers.Add(byName[name] = marker = new(name));
        return marker;
    }

    public readonly struct Timing : IDisposable
    {
        readonly Marker marker;
        readonly long from = Time.Ticks;

        internal Timing(Marker marker) => this.marker = marker;

        public void Dispose() => marker?.Add(Time.Ticks - from);
    }

    internal static float MsSince(long ticks) => (Time.Ticks - ticks) * 1000f / Time.TicksPerSecond;

    internal static void BeginFrame()
    {
        frameBegan = Time.Ticks;
        allocatedBefore = AllocatedBytes;
    }

    /// <summary>
    /// Called when the frame has been shown. The time spent on waiting for that doesn't count as the processor's.
    /// </summary>
    internal static void EndFrame()
    {
        CpuMs = MsSince(frameBegan) - (float.IsNaN(WaitMs) ? 0 : WaitMs);
        LastFrame = new(
            Draws, Batches, MaterialChanges, Vertices, UploadedBytes, AllocatedBytes - allocatedBefore,
            CpuMs, RenderMs, GpuMs, WaitMs);
        Draws = Batches = MaterialChanges = Vertices = 0;
        UploadedBytes = 0;
        foreach (var marker in markers) marker.NextFrame();
    }
}
