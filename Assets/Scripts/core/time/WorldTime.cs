namespace Tarnwel;

/// <summary>
/// The world's clock, in seconds of play since the world was built: it stands in a pause, and a loaded party begins at 0 again. It
/// runs on while the biome below stands still (World.TimeHeld).
/// </summary>
public static class WorldTime
{
    [Lasting("часы ставит на ноль мир при подъёме")]
    static double now;

    public static float Now => (float)now;

    public static void Begin() => now = 0;

    /// <summary>Moves the clock on by one frame.</summary>
    public static void Frame() => now += Time.Delta;
}
