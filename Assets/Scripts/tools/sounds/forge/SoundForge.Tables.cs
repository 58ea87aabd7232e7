namespace Tarnwel;

// The marks and their looks.
public sealed partial class SoundForge
{
    /// <summary>Marks of a variant: it is accepted, or it is to be deleted.</summary>
    const string OK = "ok", DROP = "drop";

    /// <summary>
    /// Marks of a variant that is to be made again. REGEN: like the old one. REGEN_NEW: unlike it. The others say from where:
    /// FREE is Freesound and SN is Sonniss, two libraries of recordings; AI is a neural network.
    /// </summary>
    const string
        REGEN = "regen", REGEN_NEW = "regen_new", REGEN_FREE = "regen_free", REGEN_AI = "regen_ai", REGEN_SN = "regen_sonniss";

    /// <summary>Marks of an empty place that asks for one more variant; they end like the marks above.</summary>
    const string WANT = "want", WANT_NEW = "want_new", WANT_FREE = "want_free", WANT_SN = "want_sonniss";

    const string
        ICON_OPEN   = "\ue06d", ICON_SHUT      = "\ue06f", ICON_OPEN_ALL = "\ue173", ICON_SHUT_ALL = "\ue171",
        ICON_WAVE   = "\ue55a", ICON_CHECKED   = "\ue16a", ICON_UNCHECKED = "\ue167", ICON_PLAYLIST = "\ue2e0",
        ICON_REGEN  = "\ue145", ICON_WANT_NEW  = "\ue709", ICON_FREE     = "\ue089", ICON_AI       = "\ue412",
        ICON_SN     = "\ue100", ICON_WANT      = "\ue3fd", ICON_OK       = "\ue06c", ICON_DROP     = "\ue18e",
        ICON_MORE   = "\ue0b6", ICON_FAV       = "\ue0f2", ICON_X        = "\ue1b2", ICON_FLAG     = "\ue060",
        ICON_KNOBS  = "\ue29a", ICON_PULSE     = "\ue3b9", ICON_LOOP     = "\ue1e7", ICON_DICE     = "\ue2c5",
        ICON_PLAY   = "\ue13c", ICON_PAUSE     = "\ue12e", ICON_NEXT     = "\ue160", ICON_WARN     = "\ue193",
        ICON_COPY   = "\ue09e", ICON_PL_ADD    = "\ue23f", ICON_PL_PASTE = "\ue3e8", ICON_SCISSORS = "\ue14e",
        ICON_BACK   = "\ue148", ICON_ZERO      = "\ue28f", ICON_PLUS     = "\ue13d", ICON_MINUS    = "\ue11c",
        ICON_VOLUME = "\ue1ab", ICON_REACH     = "\ue0e8", ICON_RATE     = "\ue6bc", ICON_PERCENT  = "\ue132";

    // The buttons that order a variant again: mark, icon, colour, and tip of the button that orders the whole row.
    static readonly string[] REGENS = [REGEN, REGEN_NEW, REGEN_FREE, REGEN_AI, REGEN_SN];
    static readonly string[] REGEN_ICONS = [ICON_REGEN, ICON_WANT_NEW, ICON_FREE, ICON_AI, ICON_SN];
    static readonly Color[] REGEN_COLORS =
    [
        new(0.2f, 0.42f, 0.62f), new(0.42f, 0.28f, 0.6f), new(0.18f, 0.5f, 0.45f), new(0.62f, 0.44f, 0.14f),
        new(0.45f, 0.26f, 0.68f),
    ];
    static readonly string[] REGEN_ROW_TIPS =
    [
        "всю строку похожим", "всю строку неожиданным", "всю строку freesound", "всю строку нейросетью",
        "всю строку Sonniss (правый клик — сразу, вживую)",
    ];

    /// <summary>The three bookmarks, of which a sound has one at most.</summary>
    static readonly string[] FLAGS = ["red", "yellow", "green"];
    static readonly string[] FLAG_TIPS = ["закладка 1", "закладка 2", "закладка 3"];

