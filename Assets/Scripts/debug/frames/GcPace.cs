namespace Tarnwel;

/// <summary>
/// Logs at the start that the runtime collects garbage by itself. Collecting a slice in each frame would be better, but the runtime
/// doesn't offer that.
/// </summary>
public static class GcPace
{
    /// <summary>Launch key that keeps the line out of the log.</summary>
    const string KEY = "--gcauto";

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (App.Batch || App.Args.Contains(KEY)) return;
        Log.Warn("Уборка по кусочку: в этой сборке уборка мусора не делится на части — убирает движок");
    }
}
