namespace Tarnwel.Art;

/// <summary>
/// A strait that cuts through the ground: two beaches, and between them see-through water over a reflection (IslandsMirror).
/// The sheet's foot point lies on the ground line, in the middle. The other sheets are light and rings on the water.
/// </summary>
[NotInGame]
static class IslandsStrait
{
    /// <summary>Half the width of the water at the ground line.</summary>
    public const int Half = 134;

    /// <summary>Rows of the sheet, all below the ground line, and width that it has for the beach on either side.</summary>
    const int Depth = 83, Side = 60;

    const int Frames = 16;

    /// <summary>Height of the sea's horizon above the ground line.</summary>
    const int Horizon = 33;

    public static readonly Sheet
        Sheet = new("strait", (Half + Side) * 2, Depth, Frames, foot: (Half + Side, Depth), (c, frame) =>
        {
            for (int y = -1; y >= -Depth; y--)
                for (int x = -Half - Side; x < Half + Side; x++) Water(c, x, y, frame);
            Ripples(c, frame, count: 90, top: -1, low: -Depth, _ => Half - 6, IslandsRamps.Water);
        }),
        SunOnSea = SunOnWater("sun_glade_sea", width: 60, top: Horizon, low: 0),
        SunOnStrait = SunOnWater("sun_glade_strait", width: 90, top: -12, low: -72),
        Ring = new("water_ring", 56, 14, Frames, foot: (28, 7), (c, frame) =>
        {
            for (int i = 0; i < 2; i++)
            {
                float t = (frame / (float)Frames + i * .5f) % 1, r = 7 + t * 19;
                for (float a = 0; a < MathF.Tau; a += .03f)
                {
                    var ramp = MathF.Sin(a) > 0 ? IslandsRamps.Water : IslandsRamps.Foam;
                    if (Noise.Hash((int)(a * 2.5f), i, seed: 167) > t)
                        c.Dot(r * MathF.Cos(a), r * .16f * MathF.Sin(a), ramp, t < .5f ? Tone.High : Tone.Lit);
                }
            }
        });

    /// <summary>The nearer to the eye, the wider the strait. At its banks foam comes and goes.</summary>
    static void Water(Canvas c, int x, int y, int frame)
    {
        float down = -y - .5f, side = x < 0 ? 0 : 1;
        float bay = (Noise.At(y * .09f, side, seed: 160) - .5f) * 14 + (Noise.At(y * .3f, side, seed: 161) - .5f) * 5;
        // Pixels from the bank into the water; below 0 on the beach. "lap" is how far in the foam lies.
        float inside = Half - 2 + 34 * MathF.Pow(down / Depth, .8f) + bay * Math.Min(1, down / 12) - MathF.Abs(x + .5f);
        float beach = 4 + down * .2f, lap = 1.5f + 1.5f * MathF.Sin(Phase(frame) + Noise.At(y * .12f, side, seed: 162) * 9);
        if (inside < -beach) return;
        if (inside < 0)
        {
            float grain = Noise.At(x * .45f, y * .7f, seed: 163);
            int tone = inside > -2.5f ? 1 : inside < -beach + 1.5f ? 3 : grain > .72f ? 3 : grain < .2f ? 1 : 2;
            c.Dot(x, y, IslandsRamps.Sand, tone);
        }
        else if (MathF.Abs(inside - lap) < .8f) c.Dot(x, y, IslandsRamps.Foam, Tone.High);
        else if (Noise.At(x * .05f, y * 1.3f, seed: 165) > down / 14)
            c.Dot(x, y, IslandsRamps.Sea, Tone.Lit);   // joins the sea behind
        else c.Dot(x, y, inside < 5 + down * .12f ? IslandsRamps.Shoal : IslandsRamps.Water, Tone.Base);
    }

    /// <summary>
    /// Height above the shore of a thing whose reflection is seen "down" pixels deep: the deeper, the more the reflection is
    /// squeezed.
    /// </summary>
    public static int MirroredHeight(int down) => (int)(down * (1.25f + down * .016f));

    /// <summary>Pixels to the left by which ripples push a reflection that is seen "down" pixels below the shore.</summary>
    public static int RippleShift(int down, int frame) =>
        (int)MathF.Round(MathF.Sin(down / 2 * 1.3f - Phase(frame)) * (.5f + down * .04f));

    /// <summary>The sun's path on the water, narrow at the horizon.</summary>
    static Sheet SunOnWater(string name, int width, int top, int low) =>
        new(name, width, top - low + 1, Frames, foot: (width / 2, -low),
        (c, frame) => Ripples(c, frame, count: (top - low) * 3 / 2, top, low, y => 4 + (Horizon - y) * .24f, IslandsRamps.Foam));

    /// <summary>Lines of light that open and close, each in its own time; longer towards the eye.</summary>
    static void Ripples(Canvas c, int frame, int count, int top, int low, Func<float, float> half, Ramp ramp)
    {
        for (int i = 0; i < count; i++)
        {
            float y = top - MathF.Pow(Noise.Roll(i, 1, seed: 164), 1.3f) * (top - low);
            float length = (1.5f + (Horizon - y) * .1f) * MathF.Sin(Phase(frame) + Noise.Roll(i, 2, seed: 164) * MathF.Tau);
            float at = (Noise.Roll(i, 3, seed: 164) + Noise.Roll(i, 4, seed: 164) - 1) * half(y);
            for (float x = at - length; x < at + length; x++) c.Dot(x, y, ramp, Tone.High);
        }
    }

    static float Phase(int frame) => frame * MathF.Tau / Frames;
}
