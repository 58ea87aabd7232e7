namespace Tarnwel;

/// <summary>The hologram of a builder: here a pair of hands is missing, or here it can be had.</summary>
public static class BuilderGhost
{
    const float FPS = 7;

    /// <param name="foot">The ground on which he would stand.</param>
    public static void Draw(Vector2 foot, int order, bool left, float shown = 1)
    {
        if (Painter.I is not { } p || Tex.Maybe("ghost_builder") is not { Length: > 0 } frames) return;
        float now = WorldTime.Now, breath = 0.8f + 0.15f * Maths.Sin(2.4f * now) + 0.05f * Maths.Sin(31 * now);
        var frame = frames[(int)(FPS * now) % frames.Length];
        p.GlowLight(foot + new Vector2(0, 26), 40, Blinker.BUILDER.WithAlpha(0.35f * breath * shown), order);
        p.Stretch(frame, Maths.Round(foot), new(left ? -1 : 1, 1), Color.White.WithAlpha(breath * shown), order + 1, unlit: true);
    }
}
