namespace Tarnwel;

/// <summary>Which pixels of the rocket's picture are filled; row 0 is at its base.</summary>
public static class RocketShape
{
    public const int W = 124, H = 256;

    [Lasting(Because.CACHE)] static bool[] mask;
    [Lasting(Because.CACHE)] static bool read;

    /// <summary>True for each pixel of the rocket; null if its picture is missing or has another size.</summary>
    public static bool[] Mask
    {
        get
        {
            if (!read && Tex.One("starship_full") is { } picture && Tex.Pixels(picture, out int w, out int h) is { } px
                && (w, h) == (W, H))
                mask = Array.ConvertAll(px, pixel => pixel.A != 0);
            read = true;
            return mask;
        }
    }

    /// <summary>Half the rocket's width in this row.</summary>
    public static float Half(int row) =>
        Edge(row, left: true) is >= 0 and var first ? Math.Max(W / 2 - first, Edge(row, left: false) + 1 - W / 2) : 0;

    /// <summary>The first filled column from the left or the right, or −1.</summary>
    public static int Edge(int row, bool left)
    {
        if (row is < 0 or >= H || Mask == null) return -1;
        var pixels = Mask.AsSpan(row * W, W);
        return left ? pixels.IndexOf(true) : pixels.LastIndexOf(true);
    }
}
