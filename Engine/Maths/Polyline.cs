namespace Tarnwel.Engine;

/// <summary>Paths of straight legs, given by their points in order.</summary>
public static class Polyline
{
    public static float Length(ReadOnlySpan<Vector2> path)
    {
        float length = 0;
        for (int i = 1; i < path.Length; i++) length += Vector2.Distance(path[i - 1], path[i]);
        return length;
    }

    /// <summary>The point at a distance from the path's start; its last point beyond its end.</summary>
    public static Vector2 At(ReadOnlySpan<Vector2> path, float distance)
    {
        for (int i = 1; i < path.Length; i++)
        {
            float leg = Vector2.Distance(path[i - 1], path[i]);
            if (distance < leg) return Maths.Lerp(path[i - 1], path[i], distance / leg);
            distance -= leg;
        }
        return path[^1];
    }
}
