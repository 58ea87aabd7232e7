using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>
/// Limits the frame rate to <see cref="Display.TargetRate"/>. With vertical sync the driver should wait for the display; if it
/// doesn't, as with a hidden window or a virtual screen, the limit is the display's rate. Frames are due on a steady beat, so
/// that a wait which takes a little too long doesn't delay all that follow.
/// </summary>
sealed class FrameLimit
{
    /// <summary>Frames per second of a display that doesn't name its rate.</summary>
    const double USUAL_RATE = 60;

    /// <summary>
    /// Frames in a row that must come early to prove that the driver doesn't wait for the display. A few early ones prove
    /// nothing, since it buffers them.
    /// </summary>
    const int PROOF = 8;

    /// <summary>A frame is early if it took less than this part of the time for which the display shows a picture.</summary>
    const double EARLY = 0.8;

    /// <summary>When the next frame is due, and when the last one was shown, in <see cref="Time.Ticks"/>.</summary>
    long due, shown;
    double displayRate = USUAL_RATE;

    /// <summary>Frames in a row that came early, up to <see cref="PROOF"/>.</summary>
    int early;

    /// <summary>Reads the display's rate again, and wants a new proof. Call this whenever something happened to the window.</summary>
    public void Restart()
    {
        early = 0;
        displayRate = Display.CurrentMode.Rate is > 0 and var rate ? rate : USUAL_RATE;
    }

    public void Wait()
    {
        if (Display.TargetRate > 0) Hold(Display.TargetRate);
        else if (Display.VSync > 0 && VSyncFails()) Hold(displayRate);
        else due = Time.Ticks;
    }

    /// <summary>
    /// Notes how early this frame comes; returns whether the driver has been proved not to wait for the display.
    /// </summary>
    bool VSyncFails()
    {
        var now = Time.Ticks;
        if (early < PROOF) early = now - shown < EARLY * Time.TicksPerSecond / displayRate ? early + 1 : 0;
        shown = now;
        return early == PROOF;
    }

    /// <summary>Waits until the next frame is due, at this many frames a second.</summary>
    void Hold(double rate)
    {
        var now = Time.Ticks;
        due = Math.Max(due + (long)(Time.TicksPerSecond / rate), now);
        if (due > now) SDL_DelayPrecise((ulong)((due - now) * (1e9 / Time.TicksPerSecond)));
    }
}
