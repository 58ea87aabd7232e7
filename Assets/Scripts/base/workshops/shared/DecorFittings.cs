using static Tarnwel.PixCanvas;

namespace Tarnwel;

/// <summary>Moving fittings that hive and carousel paint among their decor.</summary>
static class DecorFittings
{
    /// <summary>Paints a hand-wheel; two dark dots near its rim show how far it has turned.</summary>
    /// <param name="angle">Radians.</param>
    public static void Wheel(this PixCanvas c, Vector2 at, float r, float angle, Color32[] ramp, Color32 hub)
    {
        c.Ellipse(at.X, at.Y, r, r);
        c.Shade(ramp, round: false);
        var spoke = Maths.Direction(angle) * (r - 1);
        c.Dot(at.X + spoke.X, at.Y + spoke.Y, ramp[0]);
        c.Dot(at.X - spoke.X, at.Y - spoke.Y, ramp[0]);
        c.Dot(at.X, at.Y, hub);
    }

    /// <summary>Paints the dark needle of a gauge, with a red tip.</summary>
    /// <param name="degrees">Where the needle points: 0 is right, 90 up.</param>
    public static void Needle(this PixCanvas c, Vector2 at, float degrees, float length)
    {
        var way = Maths.Direction(degrees * Maths.TO_RADIANS);
        for (float d = 0; d <= length; d += 0.5f) c.Dot(at.X + way.X * d, at.Y + way.Y * d, d > length - 0.6f ? RED : HAZ_D);
    }
}
