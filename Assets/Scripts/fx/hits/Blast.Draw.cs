namespace Tarnwel;

public sealed partial class Blast
{
    /// <summary>Covers all views with white for this frame.</summary>
    static void WhiteOut(Painter painter, float opacity) => ViewFlash.Cover(painter, BLINK.WithAlpha(opacity), BLINK_ORDER);

    /// <param name="blink">Strength of the white that covers the views at first; it falls from 1 to 0.</param>
    void Draw(Painter painter, float blink)
    {
        WhiteOut(painter, blink * cal.BlinkScreen);
        DrawFlash(painter, 1 - t / cal.FlashTime);
        DrawWave(painter, t / cal.WaveTime);
        // The bits cool within a second, those of a larger blast more slowly.
        var color = Color.Lerp(HOT, COLD, 1.1f * t / cal.Size);
        for (int i = 0; i < pos.Length; i++)
            if (life[i] > 0)
                painter.Rect(pos[i], new(size[i]), color.WithAlpha(Maths.Clamp01(2 * life[i])), order: WAVE, unlit: true);
    }

    /// <summary>Draws the fireball: a glow with a white disc in it, both growing.</summary>
    /// <param name="left">Share of the fireball's time that is left; 0 or less once it is over.</param>
    void DrawFlash(Painter painter, float left)
    {
        if (left <= 0) return;
        float s = cal.Size;
        painter.Glow(at + new Vector2(0, 20 * s), s * (28 + 64 * (1 - left)), new(1, 0.9f, 0.62f, 0.7f * left), order: FLASH);
        var white = new Color(1, 1, 0.93f, 0.9f * left * left);
        painter.Circle(at + new Vector2(0, 10 * s), s * (5 + 24 * (1 - left)), white, order: FLASH, unlit: true);
    }

    /// <summary>
    /// Draws dust that runs off both ways, ever slower and higher: on each side three clouds, the largest in front.
    /// </summary>
    /// <param name="gone">Share of the dust's time that is over; 1 or more after its end.</param>
    void DrawWave(Painter painter, float gone)
    {
        if (gone >= 1) return;
        float s = cal.Size, left = 1 - gone;
        var color = Biomes.TintSoil(DUST).WithAlpha(0.6f * left);
        for (int side = -1; side <= 1; side += 2)
        {
            float head = at.X + side * cal.WaveReach * (1 - left * left);
            Billow(head, 3, 3 + 7 * gone);
            Billow(head - side * 7 * s, 4.5f, 2 + 5 * gone);
            Billow(head - side * 15 * s, 4, 1.5f + 3 * gone);
        }

        void Billow(float x, float up, float radius) =>
            painter.Circle(SnowCore.OnTop(new(x, GroundAt(x))) + new Vector2(0, up), s * radius, color, order: WAVE);
    }
}
