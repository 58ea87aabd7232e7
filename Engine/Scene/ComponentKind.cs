using System.Reflection;

namespace Tarnwel.Engine;

/// <summary>
/// The methods of a component that the engine calls. Each is named after its method without the "On", by which it is found.
/// </summary>
[Flags]
enum Callbacks
{
    Begin = 1,
    Frame = 2,
    Late = 4,
    Early = 8,
    Show = 16,
    Hide = 32,
    Focus = 64,
    Quit = 128,
    Overlay = 256,
}

/// <summary>What the engine knows about a component type, found out once, and the living components of that type.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> kinds = [];

    /// <summary>All types, in the order in which they first appeared.</summary>
    internal static readonly List<ComponentKind> All = [];

    readonly List<Component> members = [];
    readonly Callbacks callbacks;

    /// <summary>Destroyed components that are still in the list.</summary>
    int destroyed;

    public readonly Type Type;
    public readonly int Order;
    public readonly Pass[] Passes;

    /// <summary>One marker for each of the passes, made when the pass is first timed.</summary>
    public readonly Marker?[] Markers;

    public static ComponentKind Of(Type type)
    {
        if (kinds.TryGetValue(type, out var kind)) return kind;
        kinds[type] = kind = new(type);
        All.Add(kind);
        return kind;
    }

    ComponentKind(Type type)
    {
        Type = type;
        Order = type.GetCustomAttribute<RunOrderAttribute>(inherit: true)?.Order ?? 0;
        foreach (var callback in Enum.GetValues<Callbacks>())
            if (Overrides(type, callback)) callbacks |= callback;
        Passes = [.. Pass.All.Where(p => Has(p.Callback))];
        Markers = new Marker?[Passes.Length];
    }

    static bool Overrides(Type type, Callbacks callback)
    {
        const BindingFlags MEMBERS = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        Type[] arguments = callback == Callbacks.Focus ? [typeof(bool)] : [];
        var method = type.GetMethod("On" + callback, MEMBERS, arguments);
        return method?.DeclaringType != typeof(Component);
    }

    public bool Has(Callbacks callback) => (callbacks & callback) != 0;

    public void Enlist(Component component) => members.Add(component);

    /// <summary>
    /// Notes that a member was destroyed. Such members leave the list now and then, all at once: searching for each would cost
    /// more.
    /// </summary>
    public void CountDestroyed()
    {
        if (++destroyed >= 32 && destroyed * 2 >= members.Count) Prune();
    }

    public void Prune()
    {
        if (destroyed == 0) return;
        members.RemoveAll(static m => m.gone);
        destroyed = 0;
    }

    /// <summary>Adds the living members to a list, the oldest first.</summary>
    public void Collect<T>(List<T> found, bool inactiveToo) where T : class
    {
        foreach (var member in members)
            if (!member.gone && (inactiveToo || member.Object.ActiveInTree)) found.Add((T)(object)member);
    }
}
