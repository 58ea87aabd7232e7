namespace Tarnwel;

/// <summary>Where things are on the day board's picture, in pixels from its upper left corner, and their colours.</summary>
static class DayBoardData
{
    /// <summary>The column of pixels at the board's x, and the row on the ground.</summary>
    public const int CX = 56, GROUND = 103;

    /// <summary>Small lamps of the long and of the short board.</summary>
    public const int LAMPS = 50, MONTH_LAMPS = 30;

    /// <summary>Rows of pixels that the short board lacks.</summary>
    public const int MONTH_LIFT = 12;

    /// <summary>
    /// Number of crest lamps. Each stands for a full board of small ones: half a hundred on the long board, hence the name.
    /// </summary>
    public const int HALVES = 3;

    /// <summary>Upper left corner of the first small lamp, and pixels from lamp to lamp.</summary>
    public const int LAMP_X0 = 26, LAMP_Y0 = 41, LAMP_STEP = 6;

    /// <summary>Small lamps in a row, and pixels of the gap between its two halves.</summary>
    public const int ROW_LAMPS = 10, GROUP_GAP = 4;

    /// <summary>Middles and radii of the crest lamps.</summary>
    public static readonly (Vector2 At, float Radius)[] HALF =
    [
        (new(33, 13.5f), 5.5f),
        (new(56, 12.5f), 6.5f),
        (new(79, 13.5f), 5.5f),
    ];

    // The glass tube from the small lamps to the crest.
    public static readonly Vector2 ELBOW = new(17.5f, 73.5f), TUBE_FOOT = new(4.5f, 73.5f), TUBE_TOP = new(4.5f, 23.5f);

    /// <summary>Row in which the glass tube runs on from TUBE_TOP until it is below the crest lamp.</summary>
    public const float CREST_Y = 23.5f;

    // The machinery: the hubs of a wheel and of a dial's needle, a blinking beacon, and a hook from which a lamp swings on a cord
    // of HOOK_LEN. The tape on a cable sparks, and the copper cap steams. At dawn a spark climbs the conduit from the ground, by
    // CONDUIT_LEN. The vane shows the wind.
    public static readonly Vector2 WHEEL = new(39, 92), DIAL = new(99.5f, 41.5f), BEACON = new(15, 3), HOOK = new(7.5f, 37.5f);
    public static readonly Vector2 TAPE = new(2, 54), COPPER_CAP = new(79, 5);
    public const float CONDUIT_X = 48, CONDUIT_LEN = 21, VANE_X = 61.5f, VANE_Y = 0, HOOK_LEN = 14;

    /// <summary>Shades of the energy's blue light, from dark to bright.</summary>
    public static readonly Color[] BLUE =
        [Rgb(0, 90, 150), Rgb(0, 150, 220), Rgb(0, 195, 255), Rgb(120, 225, 255), Rgb(200, 248, 255)];

    public static readonly Color[] STEEL =
    [
        Rgb(26, 29, 42), Rgb(33, 36, 50), Rgb(44, 49, 66), Rgb(66, 72, 92),
        Rgb(86, 95, 121), Rgb(118, 129, 158), Rgb(156, 168, 196),
    ];

    public static readonly Color BRASS = Rgb(250, 176, 96), VANE_TAIL = Rgb(198, 100, 34), BEACON_ON = Rgb(255, 120, 80);
    public static readonly Color GLASS = Rgb(110, 150, 180), STEAM = new(0.82f, 0.84f, 0.88f), SMOKE = new(0.55f, 0.55f, 0.6f);

    /// <summary>Colour of the board's floodlight.</summary>
    public static readonly Color FLOOD = new(1, 0.95f, 0.85f);

    public static Color Rgb(byte r, byte g, byte b) => new Color32(r, g, b);

    /// <summary>Returns the row of the hood's lower edge in a column: the edge is curved, and sags at its right end.</summary>
    public static float HoodEdge(float gx)
    {
        float across = (gx + 0.5f - 50) / 41.5f;
        return Maths.Round(39 - 2 * across * across) + Math.Max(0, Maths.FloorInt(gx) - 80) / 6;
    }
}
