using System.Reflection;

namespace Tarnwel;

/// <summary>Counts the components that are called in every frame.</summary>
static class ScriptCensus
{
    [Lasting(Because.CACHE)] static readonly Dictionary<(Type Class, bool EarlyToo), bool> ticks = [];

    /// <summary>How many of each class run now, the most numerous first.</summary>
    /// <param name="earlyToo">Whether to count components too that only have an early step.</param>
    public static List<KeyValuePair<string, int>> Take(bool earlyToo) =>
    [
        .. Scenes.All<Component>().Where(script => script.Enabled && Ticks(script.GetType(), earlyToo))
            .CountBy(script => script.GetType().Name).OrderByDescending(kind => kind.Value),
    ];

    static bool Ticks(Type type, bool earlyToo)
    {
        if (ticks.TryGetValue((type, earlyToo), out bool known)) return known;
        return ticks[(type, earlyToo)] = Has(type, "OnFrame") || Has(type, "OnLate") || earlyToo && Has(type, "OnEarly");
    }

    /// <summary>Whether a class has its own version of a callback.</summary>
    static bool Has(Type type, string callback)
    {
        const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(callback, ANY, [])?.DeclaringType != typeof(Component);
    }
}
