using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Checks every number of a record that comes from a file or from another player, so that no other code has to. A number that is
/// infinite, NaN or absurdly large is replaced by the one that a new record has in this field. That number itself always passes:
/// a field that starts as NaN may stay so.
/// </summary>
public sealed class NumberGate
{
    /// <summary>
    /// The largest number that passes. No place, amount or timer of the game comes near it. A field that does is marked <see
    /// cref="AnySizeAttribute"/>.
    /// </summary>
    public const double LARGEST = 1_000_000;

    /// <summary>Factor by which a setting may go beyond the ends of its row in the editor; below 0 only if the row does.</summary>
    const double SLACK = 10;

    /// <summary>Maximum number of bad numbers that are named in the log.</summary>
    const int MOST_TOLD = 8;

    readonly record struct Place(FieldInfo Field, WithinAttribute Range);

    [Lasting(Because.CACHE)] static readonly ConcurrentDictionary<Type, Place[]> places = new();

    readonly List<string> path = [], found = [];
    readonly bool mends;

    NumberGate(bool mends) => this.mends = mends;

    /// <summary>Replaces the bad numbers. Returns them for the log, as "hero.x = NaN, …"; empty if all were sound.</summary>
    public static string Mend<T>(T record) where T : class, new() => new NumberGate(mends: true).Run(record, new T());

    /// <summary>Like the other, but takes the replacements from an earlier state of the record.</summary>
    public static string Mend<T>(T record, T before) where T : class => new NumberGate(mends: true).Run(record, before);

    /// <summary>Returns what <see cref="Mend{T}(T)"/> would replace, but changes nothing.</summary>
    public static string Faults<T>(T record) where T : class, new() => new NumberGate(mends: false).Run(record, new T());

    /// <summary>Whether a number that is written into a file from this field would pass when the file is read.</summary>
    public static bool Passes(FieldInfo field, double number) => RangeOf(field).Holds(number);

    /// <param name="declared">A sound record of the same type, whose numbers take the place of bad ones.</param>
    string Run(object record, object declared)
    {
        Record(record, declared);
        string more = found.Count > MOST_TOLD ? $" и ещё {found.Count - MOST_TOLD}" : "";
        return string.Join(", ", found.Take(MOST_TOLD)) + more;
    }

    void Record(object record, object declared)
    {
        foreach (var (field, range) in places.GetOrAdd(record.GetType(), PlacesOf))
        {
            path.Add(field.Name);
            if (Replacement(field.GetValue(record), field.GetValue(declared), range) is { } sound) field.SetValue(record, sound);
            path.RemoveAt(path.Count - 1);
        }
    }

    void List(IList list, IList declared, WithinAttribute range)
    {
        for (int i = 0; i < list.Count; i++)
        {
            path.Add(i.ToString(CultureInfo.InvariantCulture));
            if (Replacement(list[i], i < declared?.Count ? declared[i] : null, range) is { } sound) list[i] = sound;
            path.RemoveAt(path.Count - 1);
        }
    }

    /// <summary>
    /// Checks a value with all that it contains. Returns what has to be stored in its place; null if it stays, as lists and
    /// objects do: their numbers are replaced inside them.
    /// </summary>
    object Replacement(object value, object declared, WithinAttribute range)
    {
        switch (value)
        {
            case null or bool or string or Enum:
                return null;
            case IList list:
                List(list, (IList)declared, range);
                return null;
            case IConvertible number:
                return Number(number, declared ?? Activator.CreateInstance(value.GetType()), range);
            default:
                Record(value, declared ?? Activator.CreateInstance(value.GetType(), nonPublic: true));
                // A vector or a colour was mended in a copy.
                return mends && value is ValueType ? value : null;
        }
    }

    object Number(IConvertible number, object declared, WithinAttribute range)
    {
        double v = number.ToDouble(CultureInfo.InvariantCulture);
        if (range.Holds(v) || number.Equals(declared)) return null;
        found.Add($"{string.Join('.', path)} = {number.ToString(CultureInfo.InvariantCulture)}");
        return mends ? declared : null;
    }

    static Place[] PlacesOf(Type type) =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(IsStored).Select(static f => new Place(f, RangeOf(f)))];

    static bool IsStored(FieldInfo field) => !field.IsInitOnly && !field.Has<NonSerializedAttribute>();

    static WithinAttribute RangeOf(FieldInfo field)
    {
        if (field.GetCustomAttribute<WithinAttribute>() is { } own) return own;
        if (field.GetCustomAttribute<ParamAttribute>() is not { } row) return new(-LARGEST, LARGEST);
        double slack = row.Options == null && !row.IsColor ? SLACK : 1;
        return new(Math.Min(row.Min * slack, 0), Math.Max(row.Max * slack, 0));
    }
}
