namespace Tarnwel.Engine;

/// <summary>Polygons, given by their corners in order. The last corner is joined to the first.</summary>
public static class Contour
{
    /// <summary>The x at which the edge from a to b crosses the height y; NaN if it doesn't.</summary>
    public static float Crossing(Vector2 a, Vector2 b, float y) =>
        a.Y > y == b.Y > y ? float.NaN : b.X + (a.X - b.X) * (y - b.Y) / (a.Y - b.Y);

    /// <summary>Whether a point lies inside a polygon.</summary>
    public static bool Holds(ReadOnlySpan<Vector2> outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            if (p.X < Crossing(outline[j], outline[i], p.Y)) inside = !inside;
        return inside;
    }
}
