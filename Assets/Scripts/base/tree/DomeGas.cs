namespace Tarnwel;

/// <summary>Paints gas that doesn't fill its dome: a waving surface, and clouds that thicken below it.</summary>
public static class DomeGas
{
    const byte TOP = 170, BODY = 120, THIN = 90;
    static readonly Color32 DEEP = new(58, 140, 196), MID = new(96, 178, 226), LIT = new(146, 212, 244), SHINE = new(198, 238, 252, TOP);

    /// <param name="h">Height of the glass inside the picture, in pixels.</param>
    /// <param name="top">Row of the gas's surface, counted from above.</param>
    /// <param name="phase">Phase of the waves, from 0 to 1, at which they begin again.</param>
    public static void Paint(Span<Color32> px, int w, int hh, int h, float top, float phase)
    {
        px.Clear();
        float d = phase * Maths.PI;
        for (int i = 0; i < w; i++)
        {
            float surface = top + 1.6f * Maths.Sin(2 * d + 0.11f * i) + Maths.Sin(0.27f * i - 3.2f * d);
            for (int j = Math.Max(0, Maths.FloorInt(top - 3.6f)); j < hh; j++)
                if (j >= surface - 1 && Inside(i, j, w, h))
                    px[(hh - 1 - j) * w + i] = j < surface + 1.5f ? SHINE : Cloud(i, j, d, (j - surface) / Math.Max(1, hh - surface));
        }
    }

    static Color32 Cloud(int i, int j, float d, float depth)
    {
        float o = Maths.Sin(0.09f * i + 0.07f * j - 2 * d) + Maths.Sin(1.4f * d + 0.05f * i - 0.11f * j)
            + 0.6f * Maths.Sin(2.6f * d + 0.19f * i + 0.03f * j);
        int alpha = (int)(depth * 26) + (o <= -1 ? THIN : BODY);
        return (o > 1.1f ? LIT : o > 0.1f ? MID : DEEP) with { A = (byte)Math.Clamp(alpha, 40, 255) };
    }

    /// <summary>Whether a pixel lies inside the dome, which has straight sides below a round top.</summary>
    public static bool Inside(int x, int y, int w, int h)
    {
        float r = (w - 2) / 2f, cap = Math.Min(r, h);
        if (y >= cap) return x >= 2 && x <= w - 3 && y <= h - 1;
        float dx = (x - w / 2f) / Math.Max(1, r - 1), dy = (cap - y) / Math.Max(1, cap);
        return dx * dx + dy * dy <= 0.92f;
    }
}
