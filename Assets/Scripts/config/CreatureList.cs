using System.Globalization;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// A list of kinds of creatures, each by its number in the <see cref="Bestiary"/>, or, with a stride of 2, of pairs: such a
/// number and the seconds between appearances.
/// Lists are never changed in place: methods that change one return a new one. Null counts as empty.
/// </summary>
public static class CreatureList
{
    /// <summary>Numbers in an entry that also has seconds.</summary>
    const int PAIR = 2;

    /// <summary>Whether a setting is such a list.</summary>
    public static bool Is(FieldInfo f) => f.FieldType == typeof(float[]) && f.Has<CreatureAttribute>();

    /// <summary>Numbers in an entry of this setting's list: 2 if it has seconds, else 1.</summary>
    public static int Stride(FieldInfo f) => f?.GetCustomAttribute<CreatureAttribute>() is { Every: > 0 } ? PAIR : 1;

    public static int Count(float[] list, int stride) => (list?.Length ?? 0) / stride;

    public static int KindAt(float[] list, int i, int stride) => Maths.RoundInt(list[i * stride]);

    /// <summary>Seconds between appearances in entry i of a list of pairs.</summary>
    public static float EveryAt(float[] list, int i) => list[i * PAIR + 1];

    public static bool Has(float[] list, int number, int stride) => number >= 1 && IndexOf(list, number, stride) >= 0;

    public static bool Same(float[] a, float[] b)
    {
        if ((a?.Length ?? 0) != (b?.Length ?? 0)) return false;
        for (int i = 0; i < (a?.Length ?? 0); i++)
            if (!Maths.Near(a[i], b[i])) return false;
        return true;
    }

    /// <summary>
    /// Returns a list with a creature in the place of entry i, or at the end. No creature stands in a list twice.
    /// </summary>
    /// <param name="every">Seconds for an entry that is added; one that is replaced keeps its own.</param>
    public static float[] Put(float[] list, int i, int number, int stride, float every = 0)
    {
        if (number < 1 || Has(list, number, stride)) return list;
        if (i >= Count(list, stride)) return stride == PAIR ? [.. list ?? [], number, every] : [.. list ?? [], number];
        return With(list, i * stride, number);
    }

    public static float[] SetEvery(float[] list, int i, float every) => With(list, i * PAIR + 1, every);

    public static float[] Drop(float[] list, int i, int stride)
    {
        float[] all = list ?? [];
        return i < 0 || i >= Count(all, stride) ? [.. all] : [.. all[..(i * stride)], .. all[((i + 1) * stride)..]];
    }

    public static IEnumerable<(int Number, float Every)> Pairs(float[] list)
    {
        for (int i = 0; i < Count(list, PAIR); i++) yield return (KindAt(list, i, PAIR), EveryAt(list, i));
    }

    public static string Text(float[] list, int stride, string unit)
    {
        int count = Count(list, stride);
        if (count == 0) return "никто";
        string tail = string.IsNullOrEmpty(unit) ? "" : " " + unit;
        string Seconds(int i) => " " + EveryAt(list, i).ToString("0.##", CultureInfo.InvariantCulture) + tail;
        string Entry(int i) => Bestiary.TitleOf(list[i * stride]) + (stride == PAIR ? Seconds(i) : "");
        return string.Join(", ", Enumerable.Range(0, count).Select(Entry));
    }

    /// <summary>Returns the list as it is written in source code.</summary>
    public static string Code(float[] list) =>
        "{ " + string.Join(", ", list.Select(v => v.ToString(CultureInfo.InvariantCulture) + "f")) + " }";

    static int IndexOf(float[] list, int number, int stride)
    {
        for (int i = 0; i < Count(list, stride); i++)
            if (KindAt(list, i, stride) == number) return i;
        return -1;
    }

    static float[] With(float[] list, int at, float value)
    {
        float[] copy = [.. list];
        copy[at] = value;
        return copy;
    }
}
