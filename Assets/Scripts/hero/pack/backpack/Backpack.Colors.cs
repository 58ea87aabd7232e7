namespace Tarnwel;

public sealed partial class Backpack
{
    static readonly Color ENERGY = Entity.ENERGY;
    static readonly Color GRAIN_HI = new(0.62f, 0.95f, 1), GRAIN_LO = new(0, 0.5f, 0.78f);

    /// <summary>Colour of a grain that is spent, or not there yet.</summary>
    static readonly Color HUSK = new(0.09f, 0.11f, 0.16f);

    /// <summary>Colour of hot splinters.</summary>
    static readonly Color SHARD = new(0.82f, 0.97f, 1);

    // The shell's metal, lit and in shadow: HI and LO at its outer edge, METAL and DEEP further in. The inlet stands between two
    // cells of COLLAR.
    static readonly Color METAL_HI = new(0.66f, 0.70f, 0.76f), METAL = new(0.47f, 0.51f, 0.58f);
    static readonly Color METAL_LO = new(0.30f, 0.33f, 0.39f), METAL_DEEP = new(0.20f, 0.22f, 0.27f);
    static readonly Color COLLAR = new(0.93f, 0.52f, 0.18f);

    /// <summary>A grain's pixels, row by row from its lower left one.</summary>
    static readonly Color[] GRAIN = [ENERGY, GRAIN_LO, GRAIN_HI, ENERGY];

    /// <summary>Index of a grain's upper left pixel, which sparkles.</summary>
    const int TOP_LEFT = 2;

    /// <summary>Pixels per second from which on a grain is brighter, and by how much.</summary>
    const float QUICK = 30, QUICK_BRIGHTER = 0.12f;

    /// <summary>Brightness of the darkest grain, and by how much the lightest is brighter.</summary>
    const float DARKEST = 0.88f, SHADES = 0.24f;

    /// <summary>
    /// How white a grain is that has just come in, all grains at the moment of a hit, and the pixel that sparkles; 0 to 1.
    /// </summary>
    const float NEW_WHITE = 0.85f, HIT_WHITE = 0.75f, SPARKLE_WHITE = 0.6f;

    void GrainColors(PackSim.Grain g, Span<Color32> px)
    {
        float hot = Maths.Clamp01(1 - g.Age / HOT_TIME), white = Math.Max(hot * hot * NEW_WHITE, jolt * jolt * HIT_WHITE);
        float bright = g.Shade * SHADES + DARKEST + (g.V.LengthSquared() > QUICK * QUICK ? QUICK_BRIGHTER : 0);
        for (int k = 0; k < px.Length; k++)
        {
            var c = Color.LerpUnclamped(GRAIN[k] * bright, Color.White, white);
            if (k == TOP_LEFT && g == twinkle && twinkleLeft > 0) c = Color.Lerp(c, Color.White, SPARKLE_WHITE);
            // A grain is one gram, and "drain" has left it already.
            if (g == draining && drain > 0) c = Color.Lerp(HUSK, c, ColumnFill(k, 1 - drain));
            px[k] = c.WithAlpha(1);
        }
    }

    /// <summary>Gets the colours of the grain that is coming in, with a gentle pulse.</summary>
    void FormingColors(Span<Color32> px)
    {
        float pulse = Maths.Sin(WorldTime.Now * 7) * 0.1f + 0.9f;
        for (int k = 0; k < px.Length; k++) px[k] = Color.Lerp(HUSK, GRAIN[k] * pulse, ColumnFill(k, pending)).WithAlpha(1);
    }

    /// <summary>
    /// Returns how full a pixel's column is, 0 to 1, in a grain that is filled to this share. On the screen a grain fills from
    /// its left and empties from its right, whichever way the pack faces.
    /// </summary>
    float ColumnFill(int pixel, float share)
    {
        int rightColumn = facing > 0 ? 1 : 0;
        return Maths.Clamp01(pixel % 2 == rightColumn ? 2 * share - 1 : 2 * share);
    }
}
