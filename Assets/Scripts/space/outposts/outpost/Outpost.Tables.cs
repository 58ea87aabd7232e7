namespace Tarnwel;

// Places are pixels from the middle of the portal's foot.
public partial class Outpost
{
    /// <summary>Where the bolts meet, and where the field shrinks to.</summary>
    public static readonly Vector2 CENTER = new(0, 34), CLOT_AT = new(0, 34);

    /// <summary>The portal's colours from dark to pale. PortalField.glsl and PortalClot.glsl have them too.</summary>
    public static readonly Color[] CR =
    [
        new Color32(22, 4, 18), new Color32(40, 6, 28), new Color32(66, 9, 42), new Color32(100, 14, 58),
        new Color32(142, 20, 74), new Color32(188, 34, 92), new Color32(228, 62, 118), new Color32(252, 116, 162),
        new Color32(255, 190, 216),
    ];

    public static readonly Color HOT = new Color32(255, 238, 246), GLOW = new Color32(228, 62, 118);

    /// <summary>The camp's pictures, and their sorting orders, counted from the band's first.</summary>
    static readonly (string Sheet, int Order)[] LAYERS =
    [
        ("outpost_base", 0), ("outpost_hut", 1), ("outpost_tower", 2), ("outpost_lantern", 2),
        ("outpost_pipe", 3), ("outpost_mast", 4), ("outpost_dish", 4), ("outpost_tank", 5),
    ];

    static readonly Color FLOOD_WARM = new(1, 0.85f, 0.6f), FLOOD_COOL = new(0.85f, 0.93f, 1);
    static readonly Color YARD_WARM = new(1, 0.85f, 0.62f), YARD_PINK = new(0.95f, 0.3f, 0.55f);

    /// <summary>
    /// Floodlights that shine straight down. Width is the angle of the cone in degrees, Range its length in pixels, and Power the
    /// brightness.
    /// </summary>
    static readonly (Vector2 At, float Width, float Range, Color Color, float Power)[] FLOODS =
    [
        (new(-138, 70), 56, 150, FLOOD_COOL, 1.1f),
        (new(-202, 27), 70, 90,  FLOOD_WARM, 1),
        (new(112, 58),  56, 150, FLOOD_COOL, 1.1f),
        (new(177, 27),  70, 90,  FLOOD_WARM, 0.8f),
    ];

    /// <summary>Round lights of the yard around the lamps and the portal. Scale 1 reaches World.LIGHT_REACH pixels.</summary>
    static readonly (Vector2 At, Color Color, float Power, float Scale)[] YARD =
    [
        (new(-200, 30), YARD_WARM,  0.9f,  2.2f),
        (new(-135, 80), FLOOD_COOL, 0.6f,  1.6f),
        (new(-84, 34),  YARD_PINK,  0.5f,  1.3f),
        (new(115, 75),  FLOOD_COOL, 0.6f,  1.6f),
        (new(150, 35),  YARD_PINK,  0.9f,  2),
        (new(0, 8),     YARD_PINK,  0.45f, 2),
    ];

    /// <summary>Tips of the right spikes, from the lowest up. The left ones mirror them.</summary>
    static readonly Vector2[] SPIKE_TIP = [new(72.98f, 43.11f), new(70.64f, 69.43f), new(60.45f, 95.11f), new(45.49f, 111.42f)];

    /// <summary>Pixels of the lamps on the spikes' tips, on the right and on the left: the tips, rounded down.</summary>
    static readonly Vector2[] SPIKE_PX = [new(72, 43), new(70, 69), new(60, 95), new(45, 111)];
    static readonly Vector2[] SPIKE_PX_L = [new(-73, 43), new(-71, 69), new(-61, 95), new(-46, 111)];

    /// <summary>Tips of the left and the right horn, and the pixels of the lamps on them: the tips, rounded down.</summary>
    static readonly Vector2[] HORN_TIP = [new(-16.4f, 116.2f), new(17.1f, 115.9f)], HORN_PX = [new(-17, 116), new(17, 115)];

    /// <summary>Columns in which motes rise: over the grate, and beside the portal's feet.</summary>
    static readonly float[] MOTE_GRATE = [-42, -33, -24, -15, -6, 3, 12, 21, 30, 39], MOTE_FEET = [-61, -51, 50, 60];

    /// <summary>Size of the field after each bolt: 0 is the slit, 1 the full oval.</summary>
    static readonly float[] STEP_G = [0, 0.1786f, 0.3334f, 0.4697f, 0.5991f, 0.7178f, 0.8311f, 1];

    /// <summary>The field as a slit and as the full oval: half width, half height, and the height of its middle.</summary>
    static readonly Vector3 SLIT = new(12, 38, 30), FULL = new(57, 68, 29);
}
