namespace Tarnwel;

// Measures of the beetle's pictures. The art tool paints them by the same numbers.
public partial class Roller
{
    /// <summary>Frames of each of the beetle's sheets.</summary>
    internal const int FRAMES = 16;

    /// <summary>Pixels of travel in one cycle of the legs: while it pushes a ball, and while it runs without one.</summary>
    internal const float ROLL_STRIDE = 17, RUN_STRIDE = 28;

    /// <summary>Radius of the ball in pixels: R0 of a new pellet, R of a full ball.</summary>
    internal const int R0 = 3, R = 17;

    /// <summary>Pixels from the beetle's middle to the near edge of its ball.</summary>
    internal const int BALL_GAP = 6;

    /// <summary>The frame of the ram in which the blow lands.</summary>
    internal const int HIT_FRAME = 7;

    /// <summary>Pixels by which the ball is ahead of its place in each frame of a ram.</summary>
    internal static readonly float[] RAM_DX =
        [0, -0.23f, -0.75f, -1.27f, -1.5f, 1.25f, 4, 4.5f, 3.85f, 2.65f, 2, 1.79f, 1.3f, 0.7f, 0.21f, 0];
}
