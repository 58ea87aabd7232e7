namespace Tarnwel;

// Searches in the raw text of old files, and the names that sections had in them.
public partial class GameConfig
{
    /// <summary>Whether a text has this key, at whatever depth.</summary>
    static bool Holds(string json, string name) => json != null && json.Contains('"' + name + '"', StringComparison.Ordinal);

    /// <summary>Returns the text of the object with this name, from brace to brace; null if there is none.</summary>
    internal static string Block(string json, string name)
    {
        if (json == null) return null;
        string key = '"' + name + '"';
        for (int from = 0; (from = json.IndexOf(key, from, StringComparison.Ordinal)) >= 0;)
        {
            from += key.Length;
            while (from < json.Length && (json[from] == ':' || char.IsWhiteSpace(json[from]))) from++;
            if (from < json.Length && json[from] == '{') return Closed(json, from);
        }
        return null;
    }

    /// <summary>Reads the object with this name into a record, which keeps the values that the object lacks.</summary>
    static void AdoptBlock(string json, string name, object into) => Json.ReadInto(Block(json, name), into);

    /// <summary>Reads an old section as another record; null if the file doesn't have it.</summary>
    static T Old<T>(string json, string name) => Json.Read<T>(Block(json, name));

    /// <summary>Returns the text from an opening brace to the one that closes it.</summary>
    static string Closed(string json, int from)
    {
        int depth = 0;
        bool quoted = false;
        for (int i = from; i < json.Length; i++)
        {
            char c = json[i];
            if (c == '\\') i++;
            else if (c == '"') quoted = !quoted;
            else if (quoted) continue;
            else if (c == '{') depth++;
            else if (c == '}' && --depth == 0) return json[from..(i + 1)];
        }
        return null;
    }

    /// <summary>Today's name of a section of the settings; "name" itself unless that has changed.</summary>
    public static string RenamedSection(string name) => name is "ore" or "station" ? "resources" : name;

    /// <summary>Today's name of the class that holds a section's numbers; "name" itself unless that has changed.</summary>
    public static string RenamedNumbers(string name) => name is "OreCfg" or "StationCfg" ? "ResourceCfg" : name;

    /// <summary>Today's name of a value that the settings editor remembers as section|Record.field or Record.field.</summary>
    public static string RenamedParamKey(string key)
    {
        if (string.IsNullOrEmpty(key)) return key;
        int bar = key.IndexOf('|');
        string section = bar < 0 ? "" : RenamedSection(key[..bar]) + "|";
        string rest = key[(bar + 1)..];
        int dot = rest.IndexOf('.');
        return section + (dot > 0 ? RenamedNumbers(rest[..dot]) + rest[dot..] : rest);
    }
}
