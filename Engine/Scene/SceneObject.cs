namespace Tarnwel.Engine;

/// <summary>
/// A node of the scene's tree and its transform in one. Positions are in world units, y up; angles in degrees,
/// counter-clockwise; a negative scale mirrors everything below.
/// </summary>
public class SceneObject : Mortal
{
    readonly List<SceneObject> children = [];
    internal readonly List<Component> components = [];

    public SceneObject(string name = "", SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        parent?.children.Add(this);
    }

    public string Name { get; set; }
    public int Id => id;
    public string Tag { get; set; } = "Untagged";

    /// <summary>0 to 31, for the cameras' masks; not inherited.</summary>
    public int Layer { get; set; }

    /// <summary>Switched on itself; whether it runs depends on its parents too.</summary>
    public bool Active { get; set; } = true;
    public bool ActiveInTree => Active && (Parent?.ActiveInTree ?? true);

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>The place among the parent's children; can be set.</summary>
    public int Index { get; set; }

    public Vector2 Position { get; set; }

    /// <summary>Virtual, since a rectangle of the interface works it out from its parent's size: always ask for it anew.</summary>
    public virtual Vector2 LocalPosition { get; set; }
    public float Z { get; set; }
    public float LocalZ { get; set; }
    public float Angle { get; set; }
    public float LocalAngle { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;
    public Vector2 WorldScale => Scale;

    public Matrix4x4 LocalToWorld => Matrix4x4.Identity;
    public Matrix4x4 WorldToLocal => Matrix4x4.Identity;
    public Vector2 ToWorld(Vector2 local) => local;
    public Vector2 ToLocal(Vector2 world) => world;

    public void SetParent(SceneObject? parent, bool keepWorld = true) { }

    /// <summary>The first child of this name, or a path of names with slashes.</summary>
    public SceneObject? Find(string name) => null;

    public T Add<T>() where T : Component, new() => (T)Add(typeof(T));
    public Component Add(Type type) => throw new NotImplementedException();
    public T? Get<T>() where T : class => null;

    /// <summary>The component, added if it isn't there yet.</summary>
    public T Need<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All on this object and below, in the order of the tree.</summary>
    public T[] GetAll<T>(bool inactiveToo = false) where T : class => [];

    /// <summary>The nearest on this object or above.</summary>
    public T? GetAbove<T>(bool inactiveToo = false) where T : class => null;

    /// <summary>Survives scene loads: moves to the root and keeps its place, routines and sound.</summary>
    public void Keep() { }

    /// <summary>True while it survives scene loads; set false to hand it to the current scene.</summary>
    public bool Kept { get; set; }

    /// <summary>
    /// Place, angle or scale of this object changed: whatever is kept of its world transform, and of those below, is stale.
    /// The setters call it; so does the interface, when a rectangle moves its children by its size.
    /// </summary>
    internal virtual void Moved() { }

    /// <summary>
    /// Called when this object became active or inactive or got another parent, when its children came, went or changed places,
    /// and when a component on it was added, destroyed, enabled or disabled: the interface draws and lays out anew.
    /// </summary>
    internal virtual void Rearranged() { }

    internal override void Destroy() { }
}
