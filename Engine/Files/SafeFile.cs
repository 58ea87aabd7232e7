using System.Text;

namespace Tarnwel.Engine;

/// <summary>
/// Writes whole files so that at every moment, even when the power fails, the old one or the new one is there.
/// Throws when that can't be done; the old one then stays.
/// </summary>
public static class SafeFile
{
    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static void Write(string path, string text) => Write(path, utf8.GetBytes(text));

    /// <summary>Writes a file, and creates its folder if need be.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // A second copy of the game would overwrite the first one's unfinished file.
        using (WriteTurn.Take(path)) WriteAlone(path, bytes);
    }

    static void WriteAlone(string path, ReadOnlySpan<byte> bytes)
    {
        string fresh = path + ".tmp";
        try
        {
            using var file = Create(fresh);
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

    /// <summary>
    /// Creates an unfinished file. One that a killed run has left may belong to another user: it can't be written, but the folder's
    /// owner can delete it.
    /// </summary>
    static FileStream Create(string fresh)
    {
        try
        {
            return File.Create(fresh);
        }
        catch (UnauthorizedAccessException)
        {
            File.Delete(fresh);
            return File.Create(fresh);
        }
    }
}
