using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>Writes 16-bit FLAC files (RFC 9639): much smaller, and every sample as it was.</summary>
static class Flac
{
    /// <summary>Samples in a block.</summary>
    const int Block = 4096;

    /// <summary>Bits in a sample.</summary>
    const int Width = 16;

    /// <summary>Blocks between two places that a reader can jump to.</summary>
    const int SeekEvery = 8;

    // Fixed by the format.
    const int InfoBytes = 34, SeekPointBytes = 18;

    /// <summary>Tables for the checksums that end a block's head and the whole block.</summary>
    static readonly int[] HeadSums = SumTable(0x07, 8), BlockSums = SumTable(0x8005, 16);

    public static void Write(string path, Stereo sound)
    {
        var samples = new short[sound.Left.Length * 2];
        for (int i = 0; i < samples.Length; i++) samples[i] = Whole((i % 2 == 0 ? sound.Left : sound.Right).Data[i / 2]);
        Write(path, samples, channels: 2);
    }

    /// <param name="samples">The channels take turns, sample by sample.</param>
    /// <param name="channels">1 or 2.</param>
    public static void Write(string path, ReadOnlySpan<short> samples, int channels)
    {
        // Here a frame is one sample of each channel. What the format calls a frame is a block here.
        int frames = samples.Length / channels, blocks = (frames + Block - 1) / Block;
        int points = (blocks + SeekEvery - 1) / SeekEvery;
        // The format's mark, and the heads of the two parts that follow it, have 4 bytes each.
        int headBytes = 12 + InfoBytes + points * SeekPointBytes;
        BitWriter head = new(headBytes), block = new(Block * 16);
        PutInfo(head, frames, channels, points);
        using (var file = File.Create(path + ".tmp", 1 << 16))
        {
            file.Position = headBytes;
            int[] first = new int[Block], second = new int[Block];
            for (int number = 0; number < blocks; number++)
            {
                int start = number * Block, length = Math.Min(Block, frames - start);
                if (number % SeekEvery == 0) PutSeekPoint(head, start, file.Position - headBytes, length);
                var part = samples.Slice(start * channels, length * channels);
                for (int i = 0; i < length; i++)
                    if (channels == 1) first[i] = part[i];
                    else (first[i], second[i]) = (part[i * 2] + part[i * 2 + 1] >> 1, part[i * 2] - part[i * 2 + 1]);
                PutBlock(block, number, first.AsSpan(0, length), second.AsSpan(0, channels == 1 ? 0 : length));
                file.Write(block.Bytes);
            }
            file.Position = 0;
            file.Write(head.Bytes);
        }
        File.Move(path + ".tmp", path, overwrite: true);
    }

    static short Whole(float sample) =>
        (short)Math.Clamp((int)MathF.Round(sample * short.MaxValue), -short.MaxValue, short.MaxValue);

    /// <summary>The sizes of the blocks in bytes and the fingerprint of the samples may be left open, as zeros.</summary>
    static void PutInfo(BitWriter bits, int frames, int channels, int points)
    {
        const int lastAndSeekTable = 0x83;
        foreach (byte letter in "fLaC"u8) bits.Put(letter, 8);
        bits.Put(InfoBytes, 32);
        bits.Put(Block << 16 | Block, 32);
        bits.Zeros(48);
        bits.Put(Signal.Rate << 8 | channels - 1 << 5 | Width - 1, 28);
        bits.Put(frames, 36);
        bits.Zeros(128);
        bits.Put(lastAndSeekTable, 8);
        bits.Put(points * SeekPointBytes, 24);
    }

    static void PutSeekPoint(BitWriter bits, int frame, long offset, int length)
    {
        // Frame and offset have 64 bits each; their upper halves are 0.
        foreach (long number in (long[])[0, frame, 0, offset]) bits.Put(number, 32);
        bits.Put(length, 16);
    }

    /// <param name="samples">of the one channel, or the mean of both</param>
    /// <param name="side">the difference of both; empty when there is only one</param>
    static void PutBlock(BitWriter bits, int number, ReadOnlySpan<int> samples, ReadOnlySpan<int> side)
    {
        // The sync code; the length follows; the file's rate; one channel, or mean and difference; 16 bits.
        const long opening = 0xfff8_7_0_0_8, meanAndSide = 0xa_0;
        bits.Clear();
        bits.Put(side.IsEmpty ? opening : opening | meanAndSide, 32);
        // A block's number is spelt like a letter in UTF-8.
        foreach (byte part in System.Text.Encoding.UTF8.GetBytes(char.ConvertFromUtf32(number))) bits.Put(part, 8);
        bits.Put(samples.Length - 1, 16);
        bits.Put(Sum(bits.Bytes, HeadSums, 8), 8);
        Prediction.Put(bits, samples, Width);
        if (!side.IsEmpty) Prediction.Put(bits, side, Width + 1);
        bits.FinishByte();
        bits.Put(Sum(bits.Bytes, BlockSums, 16), 16);
    }

    /// <summary>Returns the checksum (CRC) of some bytes.</summary>
    /// <param name="width">Its number of bits, 8 or 16.</param>
    static int Sum(ReadOnlySpan<byte> bytes, int[] table, int width)
    {
        int sum = 0;
        foreach (byte next in bytes) sum = (sum << 8 ^ table[sum >> width - 8 ^ next]) & (1 << width) - 1;
        return sum;
    }

    static int[] SumTable(int polynomial, int width) =>
    [
        .. Enumerable.Range(0, 256).Select(value => Enumerable.Range(0, 8)
            .Aggregate(value << width - 8, (sum, _) => sum << 1 ^ (sum >> width - 1 & 1) * polynomial)),
    ];
}
