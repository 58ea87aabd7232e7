using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Tarnwel.Engine;

/// <summary>
/// A turn to write a file, for which all other threads and programs wait. It ends when it is disposed of, or with the program.
/// </summary>
sealed partial class WriteTurn : IDisposable
{
    /// <summary>Milliseconds to wait for whoever writes there. Then the file is written all the same.</summary>
    const int PATIENCE_MS = 5000;

    readonly Mutex mutex;
    WriteTurn(Mutex mutex) => this.mutex = mutex;

    /// <param name="path">Full path of a file in a folder that exists.</param>
    /// <returns>Null if the system has no such turns there, or if it took too long.</returns>
    public static IDisposable? Take(string path) =>
        OperatingSystem.IsLinux() ? LockFolder(Path.GetDirectoryName(path)!) : TakeMutex(path);

    /// <summary>
    /// Locks the file's folder, which takes no room on any disk. A mutex would: Linux has it in a mapped file in /tmp, and ends the
    /// program when that is full.
    /// </summary>
    static SafeFileHandle? LockFolder(string folder)
    {
        const int O_CLOEXEC = 0x80000, LOCK_EX = 2, LOCK_NB = 4, EWOULDBLOCK = 11;
        var handle = new SafeFileHandle(Open(folder, O_CLOEXEC), ownsHandle: true);
        var waiting = Stopwatch.StartNew();
        while (!handle.IsInvalid)
        {
            if (Lock(handle, LOCK_EX | LOCK_NB) == 0) return handle;
            if (Marshal.GetLastPInvokeError() != EWOULDBLOCK || waiting.ElapsedMilliseconds > PATIENCE_MS) break;
            Thread.Sleep(1);
        }
        handle.Dispose();
        return null;
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "flock", SetLastError = true)]
    private static partial int Lock(SafeFileHandle file, int how);

    static WriteTurn? TakeMutex(string path)
    {
        Mutex? mutex = null;
        try
        {
            mutex = new(initiallyOwned: false, "SafeFile" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path))));
            if (mutex.WaitOne(PATIENCE_MS)) return new(mutex);
        }
        catch (AbandonedMutexException)
        {
            // The other program was killed, and left the turn to this one.
            return new(mutex!);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or WaitHandleCannotBeOpenedException)
        {
            // Some systems keep such turns in a folder of their own, which may be full or closed.
        }
        mutex?.Dispose();
        return null;
    }

    public void Dispose()
    {
        mutex.ReleaseMutex();
        mutex.Dispose();
    }
}
