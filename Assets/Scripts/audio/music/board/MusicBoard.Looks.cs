namespace Tarnwel;

// Colours and icons. Colours are blended in linear light: a faint white on dark paper looks brighter than its opacity suggests.
public static partial class MusicBoard
{
    /// <summary>
    /// PICKED: the card of the pack that the list shows. ROW_NOW: the row of the playing track.
    /// ROW_WAVE: a track's waveform in the list. OFF: icons and names of what is switched off, and what isn't played yet of the
    /// waveform in the head. WAVE_OVER: that waveform's part up to the pointer. BAR: the groove of a slider. SWITCH_OFF: that of a
    /// switch that is off.
    /// </summary>
    internal static readonly Color
        PAPER      = new(0.075f, 0.082f, 0.094f, 0.97f),
        LINE       = new(1, 1, 1, 0.012f),
        PICKED     = new(0.31f, 0.76f, 1, 0.03f),
        ROW_NOW    = new(0.31f, 0.76f, 1, 0.03f),
        BLUE       = new(0.31f, 0.76f, 1),
        GOOD       = new(0.35f, 0.82f, 0.48f),
        BAD        = new(0.94f, 0.42f, 0.42f),
        DIM        = new(1, 1, 1, 0.07f),
        OFF        = new(45 / 255f, 45 / 255f, 45 / 255f),
        SOFT       = new(0.79f, 0.8f, 0.82f),
        IVORY      = new(0.93f, 0.92f, 0.89f),
        ROW_WAVE   = new(1, 1, 1, 0.012f),
        WAVE_OVER  = new(1, 1, 1, 0.06f),
        BAR        = new(1, 1, 1, 0.04f),
        SWITCH_OFF = new(0.25f, 0.27f, 0.3f),
        HOVER      = new(1, 1, 1, 0.012f),
        ROW_HOVER  = new(25 / 255f, 31 / 255f, 34 / 255f),
        PRESS      = new(0.31f, 0.76f, 1, 0.1f),
        CLEAR      = default,
        MUTED      = SettingsMenu.MUTED;

    /// <summary>Icons, as letters of the icon font. I_NOW marks what is playing.</summary>
    internal const string
        I_PLAY = "\uE13C", I_PAUSE   = "\uE12E", I_PREV  = "\uE15F", I_NEXT   = "\uE160", I_SHUFFLE = "\uE15E", I_LOOP = "\uE146",
        I_LIKE = "\uE18A", I_DISLIKE = "\uE189", I_POWER = "\uE140", I_VOLUME = "\uE1AB", I_EDIT    = "\uE1F9", I_DONE = "\uE06C",
        I_DISC = "\uE0AF", I_MINUS   = "\uE11C", I_PLUS  = "\uE13D", I_NOW    = "\uE55A", I_FOLDER  = "\uE247";

    [Lasting(Because.ASSET)] static Sprite roundSprite, ringSprite;

    /// <summary>Radius in pixels of the corners in the picture of a box with round corners.</summary>
    const int CORNER = 32;

    /// <summary>A white box with round corners. It is stretched between them, so it fits any size.</summary>
    static Sprite Rounded => roundSprite = roundSprite.Alive() ?? PaintRounded();
    static Sprite Ring => ringSprite = ringSprite.Alive() ?? PaintRing();

    static Sprite PaintRounded()
    {
        const int SIDE = 2 * CORNER + 2;
        var picture = Texture.Painted("rounded", SIDE, SIDE, (x, y) =>
        {
            var at = new Vector2(x + 0.5f, y + 0.5f);
            float away = Vector2.Distance(at, Vector2.Clamp(at, new(CORNER), new(SIDE - CORNER)));
            return new Color(1, 1, 1, Maths.Clamp01(CORNER - away + 0.5f));
        }, Filtering.Smooth);
        return Sprite.Whole(picture, new(0.5f), pixelsPerUnit: 100, border: new(CORNER));
    }

    static Sprite PaintRing()
    {
        const int SIDE = 96;
        const float RADIUS = 44.4f, HALF_WIDTH = 2.1f;
        var picture = Texture.Painted("ring", SIDE, SIDE, (x, y) =>
        {
            float away = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(SIDE / 2f));
            return new Color(1, 1, 1, Maths.Clamp01(HALF_WIDTH - Math.Abs(away - RADIUS)));
        }, Filtering.Smooth);
        return Sprite.Whole(picture, new(0.5f), pixelsPerUnit: 100);
    }
}
