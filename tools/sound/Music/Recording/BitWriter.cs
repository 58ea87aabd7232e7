namespace Tarnwel.Sound.Music;

/// <summary>Collects bits, the highest first.</summary>
sealed class BitWriter(int mostBytes)
{
    readonly byte[] bytes = new byte[mostBytes];
    ulong waiting;
    int count, length;

    /// <summary>The whole bytes so far.</summary>
    public ReadOnlySpan<byte> Bytes => bytes.AsSpan(0, length);

    /// <summary>The low bits of a number, up to 56.</summary>
    public void Put(long value, int width)
    {
        waiting = waiting << width | (ulong)value & (1UL << width) - 1;
        for (count += width; count >= 8; count -= 8) bytes[length++] = (byte)(waiting >> count - 8);
    }

    public void Zeros(int width)
    {
        for (; width > 0; width -= 32) Put(0, Math.Min(width, 32));
    }

    public void FinishByte() => Put(0, -count & 7);

    public void Clear() => (count, length) = (0, 0);
}
