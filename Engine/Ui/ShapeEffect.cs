namespace Tarnwel.Engine;

/// <summary>Draws copies of a graphic behind it in one colour, as a shadow or an outline.</summary>
public abstract class ShapeEffect : Component
{
    public Color Color { get; set => Change(ref field, value); }

    /// <summary>Way from the graphic to its copy, or to one of an outline's four, in the graphic's own units; y points up.</summary>
    public Vector2 Offset { get; set => Change(ref field, value); } = new(1, -1);

    /// <summary>True if the copies fade with the graphic.</summary>
    public bool UsesAlpha { get; set => Change(ref field, value); } = true;

    internal abstract void Apply(UiShape shape);

    void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted)) return;
        value = wanted;
        Reshape();
    }

    void Reshape() => Object?.Get<Graphic>()?.Reshape();
    protected internal override void OnWake() => Reshape();
    protected internal override void OnShow() => Reshape();
    protected internal override void OnHide() => Reshape();
    protected internal override void OnGone() => Reshape();
}
