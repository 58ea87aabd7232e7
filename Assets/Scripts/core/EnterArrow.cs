namespace Tarnwel;

/// <summary>
/// An arrow that points up, over whatever a player enters by pressing up: a door, or a walker that waits for its pilot.
/// </summary>
public static class EnterArrow
{
    /// <summary>
    /// Seconds of a blink, and those into it at which the first bright flash ends and at which the arrow goes out.
    /// </summary>
    const float BLINK = 0.9f, FLASH_END = 0.12f, LIT_END = 0.6f;

    /// <summary>Opacity after the flash; during it the arrow is opaque.</summary>
    const float LIT = 0.85f;

    /// <param name="foot">middle of the arrow's lower end</param>
    /// <param name="stop">from 0, green and blinking where one may enter, to 1, red and steady</param>
    /// <param name="fade">opacity, from 0 to 1</param>
    public static void Draw(Vector2 foot, float stop = 0, float fade = 1, int order = Entity.ORDER_OVERLAY)
    {
        float t = (float)(Time.RealNow % BLINK);
        float blink = t < FLASH_END ? 1 : t < LIT_END ? LIT : 0;
        float stopped = Maths.Clamp01(stop);
        float alpha = Maths.Clamp01(fade) * (blink + stopped * (1 - blink));
        if (alpha <= 0.01f || Painter.I is not { } p) return;

        var color = new Color(0.35f + 0.65f * stopped, 1 - 0.7f * stopped, 0.45f - 0.21f * stopped, alpha);
        float shadow = Math.Min(alpha / LIT, 1) * 0.35f;
        var shade = new Color(0.22f * stopped, 0.2f - 0.17f * stopped, 0.1f - 0.08f * stopped, shadow);
        void Bar(float dx, float dy, float w, float h, Color c) =>
            p.Rect(foot + new Vector2(dx, dy), new(w, h), c, order, unlit: true);

        // A dark edge sets it off from a green sky.
        var edge = shade.WithAlpha(alpha);
        Bar(-2.5f, -1, 5, 6, edge);
        Bar(-5.5f, 3, 11, 4, edge);
        Bar(-4, 6, 8, 3, edge);
        Bar(-2.5f, 8, 5, 3, edge);
        Bar(-1.5f, 0, 3, 5, color);
        Bar(-4.5f, 4, 9, 2, color);
        Bar(-3, 6, 6, 2, color);
        Bar(-1.5f, 8, 3, 2, color);
        Bar(-1.5f, -1, 3, 1, shade);
    }
}
