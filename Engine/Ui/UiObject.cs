namespace Tarnwel.Engine;

/// <summary>
/// A rectangle of the interface. Its lower left and upper right corners follow two points of the parent, the anchors, which are
/// fractions of the parent's size. Where it lies relative to them is set by place and size, or by the offsets of its corners.
/// </summary>
public class UiObject(string name = "", SceneObject? parent = null) : SceneObject(name, parent)
{
    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    Vector2 anchorMin = MIDDLE, anchorMax = MIDDLE, pivot = MIDDLE;
    Vector2 place, size = new(100, 100);

    /// <summary>Components on this object that decide about its rectangle or its children's; null where there is none.</summary>
    internal Canvas? canvas;
    internal VerticalStack? stack;
    internal FitToContent? fit;
    internal StackItem? item;

    /// <summary>True while it waits to be arranged.</summary>
    internal bool unarranged;

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>Position of the pivot relative to the anchors.</summary>
    public Vector2 Place
    {
        get { UiLayout.Settle(); return place; }
        set => Change(ref place, value);
    }

    /// <summary>
    /// What is added to the size that the anchors span. While both anchors are one point, this is the whole size.
    /// </summary>
    public Vector2 Size
    {
        get { UiLayout.Settle(); return size; }
        set => Change(ref size, value);
    }

    /// <summary>Offset of the lower left corner from the lower anchor.</summary>
    public Vector2 OffsetMin
    {
        get => Place - Size * pivot;
        set
        {
            Vector2 more = value - OffsetMin;
            SetPlaceAndSize(place + more * (Vector2.One - pivot), size - more);
        }
    }

    /// <summary>Offset of the upper right corner from the upper anchor.</summary>
    public Vector2 OffsetMax
    {
        get => Place + Size * (Vector2.One - pivot);
        set
        {
            Vector2 more = value - OffsetMax;
            SetPlaceAndSize(place + more * pivot, size + more);
        }
    }

    /// <summary>The rectangle in local units relative to the pivot. Always up to date.</summary>
    public Rect Rect
    {
        get
        {
            UiLayout.Settle();
            Vector2 full = FullSize;
            return new(-pivot.X * full.X, -pivot.Y * full.Y, full.X, full.Y);
        }
    }

    /// <summary>The canvas on this object, or else the nearest one above it.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (SceneObject? o = this; o != null; o = o.Parent)
                if (o is UiObject { canvas: { } found }) return found;
            return null;
        }
    }

    bool IsRoot => canvas is { Root: true };

    /// <summary>Width and height, as far as they are known without arranging anything.</summary>
    Vector2 FullSize =>
        IsRoot ? canvas!.ScreenSize
        : anchorMin == anchorMax ? size
        : size + (anchorMax - anchorMin) * RoomAbove;
    Vector2 RoomAbove => Parent is UiObject above ? above.FullSize : default;

    /// <summary>The point that <see cref="Place"/> counts from, relative to the parent's pivot.</summary>
    Vector2 Anchor
    {
        get
        {
            if (Parent is not UiObject above) return default;
            Vector2 room = above.FullSize;
            return (anchorMin + (anchorMax - anchorMin) * pivot - above.pivot) * room;
        }
    }

    /// <summary>Gives the corners in screen pixels: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector2> corners)
    {
        Rect rect = Rect;
        corners[0] = ToWorld(rect.Min);
        corners[1] = ToWorld(new(rect.X, rect.Top));
        corners[2] = ToWorld(rect.Max);
        corners[3] = ToWorld(new(rect.Right, rect.Y));
    }

    /// <summary>The rectangle in screen pixels; of a turned one, that between its lower left and upper right corners.</summary>
    public Rect ScreenRect()
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        Corners(corners);
        return Rect.Between(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }

    /// <summary>Makes the rectangle fill its parent, except for a margin.</summary>
    public void Stretch(float margin = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        OffsetMin = new(margin, margin);
        OffsetMax = new(-margin, -margin);
    }

    public bool Contains(Vector2 screen) => TryLocal(screen, out Vector2 local) && Rect.Contains(local);

    /// <summary>Converts a point of the screen to local units. Returns false if a scale of zero makes that impossible.</summary>
    public bool TryLocal(Vector2 screen, out Vector2 local)
    {
        local = default;
        Vector2 scale = WorldScale;
        if (scale.X == 0 || scale.Y == 0) return false;
        local = ToLocal(screen);
        return true;
    }

    void Change(ref Vector2 value, Vector2 wanted)
    {
        if (value == wanted) return;
        value = wanted;
        Resized();
    }

    internal void SetPlaceAndSize(Vector2 newPlace, Vector2 newSize)
    {
        if (place == newPlace && size == newSize) return;
        (place, size) = (newPlace, newSize);
        Resized();
    }

    /// <summary>
    /// Call after a change of this rectangle or of what its content prefers: stacks around it may have to move things.
    /// </summary>
    internal void Resized()
    {
        MarkStale();
        UiLayout.MarkChanged(this);
        TellStretched();
    }

    /// <summary>Lets children whose size depends on this one's arrange their own children again.</summary>
    void TellStretched()
    {
        foreach (SceneObject child in Children)
        {
            if (child is not UiObject box || box.anchorMin == box.anchorMax) continue;
            if (box.stack != null || box.fit != null) UiLayout.Add(box);
            box.TellStretched();
        }
    }

    /// <summary>
    /// Call after the scale of the canvas has changed. Letters are as wide as whole pixels allow, so at another scale texts need
    /// more or less room, and lines break elsewhere.
    /// </summary>
    internal void Rescaled()
    {
        Resized();
        ArrangeBelow(this);
    }

    static void ArrangeBelow(SceneObject o)
    {
        if (o is UiObject box && (box.stack != null || box.fit != null)) UiLayout.Add(box);
        foreach (SceneObject child in o.Children) ArrangeBelow(child);
    }

    /// <summary>Tells the canvas that something on this object looks different.</summary>
    internal void Redraw() => Canvas?.Redraw();

    /// <summary>Tells the canvas that it must plan again, since other things are drawn here or in another order.</summary>
    internal void Replan() => Canvas?.Replan();

    private protected override void Settle()
    {
        UiLayout.Settle();
        if (IsRoot)
        {
            scale = new(canvas!.ScaleFactor);
            (localX, localY) = (Display.Width * pivot.X, Display.Height * pivot.Y);
            return;
        }
        Vector2 at = Anchor + place;
        (localX, localY) = (at.X, at.Y);
    }

    private protected override void PlaceAt(double x, double y)
    {
        UiLayout.Settle();
        Place = new Vector2((float)x, (float)y) - Anchor;
    }

    private protected override void OnStale() => Replan();

    internal override void Rearranged()
    {
        Replan();
        UiLayout.MarkChanged(this);
    }
}
