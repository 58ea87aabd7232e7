namespace Tarnwel;

// Colours of marks, texts and surfaces, and icons by their codes in the icon font. HEAD is for headings, HEADER for the strip
// behind the window's.
public static partial class Inspector
{
    static readonly Color
        DOT        = new(0.25f, 1, 0.38f),
        HALO       = new(0.2f, 0.85f, 0.3f, 0.5f),
        HOVER      = new(0.35f, 1, 0.45f, 0.95f),
        SELECT     = new(1, 0.82f, 0.28f, 0.95f),
        INK        = new(0.91f, 0.89f, 0.84f),
        HEAD       = new(0.55f, 0.78f, 1),
        LINK       = new(0.55f, 1, 0.66f),
        PAPER      = new(0.04f, 0.05f, 0.08f, 0.985f),
        HEADER     = new(0.1f, 0.13f, 0.2f),
        BUTTON     = new(0.16f, 0.22f, 0.18f),
        GUNNER_INK = new(1, 0.35f, 0.33f);

    // Blended over the dark paper in linear light, where even a trace shows. ROW_LINK: a row that can be clicked, at rest.
    static readonly Color
        ROW_LINK    = new(1, 1, 1, 0.006f),
        ROW_HOVER   = new(0.5f, 1, 0.65f, 0.04f),
        ROW_PRESSED = new(0.5f, 1, 0.65f, 0.09f),
        DIVIDER     = HEAD.WithAlpha(0.02f),
        THUMB       = HEAD.WithAlpha(0.3f);

    const string
        I_HAMMER  = "\uE0EC", I_WRENCH  = "\uE1B1", I_PICK   = "\uE5C6", I_BOT   = "\uE1BB", I_SWORDS = "\uE2B4",
        I_SPROUT  = "\uE1EB", I_WALL    = "\uE581", I_GEM    = "\uE242", I_BOXES = "\uE2D0", I_TREE   = "\uE2F3",
        I_ORBIT   = "\uE3E7", I_LAB     = "\uE0D6", I_TARGET = "\uE180", I_HOME  = "\uE0F5", I_DRONE  = "\uE123",
        I_SAT     = "\uE447", I_ANNEX   = "\uE3E6", I_COG    = "\uE30B", I_BUG   = "\uE20C", I_SKULL  = "\uE221",
        I_BOX     = "\uE061", I_FREE    = "\uE4B0", I_STEPS  = "\uE3B9", I_WORK  = "\uE07C", I_ALERT  = "\uE193",
        I_HAND    = "\uE1D7", I_USERS   = "\uE1A4", I_HEART  = "\uE36E", I_MOON  = "\uE11E", I_SUN    = "\uE178",
        I_INFO    = "\uE111", I_PLAY    = "\uE13C", I_PAUSE  = "\uE12E", I_COPY  = "\uE09E", I_CHECK  = "\uE06C",
        I_CLOSE   = "\uE1B2", I_ARROW_L = "\uE048", I_DOWN   = "\uE042", I_EYE   = "\uE0BA", I_VOLUME = "\uE1AB",
        I_MUTE    = "\uE1AC", I_PODIUM  = "\uE704", I_DOME   = "\uE75F", I_BANK  = "\uE054",
        I_FACTORY = "\uE29F", I_STATION = "\uE290", I_MOUNTAIN = "\uE231",
        I_ARROW_R = "\uE049", I_CHEV_R  = "\uE06F", I_CHEV_D   = "\uE06D";
}
