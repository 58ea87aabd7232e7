namespace Tarnwel;

// Draws the smoke and the glow: each is its grid, blurred, and bent like the ribbons.
public sealed partial class BlightWaveFx
{
    /// <summary>Pixels above the deck: up to the first, smoke is whole; from the second on, there is none.</summary>
    const float SMOKE_FADE0 = -12, SMOKE_FADE1 = 8;

    /// <summary>Pixels over which smoke fades at the grid's lower and upper edge, and at its left and right end.</summary>
    const float EDGE_FADE = 36, SIDE_FADE = 120;

    /// <summary>Density below which no smoke is drawn.</summary>
    const float CLEAR_UNDER = 0.0005f;

    /// <summary>The smoke's highest opacity, before <see cref="SMOKE_K"/> scales it.</summary>
    const float THICKEST = 0.62f;

    static readonly Color32 GLOW = new(214, 92, 206);

    /// <summary>The smoke's grid, blurred to be drawn.</summary>
    readonly float[] view = new float[GRID_W * GRID_H];

    void DrawSmoke()
    {
        smoke.CopyTo(view, 0);
        Blur(view, radius: 1);
        Color thin = ColorField.ToColor(Cfg.blightSmokePink), dense = ColorField.ToColor(Cfg.blightSmokeWhite);
        Color32 clear = thin.WithAlpha(0);
        var pixels = smokeSr.Sprite.Texture.Pixels;
        for (int i = seenFrom; i <= seenTo; i++)
        {
            float sideFade = SMOKE_K * Ease.Smooth(Math.Min(i, GRID_W - 1 - i) * CELL / SIDE_FADE), first = FirstRow(i);
            for (int j = 0; j < GRID_H + BEND_ROWS; j++)
            {
                float density = Row(view, i, first + j);
                if (density <= CLEAR_UNDER)
                {
                    pixels[j * GRID_W + i] = clear;
                    continue;
                }
                float covers = Math.Min(1 - Maths.Exp(-0.8f * density), THICKEST) * sideFade * Fade(CELL * (first + j + 0.5f));
                pixels[j * GRID_W + i] = Color.Lerp(thin, dense, 0.6f * density).WithAlpha(covers);
            }
        }
        Upload(smokeSr);
    }

    /// <summary>Share of the smoke's opacity that is left at a height in the grid.</summary>
    float Fade(float height) => Ease.Smooth(height / EDGE_FADE) * Ease.Smooth((BELOW + ABOVE - height) / EDGE_FADE)
        * Ease.Smooth(Maths.Share(SMOKE_FADE1, SMOKE_FADE0, gridBottom + height - deckY));

    /// <param name="density">Motes of a ribbon per pixel of its length: the more, the less each adds to the glow.</param>
    void DrawGlow(float density)
    {
        glowSr.Enabled = false;
        if (!glows) return;
        Blur(glow, radius: 3);
        float full = density * CELL * 1.8f, bright = 0.45f * GLOW_K;
        var pixels = glowSr.Sprite.Texture.Pixels;
        for (int i = seenFrom; i <= seenTo; i++)
        {
            float first = FirstRow(i);
            for (int j = 0; j < GRID_H + BEND_ROWS; j++)
                pixels[j * GRID_W + i] =
                    GLOW with { A = (byte)(255 * Maths.Clamp01(Math.Min(Row(glow, i, first + j) / full, 2) * bright)) };
        }
        Upload(glowSr);
    }

    /// <summary>The row of the grid that the pictures' lowest row shows in this column.</summary>
    float FirstRow(int i) => rib.BendAt(ColumnX(i)) / CELL - BEND_ROWS;

    static void Upload(SpriteRenderer picture)
    {
        picture.Sprite.Texture.Apply();
        picture.Enabled = true;
    }

    /// <summary>Returns the grid's value in a column at a row with a fraction, between two cells; 0 outside the grid.</summary>
    static float Row(float[] grid, int column, float row)
    {
        if (row is < 0 or > GRID_H - 1) return 0;
        int j = Math.Min((int)row, GRID_H - 2);
        return Maths.LerpUnclamped(grid[j * GRID_W + column], grid[(j + 1) * GRID_W + column], row - j);
    }

    /// <summary>A box blur, twice over, of the visible columns.</summary>
    void Blur(float[] grid, int radius)
    {
        const int PASSES = 2;
        int from = Math.Max(seenFrom - radius * PASSES, 0), to = Math.Min(seenTo + radius * PASSES, GRID_W - 1);
        for (int pass = 0; pass < PASSES; pass++)
        {
            for (int j = 0; j < GRID_H; j++) BlurLine(grid, tmp, j * GRID_W + from, 1, to - from, radius);
            for (int i = from; i <= to; i++) BlurLine(tmp, grid, i, GRID_W, GRID_H - 1, radius);
        }
    }

    /// <summary>Blurs one line of a grid. The line's cells, 0 to <paramref name="last"/>, lie a stride apart.</summary>
    static void BlurLine(float[] from, float[] to, int start, int stride, int last, int radius)
    {
        float sum = 0, share = 1f / (2 * radius + 1);
        for (int n = -radius; n <= radius; n++) sum += from[start + stride * Math.Clamp(n, 0, last)];
        for (int n = 0; n <= last; n++)
        {
            to[start + stride * n] = sum * share;
            sum += from[start + stride * Math.Min(n + radius + 1, last)] - from[start + stride * Math.Max(n - radius, 0)];
        }
    }
}
