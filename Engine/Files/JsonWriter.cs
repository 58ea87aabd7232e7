/*
 * Turns one record into JSON text, recursing from a value into the fields or entries it holds.
 * Value picks the form by the shape that JsonShape worked out for the declared type, and records
 * and lists call back into it. The methods append to one shared buffer and share the nesting
 * depth, so an instance serves for a single Write. Each Open needs its Close, with Next before
 * every entry in between, or commas and indentation go wrong.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>Writes one record as JSON text.</summary>
sealed class JsonWriter(bool pretty)
{
    const string INDENT = "    ";

    readonly StringBuilder text = new(1024);

    /// <summary>Shapes of the records that are being written, the outermost first.</summary>
    readonly List<JsonShape> around = [];
    int depth;

    public string Write(object record)
    {
        Value(record, JsonShape.OfRoot(record.GetType()));
        return text.ToString();
    }

    void Value(object? value, JsonShape shape)
    {
        switch (shape.Kind)
        {
            case JsonShape.Form.Bool: text.Append((bool)value! ? "true" : "false"); break;
            case JsonShape.Form.Whole: Whole(value!); break;
            case JsonShape.Form.Float: Number((float)value!); break;
            case JsonShape.Form.Double: Number((double)value!); break;
            case JsonShape.Form.Text: Text((string?)value ?? ""); break;
            case JsonShape.Form.Record: RecordOrEmpty(value, shape); break;
            case JsonShape.Form.List or JsonShape.Form.Array: List((IList?)value, shape.Element!); break;
            default: throw new InvalidOperationException($"{shape.Type} has no form in JSON");
        }
    }

    /// <summary>
    /// Writes a missing record as a new one, except inside a record of its own kind, where that would never end.
    /// </summary>
    void RecordOrEmpty(object? record, JsonShape shape)
    {
        // Shapes are cached per type, so comparing references is enough. A null field "next"
        // inside a record of the same type becomes null; made anew, it would hold another null
        // "next", and so on. On reading, null leaves that field at its default.
        if (record == null && around.Contains(shape)) text.Append("null");
        else Record(record ?? shape.Make(), shape);
    }

    void Record(object record, JsonShape shape)
    {
        around.Add(shape);
        Open('{');
        bool first = true;
        foreach (var (name, field, inner, _) in shape.Members)
        {
            Next(ref first);
            text.Append('"').Append(name).Append(pretty ? "\": " : "\":");
            Value(field.GetValue(record), inner);
        }
        Close('}', first);
        around.RemoveAt(around.Count - 1);
    }

    void List(IList? list, JsonShape element)
    {
        Open('[');
        bool first = true;
        // A null list is written as [], like an empty one.
        for (int i = 0; i < (list?.Count ?? 0); i++)
        {
            Next(ref first);
            Value(list![i], element);
        }
        Close(']', first);
    }

    void Open(char bracket)
    {
        // Ends the recursion when a record refers back to itself. The limit is the reader's own,
        // so nesting that passes here can also be read.
        if (++depth > JsonScanner.MAX_DEPTH) throw new InvalidOperationException("The record holds itself");
        text.Append(bracket);
    }

    void Next(ref bool first)
    {
        if (!first) text.Append(',');
        first = false;
        Line();
    }

    void Close(char bracket, bool empty)
    {
        // Goes down before the line break, so that the closing bracket lines up with the line that
        // opened it.
        depth--;
        if (!empty) Line();
        text.Append(bracket);
    }

    void Line()
    {
        if (!pretty) return;
        text.Append('\n');
        for (int i = 0; i < depth; i++) text.Append(INDENT);
    }

    void Whole(object value)
    {
        if (value is int number) text.Append(CultureInfo.InvariantCulture, $"{number}");
        else if (value is Enum choice) text.Append(choice.ToString("D"));
        else text.Append(CultureInfo.InvariantCulture, $"{value}");
    }

    /// <summary>
    /// Writes the shortest text that reads back as exactly this number, always with a point or an exponent. A float is written as
    /// a double, as in all files so far: 0.7f becomes 0.699999988079071.
    /// </summary>
    void Number(double value)
    {
        Span<char> digits = stackalloc char[32];
        value.TryFormat(digits, out int length, default, CultureInfo.InvariantCulture);
        digits = digits[..length];
        text.Append(digits);
        // 3 becomes 3.0, while 1E+16 stays as it is. NaN and the infinities remain bare words,
        // which JsonScanner accepts as numbers.
        if (double.IsFinite(value) && digits.IndexOfAny('.', 'E') < 0) text.Append(".0");
    }

    void Text(string value)
    {
        text.Append('"');
        foreach (char c in value)
        {
            switch (c)
            {
                case '"': text.Append("\\\""); break;
                case '\\': text.Append("\\\\"); break;
                case '\n': text.Append("\\n"); break;
                case '\r': text.Append("\\r"); break;
                case '\t': text.Append("\\t"); break;
                case < ' ': text.Append(CultureInfo.InvariantCulture, $"\\u{(int)c:x4}"); break;
                default: text.Append(c); break;
            }
        }
        text.Append('"');
    }
}
