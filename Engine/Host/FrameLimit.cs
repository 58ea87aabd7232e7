using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>Holds the frames to a wished rate, on a beat of its own so that late frames don't add up.</summary>
sealed class FrameLimit
{
    long due;

    public void Wait(int rate)
    {
        var now = Time.Ticks;
        if (rate <= 0)
        {
            due = now;
            return;
        }
        due = Math.Max(due + Time.TicksPerSecond / rate, now);
        if (due > now) SDL_DelayPrecise((ulong)((due - now) * (1e9 / Time.TicksPerSecond)));
    }
}
