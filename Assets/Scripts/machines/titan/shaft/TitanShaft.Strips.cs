namespace Tarnwel;

// Six strips of light along the shaft's mouth, one for each part of the titan: red for one that lies around, yellow for one on
// its way, green for one inside.
public partial class TitanShaft
{
    /// <summary>Half the row of strips in pixels.</summary>
    const float STRIP_HALF = 77;

    /// <summary>Gap between two strips, and width of one.</summary>
    const float STRIP_GAP = 2, STRIP_W = (2 * STRIP_HALF - (PARTS - 1) * STRIP_GAP) / PARTS;

    /// <summary>Where the strips lie, in pixels above the ground.</summary>
    const float STRIP_Y = -2;

    /// <summary>
    /// A strip's glow: half its width as a share of the strip's whole width, and the half heights of its halo and its core.
    /// </summary>
    const float GLOW_LEN = 0.7f, GLOW_H = 7, GLOW_CORE_H = 3;

    /// <summary>Seconds in which a light runs along a yellow strip.</summary>
    const float RUN_TIME = 1.8f;

    /// <summary>Seconds in which a red strip grows dark and bright again.</summary>
    const float STRIP_BREATH = 1.6f;

    /// <summary>Seconds in which all strips flash once every part is inside, and in which they then fade.</summary>
    const float FINALE_FLASH = 1.2f, FINALE_FADE = 1.2f;

    /// <summary>Brightness of a red strip at its darkest.</summary>
    const float STRIP_DIM = 0.35f;

    /// <summary>How far the flashes whiten, 0 to 1.</summary>
    const float FLASH_WHITE = 0.36f;

    /// <summary>How often all strips flash once every part is inside.</summary>
    const int FINALE_FLASHES = 3;

    /// <summary>Sorting orders of the strips' glow and of the strips.</summary>
    const int GLOW_ORDER = 7056, STRIP_ORDER = 7057;

    static readonly Color STRIP_RED = new(0.95f, 0.18f, 0.16f), STRIP_YELLOW = new(1, 0.8f, 0.22f),
        STRIP_GREEN = new(0.36f, 0.9f, 0.34f), RUN_LIGHT = new(1, 0.88f, 0.45f);

    /// <summary>Brightness of a strip, by the share of the way from its middle to its end.</summary>
    static readonly (float Upto, float Bright)[] STRIP_STEPS = [(0.22f, 1.25f), (0.55f, 1), (0.82f, 0.78f), (1, 0.58f)];

    /// <summary>
    /// Sheets of the parts from left to right, as they lay when the strips came on, or where they came down after the titan's
    /// wreck; null unless parts are being gathered.
    /// </summary>
    internal string[] stripOf;

    /// <summary>Seconds since the last part came in; negative before that, and once the strips have gone dark.</summary>
    float finaleT = -1;

    static Painter Painter => Painter.I;

    /// <summary>Draws the strips that tell where the wrecked titan's parts are, and their flashes once all are inside.</summary>
    void WreckStrips(float dt)
    {
        if (State != Stage.Collect) stripOf = null;
        else if (stripOf == null || TitanWreckPart.AnyFlying) stripOf = LeftToRight();
        if (finaleT >= 0 && (finaleT += dt) >= FINALE_FLASH + FINALE_FADE) finaleT = -1;
        if (stripOf == null && finaleT < 0 || Painter == null) return;
        if (Painter.Unseen(new(X, STRIP_Y), STRIP_HALF + STRIP_W, GLOW_H)) return;
        for (int k = 0; k < PARTS; k++)
        {
            float left = X - STRIP_HALF + k * (STRIP_W + STRIP_GAP);
            if (stripOf != null) PartStrip(left, TitanWreckPart.Lying(stripOf[k]));
            else Strip(left, Finale());
        }
    }

    string[] LeftToRight() => [.. TitanWreckPart.SHEETS.OrderBy(sheet => TitanWreckPart.Lying(sheet)?.X ?? X)];

