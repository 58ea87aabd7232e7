namespace Tarnwel;

/// <summary>The glass bell that covers a memory plank, frame by frame. Its pictures are painted to these numbers.</summary>
public static class PlankBellKit
{
    /// <summary>The frames at which the bell's latch and its gears are heard.</summary>
    public const int OPEN_FLIP = 1, OPEN_GEARS = 13, CLOSE_FLIP = 10, CLOSE_GEARS = 22;

    /// <summary>For each frame of the opening and of the closing: pixels from the ground to the plank's lower end.</summary>
    public static readonly int[] OpenBottom = [.. Enumerable.Repeat(21, 55), 22, 22, 23, 24, 25, 26, 27, 27, 28, 28];
    public static readonly int[] CloseBottom = [28, 28, 27, 26, 25, 24, 23, 22, .. Enumerable.Repeat(21, 54)];
}
