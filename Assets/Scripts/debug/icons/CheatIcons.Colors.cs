namespace Tarnwel;

public static partial class CheatIcons
{
    public static readonly Color
        PANEL  = new(0.086f, 0.098f, 0.133f),
        LINE   = new(0.15f, 0.17f, 0.23f),
        MUTED  = new(0.54f, 0.57f, 0.66f),
        ACCENT = new(0.35f, 0.95f, 1),
        WORKER = new(0.95f, 0.76f, 0.26f),
        GARDEN = new(0.36f, 0.9f, 0.44f),
        ZOOM   = new(0.98f, 0.91f, 0.6f),

        // The face of a lit button.
        ON_BG = new(0.12f, 0.28f, 0.32f),

        PASTEL_RED    = new(0.95f, 0.6f, 0.58f),
        PASTEL_GREEN  = new(0.62f, 0.9f, 0.66f),
        PASTEL_BLUE   = new(0.5f, 0.76f, 0.97f),
        PASTEL_ORANGE = new(0.96f, 0.74f, 0.45f),
        PASTEL_VIOLET = new(0.8f, 0.62f, 0.98f);
}
