namespace Tarnwel;

/// <summary>A frozen capsule that brings a memory plank up through the floor. Its pictures are painted to these numbers.</summary>
public static class PlankCryoKit
{
    /// <summary>The frames at which the hatch opens, the capsule rises, thaws and opens.</summary>
    public const int HATCH = 1, RISE = 13, THAW = 41, OPEN = 69;

    /// <summary>For each frame the height of the plank's lower edge above the floor; negative while it is below.</summary>
    public static readonly int[] PlankBottom =
    [
        .. Enumerable.Repeat(-51, RISE + 1),
        -40, -30, -21, -13, -5, 1, 7, 12, 16, 20, 23, 26, 28, 30, 31, 32, 32, 33, 33, 33, 33, 32, 32, 32,
        .. Enumerable.Repeat(31, 49),
    ];

    /// <summary>Whether a frame shows the plank.</summary>
    public static bool Present(int frame) => frame > RISE;
}
