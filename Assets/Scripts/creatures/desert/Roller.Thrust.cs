namespace Tarnwel;

// The art tool paints the ramming beetle by the same table.
public partial class Roller
{
    /// <summary>Pixels by which the ball is ahead of its place in each frame of a ram.</summary>
    internal static readonly float[] RAM_DX =
        [0, -0.23f, -0.75f, -1.27f, -1.5f, 1.25f, 4, 4.5f, 3.85f, 2.65f, 2, 1.79f, 1.3f, 0.7f, 0.21f, 0];
}
