using System.Numerics;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Packs one channel of a FLAC block by linear prediction: weights that foretell each sample from those before it, and the errors.
/// </summary>
static class Prediction
{
    /// <summary>Earlier samples from which one is foretold, each with its weight.</summary>
    const int Order = 16;

    /// <summary>Bits of a weight, and how many of them stand behind the point.</summary>
    const int WeightWidth = 15, Shift = 11;

    /// <summary>The errors are cut into 2 to this power of equal stretches, each with a Rice code that suits its size.</summary>
    const int Halvings = 4;

    /// <summary>The most low bits that a Rice code can have: 15 would announce errors that aren't packed.</summary>
    const int MostLowBits = 14;

    /// <summary>The format's numbers for a channel that isn't packed, and for one with weights.</summary>
    const int Plain = 1, Fitted = 32;

    /// <param name="width">Bits in a sample.</param>
    public static void Put(BitWriter bits, ReadOnlySpan<int> samples, int width)
    {
        // Only a file's last block can be too short, or not divide into equal stretches.
        bool fits = samples.Length % (1 << Halvings) == 0 && samples.Length >> Halvings > Order;
        bits.Put((fits ? Fitted + Order - 1 : Plain) << 1, 8);
        foreach (int sample in fits ? samples[..Order] : samples) bits.Put(sample, width);
        if (!fits) return;

        int[] weights = Weights(samples);
        bits.Put(WeightWidth - 1, 4);
        bits.Put(Shift, 5);
        foreach (int weight in weights) bits.Put(weight, WeightWidth);
        bits.Put(Halvings, 6);
        Span<int> errors = stackalloc int[samples.Length];
        FindErrors(samples, weights, errors);
        for (int stretch = samples.Length >> Halvings, from = Order, to = stretch; to <= samples.Length; from = to, to += stretch)
            PutErrors(bits, errors[from..to]);
    }

    /// <summary>Works out the weights from the block's autocorrelation (Likeness), by the Levinson–Durbin recursion.</summary>
    static int[] Weights(ReadOnlySpan<int> samples)
    {
        double[] alike = Likeness(samples), weights = new double[Order];
        double error = alike[0] + 1;
        for (int n = 0; n < Order; n++)
        {
            double rest = alike[n + 1];
            for (int k = 0; k < n; k++) rest -= weights[k] * alike[n - k];
            double added = weights[n] = rest / error;
            for (int k = 0, other = n - 1; k <= other; k++, other--)
                (weights[k], weights[other]) = (weights[k] - added * weights[other], weights[other] - added * weights[k]);
            error *= 1 - added * added;
        }
        const int most = (1 << WeightWidth - 1) - 1;
        var whole = new int[Order];
        double carried = 0;
        for (int k = 0; k < Order; k++)
        {
            carried += weights[k] * (1 << Shift);
            carried -= whole[k] = (int)Math.Clamp(Math.Round(carried), -most, most);
        }
        return whole;
    }

    static double[] Likeness(ReadOnlySpan<int> samples)
    {
        Span<double> faded = stackalloc double[samples.Length + Order];
        double step = 2.0 / samples.Length;
        for (int i = 0; i < samples.Length; i++) faded[i] = samples[i] * (1 - (i * step - 1) * (i * step - 1));
        var alike = new double[Order + 1];
        for (int lag = 0; lag <= Order; lag++)
        {
            var sum = Vector<double>.Zero;
            for (int i = 0; i < samples.Length; i += Vector<double>.Count)
                sum += new Vector<double>(faded[i..]) * new Vector<double>(faded[(i + lag)..]);
            alike[lag] = Vector.Sum(sum);
        }
        return alike;
    }

    /// <summary>
    /// Signs are folded in: 0, −1, 1, −2 become 0, 1, 2, 3. The vectors end with the samples, since the number of these and Order
    /// are multiples of 16.
    /// </summary>
    static void FindErrors(ReadOnlySpan<int> samples, int[] weights, Span<int> errors)
    {
        for (int i = Order; i < samples.Length; i += Vector<int>.Count)
        {
            var sum = Vector<int>.Zero;
            for (int k = 0; k < Order; k++) sum += new Vector<int>(samples[(i - 1 - k)..]) * weights[k];
            var error = new Vector<int>(samples[i..]) - (sum >> Shift);
            (error << 1 ^ error >> 31).CopyTo(errors[i..]);
        }
    }

    /// <summary>Writes a stretch in its Rice code: for each error as many zeros as its high part says, a 1, and its low bits.</summary>
    static void PutErrors(BitWriter bits, ReadOnlySpan<int> errors)
    {
        long sum = 0;
        foreach (int error in errors) sum += error;
        int low = Math.Min(MostLowBits, BitOperations.Log2((ulong)(sum / errors.Length)));
        bits.Put(low, 4);
        foreach (int error in errors)
        {
            int zeros = error >> low;
            if (zeros > 32) bits.Zeros(zeros - 32);
            bits.Put(1 << low | error & (1 << low) - 1, Math.Min(zeros, 32) + 1 + low);
        }
    }
}
