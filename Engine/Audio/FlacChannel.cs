namespace Tarnwel.Engine;

/// <summary>
/// One channel of a FLAC block: each sample is predicted from those before it, and only the errors of the predictions are stored.
/// </summary>
static class FlacChannel
{
    /// <summary>
    /// Numbers that tell how a channel is stored: one value throughout, plain samples, or predictions with standard weights
    /// (FIXED) or with weights from the file (FITTED). FIXED stands for no weights and FITTED for one; each further one adds 1.
    /// </summary>
    const int CONSTANT = 0, PLAIN = 1, FIXED = 8, FITTED = 32;

    const int MOST_WEIGHTS = 32;

    /// <summary>
    /// The standard weights of the samples before the predicted one, the nearest first. The index is their count.
    /// </summary>
    static readonly int[][] FIXED_WEIGHTS = [[], [1], [2, -1], [3, -3, 1], [4, -6, 4, -1]];

    /// <param name="width">bits in a sample</param>
    internal static void Read(FlacBits bits, Span<int> samples, int width)
    {
        // Low bits that are 0 in all samples aren't stored.
        int kind = (int)bits.Take(7), unused = bits.Take(1) == 1 ? bits.Zeros() + 1 : 0;
        width -= unused;
        if (width < 1) throw FlacFile.Damaged();
        if (kind == CONSTANT) samples.Fill(bits.Signed(width));
        else if (kind == PLAIN) ReadPlain(bits, samples, width);
        else if (kind is >= FIXED and <= FIXED + 4) ReadFixed(bits, samples, width, FIXED_WEIGHTS[kind - FIXED]);
        else if (kind is >= FITTED and < FITTED + MOST_WEIGHTS) ReadFitted(bits, samples, width, kind - FITTED + 1);
        else throw FlacFile.Damaged();
        if (unused == 0) return;
        foreach (ref int sample in samples) sample <<= unused;
    }

    static void ReadPlain(FlacBits bits, Span<int> numbers, int width)
    {
        foreach (ref int number in numbers) number = bits.Signed(width);
    }

    static void ReadFixed(FlacBits bits, Span<int> samples, int width, int[] weights)
    {
        ReadPlain(bits, samples[..weights.Length], width);
        Predict(bits, samples, weights, shift: 0);
    }

    static void ReadFitted(FlacBits bits, Span<int> samples, int width, int weightCount)
    {
        ReadPlain(bits, samples[..weightCount], width);
        int weightWidth = (int)bits.Take(4) + 1, shift = bits.Signed(5);
        Span<int> weights = stackalloc int[weightCount];
        ReadPlain(bits, weights, weightWidth);
        Predict(bits, samples, weights, shift);
    }

    /// <summary>Works out all samples after the first ones: each is its prediction plus the error read from the file.</summary>
    /// <param name="shift">bits by which the file has scaled the weights up, to store them as whole numbers</param>
    static void Predict(FlacBits bits, Span<int> samples, ReadOnlySpan<int> weights, int shift)
    {
        ReadErrors(bits, samples, weights.Length);
        for (int i = weights.Length; i < samples.Length; i++)
        {
            long sum = 0;
            for (int k = 0; k < weights.Length; k++) sum += (long)weights[k] * samples[i - 1 - k];
            samples[i] += (int)(sum >> shift);
        }
    }

    /// <summary>
    /// Reads the errors of the predictions. They lie in stretches of equal length, the first without the samples that aren't
    /// predicted. A stretch begins with a number: so many low bits of each error are written as they are. The bits above them
    /// come first, as a number n: n times 0, and a 1. If the stretch's number has all bits set, the errors are plain numbers.
    /// </summary>
    static void ReadErrors(FlacBits bits, Span<int> samples, int first)
    {
        int lowWidth = 4 + (int)bits.Take(2), stretch = samples.Length >> (int)bits.Take(4);
        if (stretch == 0) throw FlacFile.Damaged();
        for (int end = stretch; end <= samples.Length; first = end, end += stretch)
        {
            int low = (int)bits.Take(lowWidth);
            if (low == (1 << lowWidth) - 1) ReadPlain(bits, samples[first..end], (int)bits.Take(5));
            else
                foreach (ref int error in samples[first..end])
                {
                    // The lowest bit is for the sign: 0, 1, 2, 3, 4 stand for 0, −1, 1, −2, 2.
                    uint folded = (uint)bits.Zeros() << low | bits.Take(low);
                    error = (int)(folded >> 1) ^ -(int)(folded & 1);
                }
        }
    }
}
