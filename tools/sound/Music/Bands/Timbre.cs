using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>Quick ways to a tone, for instruments that play thousands of notes.</summary>
public static class Timbre
{
    /// <summary>Samples in one cycle of a stored wave, and maximum number of its partials.</summary>
    const int Cycle = 2048, MostPartials = 48;

    /// <summary>Partials above this many hertz are left out.</summary>
    const double Top = 9000;

    static readonly float[] Sines = [.. Enumerable.Range(0, Cycle).Select(i => (float)Math.Sin(2 * Math.PI * i / Cycle))];

    /// <summary>A volume curve: it rises for "rise" seconds, holds, and falls for "fall" seconds after the note's end.</summary>
    public static Curve Envelope(double seconds, double rise, double fall) =>
        Curve.Soft((0, 0), (Math.Min(rise, seconds * 0.6), 1), (seconds, 0.86), (seconds + fall, 0));

    /// <summary>A wavering of the pitch, around 1, that sets in late.</summary>
    public static Curve Vibrato(Rng r, double hz, double depth) =>
        Curve.Wave(r.Near(hz, 0.08), depth, r.Next()) * Curve.Soft((0.15, 0.15), (0.7, 1)) + 1;

    /// <summary>A hill around a frequency, 1 at its top: a resonance of a throat or a wooden body.</summary>
    public static double Formant(double hz, double middle, double width) => 1 / (1 + Math.Pow((hz - middle) / width, 2));

    /// <summary>Something struck. Each partial has its ratio to the pitch, its gain, and its seconds to −60 dB.</summary>
    public static Signal Chime(double seconds, double hz, params (double Ratio, double Gain, double Fade)[] partials)
    {
        var result = Signal.Silence(seconds);
        float[] data = result.Data;
        foreach (var (ratio, gain, fade) in partials.Where(p => p.Ratio * hz < Top))
        {
            // A sine that dies away: each sample follows from the two before it.
            double turn = 2 * Math.PI * hz * ratio / Signal.Rate, keep = Math.Exp(-Signal.SixtyDecibels / (fade * Signal.Rate));
            double ofNow = 2 * keep * Math.Cos(turn), ofBefore = keep * keep, before = 0, now = gain * Math.Sin(turn);
            for (int i = 1, end = Math.Min(data.Length, Signal.Samples(fade * 1.5)); i < end; i++)
            {
                data[i] += (float)now;
                (before, now) = (now, ofNow * now - ofBefore * before);
            }
        }
        return result;
    }

    /// <summary>One cycle of a held tone, of a fixed power, from the gain of each partial by its number.</summary>
    public static float[] Waveform(double hz, Func<int, double> gainOf)
    {
        double[] gains = [.. Enumerable.Range(1, Math.Clamp((int)(Top / hz), 1, MostPartials)).Select(gainOf)];
        double norm = 1 / Math.Sqrt(gains.Sum(g => g * g));
        var cycle = new float[Cycle + 1];
        for (int n = 1; n <= gains.Length; n++)
        {
            // Partials that all start together would make one sharp spike.
            int phase = n * n * Cycle / 37;
            for (int i = 0; i <= Cycle; i++) cycle[i] += (float)(gains[n - 1] * norm) * Sines[(i * n + phase) % Cycle];
        }
        return cycle;
    }

    /// <summary>
    /// A held tone that passes from a dull shape (0) to a bright one (1); once for each of the pitches, all together.
    /// </summary>
    public static Signal Sustained(Rng r, double seconds, float[] dull, float[] bright, Curve brightness, params Curve[] pitches)
    {
        // Samples for which the pitch stays the same, and the brightness changes evenly.
        const int stride = 64;
        var result = Signal.Silence(seconds);
        float[] data = result.Data;
        float gain = 1 / MathF.Sqrt(pitches.Length);
        foreach (var pitch in pitches)
        {
            double phase = r.Next() * Cycle;
            float mix = (float)brightness.At(0);
            for (int from = 0; from < data.Length; from += stride)
            {
                double t = (double)(from + stride) / Signal.Rate, step = pitch.At(t) * Cycle / Signal.Rate;
                float change = ((float)brightness.At(t) - mix) / stride;
                for (int i = from, end = Math.Min(data.Length, from + stride); i < end; i++, mix += change)
                {
                    int at = (int)phase;
                    float part = (float)(phase - at), a = dull[at] + (dull[at + 1] - dull[at]) * part;
                    data[i] += gain * (a + (bright[at] + (bright[at + 1] - bright[at]) * part - a) * mix);
                    phase += step;
                    if (phase >= Cycle) phase -= Cycle;
                }
            }
        }
        return result;
    }

    /// <summary>A short puff of noise around a frequency: a mallet, a breath, a pick.</summary>
    public static Signal Puff(Rng r, double hz, double rise, double fade, double q = 1) =>
        Noise.White(r, rise + fade).BandPass(hz, q) * Curve.Hit(rise, fade);
}
