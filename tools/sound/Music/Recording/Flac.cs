using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>Writes 16-bit stereo FLAC files (RFC 9639): a quarter of the size, and every sample as it was.</summary>
static class Flac
{
    const int Block = 4096, Width = 16;

    /// <summary>Blocks between two places that a reader can jump to.</summary>
    const int SeekEvery = 8;
    const int InfoBytes = 34, SeekPointBytes = 18;

    static readonly int[] HeadSums = SumTable(0x07, 8), BlockSums = SumTable(0x8005, 16);

    public static void Write(string path, Stereo sound)
    {
        int frames = sound.Left.Length, blocks = (frames + Block - 1) / Block, points = (blocks + SeekEvery - 1) / SeekEvery;
        int headBytes = 12 + InfoBytes + points * SeekPointBytes;
        BitWriter head = new(headBytes), block = new(Block * 16);
        PutInfo(head, frames, points);
        using (var file = File.Create(path + ".tmp", 1 << 16))
        {
            file.Position = headBytes;
            int[] mid = new int[Block], side = new int[Block];
            for (int number = 0; number < blocks; number++)
            {
                int first = number * Block, length = Math.Min(Block, frames - first);
                if (number % SeekEvery == 0) PutSeekPoint(head, first, file.Position - headBytes, length);
                for (int i = 0; i < length; i++)
                {
                    int left = Whole(sound.Left.Data[first + i]), right = Whole(sound.Right.Data[first + i]);
                    (mid[i], side[i]) = (left + right >> 1, left - right);
                }
                PutBlock(block, number, mid.AsSpan(0, length), side.AsSpan(0, length));
                file.Write(block.Bytes);
            }
            file.Position = 0;
            file.Write(head.Bytes);
        }
        File.Move(path + ".tmp", path, overwrite: true);
    }

    static int Whole(float sample) => Math.Clamp((int)MathF.Round(sample * short.MaxValue), -short.MaxValue, short.MaxValue);

    /// <summary>The sizes of the blocks in bytes and the fingerprint of the samples may be left open, as zeros.</summary>
    static void PutInfo(BitWriter bits, int frames, int points)
    {
        const int lastAndSeekTable = 0x83;
        foreach (byte letter in "fLaC"u8) bits.Put(letter, 8);
        bits.Put(InfoBytes, 32);
        bits.Put(Block << 16 | Block, 32);
        bits.Zeros(48);
        bits.Put(Signal.Rate << 8 | 1 << 5 | Width - 1, 28);
        bits.Put(frames, 36);
        bits.Zeros(128);
        bits.Put(lastAndSeekTable, 8);
        bits.Put(points * SeekPointBytes, 24);
    }

    static void PutSeekPoint(BitWriter bits, int frame, long offset, int length)
    {
        foreach (long number in (long[])[0, frame, 0, offset]) bits.Put(number, 32);
        bits.Put(length, 16);
    }

    static void PutBlock(BitWriter bits, int number, ReadOnlySpan<int> mid, ReadOnlySpan<int> side)
    {
        // The sync code; the length follows; the file's rate; mid and side; 16 bits.
        const long opening = 0xfff8_7_0_a_8;
        bits.Clear();
        bits.Put(opening, 32);
        // A block's number is spelt like a letter in UTF-8.
        foreach (byte part in System.Text.Encoding.UTF8.GetBytes(char.ConvertFromUtf32(number))) bits.Put(part, 8);
        bits.Put(mid.Length - 1, 16);
        bits.Put(Sum(bits.Bytes, HeadSums, 8), 8);
        Prediction.Put(bits, mid, Width);
        Prediction.Put(bits, side, Width + 1);
        bits.FinishByte();
        bits.Put(Sum(bits.Bytes, BlockSums, 16), 16);
    }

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
