using System.Reflection;

namespace Tarnwel.Art;

/// <summary>
/// Every sheet that a class keeps in a static field, alone or in an array. Nothing else has to be listed anywhere.
/// </summary>
static class Catalogue
{
    const BindingFlags OwnStatics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The sheets that the game gets, by name, each with the outermost class around it.</summary>
    public static readonly (Sheet Sheet, string Owner)[] Shipped = Find(notInGame: false);

    /// <summary>The shipped sheets, and those of the art tool's own scenes whose names the game hasn't taken.</summary>
    public static readonly (Sheet Sheet, string Owner)[] All =
        [.. Shipped.UnionBy(Find(notInGame: true), c => c.Sheet.Name).OrderBy(c => c.Sheet.Name, StringComparer.Ordinal)];

    static (Sheet Sheet, string Owner)[] Find(bool notInGame)
    {
        var found = new SortedDictionary<string, (Sheet Sheet, string Owner)>(StringComparer.Ordinal);
        foreach (var type in typeof(Catalogue).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters))
            foreach (var field in type.GetFields(OwnStatics).Where(f => (NotInGame(type) || NotInGame(f)) == notInGame))
                foreach (var sheet in SheetsIn(field))
                    if (!found.TryAdd(sheet.Name, (sheet, Outermost(type).Name)) && found[sheet.Name].Sheet != sheet)
                        throw new InvalidOperationException(
                            $"Two sheets are named {sheet.Name}: in {found[sheet.Name].Owner} and in {type.Name}.");
        return [.. found.Values];
    }

    static IEnumerable<Sheet> SheetsIn(FieldInfo field) =>
        field.FieldType == typeof(Sheet) ? [(Sheet)field.GetValue(null)!]
        : field.FieldType.IsAssignableTo(typeof(IEnumerable<Sheet>)) ? (IEnumerable<Sheet>)field.GetValue(null)! : [];

    static bool NotInGame(MemberInfo member) => member.IsDefined(typeof(NotInGameAttribute));

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;
}
