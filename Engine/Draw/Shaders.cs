namespace Tarnwel.Engine;

/// <summary>Names of shader values as small numbers, and the values that all materials share.</summary>
public static class Shaders
{
    static readonly Dictionary<string, int> ids = [];

    public static MaterialValues Values { get; } = new();

    public static int Id(string name)
    {
        if (!ids.TryGetValue(name, out int id)) ids[name] = id = ids.Count + 1;
        return id;
    }
}
