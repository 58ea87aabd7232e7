using System.Collections;

namespace Tarnwel;

/// <summary>
/// A routine that its owner steps once a tick, and can stop with all that it waits for. The scene's routines also step in the
/// frames between two ticks, of which each machine in a network game has a different number.
/// </summary>
public sealed class Choreography
{
    /// <summary>Each waits for the one above it.</summary>
    readonly Stack<IEnumerator> running = [];

    /// <summary>Starts a routine, which yields null to wait for a tick, or another routine to wait for its end.</summary>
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
