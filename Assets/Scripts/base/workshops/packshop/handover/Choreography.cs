using System.Collections;

namespace Tarnwel;

/// <summary>
/// A routine that its owner steps once a tick, and can stop together with everything it waits for. Don't use the scene's routines
/// for play: they also step in the frames between two ticks, and their number differs between the machines of a network game.
/// </summary>
public sealed class Choreography
{
    /// <summary>The routine, and on top of it the routines that it has called; each waits for the one above it.</summary>
    readonly Stack<IEnumerator> running = [];

    /// <summary>
    /// Starts a routine, which yields null to wait for a tick, or another routine to wait for its end. One that runs already
    /// waits until the new one is over.
    /// </summary>
    public void Start(IEnumerator steps)
    {
        running.Push(steps);
        Step();
    }

    public void Step()
    {
        while (running.TryPeek(out var steps))
            if (!steps.MoveNext()) running.Pop();
            else if (steps.Current is IEnumerator inner) running.Push(inner);
            else return;
    }

    public void Stop() => running.Clear();
}
