using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;

namespace Tarnwel.Engine;

/// <summary>
/// Reads the commonest kind of PNG row by row, in four bytes per pixel, several times as fast as a decoder for all
/// kinds: hundreds of sheets are read while the player waits.
/// </summary>
internal sealed class PlainPng : IDisposable
{
    /// <summary>Bytes of the file's head, of a part of the file without its data, and of a pixel.</summary>
    const int HEADER = 33, CHUNK = 12, PIXEL = 4;

    static ReadOnlySpan<byte> SIGNATURE => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <summary>Eight bits, red green blue and alpha, not interlaced.</summary>
    static ReadOnlySpan<byte> FORMAT => [8, 6, 0, 0, 0];

    /// <summary>Maximum unpacked bytes that one packed byte can stand for.</summary>
    const int DENSEST = 1032;

    readonly ZLibStream packed;

    /// <summary>The byte before each row, which tells how it is kept.</summary>
    readonly byte[] kind = new byte[1];
    byte[] row, above;

    PlainPng(Stream packed, int width, int height)
    {
        this.packed = new(packed, CompressionMode.Decompress);
        (Width, Height, row, above) = (width, height, new byte[width * PIXEL], new byte[width * PIXEL]);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>The pixels of the row that was read last.</summary>
    public ReadOnlySpan<byte> Row => row;

    /// <summary>Opens a file; null if it is of another kind, visibly damaged, or too large for an array.</summary>
    public static PlainPng? Open(byte[] file)
    {
        if (file.Length < HEADER || !file.AsSpan(0, 8).SequenceEqual(SIGNATURE)) return null;
        if (!file.AsSpan(24, 5).SequenceEqual(FORMAT)) return null;
        int width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16));
        int height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20));
        long most = Math.Min((long)file.Length * DENSEST, Array.MaxLength);
        if (width < 1 || height < 1 || (long)width * height * PIXEL > most) return null;
        return Packed(file) is { } packed ? new(packed, width, height) : null;
    }

    /// <summary>Goes on to the next row, from the top down; false when the file is damaged there.</summary>
    public bool Next()
    {
        (row, above) = (above, row);
        try
        {
            packed.ReadExactly(kind);
            packed.ReadExactly(row);
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            return false;
        }
        return Restore(row, above, kind[0]);
    }

    public void Dispose() => packed.Dispose();

    /// <summary>Joins the parts of the file that hold pixels; null if it is damaged.</summary>
    static MemoryStream? Packed(byte[] file)
    {
        var packed = new MemoryStream(file.Length);
        for (int at = 8; at + CHUNK <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (length < 0 || length > file.Length - at - CHUNK) return null;
            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8)) packed.Write(file.AsSpan(at + 8, length));
            at += length + CHUNK;
        }
        packed.Position = 0;
        return packed;
    }

    /// <summary>
    /// Restores a row from how it is kept: as differences to the pixel on the left, the one above, their mean, or the likeliest
    /// of the three around.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool Restore(Span<byte> row, ReadOnlySpan<byte> above, byte kind)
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
                for (int i = 0; i < row.Length; i++)
                    row[i] += i < PIXEL ? above[i] : Likeliest(row[i - PIXEL], above[i], above[i - PIXEL]);
                break;
            default: return false;
        }
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static byte Likeliest(int left, int above, int corner)
    {
        int toLeft = Math.Abs(above - corner), toAbove = Math.Abs(left - corner), toCorner = Math.Abs(left + above - 2 * corner);
        return (byte)(toLeft <= toAbove && toLeft <= toCorner ? left : toAbove <= toCorner ? above : corner);
    }
}
