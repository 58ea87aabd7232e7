namespace Tarnwel;

/// <summary>
/// Garbage would best be collected a slice a frame. The runtime lets nobody do that, so the log of a run says who collects.
/// </summary>
public static class GcPace
{
    /// <summary>Launch key with which nothing is logged.</summary>
    const string KEY = "--gcauto";

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (App.Batch || App.Args.Contains(KEY)) return;
        Log.Warn("Уборка по кусочку: в этой сборке уборка мусора не делится на части — убирает движок");
    }
}
