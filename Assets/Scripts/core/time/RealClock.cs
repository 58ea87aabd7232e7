namespace Tarnwel;

/// <summary>The frame's step for menus and cameras: it knows no slow motion and no pause.</summary>
public static class RealClock
{
    const float STEP = 1f / 60;

    /// <summary>Play must repeat exactly, so every frame counts as a sixtieth of a second.</summary>
    [Lasting(Because.PROGRAM)]
    public static bool Locked;

    public static float Dt => Locked ? STEP : Time.RealDelta;
}
