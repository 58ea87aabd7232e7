using System.Reflection;
using System.Text.RegularExpressions;

namespace Tarnwel;

/// <summary>
/// Two neighbouring values that are the ends of one range. Their titles tell: "Горит от" and "Горит до" become one row "Горит".
/// </summary>
public static partial class RangePair
{
    [GeneratedRegex(@"^(.*?)[,:]?\s+от$")] private static partial Regex FROM { get; }
    [GeneratedRegex(@"^(.*?)[,:]?\s+до$")] private static partial Regex TO { get; }

    [Lasting(Because.CACHE)] static readonly Dictionary<FieldInfo, FieldInfo> upper = [];

    /// <summary>The upper end, when the field is the lower end of a pair.</summary>
    public static FieldInfo ToOf(FieldInfo f)
    {
        if (f == null) return null;
        if (!upper.TryGetValue(f, out var to)) upper[f] = to = FindTo(f);
        return to;
    }

    /// <summary>The lower end, when the field is the upper end of a pair.</summary>
    public static FieldInfo FromOf(FieldInfo f) => PrevParam(f) is { } from && ToOf(from) == f ? from : null;

    /// <summary>The settings declared after and before this one in its section; null at the end.</summary>
    public static FieldInfo NextParam(FieldInfo f) => Beside(f, 1);
    public static FieldInfo PrevParam(FieldInfo f) => Beside(f, -1);

    /// <summary>
    /// Returns the words that both ends' titles begin with. A title that belongs to no pair is returned as it is.
    /// </summary>
    public static string Title(string fromTitle) => Stem(FROM, fromTitle) ?? fromTitle;

    /// <summary>Returns the hint of a field's row. For a range, the upper end's words follow the lower end's.</summary>
    public static string Hint(FieldInfo f, ParamAttribute p) =>
        ToOf(f)?.GetCustomAttribute<ParamAttribute>() is { } to ? $"{p.Hint} {to.Hint}".Trim() : p.Hint;

    static FieldInfo FindTo(FieldInfo f)
    {
        if (StemOf(FROM, f) is not { } stem || NextParam(f) is not { } next) return null;
        return StemOf(TO, next) == stem ? next : null;
    }

    static string StemOf(Regex end, FieldInfo f) =>
        f.FieldType == typeof(float) && f.GetCustomAttribute<ParamAttribute>() is { } p ? Stem(end, p.Title) : null;

    static string Stem(Regex end, string title) => end.Match(title) is { Success: true } match ? match.Groups[1].Value : null;

    static FieldInfo Beside(FieldInfo f, int way)
    {
        if (f == null) return null;
        var fields = ConfigFields.Of(f.DeclaringType);
        int i = Array.IndexOf(fields, f) + way;
        while (i >= 0 && i < fields.Length && !fields[i].Has<ParamAttribute>()) i += way;
        return i >= 0 && i < fields.Length ? fields[i] : null;
    }
}
