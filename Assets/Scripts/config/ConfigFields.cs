using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// The fields of a configuration record as declared: also the order of the settings' pages and rows, and of the file's keys.
/// </summary>
public static class ConfigFields
{
    [Lasting(Because.CACHE)]
    static readonly ConcurrentDictionary<Type, FieldInfo[]> known = new();

    /// <summary>A store of the fields' attributes. Reading them is slow, and loading reads thousands.</summary>
    static class Marks<T> where T : Attribute
    {
        [Lasting(Because.CACHE)]
        public static readonly ConcurrentDictionary<Type, (FieldInfo, T)[]> Known = new();
    }

    public static FieldInfo[] Of(Type type) => known.GetOrAdd(type, Read);

    /// <summary>Returns the fields that carry an attribute, together with it.</summary>
    public static (FieldInfo Field, T Mark)[] Marked<T>(Type type) where T : Attribute =>
        Marks<T>.Known.GetOrAdd(type, t => [.. Of(t).Where(Has<T>).Select(f => (f, f.GetCustomAttribute<T>()))]);

    public static bool Has<T>(this FieldInfo field) where T : Attribute => field.IsDefined(typeof(T), false);

    /// <summary>The sections of <see cref="GameConfig"/>.</summary>
    public static IEnumerable<FieldInfo> Sections => Marked<SectionAttribute>(typeof(GameConfig)).Select(s => s.Field);

    static FieldInfo[] Read(Type type)
    {
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly);
        Array.Sort(fields, (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
        return fields;
    }
}
