namespace Tarnwel;

/// <summary>Which pixels of the rocket's picture are filled; row 0 is at its base.</summary>
public static partial class RocketShape
{
    public const int W = 124, H = 256;

    [Unbuilt] public static bool[] Mask => null;

    /// <summary>Half the rocket's width in this row.</summary>
    [Unbuilt] public static float Half(int row) => 0;

    /// <summary>The first filled column from the left or the right, or -1.</summary>
    [Unbuilt] public static int Edge(int row, bool left) => -1;
}
