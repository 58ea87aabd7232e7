using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>A configuration record's fields as declared: the order of pages, rows and keys.</summary>
public static class ConfigFields
{
    [Lasting(Because.CACHE)]
    static readonly ConcurrentDictionary<Type, FieldInfo[]> known = new();

    /// <summary>Asking a field for its marks is slow, and loading asks thousands of them.</summary>
    static class Marks<T> where T : Attribute
    {
        [Lasting(Because.CACHE)]
        public static readonly ConcurrentDictionary<Type, (FieldInfo, T)[]> Known = new();
    }

    public static FieldInfo[] Of(Type type) => known.GetOrAdd(type, Read);

    /// <summary>The fields that carry a mark, with it.</summary>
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
