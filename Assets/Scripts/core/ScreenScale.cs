namespace Tarnwel;

/// <summary>How many of the screen's pixels make one pixel of art that lies on the screen itself.</summary>
public static class ScreenScale
{
    /// <summary>Heights of the screens, in pixels, that have a scale of their own in the settings.</summary>
    static readonly float[] HEIGHTS = [768, 800, 1080, 1440, 2160];

    /// <summary>
    /// The scale on a screen of this height. On screens that are smaller or larger than all known ones, art keeps its part of the
    /// screen.
    /// </summary>
    public static float Px(float h)
    {
        var game = GameConfig.I.game;
        ReadOnlySpan<float> scales = [game.screen768, game.screen800, game.screen1080, game.screen1440, game.screen2160];
        h = Math.Max(h, 1);
        if (h <= HEIGHTS[0]) return h * scales[0] / HEIGHTS[0];
        if (h >= HEIGHTS[^1]) return h * scales[^1] / HEIGHTS[^1];
        int i = 0;
        while (h > HEIGHTS[i + 1]) i++;
        return Maths.Lerp(scales[i], scales[i + 1], Maths.Share(HEIGHTS[i], HEIGHTS[i + 1], h));
    }
}
