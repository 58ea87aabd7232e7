namespace Tarnwel;

// Curtains of light rise from the highest ribbon that is still whole.
public sealed partial class BlightWaveFx
{
    /// <summary>Width and height of the aurora's picture in texels; a texel's width in pixels, which is also its least height.</summary>
    const int AURORA_W = 2048, AURORA_H = 64, AURORA_CELL = 2;

    /// <summary>Pixels by which the aurora's picture reaches below the ribbons' level and above the curtains.</summary>
    const float AURORA_BELOW = 40, AURORA_PAD = 12;

    /// <summary>Pixels from the ribbon up to the curtains' foot.</summary>
    const float FOOT_OVER = 10;

    /// <summary>Opacity below which a texel stays clear.</summary>
    const float INVISIBLE = 0.004f;

    static readonly Color AUR_LOW = new Color32(224, 112, 222), AUR_HIGH = new Color32(168, 118, 255);

    /// <summary>The first and the last column that were painted in the last frame.</summary>
    int paintedFrom, paintedTo = -1;

    static float AuroraHeight => Math.Max(Cfg.blightAuroraHeight, 1);

    void DrawAurora()
    {
        int highest = 0;
        while (highest < PollenRibbons.COUNT && !rib.Live(highest)) highest++;
        auroraSr.Enabled = false;
        if (highest == PollenRibbons.COUNT || AURORA_K <= 0) return;

        float bend = Math.Max(rib.BendAt(viewX0), rib.BendAt(viewX1));
        float left = Maths.FloorInt((viewX0 + viewX1) / 2 / AURORA_CELL) * AURORA_CELL - AURORA_W * AURORA_CELL / 2;
        float bottom = deckY + rib.Lift - AURORA_BELOW - bend;
        float rowH = Math.Max((AuroraHeight + bend + AURORA_BELOW + AURORA_PAD) / AURORA_H, AURORA_CELL);
        (auroraSr.Object.Position, auroraSr.Object.Scale) = (new(left, bottom), new(1, rowH / AURORA_CELL));

        var pixels = auroraSr.Sprite.Texture.Pixels;
        for (int j = 0; j < AURORA_H; j++) pixels.Slice(j * AURORA_W + paintedFrom, paintedTo - paintedFrom + 1).Clear();
        paintedFrom = Math.Max((int)((viewX0 - left) / AURORA_CELL) - 1, 0);
        paintedTo = Math.Min((int)((viewX1 - left) / AURORA_CELL) + 1, AURORA_W - 1);
        for (int i = paintedFrom; i <= paintedTo; i++)
        {
            float x = left + AURORA_CELL * (i + 0.5f);
            PaintRay(pixels[i..], SkyX(x), bottom + rowH / 2 - (rib.Center(highest, x) + FOOT_OVER), rowH);
        }
        Upload(auroraSr);
    }

    /// <summary>Paints one column of the curtains, brightest at their foot.</summary>
    /// <param name="over">Pixels from the curtain's foot up to the column's lowest texel.</param>
    void PaintRay(Span<Color32> column, float skyX, float over, float rowH)
    {
        // How bright the curtain is here, 0 to 1; there are gaps between the curtains.
        float curtain = Maths.Clamp01(Noise(skyX / 90 - 0.15f * t, 0.5f, 3) * 1.7f - 0.45f), top = AuroraHeight;
        if (curtain == 0) return;
        // Upright rays within a curtain, from −1 between two of them to 1.
        float ray = Maths.Sin(skyX / 3.7f + Noise(skyX / 30 + 0.4f * t, 1.7f, 5) * 5 * Maths.PI);
        // Pixels upwards over which the light falls to a third.
        float decay = top * (0.5f * Noise(skyX / 70 + 0.1f * t, 2.3f, 7) + 0.4f);
        float bright = curtain * (0.45f * ray + 0.55f) * 0.8f * AURORA_K;
        for (int j = 0; j < AURORA_H && over < top; j++, over += rowH)
        {
            float fade = over <= 0
                ? Maths.Exp(over / 6)
                : Maths.Exp(-over / decay) * Ease.Smooth(Maths.Share(top, 0.6f * top, over));
            float alpha = bright * fade;
            if (alpha < INVISIBLE) continue;
            column[j * AURORA_W] = Color.Lerp(AUR_LOW, AUR_HIGH, over / (1.6f * decay)).WithAlpha(Math.Min(alpha, 1));
        }
    }
}
