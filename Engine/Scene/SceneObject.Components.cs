namespace Tarnwel.Engine;

// The object's components, whether they run, and how the object is destroyed.
public partial class SceneObject
{
    internal readonly List<Component> components = [];
    bool active = true, activeInTree, kept;

    /// <summary>True as soon as Destroy has begun; "gone" only follows after all callbacks.</summary>
    bool ending;

    /// <summary>
    /// Whether this object itself is switched on. It is active in the tree only if all objects above it are switched on too.
    /// </summary>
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

    /// <summary>Whether this object and all above it are active.</summary>
    public bool ActiveInTree => activeInTree;

    /// <summary>
    /// Updates the state of everything below first, and only then runs the callbacks, since they may switch objects again.
    /// </summary>
    void ActivityChanged()
    {
        if (SpreadActivity()) TellActivity();
    }

    /// <summary>Updates the state here and below; returns whether it changed here.</summary>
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
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            component.StartOrStop();
            if (HasLeft(components, i, component)) i = -1;
        }
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            child.TellActivity();
            if (HasLeft(children, i, child)) i = -1;
        }
    }

    /// <summary>
    /// Whether a callback has taken something out of the list. Others have moved up then, and the walk must start again: those
    /// that know already aren't told twice.
    /// </summary>
    static bool HasLeft<T>(List<T> list, int index, T last) where T : class => index >= list.Count || list[index] != last;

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

    /// <summary>The component of this type, added if it isn't there yet.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All components of a type on this object and below, enabled or not, in the order of the tree.</summary>
    /// <param name="inactiveToo">Whether to look at objects that aren't active, too.</param>
    public T[] GetAll<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        GetAll(found, inactiveToo);
        return [.. found];
    }

    /// <summary>Like the other GetAll, but adds to the caller's list and allocates nothing.</summary>
    public void GetAll<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (!activeInTree && !inactiveToo) return;
        foreach (var component in components)
            if (component is T wanted) found.Add(wanted);
        foreach (var child in children) child.GetAll(found, inactiveToo);
    }

    /// <summary>The nearest component of a type on this object or above.</summary>
    public T? GetAbove<T>(bool inactiveToo = false) where T : class
    {
        for (var o = this; o != null; o = o.Parent)
            if ((o.activeInTree || inactiveToo) && o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// Lets the object survive scene loads. It moves to the root of the tree and keeps its place, routines and sound.
    /// </summary>
    public void Keep() => Kept = true;

    /// <summary>
    /// True if this object, or one above it, survives scene loads. Set it to false to hand the object to the current scene.
    /// </summary>
    public bool Kept
    {
        get => Parent?.Kept ?? kept;
        set
        {
            if (value) SetParent(null);
            kept = value;
        }
    }

    /// <summary>
    /// The last child or component that isn't being destroyed yet. Asked again after each one, since callbacks can add others.
    /// </summary>
    Destroyable? NextToGo => (Destroyable?)children.FindLast(static c => !c.ending) ?? components.FindLast(static c => !c.ending);

    /// <summary>
    /// Destroys the object and everything below it, last to first. While callbacks run, the object itself still counts as alive
    /// and keeps its place in the tree.
    /// </summary>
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
