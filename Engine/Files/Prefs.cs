using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tarnwel.Engine;

/// <summary>Small settings kept between runs. Where a number is asked for, any other text counts as not stored.</summary>
public static class Prefs
{
    static readonly JsonSerializerOptions readable = new()
    {
        WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    static SortedDictionary<string, string> values = [];

    /// <summary>Path of the file that the values come from.</summary>
    static string? loaded;

    /// <summary>Keys that were set or removed since the file was last written.</summary>
    static readonly HashSet<string> unsaved = [];

    /// <summary>Whether the last write failed. Of several failures in a row, only the first is logged.</summary>
    static bool failing;

    static string File => Path.Combine(Folders.Persistent, "store.json");

    static SortedDictionary<string, string> Values
    {
        get
        {
            if (loaded != File) Load(File);
            return values;
        }
    }

    static void Load(string file)
    {
        unsaved.Clear();
        try
        {
            values = Read(file);
        }
        catch (JsonException error)
        {
            Log.Warn($"{file} is damaged and starts anew; the next save keeps the old one as .broken: {error.Message}");
            values = new(StringComparer.Ordinal);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Before anything is written, the file is read again, so that nothing in it is lost.
            Log.Warn($"{file} can't be read: {error.Message}");
            values = new(StringComparer.Ordinal);
        }
        loaded = file;
    }

    static SortedDictionary<string, string> Read(string file)
    {
        SortedDictionary<string, string> found = new(StringComparer.Ordinal);
        if (!System.IO.File.Exists(file)) return found;
        string text = System.IO.File.ReadAllText(file);
        var stored = JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? [];
        foreach (var (key, value) in stored) found[key] = value ?? "";
        return found;
    }

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string Text(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public static int Int(string key, int otherwise = 0) =>
        int.TryParse(Text(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public static float Float(string key, float otherwise = 0) =>
        float.TryParse(Text(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public static void Set(string key, string value)
    {
        Values[key] = value;
        unsaved.Add(key);
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Remove(string key)
    {
        if (Values.Remove(key)) unsaved.Add(key);
    }

    /// <summary>
    /// Writes the file at once. If the disk is full or the folder read-only, play goes on, and the next save has it all.
    /// </summary>
    public static void Save()
    {
        try
        {
            TakeOthers();
            SafeFile.Write(File, JsonSerializer.Serialize(Values, readable));
            unsaved.Clear();
            failing = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!failing) Log.Warn($"{File} can't be written: {error.Message}");
            failing = true;
        }
    }

    /// <summary>
    /// Takes over what another copy of the program has saved meanwhile. Whoever adds to a stored list calls this before he reads it.
    /// </summary>
    public static void Refresh()
    {
        try { Join(); }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            // What we have in memory stays. The next save deals with the file.
        }
    }

    /// <summary>Like Refresh, but before a save: a damaged file is set aside.</summary>
    static void TakeOthers()
    {
        try { Join(); }
        catch (JsonException)
        {
            // Nothing can be learned from a damaged file, but somebody may still read what is in it.
            System.IO.File.Move(File, File + ".broken", overwrite: true);
        }
    }

    /// <summary>
    /// Reads the file again, since another copy of the program may have changed it, and puts only our own changes on top.
    /// </summary>
    static void Join()
    {
        var ours = Values;
        if (!System.IO.File.Exists(File)) return;
        var there = Read(File);
        foreach (string key in unsaved)
            if (ours.TryGetValue(key, out string? value)) there[key] = value;
            else there.Remove(key);
        values = there;
    }

    /// <summary>Called when the program ends: saves what hasn't been saved yet.</summary>
    internal static void Finish()
    {
        if (unsaved.Count > 0) Save();
    }
}
