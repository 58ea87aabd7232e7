using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarnwel;

/// <summary>
/// Puts every [Party] static back to its first value when a new world wakes, also after loading or a flight to another biome.
/// Complains about statics that are marked neither [Party] nor [Lasting].
/// </summary>
public static class PartyState
{
    const BindingFlags OWN_STATICS =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// A static and its first value; Set is the setter if it is a property. With null as the value, a collection that is in the
    /// static by then is emptied, an array cleared, and anything else gives way to null.
    /// </summary>
    public record struct Start(FieldInfo Field, MethodInfo Set, object Value);

    /// <summary>The [Party] statics as they were when the first world woke; null until then.</summary>
    [Lasting("сам сторож: начало первой партии")]
    static List<Start> start;

    /// <summary>The statics that are marked as a party's, and the names of those without a mark.</summary>
    [Lasting(Because.PROGRAM)]
    static Task<(MemberInfo[] Party, List<string> Loose)> marks;

    /// <summary>Looks for the marks while the window opens.</summary>
    [OnStart(SceneStart.Before)]
    static void ReadMarks() => marks ??= Task.Run(static () =>
    {
        MemberInfo[] all = [.. Members()];
        return (all.Where(m => m.IsDefined(typeof(PartyAttribute))).ToArray(), Loose(all));
    });

    /// <summary>Called when a world wakes. The first call notes the first values, and each later one puts them back.</summary>
    public static void Begin()
    {
        if (start == null)
        {
            ReadMarks();
            start = [.. marks.Result.Party.Select(Snapshot)];
            Audit();
            return;
        }
        foreach (var entry in start) PutBack(entry);
    }

    /// <summary>The game's statics that hold state, by type, fields before properties.</summary>
    public static IEnumerable<MemberInfo> Members()
    {
        foreach (var type in typeof(PartyState).Assembly.GetTypes())
        {
            if (type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.ContainsGenericParameters) continue;
            foreach (var field in type.GetFields(OWN_STATICS))
                if (!field.IsLiteral && !field.IsDefined(typeof(CompilerGeneratedAttribute)) && Counts(field)) yield return field;
            foreach (var property in type.GetProperties(OWN_STATICS))
                if (property.GetMethod is { } get && property.SetMethod != null && get.IsDefined(typeof(CompilerGeneratedAttribute)))
                    yield return property;
        }
    }

    public static Start Snapshot(MemberInfo member)
    {
        if (member is PropertyInfo property) return new(Field: null, property.SetMethod, property.GetValue(null));
        var field = (FieldInfo)member;
        object value = field.GetValue(null);
        bool emptied = Clearable(value) || field.IsInitOnly && value is Array;
        return new(field, null, emptied ? null : value);
    }

    /// <summary>Whether a value is a collection that can be emptied; arrays don't count.</summary>
    public static bool Clearable(object v) =>
        v is IEnumerable and not string and not Array && v.GetType().GetMethod("Clear", Type.EmptyTypes) != null;

    /// <summary>
    /// Statics without a mark, as Type.Member. Constants, things of a scene, assets and the only thing of a kind (I) need none.
    /// </summary>
    static List<string> Loose(MemberInfo[] members) =>
    [
        .. members
            .Where(m => !m.IsDefined(typeof(PartyAttribute)) && !m.IsDefined(typeof(LastingAttribute)))
            .Where(m => m.Name != "I" && !typeof(Destroyable).IsAssignableFrom(TypeOf(m)) && !Caps(m.Name))
            .Select(m => m.DeclaringType.Name + "." + m.Name),
    ];

    /// <summary>Whether a name is written like that of a constant, without small letters.</summary>
    public static bool Caps(string name) => !name.Any(char.IsLower);

    static void Audit()
    {
        foreach (string name in marks.Result.Loose)
            Log.Exception(new InvalidOperationException(
                $"Состояние партии: флажок «{name}» не решил, переживает ли он перезапуск. " +
                "Пометьте [Party] (новая партия начинает его заново) или [Lasting(\"почему\")] (переживает нарочно)."));
    }

    // Whether a field holds state. A read-only collection keeps its reference, but its contents are state. Read-only arrays are
    // nearly all tables, so they count only if they are marked.
    static bool Counts(FieldInfo field) =>
        !field.IsInitOnly || field.IsDefined(typeof(PartyAttribute)) ||
        typeof(IEnumerable).IsAssignableFrom(field.FieldType) && !field.FieldType.IsArray && field.FieldType != typeof(string);

    static Type TypeOf(MemberInfo member) => member is FieldInfo f ? f.FieldType : ((PropertyInfo)member).PropertyType;

    static void PutBack(Start entry)
    {
        object now = entry.Field?.GetValue(null);
        if (entry.Field == null) entry.Set.Invoke(null, [entry.Value]);
        else if (entry.Value != null || now == null) entry.Field.SetValue(null, entry.Value);
        else if (now is Array array) Array.Clear(array);
        else if (Clearable(now)) now.GetType().GetMethod("Clear", Type.EmptyTypes).Invoke(now, null);
        else entry.Field.SetValue(null, null);
    }
}
