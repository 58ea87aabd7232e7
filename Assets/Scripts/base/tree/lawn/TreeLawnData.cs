namespace Tarnwel;

/// <summary>Height in pixels of the plinth's lawn in each column of its picture, which tools/art paints from this table.</summary>
public static class TreeLawnData
{
    public const int W = 128;

    public static readonly byte[] TOP =
    [
        0, 0, 2, 2, 1, 2, 1, 2, 2, 1, 3, 3, 2, 0, 0, 2, 3, 2, 9, 5, 4, 4, 4, 3, 5, 3, 4, 3, 4, 2, 3, 4,
        5, 5, 6, 6, 6, 5, 8, 5, 4, 9, 5, 6, 8, 10, 10, 11, 10, 8, 3, 11, 8, 10, 11, 10, 8, 11, 10, 6, 11, 8, 10, 9,
        8, 12, 11, 12, 10, 11, 20, 5, 9, 6, 8, 6, 1, 7, 5, 9, 6, 5, 7, 8, 9, 8, 5, 8, 4, 7, 5, 6, 5, 5, 4, 3,
        2, 5, 5, 4, 4, 5, 3, 4, 4, 3, 4, 7, 8, 9, 7, 8, 3, 2, 3, 4, 3, 2, 1, 0, 2, 2, 0, 2, 1, 0, 2, 0,
    ];
}
