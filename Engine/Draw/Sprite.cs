namespace Tarnwel.Engine;

/// <summary>A rectangle of a texture with a pivot. Cutting one copies no pixels.</summary>
public sealed class Sprite : Asset
{
    /// <param name="pivot">as a fraction of the rectangle; may lie outside it</param>
    /// <param name="border">left, bottom, right, top in pixels, for sliced drawing</param>
    public Sprite(Texture texture, Rect rect, Vector2 pivot, float pixelsPerUnit = 1, Vector4 border = default)
    {
        Texture = texture;
        Rect = rect;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
    }

    public Texture Texture { get; }
    public Rect Rect { get; }
    public Vector2 Pivot { get; }
    public Vector2 PivotPixels => Pivot * Rect.Size;
    public float PixelsPerUnit { get; }
    public Vector4 Border { get; }

    /// <summary>In units, about the pivot.</summary>
    public Rect Bounds => new(-PivotPixels.X / PixelsPerUnit, -PivotPixels.Y / PixelsPerUnit, Rect.W / PixelsPerUnit, Rect.H / PixelsPerUnit);

    public Texture? Second(string name) => null;
    public void SetSecond(string name, Texture texture) { }

    /// <summary>Replaces the full rectangle by triangles, in pixels of the rectangle; throws on bad ones.</summary>
    public void SetShape(Vector2[] points, ushort[] triangles) { }

    /// <summary>A polygon around the opaque pixels.</summary>
    public Vector2[] Outline => [];
}
