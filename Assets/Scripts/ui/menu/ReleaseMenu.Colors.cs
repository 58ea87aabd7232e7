namespace Tarnwel;

public sealed partial class ReleaseMenu
{
    public static readonly Color
        MenuWhite  = new Color32(236, 242, 248),
        MenuAccent = new Color32(89, 242, 255),
        MenuRed    = new Color32(240, 96, 96);

    // HOLE_HOVER: a volume's unlit bars up to the pointer. PILL_ON: a switch that is on. TAG_INK: the achievements' tag.
    static readonly Color
        WHITE = MenuWhite, ACCENT = MenuAccent,
        DIM        = new Color32(120, 130, 146),
        PLATE      = new Color32(22, 25, 34),
        EDGE       = new Color32(46, 52, 66),
        HOLE_HOVER = new Color32(84, 92, 110),
        PILL_ON    = new Color32(18, 60, 70),
        TAG_INK    = new(0.62f, 0.64f, 0.68f, 0.55f);

    // The cards of the save slots. The colours with SHADE are those of a card that isn't lit; NUM_SHADE is its number of sols.
    // GREY_TINT and GREY_LIT darken the colourless picture of a party that isn't in play, on a dark card and on a lit one.
    // SHOT_HOLE stands in for a missing picture.
    static readonly Color
        SHADE           = new Color32(15, 17, 23),
        SHADE_EDGE      = new Color32(32, 36, 46),
        SHOT_HOLE       = new Color32(16, 18, 25),
        SHOT_HOLE_SHADE = new Color32(12, 13, 18),
        GREY_TINT       = new(0.42f, 0.42f, 0.45f),
        GREY_LIT        = new(0.72f, 0.72f, 0.76f),
        SUN_COL         = new(1, 0.84f, 0.4f),
        NUM_SHADE       = new Color32(64, 70, 82),
        EMPTY_EDGE      = new Color32(52, 58, 72),
        WIPE_RED        = MenuRed;
    static readonly Color32 WIPE_LINE = new(255, 72, 72);

    // The icons of the developers' page: at rest, after success and after failure.
    static readonly Color
        DEV      = new Color32(255, 196, 92),
        DEV_OK   = new Color32(110, 230, 140),
        DEV_FAIL = new Color32(255, 90, 90);

    /// <summary>Colour of what isn't chosen.</summary>
    public static Color Unselected => ColorField.ToColor(GameConfig.I.game.unselectedColor);

    /// <summary>Colour of the veil between the menu and the world behind it.</summary>
    static Color VeilTint =>
        ColorField.ToColor(GameConfig.I.game.veilColor).WithAlpha(Maths.Clamp01(GameConfig.I.game.releaseVeilPct / 100));
}
