namespace Tarnwel.Sound.Music;

/// <summary>Collects bits, the highest first.</summary>
sealed class BitWriter(int mostBytes)
{
    readonly byte[] bytes = new byte[mostBytes];

    /// <summary>The last bits, of which "count" don't fill a byte yet.</summary>
    ulong waiting;
    int count;

    /// <summary>Whole bytes so far.</summary>
    int length;

    public ReadOnlySpan<byte> Bytes => bytes.AsSpan(0, length);

    /// <summary>Adds the lowest bits of a number, as many as "width" says: at most 56.</summary>
    public void Put(long value, int width)
    {
        waiting = waiting << width | (ulong)value & (1UL << width) - 1;
        for (count += width; count >= 8; count -= 8) bytes[length++] = (byte)(waiting >> count - 8);
    }

    /// <summary>Adds "width" zeros, which may be more than Put can take.</summary>
    public void Zeros(int width)
    {
        for (; width > 0; width -= 32) Put(0, Math.Min(width, 32));
    }

    /// <summary>Adds zeros until the last byte is full.</summary>
    public void FinishByte() => Put(0, -count & 7);

    public void Clear() => (count, length) = (0, 0);
}
