namespace Tarnwel;

/// <summary>
/// The outline of the rift boss's shield: a curve from the ground up and back to the rock. X: pixels into the rock. Y: pixels
/// above the ground.
/// </summary>
static class RiftDome
{
    static readonly Vector2[] SHAPE =
    [
        new(77.7f, 0), new(70.5f, 25), new(67.3f, 50), new(68.6f, 70), new(72.5f, 95), new(80.5f, 120), new(91.5f, 142),
        new(105, 165), new(121, 185), new(138, 202), new(158, 216), new(176, 225), new(196, 231),
    ];

    /// <summary>Points half a pixel apart, each higher than the last.</summary>
    static readonly Vector2[] curve = ShieldCurve();

    /// <summary>For each point of the curve its height, and its distance from the ground along the curve, in pixels.</summary>
    static readonly float[] curveUp = Array.ConvertAll(curve, p => p.Y), curveS = Ways();

    /// <summary>How far into the rock the dome's surface lies at the least and at the most, in pixels.</summary>
    public static readonly float NearD = curve.Min(p => p.X), FarD = curve.Max(p => p.X);

    /// <summary>Height of the dome, and length of its outline from the ground up to the rock (Length), in pixels.</summary>
    public static float TopUp => curve[^1].Y;
    public static float Length => curveS[^1];

    /// <summary>Whether a point lies under the dome. X: pixels into the rock. Y: pixels above the ground.</summary>
    public static bool Holds(Vector2 p) => p.X >= NearD && p.Y >= 0 && p.Y <= TopUp && EdgeD(p.Y) <= p.X;

    /// <summary>Returns how far into the rock the dome's surface lies at this height, in pixels.</summary>
    public static float EdgeD(float up)
    {
        int i = Math.Clamp(FirstFrom(up), 1, curve.Length - 1);
        return Maths.Lerp(curve[i - 1].X, curve[i].X, Maths.Share(curveUp[i - 1], curveUp[i], up));
    }

    /// <summary>
    /// The nearest point of the dome, searched within reach pixels of height: its place along the curve, and its distance;
    /// float.MaxValue if there is none.
    /// </summary>
    public static (float S, float Dist) Nearest(Vector2 p, float reach)
    {
        (float S, float Dist) best = (0, float.MaxValue);
        for (int i = FirstFrom(p.Y - reach); i < curve.Length && curveUp[i] <= p.Y + reach; i++)
        {
            float dist = (curve[i] - p).Length();
            if (dist < best.Dist) best = (curveS[i], dist);
        }
        return best;
    }

    /// <summary>Returns the index of the curve's first point that is at least this high; the number of points if none is.</summary>
    static int FirstFrom(float up)
    {
        int i = Array.BinarySearch(curveUp, up);
        return i < 0 ? ~i : i;
    }

    /// <summary>Draws a smooth curve through the points of the shape.</summary>
    static Vector2[] ShieldCurve()
    {
        List<Vector2> points = [];
        for (int i = 0; i < SHAPE.Length - 1; i++)
        {
            Vector2 a = SHAPE[Math.Max(i - 1, 0)], b = SHAPE[i], c = SHAPE[i + 1], d = SHAPE[Math.Min(i + 2, SHAPE.Length - 1)];
            for (int k = 0, n = Math.Max(2, Maths.CeilInt(2 * (c - b).Length())); k < n; k++)
            {
                float t = k / (float)n;
                Vector2 square = 2 * a - 5 * b + 4 * c - d, cube = 3 * b - a - 3 * c + d;
                points.Add(0.5f * (2 * b + (c - a) * t + square * t * t + cube * t * t * t));
            }
        }
        return [.. points, SHAPE[^1]];
    }

    /// <summary>Returns for each point of the curve how far along it the point lies, in pixels.</summary>
    static float[] Ways()
    {
        var ways = new float[curve.Length];
        for (int i = 1; i < ways.Length; i++) ways[i] = ways[i - 1] + (curve[i] - curve[i - 1]).Length();
        return ways;
    }
}
