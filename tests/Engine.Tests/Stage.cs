namespace Tarnwel.Engine.Tests;

/// <summary>
/// A run without a window that a test drives frame by frame. An error in the log that nobody expected fails the test.
/// </summary>
public sealed class Stage : IDisposable
{
    readonly ErrorWatch errors = new();

    /// <param name="build">Makes the objects of the scene.</param>
    public Stage(Action build = null)
    {
        Scenes.Define(0, build ?? (() => { }));
        App.Begin(["-batchmode"]);
    }

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) App.Frame();
    }

    /// <summary>Hands over the errors so far, so that they don't fail the test. Later ones still do.</summary>
    public List<string> TakeErrors() => errors.Take();

    public void Dispose()
    {
        App.End();
        errors.Dispose();
    }
}
