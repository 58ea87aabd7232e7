namespace Tarnwel.Engine;

/// <summary>Reads a FLAC file bit by bit, the highest first, and keeps the checksum of the present block.</summary>
sealed class FlacBits(Stream file)
{
    // The checksum at the end of each block is a CRC-16; SUMS holds that of each single byte.
    const int POLYNOMIAL = 0x8005;

    static readonly ushort[] SUMS = [.. Enumerable.Range(0, 256).Select(SumOf)];

    /// <summary>The part of the file that was read last, the next byte's place in it, and its end.</summary>
    readonly byte[] read = new byte[4096];
    int at, end;

    /// <summary>The bits that were fetched but not taken yet, and how many they are.</summary>
    ulong bits;
    int count;

    /// <summary>
    /// The place in the file of the next byte to fetch. Setting it keeps bits that were fetched but not taken; Align drops them.
    /// </summary>
    internal long Position
    {
        get => file.Position - end + at;
        set => (file.Position, at, end) = (value, 0, 0);
    }

    /// <summary>Checksum of all bytes since <see cref="Align"/>; 0 after a sound block, which ends in its own checksum.</summary>
    internal ushort Checksum { get; private set; }

    /// <summary>Begins a block: drops the bits left over and starts the checksum again.</summary>
    internal void Align() => (bits, count, Checksum) = (0, 0, 0);

    /// <summary>Skips the rest of a byte that was begun.</summary>
    internal void FinishByte() => Take(count);

    /// <summary>Reads a number of up to 32 bits.</summary>
    internal uint Take(int width)
    {
        while (count < width) Fetch();
        count -= width;
        uint value = (uint)(bits >> count);
        bits &= (1UL << count) - 1;
        return value;
    }

    /// <summary>Reads a number in two's complement of up to 32 bits; 0 for a width of 0.</summary>
    internal int Signed(int width) => width == 0 ? 0 : (int)(Take(width) << (32 - width)) >> (32 - width);

    /// <summary>Reads on until a bit is 1, and returns how many before it were 0.</summary>
    internal int Zeros()
    {
        int zeros = 0;
        while (bits == 0)
        {
            (zeros, count) = (zeros + count, 0);
            Fetch();
        }
        int top = BitOperations.Log2(bits);
        zeros += count - 1 - top;
        (bits, count) = (bits ^ 1UL << top, top);
        return zeros;
    }

    void Fetch()
    {
        if (at == end) FetchMore();
        byte next = read[at++];
        bits = bits << 8 | next;
        count += 8;
        Checksum = (ushort)(Checksum << 8 ^ SUMS[Checksum >> 8 ^ next]);
    }

    void FetchMore()
    {
        (at, end) = (0, file.Read(read));
        if (end == 0) throw new EndOfStreamException("the FLAC file is cut short");
    }

    static ushort SumOf(int value)
    {
        int sum = value << 8;
        for (int i = 0; i < 8; i++) sum = sum << 1 ^ ((sum & 0x8000) != 0 ? POLYNOMIAL : 0);
        return (ushort)sum;
    }
}
