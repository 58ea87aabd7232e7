namespace Tarnwel;

/// <summary>
/// Places on the smelter's hall, in pixels from the middle of its foot. The art tool paints housings there, and the game their
/// moving parts.
/// </summary>
public static class SmelterHallData
{
    /// <summary>Size of the hall's picture.</summary>
    public const int WIDE = 672, HIGH = 240;

    /// <summary>Left edge of the gate, and the middles of the dock, where the engine is put together, and of the lava bath.</summary>
    public const int GATE_X = 60, DOCK = 170, BATH = -60;

    /// <summary>X of each arm's mount, from the dock.</summary>
    public static readonly int[] ARM_BX = [-70, -58, 58, 70];

    /// <summary>
    /// X of the two pedestals on which miners (robots) wait to be melted, and of the mast at each, where players pay for it; and
    /// from the mast to the pips of its price.
    /// </summary>
    public static readonly int[] PAD = [92, 266], MAST = [76, 282], PIPS_DX = [0, 1];

    /// <summary>COOL: corners of the pipe through which the coolant runs. The others: middles of the instruments.</summary>
    public static readonly Vector2[]
        COOL = [new(-181, 19), new(-181, 70), new(-163, 70), new(-163, 76), new(-179, 76), new(-179, 82), new(-163, 82),
            new(-163, 88), new(-179, 88)],
        LAMPS = [new(-180, 88), new(-150, 135), new(-104, 164), new(-47, 177)],
        VALVES = [new(-91, 156), new(24, 162)],
        GAUGES = [new(-159, 19), new(-153, 19)];

    public static readonly Vector2 FLYWHEEL = new(-180, 14), POWER_LAMP = new(-176, 17), RISER_VALVE = new(-181, 44),
        REGULATOR = new(-41, 159), TANK_DIAL = new(53, 44);

    /// <summary>
    /// X of the thermometers' columns and of the beads in the glass tubes, and their lowest and highest y. The art tool paints
    /// glass of a fixed length around them.
    /// </summary>
    public static readonly (int X, int Bottom, int Top)[]
        THERMS = [(-71, 151, 160), (-11, 155, 164)],
        TUBES = [(-173, 57, 61), (-170, 57, 63), (-167, 57, 62), (-164, 57, 61)];

    /// <summary>Mouths of the chimneys.</summary>
    public static readonly Vector2[] STACK = [new(-112, 183), new(-78, 192), new(-44, 197), new(-12, 195)];
}
