namespace Tarnwel.Engine;

/// <summary>Names of shader values as small numbers, and the values that all materials share.</summary>
public static class Shaders
{
    static readonly Dictionary<string, int> ids = [];

    /// <summary>The texture that sprites and meshes show.</summary>
    public static int MainTexture { get; } = Id("_MainTex");

    /// <summary>The picture of the light, for lit materials.</summary>
    internal static int Lights { get; } = Id("_Lights");

    /// <summary>The picture of what has been drawn so far, for materials that bend or mirror what lies behind them.</summary>
    internal static int Behind { get; } = Id("_Behind");

    public static MaterialValues Values { get; } = new();

    static readonly List<string> switches = [];

    /// <summary>Names of the switches that are on. Every change makes a new list.</summary>
    internal static string[] Switches { get; private set; } = [];

    /// <summary>
    /// Switches the parts of all shaders that stand between "#ifdef NAME" and "#endif". Each state is compiled when it is first
    /// drawn with, so use a switch only for what doesn't change while someone plays.
    /// </summary>
    public static void Switch(string name, bool on)
    {
        if (switches.Contains(name) == on) return;
        if (on) switches.Add(name);
        else switches.Remove(name);
        Switches = [.. switches.Order(StringComparer.Ordinal)];
    }

    /// <summary>Returns the number of a name, from 1; a new name gets the next one.</summary>
    public static int Id(string name)
    {
        if (!ids.TryGetValue(name, out int id)) ids[name] = id = ids.Count + 1;
        return id;
    }
}
