using System.Reflection;

namespace Tarnwel;

/// <summary>This field and those after it, up to the next such mark, stand on one tab of the section's page.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TabAttribute(string title) : Attribute
{
    public string Title { get; } = title;

    /// <summary>The tab on which a field stands; none before the first mark.</summary>
    public static string Of(FieldInfo f)
    {
        string tab = null;
        foreach (var field in ConfigFields.Of(f.DeclaringType))
        {
            tab = field.GetCustomAttribute<TabAttribute>()?.Title ?? tab;
            if (field == f) break;
        }
        return tab;
    }
}
