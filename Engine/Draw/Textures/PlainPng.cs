using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Tarnwel.Engine;

/// <summary>
/// Reads the commonest kind of PNG, four bytes a pixel in whole rows, several times as fast as a decoder for all kinds:
/// hundreds of sheets are read while the player waits.
/// </summary>
internal static class PlainPng
{
    const int HEADER = 33, CHUNK = 12, PIXEL = 4;

    static ReadOnlySpan<byte> SIGNATURE => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <summary>Eight bits, red green blue and alpha, not interlaced.</summary>
    static ReadOnlySpan<byte> FORMAT => [8, 6, 0, 0, 0];

    /// <summary>The most that packed bytes can grow by.</summary>
    const int DENSEST = 1032;

    /// <summary>The bottom row first; false for every other kind and for damaged files.</summary>
    public static bool TryDecode(byte[] file, out byte[] pixels, out int width, out int height)
    {
        (pixels, width, height) = ([], 0, 0);
        if (file.Length < HEADER || !file.AsSpan(0, 8).SequenceEqual(SIGNATURE) || !file.AsSpan(24, 5).SequenceEqual(FORMAT)) return false;
        width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16));
        height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20));
        if (width < 1 || height < 1 || (long)width * height * PIXEL > (long)file.Length * DENSEST) return false;
        try
        {
            using var rows = new ZLibStream(Packed(file), CompressionMode.Decompress);
            pixels = new byte[width * height * PIXEL];
            int length = width * PIXEL;
            Span<byte> kind = stackalloc byte[1];
            ReadOnlySpan<byte> above = new byte[length];
            for (int y = height - 1; y >= 0; y--)
            {
                var row = pixels.AsSpan(y * length, length);
                rows.ReadExactly(kind);
                rows.ReadExactly(row);
                Restore(row, above, kind[0]);
                above = row;
            }
            return true;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or ArgumentOutOfRangeException)
        {
            return false;
        }
    }

    static MemoryStream Packed(byte[] file)
    {
        var packed = new MemoryStream(file.Length);
        for (int at = 8; at + CHUNK <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8)) packed.Write(file.AsSpan(at + 8, length));
            at = checked(at + length + CHUNK);
        }
        packed.Position = 0;
        return packed;
    }

    /// <summary>Rows are kept as differences to the pixel on the left, the one above, their mean, or the likeliest of the three around.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Restore(Span<byte> row, ReadOnlySpan<byte> above, byte kind)
    {
        switch (kind)
        {
            case 0: break;
            case 1:
                for (int i = PIXEL; i < row.Length; i++) row[i] += row[i - PIXEL];
                break;
            case 2:
                for (int i = 0; i < row.Length; i++) row[i] += above[i];
                break;
            case 3:
                for (int i = 0; i < row.Length; i++) row[i] += (byte)((above[i] + (i < PIXEL ? 0 : row[i - PIXEL])) / 2);
                break;
            case 4:
                for (int i = 0; i < row.Length; i++) row[i] += i < PIXEL ? above[i] : Likeliest(row[i - PIXEL], above[i], above[i - PIXEL]);
                break;
            default: throw new InvalidDataException();
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static byte Likeliest(int left, int above, int corner)
    {
        int toLeft = Math.Abs(above - corner), toAbove = Math.Abs(left - corner), toCorner = Math.Abs(left + above - 2 * corner);
        return (byte)(toLeft <= toAbove && toLeft <= toCorner ? left : toAbove <= toCorner ? above : corner);
    }
}
