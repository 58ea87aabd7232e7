namespace Tarnwel;

/// <summary>A pool of single-pixel sprites. A frame is Begin, any number of Put, End.</summary>
/// <param name="smooth">Whether the dots may lie between whole pixels.</param>
public sealed class PixelDots(SceneObject parent, int order, bool smooth)
{
    [Lasting(Because.ASSET)] static Sprite pixel;

    readonly List<SpriteRenderer> pool = [];
    int used, shown;

    /// <summary>One white pixel, its pivot in the lower left corner.</summary>
    public static Sprite Pixel() => pixel = pixel.Alive() ?? Sprite.Painted("pixel", 1, 1, default, [new(255, 255, 255)]);

    public void Begin() => used = 0;

    /// <summary>Shows a dot whose lower left corner is at this place in the world.</summary>
    public void Put(float x, float y, Color color)
    {
        if (used == pool.Count) pool.Add(parent.AddSprite("dot", World.UnlitMaterial, order, Pixel()));
        var dot = pool[used++];
        (dot.Enabled, dot.Color) = (true, color);
        dot.Object.Position = smooth ? new(x, y) : new(Maths.FloorInt(x), Maths.FloorInt(y));
        MemoryPlank.ViewLayer(dot.Object, SunShafts.CLEAR_LAYER);
    }

    public void End()
    {
        for (int i = used; i < shown; i++) pool[i].Enabled = false;
        shown = used;
    }
}
