using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>Marks a group by its first field: all boxes of the set share the group's values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute
{
    [Lasting(Because.CACHE)]
    static readonly ConcurrentDictionary<Type, HashSet<FieldInfo>> laid = new();

    public static bool Of(FieldInfo f) => f != null && laid.GetOrAdd(f.DeclaringType, Lay).Contains(f);

    static HashSet<FieldInfo> Lay(Type box)
    {
        bool shared = false;
        return [.. ConfigFields.Of(box).Where(f => shared = f.Has<GroupAttribute>() ? f.Has<SharedAttribute>() : shared)];
    }
}
