namespace Tarnwel;

// Where a sheet's frames have ink: all that isn't next to clear. Rows count from the bottom, columns from the left.
public static partial class Tex
{
    const byte FAINT = 8;

    /// <summary>What <see cref="Ink"/> and <see cref="InkX"/> say of a frame without any.</summary>
    public static readonly (int First, int Last) NoInk = (-1, -1);

    // By the pictures' ids, so that forgotten ones can go.
    [Lasting(Because.ASSET)] static readonly Dictionary<int, RectInt> inkBoxes = [];
    [Lasting(Because.ASSET)] static readonly Dictionary<int, byte[]> alphas = [];

    /// <summary>All pixels of a picture, or none when they can't be had. Without a window they are the same.</summary>
    public static Color32[] Sheet(Texture texture)
    {
        if (!texture.Lives()) return null;
        if (!texture.Readable && pak?.Pixels(texture) is { } packed) return packed;
        if (!texture.Readable) FreezeTrap.Loaded("чтение с видеокарты " + texture.Name);
        return texture.Read(new RectInt(0, 0, texture.Width, texture.Height));
    }

    public static bool Read(Texture texture, out Color32[] pixels) => (pixels = Sheet(texture)) != null;

    public static Color32[] Pixels(Sprite sprite, out int w, out int h)
    {
        w = h = 0;
        if (!sprite.Lives()) return null;
        if (!sprite.Texture.Lives() || sprite.Texture.Read(PartOf(sprite)) is not { } pixels) return null;
        (_, _, w, h) = PartOf(sprite);
        return pixels;
    }

    /// <summary>How opaque each pixel of a picture is.</summary>
    public static byte[] Alpha(Texture texture)
    {
        if (!texture.Lives()) return null;
        if (alphas.TryGetValue(texture.Id, out byte[] known)) return known;
        return alphas[texture.Id] =
            texture.ReadAlpha() ?? (Sheet(texture) is { } pixels ? Array.ConvertAll(pixels, pixel => pixel.A) : null);
    }

    /// <summary>The first and the last row with ink.</summary>
    public static (int First, int Last) Ink(Sprite sprite) => InkOf(sprite) is { H: > 0 } box ? (box.Y, box.Top - 1) : NoInk;

    /// <summary>The first and the last column with ink.</summary>
    public static (int First, int Last) InkX(Sprite sprite) => InkOf(sprite) is { W: > 0 } box ? (box.X, box.Right - 1) : NoInk;

    /// <summary>The box around the ink, within the frame; empty without any.</summary>
    public static RectInt InkOf(Sprite sprite)
    {
        if (!sprite.Lives()) return default;
        if (!inkBoxes.TryGetValue(sprite.Id, out var box)) inkBoxes[sprite.Id] = box = Measure(sprite);
        return box;
    }

    /// <summary>The ink of a shown picture, in the world; none when nothing is shown.</summary>
    public static Rect? InkRect(SpriteRenderer r)
    {
        if (!r.Lives() || !r.Enabled || !r.Sprite.Lives()) return null;
        var size = r.Sprite.Rect.Size;
        if (size.X <= 0 || size.Y <= 0) return null;
        var all = r.Bounds;
        var ink = InkOf(r.Sprite);
        if (ink.W <= 0) return all;
        float kx = all.W / size.X, ky = all.H / size.Y;
        float left = r.FlipX ? size.X - ink.Right : ink.X;
        return new(all.X + kx * left, all.Y + ky * ink.Y, kx * ink.W, ky * ink.H);
    }

    /// <summary>The lowest ink of these pictures; not a number without any.</summary>
    public static float InkBottom(IReadOnlyList<SpriteRenderer> renderers)
    {
        float bottom = float.NaN;
        for (int i = 0; i < (renderers?.Count ?? 0); i++)
            if (InkRect(renderers[i]) is { } ink && !(ink.Y >= bottom)) bottom = ink.Y;
        return bottom;
    }

    internal static RectInt Measure(Sprite sprite)
    {
        if (AlphaOf(sprite, out var part) is not { } alpha) return default;
        int left = part.W, right = -1, bottom = part.H, top = -1;
        for (int y = 0; y < part.H; y++)
        {
            var row = alpha.AsSpan((part.Y + y) * sprite.Texture.Width + part.X, part.W);
            int first = row.IndexOfAnyExceptInRange((byte)0, FAINT);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExceptInRange((byte)0, FAINT));
            bottom = Math.Min(bottom, y);
            top = y;
        }
        return top < 0 ? default : new(left, bottom, right - left + 1, top - bottom + 1);
    }

    /// <summary>How opaque the sprite's picture is, and which part of it is the sprite's; none when that reaches beyond the picture.</summary>
    internal static byte[] AlphaOf(Sprite sprite, out RectInt part)
    {
        part = PartOf(sprite);
        bool within = part is { X: >= 0, Y: >= 0 } && sprite.Texture.Lives() && part.Right <= sprite.Texture.Width && part.Top <= sprite.Texture.Height;
        return within ? Alpha(sprite.Texture) : null;
    }

    static RectInt PartOf(Sprite sprite)
    {
        var r = sprite.Rect;
        return new(Maths.RoundInt(r.X), Maths.RoundInt(r.Y), Maths.RoundInt(r.W), Maths.RoundInt(r.H));
    }
}
