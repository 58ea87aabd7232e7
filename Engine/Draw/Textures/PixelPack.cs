using System.IO.MemoryMappedFiles;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>
/// Pictures in one file, just as the game keeps them in memory, where the system puts the file itself: nothing is read or copied
/// before it is needed. The picture files still count: one that has changed since is read itself.
/// </summary>
internal sealed unsafe partial class PixelPack
{
    readonly record struct Entry(long Length, uint Checksum, long At);

    readonly Dictionary<string, Entry> entries = [];
    readonly MemoryMappedViewAccessor view;
    readonly byte* start;

    PixelPack(string path)
    {
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        using var from = new BinaryReader(new UnmanagedMemoryStream(start, view.Capacity), Encoding.UTF8);
        if (from.ReadInt64() != MARK) throw new InvalidDataException("it is of another layout");
        for (int left = from.ReadInt32(); left > 0; left--)
            entries[from.ReadString()] = new(from.ReadInt64(), from.ReadUInt32(), from.ReadInt64());
    }

    /// <summary>Null when it can't be used; the picture files do as well.</summary>
    public static PixelPack? Open(string path)
    {
        try
        {
            var pack = new PixelPack(path);
            Task.Run(() => Fetch(path));
            return pack;
        }
        catch (Exception e)
            when (e is IOException or InvalidDataException or FormatException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} isn't used: {e.Message}");
            return null;
        }
    }

    /// <summary>Has the system read the file from the disk in one go: then no picture is waited for in the middle of play.</summary>
    static void Fetch(string path)
    {
        try
        {
            using var file = File.OpenHandle(path, options: FileOptions.SequentialScan);
            byte[] part = new byte[1 << 18];
            for (long at = 0; RandomAccess.Read(file, part, at) is > 0 and var read; at += read) { }
        }
        catch (IOException)
        {
            // Then each picture is read when it is needed.
        }
    }

    /// <summary>The pixels of a picture file; null when the pack hasn't got them as they are in the file now.</summary>
    public PackedPixels? Find(string name, string picture)
    {
        if (!entries.TryGetValue(name, out var entry)) return null;
        using var now = File.OpenHandle(picture);
        if (RandomAccess.GetLength(now) != entry.Length) return null;
        Span<byte> checksum = stackalloc byte[CHECKSUM];
        int read = RandomAccess.Read(now, checksum, entry.Length - END - CHECKSUM);
        if (read != CHECKSUM || ChecksumOf(checksum) != entry.Checksum || entry.At < 0 || entry.At >= view.Capacity) return null;
        return PackedPixels.At(start + entry.At, view.Capacity - entry.At, view);
    }
}
