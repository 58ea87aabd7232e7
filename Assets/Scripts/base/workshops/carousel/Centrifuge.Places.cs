namespace Tarnwel;

// Places on the carousel, in pixels from the middle of its foot. The art tool paints lamps, dials, wheels and insulators there;
// what moves on them is the game's.
public partial class Centrifuge
{
    /// <summary>X of the disk's axis.</summary>
    public const int CX = 24;

    /// <summary>Height at which the legs begin that hold the drone while it takes the finished cabin.</summary>
    public const int SOCKET = 146;

    /// <summary>Pixels from the axis to a bay's pad, and from there outwards to the mast through which players pay for the bay.</summary>
    public const int PAD_DX = 66, PAY_DX = 11;

    /// <summary>Middle of the tachometer.</summary>
    public static readonly Vector2 TACHO = new(96, 101);

    /// <summary>The drive shaft's couplings: x, and the angle in radians of the mark on each.</summary>
    public static readonly (int X, float Angle)[] COUPLINGS = [(-64, 0), (-48, 1.7f)];

    /// <summary>Middles of the transformer's gauge, and of the gas bottles' gauge and vent wheel.</summary>
    public static readonly Vector2 TR_GAUGE = new(138, 22), BOX_GAUGE = new(-166, 35), VENT_WHEEL = new(-150, 26);

    /// <summary>The boiler's relief valve, and the nozzle from which the gas bottles vent.</summary>
    public static readonly Vector2 RELIEF = new(-119, 133), VENT_NOZZLE = new(-158, 26);

    /// <summary>The crane's drum and its pulley block.</summary>
    public static readonly Vector2 DRUM = new(116, 158), BLOCK = new(137, 160);

    /// <summary>Ends of wires A and B: on the pole, and on the hall.</summary>
    public static readonly Vector2
        POLE_A = new(166, 86), POLE_B = new(176, 86), HALL_IN_A = new(126, 98), HALL_IN_B = new(126, 96);

    /// <summary>The transformer's insulators: height of their tips, and the x of each.</summary>
    public const float INSUL_Y = 38;
    public static readonly float[] INSUL = [132, 138, 144];

    static readonly Color32 OFF_RED = new(90, 40, 34), OFF_AMBER = new(96, 72, 34), OFF_CYAN = new(34, 66, 90);

    /// <summary>
    /// Lamps that are lit on the front wall's picture, and painted over with Off while they are dark. Tag: the name under which their
    /// light is switched.
    /// </summary>
    public static readonly (string Tag, Vector2 At, Color32 Off)[]
        MAST_LAMP =
        [
            ("мачта1", new(107, 197), OFF_RED),
            ("мачта2", new(106, 180), OFF_AMBER),
            ("мачта3", new(-63, 177), OFF_AMBER),
            ("мачта4", new(-48, 165), OFF_CYAN),
        ],
        PANEL_LAMP = [("щиток1", new(-59, 66), OFF_AMBER), ("щиток2", new(-59, 63), OFF_CYAN), ("щиток3", new(-59, 60), OFF_RED)];
}
