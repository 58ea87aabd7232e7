using System.Globalization;

namespace Tarnwel;

// Finds what holds the typed words, and how well it fits.
public sealed partial class SettingsMenu
{
    /// <summary>An entry that fits, and how well.</summary>
    sealed record Hit(Entry Entry, int Score);

    static readonly NumberFormatInfo RUSSIAN = new() { NumberDecimalSeparator = "," };

    /// <summary>The best first, then in the order of the pages.</summary>
    static readonly Comparison<Hit> ByScore = (a, b) =>
    {
        if (a.Score != b.Score) return b.Score.CompareTo(a.Score);
        if (a.Entry.Section != b.Entry.Section) return a.Entry.Section.CompareTo(b.Entry.Section);
        return a.Entry.Order.CompareTo(b.Entry.Order);
    };

    /// <summary>
    /// Returns a text in small letters and with е for ё, so that it can be searched. Its length doesn't change.
    /// </summary>
    public static string Norm(string s) => string.IsNullOrEmpty(s) ? "" : s.ToLowerInvariant().Replace('ё', 'е');

    /// <summary>A query counts as one word, its inner blanks included.</summary>
    public static string[] Words(string q) => Norm(q).Trim() is { Length: > 0 } word ? [word] : [];

    /// <summary>
    /// Returns how well an entry's title and hint (rest) fit: most if a word of the title begins with what was typed, and 0 if
    /// that is in neither text.
    /// </summary>
    public static int Score(string[] words, string title, string rest)
    {
        const int WORD_START = 6, IN_TITLE = 4, IN_REST = 1;
        int score = 0;
        foreach (string word in words)
        {
            int at = title.IndexOf(word, StringComparison.Ordinal);
            if (at < 0 && !rest.Contains(word, StringComparison.Ordinal)) return 0;
            score += at < 0 ? IN_REST : at == 0 || title[at - 1] == ' ' ? WORD_START : IN_TITLE;
        }
        return score;
    }

    /// <param name="here">Gets the hits on the open page; "there" gets those on all others.</param>
    void Collect(string[] words, List<Hit> here, List<Hit> there)
    {
        foreach (var entry in Catalog())
        {
            int score = Score(words, entry.TitleKey, entry.RestKey);
            if (score > 0) (entry.Section == sectionIndex ? here : there).Add(new(entry, score));
        }
    }

    /// <summary>
    /// Returns the entry's path. If there is a value for each biome or walker, it names the one whose tab a click opens.
    /// </summary>
    static string PathNow(Entry entry)
    {
        if (entry.Field == null) return entry.Path;
        string path = entry.Path;
        if (BoxKeyOf(entry) is { } key) path = Joined(key == "" ? COMMON : BiomeSectionAttribute.Title(entry.Home, key), path);
        return entry.Nest == null ? path : Joined(entry.Nest, path);
    }

    /// <summary>
    /// The key of the entry's tab among those of a set: empty for the tab of the shared values, null if its section is no set.
    /// </summary>
    static string BoxKeyOf(Entry entry) => BiomeSectionAttribute.Has(entry.Home) ? TabKeyOf(entry.Home, entry.Field) : null;

    static string ValueNow(Entry entry)
    {
        if (entry.Field == null) return "";
        object value = entry.Field.GetValue(BiomeSectionAttribute.Box(entry.Home, GameConfig.I, BoxKeyOf(entry)));
        if (Ladder.Is(entry.Field)) return LadderText(entry.Param, (float[])value);
        if (CreatureList.Is(entry.Field))
            return CreatureList.Text((float[])value, CreatureList.Stride(entry.Field), entry.Param.Unit ?? "");
        return entry.Field.Has<CreatureAttribute>() ? Bestiary.TitleOf((float)value) : ValueText(entry.Param, (float)value);
    }

    static string LadderText(ParamAttribute p, float[] cells) => WithUnit(Ladder.Text(cells, Num), p);

    static string ValueText(ParamAttribute p, float v) =>
        p.IsColor ? "" : p.Options != null ? Choice(p, v) : WithUnit(Num(v), p);

    static string WithUnit(string text, ParamAttribute p) => string.IsNullOrEmpty(p.Unit) ? text : text + " " + p.Unit;

    /// <summary>Writes a number with a decimal comma.</summary>
    static string Num(float v)
    {
        float whole = Maths.Round(v);
        return Maths.Near(whole, v) ? whole.ToString("0", CultureInfo.InvariantCulture) : v.ToString("0.##", RUSSIAN);
    }
}
