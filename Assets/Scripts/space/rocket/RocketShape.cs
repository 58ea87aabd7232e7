namespace Tarnwel;

/// <summary>Which pixels of the rocket's picture are filled; row 0 is at its base.</summary>
public static class RocketShape
{
    /// <summary>Width and height of the rocket's picture in pixels.</summary>
    public const int W = 124, H = 256;

    [Lasting(Because.CACHE)] static bool[] mask;
    [Lasting(Because.CACHE)] static bool read;

    /// <summary>
    /// For each pixel of the picture whether it belongs to the rocket; null if the picture is missing or has another size.
    /// </summary>
    public static bool[] Mask
    {
        get
        {
            if (!read) mask = ReadMask();
            read = true;
            return mask;
        }
    }

    static bool[] ReadMask()
    {
        if (Tex.One("starship_full") is not { } picture || Tex.Pixels(picture, out int w, out int h) is not { } px) return null;
        return (w, h) == (W, H) ? Array.ConvertAll(px, pixel => pixel.A != 0) : null;
    }

    /// <summary>
    /// Returns half the rocket's width in a row, measured on the side that reaches farther from the middle; 0 in an empty row.
    /// </summary>
    public static float Half(int row) =>
        Edge(row, left: true) is >= 0 and var first ? Math.Max(W / 2 - first, Edge(row, left: false) + 1 - W / 2) : 0;

    /// <summary>Returns a row's first filled column, seen from the left or from the right; −1 if there is none.</summary>
    public static int Edge(int row, bool left)
    {
        if (row is < 0 or >= H || Mask == null) return -1;
        var pixels = Mask.AsSpan(row * W, W);
        return left ? pixels.IndexOf(true) : pixels.LastIndexOf(true);
    }
}
