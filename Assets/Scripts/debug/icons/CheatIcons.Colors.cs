namespace Tarnwel;

public static partial class CheatIcons
{
    public static readonly Color
        // Colours of a button that is off: its face, its rim and its ink. ACCENT is rim and ink of one that is on.
        PANEL  = new(0.086f, 0.098f, 0.133f),
        LINE   = new(0.15f, 0.17f, 0.23f),
        MUTED  = new(0.54f, 0.57f, 0.66f),
        ACCENT = new(0.35f, 0.95f, 1),

        // Ink of the buttons that zoom the view, and of the planner's buttons with icons.
        ZOOM = new(0.98f, 0.91f, 0.6f),

        // Colours for the robots' jobs.
        WORKER = new(0.95f, 0.76f, 0.26f),
        GARDEN = new(0.36f, 0.9f, 0.44f),

        // ON_BG: face of a button that is on. DEEP, DEEP_BG: ink and face while its second switch, a double click, is on.
        ON_BG   = new(0.12f, 0.28f, 0.32f),
        DEEP    = new(0.36f, 0.55f, 1),
        DEEP_BG = new(0.12f, 0.16f, 0.36f),

        // Text and plate of the tools' tips, also used for the captions below the cheat bar.
        TIP    = new(0.05f, 0.06f, 0.09f),
        TIP_BG = new(0.87f, 0.89f, 0.93f, 0.5f),

        PASTEL_RED    = new(0.95f, 0.6f, 0.58f),
        PASTEL_GREEN  = new(0.62f, 0.9f, 0.66f),
        PASTEL_BLUE   = new(0.5f, 0.76f, 0.97f),
        PASTEL_ORANGE = new(0.96f, 0.74f, 0.45f),
        PASTEL_VIOLET = new(0.8f, 0.62f, 0.98f),

        // Parts of icons that keep their colour whatever the button's state. BODY_OFF: the bar of a spare body that is used up.
        DRILL_TIP  = new(0.94f, 0.55f, 0.2f),
        TORCH_FIRE = new(0.34f, 0.78f, 0.93f),
        PICK_PLUS  = new(236 / 255f, 108 / 255f, 196 / 255f),
        ROBOT_PLUS = new(232 / 255f, 64 / 255f, 56 / 255f),
        PICK_RIM   = new(30 / 255f, 20 / 255f, 40 / 255f),
        BODY_OFF   = new(0.36f, 0.38f, 0.44f);
}
