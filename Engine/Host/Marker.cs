namespace Tarnwel.Engine;

/// <summary>A named part of the frame and the time it takes.</summary>
public sealed class Marker
{
    long ticks;

    internal Marker(string name) => Name = name;

    public string Name { get; }

    /// <summary>Time that the part took in the last whole frame, all its runs together.</summary>
    public long Nanoseconds { get; private set; }

    /// <summary>Adds to this frame's time, in the unit of <see cref="Time.Ticks"/>.</summary>
    internal void Add(long more) => ticks += more;

    internal void NextFrame()
    {
        Nanoseconds = (long)(ticks * (1e9 / Time.TicksPerSecond));
        ticks = 0;
    }
}
