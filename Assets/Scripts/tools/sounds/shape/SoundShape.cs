namespace Tarnwel;

/// <summary>
/// Makes another version of a recording by turning nine knobs. It is plain arithmetic on mono samples, so that it can run
/// on any thread, and in the sound program too, which makes the game's clips.
/// </summary>
public static partial class SoundShape
{
    /// <summary>The highest sample to which one set of knobs brings a recording.</summary>
    public const double PEAK = 0.89;

    /// <summary>Highest sample below which a recording counts as silent, and isn't made louder.</summary>
    const double SILENCE = 1e-6;

    /// <summary>The settings by which a recording is changed. A tail of 100 and all others at 0 change nothing.</summary>
    [Serializable]
    public record struct Knobs
    {
        /// <summary>Semitones; higher is shorter too.</summary>
        public int pitch;

        /// <summary>
        /// From 0 to 100. dark: cut of the high tones. thin: cut of the low tones. dirt: distortion. space: reverberation.
        /// </summary>
        public int dark, thin, dirt, space;

        /// <summary>Lengths of both fades, in hundredths of a second. A loop has none.</summary>
        public int fadeIn, fadeOut;

        /// <summary>The part that is kept, in percent of the recording: it begins at head and ends at tail.</summary>
        public int tail, head;

        public static readonly Knobs Neutral = new() { tail = 100 };

        public readonly bool IsNeutral => Same(Neutral);
        public readonly bool Same(Knobs other) => this == other;

        /// <summary>Corrects knobs from older files, in which the tail is missing.</summary>
        public readonly Knobs Mend() => this with { tail = tail < 1 ? 100 : tail };
    }

    /// <summary>Returns a treatment that all sounds but the interface's share; 0 for none.</summary>
    public static Knobs Bus(int n) => n switch
    {
        1 => Knobs.Neutral with { dark = 18, thin = 4, dirt = 8, space = 10 },
        2 => Knobs.Neutral with { dark = 28, thin = 8, dirt = 22, space = 18 },
        _ => Knobs.Neutral,
    };

    /// <summary>
    /// Shapes by the variant's own knobs and then by the bus. Clips lie on the disk as loud as the game plays them, so the
    /// result gets the loudness of its source back.
    /// </summary>
    public static float[] Render(float[] mono, int rate, Knobs own, Knobs bus, bool loop)
    {
        float level = Peak(mono) / (float)PEAK;
        if (!own.IsNeutral) mono = Render(mono, rate, own, loop);
        if (!bus.IsNeutral) mono = Render(mono, rate, bus, loop);
        return own.IsNeutral && bus.IsNeutral ? mono : Array.ConvertAll(mono, x => x * level);
    }

    public static float Peak(ReadOnlySpan<float> samples)
    {
        float peak = 0;
        foreach (float x in samples) peak = Math.Max(peak, Math.Abs(x));
        return peak;
    }

    /// <summary>
    /// Shapes a recording, and brings its highest sample to PEAK. A part that head and tail cut away still counts for that.
    /// </summary>
    public static float[] Render(float[] src, int rate, Knobs k, bool loop)
    {
        if (src is not { Length: > 0 }) return src;
        double[] raw = RenderRaw(src, rate, k, loop);
        double peak = Peak(raw);
        if (k.head > 0 || k.tail <= 99) peak = Math.Max(peak, Peak(RenderRaw(src, rate, k with { tail = 100, head = 0 }, loop)));
        double gain = peak < SILENCE ? 1 : PEAK / peak;
        return Array.ConvertAll(raw, x => (float)(x * gain));
    }

    static double[] RenderRaw(float[] src, int rate, Knobs k, bool loop)
    {
        double[] x = Pitch(Array.ConvertAll(src, s => (double)s), k.pitch, loop);
        return loop ? RenderLoop(x, rate, k) : RenderOnce(x, rate, k);
    }

    /// <summary>Shapes a loop twice in a row, and returns the second round: there the first one's echoes run on.</summary>
    static double[] RenderLoop(double[] x, int rate, Knobs k)
    {
        double[] y = LoopCut(x, k.tail, k.head, rate);
        double[] twice = [.. y, .. y];
        Chain(twice, rate, k);
        return twice[y.Length..];
    }

