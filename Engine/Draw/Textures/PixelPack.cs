using System.IO.Compression;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>
/// The <see cref="PackedPixels"/> of the game's pictures, compressed in one small file, so that a start needn't make them from
/// the picture files. A picture file that has changed since is read itself.
/// </summary>
internal sealed partial class PixelPack
{
    /// <param name="Length">bytes of the picture file</param>
    /// <param name="Checksum">checksum of its pixels, as it stands near the end of the picture file</param>
    /// <param name="At">where its pixels begin in <see cref="bytes"/></param>
    /// <param name="Packed">bytes that they take there</param>
    /// <param name="Unpacked">bytes that they take as <see cref="PackedPixels"/></param>
    readonly record struct Entry(long Length, uint Checksum, int At, int Packed, int Unpacked);

    readonly Dictionary<string, Entry> entries = [];
    readonly byte[] bytes;

    PixelPack(string path)
    {
        bytes = File.ReadAllBytes(path);
        using var from = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
        if (from.ReadInt64() != MARK) throw new InvalidDataException("it is of another layout");
        for (int left = from.ReadInt32(); left > 0; left--)
        {
            string name = from.ReadString();
            entries[name] = new(
                Length: from.ReadInt64(), Checksum: from.ReadUInt32(),
                At: from.ReadInt32(), Packed: from.ReadInt32(), Unpacked: from.ReadInt32());
        }
    }

    /// <summary>Opens a pack; null if it can't be used, and the game reads the picture files instead.</summary>
    public static PixelPack? Open(string path)
    {
        try
        {
            return new(path);
        }
        catch (Exception e)
            when (e is IOException or InvalidDataException or FormatException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} isn't used: {e.Message}");
            return null;
        }
    }

    /// <summary>The pixels of a picture file; null if the pack hasn't got them whole, or the file has changed since.</summary>
    /// <param name="name">the picture's name in the pack</param>
    /// <param name="picture">path of the picture file</param>
    public PackedPixels? Find(string name, string picture)
    {
        if (!entries.TryGetValue(name, out var entry)) return null;
        using var now = File.OpenHandle(picture);
        if (RandomAccess.GetLength(now) != entry.Length) return null;
        Span<byte> checksum = stackalloc byte[CHECKSUM_BYTES];
        int read = RandomAccess.Read(now, checksum, entry.Length - END_BYTES - CHECKSUM_BYTES);
        return read == CHECKSUM_BYTES && ChecksumOf(checksum) == entry.Checksum ? Unpack(entry) : null;
    }

    PackedPixels? Unpack(Entry entry)
    {
        if (entry.At < 0 || entry.Packed < 0 || entry.Unpacked < 0 || entry.At > bytes.Length - entry.Packed) return null;
        try
        {
            byte[] pixels = PackedPixels.Allocate(entry.Unpacked);
            using var from = new ZLibStream(new MemoryStream(bytes, entry.At, entry.Packed), CompressionMode.Decompress);
            from.ReadExactly(pixels);
            return PackedPixels.From(pixels);
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
        {
            return null;
        }
    }
}
