namespace Tarnwel.Engine;

// The transform. A change marks the world placements of the object and everything below it as stale; the next reader computes
// them once. Nothing is computed while nothing changes.
public partial class SceneObject
{
    /// <summary>The local placement; <see cref="UiObject"/> writes it from its anchors in <see cref="Settle"/>.</summary>
    private protected double localX, localY;
    private protected float localZ, localAngle;
    private protected Vector2 scale = Vector2.One;

    Placement world = Placement.Origin;

    /// <summary>Whether the world placement is out of date.</summary>
    bool stale = true;
    int version;

    /// <summary>Where the object stands, computed only after a change. For the drawing, which wants it by reference.</summary>
    internal ref readonly Placement World
    {
        get
        {
            if (stale) Refresh();
            return ref world;
        }
    }

    /// <summary>
    /// A number that changes with every change of the world placement. A renderer or a light keeps the number with which it last
    /// drew: while that is still the current one, its vertices and bounds are up to date.
    /// </summary>
    internal int Version
    {
        get
        {
            if (stale) Refresh();
            return version;
        }
    }

    void Refresh()
    {
        Settle();
        world = Parent == null
            ? Placement.Origin.Child(localX, localY, localZ, localAngle, scale)
            : Parent.World.Child(localX, localY, localZ, localAngle, scale);
        version++;
        stale = false;
    }

    /// <summary>
    /// Marks the world placements of the object and of everything below it as out of date. Call this after every change of the
    /// local placement, or of what <see cref="Settle"/> computes it from.
    /// </summary>
    internal void MarkStale()
    {
        if (stale) return;
        stale = true;
        OnStale();
        foreach (var child in children) child.MarkStale();
    }

    /// <summary>
    /// Computes the local placement where it follows from something else, such as anchors. Runs at least once after each change.
    /// </summary>
    private protected virtual void Settle() { }

    /// <summary>
    /// Called when the world placement has become out of date, and not again until someone has read the new one.
    /// </summary>
    private protected virtual void OnStale() { }

    /// <summary>Sets the local position. Types that compute it from something else override this to set that instead.</summary>
    private protected virtual void PlaceAt(double x, double y)
    {
        if (x == localX && y == localY) return;
        localX = x;
        localY = y;
        MarkStale();
    }

    public Vector2 Position
    {
        get => World.Position;
        set
        {
            if (Parent == null) { PlaceAt(value.X, value.Y); return; }
            Parent.World.ToLocal(value.X, value.Y, out var x, out var y);
            PlaceAt(x, y);
        }
    }

    public Vector2 LocalPosition
    {
        get
        {
            if (stale) Settle();
            return new((float)localX, (float)localY);
        }
        set => PlaceAt(value.X, value.Y);
    }

    /// <summary>Depth: of two things with equal orders the one with the smaller z is in front.</summary>
    public float Z
    {
        get => World.Z;
        set => LocalZ = Parent == null ? value : value - Parent.World.Z;
    }

    public float LocalZ
    {
        get => localZ;
        set
        {
            if (value == localZ) return;
            localZ = value;
            MarkStale();
        }
    }

    /// <summary>
    /// Degrees by which the object is turned in the world, counter-clockwise: the sum of its own angle and those of all objects
    /// above it. Mirroring doesn't count.
    /// </summary>
    public float Angle
    {
        get => Parent == null ? localAngle : Parent.Angle + localAngle;
        set => LocalAngle = Parent == null ? value : value - Parent.Angle;
    }

    /// <summary>Degrees by which the object is turned relative to its parent, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => localAngle;
        set
        {
            if (value == localAngle) return;
            localAngle = value;
            MarkStale();
        }
    }

    /// <summary>Scale relative to the parent.</summary>
    public Vector2 Scale
    {
        get
        {
            if (stale) Settle();
            return scale;
        }
        set
        {
            if (value == scale) return;
            scale = value;
            MarkStale();
        }
    }

    /// <summary>
    /// The object's scale in the world: the product of its own and those of all objects above it. Negative where it is mirrored.
    /// </summary>
    public Vector2 WorldScale => Parent == null ? Scale : Parent.WorldScale * Scale;

    public Matrix4x4 LocalToWorld => World.Matrix;
    public Matrix4x4 WorldToLocal => World.Inverse;

    public Vector2 ToWorld(Vector2 local)
    {
        World.ToWorld(local.X, local.Y, out var x, out var y);
        return new((float)x, (float)y);
    }

    public Vector2 ToLocal(Vector2 world)
    {
        World.ToLocal(world.X, world.Y, out var x, out var y);
        return new((float)x, (float)y);
    }

    /// <summary>Where an object stands in the world, kept while it changes its parent.</summary>
    readonly struct WorldPlace(SceneObject o)
    {
        readonly double x = o.World.X, y = o.World.Y;
        readonly float z = o.World.Z, turn = SeenAngle(o);
        readonly Vector2 scale = o.WorldScale;

        public void PutBack(SceneObject o)
        {
            var (turned, scaled) = (turn, scale);
            if (o.Parent is { } parent)
            {
                var (above, size) = (SeenAngle(parent), parent.WorldScale);
                turned = size.X * size.Y < 0 ? above - turn : turn - above;
                scaled = new(size.X == 0 ? scale.X : scale.X / size.X, size.Y == 0 ? scale.Y : scale.Y / size.Y);
                parent.World.ToLocal(x, y, out var localX, out var localY);
                o.PlaceAt(localX, localY);
            }
            else o.PlaceAt(x, y);
            o.Z = z;
            o.LocalAngle = turned;
            o.Scale = scaled;
        }

        /// <summary>The angle that one sees in the world. Below a mirrored object, everything turns the other way.</summary>
        static float SeenAngle(SceneObject o)
        {
            if (o.Parent is not { } parent) return o.localAngle;
            var size = parent.WorldScale;
            return SeenAngle(parent) + (size.X * size.Y < 0 ? -o.localAngle : o.localAngle);
        }
    }
}
