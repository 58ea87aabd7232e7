using System.Reflection;

namespace Tarnwel;

/// <summary>Counts the components that are called in every frame.</summary>
static class ScriptCensus
{
    [Lasting(Because.CACHE)] static readonly Dictionary<(Type, bool), bool> ticks = [];

    /// <summary>How many of each class run now, the most numerous first.</summary>
    /// <param name="fixedToo">Those that have only a fixed step count as well.</param>
    public static List<KeyValuePair<string, int>> Take(bool fixedToo) =>
    [
        .. Scenes.All<Component>().Where(script => script.Enabled && Ticks(script.GetType(), fixedToo))
            .CountBy(script => script.GetType().Name).OrderByDescending(kind => kind.Value),
    ];

    static bool Ticks(Type type, bool fixedToo)
    {
        if (ticks.TryGetValue((type, fixedToo), out bool known)) return known;
        return ticks[(type, fixedToo)] = Has(type, "OnFrame") || Has(type, "OnLate") || fixedToo && Has(type, "OnFixed");
    }

    /// <summary>Whether a class has its own version of a callback.</summary>
    static bool Has(Type type, string callback)
    {
        const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(callback, ANY, [])?.DeclaringType != typeof(Component);
    }
}
