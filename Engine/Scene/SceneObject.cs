namespace Tarnwel.Engine;

/// <summary>
/// A node of the scene's tree and its transform in one. Positions are in world units, y up; angles in degrees,
/// counter-clockwise; a negative scale mirrors everything below. This file holds the tree, its sibling files the transform, the
/// components and the destruction.
/// </summary>
public partial class SceneObject : Destroyable
{
    readonly List<SceneObject> children = [];

    /// <summary>Makes an object as the last child of its parent. A destroyed parent counts as none.</summary>
    public SceneObject(string name = "", SceneObject? parent = null)
    {
        Name = name;
        Parent = parent.Alive();
        activeInTree = Parent?.activeInTree ?? true;
        Siblings.Add(this);
        Parent?.Rearranged();
    }

    public string Name { get; set; }
    public int Id => id;

    /// <summary>"MainCamera" makes the object's camera <see cref="Camera.Main"/>. No other tag has an effect.</summary>
    public string Tag { get; set; } = "Untagged";

    /// <summary>Layer from 0 to 31, by which cameras choose what they show. Children don't inherit it.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }
    public ChildList Children => new(children);
    List<SceneObject> Siblings => Parent?.children ?? Scenes.roots;

    /// <summary>The place among the parent's children; can be set, and is kept within their number.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (gone) return;
            var siblings = Siblings;
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[value] == this) return;
            Leave(siblings);
            siblings.Insert(value, this);
            Parent?.Rearranged();
        }
    }

    /// <summary>Removes this object from the list. Most that leave are near its end, so the search begins there.</summary>
    void Leave(List<SceneObject> siblings) => siblings.RemoveAt(siblings.LastIndexOf(this));

    /// <summary>
    /// Makes this object the last child of another one. It keeps its place in the world, or else the one relative to its parent.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        parent = parent.Alive();
        if (gone || parent == Parent) return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new ArgumentException($"'{Name}' can't move below itself.", nameof(parent));

        var old = Parent;
        var place = keepWorld ? new WorldPlace(this) : default;
        Leave(Siblings);
        Parent = parent;
        Siblings.Add(this);
        if (parent != null) kept = false;
        MarkStale();
        if (keepWorld) place.PutBack(this);
        old?.Rearranged();
        parent?.Rearranged();
        Rearranged();
        SpreadActivity();
        // Also when nothing has changed: the old parent may be telling its children just now, and hadn't come to this one.
        TellActivity();
    }

    /// <summary>Returns the first child of this name, or what a path of names with slashes leads to; null if there is none.</summary>
    public SceneObject? Find(string name)
    {
        var slash = name.IndexOf('/');
        var first = slash < 0 ? name.AsSpan() : name.AsSpan(0, slash);
        foreach (var child in children)
        {
            if (!first.SequenceEqual(child.Name)) continue;
            if (slash < 0) return child;
            if (child.Find(name[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>
    /// Called when this object became active or inactive or got another parent, when its children came, went or changed places,
    /// and when a component on it was added, destroyed, enabled or disabled: the interface then draws and lays out again.
    /// </summary>
    internal virtual void Rearranged() { }

    /// <summary>Adds this object and all below it to the list.</summary>
    internal void Gather(List<SceneObject> found)
    {
        found.Add(this);
        foreach (var child in children) child.Gather(found);
    }

    /// <summary>Returns the first active object of this name, be it this one or any below it; null if there is none.</summary>
    internal SceneObject? FindActive(string name)
    {
        if (!activeInTree) return null;
        if (Name == name) return this;
        foreach (var child in children)
            if (child.FindActive(name) is { } found) return found;
        return null;
    }
}
