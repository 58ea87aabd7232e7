using System.Reflection;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>
/// The living world as others see it: every public number, flag, choice, text and colour of every thing that a party keeps. It
/// never asks a thing for its record, so what a record forgets is still here.
/// </summary>
sealed class Census
{
    /// <summary>Differences that count as rounding: absolute, and as a share of a large number.</summary>
    const double ROUNDING = 0.011, ROUNDING_SHARE = 1e-5;

    /// <param name="What">Class.Member, Class/picture, or only the class if it has more or fewer things now.</param>
    /// <param name="Mended">Whether the living thing has come to the old value by now.</param>
    public sealed record Loss(string What, string Line, Func<bool> Mended);

    /// <summary>For each kind, the values of its things, from left to right.</summary>
    readonly Dictionary<Type, object[][]> kinds =
        Living().ToDictionary(kind => kind.Key, kind => kind.Select(thing => Values(thing)).ToArray());

    /// <summary>For each kind, the pictures that its things show, from left to right.</summary>
    readonly Dictionary<Type, string[][]> pictures =
        Living().ToDictionary(kind => kind.Key, kind => kind.Select(thing => Pictures(thing)).ToArray());

    /// <summary>What has changed in the living world since this census was taken.</summary>
    public List<Loss> Losses()
    {
        var now = Living();
        return [.. kinds.Keys.Union(now.Select(kind => kind.Key)).SelectMany(kind => Losses(kind, [.. now[kind]]))];
    }

    IEnumerable<Loss> Losses(Type kind, Component[] things)
    {
        var (before, members) = (kinds.GetValueOrDefault(kind, []), Members(kind));
        if (before.Length != things.Length)
            return [new(kind.Name, $"{kind.Name}: {before.Length} of them, then {things.Length}", () => false)];
        var changed =
            from i in Enumerable.Range(0, things.Length)
            from m in Enumerable.Range(0, members.Length)
            let was = before[i][m]
            let name = NameOf(members[m])
            where !Passing.Is(name) && !Passing.Is($"{kind.Name}.{members[m].Name}") && !Same(was, Read(members[m], things[i]))
            let whose = $"{name} of the {kind.Name} at {things[i].Object.Position.X:0}"
            select new Loss(name, $"{whose}: {was}, then {Read(members[m], things[i])}",
                () => things[i].Lives() && Same(was, Read(members[m], things[i])));
        return changed.Concat(things.SelectMany((thing, i) => Losses(thing, pictures[kind][i])));
    }

    /// <summary>Pictures that a thing has lost, and those that it didn't show before.</summary>
    static IEnumerable<Loss> Losses(Component thing, string[] before) =>
        from picture in before.Union(Pictures(thing))
        let was = before.Contains(picture)
        let name = $"{thing.GetType().Name}/{picture}"
        where !Passing.IsPicture(name) && Pictures(thing).Contains(picture) != was
        select new Loss(name, $"{name} at {thing.Object.Position.X:0} {(was ? "is gone" : "is new")}",
            () => thing.Lives() && Pictures(thing).Contains(picture) == was);

    /// <summary>The names of a thing's visible parts, each with the sheet that it shows.</summary>
    static string[] Pictures(Component thing) => Passing.Moves(thing) ? [] :
    [
        .. thing.Object.GetAll<SpriteRenderer>()
            .Where(static part => part is { Enabled: true, Color.A: > 0.01f } && part.Sprite.Lives())
            .Select(static part => $"{part.Object.Name} {part.Sprite.Texture.Name}").Distinct(),
    ];

    static ILookup<Type, Component> Living() =>
        Scenes.All<Component>(inactiveToo: true).Where(thing => Kept(thing.GetType()) && !Passing.IsDying(thing))
            .OrderBy(thing => Math.Round(thing.Object.Position.X)).ToLookup(thing => thing.GetType());

    static bool Kept(Type type) =>
        Array.Exists(type.GetMethods(), method => method.Name is "Capture" or "Restore") ||
        World.SAVED.Append(typeof(Cave)).Any(kept => kept.IsAssignableFrom(type));

    static object[] Values(Component thing) => Array.ConvertAll(Members(thing.GetType()), member => Read(member, thing));

    static MemberInfo[] Members(Type kind) =>
    [
        .. kind.GetMembers(BindingFlags.Public | BindingFlags.Instance)
            .Where(member => member.DeclaringType.Assembly == typeof(World).Assembly && member switch
            {
                FieldInfo field => Plain(field.FieldType),
                PropertyInfo property => property.CanRead && Plain(property.PropertyType) && property.GetIndexParameters() is [],
                _ => false,
            })
            .OrderBy(NameOf, StringComparer.Ordinal),
    ];

    static bool Plain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Color);

    static object Read(MemberInfo member, Component thing) =>
        member is FieldInfo field ? field.GetValue(thing) : ((PropertyInfo)member).GetValue(thing);

    /// <summary>The member's name after that of the class that first declares it.</summary>
    static string NameOf(MemberInfo member) =>
        $"{((member as PropertyInfo)?.GetMethod.GetBaseDefinition() ?? member).DeclaringType.Name}.{member.Name}";

    static float[] Parts(Color color) => [color.R, color.G, color.B, color.A];

    static bool Same(object a, object b)
    {
        if (Equals(a, b) || a is null or "" && b is null or "") return true;
        if (a is Color from && b is Color to) return Parts(from).Zip(Parts(to)).All(static part => Same(part.First, part.Second));
        if (a is not (float or double)) return false;
        var (x, y) = (Convert.ToDouble(a), Convert.ToDouble(b));
        return double.IsFinite(x) && Math.Abs(x - y) <= ROUNDING + ROUNDING_SHARE * Math.Abs(x);
    }
}
