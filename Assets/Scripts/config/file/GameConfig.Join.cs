namespace Tarnwel;

// Several copies of the game may run at once: the settings window itself starts some, to try other screens. So each copy writes
// only what was changed in it, and leaves the rest of the file as another one may have set it meanwhile.
public partial class GameConfig
{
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
        CopyChanged(Store, settled, file);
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
        if (SaveFile(file) && settled != null) put(settled.values, I, null);
    }

    /// <summary>Copies the values that differ between two states of a record into a third, which may be one of them.</summary>
    static void CopyChanged(object now, object before, object into)
    {
        foreach (var field in ConfigFields.Of(now.GetType()))
        {
            // The sky's palettes have a Save of their own.
            if (field.FieldType == typeof(SkyGradients.FileData)) continue;
            object value = field.GetValue(now), was = field.GetValue(before);
            if (field.FieldType.Assembly == typeof(GameConfig).Assembly && field.FieldType.IsClass)
                CopyChanged(value, was, field.GetValue(into));
            else if (!Alike(value, was)) field.SetValue(into, value is Array list ? list.Clone() : value);
        }
    }

    static bool Alike(object a, object b) =>
        a is Array list && b is Array other ? list.Cast<object>().SequenceEqual(other.Cast<object>()) : Equals(a, b);
}
