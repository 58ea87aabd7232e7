namespace Tarnwel.Engine;

/// <summary>One copy of the graphic behind it.</summary>
public sealed class Shadow : Component
{
    public Color Color { get; set; } = new(0, 0, 0, 0.5f);
    public Vector2 Offset { get; set; } = new(1, -1);
    public bool UsesAlpha { get; set; } = true;
}
