using System.Collections.Concurrent;
using System.Reflection;

namespace Tarnwel;

/// <summary>
/// Marks the first field of a group of settings that are the same for all biomes, or for all kinds of walkers, though their
/// section has values of its own for each (see <see cref="BiomeSectionAttribute"/>).
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute
{
    [Lasting(Because.CACHE)]
    static readonly ConcurrentDictionary<Type, HashSet<FieldInfo>> sharedIn = new();

    /// <summary>Whether a setting belongs to such a group.</summary>
    public static bool Of(FieldInfo f) => f != null && sharedIn.GetOrAdd(f.DeclaringType, FindShared).Contains(f);

    static HashSet<FieldInfo> FindShared(Type section)
    {
        // A group begins at a field with a GroupAttribute, which alone tells whether the group is shared.
        bool shared = false;
        return [.. ConfigFields.Of(section).Where(f => shared = f.Has<GroupAttribute>() ? f.Has<SharedAttribute>() : shared)];
    }
}
