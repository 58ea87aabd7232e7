namespace Tarnwel;

/// <summary>How many of the screen's pixels make one pixel of art that lies on the screen itself.</summary>
public static class ScreenScale
{
    static readonly float[] HEIGHTS = [768, 800, 1080, 1440, 2160];
    static readonly float[] FACTORY = [4, 4, 4, 4, 4];

    /// <summary>On a screen of this height; smaller and larger ones than the known keep the share of the screen.</summary>
    public static float Px(float h)
    {
        var game = GameConfig.I?.game;
        ReadOnlySpan<float> cells =
            game == null ? FACTORY : [game.screen768, game.screen800, game.screen1080, game.screen1440, game.screen2160];
        h = Math.Max(h, 1);
        if (h <= HEIGHTS[0]) return h * cells[0] / HEIGHTS[0];
        if (h >= HEIGHTS[^1]) return h * cells[^1] / HEIGHTS[^1];
        int i = 0;
        while (h > HEIGHTS[i + 1]) i++;
        return Maths.Lerp(cells[i], cells[i + 1], Maths.Share(HEIGHTS[i], HEIGHTS[i + 1], h));
    }
}
