using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;

namespace Tarnwel.Art;

/// <summary>The acid plants' fruit: throbbing, pressed flat, and bursting to the right.</summary>
static class AcidFruit
{
    /// <summary>Frames in which the fruit throbs (AcidPlant.PULSE_FRAMES), is pressed flat, and bursts.</summary>
    const int ThrobFrames = 8, PressFrames = 13, BurstFrames = 32;

    public static readonly Sheet
        Ripe = new("acid_fruit", 18, 13, ThrobFrames, foot: (9, 0), (c, i) => Fruit(c, beat: i / (float)ThrobFrames)),
        Flat = new("acid_fruit_flat", 22, 12, PressFrames, foot: (11, 0), (c, i) => FlatFruit(c, i / (PressFrames - 1f))),
        Splat = new("acid_splat", 88, 40, BurstFrames, foot: (22, 0), (c, i) => Splash(c, i / (BurstFrames - 1f)),
            outlined: false);

    /// <summary>A ribbed bladder in which a bubble rises.</summary>
    /// <param name="beat">Share of the throb that is over.</param>
    static void Fruit(Canvas c, float beat)
    {
        float swell = .5f * MathF.Sin(beat * MathF.Tau), half = 6.2f + swell, high = 5.3f + swell * .4f;
        c.Paint(Ball(V(0, high), half + .6f, high + .4f), Rind.Darker(1), Relief.None);
        c.Paint(Ball(V(0, high), half, high), Acid, Relief.None);
        for (int y = 2; y < 2 * high - 1; y++)
        {
            float bulge = MathF.Sin(MathF.PI * y / (2 * high)) * half * .55f;
            c.Dot(bulge, y, Acid, Tone.Shadow);
            if (y < high) c.Dot(-bulge, y, Acid, Tone.Shadow);
        }
        c.Dot(beat < .5f ? 0 : -1, 2 + beat * 7, Acid, Tone.High);
        c.ToneRows(V(-4, 6), Acid, ".55", "55.");
    }

    /// <param name="pressed">How flat the fruit is: 0 round, 1 quite flat.</param>
    static void FlatFruit(Canvas c, float pressed)
    {
        float high = float.Lerp(5, 1.4f, MathF.Sqrt(pressed)), half = float.Lerp(6, 9.5f, MathF.Sqrt(pressed));
        c.Paint(Ball(V(0, high), half, high), Rind.Darker(1), Relief.None);
        c.Paint(Ball(V(0, high), half * (.9f - .4f * pressed), high * .8f), Acid, Relief.None);
    }

    /// <summary>Jets that arch out of the fruit, tear into drops and come down in a slick, which then shrinks.</summary>
    /// <param name="t">Share of the burst that is over.</param>
    static void Splash(Canvas c, float t)
    {
        // Far: pixels from the fruit to where the jet comes down. High: height of its arch. Thick: its radius.
        (float Far, float High, float Thick)[] jets = [(-16, 13, 1.5f), (24, 31, 1.8f), (58, 12, 1.8f), (44, 23, 2.8f)];
        foreach (var (far, high, thick) in jets)
        {
            // How far the jet's front and its end have come along the arch, 0 to 1.
            float head = Math.Min(1, t * 2.1f + .12f), tail = Math.Max(0, (t - .14f) * 1.9f);
            for (float u = tail; u < head; u += .02f)
            {
                float girth = thick * (1.15f - t) * (.45f + .55f * (u - tail) / (head - tail))
                    + t * 2.4f * (Noise.At(u * 13, 0, (int)far) - .6f);
                if (girth > .55f) c.Paint(Ball(V(far * u, 2 + (high - 8 * t) * 4 * u * (1 - u)), girth), Acid, Relief.None);
            }
            if (t > .42f) Slick(c, far * .95f, (t - .42f) / .58f, thick * 2.4f);
        }
        Slick(c, 4, t, half: 13);
        // The bright fruit itself, which spreads flat at the very start.
        if (t < .1f) c.Paint(Ball(V(1, 3), 7 + t * 50, 5 - t * 20), Acid.Brighter(2), Relief.None);
    }

    /// <summary>A puddle that spreads and shrinks again while its age goes from 0 to 1.</summary>
    /// <param name="half">Half its greatest width.</param>
    static void Slick(Canvas c, float x, float age, float half)
    {
        float size = MathF.Sin(MathF.PI * MathF.Pow(Math.Clamp(age, .02f, .95f), .5f));
        c.Paint(Ball(V(x, 0), 1 + half * size, .8f + 2.2f * size * (1 - age)), Acid, Relief.None);
    }
}
