namespace Tarnwel;

/// <summary>Seconds of a frame for menus and cameras, without slow motion and pause.</summary>
public static class RealClock
{
    const float STEP = 1f / 60;

    /// <summary>True if play must repeat exactly. Every frame then counts as a sixtieth of a second.</summary>
    [Lasting(Because.PROGRAM)]
    public static bool Locked;

    public static float Dt => Locked ? STEP : Time.RealDelta;
}
