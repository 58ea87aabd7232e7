namespace Tarnwel.Engine;

/// <summary>Something loaded or made in code that outlives scenes until its owner discards it.</summary>
public abstract class Asset : Destroyable
{
    static readonly List<WeakReference<Asset>> made = [];

    /// <summary>Length of that list at which references to destroyed or collected assets are taken out of it.</summary>
    static int tidyAt = 1024;

    private protected Asset()
    {
        lock (made)
        {
            if (made.Count >= tidyAt) Tidy();
            made.Add(new(this));
        }
    }

    public string Name { get; set; } = "";
    public int Id => id;

    internal override void Destroy() => gone = true;

    static void Tidy()
    {
        made.RemoveAll(w => !w.TryGetTarget(out var asset) || asset.gone);
        tidyAt = Math.Max(1024, made.Count * 2);
    }

    /// <summary>All that exist, in the order of their making.</summary>
    internal static List<T> All<T>() where T : Asset
    {
        var found = new List<T>();
        lock (made)
            foreach (var w in made)
                if (w.TryGetTarget(out var asset) && !asset.gone && asset is T wanted) found.Add(wanted);
        return found;
    }
}
