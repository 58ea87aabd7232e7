namespace Tarnwel.Engine;

/// <summary>Raises events. An error in one listener is logged, and the others are still called.</summary>
static class SafeEvents
{
    public static void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception error) { Log.Exception(error); }
        }
    }

    public static void Raise<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(news); }
            catch (Exception error) { Log.Exception(error); }
        }
    }
}
