namespace Tarnwel.Engine;

/// <summary>A thing that is being loaded from the disk. Ask <see cref="Done"/> once a frame.</summary>
public sealed class Loading<T> where T : class
{
    /// <summary>
    /// Reads the file on another thread. The result is a function that makes the thing; null if there is no file.
    /// </summary>
    readonly Task<Func<object?>?> reading;

    /// <summary>Calls that function on the main thread, and finds the thing in what it made.</summary>
    readonly Func<Func<object?>?, T?> finish;
    T? result;
    bool finished;

    internal Loading(Task<Func<object?>?> reading, Func<Func<object?>?, T?> finish) =>
        (this.reading, this.finish) = (reading, finish);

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

    /// <summary>The loaded thing; null until it is done, and if there is no such file.</summary>
    public T? Result => Done ? result : null;
}
