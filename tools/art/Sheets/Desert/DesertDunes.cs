namespace Tarnwel.Art;

/// <summary>
/// A sea of dunes. It is modelled as a surface and seen from slightly above, so that crests wind into the distance and hide what
/// lies behind them.
/// </summary>
/// <param name="Height">Height of the crests above the troughs.</param>
/// <param name="Waves">Number of dunes side by side in a view.</param>
/// <param name="FarEdge">How far the surface reaches away from the eye.</param>
/// <param name="Rise">Pixels by which it rises with each pixel away from the eye.</param>
/// <param name="Ripples">Distance between the wind's ripples; 0 for none.</param>
sealed record Dunes(float Height, int Waves, float FarEdge, float Rise, float Ripples, int Seed)
{
    /// <summary>The share of a dune that the long slope takes; what is left is the lee.</summary>
    public float LongSlopeShare { get; init; } = .6f;

    int wide;

    public void Paint(Canvas c, Ramp ramp)
    {
        wide = c.Width;
        for (int x = 0; x < wide; x++)
        {
            // Number of rows that are painted already. They hide what lies lower behind them.
            int painted = 0;
            float lastZ = 0;
            for (float z = 0; z < FarEdge; z += .5f)
            {
                float up = HeightAt(x, z) + z * Rise;
                if (up < painted) continue;
                if (z - lastZ > 3) c.Brighten(x, painted - 1, by: 1);   // the edge of a crest
                for (lastZ = z; painted < up; painted++) c.Dot(x, painted, ramp, ToneAt(x, painted, z));
            }
            c.Brighten(x, painted - 1, by: 1);
        }
    }

    float Roll(float x, int hills, float z, int seed) => Ground.Hill(x, hills, z, Seed + seed, wide);

    /// <summary>How far a place lies along the wind: whole numbers are the feet of dunes.</summary>
    float Wind(float x, float z) => x * Waves / Stage.Width + z * .006f + (Roll(x, hills: 2, z * .02f, seed: 0) - .5f) * .8f;

    /// <summary>
    /// Share of their height that the dunes have at a distance. They rise from the ground in front of the eye and sink again at
    /// the far edge, which would otherwise cut them off flat.
    /// </summary>
    float HeightShare(float z) =>
        MathF.Sin(Math.Min(1, z / Height / 1.5f) * MathF.PI / 2) * Noise.Ease(Math.Clamp((FarEdge - z) / 60, 0, 1));

    /// <summary>
    /// Height of the surface at a place, z pixels away from the eye: a long slope against the wind, a sharp crest, a short steep lee.
    /// </summary>
    float HeightAt(float x, float z)
    {
        float t = Wind(x, z);
        t -= MathF.Floor(t);
        float shape = t < LongSlopeShare ? .5f * t / LongSlopeShare + .5f * Noise.Ease(t / LongSlopeShare)
            : MathF.Pow((1 - t) / (1 - LongSlopeShare), 1.3f);
        return Height * (.55f + .45f * Roll(x, hills: 3, z * .007f, seed: 1))
            * (.7f + .4f * Roll(x, hills: 7, z * .015f, seed: 5)) * shape * HeightShare(z);
    }

    int ToneAt(int x, int y, float z)
    {
        float here = HeightAt(x, z), dx = here - HeightAt(x - 1, z), dz = here - HeightAt(x, z - 1);
        float light = (.62f + 1.1f * dx + .15f * dz) / MathF.Sqrt(1 + dx * dx + dz * dz);
        int tone = 1 + (int)MathF.Round(3 * Dither.Step(x, y, Math.Clamp(light, 0, 1), steps: 3));
        if (Ripples == 0 || dx < -.05f) return tone;
        float ripple = (y - here * .5f + Roll(x, hills: 16, y * .02f, seed: 2) * 9 + Roll(x, hills: 60, 0, seed: 3) * 2)
            / Ripples;
        return ripple - MathF.Floor(ripple) < 1 / Ripples && Roll(x, hills: 40, y * .2f, seed: 4) > .35f ? tone - 1 : tone;
    }
}
