namespace Tarnwel;

/// <summary>Seconds of a frame for what keeps its full speed in slow motion and in a pause, such as the base's gates.</summary>
public static class RealClock
{
    /// <summary>Seconds of every frame while <see cref="Locked"/> is set.</summary>
    const float STEP = 1f / 60;

    /// <summary>True if play must repeat exactly: all frames then count as equally long.</summary>
    [Lasting(Because.PROGRAM)]
    public static bool Locked;

    public static float Dt => Locked ? STEP : Time.RealDelta;
}
