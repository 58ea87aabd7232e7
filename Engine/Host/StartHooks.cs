using System.Reflection;

namespace Tarnwel.Engine;

/// <summary>Finds the static methods marked with <see cref="OnStartAttribute"/>, in the engine and in all that uses it.</summary>
static class StartHooks
{
    const BindingFlags STATICS = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static Task<List<(SceneStart When, MethodInfo Method)>>? waiting;

    /// <summary>Begins to look for the hooks, on another thread.</summary>
    public static void Seek() => waiting ??= Task.Run(static () => Find().ToList());

    /// <summary>
    /// Runs the hooks of one moment, in the order of their types' names. Each runs once in the life of the program.
    /// </summary>
    public static void Run(SceneStart when)
    {
        Seek();
        var hooks = waiting!.Result;
        foreach (var hook in hooks.Where(h => h.When == when).ToArray())
        {
            hooks.Remove(hook);
            try { hook.Method.CreateDelegate<Action>()(); }
            catch (Exception error) { Log.Exception(error); }
        }
    }

    static IEnumerable<(SceneStart, MethodInfo)> Find() =>
        from assembly in AppDomain.CurrentDomain.GetAssemblies()
        where UsesEngine(assembly)
        from type in assembly.GetTypes()
        // Types that the compiler adds are half of all, and have no hooks.
        where !type.Name.StartsWith('<')
        orderby type.FullName
        from method in type.GetMethods(STATICS)
        let mark = method.GetCustomAttribute<OnStartAttribute>()
        where mark != null
        select (mark.When, method);

    static bool UsesEngine(Assembly assembly)
    {
        var own = typeof(StartHooks).Assembly;
        return assembly == own || assembly.GetReferencedAssemblies().Any(a => a.Name == own.GetName().Name);
    }
}
