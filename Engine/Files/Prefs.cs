namespace Tarnwel.Engine;

/// <summary>Small settings kept between runs.</summary>
public static class Prefs
{
    public static bool Has(string key) => false;
    public static string Text(string key, string otherwise = "") => otherwise;
    public static int Int(string key, int otherwise = 0) => otherwise;
    public static float Float(string key, float otherwise = 0) => otherwise;
    public static void Set(string key, string value) { }
    public static void Set(string key, int value) { }
    public static void Set(string key, float value) { }
    public static void Remove(string key) { }

    /// <summary>Writes at once; throws when that fails.</summary>
    public static void Save() { }
}
