namespace Tarnwel;

/// <summary>
/// The tentacle that digs a plank out of the ground and holds it out to the hero, frame by frame. Its pictures are painted to
/// these numbers.
/// </summary>
public static class PlankTentacleKit
{
    /// <summary>Frames of the digging, how many of them the first sheet has, and frames of the curling up.</summary>
    public const int FRAMES = 103, FIRST = 52, SPENT_FRAMES = 30;

    /// <summary>The frames at which the tentacle goes into the ground, begins to pull, and throws its last dirt.</summary>
    public const int DIG_FRAME = 26, OUT_FRAME = 63, DIRT_TO = 81;

    /// <summary>Pixels from the tentacle's root to the hole; negative is left.</summary>
    public const float HOLE_X = -24;

    /// <summary>For each frame the plank's x in pixels from the tentacle's root; 0 in the frames before it is pulled.</summary>
    public static readonly float[] PlankX =
    [
        .. Enumerable.Repeat(0f, OUT_FRAME), .. Enumerable.Repeat(-26f, DIRT_TO - OUT_FRAME),
        -26.07f, -26.67f, -27.81f, -29.33f, -31.04f, -32.75f, -34.25f, -35.34f, -35.85f, -35.67f, -34.73f,
        -33.01f, -30.55f, -27.46f, -23.93f, -20.17f, -16.46f, -13.03f, -10.12f, -7.9f, -6.49f, -6,
    ];

    /// <summary>For each frame the height of the plank's lower edge above the ground, in pixels; below 0 it is buried.</summary>
    public static readonly int[] PlankBottom =
    [
        .. Enumerable.Repeat(-40, OUT_FRAME),
        -20, -20, -19, -18, -17, -15, -14, -12, -10, -8, -6, -4, -2, -1, 1, 2, 2, 3, 4, 4,
        5, 7, 8, 11, 14, 17, 20, 24, 28, 31, 35, 37, 39, 41, 41, 41, 41, 41, 40, 40,
    ];

    /// <summary>Whether a frame shows the plank.</summary>
    public static bool Present(int frame) => frame > OUT_FRAME;
}
