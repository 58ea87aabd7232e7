namespace Tarnwel;

public sealed partial class RaidRange
{
    static readonly Color
        GLASS         = new(0.055f, 0.063f, 0.094f, 0.78f),
        BTN           = new(0.19f, 0.21f, 0.28f, 0.92f),
        BTN_ON        = new(0.24f, 0.41f, 0.63f, 0.96f),
        INK           = new(0.89f, 0.91f, 0.95f),
        DIM           = new(0.59f, 0.62f, 0.70f),
        BLUE          = new(0.43f, 0.75f, 1),
        RED           = new(0.92f, 0.31f, 0.31f),
        RED_DIM       = new(0.62f, 0.22f, 0.24f),
        BAR           = new(0.47f, 0.52f, 0.63f),
        YEL           = new(0.98f, 0.82f, 0.35f),
        GREEN         = new(0.47f, 0.86f, 0.51f),

        // Colours of the timeline. EXIT: when the raid leaves its cave. ARRIVE: when it reaches a wall or the base.
        DAY_BASE      = new(0.36f, 0.30f, 0.17f),
        DAY_FILL      = new(0.95f, 0.79f, 0.36f),
        NIGHT_BASE    = new(0.13f, 0.16f, 0.29f),
        NIGHT_FILL    = new(0.45f, 0.56f, 0.90f),
        SUNSET        = new(1, 0.60f, 0.25f),
        EXIT          = new(0.94f, 0.36f, 0.36f),
        ARRIVE        = new(0.47f, 0.77f, 1),

        // Colours of the minimap.
        MAP_GROUND_C  = new(0.47f, 0.52f, 0.63f, 0.70f),
        MAP_FENCE     = new(0.43f, 0.75f, 1, 0.85f),
        MAP_CAVE      = new(0.62f, 0.40f, 0.42f),
        MAP_CAVE_GONE = new(0.36f, 0.33f, 0.38f, 0.70f);

    /// <summary>
    /// Glyphs of the icon font. I_ALL, I_HOVER: arrival times stand over all creatures, or only over the one under the pointer.
    /// I_BOX, I_BOXED: the film, a strip of the night's creatures in the order in which they come out, keeps its full length
    /// (I_BOX) or is fitted to the screen (I_BOXED).
    /// </summary>
    const string
        I_PLAY  = "\uE13C",
        I_PAUSE = "\uE12E",
        I_AGAIN = "\uE148",
        I_DICE  = "\uE2C5",
        I_PAN   = "\uE1C6",
        I_WALL  = "\uE581",
        I_PLUS  = "\uE13D",
        I_MINUS = "\uE11C",
        I_BASE  = "\uE3E0",
        I_ALL   = "\uE35C",
        I_HOVER = "\uE1C3",
        I_BOX   = "\uE167",
        I_BOXED = "\uE16A",
        I_TIMER = "\uE1E0",
        I_MOON  = "\uE11E",
        I_CHECK = "\uE06C",
        I_NO    = "\uE1B2";
}
