namespace Tarnwel;

/// <summary>
/// The small signal lamps on machines. Most of them call a robot, in the colour of its job, and in SOS if none is outdoors. A
/// robot that follows such a call blinks too, and red lamps on the orbital platform mean an alarm.
/// </summary>
public static partial class Blinker
{
    public static readonly Color
        GARDENER  = new(0.286f, 0.78f, 0.396f),
        BUILDER   = new(0.878f, 0.722f, 0.235f),
        MINER     = new(0.886f, 0.463f, 0.173f),
        ENERGY    = new(0.286f, 0.722f, 0.878f),
        REPAIRMAN = ENERGY,
        ALARM     = new(0.93f, 0.2f, 0.17f);

    /// <summary>Heights in pixels of the lamps that the developers' settings show as samples.</summary>
    public static readonly int[] LEVELS = [2, 3, 4, 6];

    /// <summary>The glow of an SOS grows with half the lamp's height. That half counts as at least this many pixels.</summary>
    const float SOS_MIN_K = 2;

    /// <summary>Pixels of a step in which a ray's beam widens, as a share of the setting rayOut.</summary>
    const float BEAM_STEP = 1;

    /// <summary>Tone of a lamp's shaded rim, which stays coloured in a flash.</summary>
    const float RIM = 0.57f;

    /// <summary>Colour of a lamp that is switched off.</summary>
    static readonly Color SWITCHED_OFF = new(0.62f, 0.62f, 0.62f * 1.05f);
    static GameConfig.HighlightCfg Cfg => GameConfig.I.highlight;

    public static Color ForJob(Robot.Role job) => job switch
    {
        Robot.Role.Miner => MINER,
        Robot.Role.Repairman => REPAIRMAN,
        Robot.Role.Planter or Robot.Role.Waterer or Robot.Role.Harvester => GARDENER,
        _ => BUILDER,
    };

    /// <summary>
    /// Draws a lamp that calls a robot, in SOS as long as no robot of that job is outdoors. See Draw for the parameters.
    /// </summary>
    public static void Call(Robot.Role job, Vector2 at, int layer, int height, float seed, bool call, float fade = 1) =>
        Draw(at, layer, ForJob(job), height, seed, call, fade, steady: false, sos: !Present(job));

    /// <summary>Draws one lamp with its lower left corner at a point. A steady lamp doesn't blink.</summary>
    /// <param name="layer">A sorting order. The lamp and its glow are drawn up to 3 above it.</param>
    /// <param name="seed">
    /// How far the lamp is ahead in its rhythm, so that neighbours don't blink in step: seconds; if steady or in SOS, a share of the
    /// cycle.
    /// </param>
    /// <param name="call">Whether the lamp makes a sound when it begins to blink.</param>
    /// <param name="fade">Opacity of the lamp and its glow, 0 to 1.</param>
    public static void Draw(
        Vector2 at, int layer, Color tint, int height, float seed, bool call, float fade = 1, bool steady = false,
        bool sos = false)
    {
        if (Painter.I is not { } p) return;
        var shape = LampShape.Of(height);
        height = LampShape.Clamp(height);
        float half = height / 2f, time = WorldTime.Now;
        var corner = Maths.Round(at);
        var center = corner + new Vector2(shape.Width / 2f, half);
        if (call) Called(center.X, tint, seed);

        float bodyLight, flash = 0;
        if (steady)
        {
            var (radius, lit) = SteadyGlow(height, Breath(time, seed));
            p.Glow(center, radius, tint.WithAlpha(lit * fade), layer + 2);
            bodyLight = 1;
        }
        else if (sos)
        {
            float signal = Sos(time, seed);
            float radius = (0.8f * signal + 0.8f) * Math.Max(half, SOS_MIN_K) * Cfg.glow;
            p.GlowLight(center, radius, tint.WithAlpha(0.85f * signal * fade), layer + 2);
            bodyLight = 0.75f * signal + 0.25f;
        }
        else
        {
            var (left, right) = Sides(time, seed);
            float live = LampBrightness(left, right);
            flash = Math.Max(left, right);
            p.Glow(center, (0.5f * live + 0.7f) * half * Cfg.glow, tint.WithAlpha(live * Cfg.glowLit * fade), layer + 2);
            Ray(p, center, 1, right * fade, shape, tint, layer + 2);
            Ray(p, center, -1, left * fade, shape, tint, layer + 2);
            bodyLight = 0.45f * live + 0.55f;
        }
        foreach (var dot in shape.Dots)
        {
            // A flash turns all but the lamp's shaded rim white.
            float white = flash * Maths.Clamp01((dot.Tone - RIM) / (1 - RIM));
            var color = Color.Lerp(Lit(tint, dot.Tone * bodyLight, fade), Color.White.WithAlpha(fade), white);
            p.Rect(corner + dot.At, Vector2.One, color, layer + 3, unlit: true);
        }
    }

