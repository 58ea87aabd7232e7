namespace Tarnwel;

// Where the pod of energy hangs. The art tool paints stalk and pod by the same numbers.
public partial class Cocoon
{
    /// <summary>Size of one frame of the pod in pixels.</summary>
    internal const int COCOON_W = 20, COCOON_H = 32;

    /// <summary>
    /// Tip of each kind of stalk, in pixels from the cocoon's place on the ground: its y, and its x in each frame of the sway. The
    /// stalk bends over to the right.
    /// </summary>
    internal static readonly float[] TIP_Y = [38.5f, 46.5f, 54.5f];
    internal static readonly float[][] TIP_X =
    [
        [9.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 9.5f, 9.5f, 8.5f, 8.5f, 8.5f, 8.5f, 8.5f, 9.5f],
        [9.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 10.5f, 9.5f, 9.5f, 8.5f, 8.5f, 8.5f, 8.5f, 8.5f, 9.5f],
        [9.5f, 10.5f, 10.5f, 10.5f, 11.5f, 10.5f, 10.5f, 10.5f, 9.5f, 9.5f, 8.5f, 8.5f, 8.5f, 8.5f, 8.5f, 9.5f],
    ];
}
