namespace Tarnwel.Engine;

/// <summary>
/// Plain records to and from JSON text. A record's public fields are the keys, in the order of their declaration, and a
/// nested record takes part when it is marked [Serializable]. Reading starts from a record's default values and
/// changes only what the text names, so an old file fits a newer record. Equal records always give equal texts.
/// Text that isn't JSON throws a FormatException.
/// </summary>
public static class Json
{
    public static string Write(object? record, bool pretty = false) =>
        record == null ? "null" : new JsonWriter(pretty).Write(record);

    /// <summary>Reads a record; null for an empty text.</summary>
    public static T? Read<T>(string? text) => (T?)Read(text, typeof(T));

    /// <summary>Like the other Read, but an empty text throws, too.</summary>
    /// <param name="whole">Whether the text has a fitting value for every field of every record.</param>
    public static T? Read<T>(string text, out bool whole)
    {
        var reader = new JsonReader(text);
        var record = (T?)reader.Read(typeof(T));
        whole = reader.Complete;
        return record;
    }

    public static object? Read(string? text, Type type) =>
        string.IsNullOrWhiteSpace(text) ? null : new JsonReader(text).Read(type);

    /// <summary>Changes those fields of an existing record that the text names.</summary>
    public static void ReadInto(string? text, object record)
    {
        if (!string.IsNullOrWhiteSpace(text)) new JsonReader(text).ReadInto(record);
    }
}
