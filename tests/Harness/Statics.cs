using System.ComponentModel;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Tarnwel.Harness;

/// <summary>
/// A copy of all static fields of the engine and the game at one moment, with everything that can be reached from them. Going
/// back to it is like a new start of the program: nothing that a test has left in memory is there afterwards.
/// </summary>
public sealed class Statics
{
    const BindingFlags OWN = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Longer arrays of bytes are not copied: most are the pixels of loaded pictures, which nobody paints on.</summary>
    const int MOST_BYTES = 4096;

    static readonly Assembly[] PROGRAM =
    [
        .. typeof(Statics).Assembly.GetReferencedAssemblies()
            .Where(name => name.Name.StartsWith(nameof(Tarnwel), StringComparison.Ordinal)).Select(Assembly.Load),
    ];

    static readonly FieldInfo[] ROOTS = FindRoots();
    static readonly Dictionary<Type, Shape> shapes = [];
    static readonly Dictionary<Type, bool> holders = [];
    static readonly Func<object, object> clone =
        typeof(object).GetMethod(nameof(MemberwiseClone), OWN | BindingFlags.Instance).CreateDelegate<Func<object, object>>();

    /// <param name="Leads">The fields through which more state can be reached.</param>
    sealed record Shape(FieldInfo[] Fields, FieldInfo[] Leads);

    readonly object[] values = Array.ConvertAll(ROOTS, field => field.GetValue(null));
    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public Statics()
    {
        var waiting = new Stack<object>(values);
        while (waiting.TryPop(out object thing))
            if (thing != null) Copy(thing, waiting);
    }

    /// <summary>
    /// Gives all statics their old values. Objects are filled in place, as read-only statics go on pointing at them.
    /// </summary>
    public void GoBack()
    {
        for (int i = 0; i < ROOTS.Length; i++)
            if (!ROOTS[i].IsInitOnly) ROOTS[i].SetValue(null, values[i]);
        foreach (var (thing, copy) in copies)
        {
            if (thing is Array array) Array.Copy((Array)copy, array, array.Length);
            else
                foreach (var field in ShapeOf(thing.GetType()).Fields) field.SetValue(thing, field.GetValue(copy));
        }
    }

    void Copy(object thing, Stack<object> waiting)
    {
        var type = thing.GetType();
        if (!HoldsState(type) || thing is byte[] { Length: > MOST_BYTES } || copies.ContainsKey(thing)) return;
        if (!type.IsValueType) copies[thing] = clone(thing);
        if (thing is not Array array)
            foreach (var field in ShapeOf(type).Leads) waiting.Push(field.GetValue(thing));
        else if (Leads(type.GetElementType()))
            foreach (object item in array) waiting.Push(item);
    }

    /// <summary>
    /// True for the program's own types and for containers; false for delegates and for the runtime's files, threads and types.
    /// </summary>
    static bool HoldsState(Type type)
    {
        if (!holders.TryGetValue(type, out bool holds)) holders[type] = holds = CanChange(type);
        return holds;
    }

    static bool CanChange(Type type) =>
        !type.IsSubclassOf(typeof(Delegate)) && !type.IsDefined(typeof(ImmutableObjectAttribute)) &&
        (type.IsArray || type.IsValueType || PROGRAM.Contains(type.Assembly) || type == typeof(StringBuilder) ||
         type == typeof(Random) || type.DeclaringType == typeof(Random) ||
         type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Lazy<>) ||
         type.IsGenericType && type.Namespace?.StartsWith("System.Collections") == true);

    static bool Leads(Type type) =>
        !type.IsPrimitive && !type.IsPointer && !type.IsFunctionPointer && type != typeof(string) &&
        (!type.IsValueType || ShapeOf(type).Leads.Length > 0);

    static Shape ShapeOf(Type type)
    {
        if (shapes.TryGetValue(type, out var shape)) return shape;
        FieldInfo[] fields = [.. WithBases(type).SelectMany(t => t.GetFields(OWN | BindingFlags.Instance))];
        return shapes[type] = new(fields, Array.FindAll(fields, field => Leads(field.FieldType)));
    }

    /// <summary>
    /// Finds all static fields. Static constructors run first, as one that ran in the middle of a test would escape the copy.
    /// Types with a "&lt;" in their names are left out: the compiler makes them, and keeps only constants and lambdas there.
    /// </summary>
    static FieldInfo[] FindRoots()
    {
        Type[] types =
        [
            .. PROGRAM.SelectMany(assembly => assembly.GetTypes()).SelectMany(WithBases).Distinct()
                .Where(type => PROGRAM.Contains(type.Assembly) && !type.ContainsGenericParameters)
                .Where(type => !type.FullName.Contains('<')),
        ];
        foreach (var type in types) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        return [.. types.SelectMany(type => type.GetFields(OWN | BindingFlags.Static)).Where(field => !field.IsLiteral)];
    }

    static IEnumerable<Type> WithBases(Type type)
    {
        for (; type != null; type = type.BaseType) yield return type;
    }
}
