namespace Tarnwel.Engine.Tests;

/// <summary>A run on the null host that a test drives frame by frame. An error in the log that nobody expected fails it.</summary>
public sealed class Stage : IDisposable
{
    public readonly List<string> Errors = [];
    bool expected;

    public Stage(Action build = null)
    {
        Log.Written += Hear;
        Scenes.Define(0, build ?? (() => { }));
        App.Begin(["-batchmode"]);
    }

    void Hear(string message, string stack, LogLevel level)
    {
        if (level >= LogLevel.Error) Errors.Add(message);
    }

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) App.Frame();
    }

    /// <summary>Hands over the errors so far, so that they don't fail the test.</summary>
    public List<string> TakeErrors()
    {
        expected = true;
        return Errors;
    }

    public void Dispose()
    {
        App.End();
        Log.Written -= Hear;
        if (!expected) Assert.Empty(Errors);
    }
}
