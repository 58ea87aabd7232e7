namespace Tarnwel;

/// <summary>The shape of the ooze, in pixels. X grows away from the headquarters, which the maw faces.</summary>
public static class OozeBodyData
{
    /// <summary>Place of the ooze's foot in the den. Points of the body are counted from here.</summary>
    public static readonly Vector2 BASE = new(235, 22);

    /// <summary>Middle and radii of the maw.</summary>
    public static readonly Vector2 MAW_AT = new(-55, 88), MAW_R = new(12, 10);

    /// <summary>The point of the body at which shots are aimed.</summary>
    public static readonly Vector2 AIM = new(-10, 84);

    /// <summary>Height of the ooze in pixels.</summary>
    public const float HMAX = 136;

    // OozeFlesh.glsl repeats REACH2 and EDGE.

    /// <summary>How far a lump's field reaches, as a multiple of its radii, and the square of that.</summary>
    public const float REACH = 1.22f, REACH2 = 1.4884f;

    /// <summary>The body is where the fields of all lumps add up to more than this. A lone lump fills about its radii.</summary>
    public const float EDGE = 0.10656f;

    /// <summary>Lumps of the body: middle and radii.</summary>
    public static readonly Vector4[] BODY =
    [
        new( -9, 106, 30, 26),
        new(-31, 125, 13, 11),
        new(-45,  90, 22, 20),
        new( 15,  90, 14, 16),
        new( -7,  68, 26, 22),
        new(-31,  48, 24, 18),
        new( 19,  50, 22, 18),
        new( -3,  24, 22, 18),
        new(  1,   4, 14, 10),
    ];

    /// <summary>
    /// The rim of the gap between the front crystals, in the den. Outside of it the ooze is behind them. tools/art paints these
    /// crystals in SaltCrown.
    /// </summary>
    public static readonly Vector2[] MASK =
    [
        new(48, 243), new(169, 56), new(174, 58), new(179, 84), new(188, 77), new(198, 66), new(207, 53),
        new(216, 40), new(226, 26), new(235, 22), new(245, 26), new(249, 37), new(254, 57), new(263, 69),
        new(273, 80), new(277, 64), new(282, 51), new(287, 55), new(336, 243),
    ];

    /// <summary>Feelers: where each grows (X, Y), and its angle (Z) in radians: 0 points away from the headquarters, π/2 up.</summary>
    public static readonly Vector3[] WHISK =
        [new(-21, 130, 1.9f), new(1, 132, 1.4f), new(17, 118, 0.9f), new(-63, 102, 2.5f), new(27, 94, 0.4f), new(-37, 134, 2.2f)];

    /// <summary>Returns the sum of the lumps' fields at a point, given in the same coordinates as the lumps.</summary>
    public static float Field(Vector4[] lumps, Vector2 p)
    {
        float sum = 0;
        foreach (var lump in lumps) sum += Kernel(p - new Vector2(lump.X, lump.Y), new(lump.Z, lump.W));
        return sum;
    }

    /// <summary>Returns the field of one lump at an offset from its middle.</summary>
    public static float Kernel(Vector2 off, Vector2 radii)
    {
        float near = Math.Max(0, 1 - (off / Vector2.Max(radii, new(0.5f))).LengthSquared() / REACH2);
        return near * near;
    }

    /// <summary>
    /// Returns a score that is highest for high points near the maw. They lose their crust and are torn open first.
    /// </summary>
    public static float Score(Vector2 at)
    {
        const float MAW_BIAS = 0.6f;
        return at.Y - MAW_BIAS * (at.X - MAW_AT.X);
    }

    /// <summary>Whether a place in the den lies in the gap between the front crystals.</summary>
    public static bool InMask(Vector2 p) => Contour.Holds(MASK, p);

    /// <summary>Returns half the gap's width at a height in the den.</summary>
    public static float GapHalf(float y)
    {
        const float LEAST = 2;
        float lo = float.PositiveInfinity, hi = float.NegativeInfinity;
        for (int i = 1; i < MASK.Length; i++)
        {
            float x = Contour.Crossing(MASK[i - 1], MASK[i], y);
            (lo, hi) = (float.MinNumber(lo, x), float.MaxNumber(hi, x));
        }
        return Math.Max((hi - lo) / 2, LEAST);
    }
}
