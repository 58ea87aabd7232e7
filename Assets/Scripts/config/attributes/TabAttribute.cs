using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Starts a tab on the section's page. It shows this field and those after it, up to the next field with this mark.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TabAttribute(string title) : Attribute
{
    /// <summary>For each section, the tab on which each of its fields is shown.</summary>
    [Lasting(Because.CACHE)]
    static readonly ConcurrentDictionary<Type, Dictionary<FieldInfo, string>> laid = new();

    public string Title { get; } = title;

    /// <summary>Returns the title of the tab that shows a field; null before the first mark.</summary>
    public static string Of(FieldInfo f) => laid.GetOrAdd(f.DeclaringType, Lay)[f];

    static Dictionary<FieldInfo, string> Lay(Type section)
    {
        string tab = null;
        return ConfigFields.Of(section).ToDictionary(f => f, f => tab = f.GetCustomAttribute<TabAttribute>()?.Title ?? tab);
    }
}
