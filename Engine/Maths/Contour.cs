namespace Tarnwel.Engine;

/// <summary>Polygons, given by their corners in order. The last corner is joined to the first.</summary>
public static class Contour
{
    /// <summary>The x at which the edge from a to b crosses the height y; NaN if it doesn't.</summary>
    public static float Crossing(Vector2 a, Vector2 b, float y) =>
        a.Y > y == b.Y > y ? float.NaN : b.X + (a.X - b.X) * (y - b.Y) / (a.Y - b.Y);

    /// <summary>Above 0 if p lies to the left of the way from a to b, below 0 to the right, and 0 on it.</summary>
    public static float SideOf(Vector2 a, Vector2 b, Vector2 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);

    /// <summary>Whether a point lies inside a polygon.</summary>
    public static bool Holds(ReadOnlySpan<Vector2> outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            if (p.X < Crossing(outline[j], outline[i], p.Y)) inside = !inside;
        return inside;
    }
}
