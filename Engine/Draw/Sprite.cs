namespace Tarnwel.Engine;

/// <summary>A rectangle of a texture with a pivot. Cutting one copies no pixels.</summary>
public sealed class Sprite : Asset
{
    /// <param name="rect">in texels from the texture's lower left corner</param>
    /// <param name="pivot">as a fraction of the rectangle; may lie outside it</param>
    /// <param name="border">left, bottom, right, top in pixels, for sliced drawing</param>
    public Sprite(Texture texture, Rect rect, Vector2 pivot, float pixelsPerUnit = 1, Vector4 border = default)
    {
        Texture = texture;
        Rect = rect;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        box = new(-PivotPixels.X / pixelsPerUnit, -PivotPixels.Y / pixelsPerUnit, rect.W / pixelsPerUnit, rect.H / pixelsPerUnit);
    }

    /// <summary>Another part of a sprite's picture. It starts with a copy of that sprite's extra textures.</summary>
    public Sprite(Sprite from, Rect rect, Vector2 pivot, float pixelsPerUnit = 1, Vector4 border = default)
        : this(from.Texture, rect, pivot, pixelsPerUnit, border)
    {
        if (from.Extras is { } extras) (Extras = new()).CopyFrom(extras);
    }

    /// <summary>All of a texture, under its name.</summary>
    public static Sprite Whole(Texture texture, Vector2 pivot, float pixelsPerUnit = 1, Vector4 border = default) =>
        new(texture, new(0, 0, texture.Width, texture.Height), pivot, pixelsPerUnit, border) { Name = texture.Name };

    /// <summary>A sprite painted in code, on a texture of its own: the function gives the colour at (x, y), y up.</summary>
    public static Sprite Painted(
        string name, int width, int height, Vector2 pivot, Func<int, int, Color32> color, Filtering filter = Filtering.Point) =>
        Whole(Texture.Painted(name, width, height, color, filter), pivot);

    /// <summary>A sprite with a copy of these pixels, bottom row first, on a texture of its own.</summary>
    public static Sprite Painted(
        string name, int width, int height, Vector2 pivot, ReadOnlySpan<Color32> pixels, Filtering filter = Filtering.Point) =>
        Whole(Texture.Painted(name, width, height, pixels, filter), pivot);

    public Texture Texture { get; }
    public Rect Rect { get; }
    public Vector2 Pivot { get; }
    public Vector2 PivotPixels => Pivot * Rect.Size;
    public float PixelsPerUnit { get; }

    /// <summary>Pixels at the left, bottom, right and top that keep their size when the sprite is drawn sliced.</summary>
    public Vector4 Border { get; }

    /// <summary>The rectangle in units, relative to the pivot.</summary>
    public Rect Bounds => box;
    readonly Rect box;
    internal ref readonly Rect Box => ref box;

    /// <summary>
    /// An extra texture for the material, such as the snow on this picture, by the name that its shader gives it.
    /// </summary>
    public Texture? ExtraTexture(string name) => Extras?.Texture(name);
    public void SetExtraTexture(string name, Texture texture) => (Extras ??= new()).Set(name, texture);
    public bool HasExtraTextures => Extras is { Empty: false };

    /// <summary>The extra textures; null for most sprites.</summary>
    internal MaterialValues? Extras { get; private set; }

    /// <summary>
    /// Corners and triangles that are drawn instead of the full rectangle, in pixels from its lower left corner; null for most.
    /// </summary>
    internal Vector2[]? ShapePoints { get; private set; }
    internal ushort[]? ShapeTriangles { get; private set; }

    /// <summary>Replaces the full rectangle by triangles, in pixels of the rectangle; throws on bad ones.</summary>
    public void SetShape(ReadOnlySpan<Vector2> points, ReadOnlySpan<ushort> triangles)
    {
        if (points.Length is < 3 or > ushort.MaxValue) throw new ArgumentException($"A shape can't have {points.Length} points.");
        if (triangles.Length == 0 || triangles.Length % 3 != 0)
            throw new ArgumentException($"{triangles.Length} numbers don't make triangles.");
        foreach (ushort i in triangles)
            if (i >= points.Length) throw new ArgumentException($"There is no point {i}.");
        foreach (var p in points)
            if (!(p.X >= 0 && p.Y >= 0 && p.X <= Rect.W && p.Y <= Rect.H))
                throw new ArgumentException($"The point {p} lies outside the sprite.");
        (ShapePoints, ShapeTriangles) = (points.ToArray(), triangles.ToArray());
    }

    /// <summary>Whether nothing shows through it; looked up once for each state of the texture.</summary>
    internal bool Solid
    {
        get
        {
            if (solidVersion != Texture.Version) (solidVersion, solid) = (Texture.Version, Texture.IsSolid(Rect));
            return solid;
        }
    }

    int solidVersion;
    bool solid;

    /// <summary>How high each column reaches, looked up once for each state of the texture; null if that isn't known.</summary>
    internal Silhouette? Silhouette
    {
        get
        {
            if (silhouetteVersion == Texture.Version) return silhouette;
            var part = new RectInt((int)Rect.X, (int)Rect.Y, (int)Rect.W, (int)Rect.H);
            (silhouetteVersion, silhouette) = (Texture.Version, Rect == part ? Texture.SilhouetteOf(part) : null);
            return silhouette;
        }
    }

    int silhouetteVersion;
    Silhouette? silhouette;

    /// <summary>The part of a sprite that holds all of its visible pixels.</summary>
    internal readonly struct InkPart(Rect box, Rect share)
    {
        /// <summary>The part in units, relative to the pivot.</summary>
        public readonly Rect Box = box;

        /// <summary>The part as fractions of the sprite's rectangle.</summary>
        public readonly Rect Share = share;
    }

    /// <summary>
    /// The part that is drawn. The rest is clear, and may be most of a sprite, as with the light of a lamp on a large machine.
    /// </summary>
    internal ref readonly InkPart Ink
    {
        get
        {
            if (inkVersion != Texture.Version) (inkVersion, ink) = (Texture.Version, FindInk());
            return ref ink;
        }
    }

    int inkVersion;
    InkPart ink;

    InkPart FindInk()
    {
        var part = new RectInt((int)Rect.X, (int)Rect.Y, (int)Rect.W, (int)Rect.H);
        if (Rect != part || Texture.InkIn(part) is not { } found) return new(box, new(0, 0, 1, 1));
        float unit = 1 / PixelsPerUnit;
        return new(new(box.X + found.X * unit, box.Y + found.Y * unit, found.W * unit, found.H * unit),
            new(found.X / Rect.W, found.Y / Rect.H, found.W / Rect.W, found.H / Rect.H));
    }

    /// <summary>The rectangle as fractions of the whole texture.</summary>
    internal Rect Uv => new(Rect.X / Texture.Width, Rect.Y / Texture.Height, Rect.W / Texture.Width, Rect.H / Texture.Height);

    /// <summary>
    /// Gives the rectangle as fractions of a shared page, and the page's number; puts the texture on a page first if need be.
    /// Returns false if it can't lie on one: the fractions are those of the texture itself then.
    /// </summary>
    internal bool OnPages(out Rect uv, out int layer)
    {
        bool there = Texture.OnPages(out var place);
        const float ONE = 1f / Pages.SIZE;
        uv = there ? new((place.X + Rect.X) * ONE, (place.Y + Rect.Y) * ONE, Rect.W * ONE, Rect.H * ONE) : Uv;
        layer = place.Layer;
        return there;
    }
}
