namespace Tarnwel;

/// <summary>
/// A file that can't be read leaves the game with built-in values, and the next save writes those. So the file is kept
/// aside first, each one under a name of its own.
/// </summary>
public partial class GameConfig
{
    /// <summary>The unreadable file has no copy yet; nothing may be written over it.</summary>
    [Lasting(Because.SETTING)]
    static bool endangered;

    static void KeepBrokenLater()
    {
        endangered = true;
        try
        {
            KeepBroken();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Config: испорченный файл пока не отложить: " + e.Message);
        }
    }

    static void KeepBroken()
    {
        if (File.Exists(ReadPath)) SetAside(File.ReadAllBytes(ReadPath));
        endangered = false;
    }

    static void SetAside(byte[] broken)
    {
        string aside = FilePath + ".broken";
        for (int i = 2; File.Exists(aside); i++)
        {
            if (broken.AsSpan().SequenceEqual(File.ReadAllBytes(aside))) return;
            aside = FilePath + ".broken" + i;
        }
        SafeFile.Write(aside, broken);
    }
}
