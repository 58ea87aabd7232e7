namespace Tarnwel;

// The menu file beside the program, and what the developer's preferences remember of the panel.
public sealed partial class LauncherMenu
{
    const string FILE = "launcher_menu.json";

    /// <summary>
    /// Names of preferences: the last launched combinations, and the folded sections of the full menu and of the short one.
    /// </summary>
    const string COMBOS = "launcher_combos", FOLDS_FULL = "launcher_folds_full", FOLDS_POPUP = "launcher_folds_popup";

    /// <summary>Maximum number of launched combinations that are remembered.</summary>
    const int COMBO_RECENT = 50;

    [Serializable]
    public sealed class FileMenu
    {
        /// <summary>The sections of the short menu, and those of the full one.</summary>
        public List<FileSection> popup = [], groups = [];
        public List<FileValues> values = [];
    }

    [Serializable]
    public sealed class FileSection
    {
        /// <summary>Title of the section. Without one its rows stand at the top level.</summary>
        public string title = "";

        /// <summary>Glyph of the section. Without one it shows the fold arrow.</summary>
        public string icon = "";
        public List<FileRow> rows = [];
    }

    [Serializable]
    public sealed class FileRow
    {
        /// <summary>Launch keys with spaces between them; a single one that ends in "=" takes a value.</summary>
        public string keys = "";
        public string name = "";

        /// <summary>Text that the search finds, but that isn't shown.</summary>
        public string note = "";
    }

    /// <summary>The values from which the menu lets one choose for a launch key that takes a value.</summary>
    [Serializable]
    public sealed class FileValues
    {
        public string key = "";
        public List<string> options = [];
    }

    FileMenu data;

    string FoldsKey => full ? FOLDS_FULL : FOLDS_POPUP;

    public static FileMenu Load()
    {
        string path = Path.Combine(Folders.Data, FILE);
        try
        {
            if (File.Exists(path)) return Json.Read<FileMenu>(File.ReadAllText(path)) ?? new();
            Log.Warn($"Запускалка в игре: нет {path} — его кладёт сборка");
        }
        catch (Exception e)
        {
            Log.Error("Запускалка в игре: launcher_menu.json не прочитался — " + e.Message);
        }
        return new();
    }

    List<string> OptionsOf(string key) => data.values.Find(v => v.key == key && v.options.Count > 0)?.options;

    /// <summary>
    /// Returns the combinations of keys that were put together and launched last, the newest first. Another copy of the game may
    /// have launched some of them.
    /// </summary>
    public static List<string> RecentCombos()
    {
        Prefs.Refresh();
        return [.. Lines(COMBOS).Take(COMBO_RECENT)];
    }

    /// <summary>Returns the folded sections; null if nobody has folded or unfolded any yet.</summary>
    HashSet<string> ShutSections() => Prefs.Has(FoldsKey) ? [.. Lines(FoldsKey)] : null;

    void SaveFolds() => Store(FoldsKey, rows.Where(static r => r.kind == Kind.Section && !r.open).Select(static r => r.name));

    static string[] Lines(string key) => Prefs.Text(key).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    static void Store(string key, IEnumerable<string> lines)
    {
        Prefs.Set(key, string.Join('\n', lines));
        Prefs.Save();
    }
}
