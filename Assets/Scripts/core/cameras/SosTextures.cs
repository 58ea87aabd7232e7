namespace Tarnwel;

/// <summary>
/// The light of a distress flare on the screen, painted in code: a glow at the screen's edge, and a flood around
/// the burst.
/// </summary>
sealed class SosTextures
{
    // Sizes of the textures in texels.
    const int GLOW_W = 64, GLOW_H = 128;
    const int FILL_W = 128, FILL_H = 1024;

    /// <summary>Pixels to which even the thinnest flood reaches up and down.</summary>
    const float FILL_THIN = 5;

    /// <summary>The flood. It spans twice the screen, with the burst in its middle.</summary>
    public Texture sosFillTex;
    Texture sosGlowTex;

    /// <summary>The settings and the screen's height for which the flood was painted; −1 before that.</summary>
    float sosFillSpread = -1, sosFillDrop = -1, sosFillH = -1;

    /// <summary>Paints the glow's texture and returns its sprite, which is brightest at its left edge.</summary>
    public Sprite GlowSprite()
    {
        sosGlowTex = MakeGlowTexture();
        return new(sosGlowTex, new(0, 0, GLOW_W, GLOW_H), new(0, 0.5f), 1);
    }

    public void Free()
    {
        sosGlowTex.DiscardNow();
        sosFillTex.DiscardNow();
    }

    /// <summary>
    /// Paints the glow, which fades away from the screen's edge. Its lowest 28 % are clear. It is strongest between 62 % and 90 %
    /// of its height, and 30 % fainter at the top.
    /// </summary>
    static Texture MakeGlowTexture() => Texture.Painted("SosGlow", GLOW_W, GLOW_H, static (x, y) =>
    {
        float up = y / (GLOW_H - 1f), fade = 1 - x / (GLOW_W - 1f);
        float row = Ease.Smooth((up - 0.28f) / 0.34f) * (1 - 0.3f * Ease.Smooth((up - 0.9f) / 0.1f));
        return Faded(fade * fade * row);
    }, Filtering.Smooth);

    /// <summary>Paints the flood, unless it is still right for the settings and the screen's height.</summary>
    /// <param name="h">The screen's height in pixels.</param>
    public void FillTexture(float h)
    {
        float spread = Maths.Clamp01(GameConfig.I.coop.flareSpread), drop = Maths.Clamp01(GameConfig.I.coop.flareDrop);
        if (sosFillTex.Lives() && (spread, drop, h) == (sosFillSpread, sosFillDrop, sosFillH)) return;
        (sosFillSpread, sosFillDrop, sosFillH) = (spread, drop, h);
        if (!sosFillTex.Lives()) sosFillTex = new(FILL_W, FILL_H) { Name = "SosFill", Filter = Filtering.Smooth };

        // Pixels from the burst up and down to where the flood ends. The setting is 1 for a flood without end.
        float reach = drop >= 0.999f ? float.MaxValue : drop * h / (1 - drop) + FILL_THIN;
        for (int y = 0; y < FILL_H; y++)
        {
            float row = 1 - Ease.Smooth(Math.Abs((y + 0.5f) / FILL_H * 2 - 1) * h / reach);
            for (int x = 0; x < FILL_W; x++)
            {
                // Distance from the burst in halves of the screen's width: the texture spans two screens.
                float away = Math.Min(Math.Abs((x + 0.5f) / FILL_W * 4 - 2), 1);
                sosFillTex[x, y] = Faded((1 + (spread - 1) * Ease.Smooth(away)) * row);
            }
        }
        sosFillTex.Apply();
    }

    static Color32 Faded(float alpha) => new(255, 255, 255, (byte)Maths.RoundInt(alpha * 255));
}
