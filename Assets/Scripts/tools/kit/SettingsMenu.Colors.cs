namespace Tarnwel;

// Colours and font sizes of the settings and many other windows. Some mark a setting: RESTART one that is read only when a party or
// a world is set up, NEW_ON one that hasn't been looked at yet, SKULL_INK one that a developer wants removed. SUB_INK is for
// subheadings in search results, CLEAR_INK for the faint cross that empties the search field, TOUCH_TAG for the touch mode's warning.
public sealed partial class SettingsMenu
{
    public static readonly Color
        BG          = new(0.06f, 0.067f, 0.09f, 0.97f),
        PANEL       = new(0.086f, 0.098f, 0.133f),
        PANEL2      = new(0.11f, 0.125f, 0.19f),
        LINE        = new(0.15f, 0.17f, 0.23f),
        TEXT        = new(0.9f, 0.91f, 0.94f),
        MUTED       = new(0.54f, 0.57f, 0.66f),
        ACCENT      = new(0.35f, 0.95f, 1),
        AMBER       = new(1, 0.78f, 0.35f),
        RESTART     = new(1, 0.42f, 0.36f),
        DANGER      = new(1, 0.42f, 0.42f),
        CLEAR       = new(0, 0, 0, 0),
        CHANGED_ROW = new(1, 0.78f, 0.35f, 0.012f),
        ACCENT_LINE = new(0.35f, 0.95f, 1, 0.35f),
        SUB_INK     = new(0.35f, 0.95f, 1, 0.7f),
        CLEAR_INK   = new(1, 1, 1, 0.03f),
        TOUCH_TAG   = new(1, 0.1f, 0.1f),
        NEW_ON      = new(0.3f, 0.86f, 0.42f),
        ASK_BODY    = new(0.76f, 0.78f, 0.84f),
        SKULL_INK   = new(0.72f, 0.72f, 0.72f);

    /// <summary>Colour behind the selected letters of a text field.</summary>
    static readonly Color SELECTED_INK = ACCENT.WithAlpha(0.35f);

    // LADDER_CHANGED is for a ladder, a setting with a value for a party's first biome, its second and so on: it marks the changed ones.
    static readonly Color
        LADDER_CHANGED = new(0.24f, 0.19f, 0.1f),
        // Achievements: the progress bar of one that is still to be won, and the mark and bar of one that is won.
        ACH_BAR_FILL   = new(0.9f, 0.16f, 0.2f),
        ACH_GOT        = new(0.3f, 0.9f, 0.4f),

        // Usual and red nights of the forecast.
        FORECAST_WHITE = new(0.92f, 0.93f, 0.96f),
        FORECAST_RED   = new(0.9f, 0.16f, 0.2f);

    // The keyboard of the hotkey board. KEY_IDLE is a key without a use; KEY_ON and KEY_MUSIC are DIM while their use is off.
    static readonly Color
        KEY_IDLE      = new(0.13f, 0.14f, 0.18f),
        KEY_ON        = new(0.28f, 0.78f, 0.84f),
        KEY_DIM       = new(0.16f, 0.4f, 0.44f),
        KEY_INK       = new(0.06f, 0.09f, 0.11f),
        KEY_MUSIC     = new(0.35f, 0.82f, 0.48f),
        KEY_MUSIC_DIM = new(0.18f, 0.4f, 0.25f);

    // The strip that shows how many creatures come on some nights: a thermometer (GLASS, RED) beside the night's number (NIGHT),
    // and a skull (CRIMSON) beside that of the creatures, on a PILL.
    static readonly Color
        STRIP_RED     = new(0.91f, 0.25f, 0.25f),
        STRIP_GLASS   = new(0.82f, 0.84f, 0.89f),
        STRIP_NIGHT   = new(0.93f, 0.59f, 0.59f),
        STRIP_CRIMSON = new(0.84f, 0.16f, 0.43f),
        STRIP_PILL    = new(0.23f, 0.09f, 0.18f),
        STRIP_CAPTION = new(0.51f, 0.54f, 0.61f);

    // The four marks that a developer can give to a layout rule: ok, no, like, dislike.
    static readonly Color MARK_OFF = new(0.54f, 0.57f, 0.66f, 0.35f);
    static readonly Color[]
        MARK_BG  = [new(0.1f, 0.26f, 0.14f), new(0.32f, 0.12f, 0.12f), new(0.1f, 0.2f, 0.34f), new(0.34f, 0.2f, 0.08f)],
        MARK_INK = [new(0.45f, 1, 0.5f),     new(1, 0.45f, 0.45f),     new(0.5f, 0.78f, 1),    new(1, 0.7f, 0.32f)];
    static readonly string[] MARK_GLYPH = ["\uE06C", "\uE1B2", "\uE18A", "\uE189"];

    public static Color TRACK => ColorField.ToColor(GameConfig.I.game.trackColor);

    /// <summary>Glow of a slider's track under the pointer.</summary>
    public static Color HOVER_TINT =>
        ColorField.ToColor(GameConfig.I.game.glowColor) with { A = Maths.Clamp01(GameConfig.I.game.glowStrength / 255) };
    public static Color RAIL => ColorField.ToColor(GameConfig.I.game.scrollRailColor);
    public static Color THUMB => ColorField.ToColor(GameConfig.I.game.scrollThumbColor);

    public static int TITLE_FONT    => WholeSize(GameConfig.I.game.sectionTitleFont, 10, 48);
    public static int HINT_FONT     => WholeSize(GameConfig.I.game.sectionHintFont, 8, 32);
    public static int GROUP_FONT    => WholeSize(GameConfig.I.game.groupFont, 8, 32);
    public static int SUBGROUP_FONT => WholeSize(GameConfig.I.game.subGroupFont, 8, 32);

    static int WholeSize(float wanted, int least, int most) =>
        float.IsFinite(wanted) ? Math.Clamp(Maths.RoundInt(wanted), least, most) : least;
}
