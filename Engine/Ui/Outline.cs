namespace Tarnwel.Engine;

/// <summary>Gives a graphic an outline: four copies behind it, moved toward the four corners.</summary>
public sealed class Outline : ShapeEffect
{
    public Outline() => Color = Color.Black;

    internal override void Apply(UiShape shape)
    {
        var across = Offset * new Vector2(1, -1);
        shape.AddBehind([Offset, across, -across, -Offset], Maths.ToLinear(Color), UsesAlpha);
    }
}
