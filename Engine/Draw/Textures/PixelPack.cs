using Microsoft.Win32.SafeHandles;

namespace Tarnwel.Engine;

/// <summary>
/// Pictures in one file, just as the game keeps them in memory. Copying them takes a hundredth of the work of reading the
/// picture files, which still count: one that has changed since is read itself.
/// </summary>
internal sealed partial class PixelPack
{
    readonly record struct Entry(long Length, uint Checksum, long At);

    readonly Dictionary<string, Entry> entries = [];
    readonly SafeFileHandle file;

    PixelPack(string path)
    {
        file = File.OpenHandle(path);
        using var from = new BinaryReader(File.OpenRead(path));
        if (from.ReadInt64() != MARK) throw new InvalidDataException("it is of another layout");
        for (int left = from.ReadInt32(); left > 0; left--)
            entries[from.ReadString()] = new(from.ReadInt64(), from.ReadUInt32(), from.ReadInt64());
    }

    /// <summary>Null when it can't be used; the picture files do as well.</summary>
    public static PixelPack? Open(string path)
    {
        try
        {
            return new(path);
        }
        catch (Exception e) when (e is IOException or FormatException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} isn't used: {e.Message}");
            return null;
        }
    }

    /// <summary>The pixels of a picture file; null when the pack hasn't got them as they are in the file now.</summary>
    public PackedPixels? Find(string name, string picture)
    {
        if (!entries.TryGetValue(name, out var entry)) return null;
        using var now = File.OpenHandle(picture);
        if (RandomAccess.GetLength(now) != entry.Length) return null;
        Span<byte> checksum = stackalloc byte[CHECKSUM];
        if (RandomAccess.Read(now, checksum, entry.Length - END - CHECKSUM) != CHECKSUM || ChecksumOf(checksum) != entry.Checksum) return null;
        return PackedPixels.Read(file, entry.At);
    }
}