    /// <summary>Colour of the focused row until the developer picks another one, then those of the bookmarks.</summary>
    static readonly Color[] COLOR_DEFAULTS =
        [new(0.35f, 0.95f, 1), new(0.72f, 0.22f, 0.22f), new(0.72f, 0.58f, 0.16f), new(0.22f, 0.55f, 0.28f)];

    /// <summary>Tips of the swatches: the first one picks the colour, the others show only rows with their bookmark.</summary>
    static readonly string[] COLOR_TIPS =
        ["цвет выделенной строки", "только закладка 1", "только закладка 2", "только закладка 3"];

    // MARK_PENDING: changed, but not in the game yet. MARK_APPLIED: changed, and in the game. HEAD_…, SUB_… and SUB3_…: headings
    // of the first, second and third level. LIT: the plate of a button that is switched on. PL_…: the playlist.
    static readonly Color
        OK_COLOR     = new(0.2f, 0.52f, 0.3f),
        DROP_COLOR   = new(0.36f, 0.06f, 0.13f),
        MARK_PENDING = new(0.97f, 0.81f, 0.3f, 0.95f),
        MARK_APPLIED = new(0.45f, 0.8f, 0.98f, 0.95f),
        MARK_NEW     = new(0.45f, 0.88f, 0.5f, 0.95f),
        SUB_INK      = new(0.35f, 0.95f, 1, 0.62f),
        SUB3_INK     = new(0.35f, 0.95f, 1, 0.45f),
        LIKE_ON      = new(1, 0.82f, 0.25f),
        LIKE_OFF     = new(0.62f, 0.65f, 0.72f, 0.06f),
        LIKE_HOVER   = new(0.62f, 0.65f, 0.72f, 0.3f),
        FLAG_ON_INK  = new(0.02f, 0.08f, 0.1f),
        HEAD_DONE    = new(0.45f, 0.9f, 0.5f),
        HEAD_MARKED  = new(1, 0.78f, 0.35f),
        SUB_DONE     = new(0.45f, 0.9f, 0.5f, 0.7f),
        SUB_MARKED   = new(1, 0.78f, 0.35f, 0.7f),
        SUB3_DONE    = new(0.45f, 0.9f, 0.5f, 0.52f),
        SUB3_MARKED  = new(1, 0.78f, 0.35f, 0.52f),
        FILTER_ON    = new(1, 0.22f, 0.22f),
        FREE_INK     = new(0.38f, 0.82f, 0.76f),
        SONNISS_INK  = new(0.74f, 0.58f, 1),
        WAVE_INK     = new(0.5f, 0.72f, 0.85f, 0.85f),
        TRIM_YES     = new(0.45f, 0.88f, 0.5f),
        TRIM_NO      = new(0.95f, 0.45f, 0.4f),
        KNOB_TAB     = new(0.12f, 0.15f, 0.21f),
        PL_CARD      = new(0.11f, 0.135f, 0.19f),
        PL_CARD_HEAD = new(0.14f, 0.17f, 0.24f),
        LIT          = new(0.35f, 0.95f, 1, 0.18f);

    /// <summary>A soft disc.</summary>
    [Lasting(Because.ASSET)] static Sprite dot;

    static Sprite Dot()
    {
        const int SIDE = 16;
        if (dot.Lives()) return dot;
        const float MIDDLE_AT = (SIDE - 1) / 2f;
        var picture = Texture.Painted("dot", SIDE, SIDE, static (x, y) =>
        {
            float away = new Vector2(x - MIDDLE_AT, y - MIDDLE_AT).Length();
            return Color.White.WithAlpha(Maths.Clamp01(MIDDLE_AT - away));
        }, Filtering.Smooth);
        return dot = Sprite.Whole(picture, new(0.5f, 0.5f));
    }
}
