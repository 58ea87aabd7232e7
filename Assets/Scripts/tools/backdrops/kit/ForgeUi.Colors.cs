namespace Tarnwel;

/// <summary>
/// The colours of the designers' windows. In their names, HOT is what lies under the pointer, ON what is switched on or chosen.
/// </summary>
public static partial class ForgeUi
{
    public static readonly Color
        GLASS       = C(22, 25, 34),   // a window's background
        HEAD        = C(28, 32, 44),   // a window's title bar
        BORDER      = C(46, 52, 72),
        LINE        = C(38, 43, 58),
        INK         = C(230, 232, 240),   // text
        DIM         = C(138, 145, 168),   // less important text
        FAINT       = C(90, 96, 116),   // the hint in an empty field
        ACCENT      = C(89, 242, 255),
        ACCENT_HOT  = C(140, 247, 255),
        AMBER       = C(255, 199, 89),
        DANGER      = C(255, 110, 110),
        INPUT       = C(12, 14, 20),   // a field's background, and text on ACCENT
        CARD        = C(30, 34, 46),
        CARD_HOT    = C(38, 43, 58),
        SIDEBAR     = C(17, 19, 27),
        PANEL       = C(22, 25, 34),   // an icon's background
        ON_BG       = C(31, 71, 79),
        BTN         = C(36, 41, 56),   // a button's background
        BTN_HOT     = C(48, 54, 72),
        RING_HOT    = C(96, 108, 140),   // the frame of a tile or icon
        ROW         = C(255, 255, 255, 0),
        ROW_ON      = new(0.35f, 0.95f, 1, 0.12f),
        HOT_TINT    = new(0.35f, 0.95f, 1, 0.13f),
        DANGER_TINT = new(1, 0.43f, 0.43f, 0.16f),
        SHADOW      = new(0, 0, 0, 0.55f);

    /// <summary>Laid over selected text.</summary>
    static readonly Color SELECTED_TEXT = new(0.35f, 0.95f, 1, 0.35f);

    static Color C(byte r, byte g, byte b, byte a = 255) => new Color32(r, g, b, a);
}
