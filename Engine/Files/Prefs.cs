using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tarnwel.Engine;

/// <summary>Small settings kept between runs. What was stored as another kind of value counts as not stored.</summary>
public static class Prefs
{
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static SortedDictionary<string, string> values = [];
    static string? loaded;

    /// <summary>Something was set that no file has yet.</summary>
    static bool unsaved;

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
        (values, unsaved) = (new(StringComparer.Ordinal), false);
        try
        {
            if (System.IO.File.Exists(file))
                foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(System.IO.File.ReadAllText(file)) ?? [])
                    values[key] = value ?? "";
        }
        catch (JsonException error)
        {
            Log.Warn($"{file} is damaged and starts anew, the old one is kept as .broken: {error.Message}");
            System.IO.File.Move(file, file + ".broken", overwrite: true);
        }
        // Not before: a file that can't be read just now must not be written over with nothing.
        loaded = file;
    }

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string Text(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public static int Int(string key, int otherwise = 0) =>
        int.TryParse(Text(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public static float Float(string key, float otherwise = 0) =>
        float.TryParse(Text(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public static void Set(string key, string value) => (Values[key], unsaved) = (value, true);
    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Remove(string key) => unsaved |= Values.Remove(key);

    /// <summary>Writes at once; throws when that fails.</summary>
    public static void Save()
    {
        SafeFile.Write(File, JsonSerializer.Serialize(Values, readable));
        unsaved = false;
    }

    /// <summary>The program ends: what nobody has saved yet is kept too.</summary>
    internal static void Finish()
    {
        try
        {
            if (unsaved) Save();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{File} can't be written: {error.Message}");
        }
    }
}
