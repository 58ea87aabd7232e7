namespace Tarnwel.Engine;

/// <summary>
/// A FLAC file (RFC 9639, whose "frames" are called blocks of sound here): samples of up to 24 bits, compressed without loss.
/// Long clips are kept in this format: pieces of music that must join exactly still do after unpacking, and unpacking allocates
/// no memory.
/// </summary>
sealed class FlacFile : SoundFile
{
    /// <summary>The first four bytes of a file, "fLaC".</summary>
    const uint MAGIC = 0x664c6143;

    /// <summary>The first 15 bits of every block of sound.</summary>
    const uint SYNC = 0x7ffc;

    /// <summary>Kinds of blocks that describe the sound.</summary>
    const int INFO = 0, SEEK_TABLE = 3;
    const int SEEK_POINT_BYTES = 18;

    /// <summary>
    /// Ways to store a stereo sound: the left channel, the right one or their mean, each with the "side", which is left minus
    /// right. Smaller numbers mean channels stored as they are, one more than the number.
    /// </summary>
    const int LEFT_SIDE = 8, SIDE_RIGHT = 9, MID_SIDE = 10;

    readonly FileStream file;
    readonly FlacBits bits;

    /// <summary>Number of bits in a sample.</summary>
    readonly int width;

    /// <summary>Number of frames in the longest block.</summary>
    readonly int longestBlock;

    /// <summary>Position in the file at which the blocks of sound begin.</summary>
    readonly long firstBlock;

    /// <summary>Blocks that can be jumped to: their first frame and their distance in bytes from the first block.</summary>
    readonly List<(long Frame, long Offset)> marks = [(0, 0)];

    /// <summary>Samples of the block that was read last, by channel.</summary>
    int[][]? block;

    /// <summary>Counted in frames: the block's start, its length, and the next frame to return.</summary>
    int blockStart, blockLength, at;

    internal FlacFile(string path)
    {
        bits = new(file = new(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0));
        try
        {
            if (bits.Take(32) != MAGIC) throw new InvalidDataException("no FLAC file");
            for (bool last = false; !last;)
            {
                last = bits.Take(1) == 1;
                uint kind = bits.Take(7), size = bits.Take(24);
                long next = bits.Position + size;
                if (kind == INFO) (longestBlock, Rate, Channels, width, Frames) = ReadInfo();
                if (kind == SEEK_TABLE) ReadMarks(size / SEEK_POINT_BYTES);
                bits.Position = next;
            }
            if (Rate < 1 || Frames < 1 || width > 24) throw new InvalidDataException("a kind of FLAC file that can't be read");
            firstBlock = bits.Position;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    internal static InvalidDataException Damaged() => new("a damaged block in the FLAC file");

    /// <summary>Reads a number of 32 to 64 bits.</summary>
    long Long(int size) => (long)bits.Take(size - 32) << 32 | bits.Take(32);

    (int Longest, int Rate, int Channels, int Width, int Frames) ReadInfo()
    {
        int longest = (int)(bits.Take(32) & 0xffff);
        // The sizes of the blocks in bytes are of no use here.
        Long(48);
        return (longest, (int)bits.Take(20), (int)bits.Take(3) + 1, (int)bits.Take(5) + 1, checked((int)Long(36)));
    }

    void ReadMarks(uint count)
    {
        for (int i = 0; i < count; i++)
        {
            long frame = Long(64), offset = Long(64);
            bits.Take(16);
            // Entries that a file keeps free have the frame −1.
            if (frame > 0) marks.Add((frame, offset));
        }
    }

    internal override int Read(Span<float> into)
    {
        float scale = 1f / (1 << width - 1);
        int done = 0;
        while (at < Frames && done + Channels <= into.Length)
        {
            while (at >= blockStart + blockLength) ReadBlock();
            int count = Math.Min((into.Length - done) / Channels, Math.Min(Frames, blockStart + blockLength) - at);
            for (int c = 0; c < Channels; c++)
            {
                var channel = block![c].AsSpan(at - blockStart, count);
                for (int i = 0, to = done + c; i < channel.Length; i++, to += Channels) into[to] = channel[i] * scale;
            }
            (at, done) = (at + count, done + count * Channels);
        }
        return done;
    }

    internal override void Seek(int frame)
    {
        var mark = marks[0];
        foreach (var other in marks)
            if (other.Frame <= frame) mark = other;
        bits.Position = firstBlock + mark.Offset;
        (blockStart, blockLength, at) = ((int)mark.Frame, 0, frame);
    }

    void ReadBlock()
    {
        block ??= [.. Enumerable.Range(0, Channels).Select(_ => new int[longestBlock])];
        blockStart += blockLength;
        (blockLength, int layout) = ReadHead();
        if (blockLength > longestBlock || (layout < LEFT_SIDE ? layout + 1 : 2) != Channels) throw Damaged();
        // The channel that holds the difference of the two, which takes one bit more; −1 if they are stored as they are.
        int side = layout < LEFT_SIDE ? -1 : layout == SIDE_RIGHT ? 0 : 1;
        for (int c = 0; c < Channels; c++) FlacChannel.Read(bits, block[c].AsSpan(0, blockLength), c == side ? width + 1 : width);
        bits.FinishByte();
        bits.Take(16);
        if (bits.Checksum != 0) throw Damaged();
        if (side >= 0) Unpair(block[0], block[1], layout);
    }

    /// <summary>
    /// Reads the head of a block. What is known already (rate, width of samples, the block's number) is skipped, and so is the
    /// head's own checksum, since the block's covers it.
    /// </summary>
    (int Length, int Layout) ReadHead()
    {
        bits.Align();
        if (bits.Take(16) >> 1 != SYNC) throw Damaged();
        int size = (int)bits.Take(4), rate = (int)bits.Take(4), layout = (int)bits.Take(8) >> 4;

        // The block's number: the 1 bits that its first byte begins with tell how many bytes it has.
        for (int more = BitOperations.LeadingZeroCount(~(bits.Take(8) << 24)) - 1; more > 0; more--) bits.Take(8);

        // Usual lengths have a number in the format; others follow in 8 or 16 bits.
        int length = size switch
        {
            0 => throw Damaged(),
            1 => 192,
            <= 5 => 144 << size,
            <= 7 => (int)bits.Take(8 * (size - 5)) + 1,
            _ => 1 << size,
        };

        // An unusual rate follows in 8 or 16 bits. The last 8 bits are the checksum.
        int rateWidth = rate == 12 ? 8 : rate > 12 ? 16 : 0;
        bits.Take(rateWidth + 8);
        return (length, layout);
    }

    /// <summary>Turns a pair of channels with their difference back into left and right.</summary>
    void Unpair(int[] a, int[] b, int layout)
    {
        for (int i = 0; i < blockLength; i++)
        {
            int side = layout == SIDE_RIGHT ? a[i] : b[i];
            int right = layout == SIDE_RIGHT ? b[i] : layout == MID_SIDE ? a[i] - (side >> 1) : a[i] - side;
            (a[i], b[i]) = (right + side, right);
        }
    }

    public override void Dispose() => file.Dispose();
}
