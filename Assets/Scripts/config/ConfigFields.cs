using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>The fields of a configuration record in the order in which they are declared: the order of pages, rows and keys.</summary>
public static class ConfigFields
{
    [Lasting("what a type's declaration says")]
    static readonly ConcurrentDictionary<Type, FieldInfo[]> known = new();

    public static FieldInfo[] Of(Type type) => known.GetOrAdd(type, Read);

    static FieldInfo[] Read(Type type)
    {
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly);
        Array.Sort(fields, (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
        return fields;
    }

    public static bool Has<T>(this FieldInfo field) where T : Attribute => field.IsDefined(typeof(T), false);
}