    /// <summary>Colour of the strips while they flash and then fade, once every part is inside.</summary>
    Color Finale()
    {
        if (finaleT >= FINALE_FLASH) return STRIP_GREEN.WithAlpha(1 - Ease.Smooth((finaleT - FINALE_FLASH) / FINALE_FADE));
        float flash = Maths.Sin(finaleT / FINALE_FLASH * FINALE_FLASHES * Maths.PI);
        return Color.Lerp(STRIP_GREEN, Color.White, FLASH_WHITE * flash * flash);
    }

    /// <param name="part">A part that is still outside; null once it is in the shaft.</param>
    void PartStrip(float left, TitanWreckPart part)
    {
        if (part == null) Strip(left, STRIP_GREEN);
        else if (part.Hauler.Lives())
        {
            float run = Maths.Repeat(WorldTime.Now / RUN_TIME, 1);
            Strip(left, STRIP_YELLOW, light: left + STRIP_W * (part.X < X ? run : 1 - run));
        }
        else
        {
            float breath = Maths.Lerp(STRIP_DIM, 1, 0.5f + 0.5f * Maths.Sin(WorldTime.Now * 2 * Maths.PI / STRIP_BREATH));
            Strip(left, Brighter(STRIP_RED, breath), glow: breath);
        }
    }

    /// <param name="left">World x of the strip's left end.</param>
    /// <param name="glow">Strength of the glow around the strip, 0 to 1.</param>
    /// <param name="light">World x of a light that runs along the strip; NaN for none.</param>
    static void Strip(float left, Color color, float glow = 1, float light = float.NaN)
    {
        const float HALF = STRIP_W / 2;
        Glow(left + HALF, STRIP_W * GLOW_LEN, GLOW_H, color.WithAlpha(color.A * glow));
        Glow(left + HALF, STRIP_W * GLOW_LEN * 0.8f, GLOW_CORE_H, color.WithAlpha(color.A * glow));
        if (!float.IsNaN(light))
        {
            // Half the width of the light's glow, which shrinks towards the strip's ends.
            float half = Math.Clamp(HALF + 1 - Math.Abs(light - left - HALF), 1.5f, 7.2f);
            Glow(light, half, GLOW_H, RUN_LIGHT);
            Glow(light, half * 0.8f, GLOW_H * 0.6f, RUN_LIGHT);
            Glow(light, half * 0.6f, GLOW_CORE_H, RUN_LIGHT);
        }

        // One rectangle for each run of pixels that are equally bright.
        for (int from = 0, to = 1; to <= STRIP_W; to++)
        {
            float bright = Brightness(from, light - left);
            if (to < STRIP_W && Brightness(to, light - left) == bright) continue;
            Painter.Rect(new(left + from, STRIP_Y), new(to - from, 1), Brighter(color, bright), STRIP_ORDER, unlit: true);
            from = to;
        }
    }

    /// <summary>Brightness of a strip's pixel. light: pixels from the strip's left end to the light that runs along it.</summary>
    static float Brightness(int pixel, float light)
    {
        float outward = Math.Abs(2 * (pixel + 0.5f) / STRIP_W - 1), fromLight = Math.Abs(pixel + 0.5f - light);
        int step = 0;
        while (STRIP_STEPS[step].Upto < outward) step++;
        return fromLight < 2 ? 1.55f : fromLight < 4 ? 1.3f : STRIP_STEPS[step].Bright;
    }

    /// <summary>Changes a colour's brightness: below 1 towards black, above it towards white.</summary>
    static Color Brighter(Color color, float by) =>
        Color.Lerp(color, by > 1 ? Color.White : Color.Black, Math.Abs(by - 1)).WithAlpha(color.A);

    static void Glow(float x, float halfW, float halfH, Color color) =>
        Painter.Haze(new(x, STRIP_Y + 0.5f), halfW, halfH, color, GLOW_ORDER, unlit: true);
}
