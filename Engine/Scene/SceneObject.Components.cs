namespace Tarnwel.Engine;

// What stands on the object, whether it runs, and how it ends.
public partial class SceneObject
{
    internal readonly List<Component> components = [];
    bool active = true, activeInTree, kept, ending;

    /// <summary>Switched on itself; whether it runs depends on its parents too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || gone) return;
            active = value;
            ActivityChanged();
        }
    }

    public bool ActiveInTree => activeInTree;

    /// <summary>First the whole tree knows where it stands, then the callbacks run; they may switch things again.</summary>
    void ActivityChanged()
    {
        if (SpreadActivity()) TellActivity();
    }

    bool SpreadActivity()
    {
        var now = active && !ending && (Parent?.activeInTree ?? true);
        if (now == activeInTree) return false;
        activeInTree = now;
        Rearranged();
        foreach (var child in children) child.SpreadActivity();
        return true;
    }

    void TellActivity()
    {
        for (var i = 0; i < components.Count; i++) components[i].Review();
        for (var i = 0; i < children.Count; i++) children[i].TellActivity();
    }

    public T Add<T>() where T : Component, new() => (T)Join(new T());
    public Component Add(Type type) => Join((Component)Activator.CreateInstance(type)!);

    /// <summary>A new child that shows a sprite: one layer of a thing's picture.</summary>
    /// <param name="at">its place within this object</param>
    public SpriteRenderer AddSprite(
        string name, Material? material = null, int order = 0, Sprite? sprite = null, Vector2 at = default, bool shown = true)
    {
        var layer = new SceneObject(name, this) { LocalPosition = at }.Add<SpriteRenderer>();
        (layer.Sprite, layer.Material, layer.Order, layer.Enabled) = (sprite, material, order, shown);
        return layer;
    }

    Component Join(Component component)
    {
        if (gone) throw new InvalidOperationException($"'{Name}' is destroyed: it can't take a {component.GetType().Name}.");
        components.Add(component);
        component.Begin(this);
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted) return wanted;
        return null;
    }

    /// <summary>The component, added if it isn't there yet.</summary>
    public T Need<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All on this object and below, in the order of the tree.</summary>
    public T[] GetAll<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        GetAll(found, inactiveToo);
        return [.. found];
    }

    /// <summary>Adds them to a list of the caller's, which allocates nothing.</summary>
    public void GetAll<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (!activeInTree && !inactiveToo) return;
        foreach (var component in components)
            if (component is T wanted) found.Add(wanted);
        foreach (var child in children) child.GetAll(found, inactiveToo);
    }

    /// <summary>The nearest on this object or above.</summary>
    public T? GetAbove<T>(bool inactiveToo = false) where T : class
    {
        for (var o = this; o != null; o = o.Parent)
            if ((o.activeInTree || inactiveToo) && o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Survives scene loads: moves to the root and keeps its place, routines and sound.</summary>
    public void Keep() => Kept = true;

    /// <summary>True while it, or what it stands below, survives scene loads; set false to hand it to the current scene.</summary>
    public bool Kept
    {
        get => Parent?.Kept ?? kept;
        set
        {
            if (value) SetParent(null);
            kept = value;
        }
    }

    /// <summary>Asked again after each, since callbacks can still add something. What is going already sees to itself.</summary>
    Destroyable? NextToGo => (Destroyable?)children.FindLast(static c => !c.ending) ?? components.FindLast(static c => !c.ending);

    /// <summary>Takes everything below along, last to first. Callbacks still find the object as it was.</summary>
    internal override void Destroy()
    {
        if (ending) return;
        ending = true;
        ActivityChanged();
        while (NextToGo is { } next) next.Destroy();
        gone = true;
        Leave(Siblings);
        Parent?.Rearranged();
    }
}
