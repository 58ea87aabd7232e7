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

    /// <summary>Length of a ray's beam for each pixel of the lamp's height, as a share of the setting rayOut.</summary>
    const float BEAM_LONG = 1.25f;

    /// <summary>Share of a flash that leaves the lamp on its other side.</summary>
    const float BACK = 0.5f;

    /// <summary>Shares of a beam's length at which its hot, its vivid and its faint part end.</summary>
    static readonly float[] BEAM_ENDS = [0.28f, 0.62f, 1];

    /// <summary>Tone of a lamp's deepest shade, which stays coloured in a flash.</summary>
    const float RIM = 0.37f;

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
            if (flash > 0.1f) Flare(p, center, half, flash, Vivid(tint), fade, layer + 2);
            Ray(p, center, 1, Math.Max(right, BACK * left) * fade, shape, tint, layer + 2);
            Ray(p, center, -1, Math.Max(left, BACK * right) * fade, shape, tint, layer + 2);
            bodyLight = 0.45f * live + 0.55f;
        }
        foreach (var dot in shape.Dots)
        {
            // A flash turns the lamp white, and its deepest shade vivid.
            var hot = dot.Tone > RIM ? Color.White : Vivid(tint);
            var color = Color.Lerp(Lit(tint, dot.Tone * bodyLight, fade), hot.WithAlpha(fade), Maths.Clamp01(2 * flash));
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

    /// <summary>Draws a flash's halo, and a spike that stands on the lamp, so that it looks like a star.</summary>
    static void Flare(Painter p, Vector2 center, float half, float flash, Color vivid, float fade, int order)
    {
        p.PixelSoft(center, half * (1 + 2.5f * flash), vivid.WithAlpha(0.45f * flash * fade), order, unlit: true);
        float high = Maths.Round(3.5f * half * flash);
        var white = Color.Lerp(vivid, Color.White, 0.6f).WithAlpha(fade);
        p.Rect(center + new Vector2(-1, half - 1), new(2, Maths.Round(high / 2)), white, order, unlit: true);
        p.Rect(center + new Vector2(-1, half - 1), new(1, high), white, order, unlit: true);
    }

    /// <summary>
    /// Draws a beam that thins out to its end, from a hot tone to the lamp's colour. With its power, it grows out of the lamp.
    /// </summary>
    static void Beam(Painter p, Vector2 center, int dir, float power, LampShape lamp, Color tint, int order)
    {
        float length = BEAM_LONG * Cfg.rayOut * (lamp.Height + 1) * power, half = lamp.Height / 2f, edge = lamp.Width / 2f;
        Color vivid = Vivid(tint), hot = Color.Lerp(vivid, Color.White, 0.6f);
        for (int row = 0; row < lamp.Height; row++)
        {
            // The rows in the middle are the longest, and the upper one of them alone is the tip.
            float share = (1.3f - 1.2f * Math.Abs(row + 0.5f - half) / half) * (row < lamp.Height / 2 ? 0.8f : 1);
            float near = 0, end = Maths.Round(length * share);
            for (int part = 0; part < BEAM_ENDS.Length && near < end; part++)
            {
                float far = Math.Min(Maths.Round(length * BEAM_ENDS[part]), end);
                var color = part == 0 ? hot : part == 1 ? vivid : tint.WithAlpha(0.9f);
                var corner = center + new Vector2(dir > 0 ? edge + near : -edge - far, row - half);
                if (far > near) p.Rect(corner, new(far - near, 1), color, order, unlit: true);
                near = far;
            }
        }
    }

    /// <summary>Returns the colour at its full brightness.</summary>
    static Color Vivid(Color tint) => (tint * (1 / Math.Max(tint.R, Math.Max(tint.G, tint.B)))).WithAlpha(1);

    static Color Lit(Color tint, float brightness, float alpha) =>
        new(tint.R * brightness, tint.G * brightness, tint.B * brightness, alpha);
}
