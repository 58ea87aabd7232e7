namespace Tarnwel.Engine;

/// <summary>Copies of the graphic to all four corners.</summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = Color.Black;
    public Vector2 Offset { get; set; } = new(1, -1);
    public bool UsesAlpha { get; set; } = true;
}
