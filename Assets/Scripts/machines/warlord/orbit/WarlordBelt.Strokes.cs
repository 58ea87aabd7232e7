namespace Tarnwel;

// The strokes of which the belt's picture is made. Columns and rows are those of the platform's sheet; rows count from the top.
public sealed partial class WarlordBelt
{
    /// <summary>Paints a dark niche between two steel walls.</summary>
    /// <param name="cx">The niche's middle column.</param>
    void PaintNiche(int cx, int first, int last)
    {
        Box(cx - HALF - 2, cx + HALF + 2, first, last, STEEL[2]);
        Box(cx - HALF, cx - HALF, first, last, STEEL[1]);
        Box(cx - HALF + 1, cx + HALF - 1, first, last, NICHE);
        Box(cx + HALF, cx + HALF, first, last, STEEL[0]);
    }

    void PaintGlass(int cx, int first, int last)
    {
        // Columns from the middle to the bright line on the left.
        const int GLEAM = 5;
        Box(cx - HALF + 1, cx + HALF - 1, first, last, GLASS_TINT, 0.06f);
        Box(cx - GLEAM, cx - GLEAM, first, last, GLASS_HI, 0.16f);
    }

    /// <summary>
    /// Paints a band of light that rises from under the floor to above the top row, at one speed in cells and chute.
    /// </summary>
    /// <param name="first">Top row of the part that is painted here; "last" is its bottom row.</param>
    /// <param name="top">Top row of the light's whole way, which may lead on through the chute.</param>
    /// <param name="t">Time in seconds.</param>
    /// <param name="cell">Number of the cell; the last one is under the chute.</param>
    void PaintColdWave(int cx, int first, int last, int top, float t, int cell)
    {
        const float CELL_SPAN = FLOOR - BAND_TOP - 2 + 2 * WAVE_W, FAINTEST = 0.01f;
        float span = FLOOR - 1 - top + 2 * WAVE_W;
        float middle = FLOOR - 1 + WAVE_W - span * Maths.Repeat(t * CELL_SPAN / (span * WAVE_T) + (cell - turns) * WAVE_LAG, 1);
        for (int row = first; row <= last; row++)
        {
            float off = (row - middle) / WAVE_W, strength = Maths.Exp(-WAVE_EDGE * off * off);
            if (strength >= FAINTEST) Box(cx - HALF + 1, cx + HALF - 1, row, row, LAMP, WAVE_A * strength);
        }
    }

    /// <summary>Paints a folded warlord, who looks left, as he will when he comes out.</summary>
    void PaintFoldedWarlord(int cx)
    {
        for (int y = 0; folded != null && y < fh; y++)
            for (int x = 0; x < fw; x++)
            {
                var color = folded[y * fw + fw - 1 - x];
                Put(cx + x - fw / 2, FLOOR - 1 - y, color, color.A / 255f);
            }
    }

    /// <summary>Paints a glow that is strongest in the middle and fades towards the ellipse's edge.</summary>
    void Ellipse(int cx, int cy, Color32 color, int rx, int ry, float strength)
    {
        for (int y = -ry; y <= ry; y++)
            for (int x = -rx; x <= rx; x++)
            {
                float inside = 1 - new Vector2(x / (float)rx, y / (float)ry).Length();
                if (inside > 0) Put(cx + x, cy + y, color, strength * inside * inside);
            }
    }

    void Box(int left, int right, int first, int last, Color32 color, float alpha = 1)
    {
        for (int row = first; row <= last; row++)
            for (int column = left; column <= right; column++) Put(column, row, color, alpha);
    }

    /// <summary>Paints a pixel. Everything is painted over something solid, so the result is solid too.</summary>
    void Put(int column, int row, Color32 color, float alpha)
    {
        if (alpha <= 0 || column < (clipped ? WIN0 : CX0) || column > (clipped ? WIN1 : CX1) || row < CY0 || row > CY1) return;
        ref var pixel = ref canvas[column - CX0 + (CY1 - row) * CW];
        pixel = new(Mix(pixel.R, color.R), Mix(pixel.G, color.G), Mix(pixel.B, color.B));

        byte Mix(byte old, byte now) => (byte)Maths.Lerp(old, now, alpha);
    }
}
