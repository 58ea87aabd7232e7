using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>The scene: all objects, how it is loaded, and searches through it.</summary>
public static class Scenes
{
    /// <summary>
    /// Frames between two clean-ups of the component lists. Destroyed components there keep all that they refer to in memory.
    /// </summary>
    const int TIDY_EVERY = 600;

    /// <summary>The methods that build the scenes, by the scenes' numbers.</summary>
    static readonly SortedList<int, Action> builds = [];
    static readonly List<Destroyable> discarded = [];

    /// <summary>Number of the scene that is loaded after this frame; null for none.</summary>
    static int? wanted;

    internal static readonly List<SceneObject> roots = [];

    /// <summary>Raised each time a scene has been built.</summary>
    public static event Action? Loaded;

    /// <summary>Sets the method that builds the scene of this number. The game calls this before the run begins.</summary>
    public static void Define(int index, Action build) => builds[index] = build;

    /// <summary>Number of the scene that runs.</summary>
    public static int Current { get; private set; }

    /// <summary>Whether this frame is the last one of the present scene.</summary>
    public static bool Ending => wanted != null;

    /// <summary>
    /// Loads a scene after the running frame; the last call in a frame counts. Destroys all objects but the kept ones.
    /// Throws if there is no such scene.
    /// </summary>
    public static void Load(int index)
    {
        if (!builds.ContainsKey(index))
            throw new ArgumentOutOfRangeException(nameof(index), index, "There is no scene of this number.");
        wanted = index;
    }

    public static void Reload() => Load(Current);

    /// <summary>Loads the first scene, when the game has one.</summary>
    internal static void Begin()
    {
        Current = 0;
        if (!builds.ContainsKey(0)) return;
        Load(0);
        LoadWanted();
    }

    /// <summary>Carries out a load that was asked for; called between frames.</summary>
    internal static void LoadWanted()
    {
        if (wanted is not { } index) return;
        wanted = null;
        Clear(keptToo: false);
        Current = index;
        Time.SceneLoaded();
        try { builds[index](); }
        catch (Exception error) { Log.Exception(error); }
        SafeEvents.Raise(Loaded);
    }

    /// <summary>Destroys all objects, or all but the kept ones, last to first, also those that callbacks create meanwhile.</summary>
    internal static void Clear(bool keptToo)
    {
        while (roots.FindLast(o => keptToo || !o.Kept) is { } root) root.Destroy();
        DestroyDiscarded();
        foreach (var pass in Pass.All) pass.Prune();
        foreach (var kind in ComponentKind.All) kind.Prune();
    }

    /// <summary>
    /// All components of a type, derived ones too, in the order of their creation. Those that are switched off count as well, but
    /// those of inactive objects only with inactiveToo.
    /// </summary>
    public static T[] All<T>(bool inactiveToo = false) where T : class => [.. Collect<T>(typeof(T), inactiveToo)];
    public static Component[] All(Type type, bool inactiveToo = false) => [.. Collect<Component>(type, inactiveToo)];

    static List<T> Collect<T>(Type type, bool inactiveToo) where T : class
    {
        var found = new List<T>();
        AddAll(found, type, inactiveToo);
        return found;
    }

    /// <summary>Like All, but adds to an existing list and allocates nothing, for searches that are repeated.</summary>
    public static void AddAll<T>(List<T> found, Type type, bool inactiveToo = false) where T : class
    {
        int first = found.Count, kinds = 0;
        foreach (var kind in ComponentKind.All)
        {
            if (!type.IsAssignableFrom(kind.Type)) continue;
            var before = found.Count;
            kind.Collect(found, inactiveToo);
            if (found.Count > before) kinds++;
        }
        if (kinds >= 2) CollectionsMarshal.AsSpan(found)[first..].Sort(static (a, b) => NumberOf(a).CompareTo(NumberOf(b)));
    }

    static int NumberOf(object thing) => ((Destroyable)thing).id;

    /// <summary>The oldest component of a type; null if there is none.</summary>
    public static T? First<T>(bool inactiveToo = false) where T : class => Collect<T>(typeof(T), inactiveToo).FirstOrDefault();

    /// <summary>Every object, inactive ones too, in the order of the tree.</summary>
    public static List<SceneObject> Objects()
    {
        var found = new List<SceneObject>();
        foreach (var root in roots) root.Gather(found);
        return found;
    }

    public static ChildList Roots => new(roots);

    /// <summary>The first active object of this name, in the order of the tree.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in roots)
            if (root.FindActive(name) is { } found) return found;
        return null;
    }

    /// <summary>Every loaded asset of a type, also outside the scene.</summary>
    public static T[] LoadedAssets<T>() where T : Asset => [.. Asset.All<T>()];

    internal static void DestroyLater(Destroyable thing) => discarded.Add(thing);

    /// <summary>Destroys what was discarded in this frame. Called after the late pass, before rendering.</summary>
    internal static void DestroyDiscarded()
    {
        for (var i = 0; i < discarded.Count; i++)
            discarded[i].DiscardNow();
        discarded.Clear();
        if (Time.Frame % TIDY_EVERY != 0) return;
        foreach (var kind in ComponentKind.All) kind.Prune();
    }
}
