namespace Tarnwel.Engine;

/// <summary>What one whole frame took. Times are in milliseconds, NaN when nobody measured them.</summary>
public readonly record struct FrameFigures(
    int Draws, int Batches, int MaterialChanges, int Vertices, long UploadedBytes, long AllocatedBytes,
    float CpuMs, float RenderMs, float GpuMs, float WaitMs);
