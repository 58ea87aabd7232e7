namespace Tarnwel;

/// <summary>Small rings of whole pixels, for bubbles. "n" is a ring's width in pixels, from 1 to 7.</summary>
public static class PixelRing
{
    const int MOST = 7;

    static readonly Vector2[][] rings = [.. Enumerable.Range(0, MOST + 1).Select(Make)];

    /// <summary>For each ring: the pixel at its upper left, where it catches the light.</summary>
    static readonly Vector2[] glints = [.. rings.Select(ring => ring.DefaultIfEmpty().MaxBy(dot => 2 * dot.Y - dot.X))];

    static Vector2[] Make(int n)
    {
        var ring = new List<Vector2>();
        float radius = n / 2f;
        for (int i = 0; i < n; i++)
            for (int j = 0; j < n; j++)
            {
                float far = Vector2.Distance(new(i + 0.5f, j + 0.5f), new(radius, radius));
                if (far > radius - 1 && far < radius - 0.15f) ring.Add(new(i, j));
            }
        return [.. ring];
    }

    static Vector2 Corner(Vector2 c, int n) => Maths.Round(c.X - n / 2f, c.Y - n / 2f);

    public static void Draw(Vector2 center, int n, Color tint, int order)
    {
        if (tint.A <= 0.02f) return;
        n = Math.Clamp(n, 1, MOST);
        var corner = Corner(center, n);
        foreach (var dot in rings[n]) Painter.I.Rect(corner + dot, Vector2.One, tint, order, unlit: true);
    }

    /// <summary>Draws a bubble: a ring with a glint at its upper left, and a film inside.</summary>
    public static void Bubble(Vector2 center, int n, Color tint, Color glint, float alpha, int order)
    {
        n = Math.Clamp(n, 1, MOST);
        var corner = Corner(center, n);
        foreach (var dot in rings[n])
            Painter.I.Rect(corner + dot, Vector2.One,
                n > 1 && dot == glints[n] ? glint.WithAlpha(alpha) : tint.WithAlpha(0.8f * alpha), order, unlit: true);
        if (n > 2) Painter.I.Rect(corner + Vector2.One, new(n - 2, n - 2), tint.WithAlpha(0.22f * alpha), order, unlit: true);
    }
}
