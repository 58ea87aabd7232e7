namespace Tarnwel.Engine;

/// <summary>
/// Finds a sprite's outline: along the lower edge of its opaque pixels to the right, and back along the upper edge.
/// </summary>
internal static class SpriteOutline
{
    const byte OPAQUE = 128;

    public static Vector2[] Of(Sprite sprite)
    {
        var r = new RectInt((int)sprite.Rect.X, (int)sprite.Rect.Y, (int)sprite.Rect.W, (int)sprite.Rect.H);
        if (sprite.Texture.Read(r) is not { } pixels) return [];
        List<Vector2> low = [], high = [];
        for (int x = 0; x < r.W; x++)
        {
            int first = 0, last = r.H - 1;
            while (first < r.H && pixels[x + first * r.W].A < OPAQUE) first++;
            if (first == r.H) continue;
            while (pixels[x + last * r.W].A < OPAQUE) last--;
            Add(low, x, first);
            Add(high, x, last + 1);
        }
        high.Reverse();
        return [.. low.Concat(high).Select(p => (p - sprite.PivotPixels) / sprite.PixelsPerUnit)];
    }

    /// <summary>Adds the two corners of a column. Neighbouring columns of equal height become one edge.</summary>
    static void Add(List<Vector2> edge, int x, int y)
    {
        if (edge is [.., var last] && last == new Vector2(x, y)) edge.RemoveAt(edge.Count - 1);
        else edge.Add(new(x, y));
        edge.Add(new(x + 1, y));
    }
}
