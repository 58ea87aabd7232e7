namespace Tarnwel.Engine;

/// <summary>What the program runs in: a window, or nothing at all.</summary>
abstract class Host
{
    public static Host Current { get; set; } = new NullHost();

    /// <summary>Makes the picture's place; false, with the reason in the log, when that can't be.</summary>
    public abstract bool Open();

    /// <summary>Once a frame, before its first phase: whatever happened to the devices and the window since.</summary>
    public abstract void Pump();

    public abstract void Render();

    /// <summary>Shows the finished frame and waits until the next one is due.</summary>
    public abstract void Present();
    public abstract void Close();
}