    static double[] RenderOnce(double[] x, int rate, Knobs k)
    {
        double[] y = Envelope(x, k.tail, k.head, rate);
        // Samples of the sound itself, and those that are added for its echoes: up to 2.5 seconds.
        int body = y.Length, echo = k.space >= 1 ? (int)(rate * 2.5 * k.space / 100) : 0;
        if (echo >= 1) Array.Resize(ref y, body + echo);
        Chain(y, rate, k);
        if (echo >= 1)
        {
            int fade = Math.Max(1, echo / 10);
            for (int i = 0; i < fade; i++) y[^(fade - i)] *= 0.5 + 0.5 * Math.Cos(i * Math.PI / fade);
            y = TrimSilence(y, body);
        }
        Fades(y, rate, k.fadeIn, k.fadeOut);
        return y;
    }

    /// <summary>Changes the pitch as a tape does that runs faster or slower.</summary>
    static double[] Pitch(double[] x, int semis, bool loop)
    {
        if (semis == 0) return x;
        double speed = Math.Pow(2, semis / 12.0);
        int n = x.Length, length = loop ? (int)Math.Round(n / speed) : (int)Math.Floor((n - 1) / speed) + 1;
        var y = new double[Math.Max(1, length)];
        for (int i = 0; i < y.Length; i++)
        {
            double at = speed * i;
            int j = (int)at;
            double a = x[loop ? j % n : Math.Min(j, n - 1)], b = x[loop ? (j + 1) % n : Math.Min(j + 1, n - 1)];
            y[i] = a + (at - j) * (b - a);
        }
        return y;
    }

    /// <summary>Returns the part that head and tail leave, which is at least a tenth of the whole.</summary>
    static (int start, int stop) Window(int n, int tail, int head)
    {
        int start = Percent(n, Math.Clamp(head, 0, 90)), end = tail > 99 ? n : Percent(n, Math.Max(10, tail));
        return (start, Math.Min(n, Math.Max(end, start + Math.Max(1, n / 10))));
    }

    static int Percent(int n, int percent) => (int)((double)((long)n * percent) / 100);

    /// <summary>Cuts a sound that plays once, and fades it where it was cut.</summary>
    static double[] Envelope(double[] x, int tail, int head, int rate)
    {
        const double CUT_FADE = 0.004;
        var (start, stop) = Window(x.Length, tail, head);
        if (start <= 0 && stop >= x.Length) return x;
        double[] y = x[start..stop];
        if (start > 0) Rise(y, Math.Max(1, (int)(rate * CUT_FADE)));
        if (tail <= 99) Fall(y, Math.Max(1, y.Length * 3 / 10));
        return y;
    }

    /// <summary>Cuts a loop, and blends its new end into its beginning.</summary>
    static double[] LoopCut(double[] x, int tail, int head, int rate)
    {
        const double BLEND = 0.25;
        var (start, stop) = Window(x.Length, tail, head);
        if (start == 0 && stop == x.Length) return x;
        int blend = Math.Min((stop - start) / 4, (int)(rate * BLEND));
        double[] y = x[start..(stop - blend)];
        for (int i = 0; i < blend; i++)
        {
            double angle = i * (Math.PI / 2) / blend;
            y[i] = Math.Sin(angle) * x[start + i] + Math.Cos(angle) * x[stop - blend + i];
        }
        return y;
    }

    /// <summary>Drops a quiet end, but nothing of the body.</summary>
    static double[] TrimSilence(double[] x, int body)
    {
        double threshold = 0.001 * Peak(x);
        int length = x.Length;
        while (length > body && Math.Abs(x[length - 1]) < threshold) length--;
        return length == x.Length ? x : x[..length];
    }

    static void Fades(double[] x, int rate, int fadeIn, int fadeOut)
    {
        if (fadeIn > 0) Rise(x, Math.Max(1, (int)((double)rate * fadeIn / 100)));
        if (fadeOut > 0) Fall(x, Math.Max(1, (int)((double)rate * fadeOut / 100)));
    }

    /// <summary>Fades in the first samples.</summary>
    static void Rise(double[] x, int samples)
    {
        int fade = Math.Min(x.Length, samples);
        for (int i = 0; i < fade; i++) x[i] *= 0.5 - 0.5 * Math.Cos(i * Math.PI / fade);
    }

    /// <summary>Fades out the last samples.</summary>
    static void Fall(double[] x, int samples)
    {
        int fade = Math.Min(x.Length, samples);
        for (int i = 0; i < fade; i++) x[^(fade - i)] *= 0.5 + 0.5 * Math.Cos((i + 1) * Math.PI / fade);
    }

    static double Peak(double[] x)
    {
        double peak = 0;
        foreach (double sample in x) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }
}
