namespace Tarnwel;

// Where the arms sit and how far they move a rocket, in pixels. The art tool paints them by these numbers.
public partial class PadStation
{
    /// <summary>Heights of the arms' shoulders over the pad.</summary>
    public static readonly int[] ARM_BASE = [22, 96, 152];

    /// <summary>How high the rocket is lifted to be swung round the mast, and to be rattled.</summary>
    public const float LIFT = 16, SHAKE_LIFT = 10;

    /// <summary>How far to the right the arms move the rocket: first they draw it back to the left, then they push it out.</summary>
    public const float PULL = -8, SHOVE = 46.37f;
}
