namespace Tarnwel;

// Where the frames of a sheet have ink, which means all pixels that aren't nearly transparent. Rows count from the bottom,
// columns from the left.
public static partial class Tex
{
    /// <summary>Opacity, of 255, up to which a pixel isn't ink.</summary>
    const byte FAINT = 8;

    /// <summary>What <see cref="Ink"/> and <see cref="InkX"/> return for a frame without ink.</summary>
    public static readonly (int First, int Last) NoInk = (-1, -1);

    // Ink box and opacities of each frame, by its id: when a giant machine is gone, those of its frames are removed.
    [Lasting(Because.ASSET)] static readonly Dictionary<int, RectInt> inkBoxes = [];
    [Lasting(Because.ASSET)] static readonly Dictionary<int, byte[]> alphas = [];

    /// <summary>What <see cref="Row"/> read last.</summary>
    [Lasting(Because.SCRATCH)] static Color32[] line = new Color32[256];

    /// <summary>All pixels of a picture, also when the game runs without a window; null if they can't be read.</summary>
    public static Color32[] Sheet(Texture texture)
    {
        if (!texture.Lives()) return null;
        if (!texture.Readable && pak?.Pixels(texture) is { } packed) return packed;
        if (!texture.Readable) FreezeTrap.Loaded("чтение с видеокарты " + texture.Name);
        return texture.Read(new RectInt(0, 0, texture.Width, texture.Height));
    }

    public static bool Read(Texture texture, out Color32[] pixels) => (pixels = Sheet(texture)) != null;

    /// <summary>The pixels of one frame, in an array of their own; null if they can't be read.</summary>
    public static Color32[] Pixels(Sprite sprite, out int w, out int h)
    {
        w = h = 0;
        if (!sprite.Lives()) return null;
        if (!sprite.Texture.Lives() || sprite.Texture.Read(PartOf(sprite)) is not { } pixels) return null;
        (_, _, w, h) = PartOf(sprite);
        return pixels;
    }

    /// <summary>Reads a frame's pixels into an array that its owner uses again and again; it grows when need be.</summary>
    public static bool Pixels(Sprite sprite, ref Color32[] into, out int w, out int h)
    {
        w = h = 0;
        if (!sprite.Lives() || !sprite.Texture.Lives()) return false;
        var part = PartOf(sprite);
        (w, h) = (part.W, part.H);
        if (into.Length < w * h) into = new Color32[w * h];
        return IsWithin(part, sprite.Texture) && sprite.Texture.TryRead(part, into);
    }

    /// <summary>
    /// One row of a frame's pixels, valid until the next call; empty if it can't be read. Reading the whole frame would cost
    /// memory.
    /// </summary>
    public static ReadOnlySpan<Color32> Row(Sprite sprite, int y)
    {
        if (!sprite.Lives() || !sprite.Texture.Lives()) return [];
        var frame = PartOf(sprite);
        var part = new RectInt(frame.X, frame.Y + y, frame.W, 1);
        if (line.Length < part.W) line = new Color32[part.W];
        return IsWithin(part, sprite.Texture) && sprite.Texture.TryRead(part, line) ? line.AsSpan(0, part.W) : [];
    }

    static bool IsWithin(RectInt part, Texture of) =>
        part is { X: >= 0, Y: >= 0 } && part.Right <= of.Width && part.Top <= of.Height;

    /// <summary>Opacity of each pixel of a frame; null if it can't be read. The result is cached, for frequent calls.</summary>
    public static byte[] Alpha(Sprite sprite, out int w, out int h)
    {
        w = h = 0;
        if (!sprite.Lives()) return null;
        (_, _, w, h) = PartOf(sprite);
        if (!alphas.TryGetValue(sprite.Id, out byte[] known)) alphas[sprite.Id] = known = ReadAlpha(sprite, out _, out _);
        return known;
    }

