namespace Tarnwel.Harness;

/// <summary>Listens to the log. An error that the test hasn't taken by the end fails it.</summary>
public sealed class ErrorWatch : IDisposable
{
    const int MOST_TOLD = 5, STACK_LINES = 3;

    readonly List<(string Message, string Stack)> errors = [];
    readonly Func<string, LogLevel, bool> claims;

    /// <param name="claims">Called with every line first; an error for which it returns true doesn't count.</param>
    public ErrorWatch(Func<string, LogLevel, bool> claims = null)
    {
        this.claims = claims;
        Log.Written += Hear;
    }

    /// <summary>Hands over the errors so far. Those that come later still fail the test.</summary>
    public List<string> Take()
    {
        var taken = errors.ConvertAll(error => error.Message);
        errors.Clear();
        return taken;
    }

    void Hear(string message, string stack, LogLevel level)
    {
        if (claims?.Invoke(message, level) != true && level >= LogLevel.Error) errors.Add((message, stack));
    }

    [System.Diagnostics.StackTraceHidden]
    public void Dispose()
    {
        Log.Written -= Hear;
        if (errors.Count == 0) return;
        var told = errors.DistinctBy(error => error.Message).Take(MOST_TOLD)
            .Select(error => string.Join('\n', [error.Message, .. error.Stack.Split('\n').Take(STACK_LINES)]));
        Assert.Fail($"Errors in the log: {errors.Count}\n{string.Join('\n', told)}");
    }
}
