namespace Tarnwel.Engine;

/// <summary>What one whole frame took. Times are in milliseconds, NaN when nobody measured them.</summary>
/// <param name="Draws">calls to the graphics card that draw something</param>
/// <param name="Batches">groups of things that a camera means to draw in one call each</param>
/// <param name="UploadedBytes">sent to the graphics card</param>
/// <param name="AllocatedBytes">memory that the main thread took for objects</param>
/// <param name="CpuMs">all work on the processor, without WaitMs</param>
/// <param name="RenderMs">the part of CpuMs in which cameras and interface are drawn</param>
/// <param name="GpuMs">the graphics card's work; it is known some frames late</param>
/// <param name="WaitMs">waiting for the display or for the limit of the frame rate</param>
public readonly record struct FrameFigures(
    int Draws, int Batches, int MaterialChanges, int Vertices, long UploadedBytes, long AllocatedBytes,
    float CpuMs, float RenderMs, float GpuMs, float WaitMs);
