using System.Collections;

namespace Tarnwel.Engine;

/// <summary>A method that runs over several frames. Another routine can yield it to wait for its end.</summary>
public sealed class Routine
{
    internal readonly Component owner;
    readonly IEnumerator steps;

    /// <summary>What the routine yielded last: a Wait, another routine, or null for the next frame.</summary>
    object? waitingFor;

    /// <summary>Seconds of game time that a <see cref="Wait.Span"/> still lasts.</summary>
    double left;

    /// <summary>Number of the frame in which the routine last ran.</summary>
    int lastFrame;

    /// <summary>True only while its code runs, between two waits.</summary>
    bool running;

    /// <summary>
    /// The routine that waits for this one, and continues at once when this one's code ends. If several wait, it is the last that
    /// began to; the others continue when their turn comes.
    /// </summary>
    Routine? waiter;

    internal Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool Done { get; private set; }

    internal bool AwaitsFrameEnd => waitingFor is Wait.FrameEnd;

    /// <summary>Continues the routine if its wait is over and its owner's object is active. Called once a frame.</summary>
    internal void Continue()
    {
        if (lastFrame != Time.Frame && Awake && WaitOver()) Step();
    }

    /// <summary>Continues the routine at once, even if it already ran in this frame.</summary>
    internal void ContinueNow()
    {
        if (Awake) Step();
    }

    bool Awake => !Done && !running && owner.Object.ActiveInTree;

    /// <summary>
    /// Counts a wait for seconds down by this frame; returns whether the wait is over, whatever it is for. Game time counts only
    /// in frames that run scripts: a paused world pauses its routines too.
    /// </summary>
    bool WaitOver() => waitingFor switch
    {
        Wait.Span => (left -= Time.Passed) <= 0,
        Wait.Test wait => Passes(wait),
        Routine other => other.Done,
        _ => true,
    };

    /// <summary>Whether a wait's condition holds. If it throws, the routine ends.</summary>
    bool Passes(Wait.Test wait)
    {
        try { return wait.test(); }
        catch (Exception error)
        {
            Log.Exception(error);
            End();
            return false;
        }
    }

    /// <summary>Runs the routine's code up to its next wait, or to its end. Then the routine that waits for it goes on.</summary>
    internal void Step()
    {
        running = true;
        lastFrame = Time.Frame;
        try
        {
            do
            {
                if (Done || !steps.MoveNext()) End();
            }
            while (!Done && !BeginWait(steps.Current));
        }
        catch (Exception error)
        {
            Log.Exception(error);
            End();
        }
        running = false;
        if (!Done) return;
        Release();
        waiter?.ContinueNow();
    }

    /// <summary>
    /// Begins to wait for what the routine yielded. Returns false if that is a routine which has already ended.
    /// </summary>
    bool BeginWait(object? wanted)
    {
        waitingFor = wanted is IEnumerator nested ? owner.StartRoutine(nested) : wanted;
        if (waitingFor is Wait.Span span) left = span.seconds;
        if (waitingFor is not Routine other) return true;
        other.waiter = this;
        return !other.Done;
    }

    internal void End()
    {
        if (Done) return;
        Done = true;
        if (!running) Release();
    }

    /// <summary>Runs the finally blocks that the routine is still in, and ends its using blocks.</summary>
    void Release()
    {
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception error) { Log.Exception(error); }
    }
}
