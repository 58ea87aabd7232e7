namespace Tarnwel;

// If the file can't be read, the game runs on built-in values, and the next save would write those over it. So a copy of the
// unreadable file is kept first, each under a name of its own.
public partial class GameConfig
{
    /// <summary>True while the unreadable file has no copy yet, so that nothing may be written over it.</summary>
    [Lasting(Because.SETTING)]
    static bool endangered;

    /// <summary>Copies the unreadable file. If that fails, the next save tries again before it writes.</summary>
    static void TryKeepBroken()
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
