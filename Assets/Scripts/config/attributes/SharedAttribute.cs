using System.Reflection;

namespace Tarnwel;

/// <summary>Stands on a group's first field: the whole group has the same values in every box of its set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute
{
    public static bool Of(FieldInfo f)
    {
        if (f == null) return false;
        bool shared = false;
        foreach (var field in ConfigFields.Of(f.DeclaringType))
        {
            if (field.Has<GroupAttribute>()) shared = field.Has<SharedAttribute>();
            if (field == f) break;
        }
        return shared;
    }
}
