namespace Tarnwel.Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

public enum FillFrom { Bottom, Top, Left, Right }

/// <summary>A sprite in the interface; without one a plain rectangle.</summary>
public sealed class Image : Graphic
{
    /// <summary>Pixels per unit of a sprite whose texels are one canvas unit wide.</summary>
    const float UNIT = 100;

    /// <summary>Maximum number of tiles. More would be too small to make out, so the picture is stretched instead.</summary>
    const int MOST_TILES = 10_000;

    const byte HALF_OPAQUE = 128;

    public Sprite? Sprite { get; set => Resize(ref field, value); }
    public ImageKind Kind { get; set => Resize(ref field, value); }

    /// <summary>Whether a simple or filled image keeps its sprite's shape inside the box. The other kinds ignore it.</summary>
    public bool KeepAspect { get; set => Reshape(ref field, value); }

    /// <summary>The share of a filled image that is shown. The other kinds ignore it.</summary>
    public float Fill { get; set => Reshape(ref field, Maths.Clamp01(value)); } = 1;
    public FillFrom FillFrom { get; set => Reshape(ref field, value); }

    /// <summary>Factor by which borders, tiles and the preferred size become smaller.</summary>
    public float PixelsPerUnitFactor { get; set => Resize(ref field, value); } = 1;

    /// <summary>Canvas units per texel.</summary>
    float Texel => UNIT / Math.Max(1e-4f, Sprite!.PixelsPerUnit * PixelsPerUnitFactor);

    public override float PreferredWidth =>
        !Sprite.Lives() ? 0 : Texel * (UsesBorder ? Sprite.Border.X + Sprite.Border.Z : Sprite.Rect.W);
    public override float PreferredHeight =>
        !Sprite.Lives() ? 0 : Texel * (UsesBorder ? Sprite.Border.Y + Sprite.Border.W : Sprite.Rect.H);

    /// <summary>Whether the sprite is cut along its border. A simple or filled image ignores that.</summary>
    bool UsesBorder => Kind is (ImageKind.Sliced or ImageKind.Tiled) && Sprite!.Border != default;

    /// <summary>What the image shows; once that is destroyed, nothing is drawn.</summary>
    internal override Destroyable? Source => Sprite;

    private protected override void Build(UiShape into, Vector4 color)
    {
        Rect area = Box.Rect, uv = new(0, 0, 1, 1);
        into.Texture = Texture.White;
        if (Sprite != null)
        {
            if (!Sprite.Lives() || !Sprite.Texture.Lives()) return;
            into.Texture = Sprite.Texture;
            uv = Part(Sprite.Rect);
            if (KeepAspect && Kind is ImageKind.Simple or ImageKind.Filled) area = WithAspect(area);
        }
        if (Sprite != null && UsesBorder) AddSlices(into, area, color);
        else if (Sprite != null && Kind == ImageKind.Tiled) AddTiles(into, area, Sprite.Rect, color);
        else
        {
            if (Kind == ImageKind.Filled) (area, uv) = (Filled(area), Filled(uv));
            if (area.W > 0 && area.H > 0) into.Add(area, uv, color);
        }
    }

    /// <summary>
    /// Whether a point of the screen lies on an opaque texel, or, without a readable texture, anywhere in the box. Asked of masks:
    /// the pointer meets nothing beyond them.
    /// </summary>
    internal override bool Covers(Vector2 screen)
    {
        if (!Box.TryLocal(screen, out Vector2 at) || !Box.Rect.Contains(at)) return false;
        if (!Sprite.Lives() || !Sprite.Texture.Readable) return true;
        Texture texture = Sprite.Texture;
        Span<UiVertex> corners = Shape.Corners;
        for (int i = 0; i < corners.Length; i += 4)
        {
            ref UiVertex high = ref corners[i + 1], low = ref corners[i + 3];
            Vector2 share = (at - low.Position) / (high.Position - low.Position);
            if (share.X < 0 || share.Y < 0 || share.X >= 1 || share.Y >= 1) continue;
            Vector2 texel = (low.Uv + (high.Uv - low.Uv) * share) * new Vector2(texture.Width, texture.Height);
            return texture[(int)texel.X, (int)texel.Y].A >= HALF_OPAQUE;
        }
        return false;
    }

