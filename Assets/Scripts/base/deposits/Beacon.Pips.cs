namespace Tarnwel;

// The pips that show a price: blue for what is paid, dark with a red flash now and then for what is missing.
public sealed partial class Beacon
{
    /// <summary>Seconds between two flashes of a missing pip, and the length of one.</summary>
    const float FLASH_EVERY = 4.5f, FLASH = 0.9f;

    /// <summary>Seconds by which a price flashes earlier for each pixel between it and the world's middle.</summary>
    const float FLASH_LEAD = 0.013f;
    static readonly Color NEED_DARK = new(0.06f, 0.05f, 0.06f), NEED_LIT = new(0.85f, 0.16f, 0.16f);

    /// <summary>
    /// Returns the blinking colour of all missing pips at world x. Those that stand apart don't blink together.
    /// </summary>
    public static Color NeedTone(float x)
    {
        float t = Maths.Repeat(Math.Abs(x) * FLASH_LEAD + WorldTime.Now, FLASH_EVERY);
        float a = t < FLASH ? Maths.Sin(Maths.PI * t / FLASH) : 0;
        return Color.Lerp(NEED_DARK, NEED_LIT, a * a);
    }

    /// <summary>Draws a row of pips, one for each gram of a price, filled from the left.</summary>
    /// <param name="center">Middle of the row's lower edge in the world. The row is put on whole pixels.</param>
    /// <param name="filled">Grams that are paid.</param>
    /// <param name="step">Pixels from one pip's edge to the next one's.</param>
    /// <param name="order">Sorting order of the empty pips; the paid ones lie one above them.</param>
    /// <param name="drift">Added after the rounding, for a row that moves by less than a pixel.</param>
    public static void NeedPips(Vector2 center, int total, float filled, float size, float step, int order, float alpha = 1,
        Vector2 drift = default)
    {
        if (total < 1 || alpha <= 0.001f || Painter.I is not { } p) return;
        var empty = NeedTone(center.X);
        float s = Box(size), left = Maths.Round(center.X - ((total - 1) * step + s) / 2), low = Maths.Round(center.Y);
        for (int i = 0; i < total; i++)
        {
            var at = drift + new Vector2(left + Maths.Round(i * step), low);
            float part = Maths.Clamp01(filled - i);
            if (part < 1) p.Rect(at, new(s, s), empty.WithAlpha(empty.A * alpha), order, unlit: true);
            if (part > 0) p.Rect(at, new(Share(s, part), s), Entity.ENERGY.WithAlpha(alpha), order + 1, unlit: true);
        }
    }

    /// <summary>Draws the pips as a column that grows from its foot. Pips below clipY aren't drawn.</summary>
    public static void NeedColumn(Vector2 bottom, int total, float filled, float size, float step, int order, float clipY)
    {
        if (total < 1 || Painter.I is not { } p) return;
        var empty = NeedTone(bottom.X);
        float s = Box(size), left = Maths.Round(bottom.X - s / 2), low = Maths.Round(bottom.Y);
        for (int i = 0; i < total; i++)
        {
            float y = low + Maths.Round(i * step);
            if (y < clipY) continue;
            float part = Maths.Clamp01(filled - i);
            if (part < 1) p.Rect(new(left, y), new(s, s), empty, order, unlit: true);
            if (part > 0) p.Rect(new(left, y), new(s, Share(s, part)), Entity.ENERGY, order + 1, unlit: true);
        }
    }

    /// <summary>
    /// Length of a pip's blue part. While anything is missing, at least a pixel stays dark: it must not look paid.
    /// </summary>
    static float Share(float size, float part) => part < 1 ? Math.Min(size * part, size - 1) : size;

    /// <summary>Side of a pip in whole pixels, at least one.</summary>
    static float Box(float size) => Math.Max(1, Maths.Round(size));
}
