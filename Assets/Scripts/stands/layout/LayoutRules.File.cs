namespace Tarnwel;

// The developers' marks and their file. It keeps the marks and the text of a rule that is no longer on the list.
public static partial class LayoutRules
{
    /// <summary>A rule's id, its text when its marks were last saved, and its marks.</summary>
    [Serializable]
    public sealed class Entry
    {
        public string id = "", text = "";
        public bool ok, no, like, dislike;

        internal bool Any => ok || no || like || dislike;

        /// <summary>Whether the rule carries a mark, given by its index in <see cref="MarkNames"/>.</summary>
        internal bool this[int mark]
        {
            get => mark switch { 0 => ok, 1 => no, 2 => like, _ => dislike };
            set
            {
                switch (mark)
                {
                    case 0: ok = value; break;
                    case 1: no = value; break;
                    case 2: like = value; break;
                    default: dislike = value; break;
                }
            }
        }
    }

    /// <summary>What the file holds.</summary>
    [Serializable]
    public sealed class Sheet
    {
        public List<Entry> marks = [];
    }

    /// <summary>Marks by the rule's id; null until the file is read.</summary>
    [Lasting(Because.SETTING)] static Dictionary<string, Entry> marks;

    public static string FilePath => Path.Combine(GameConfig.Folder, "layout_rules.json");

    /// <summary>True if the file could be neither read nor copied. Then this run doesn't write it either.</summary>
    [Lasting(Because.SETTING)] static bool untouchable;

    static Dictionary<string, Entry> Marks => marks ?? Load();

    /// <summary>
    /// Forgets the marks, so that the file is read again when they are next needed. Another copy of the game, or a colleague
    /// whose file the developer has fetched, may have marked rules meanwhile.
    /// </summary>
    static void Refresh()
    {
        if (!untouchable && File.Exists(FilePath)) marks = null;
    }

    static Dictionary<string, Entry> Load()
    {
        marks = [];
        if (!File.Exists(FilePath)) return marks;
        try
        {
            foreach (var entry in Json.Read<Sheet>(File.ReadAllText(FilePath))?.marks ?? [])
                if (!string.IsNullOrEmpty(entry?.id)) marks[entry.id] = entry;
        }
        catch (Exception e)
        {
            Log.Error($"Правила разметчика: не прочесть {FilePath}: {e.Message}");
            SetAside();
        }
        return marks;
    }

    /// <summary>
    /// Keeps an unreadable file under another name, to be mended by hand, since the next mark writes the whole file again.
    /// </summary>
    static void SetAside()
    {
        string aside = FilePath + ".broken";
        try
        {
            File.Copy(FilePath, aside, overwrite: true);
            Log.Info("Правила разметчика: нечитаемый файл отложен в " + aside);
        }
        catch (Exception e)
        {
            untouchable = true;
            Log.Error($"Правила разметчика: не отложить {FilePath}: {e.Message} — отметки в этот запуск не пишутся");
        }
    }

    public static void Save()
    {
        if (untouchable) return;
        var sheet = new Sheet();
        foreach (var rule in All)
            if (Marks.TryGetValue(rule.Id, out var entry) && entry.Any)
            {
                entry.text = rule.Text;
                sheet.marks.Add(entry);
            }
        sheet.marks.AddRange(Marks.Values.Where(static entry => entry.Any && !All.Any(rule => rule.Id == entry.id)));
        try
        {
            SafeFile.Write(FilePath, Json.Write(sheet, pretty: true));
        }
        catch (Exception e)
        {
            Log.Error($"Правила разметчика: не записать {FilePath}: {e.Message}");
        }
    }
}
