using System.Buffers.Binary;
using System.IO.Compression;

namespace Tarnwel.Engine;

// The layout, and how tools/art writes it.
internal sealed partial class PixelPack
{
    /// <summary>
    /// The first 8 bytes of a pack, "PIXPACK3". They change with its layout and that of <see cref="PackedPixels"/>.
    /// </summary>
    public const long MARK = 0x33_4B_43_41_50_58_49_50;

    /// <summary>Bytes at the end of a PNG file: the checksum of its pixels, and an empty closing part.</summary>
    const int CHECKSUM_BYTES = 4, END_BYTES = 12;

    static uint ChecksumOf(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);

    /// <summary>Writes a pack of PNG files, leaving out those that the game doesn't keep packed.</summary>
    public static void Write(string path, IEnumerable<(string Name, byte[] Png)> pictures)
    {
        var all = pictures.AsParallel().AsOrdered().Select(p => (p.Name, p.Png, Pixels: PackedPixels.Read(p.Png)))
            .Where(p => p.Pixels != null)
            .Select(p => (p.Name, p.Png, Packed: Pack(p.Pixels!.Bytes), Unpacked: p.Pixels.Bytes.Length)).ToArray();
        var table = new MemoryStream();

        // The table is written once to learn its length, and once more with the right places of the pixels that follow it.
        for (int round = 0; round < 2; round++)
        {
            int at = (int)table.Length;
            table.Position = 0;
            var to = new BinaryWriter(table);
            to.Write(MARK);
            to.Write(all.Length);
            foreach (var (name, png, packed, unpacked) in all)
            {
                to.Write(name);
                to.Write((long)png.Length);
                to.Write(ChecksumOf(png.AsSpan(png.Length - END_BYTES - CHECKSUM_BYTES)));
                to.Write(at);
                to.Write(packed.Length);
                to.Write(unpacked);
                at += packed.Length;
            }
        }

        // A game that starts meanwhile reads the old file.
        string fresh = path + ".tmp";
        using (var file = File.Create(fresh))
        {
            table.WriteTo(file);
            foreach (var picture in all) file.Write(picture.Packed);
        }
        File.Move(fresh, path, overwrite: true);
    }

    static byte[] Pack(ReadOnlySpan<byte> pixels)
    {
        var packed = new MemoryStream();
        using (var to = new ZLibStream(packed, CompressionLevel.Optimal)) to.Write(pixels);
        return packed.ToArray();
    }
}
