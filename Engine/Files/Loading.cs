namespace Tarnwel.Engine;

/// <summary>A thing on its way from the disk; ask each frame.</summary>
public sealed class Loading<T> where T : class
{
    readonly Task<Func<object?>?> reading;
    readonly Func<Func<object?>?, T?> finish;
    T? result;
    bool finished;

    internal Loading(Task<Func<object?>?> reading, Func<Func<object?>?, T?> finish) => (this.reading, this.finish) = (reading, finish);

    public bool Done
    {
        get
        {
            if (finished || !reading.IsCompleted) return finished;
            finished = true;
            result = finish(reading.Result);
            return true;
        }
    }

    /// <summary>Null until it is done, and when there is none.</summary>
    public T? Result => Done ? result : null;
}
