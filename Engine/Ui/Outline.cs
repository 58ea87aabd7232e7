namespace Tarnwel.Engine;

/// <summary>Gives a graphic an outline: four copies behind it, moved toward the four corners.</summary>
public sealed class Outline : ShapeEffect
{
    public Outline() => Color = Color.Black;

    internal override void Apply(UiShape shape) =>
        shape.AddBehind([Offset, Offset * new Vector2(1, -1), Offset * new Vector2(-1, 1), -Offset], Maths.ToLinear(Color), UsesAlpha);
}
