namespace Tarnwel;

public sealed partial class Backpack
{
    static readonly Color ENERGY = Entity.ENERGY;
    static readonly Color GRAIN_HI = new(0.62f, 0.95f, 1), GRAIN_LO = new(0, 0.5f, 0.78f);

    /// <summary>Colour of a grain that is spent, or not there yet.</summary>
    static readonly Color HUSK = new(0.09f, 0.11f, 0.16f);
    static readonly Color SHARD = new(0.82f, 0.97f, 1);
    static readonly Color METAL_HI = new(0.66f, 0.70f, 0.76f), METAL = new(0.47f, 0.51f, 0.58f);
    static readonly Color METAL_LO = new(0.30f, 0.33f, 0.39f), METAL_DEEP = new(0.20f, 0.22f, 0.27f);
    static readonly Color COLLAR = new(0.93f, 0.52f, 0.18f);

    /// <summary>A grain's pixels, row by row from its lower left one.</summary>
    static readonly Color[] GRAIN = [ENERGY, GRAIN_LO, GRAIN_HI, ENERGY];

    /// <summary>Index of a grain's upper left pixel, which sparkles.</summary>
    const int TOP_LEFT = 2;

    /// <summary>Pixels per second from which on a grain is brighter.</summary>
    const float QUICK = 30;

    void GrainColors(PackSim.Grain g, Span<Color32> px)
    {
        float hot = Maths.Clamp01(1 - g.Age / HOT_TIME), heat = Math.Max(hot * hot * 0.85f, jolt * jolt * 0.75f);
        float bright = g.Shade * 0.24f + 0.88f + (g.V.LengthSquared() > QUICK * QUICK ? 0.12f : 0);
        for (int k = 0; k < px.Length; k++)
        {
            var c = Color.LerpUnclamped(GRAIN[k] * bright, Color.White, heat);
            if (k == TOP_LEFT && g == twinkle && twinkleLeft > 0) c = Color.Lerp(c, Color.White, 0.6f);
            if (g == draining && drain > 0) c = Color.Lerp(HUSK, c, Left(k, 1 - drain));
            px[k] = c.WithAlpha(1);
        }
    }

    /// <summary>Gets the colours of the grain that is coming in, with a gentle pulse.</summary>
    void FormingColors(Span<Color32> px)
    {
        float pulse = Maths.Sin(WorldTime.Now * 7) * 0.1f + 0.9f;
        for (int k = 0; k < px.Length; k++) px[k] = Color.Lerp(HUSK, GRAIN[k] * pulse, Left(k, pending)).WithAlpha(1);
    }

    /// <summary>
    /// Returns how full a pixel's column is, 0 to 1. On the screen a grain fills from its left, and empties from its right.
    /// </summary>
    float Left(int pixel, float share)
    {
        bool right = (pixel & 1) == 1 == facing > 0;
        return Maths.Clamp01(right ? 2 * share - 1 : 2 * share);
    }
}
