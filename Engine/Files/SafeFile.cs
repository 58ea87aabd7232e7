using System.Security.Cryptography;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>
/// Writes whole files so that at every moment, even when the power fails, the old one or the new one is there.
/// Throws when that can't be done; the old one then stays.
/// </summary>
public static class SafeFile
{
    /// <summary>Milliseconds to wait for another thread or program that writes the same file. Then it is written all the same.</summary>
    const int PATIENCE_MS = 5000;

    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static void Write(string path, string text) => Write(path, utf8.GetBytes(text));

    /// <summary>Writes a file, and creates its folder if need be.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var turn = TakeTurn(path);
        try
        {
            WriteAlone(path, bytes);
        }
        finally
        {
            turn?.ReleaseMutex();
            turn?.Dispose();
        }
    }

    /// <summary>
    /// Keeps all other threads and programs from writing this file: a second copy of the game would overwrite the first one's
    /// unfinished .tmp file. Returns null if that can't be done.
    /// </summary>
    static Mutex? TakeTurn(string path)
    {
        Mutex? turn = null;
        try
        {
            turn = new(initiallyOwned: false, "SafeFile" + Convert.ToHexString(SHA256.HashData(utf8.GetBytes(path))));
            if (turn.WaitOne(PATIENCE_MS)) return turn;
        }
        catch (AbandonedMutexException)
        {
            // The other program was killed, and left the turn to this one.
            return turn;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or WaitHandleCannotBeOpenedException)
        {
            // The system keeps such turns in a folder of its own, which may be full or closed.
        }
        turn?.Dispose();
        return null;
    }

    static void WriteAlone(string path, ReadOnlySpan<byte> bytes)
    {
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
