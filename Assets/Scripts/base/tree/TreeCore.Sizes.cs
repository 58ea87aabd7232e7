namespace Tarnwel;

// Sizes in pixels. The art tool paints trees and domes by the same numbers.
public partial class TreeCore
{
    /// <summary>Half the width of a dome.</summary>
    public const float DOME_HALF = 87;

    /// <summary>The tree's height at each level; the last is its full height in the open.</summary>
    internal static readonly int[] TREE_H = [16, 44, 78, 114, 150, 186, 232];

    /// <summary>Height of each size of dome. Size 0 means that there is no dome.</summary>
    internal static readonly float[] DOME_H = [0, 64, 102, 142, 180, 215];

    /// <summary>Returns the pixels by which the foot of a standing tree's picture lies below the plinth's deck.</summary>
    internal static int RootDepth(int level) => Math.Max(5, (int)MathF.Round(TREE_H[level] * 0.3f));

    /// <summary>Height of the ground line in the pictures of a tree that is pulled out.</summary>
    internal const int TILT_ROOT = 6;
}