    /// <summary>Draws a lamp that is switched off.</summary>
    public static void DrawOff(Vector2 at, int layer, int height)
    {
        if (Painter.I is not { } p) return;
        var corner = Maths.Round(at);
        foreach (var dot in LampShape.Of(height).Dots)
            p.Rect(corner + dot.At, Vector2.One, Lit(SWITCHED_OFF, dot.Tone, alpha: 1), layer + 3);
    }

    /// <summary>Width in pixels of a lamp of this height.</summary>
    public static int Width(int h) => LampShape.Of(h).Width;

    /// <summary>The picture of a lamp for the interface.</summary>
    public static Texture Sample(int height, Color tint) => LampShape.Of(height).Picture(tint);

    /// <summary>
    /// Draws the lamp's ray to one side: spots that get smaller and fainter, and a beam of whole pixels, as daylight drowns the
    /// spots.
    /// </summary>
    static void Ray(Painter p, Vector2 center, int dir, float power, LampShape lamp, Color tint, int order)
    {
        if (power <= 0.02f) return;
        float half = lamp.Height / 2f;
        int spots = Math.Max(Maths.RoundInt(Cfg.raySteps), 1);
        float reach = 0.6f * power + 0.6f;
        for (int i = 1; i <= spots; i++)
        {
            float share = (float)i / spots;
            var at = center + new Vector2(reach * share * Cfg.rayOut * dir * half, 0);
            p.Glow(at, (1 - 0.35f * share) * Cfg.rayR * half, tint.WithAlpha((1 - 0.55f * share) * power * Cfg.rayLit), order);
        }
        Beam(p, center, dir, power, lamp, tint, order);
    }

    /// <summary>
    /// Draws a beam that widens in steps, from a hot tone to the lamp's colour. With its power, it grows out of the lamp.
    /// </summary>
    static void Beam(Painter p, Vector2 center, int dir, float power, LampShape lamp, Color tint, int order)
    {
        int steps = lamp.Height + 1, high = 2 - lamp.Height % 2;
        float step = Maths.Round(BEAM_STEP * Cfg.rayOut), end = Maths.Round(step * steps * power), edge = lamp.Width / 2f;
        Color vivid = tint * (1 / Math.Max(tint.R, Math.Max(tint.G, tint.B))), hot = Color.Lerp(vivid, Color.White, 0.5f);
        for (int i = 0; i < steps && step * i < end; i++, high += 2)
        {
            float near = step * i, far = Math.Min(near + step, end);
            var color = (i == 0 ? hot : i == 1 ? vivid : tint).WithAlpha(1 - 0.4f * i / steps);
            var corner = center + new Vector2(dir > 0 ? edge + near : -edge - far, -high / 2f);
            p.Rect(corner, new(far - near, high), color, order, unlit: true);
        }
    }

    static Color Lit(Color tint, float brightness, float alpha) =>
        new(tint.R * brightness, tint.G * brightness, tint.B * brightness, alpha);
}
