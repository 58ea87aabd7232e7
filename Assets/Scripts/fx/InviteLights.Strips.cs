namespace Tarnwel;

// A strip is a row of points between two ends. Lights leave its start one after another, and each point that they pass cools
// behind them.
public static partial class InviteLights
{
    [Knob("Цвет огонька",              0, 1,  0)]     public static Color GREEN = new Color32(60, 200, 105, 255);
    [Knob("Цвет огонька в самом жару", 0, 1,  0)]     public static Color GREEN_HOT = new Color32(200, 255, 215, 255);
    [Knob("Огонёк бежит, пикс/с",      1, 60, 0.5f, "Неспешно — около 9.")]
    public static float SPEED = 16;
    [Knob("Пауза между огоньками, с",  0, 4,  0.05f, "Ушёл за конец полоски — через сколько выходит следующий.")]
    public static float PAUSE = 0.55f;
    [Knob("Остывает за, с",        0.05f, 5,  0.05f, "За сколько зажжённая огоньком точка гаснет вслед за ним.")]
    public static float COOL = 0.9f;
    [Knob("Точки через, пикс",         1, 6,  1)]     public static int GAP = 2;
    [Knob("Разбег полосок, с",         0, 2,  0.01f, "Насколько позже стартует каждая следующая полоска.")]
    public static float STAGGER = 0.23f;
    [Knob("Ореол: радиус, пикс",       0, 10, 0.5f)]  public static float GLOW_R = 5.5f;
    [Knob("Ореол: сила",               0, 1,  0.05f)] public static float GLOW = 0.7f;

    /// <summary>Brightness below which a point isn't drawn, and above which it has a halo.</summary>
    const float DARK = 0.03f, HALO_FROM = 0.4f;

    /// <summary>
    /// Time after which a point is cold, as a multiple of <see cref="COOL"/>. After one of these it still has a third of its light.
    /// </summary>
    const float COLD_AFTER = 5;

    /// <summary>Draws the lights of a thing. Returns false once all are out.</summary>
    static bool Render(Track track, float now)
    {
        float fade = track.Fading ? 1 - (now - track.QuenchAt) / track.QuenchFor : 1;
        if (Painter.I == null || fade <= 0) return false;
        using var scope = new World.ViewScope(World.ViewOnly(track.Layer));
        bool shows = track.On;
        for (int i = 0; i < track.Paths.Length; i++)
        {
            float begins = track.Since + Math.Max(STAGGER, 0) * i;
            shows |= RenderStrip(track, track.Paths[i], now - begins, track.Off - begins, fade * fade);
        }
        return shows;
    }

    /// <summary>Draws the lights of one strip. Returns true while its last light is running or cooling.</summary>
    /// <param name="time">Seconds since the strip's first light set out.</param>
    /// <param name="offTime">Seconds after which no more lights set out.</param>
    static bool RenderStrip(Track track, Vector2[] strip, float time, float offTime, float alpha)
    {
        float speed = Math.Max(SPEED, 0.1f), cool = Math.Max(COOL, 0.02f);
        var way = strip[1] - strip[0];
        int steps = Math.Max(1, Maths.RoundInt(Math.Max(Math.Abs(way.X), Math.Abs(way.Y))));
        float run = (steps + 1) / speed, period = run + Math.Max(PAUSE, 0);
        // Lights are numbered from 0, the first that set out.
        float lastLight = MathF.Ceiling(offTime / period) - 1;
        for (int step = 0; step <= steps; step += Math.Max(GAP, 1))
        {
            // Seconds since the first light passed this point, and the number of the latest that did.
            float sinceFirst = time - step / speed, latest = Math.Min(MathF.Floor(sinceFirst / period), lastLight);
            if (latest < 0) continue;
            float bright = Maths.Exp(-(sinceFirst - period * latest) / cool);
            if (bright >= DARK) RenderPoint(track, Maths.Round(strip[0] + way * step / steps), bright, alpha);
        }
        return lastLight >= 0 && time < period * lastLight + run + COLD_AFTER * cool;
    }

    static void RenderPoint(Track track, Vector2 point, float bright, float alpha)
    {
        var at = track.Origin + (track.Flip ? new Vector2(-1 - point.X, point.Y) : point);
        // Up to 3/8 of the full brightness a point is just GREEN.
        var color = Color.Lerp(GREEN, GREEN_HOT, 1.6f * bright - 0.6f);
        Painter.I.Rect(at, Vector2.One, color.WithAlpha(alpha * bright), track.Order, unlit: true);
        if (bright > HALO_FROM && GLOW > 0 && GLOW_R > 0)
            Painter.I.Glow(at + new Vector2(0.5f), GLOW_R, GREEN.WithAlpha(alpha * bright * GLOW), track.Order);
    }
}
