namespace Tarnwel;

// What two copies of the game do that run at once and share the file.
public partial class GameConfig
{
    /// <summary>The sky's palettes have a Save of their own.</summary>
    static readonly Type PALETTES = typeof(SkyGradients.FileData);

    /// <summary>
    /// The live configuration as it was when it was last read or written, to tell what has changed since. Null before the first
    /// Load, and in an installed copy, which never reads the file that it writes.
    /// </summary>
    [Lasting(Because.SETTING)] static ConfigFile settled;

    /// <summary>
    /// Returns the file's configuration with all that was changed here; the live one if there is no file to join it with.
    /// </summary>
    static ConfigFile Joined()
    {
        if (settled == null || !File.Exists(FilePath) || TryLoad() is not { } file) return Store;
        Edits.Copy(Store, settled, file, apart: PALETTES);
        return file;
    }

    /// <summary>Writes single values that were changed here. Other edits that nobody has saved yet stay out of the file.</summary>
    /// <param name="put">
    /// Copies those values into its first argument that differ between the second, the live ones, and the third, which may be null.
    /// </param>
    internal static void SaveChanged(Action<GameConfig, GameConfig, GameConfig> put)
    {
        var file = FileToChange();
        put(file.values, I, settled?.values);
        // Otherwise an edit that takes one of them back would later count as no change, and stay out of the file.
        if (SaveFile(file) && settled != null) put(settled.values, I, null);
    }
}
