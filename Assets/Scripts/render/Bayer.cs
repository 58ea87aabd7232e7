namespace Tarnwel;

/// <summary>A 4 × 4 Bayer matrix for ordered dithering: it makes few tones look like many.</summary>
public static class Bayer
{
    static ReadOnlySpan<byte> Sixteenths => [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

    /// <summary>A pixel's threshold, from 0 to 15/16.</summary>
    public static float At(int x, int y) => Sixteenths[(y & 3) * 4 + (x & 3)] / 16f;
}
