namespace Tarnwel.Engine;

/// <summary>Outlines with straight edges; the last point is joined to the first.</summary>
public static class Contour
{
    /// <summary>Where the edge from a to b passes this height; NaN when it doesn't.</summary>
    public static float Crossing(Vector2 a, Vector2 b, float y) =>
        a.Y > y == b.Y > y ? float.NaN : b.X + (a.X - b.X) * (y - b.Y) / (a.Y - b.Y);

    public static bool Holds(ReadOnlySpan<Vector2> outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            if (p.X < Crossing(outline[j], outline[i], p.Y)) inside = !inside;
        return inside;
    }
}
