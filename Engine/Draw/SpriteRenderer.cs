namespace Tarnwel.Engine;

/// <summary>Shows a sprite where its object stands, turned and scaled with it.</summary>
public sealed class SpriteRenderer : Renderer
{
    Color color = Color.White;
    Vector4 linear = Vector4.One;
    bool reshaped = true, recolored;

    public Sprite? Sprite { get; set => Reshape(ref field, value); }

    /// <summary>Whether the sprite is mirrored at its pivot, across and up.</summary>
    public bool FlipX { get; set => Reshape(ref field, value); }
    public bool FlipY { get; set => Reshape(ref field, value); }

    /// <summary>
    /// Size in units of the box that the sprite's tiles fill, placed by the sprite's pivot. Zero draws the sprite once.
    /// </summary>
    public Vector2 TiledSize { get; set => Reshape(ref field, value); }

    /// <summary>
    /// The only pixels of the sprite that are drawn, in their usual place; all of them while this is empty. Saves the time that
    /// transparent areas would take.
    /// </summary>
    public RectInt ShownPart { get; set => Reshape(ref field, value); }

    public Color Color
    {
        get => color;
        set => (color, recolored) = (value, true);
    }

    /// <summary>The colour in linear light, calculated when it is first needed.</summary>
    internal Vector4 LinearColor
    {
        get
        {
            if (recolored) linear = LinearTable.Of(color);
            recolored = false;
            return linear;
        }
    }

    /// <summary>Whether the colour lets nothing show through; the sprite itself may have holes.</summary>
    internal bool Opaque => LinearColor.W >= 1;

    internal override bool Drawable => Sprite is { gone: false, Texture.gone: false };

    /// <summary>The drawn rectangle in local units, before mirroring.</summary>
    internal Rect DrawnBox
    {
        get
        {
            if (Sprite == null) return default;
            if (ShownPart.W > 0)
            {
                float pixel = 1 / Sprite.PixelsPerUnit;
                return new(
                    Sprite.Box.X + ShownPart.X * pixel, Sprite.Box.Y + ShownPart.Y * pixel,
                    ShownPart.W * pixel, ShownPart.H * pixel);
            }
            return TiledSize == default ? Sprite.Bounds
                : new(-Sprite.Pivot.X * TiledSize.X, -Sprite.Pivot.Y * TiledSize.Y, TiledSize.X, TiledSize.Y);
        }
    }

    private protected override Rect LocalBox
    {
        get
        {
            var box = DrawnBox;
            return new(FlipX ? -box.Right : box.X, FlipY ? -box.Top : box.Y, box.W, box.H);
        }
    }

    private protected override bool Reshaped()
    {
        bool was = reshaped;
        reshaped = false;
        return was;
    }

    void Reshape<T>(ref T field, T value)
    {
        field = value;
        reshaped = true;
    }
}
