namespace Tarnwel.Engine;

/// <summary>What the program runs in: a window, or nothing at all.</summary>
abstract class Host
{
    public static Host Current { get; set; } = new NullHost();

    /// <summary>Opens the window; returns false, with the reason in the log, if that fails.</summary>
    public abstract bool Open();

    /// <summary>
    /// Takes in what the devices and the window have reported since the last frame. Called at the start of each frame.
    /// </summary>
    public abstract void Pump();

    public abstract void Render();

    /// <summary>Shows the finished frame and waits until the next one is due.</summary>
    public abstract void Present();

    /// <summary>Closes what is open. Also called after an Open that failed.</summary>
    public abstract void Close();
}
