namespace Tarnwel;

// Filters, drive and room. They change the samples that they are given.
public static partial class SoundShape
{
    /// <summary>Milliseconds between the repeats of each echo (with the room's knob at 50), and delays of the smearing filters.</summary>
    static readonly double[] COMB_MS = [29.7, 37.1, 41.1, 43.7], PASS_MS = [5, 1.7];

    /// <summary>The corner of the low cut: 20 Hz with the knob at 0, 3 kHz at 100.</summary>
    public static double ThinHz(double thin) => 20 * Math.Pow(150, thin / 100);

    /// <summary>The corner of the high cut: 22 kHz with the knob at 0, 400 Hz at 100.</summary>
    public static double DarkHz(double dark) => 22000 * Math.Pow(1 / 55.0, dark / 100);

    static void Chain(double[] x, int rate, Knobs k)
    {
        if (k.thin > 0) Biquad(x, rate, ThinHz(k.thin), low: false);
        if (k.dark > 0) Biquad(x, rate, DarkHz(k.dark), low: true);
        if (k.dirt > 0) Drive(x, 11 * Math.Pow(k.dirt / 100.0, 1.5) + 1);
        if (k.space > 0) Room(x, rate, k.space);
    }

    /// <summary>Distorts a sound. A sample at full scale stays there.</summary>
    static void Drive(double[] x, double gain)
    {
        double full = Math.Tanh(gain);
        for (int i = 0; i < x.Length; i++) x[i] = Math.Tanh(gain * x[i]) / full;
    }

    /// <summary>Runs a Butterworth filter of the second order: low lets the lows through, else the highs pass.</summary>
    static void Biquad(double[] x, int rate, double hz, bool low)
    {
        double w = 2 * Math.PI * Math.Min(hz, 0.45 * rate) / rate, cos = Math.Cos(w);
        double alpha = Math.Sin(w) / Math.Sqrt(2), a0 = 1 + alpha;
        double b1 = (low ? 1 - cos : -(1 + cos)) / a0, b0 = Math.Abs(b1) / 2, a1 = -2 * cos / a0, a2 = (1 - alpha) / a0;
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (int i = 0; i < x.Length; i++)
        {
            double y = b0 * x[i] + b1 * x1 + b0 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x[i], y1, y);
            x[i] = y;
        }
    }

    /// <summary>Adds the echoes of a room.</summary>
    static void Room(double[] x, int rate, int space)
    {
        double size = space / 100.0, share = 0.45 * size;
        var wet = new double[x.Length];
        foreach (double delay in COMB_MS) Comb(x, wet, (int)((0.6 + 0.8 * size) * delay * rate / 1000), 0.72 + 0.16 * size);
        foreach (double delay in PASS_MS) Smear(wet, (int)(delay * rate / 1000));
        for (int i = 0; i < x.Length; i++) x[i] = (1 - share / 2) * x[i] + share * wet[i];
    }

    /// <summary>Adds to wet an echo of x that comes back again and again, ever duller.</summary>
    /// <param name="delay">Samples from one repeat to the next.</param>
    /// <param name="back">How loud each repeat is, as a share of the one before.</param>
    static void Comb(double[] x, double[] wet, int delay, double back)
    {
        var ring = new double[Math.Max(1, delay)];
        double dull = 0;
        for (int i = 0, at = 0; i < x.Length; i++, at = at + 1 == ring.Length ? 0 : at + 1)
        {
            double old = ring[at];
            dull = 0.3 * dull + 0.7 * old;
            ring[at] = back * dull + x[i];
            wet[i] += 0.25 * old;
        }
    }

    /// <summary>An all-pass filter: it keeps all tones, but delays them differently. The delay is in samples.</summary>
    static void Smear(double[] wet, int delay)
    {
        var ring = new double[Math.Max(1, delay)];
        for (int i = 0, at = 0; i < wet.Length; i++, at = at + 1 == ring.Length ? 0 : at + 1)
        {
            double now = wet[i], old = ring[at];
            ring[at] = 0.7 * old + now;
            wet[i] = old - 0.7 * now;
        }
    }
}
