namespace Tarnwel.Engine;

/// <summary>Something drawn in a rectangle of the interface.</summary>
public abstract class Graphic : Component
{
    readonly UiShape shape = new();

    /// <summary>Whether the shape must be built again, and the rectangle around the pivot that it was last built for.</summary>
    bool stale = true;
    Rect builtFor;

    public UiObject Box => (UiObject)Object;
    public Color Color { get; set => Reshape(ref field, value); } = Color.White;
    public Material? Material { get; set => Redraw(ref field, value); }

    /// <summary>A factor on <see cref="Color"/>, by which widgets show their state; may go beyond 1.</summary>
    public Color Tint { get; private set; } = Color.White;

    /// <summary>Whether the graphic stops the pointer, however transparent it is.</summary>
    public bool CatchesPointer { get; set; } = true;

    public virtual float PreferredWidth => 0;
    public virtual float PreferredHeight => 0;

    /// <summary>The preferred height if the graphic is this wide.</summary>
    internal virtual float HeightAt(float width) => PreferredHeight;

    /// <summary>Whether the graphic is placed on whole pixels, so that letters stay sharp.</summary>
    internal virtual bool WantsWholePixels => false;

    /// <summary>The sprite or texture that the graphic shows; once that is destroyed, nothing is drawn.</summary>
    internal virtual Destroyable? Source => null;

    /// <summary>The corners to draw, in units relative to the pivot, up to date.</summary>
    internal UiShape Shape
    {
        get
        {
            Rect area = Box.Rect;
            if (!stale && area == builtFor && !Outdated && (shape.Count == 0 || Source is not { gone: true })) return shape;
            (stale, builtFor) = (false, area);
            shape.Clear();
            Build(shape, Maths.ToLinear(Color));
            foreach (Component c in Object.components)
                if (c is ShapeEffect { Enabled: true } effect) effect.Apply(shape);
            return shape;
        }
    }

    /// <summary>Whether something that this object can't notice has changed its shape, such as a font.</summary>
    private protected virtual bool Outdated => false;

    /// <summary>Adds the corners to an empty shape, in units relative to the pivot.</summary>
    /// <param name="color"><see cref="Color"/> in linear light, without the tint.</param>
    private protected abstract void Build(UiShape into, Vector4 color);

    /// <summary>Changes the tint, at once or over some seconds of real time.</summary>
    public void TintTo(Color tint, float seconds = 0)
    {
        if (seconds > 0 && Object.ActiveInTree) TintFades.Start(this, tint, seconds);
        else
        {
            TintFades.Stop(this);
            SetTint(tint);
        }
    }

    internal void SetTint(Color tint)
    {
        if (Tint == tint) return;
        Tint = tint;
        Redraw();
    }

    /// <summary>Whether a point of the screen lies on what is drawn; for masks, which cut by it.</summary>
    internal virtual bool Covers(Vector2 screen) => Box.Contains(screen);

    /// <summary>Sets a value that changes the shape.</summary>
    private protected void Reshape<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted)) return;
        value = wanted;
        Reshape();
    }

    /// <summary>Like Reshape, but for a value that also changes the preferred size.</summary>
    private protected void Resize<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted)) return;
        value = wanted;
        ForgetSize();
        Reshape();
        if (Object is UiObject box) UiLayout.MarkChanged(box);
    }

    /// <summary>Forgets the preferred size that was computed earlier.</summary>
    private protected virtual void ForgetSize() { }

    /// <summary>Sets a value that changes how the graphic is drawn, but not its shape.</summary>
    void Redraw<T>(ref T value, T wanted)
    {
        value = wanted;
        Redraw();
    }

    /// <summary>Has the shape built again when it is drawn next.</summary>
    internal void Reshape()
    {
        stale = true;
        Redraw();
    }

    void Redraw() => (Object as UiObject)?.Redraw();

    protected internal override void OnWake()
    {
        if (Object is not UiObject)
            throw new InvalidOperationException($"A {GetType().Name} needs a UiObject; '{Object.Name}' is none.");
    }
}
