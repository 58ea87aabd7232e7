namespace Tarnwel;

/// <summary>Small rings of whole pixels, for bubbles. They are 1 to 7 pixels wide.</summary>
public static class PixelRing
{
    const int MAX_WIDTH = 7;

    /// <summary>Pixels of the rings by their width, from the ring's lower left corner.</summary>
    static readonly Vector2[][] rings = [.. Enumerable.Range(0, MAX_WIDTH + 1).Select(Make)];

    /// <summary>For each ring: the pixel at its upper left, where it catches the light.</summary>
    static readonly Vector2[] glints = [.. rings.Select(ring => ring.DefaultIfEmpty().MaxBy(dot => 2 * dot.Y - dot.X))];

    static Vector2[] Make(int width)
    {
        var ring = new List<Vector2>();
        float radius = width / 2f;
        for (int i = 0; i < width; i++)
            for (int j = 0; j < width; j++)
            {
                float far = Vector2.Distance(new(i + 0.5f, j + 0.5f), new(radius, radius));
                if (far > radius - 1 && far < radius - 0.15f) ring.Add(new(i, j));
            }
        return [.. ring];
    }

    static Vector2 Corner(Vector2 c, int width) => Maths.Round(c.X - width / 2f, c.Y - width / 2f);

    public static void Draw(Vector2 center, int width, Color tint, int order)
    {
        if (tint.A <= 0.02f) return;
        width = Math.Clamp(width, 1, MAX_WIDTH);
        var corner = Corner(center, width);
        foreach (var dot in rings[width]) Painter.I.Rect(corner + dot, Vector2.One, tint, order, unlit: true);
    }

    /// <summary>Draws a bubble: a ring with a glint at its upper left, and a film inside.</summary>
    public static void Bubble(Vector2 center, int width, Color tint, Color glint, float alpha, int order)
    {
        width = Math.Clamp(width, 1, MAX_WIDTH);
        var corner = Corner(center, width);
        foreach (var dot in rings[width])
            Painter.I.Rect(corner + dot, Vector2.One,
                width > 1 && dot == glints[width] ? glint.WithAlpha(alpha) : tint.WithAlpha(0.8f * alpha), order, unlit: true);
        if (width <= 2) return;
        Painter.I.Rect(corner + Vector2.One, new(width - 2, width - 2), tint.WithAlpha(0.22f * alpha), order, unlit: true);
    }
}
