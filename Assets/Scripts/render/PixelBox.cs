namespace Tarnwel;

/// <summary>The smallest rectangle of whole pixels around all that it was given; empty at first.</summary>
public struct PixelBox()
{
    int left = int.MaxValue, bottom = int.MaxValue, right = int.MinValue, top = int.MinValue;

    /// <summary>The box of a single pixel.</summary>
    public static PixelBox Around(int x, int y) => new() { left = x, bottom = y, right = x + 1, top = y + 1 };

    /// <summary>Grows the box so that it holds this rectangle as well.</summary>
    public void Include(RectInt r)
    {
        if (r.W <= 0 || r.H <= 0) return;
        (left, bottom) = (Math.Min(left, r.X), Math.Min(bottom, r.Y));
        (right, top) = (Math.Max(right, r.Right), Math.Max(top, r.Top));
    }

    /// <summary>The box, grown by a margin and cut to a picture of this size; all zeros if nothing is left.</summary>
    public readonly RectInt Within(int width, int height, int margin = 0)
    {
        if (left > right) return default;
        int x = Math.Max(left - margin, 0), y = Math.Max(bottom - margin, 0);
        int w = Math.Min(right + margin, width) - x, h = Math.Min(top + margin, height) - y;
        return w > 0 && h > 0 ? new(x, y, w, h) : default;
    }
}
