using System.Collections;

namespace Tarnwel.Engine;

/// <summary>A running routine; yield it to wait for its end.</summary>
public sealed class Routine
{
    internal readonly Component owner;
    readonly IEnumerator steps;
    object? waitingFor;
    double left;
    int lastFrame;
    bool running;

    /// <summary>Goes on in the moment in which this one ends.</summary>
    Routine? waiter;

    internal Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool Done { get; private set; }

    internal bool AtFrameEnd => waitingFor is Wait.FrameEnd;

    /// <summary>Once a frame, while the owner's object is active.</summary>
    internal void Continue()
    {
        if (lastFrame != Time.Frame && Awake && Ready()) Step();
    }

    /// <summary>For waits that the frame that began them may end.</summary>
    internal void ContinueNow()
    {
        if (Awake) Step();
    }

    bool Awake => !Done && !running && owner.Object.ActiveInTree;

    /// <summary>Game time counts only in frames that run scripts, so that a world held still holds its routines too.</summary>
    bool Ready() => waitingFor switch
    {
        Wait.Span => (left -= Time.Passed) <= 0,
        Wait.Test wait => Passes(wait),
        Routine other => other.Done,
        _ => true,
    };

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
            while (!Done && !Waits(steps.Current));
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

    /// <summary>False when there is nothing to wait for, since the other routine has ended already.</summary>
    bool Waits(object? wanted)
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

    /// <summary>Lets the steps leave their using and finally blocks.</summary>
    void Release()
    {
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception error) { Log.Exception(error); }
    }
}
