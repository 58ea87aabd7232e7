namespace Tarnwel;

/// <summary>
/// The flame of a boosting walker or titan, in slices of a few pixels: white hot at the nozzle, then blue. Acid makes a walker's
/// longer and lets yellow, green and red run through it.
/// </summary>
public static class JetFlame
{
    /// <summary>Colour of the core at the nozzle. Further back it turns to MID.</summary>
    public static readonly Color HOT = new(1, 1, 1);
    public static readonly Color MID = new(0.55f, 0.95f, 1);

    /// <summary>Colour of the glow around the core, along the whole flame.</summary>
    public static readonly Color TAIL = new(0.16f, 0.42f, 0.95f);

    /// <summary>Colour of the puffs that a boosting walker leaves in the air; ACID_WAKE with acid.</summary>
    public static readonly Color WAKE = new(0.66f, 0.84f, 1);
    public static readonly Color ACID_HOT = new(1, 1, 0.7f);
    public static readonly Color ACID_YELLOW = new(1, 0.9f, 0.2f);
    public static readonly Color ACID_GREEN = new(0.5f, 1, 0.16f);
    public static readonly Color ACID_RED = new(1, 0.27f, 0.1f);
    public static readonly Color ACID_WAKE = new(0.72f, 0.86f, 0.38f);

    /// <summary>Half the thickness of the flame's core at the nozzle, in pixels.</summary>
    const float CORE = 7.2f;

    /// <summary>Length of a slice of the flame in pixels.</summary>
    const int STEP = 3;

    /// <summary>Factor on the size of the light around the flame.</summary>
    public const float GLOW_SIZE = 1.2f;

    /// <summary>Draws a part of the flame: layer 0 is the outer glow, 1 the core.</summary>
    public delegate void Quad(Vector2 at, Vector2 size, Color col, int layer);

    /// <summary>Draws a soft glow.</summary>
    public delegate void Blob(Vector2 at, float radius, Color col);

    /// <summary>Returns a colour of burning acid, from yellow at 0 over green to red at 1.</summary>
    public static Color Acid(float s)
    {
        s = Maths.Clamp01(s);
        return s < 0.5f ? Color.Lerp(ACID_YELLOW, ACID_GREEN, 2 * s) : Color.Lerp(ACID_GREEN, ACID_RED, 2 * s - 1);
    }

    /// <summary>Returns the flame's length in pixels at this moment; it flickers.</summary>
    /// <param name="k">Share of its full length to which the flame is lit, from 0 to 1.</param>
    /// <param name="t">Time in seconds, by which it flickers.</param>
    /// <param name="acid">How much acid burns in it, from 0 to 1.</param>
    public static float Length(float k, float t, float acid)
    {
        float flicker = 0.84f + 0.16f * Maths.Sin(37 * t) * Maths.Sin(23 * t + 1.3f) + 0.07f * acid * Maths.Sin(53 * t + 0.4f);
        var cfg = GameConfig.I.protagonist;
        return flicker * Maths.Lerp(cfg.jetLen, cfg.acidJetLen, acid) * k;
    }

    /// <summary>
    /// Draws the flame, which points back: to the left (−1) or the right (1). For k, t and acid see <see cref="Length"/>.
    /// </summary>
    public static void Build(Vector2 nozzle, float back, float k, float t, Quad quad, float acid = 0)
    {
        int slices = Math.Max(1, Maths.RoundInt(Length(k, t, acid) / STEP));
        for (int i = 0; i < slices; i++)
        {
            float along = (i + 0.5f) / slices;
            float pulse = 0.85f + 0.15f * Maths.Sin(29 * t - 1.7f * i);
            float half = Math.Max(1, Maths.Round(k * CORE * (1 - 0.78f * along) * pulse));
            float x = nozzle.X + (back > 0 ? STEP * i : -STEP * (i + 1));
            float wide = half + Math.Min(half, i + 1);
            Slice(new(x, nozzle.Y), half, wide, along, k, t, quad, acid);
            if (acid > 0) Spatter(i, along, x, nozzle.Y, wide, k, t, acid, quad);
        }
    }

    /// <summary>Draws a slice of the flame: the outer glow, and the core over it.</summary>
    /// <param name="half">Half the thickness of the core.</param>
    /// <param name="wide">Half the thickness of the glow, which spreads behind the nozzle.</param>
    /// <param name="along">Place along the flame, from 0 at the nozzle to 1 at its end.</param>
    static void Slice(Vector2 at, float half, float wide, float along, float k, float t, Quad quad, float acid)
    {
        float flicker = 0.6f + 0.4f * Maths.Cos(17 * along - 24 * t), cooled = Maths.Clamp01(1.6f * along);
        Color inner = Color.Lerp(HOT, MID, cooled), outer = TAIL;
        if (acid > 0)
        {
            float p = AcidAt(along, t);
            outer = Color.Lerp(outer, Acid(p), acid);
            inner = Color.Lerp(inner, Color.Lerp(ACID_HOT, Acid(0.8f * p), cooled), acid);
        }
        float thin = (1 - along) * (1 - along), strength = Maths.Lerp(thin, 1 - along, 0.5f * acid) * k;
        quad(at - new Vector2(0, wide), new(STEP, 2 * wide), outer.WithAlpha(flicker * (1 + 0.35f * acid) * 0.34f * strength), 0);
        quad(at - new Vector2(0, half), new(STEP, 2 * half), inner.WithAlpha(strength * (0.5f + 0.5f * flicker)), 1);
    }

    /// <summary>Returns where along the acid colours this part of the flame is.</summary>
    /// <param name="along">Place along the flame, from 0 at the nozzle to 1 at its end.</param>
    static float AcidAt(float along, float t) => along + 0.22f * Maths.Sin(7 * along - 9 * t) + 0.08f * Maths.Sin(1.7f * t);

    /// <summary>Draws single pixels of acid beside the flame; eighteen times per second they jump to new places.</summary>
    static void Spatter(int i, float along, float left, float y, float wide, float k, float t, float acid, Quad quad)
    {
        float seed = 7.31f * i + 13.17f * MathF.Floor(18 * t);
        if (Maths.Hash01(seed) > (along + 0.3f) * acid * 0.38f) return;
        float off = MathF.Floor(3 * Maths.Hash01(seed + 5.3f)) + 1;
        float x = left + MathF.Floor(3 * Maths.Hash01(seed + 3.1f));
        var at = new Vector2(x, Maths.Hash01(seed + 1.7f) < 0.5f ? y - wide - off : y + wide + off - 1);
        var color = Color.Lerp(ACID_HOT, Acid(AcidAt(along, t) + 0.15f), 0.6f);
        quad(at, Vector2.One, color.WithAlpha((1 - 0.6f * along) * k * acid), 1);
    }

    /// <summary>Draws a soft, pulsing light around the flame's far half, and with acid a red one around its tip.</summary>
    public static void Wave(Vector2 nozzle, float back, float k, float t, Blob blob, float acid = 0)
    {
        float length = Length(k, t, acid), breath = 0.9f + 0.1f * Maths.Sin(6.3f * t);
        blob(nozzle + new Vector2((0.62f * length + 7) * back, 0), (15 * k + 12) * GLOW_SIZE * breath,
            Color.Lerp(MID, ACID_GREEN, acid).WithAlpha(0.22f * k * (1 + 0.3f * acid)));
        if (acid <= 0.01f) return;
        var tip = nozzle + new Vector2((0.95f * length + 9) * back, 0);
        blob(tip, (12 * k + 8) * GLOW_SIZE * (2 - breath), ACID_RED.WithAlpha(0.16f * k * acid));
    }
}
