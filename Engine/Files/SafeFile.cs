using System.Text;

namespace Tarnwel.Engine;

/// <summary>
/// Writes whole files so that at every moment, even when the power fails, the old one or the new one is there.
/// Throws when that can't be done; the old one then stays.
/// </summary>
public static class SafeFile
{
    static readonly UTF8Encoding utf8 = new(false);

    public static void Write(string path, string text) => Write(path, utf8.GetBytes(text));

    /// <summary>Writes a file, and creates its folder if need be.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string fresh = path + ".tmp";
        try
        {
            using var file = File.Create(fresh);
            file.Write(bytes);
            // Otherwise the new name could reach the disk before the bytes do.
            file.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            // Half a file would only fill a full disk even more.
            File.Delete(fresh);
            throw;
        }
        File.Move(fresh, path, overwrite: true);
    }
}
