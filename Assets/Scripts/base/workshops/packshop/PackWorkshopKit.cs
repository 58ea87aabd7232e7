namespace Tarnwel;

/// <summary>
/// Where the backpack workshop's machines and fittings are, in pixels from the middle of its foot. A backpack is made of a rim, a
/// cover and a core, each in the slot of its machine. The rim and the core float there in the beams of emitters.
/// tools/art paints the machines at these places with numbers of its own, so both must be changed together.
/// </summary>
public static class PackWorkshopKit
{
    public const int Width = 378, Height = 150;

    /// <summary>
    /// The roof beam: x of its ends, its height, and x of its middle. The rail on which the arm runs hangs lower, see
    /// PackWorkshop.RAIL_Y.
    /// </summary>
    public const int BeamLeft = -103, BeamRight = 101, BeamY = 121, BeamMid = -1;

    /// <summary>The entrance board's squares, one per machine: lower left corner of the first, and pixels to the next.</summary>
    public const int BoardCellX = -11, BoardCellY = 128, BoardStep = 8;

    /// <summary>X of the right end of the cable on the floor.</summary>
    public const int CableEnd = 81;

    /// <summary>Widths of the flask's ink tank and of its coil.</summary>
    public const int InkWidth = 36, CoilWidth = 44;

    /// <summary>Height of the welding rod's upper end.</summary>
    public const int WeldRodTop = 56;

    /// <summary>The workshop's tent: its sign, the board over the entrance, and the left end of the cable on the floor.</summary>
    public static readonly Vector2 Sign = new(-107, 47), Board = new(-0.5f, 120), Cable = new(-95, 7);

    /// <summary>The forge, which welds the rim.</summary>
    public static readonly Vector2
        Weld = new(-55.5f, 55), RimSlot = new(-54, 42), ForgeEmitter = new(-54, 18), Exhaust = new(-90, 95),
        LampForge = new(-53.5f, 81);

    /// <summary>The press, which stamps the cover.</summary>
    public static readonly Vector2
        Ram = new(18, 60), CoverSlot = new(9, 30), Window = new(9, 39), Hatch = new(13, 21), Valve = new(-4, 77),
        LampPress = new(-8.5f, 57);

    /// <summary>The flask, which grows the core.</summary>
    public static readonly Vector2
        Bell = new(76, 12), CoreSlot = new(76, 38), FlaskEmitter = new(76, 28), Electrode = new(76, 77), Coil = new(54, 20),
        Ink = new(58, 28), LampFlask = new(91.5f, 59);
}
