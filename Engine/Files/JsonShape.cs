using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarnwel.Engine;

/// <summary>How values of a type are written in JSON. Worked out once per type.</summary>
sealed class JsonShape
{
    /// <summary>None: can't be written, so fields of such a type are left out. Whole: a whole number or an enum's value.</summary>
    internal enum Form { None, Bool, Whole, Float, Double, Text, Record, List, Array }

    /// <param name="Most">Most entries, for a list with a limit of its own.</param>
    internal readonly record struct Member(string Name, FieldInfo Field, JsonShape Shape, int? Most = null);

    static readonly ConcurrentDictionary<Type, JsonShape> known = new();
    static readonly ConcurrentDictionary<Type, JsonShape> roots = new();

    /// <summary>
    /// Types of the engine and of the class library that aren't marked [Serializable]: the keys for their fields.
    /// </summary>
    static readonly Dictionary<Type, string[]> plain = new()
    {
        [typeof(Vector2)] = ["x", "y"],
        [typeof(Vector3)] = ["x", "y", "z"],
        [typeof(Vector4)] = ["x", "y", "z", "w"],
        [typeof(Color)] = ["r", "g", "b", "a"],
        [typeof(Color32)] = ["r", "g", "b", "a"],
        [typeof(Rect)] = ["x", "y", "width", "height"],
        [typeof(RectInt)] = ["x", "y", "width", "height"],
    };

    readonly ConstructorInfo? constructor;
    Member[]? members;

    public Type Type { get; }
    public Form Kind { get; }

    /// <summary>Shape of the entries of a list or an array.</summary>
    public JsonShape? Element { get; }

    /// <summary>Found on first use, since a record may hold lists of its own kind.</summary>
    public Member[] Members => members ??= FindMembers();

    JsonShape(Type type, bool marked)
    {
        Type = type;
        Kind = FormOf(type, marked);
        if (Kind is Form.List) Element = Of(type.GetGenericArguments()[0]);
        if (Kind is Form.Array) Element = Of(type.GetElementType()!);
        if (Element?.Kind is Form.None or Form.List or Form.Array) Kind = Form.None;
        if (Kind == Form.Record)
            constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
    }

    public static JsonShape Of(Type type) => known.GetOrAdd(type, t => new JsonShape(t, IsMarked(t)));

    /// <summary>The shape of the outermost record, which needn't be marked [Serializable].</summary>
    public static JsonShape OfRoot(Type type) =>
        roots.GetOrAdd(type, t => Of(t) is { Kind: not Form.None } shape ? shape : new JsonShape(t, marked: true));

    /// <summary>Makes a new record with its default values.</summary>
    public object Make() =>
        constructor?.Invoke(null)
        ?? (Type.IsValueType ? Activator.CreateInstance(Type)! : RuntimeHelpers.GetUninitializedObject(Type));

    /// <summary>The entry that a list gets where the text has a value of the wrong type.</summary>
    public object Blank() => Kind == Form.Text ? "" : Make();

    static bool IsMarked(Type type) => plain.ContainsKey(type) || type.IsDefined(typeof(SerializableAttribute), inherit: false);

    static Form FormOf(Type type, bool marked)
    {
        if (type.IsEnum) return Form.Whole;
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.Boolean: return Form.Bool;
            case TypeCode.Single: return Form.Float;
            case TypeCode.Double: return Form.Double;
            case TypeCode.String: return Form.Text;
            case TypeCode.Object: break;
            case TypeCode.Char or TypeCode.Decimal or TypeCode.DateTime or TypeCode.DBNull or TypeCode.Empty: return Form.None;
            default: return Form.Whole;
        }
        if (type.IsSZArray) return Form.Array;
        if (type.IsGenericType) return type.GetGenericTypeDefinition() == typeof(List<>) ? Form.List : Form.None;
        bool hasFields = !type.IsAbstract && !type.IsArray && type != typeof(object) && !typeof(Delegate).IsAssignableFrom(type);
        return marked && hasFields ? Form.Record : Form.None;
    }

    Member[] FindMembers()
    {
        if (plain.TryGetValue(Type, out var names)) return FindPlain(names);
        var found = new List<Member>();
        for (var type = Type; type != null && type != typeof(object) && type != typeof(ValueType); type = type.BaseType)
            found.InsertRange(0, FindDeclared(type));
        return [.. found];
    }

    static IEnumerable<Member> FindDeclared(Type type) =>
        from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where !field.IsInitOnly && !field.IsDefined(typeof(NonSerializedAttribute), inherit: false)
        orderby field.MetadataToken
        let shape = Of(field.FieldType)
        where shape.Kind != Form.None
        select new Member(field.Name, field, shape, field.GetCustomAttribute<MostItemsAttribute>()?.Each);

    /// <summary>
    /// The members of a type in <see cref="plain"/>. Its fields, private ones too, lie in the order of the names given there.
    /// </summary>
    Member[] FindPlain(string[] names)
    {
        var fields = Type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        Array.Sort(fields, (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
        return [.. names.Select((name, i) => new Member(name, fields[i], Of(fields[i].FieldType)))];
    }
}
