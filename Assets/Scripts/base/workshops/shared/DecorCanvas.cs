namespace Tarnwel;

/// <summary>A layer of a workshop on which its small moving machinery is painted again in each frame that shows it.</summary>
public sealed class DecorCanvas
{
    readonly PixCanvas canvas;
    readonly SpriteRenderer layer;

    /// <param name="left">X of the canvas's left edge, from the workshop's middle.</param>
    public DecorCanvas(PartWorkshop shop, string name, int w, int h, int left, int order)
    {
        canvas = new(w, h, left);
        var sprite = Sprite.Painted(name, w, h, new(-left / (float)w, 0), canvas.Px);
        OwnedAssets.Hold(shop.Object, sprite, sprite.Texture);
        layer = shop.Layer(name, sprite, 0, 0, order);
    }

    /// <summary>Whether a camera has seen the layer lately.</summary>
    public bool Seen => layer.Seen;

    /// <summary>Returns the canvas, emptied, so that the next picture can be painted on it. End then shows that.</summary>
    public PixCanvas Begin()
    {
        canvas.Clear();
        return canvas;
    }

    public void End()
    {
        canvas.Px.CopyTo(layer.Sprite.Texture.Pixels);
        layer.Sprite.Texture.Apply();
    }
}
