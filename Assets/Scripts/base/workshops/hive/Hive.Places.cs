namespace Tarnwel;

// Places on the hive, in pixels from the middle of its foot. The art tool paints its sheets by them.
public partial class Hive
{
    /// <summary>Pixels from the middle to the hinge of each leaf of the lid, and the hinge's height.</summary>
    public const int LID_X = 48, LID_Y = 68;

    /// <summary>Lamps on the dome's right side, from below; the left side has the same.</summary>
    public static readonly Vector2[] RIM_LAMPS = [new(90, 49), new(88, 67), new(85, 82), new(81, 96), new(76, 109), new(70, 119)];
}
