namespace Tarnwel;

/// <summary>Sends the logs to the developers.</summary>
public static partial class PhoneLogs
{
    /// <summary>True when it began; done then tells whether they arrived.</summary>
    [Unbuilt] public static bool Send(Action<bool> done) => false;
}
