namespace Tarnwel;

// Curtains of light rise from the highest ribbon that is still whole.
public sealed partial class BlightWaveFx
{
    /// <summary>The aurora's picture in texels, and the pixels of one.</summary>
    const int AW = 2048, AH = 64, ACELL = 2;

    /// <summary>
    /// Pixels: that the picture reaches below the ribbons' level and over the curtains; from the ribbon to their foot.
    /// </summary>
    const float AURORA_BELOW = 40, AURORA_PAD = 12, FOOT_OVER = 10;

    static readonly Color AUR_LOW = new Color32(224, 112, 222), AUR_HIGH = new Color32(168, 118, 255);

    /// <summary>The columns that were painted in the last frame.</summary>
    int aPrev0, aPrev1 = -1;

    static float AuroraHeight => Math.Max(Cfg.blightAuroraHeight, 1);

    void DrawAurora()
    {
        int k = 0;
        while (k < PollenRibbons.COUNT && !rib.Live(k)) k++;
        auroraSr.Enabled = false;
        if (k == PollenRibbons.COUNT || AURORA_K <= 0) return;

        float bend = Math.Max(rib.BendAt(viewX0), rib.BendAt(viewX1));
        float left = Maths.FloorInt((viewX0 + viewX1) / 2 / ACELL) * ACELL - AW * ACELL / 2;
        float bottom = deckY + rib.Lift - AURORA_BELOW - bend;
        float rowH = Math.Max((AuroraHeight + bend + AURORA_BELOW + AURORA_PAD) / AH, ACELL);
        (auroraSr.Object.Position, auroraSr.Object.Scale) = (new(left, bottom), new(1, rowH / ACELL));

        var pixels = auroraSr.Sprite.Texture.Pixels;
        for (int j = 0; j < AH; j++) pixels.Slice(j * AW + aPrev0, aPrev1 - aPrev0 + 1).Clear();
        aPrev0 = Math.Max((int)((viewX0 - left) / ACELL) - 1, 0);
        aPrev1 = Math.Min((int)((viewX1 - left) / ACELL) + 1, AW - 1);
        for (int i = aPrev0; i <= aPrev1; i++)
        {
            float x = left + ACELL * (i + 0.5f);
            PaintRay(pixels[i..], SkyX(x), bottom + rowH / 2 - (rib.Center(k, x) + FOOT_OVER), rowH);
        }
        Upload(auroraSr);
    }

    /// <param name="over">Pixels that its lowest texel lies over the curtain's foot.</param>
    void PaintRay(Span<Color32> column, float skyX, float over, float rowH)
    {
        float curtain = Maths.Clamp01(Noise(skyX / 90 - 0.15f * t, 0.5f, 3) * 1.7f - 0.45f), top = AuroraHeight;
        if (curtain == 0) return;
        float ray = Maths.Sin(skyX / 3.7f + Noise(skyX / 30 + 0.4f * t, 1.7f, 5) * 5 * Maths.PI);
        float decay = top * (0.5f * Noise(skyX / 70 + 0.1f * t, 2.3f, 7) + 0.4f);
        float bright = curtain * (0.45f * ray + 0.55f) * 0.8f * AURORA_K;
        for (int j = 0; j < AH && over < top; j++, over += rowH)
        {
            float alpha = bright
                * (over <= 0 ? Maths.Exp(over / 6) : Maths.Exp(-over / decay) * Ease.Smooth(Maths.Share(top, 0.6f * top, over)));
            if (alpha >= 0.004f)
                column[j * AW] = Color.Lerp(AUR_LOW, AUR_HIGH, over / (1.6f * decay)).WithAlpha(Math.Min(alpha, 1));
        }
    }
}
