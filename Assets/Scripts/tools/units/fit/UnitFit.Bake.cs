using System.Globalization;
using System.Text;

namespace Tarnwel;

// Edits become part of the program when they are written into its source, as rows of the table in PartsBaked.
public static partial class UnitFit
{
    /// <summary>How the table's declaration begins in PartsBaked: BakeToSource finds it by these very words.</summary>
    const string TABLE = "Dictionary<string, Vector2> All =";

    public static string BakedPath =>
        string.IsNullOrEmpty(GameConfig.Root) ? null : Path.Combine(GameConfig.Root, "Assets", "Scripts", "PartsBaked.cs");

    /// <summary>
    /// Writes all edits into the source; done is their number. Returns false, with the trouble in words, if that fails.
    /// </summary>
    public static bool BakeToSource(out int done, out string trouble)
    {
        (done, trouble) = (0, "");
        List<Joint> edits = [.. Joints.Where(static joint => joint.Edited)];
        if (BakedPath is not { } path || !File.Exists(path))
        {
            trouble = "не найден PartsBaked";
            return false;
        }
        if (edits.Count == 0) return true;
        try
        {
            string source = File.ReadAllText(path);
            if (Table(source, out trouble) is not { } table) return false;
            var rows = PartsBaked.Snapshot();
            foreach (var joint in joints)
                if (joint.Edited || joint.Baked) rows[joint.Key] = joint.Value;
            SafeFile.Write(path + ".bak", source);
            SafeFile.Write(path, source[..table.Start.Value] + Rowed(rows, source) + source[table.End.Value..]);
        }
        catch (Exception error)
        {
            trouble = error.Message;
            Log.Error("UnitFit: не записать PartsBaked: " + error.Message);
            return false;
        }
        // Otherwise the designer's own file could hold an older edit that was made upon these very values, and the next build
        // would take it.
        if (Fresh) Save();
        foreach (var joint in edits) joint.Settle();
        done = edits.Count;
        return true;
    }

    /// <summary>Called when the configuration has been written into the source, and with it the creatures' hit points.</summary>
    public static void SettleConfig()
    {
        foreach (var kind in BeastParts.Kinds)
            if (Body(kind) is { InConfig: true } joint) joint.Settle();
    }

    /// <summary>Finds the table in the source, with its braces.</summary>
    static Range? Table(string source, out string trouble)
    {
        trouble = "в PartsBaked не нашлось таблицы";
        int named = source.IndexOf(TABLE, StringComparison.Ordinal);
        int from = named < 0 ? -1 : source.IndexOf('{', named + TABLE.Length);
        if (from < 0) return null;

        trouble = "таблица в PartsBaked не закрыта";
        int to = from + 1;
        for (int depth = 1; depth > 0; to++)
        {
            if (to == source.Length) return null;
            if (source[to] == '{') depth++;
            if (source[to] == '}') depth--;
        }
        trouble = "";
        return from..to;
    }

    static string Rowed(Dictionary<string, Vector2> rows, string source)
    {
        string end = source.Contains("\r\n") ? "\r\n" : "\n";
        var text = new StringBuilder("{" + end);
        foreach (var (key, at) in rows.OrderBy(static row => row.Key, StringComparer.Ordinal))
            text.Append($"        {{ \"{key}\", new Vector2({Num(at.X)}, {Num(at.Y)}) }},{end}");
        return text.Append("    }").ToString();
    }

    /// <summary>Writes a number as C# source.</summary>
    public static string Num(float v) => v.ToString("0.####", CultureInfo.InvariantCulture) + "f";
}
