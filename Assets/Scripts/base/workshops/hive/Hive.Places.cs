namespace Tarnwel;

// Places on the hive, in pixels from the middle of its foot. The art tool paints its sheets by them.
public partial class Hive
{
    /// <summary>Height of the floor, and pixels from the middle to each gate.</summary>
    public const int FLOOR = 14, GATE_X = 65;

    /// <summary>Foot of the picture of each half of the sliding lid: pixels from the middle, and height.</summary>
    public const int LID_X = 48, LID_Y = 68;

    /// <summary>Lamps on the dome's right side, from below; those on the left side mirror them.</summary>
    public static readonly Vector2[] RIM_LAMPS = [new(90, 49), new(88, 67), new(85, 82), new(81, 96), new(76, 109), new(70, 119)];

    /// <summary>Two corners of the window that glows at work, and the beacon on its mast beside the dome.</summary>
    public static readonly Vector2 WINDOW0 = new(-59, 111), WINDOW1 = new(-55, 114), BEACON = new(102, 123);

    /// <summary>The wheels on the pipes at the left and at the right, and the tank's gauge.</summary>
    public static readonly Vector2 VALVE_L = new(-120, 22), VALVE_R = new(132, 58), TANK_DIAL = new(152, 36);
}
