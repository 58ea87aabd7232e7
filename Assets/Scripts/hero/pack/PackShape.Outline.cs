namespace Tarnwel;

// The edge of the backpack's cavity as points: pixels from its lower left corner, counter-clockwise from the bottom.
public sealed partial class PackShape
{
    /// <summary>Radius below which a corner isn't rounded.</summary>
    const float SHARP = 0.01f;

    public List<Vector2> Contour()
    {
        float w = Width;
        if (!IsHump)
        {
            float top = TopWidth / 2, bottom = BottomWidth / 2;
            return Rounded([new(w / 2 - bottom, 0), new(w / 2 + bottom, 0), new(w / 2 + top, Height), new(w / 2 - top, Height)],
                [BottomRound, BottomRound, TopRound, TopRound]);
        }
        // Floor and Lid are widths.
        List<Vector2> corners = [new(w - Floor, 0), new(w, 0), new(w, Height), new(w - Lid, Height)];
        foreach (var p in HumpCurve()) corners.Add(new(w - p.X, p.Y));
        // Only the two corners of the straight side, on the right, are rounded.
        var radii = new float[corners.Count];
        (radii[1], radii[2]) = (BottomRound, TopRound);
        return Rounded(corners, radii);
    }

    /// <summary>
    /// Returns the points of the hump's curve from top to bottom, without its ends, measured like <see cref="Hump"/>: X counts
    /// from the straight side. The curve leaves the flat top and meets the flat bottom horizontally.
    /// </summary>
    public List<Vector2> HumpCurve()
    {
        Vector2[] p = [new(Lid, Height), .. Hump, new(Floor, 0)];
        int last = p.Length - 1;
        var tangents = new Vector2[p.Length];
        tangents[0] = new((p[1] - p[0]).Length(), 0);
        tangents[last] = new(-(p[last] - p[last - 1]).Length(), 0);
        for (int i = 1; i < last; i++) tangents[i] = (p[i + 1] - p[i - 1]) / 2;

        var curve = new List<Vector2>();
        for (int k = 0; k < last; k++)
        {
            int n = Math.Max(4, Maths.CeilInt(2 * (p[k + 1] - p[k]).Length()));
            for (int i = k == 0 ? 1 : 0; i < n; i++)
            {
                var at = Between(p[k], tangents[k], p[k + 1], tangents[k + 1], (float)i / n);
                curve.Add(new(Math.Max(at.X, 0.5f), Math.Clamp(at.Y, 0, Height)));
            }
        }
        return curve;
    }

    /// <summary>Returns a point on the cubic Hermite curve from a to b; t runs from 0 to 1.</summary>
    static Vector2 Between(Vector2 a, Vector2 tangentA, Vector2 b, Vector2 tangentB, float t)
    {
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * tangentA + (3 * t2 - 2 * t3) * b + (t3 - t2) * tangentB;
    }

    /// <summary>Replaces each corner by an arc; one too wide for its neighbours is made narrower.</summary>
    public static List<Vector2> Rounded(IReadOnlyList<Vector2> corners, IReadOnlyList<float> radii)
    {
        var edge = new List<Vector2>();
        int n = corners.Count;
        for (int i = 0; i < n; i++)
        {
            if (radii[i] <= SHARP) edge.Add(corners[i]);
            else Arc(edge, corners[(i + n - 1) % n], corners[i], corners[(i + 1) % n], radii[i]);
        }
        return edge;
    }

    /// <summary>Adds an arc of radius r that rounds a corner. before, after: the corners next to it.</summary>
    static void Arc(List<Vector2> edge, Vector2 before, Vector2 corner, Vector2 after, float r)
    {
        Vector2 a = before - corner, b = after - corner;
        float room = Math.Min(a.Length(), b.Length()) / 2 - 0.001f;
        (a, b) = (a / a.Length(), b / b.Length());
        // Half the angle between both edges, and pixels from the corner to the ends of the arc.
        float half = Maths.Acos(Math.Clamp(a.X * b.X + a.Y * b.Y, -1, 1)) / 2, tan = Maths.Tan(half), reach = r / tan;
        if (reach > room) (reach, r) = (room, room * tan);

        var middle = (a + b) / (a + b).Length();
        var center = corner + middle * (r / Maths.Sin(half));
        Vector2 from = corner + a * reach - center, to = corner + b * reach - center;
        float start = Maths.Atan2(from.Y, from.X), end = Maths.Atan2(to.Y, to.X);
        while (end < start) end += 2 * Maths.PI;
        int steps = Math.Max(2, Maths.CeilInt(r * (end - start) * 2));
        for (int k = 0; k <= steps; k++)
        {
            float angle = start + (end - start) * k / steps;
            edge.Add(center + r * Maths.Direction(angle));
        }
    }
}
