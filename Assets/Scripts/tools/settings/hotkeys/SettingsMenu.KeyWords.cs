using System.Globalization;

namespace Tarnwel;

// Reads from a hotkey's caption, such as «Shift + W — построить стену», which keys it names.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Returns the keys by their names on the page's picture of a keyboard. "Shift" stands for LShift and RShift.
    /// </summary>
    public static List<string> KeysOf(string title)
    {
        List<string> ids = [];
        if (string.IsNullOrEmpty(title)) return ids;
        int end = title.IndexOf('—');
        if (end < 0) end = title.IndexOf('-');
        string keys = end > 0 ? title[..end] : title;
        foreach (string piece in keys.Split('+', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (TryRange(piece, out string from, out string to)) Expand(from, to, ids);
            else AddToken(piece, ids);
        return ids;
    }

    /// <summary>Returns whether a piece is a range such as 0–6, and its two ends.</summary>
    public static bool TryRange(string token, out string from, out string to)
    {
        (from, to) = (null, null);
        int dash = token.IndexOf('–');
        if (dash < 0) dash = token.IndexOf('-');
        if (dash <= 0 || dash == token.Length - 1) return false;
        (from, to) = (token[..dash].Trim(), token[(dash + 1)..].Trim());
        return from != "" && to != "";
    }

    /// <summary>Adds all digits (also those of the number pad) or function keys from one to the other; nothing for other keys.</summary>
    public static void Expand(string from, string to, List<string> ids)
    {
        bool digits = from.Length == 1 && to.Length == 1 && char.IsAsciiDigit(from[0]) && char.IsAsciiDigit(to[0]);
        int first = 0, last = 0;
        if (digits) (first, last) = (from[0] - '0', to[0] - '0');
        else if (!ReadFunctionKey(from, out first) || !ReadFunctionKey(to, out last)) return;
        for (int k = Math.Min(first, last); k <= Math.Max(first, last); k++)
            if (digits) ids.AddRange([k.ToString(CultureInfo.InvariantCulture), "Num" + k]);
            else ids.Add("F" + k);
    }

    /// <summary>Adds the keys for which a word such as Ctrl or F5 stands; none for a word that names no key.</summary>
    public static void AddToken(string token, List<string> ids)
    {
        ids.AddRange(token.ToUpperInvariant() switch
        {
            "SHIFT" => ["LShift", "RShift"],
            "CTRL" or "CONTROL" => ["LCtrl", "RCtrl"],
            "ALT" => ["LAlt", "RAlt"],
            "ENTER" => ["Enter", "NumEnter"],
            "TAB" => ["Tab"],
            "ESC" or "ESCAPE" => ["Esc"],
            "SPACE" or "ПРОБЕЛ" => ["Space"],
            [var key] when char.IsLetterOrDigit(key) => [key.ToString()],
            var word when ReadFunctionKey(word, out int k) && k is >= 1 and <= 12 => ["F" + k],
            _ => (string[])[],
        });
    }

    /// <summary>Reads the number of a function key such as F5.</summary>
    static bool ReadFunctionKey(string token, out int number)
    {
        number = 0;
        if (token.Length < 2 || token[0] is not ('F' or 'f')) return false;
        return int.TryParse(token.AsSpan(1), NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
    }
}
