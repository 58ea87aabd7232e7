using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>
/// Holds the frames to a wished rate, on a beat of its own so that late frames don't add up. Also to the display's rate
/// when vertical sync is on and yet nothing waits for it, as with a hidden window or a virtual screen.
/// </summary>
sealed class FrameLimit
{
    const double USUAL_RATE = 60;

    /// <summary>
    /// Frames in a row that must come early to prove that the driver doesn't wait for the display. It buffers a few.
    /// </summary>
    const int PROOF = 8;

    long due, shown;
    double displayRate = USUAL_RATE;
    int early;

    /// <summary>Call this when the window was moved, shown, hidden or changed its mode: the rate is measured again.</summary>
    public void Forget()
    {
        early = 0;
        displayRate = Display.Current.Rate is > 0 and var rate ? rate : USUAL_RATE;
    }

    public void Wait()
    {
        if (Display.TargetRate > 0) Hold(Display.TargetRate);
        else if (Display.VSync > 0 && NobodyWaits()) Hold(displayRate);
        else due = Time.Ticks;
    }

    bool NobodyWaits()
    {
        var now = Time.Ticks;
        if (early < PROOF) early = now - shown < 0.8 * Time.TicksPerSecond / displayRate ? early + 1 : 0;
        shown = now;
        return early == PROOF;
    }

    void Hold(double rate)
    {
        var now = Time.Ticks;
        due = Math.Max(due + (long)(Time.TicksPerSecond / rate), now);
        if (due > now) SDL_DelayPrecise((ulong)((due - now) * (1e9 / Time.TicksPerSecond)));
    }
}
