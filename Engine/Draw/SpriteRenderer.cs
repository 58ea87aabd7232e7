namespace Tarnwel.Engine;

public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>Zero draws the sprite once; otherwise the box, in units, that its tiles fill.</summary>
    public Vector2 TiledSize { get; set; }

    public override Rect Bounds => default;
}
