using System.Reflection;

namespace Tarnwel.Art;

/// <summary>Every sheet that a class keeps in a static field, alone or in an array. Nothing else has to be listed anywhere.</summary>
static class Catalogue
{
    /// <summary>The sheets by name, each with the class it was found in.</summary>
    public static readonly (Sheet Sheet, string Owner)[] All = Find();

    static (Sheet, string)[] Find()
    {
        var found = new SortedDictionary<string, (Sheet Sheet, string Owner)>(StringComparer.Ordinal);
        foreach (var type in typeof(Catalogue).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters))
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!field.FieldType.IsAssignableTo(typeof(Sheet)) && !field.FieldType.IsAssignableTo(typeof(IEnumerable<Sheet>))) continue;
                foreach (var sheet in field.GetValue(null) is Sheet one ? [one] : (IEnumerable<Sheet>)field.GetValue(null)!)
                    if (!found.TryAdd(sheet.Name, (sheet, Outermost(type).Name)) && found[sheet.Name].Sheet != sheet)
                        throw new InvalidOperationException($"Two sheets are named {sheet.Name}: in {found[sheet.Name].Owner} and in {type.Name}.");
            }
        return [.. found.Values];
    }

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}
