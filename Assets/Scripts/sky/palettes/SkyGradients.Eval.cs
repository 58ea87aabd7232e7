namespace Tarnwel;

// How the colours flow from one state of the sky to the next.
public static partial class SkyGradients
{
    const float SMALLEST = 0.0001f;

    /// <summary>The current biome's colours at an hour.</summary>
    /// <param name="p">0 is dawn, 1 dusk, 2 dawn again; it wraps around.</param>
    /// <param name="pal">The mood: BLUE, ACID or RED.</param>
    /// <param name="into">Takes up to five colours: the sky's three bands from the top down, the light, the haze.</param>
    public static void Eval(float p, int pal, Color[] into)
    {
        Load();
        int kit = Here;
        p = Math.Clamp(p - 2 * MathF.Floor(p / 2), 0, 2);
        int i = COUNT - 1;
        while (i > 0 && States[i].AtIn(kit) > p) i--;
        if (States[i].AtIn(kit) > p) i = COUNT - 1;

        State before = States[(i + COUNT - 1) % COUNT], from = States[i];
        State to = States[(i + 1) % COUNT], after = States[(i + 2) % COUNT];
        float start = from.AtIn(kit), end = After(to.AtIn(kit), start);
        float first = before.AtIn(kit), last = After(after.AtIn(kit), end);
        while (first >= start) first -= 2;
        if (p < start) p += 2;

        float span = Math.Max(end - start, SMALLEST), t = Maths.Clamp01((p - start) / span);
        var curve = new Curve(span, start - first, last - end, t);
        Color[] a = before.PalIn(kit)[pal], b = from.PalIn(kit)[pal], c = to.PalIn(kit)[pal], d = after.PalIn(kit)[pal];
        for (int j = 0; j < Math.Min(into.Length, COLS); j++)
            into[j] = j < BANDS ? curve.Free(a[j], b[j], c[j], d[j]) : curve.Held(a[j], b[j], c[j], d[j]);
    }

    static float After(float at, float start)
    {
        while (at <= start) at += 2;
        return at;
    }

    /// <summary>A cubic curve from state b to state c, shaped by their neighbours a and d.</summary>
    readonly struct Curve
    {
        // span: time from b to c. before, after: time from a to b, and from c to d. The others are the weights that the colours b
        // and c and the slopes there have at this moment.
        readonly float span, before, after, fromB, slopeB, fromC, slopeC;

        public Curve(float span, float before, float after, float t)
        {
            (this.span, this.before, this.after) = (span, before, after);
            float t2 = t * t, t3 = t2 * t;
            (fromB, slopeB, fromC, slopeC) = (2 * t3 - 3 * t2 + 1, t3 - 2 * t2 + t, 3 * t2 - 2 * t3, t3 - t2);
        }

        /// <summary>The colour on a curve that may swing a little past its states, as the sky's bands do.</summary>
        public Color Free(Color a, Color b, Color c, Color d) =>
            Mix(b, (c - a) * (span / Math.Max(before + span, SMALLEST)), c, (d - b) * (span / Math.Max(span + after, SMALLEST)));

        /// <summary>The colour on a curve that never passes its states, so that the world's light doesn't flicker.</summary>
        public Color Held(Color a, Color b, Color c, Color d) =>
            Mix(b, Steffen(a, b, c, before, span) * span, c, Steffen(b, c, d, span, after) * span);

        Color Mix(Color b, Color leaving, Color c, Color arriving)
        {
            var mixed = b * fromB + leaving * slopeB + c * fromC + arriving * slopeC;
            return new(Maths.Clamp01(mixed.R), Maths.Clamp01(mixed.G), Maths.Clamp01(mixed.B), Maths.Clamp01(mixed.A));
        }
    }

    static Color Steffen(Color a, Color b, Color c, float before, float after) => new(
        Steffen(a.R, b.R, c.R, before, after), Steffen(a.G, b.G, c.G, before, after),
        Steffen(a.B, b.B, c.B, before, after), Steffen(a.A, b.A, c.A, before, after));

    /// <summary>The slope at the middle one of three values that never leads past a neighbour, by Steffen's method.</summary>
    static float Steffen(float a, float b, float c, float before, float after)
    {
        (before, after) = (Math.Max(before, SMALLEST), Math.Max(after, SMALLEST));
        float rise = (b - a) / before, next = (c - b) / after;
        if (rise * next <= 0) return 0;
        float mean = 0.5f * Math.Abs((rise * after + before * next) / (before + after));
        return 2 * Math.Sign(rise) * Math.Min(Math.Min(Math.Abs(rise), Math.Abs(next)), mean);
    }

    /// <summary>
    /// The colour at a height of one palette's sky, 0 at the top, as the palette editor previews it. The sky itself goes from
    /// band to band in dithered steps (Air.part).
    /// </summary>
    public static Color Along(Color[] pal, float v)
    {
        float s = Ease.Smooth(v);
        var mixed = Pre(pal[0]) * ((1 - s) * (1 - s)) + Pre(pal[1]) * (2 * s * (1 - s)) + Pre(pal[2]) * (s * s);
        return Maths.ToGamma((Color)mixed).WithAlpha(1);
    }
}
