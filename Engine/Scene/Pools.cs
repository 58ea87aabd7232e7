namespace Tarnwel.Engine;

/// <summary>Pools: lists of things that are hidden while nothing needs them, so that they can be used again.</summary>
public static class Pools
{
    /// <summary>Hides what this frame didn't need: all things after the first "used" ones.</summary>
    public static void HideFrom<T>(this List<T> pool, int used) where T : Component
    {
        for (int i = used; i < pool.Count; i++) pool[i].Object.Active = false;
    }

    /// <summary>Hides a thing that has done its work, until it is taken again.</summary>
    public static void Put<T>(this Stack<T> pool, T thing) where T : Component
    {
        thing.Object.Active = false;
        pool.Push(thing);
    }

    /// <summary>
    /// Takes a thing of the pool that stands on this stage, and shows it; null if there is
    /// none. Those on other stages are discarded.
    /// </summary>
    public static T? Take<T>(this Stack<T> pool, SceneObject stage) where T : Component
    {
        while (pool.TryPop(out var thing))
        {
            if (!thing.Lives()) continue;
            if (thing.Object.Parent == stage)
            {
                thing.Object.Active = true;
                return thing;
            }
            thing.Object.Discard();
        }
        return null;
    }
}
