namespace Tarnwel;

/// <summary>
/// The shape of an iron heap. Its sheets are painted from these numbers, so the game knows where a miner's dart hits stone.
/// </summary>
public static class IronPileData
{
    /// <summary>A frame's size, and the column of it that is the heap's place.</summary>
    public const int W = 80, H = 40, MID = 40;

    /// <summary>Number of frames that show the heap being dug down, and of those that show its collapse.</summary>
    public const int DIG = 16, SLUMP = 8;

    /// <summary>Pixels that the lode under a heap reaches into the ground.</summary>
    public const int ROOT_DEPTH = 61;

    /// <summary>The heap's outermost columns, counted from its middle.</summary>
    public const int LEFT = -40, RIGHT = 38;

    /// <summary>Where the chunks of ore sit behind the heap: in the middle, left and right.</summary>
    public static readonly Vector2[] CHUNK_AT = [new(0, 12), new(-20, 5), new(21, 3)];
    public static readonly bool[] CHUNK_FLIP = [false, true, false];

    /// <summary>Points of a chunk that may glint, from the place where it sits.</summary>
    public static readonly Vector2[] GLINTS = [new(1.5f, 18.5f), new(9.5f, 16.5f), new(-7.5f, 15.5f), new(0.5f, 14.5f)];

    /// <summary>The heights of the columns from the left: untouched, dug out, just burst, and lying as rubble.</summary>
    static readonly byte[] WHOLE =
    [
         2,  4,  5,  4,  3,  7, 10, 13, 16, 17, 18, 18, 18, 17, 16, 17, 19, 20, 21, 21,
        22, 21, 20, 19, 21, 23, 25, 26, 27, 27, 28, 27, 26, 28, 30, 31, 32, 32, 32, 31,
        30, 29, 27, 26, 27, 28, 28, 28, 27, 26, 24, 22, 23, 24, 24, 23, 22, 20, 18, 19,
        20, 20, 20, 19, 18, 16, 14, 15, 15, 14, 13, 11,  9,  6,  4,  5,  5,  4,  2,  0,
    ];
    static readonly byte[] DUG =
    [
         2,  4,  5,  4,  3,  5,  7,  8,  9, 10, 10, 10, 10,  9,  8,  9, 10, 11, 11, 12,
        12, 11, 11, 10, 11, 12, 13, 14, 15, 15, 16, 15, 14, 16, 17, 18, 19, 19, 19, 18,
        18, 17, 16, 15, 16, 17, 17, 17, 16, 15, 13, 11, 11, 12, 12, 11, 10,  9,  8,  9,
         9, 10, 10,  9,  9,  8,  7,  8,  8,  8,  7,  7,  6,  5,  4,  5,  5,  4,  2,  0,
    ];
    static readonly byte[] BURST =
    [
         2,  4,  5,  4,  3,  5,  6,  7,  8,  9,  9,  9,  9,  8,  7,  7,  8,  9,  9,  9,
         9,  9,  8,  8,  9, 10, 11, 12, 12, 13, 13, 12, 11, 13, 14, 15, 15, 15, 15, 15,
        15, 14, 13, 12, 13, 14, 14, 14, 13, 12, 11,  9,  9, 10, 10,  9,  8,  7,  6,  7,
         7,  8,  8,  7,  7,  7,  6,  7,  7,  7,  7,  6,  6,  5,  4,  5,  5,  4,  2,  0,
    ];
    static readonly byte[] RUBBLE =
    [
         2,  3,  4,  3,  2,  2,  3,  4,  5,  5,  6,  6,  5,  4,  2,  2,  3,  3,  4,  4,
         4,  4,  3,  2,  3,  4,  5,  6,  6,  7,  7,  6,  3,  3,  4,  4,  5,  5,  5,  4,
         4,  4,  3,  2,  4,  5,  6,  6,  6,  5,  4,  2,  3,  4,  4,  4,  3,  3,  2,  3,
         4,  5,  5,  5,  4,  3,  2,  3,  4,  4,  4,  3,  3,  2,  2,  3,  4,  3,  2,  0,
    ];

    /// <summary>The height of each column in each frame, frame after frame.</summary>
    public static readonly byte[] SURFACE = [.. Between(WHOLE, DUG, DIG), .. Between(BURST, RUBBLE, SLUMP)];

    static IEnumerable<byte> Between(byte[] first, byte[] last, int frames)
    {
        int steps = frames - 1;
        for (int f = 0; f < frames; f++)
            for (int c = 0; c < W; c++)
                yield return (byte)((first[c] * (steps - f) + last[c] * f + steps / 2) / steps);
    }
}