    /// <summary>Texels of the sprite's texture as fractions of its size.</summary>
    Rect Part(Rect texels)
    {
        float w = 1f / Sprite!.Texture.Width, h = 1f / Sprite.Texture.Height;
        return new(texels.X * w, texels.Y * h, texels.W * w, texels.H * h);
    }

    /// <summary>The largest rectangle of the sprite's shape that fits, aligned by the pivot.</summary>
    Rect WithAspect(Rect area)
    {
        Vector2 size = Sprite!.Rect.Size;
        if (size.X <= 0 || size.Y <= 0 || area.W <= 0 || area.H <= 0) return area;
        float scale = Math.Min(area.W / size.X, area.H / size.Y);
        Vector2 fitting = size * scale, free = area.Size - fitting;
        return new(area.X + free.X * Box.Pivot.X, area.Y + free.Y * Box.Pivot.Y, fitting.X, fitting.Y);
    }

    /// <summary>The part of a rectangle that <see cref="Fill"/> leaves.</summary>
    Rect Filled(Rect whole) => FillFrom switch
    {
        FillFrom.Bottom => whole with { H = whole.H * Fill },
        FillFrom.Top => whole with { Y = whole.Y + whole.H * (1 - Fill), H = whole.H * Fill },
        FillFrom.Left => whole with { W = whole.W * Fill },
        _ => whole with { X = whole.X + whole.W * (1 - Fill), W = whole.W * Fill },
    };

    /// <summary>Corners keep their size, edges stretch or repeat along one way, the middle along both.</summary>
    void AddSlices(UiShape into, Rect area, Vector4 color)
    {
        Rect from = Sprite!.Rect;
        Vector4 border = Sprite.Border;
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Stops(area.X, area.W, border.X * Texel, border.Z * Texel, x);
        Stops(area.Y, area.H, border.Y * Texel, border.W * Texel, y);
        Stops(from.X, from.W, border.X, border.Z, u);
        Stops(from.Y, from.H, border.Y, border.W, v);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                Rect part = Rect.Between(x[column], y[row], x[column + 1], y[row + 1]);
                Rect texels = Rect.Between(u[column], v[row], u[column + 1], v[row + 1]);
                if (part.W <= 0 || part.H <= 0) continue;
                if (Kind == ImageKind.Tiled && (row == 1 || column == 1))
                    AddTiles(into, part, texels, color, across: column == 1, up: row == 1);
                else into.Add(part, Part(texels), color);
            }
    }

    /// <summary>
    /// The four lines at which a sliced picture is cut along one axis. Two borders that don't fit shrink alike.
    /// </summary>
    static void Stops(float start, float length, float first, float last, Span<float> stops)
    {
        float shrink = first + last > length && first + last > 0 ? Math.Max(0, length) / (first + last) : 1;
        float end = start + length;
        (stops[0], stops[1], stops[2], stops[3]) = (start, start + first * shrink, end - last * shrink, end);
    }

    /// <summary>
    /// Fills an area with copies of some texels. Along an axis that is switched off, a single copy is stretched.
    /// </summary>
    void AddTiles(UiShape into, Rect area, Rect texels, Vector4 color, bool across = true, bool up = true)
    {
        float w = across ? texels.W * Texel : area.W, h = up ? texels.H * Texel : area.H;
        if (w <= 0 || h <= 0 || area.W <= 0 || area.H <= 0) return;
        if (area.W / w * (area.H / h) > MOST_TILES) (w, h) = (area.W, area.H);
        for (float y = area.Y; y < area.Top - 1e-3f; y += h)
            for (float x = area.X; x < area.Right - 1e-3f; x += w)
            {
                float partW = Math.Min(w, area.Right - x), partH = Math.Min(h, area.Top - y);
                var seen = new Rect(texels.X, texels.Y, texels.W * partW / w, texels.H * partH / h);
                into.Add(new(x, y, partW, partH), Part(seen), color);
            }
    }
}
