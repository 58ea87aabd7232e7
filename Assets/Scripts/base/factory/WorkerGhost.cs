namespace Tarnwel;

/// <summary>
/// The hologram of a builder or a repairman. It marks where one is missing, and where one can be had. It is half transparent, so
/// that nobody takes it for a robot at work.
/// </summary>
public static class WorkerGhost
{
    /// <summary>Frames per second.</summary>
    const float FPS = 7;

    /// <param name="foot">Point of the ground on which the robot would stand.</param>
    /// <param name="left">Whether it looks to the left.</param>
    public static void Draw(Robot.Role role, Vector2 foot, int order, bool left)
    {
        bool builder = role == Robot.Role.Builder;
        string sheet = builder ? "ghost_builder" : "ghost_repairman";
        var light = builder ? Blinker.BUILDER : Blinker.REPAIRMAN;
        if (Painter.I is not { } p || Tex.Maybe(sheet) is not { Length: > 0 } frames) return;
        // Opacity: it swells slowly, with a quick flicker on top.
        float now = WorldTime.Now, breath = 0.5f + 0.17f * Maths.Sin(2.4f * now) + 0.05f * Maths.Sin(31 * now);
        var frame = frames[(int)(FPS * now) % frames.Length];
        p.GlowLight(foot + new Vector2(0, 26), radius: 40, light.WithAlpha(0.35f * breath), order);
        p.Stretch(frame, Maths.Round(foot), new(left ? -1 : 1, 1), Color.White.WithAlpha(breath), order + 1, unlit: true);
    }
}
