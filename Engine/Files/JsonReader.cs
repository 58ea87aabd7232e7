using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Tarnwel.Engine;

/// <summary>
/// Reads one JSON text into records. A value that doesn't fit its field (a text for a number) is passed over like an
/// unknown key, so that one setting of another type doesn't cost the whole file.
/// </summary>
sealed class JsonReader(string text)
{
    readonly JsonScanner scan = new(text);

    /// <summary>Maximum number of entries in one list.</summary>
    int longest = int.MaxValue;

    /// <summary>Number of entries that all lists together may still get.</summary>
    int left = int.MaxValue;

    /// <summary>False once a record has lacked one of its fields, or had a value there that doesn't fit.</summary>
    public bool Complete { get; private set; } = true;

    public object? Read(Type type)
    {
        if (type.GetCustomAttribute<MostItemsAttribute>() is { } most) (longest, left) = (most.Each, most.Together);
        object? value = Value(JsonShape.OfRoot(type), record: null);
        scan.End();
        return value;
    }

    public void ReadInto(object record)
    {
        Value(JsonShape.OfRoot(record.GetType()), record);
        scan.End();
    }

    /// <summary>
    /// Reads the value that follows; null if it has the wrong type, but "" for a text that is null. If a record is given, it is
    /// filled.
    /// </summary>
    /// <param name="most">Most entries of a list that has its own limit; null for one under the common limits.</param>
    object? Value(JsonShape shape, object? record, int? most = null)
    {
        char c = scan.Peek();
        switch (shape.Kind)
        {
            case JsonShape.Form.Record when c == '{': return Record(shape, record ?? shape.Make());
            case JsonShape.Form.List or JsonShape.Form.Array when c == '[': return List(shape, most);
            case JsonShape.Form.Text when c == '"': return scan.Text();
            case JsonShape.Form.Bool when c is 't' or 'f': return scan.Truth();
            case JsonShape.Form.Float when scan.AtNumber: return (float)scan.Number();
            case JsonShape.Form.Double when scan.AtNumber: return scan.Number();
            case JsonShape.Form.Whole when scan.AtNumber: return Whole(shape.Type, scan.Word());
        }
        scan.Skip();
        return shape.Kind == JsonShape.Form.Text && c == 'n' ? "" : null;
    }

    object Record(JsonShape shape, object record)
    {
        var members = shape.Members;
        var set = new bool[members.Length];
        int expected = 0;
        for (bool first = scan.Open('{'); scan.More('}', ref first);)
        {
            int found = Find(members, scan.Key(), expected);
            if (found < 0)
            {
                scan.Skip();
                continue;
            }
            expected = found + 1;
            var (_, field, inner, most) = members[found];
            object? value = Value(inner, inner.Kind == JsonShape.Form.Record ? field.GetValue(record) : null, most);
            if (value == null) continue;
            field.SetValue(record, value);
            set[found] = true;
        }
        if (set.Contains(false)) Complete = false;
        return record;
    }

    /// <summary>
    /// Finds the member with this key, or −1. The search starts at the member that is expected next: texts written by this
    /// program have their keys in order.
    /// </summary>
    static int Find(JsonShape.Member[] members, ReadOnlySpan<char> key, int expected)
    {
        for (int i = 0; i < members.Length; i++)
        {
            int member = (expected + i) % members.Length;
            if (key.SequenceEqual(members[member].Name)) return member;
        }
        return -1;
    }

    object List(JsonShape shape, int? most)
    {
        var element = shape.Element!;
        var items = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element.Type))!;
        for (bool first = scan.Open('['); scan.More(']', ref first);)
        {
            if (items.Count == (most ?? longest) || most == null && left-- == 0) throw scan.Expected("a shorter list");
            items.Add(Value(element, record: null) ?? element.Blank());
        }
        if (shape.Kind == JsonShape.Form.List) return items;
        var array = Array.CreateInstance(element.Type, items.Count);
        items.CopyTo(array, 0);
        return array;
    }

    static object? Whole(Type type, ReadOnlySpan<char> digits)
    {
        var culture = CultureInfo.InvariantCulture;
        if (type == typeof(int) && int.TryParse(digits, NumberStyles.Integer, culture, out int number)) return number;
        if (!decimal.TryParse(digits, NumberStyles.Float, culture, out decimal value)) return null;
        try
        {
            var plain = type.IsEnum ? type.GetEnumUnderlyingType() : type;
            object whole = Convert.ChangeType(decimal.Truncate(value), plain, culture);
            return type.IsEnum ? Enum.ToObject(type, whole) : whole;
        }
        catch (OverflowException)
        {
            return null;
        }
    }
}