    /// <summary>Like Alpha, but not cached, for a single use: over hours of play nearly every sheet is read.</summary>
    public static byte[] ReadAlpha(Sprite sprite, out int w, out int h)
    {
        w = h = 0;
        if (!sprite.Lives()) return null;
        var part = PartOf(sprite);
        (w, h) = (part.W, part.H);
        return ReadAlpha(sprite.Texture, part);
    }

    static byte[] ReadAlpha(Texture from, RectInt part)
    {
        if (!from.Lives() || !IsWithin(part, from)) return null;
        if (from.ReadAlpha(part) is { } alpha) return alpha;
        if (Sheet(from) is not { } sheet) return null;
        alpha = new byte[part.W * part.H];
        for (int y = 0, i = 0; y < part.H; y++)
            foreach (var pixel in sheet.AsSpan(part.X + (part.Y + y) * from.Width, part.W)) alpha[i++] = pixel.A;
        return alpha;
    }

    /// <summary>The first and the last row with ink.</summary>
    public static (int First, int Last) Ink(Sprite sprite) => InkOf(sprite) is { H: > 0 } box ? (box.Y, box.Top - 1) : NoInk;

    /// <summary>The first and the last column with ink.</summary>
    public static (int First, int Last) InkX(Sprite sprite) => InkOf(sprite) is { W: > 0 } box ? (box.X, box.Right - 1) : NoInk;

    /// <summary>The box around a frame's ink, relative to the frame; empty if there is none.</summary>
    public static RectInt InkOf(Sprite sprite)
    {
        if (!sprite.Lives()) return default;
        if (!inkBoxes.TryGetValue(sprite.Id, out var box)) inkBoxes[sprite.Id] = box = Measure(sprite);
        return box;
    }

    /// <summary>
    /// Bounds of a shown picture's ink, in the world; those of its whole frame if it has no ink; null if nothing is shown.
    /// </summary>
    public static Rect? InkRect(SpriteRenderer shown)
    {
        if (!shown.Lives() || !shown.Enabled || !shown.Sprite.Lives()) return null;
        var size = shown.Sprite.Rect.Size;
        if (size.X <= 0 || size.Y <= 0) return null;
        var all = shown.Bounds;
        var ink = InkOf(shown.Sprite);
        if (ink.W <= 0) return all;
        float kx = all.W / size.X, ky = all.H / size.Y;
        float left = shown.FlipX ? size.X - ink.Right : ink.X;
        return new(all.X + kx * left, all.Y + ky * ink.Y, kx * ink.W, ky * ink.H);
    }

    /// <summary>Height in the world of the lowest ink of these pictures; NaN if none of them is shown.</summary>
    public static float InkBottom(IReadOnlyList<SpriteRenderer> renderers)
    {
        float bottom = float.NaN;
        for (int i = 0; i < renderers.Count; i++)
            if (InkRect(renderers[i]) is { } ink && (float.IsNaN(bottom) || ink.Y < bottom)) bottom = ink.Y;
        return bottom;
    }

    /// <summary>Like InkOf, but not cached.</summary>
    internal static RectInt Measure(Sprite sprite)
    {
        if (ReadAlpha(sprite, out int w, out int h) is not { } alpha) return default;
        int left = w, right = -1, bottom = h, top = -1;
        for (int y = 0; y < h; y++)
        {
            var row = alpha.AsSpan(y * w, w);
            int first = row.IndexOfAnyExceptInRange((byte)0, FAINT);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExceptInRange((byte)0, FAINT));
            bottom = Math.Min(bottom, y);
            top = y;
        }
        return top < 0 ? default : new(left, bottom, right - left + 1, top - bottom + 1);
    }

    static RectInt PartOf(Sprite sprite)
    {
        var r = sprite.Rect;
        return new(Maths.RoundInt(r.X), Maths.RoundInt(r.Y), Maths.RoundInt(r.W), Maths.RoundInt(r.H));
    }
}
