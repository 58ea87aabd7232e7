namespace Tarnwel.Engine;

/// <summary>Gives a graphic a shadow: one moved copy behind it.</summary>
public sealed class Shadow : ShapeEffect
{
    public Shadow() => Color = new(0, 0, 0, 0.5f);

    internal override void Apply(UiShape shape) => shape.AddBehind([Offset], Maths.ToLinear(Color), UsesAlpha);
}
