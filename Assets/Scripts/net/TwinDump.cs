using System.Text;

namespace Tarnwel;

/// <summary>
/// Keeps open the file to which TwinPrint writes a world in full each time that it is hashed, so that two runs can be compared. The
/// worlds of one run follow each other in it.
/// </summary>
[NotSaved("отладочный ключ: пишет в свой файл")]
public sealed class TwinDump : Component
{
    /// <summary>Path of the file that this run has begun already.</summary>
    [Lasting(Because.LAUNCH_KEY)] static string begun;

    StreamWriter writer;

    /// <summary>Returns the open file, for the caller to write to but not to close. Only the first call opens it.</summary>
    public TextWriter Open(string path)
    {
        if (writer != null) return writer;
        writer = new(path, append: begun == path, new UTF8Encoding(false)) { NewLine = "\n" };
        begun = path;
        writer.WriteLine($"#раунд {Lockstep.Epoch}");
        return writer;
    }

    protected override void OnGone() => writer?.Dispose();
}
