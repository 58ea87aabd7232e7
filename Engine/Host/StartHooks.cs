using System.Reflection;

namespace Tarnwel.Engine;

/// <summary>Finds the static methods marked with <see cref="OnStartAttribute"/>, in the layer and in all that uses it.</summary>
static class StartHooks
{
    const BindingFlags STATICS = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static List<(SceneStart When, MethodInfo Method)>? waiting;

    /// <summary>Each hook runs once in the life of the program. The order is that of the types' names, on every machine.</summary>
    public static void Run(SceneStart when)
    {
        waiting ??= [.. Find()];
        foreach (var hook in waiting.Where(h => h.When == when).ToArray())
        {
            waiting.Remove(hook);
            try { hook.Method.CreateDelegate<Action>()(); }
            catch (Exception error) { Log.Exception(error); }
        }
    }

    static IEnumerable<(SceneStart, MethodInfo)> Find() =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where UsesLayer(assembly)
        from type in assembly.GetTypes()
        orderby type.FullName
        from method in type.GetMethods(STATICS)
        let mark = method.GetCustomAttribute<OnStartAttribute>()
        where mark != null
        select (mark.When, method);

    static bool UsesLayer(Assembly assembly)
    {
        var own = typeof(StartHooks).Assembly;
        return assembly == own || assembly.GetReferencedAssemblies().Any(a => a.Name == own.GetName().Name);
    }
}
