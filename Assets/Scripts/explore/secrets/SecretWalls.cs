namespace Tarnwel;

/// <summary>Keeps every pixel of a body between the walls of a secret room.</summary>
public static partial class SecretWalls
{
    /// <summary>Height in pixels, from the feet up, over which a picture is searched for walls.</summary>
    const int WALL_ROWS = 58;

    /// <summary>The least alpha of a pixel that counts as being there.</summary>
    const byte SOLID = 9;

    /// <summary>
    /// For each row of a picture, from the bottom: its first column and one past its last; −1 when it is empty.
    /// </summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, (int L, int R)[]> sheets = [];

    /// <summary>Keeps a body between two given walls, and off the dark rim along them; the room's picture doesn't count.</summary>
    /// <param name="key">
    /// The room's name in <see cref="SecretStops"/>. Walls that were set there by hand, in pixels from origin, hold instead.
    /// </param>
    public static void Hold(string key, float origin, int seat, PlayerBody b, float wallL, float wallR, float door) =>
        Hold(key, origin, seat, b, wallL, wallR, inner: null, door);

    /// <summary>Keeps a body between the walls of the room's picture, or lo and hi without one, and off the rim along them.</summary>
    /// <param name="door">World x of the door's middle, which the body can always reach.</param>
    public static void Hold(string key, float origin, int seat, PlayerBody b, float lo, float hi, SpriteRenderer inner,
        float door)
    {
        if (!b.Lives()) return;
        float foot = b.Pos.Y, rim = Math.Max(0, GameConfig.I.light.secretRim);
        var (lineL, lineR) = PaintedWalls(inner, foot) ?? (lo, hi);
        lineL = SecretStops.Left(key, out float stopL) ? origin + stopL : lineL + rim;
        lineR = SecretStops.Right(key, out float stopR) ? origin + stopR : lineR - rim;
        SecretStops.Seen(seat, key, origin, foot, lineL, lineR);

        // However narrow the room is, its door can be reached.
        var (left, right) = Reach(b, seat);
        float minX = Math.Min(lineL + left, door), maxX = Math.Max(lineR - right, door);
        if (b.X < minX || b.X > maxX) (b.X, b.Vx) = (Math.Clamp(b.X, minX, maxX), 0);
        b.Wall = b.X <= minX ? -1 : b.X >= maxX ? 1 : 0;
    }

    /// <summary>Returns the innermost edges of the picture at the height of a body; null without a picture.</summary>
    static (float Lo, float Hi)? PaintedWalls(SpriteRenderer inner, float foot)
    {
        if (!inner.Lives() || !inner.Sprite.Lives()) return null;
        if (!sheets.TryGetValue(inner.Sprite, out var rows)) sheets[inner.Sprite] = rows = Rows(inner.Sprite);
        var corner = inner.Object.Position - inner.Sprite.PivotPixels;
        // The first row above the one on which the body stands.
        int start = Maths.FloorInt(foot + 0.5f - corner.Y) + 1, lo = -1, hi = int.MaxValue;
        for (int y = Math.Max(start, 0); y < Math.Min(rows.Length, start + WALL_ROWS); y++)
            if (rows[y].L >= 0) (lo, hi) = (Math.Max(lo, rows[y].L), Math.Min(hi, rows[y].R));
        return lo < 0 ? null : (corner.X + lo, corner.X + hi);
    }

    static (int L, int R)[] Rows(Sprite sprite)
    {
        if (Tex.ReadAlpha(sprite, out int w, out int h) is not { } alpha) return [];
        var rows = new (int, int)[h];
        for (int y = 0; y < h; y++)
        {
            var row = alpha.AsSpan(y * w, w);
            int first = row.IndexOfAnyInRange(SOLID, byte.MaxValue);
            rows[y] = first < 0 ? (-1, -1) : (first, row.LastIndexOfAnyInRange(SOLID, byte.MaxValue) + 1);
        }
        return rows;
    }
}
