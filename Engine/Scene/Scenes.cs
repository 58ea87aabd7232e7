namespace Tarnwel.Engine;

/// <summary>The scene: all objects, how it is loaded, and searches through it.</summary>
public static class Scenes
{
    /// <summary>After a scene has woken, each time.</summary>
    public static event Action? Loaded;

    /// <summary>What building the scene of this number means; the game gives it before the run begins.</summary>
    public static void Define(int index, Action build) { }

    public static int Current => 0;
    public static int Count => 0;

    /// <summary>Loads after the running frame. Destroys everything but statics and kept objects.</summary>
    public static void Load(int index) => Loaded?.Invoke();
    public static void Reload() => Load(Current);

    /// <summary>All components of a type, derived ones too, in the order of their creation.</summary>
    public static T[] All<T>(bool inactiveToo = false) where T : class => [];
    public static Component[] All(Type type, bool inactiveToo = false) => [];
    public static T? First<T>(bool inactiveToo = false) where T : class => null;
    public static IReadOnlyList<SceneObject> Roots => [];
    public static SceneObject? Find(string name) => null;

    /// <summary>Every loaded texture, sprite, material, mesh and clip, also outside the scene.</summary>
    public static T[] LoadedAssets<T>() where T : Asset => [];

    internal static void DestroyLater(Mortal thing) { }
}
