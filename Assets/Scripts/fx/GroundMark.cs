namespace Tarnwel;

/// <summary>Dark marks in the surface of the ground, such as stains and scorches. Snow and water hide them.</summary>
static class GroundMark
{
    /// <summary>Depth of snow in pixels that hides a mark.</summary>
    const float SNOW = 1;

    /// <summary>Draws a strip for this frame, in front of the cut through the ground, which would cover it.</summary>
    /// <param name="x">World x of its middle.</param>
    /// <param name="half">Half its width in pixels.</param>
    /// <param name="deep">Rows of the ground that it takes up.</param>
    public static void Strip(Painter painter, float x, float half, int deep, Color color)
    {
        if (SnowCore.Depth(x) < SNOW && !Water.Over(x - half) && !Water.Over(x + half))
            painter.Rect(new(Maths.Round(x - half), -deep), new(Maths.Round(2 * half), deep), color, Entity.ORDER_UNDERGROUND);
    }
}
