namespace Tarnwel;

/// <summary>Paints gas that doesn't fill its dome: a waving surface, and clouds that thicken below it.</summary>
public static class DomeGas
{
    /// <summary>Opacities, of 255: of the surface, of the clouds, and of the gas between them.</summary>
    const byte TOP = 170, BODY = 120, THIN = 90;
    static readonly Color32 DEEP = new(58, 140, 196), MID = new(96, 178, 226), LIT = new(146, 212, 244),
        SHINE = new(198, 238, 252, TOP);

    /// <param name="w">Width of the picture in pixels.</param>
    /// <param name="h">Height of the picture in pixels.</param>
    /// <param name="glassH">Height of the glass inside the picture, in pixels.</param>
    /// <param name="top">Row of the gas's surface, counted from above.</param>
    /// <param name="phase">
    /// Phase of the waves, 0 to 1. Not all of them close at 1, so the gas jumps a little when the phase begins again.
    /// </param>
    public static void Paint(Span<Color32> px, int w, int h, int glassH, float top, float phase)
    {
        px.Clear();
        float turn = phase * Maths.PI;
        for (int x = 0; x < w; x++)
        {
            float surface = top + 1.6f * Maths.Sin(2 * turn + 0.11f * x) + Maths.Sin(0.27f * x - 3.2f * turn);
            for (int y = Math.Max(0, Maths.FloorInt(top - 3.6f)); y < h; y++)
            {
                if (y < surface - 1 || !Inside(x, y, w, glassH)) continue;
                float depth = (y - surface) / Math.Max(1, h - surface);
                px[(h - 1 - y) * w + x] = y < surface + 1.5f ? SHINE : Cloud(x, y, turn, depth);
            }
        }
    }

    /// <summary>Returns the colour of a pixel below the surface: three waves make up the clouds.</summary>
    static Color32 Cloud(int x, int y, float turn, float depth)
    {
        float thick = Maths.Sin(0.09f * x + 0.07f * y - 2 * turn) + Maths.Sin(1.4f * turn + 0.05f * x - 0.11f * y)
            + 0.6f * Maths.Sin(2.6f * turn + 0.19f * x + 0.03f * y);
        int alpha = (int)(depth * 26) + (thick <= -1 ? THIN : BODY);
        return (thick > 1.1f ? LIT : thick > 0.1f ? MID : DEEP) with { A = (byte)Math.Clamp(alpha, 40, 255) };
    }

    /// <summary>Whether a pixel lies inside the dome, which has straight sides below a round top. y counts from above.</summary>
    public static bool Inside(int x, int y, int w, int h)
    {
        float r = (w - 2) / 2f, cap = Math.Min(r, h);
        if (y >= cap) return x >= 2 && x <= w - 3 && y <= h - 1;
        float dx = (x - w / 2f) / Math.Max(1, r - 1), dy = (cap - y) / Math.Max(1, cap);
        return dx * dx + dy * dy <= 0.92f;
    }
}
