namespace Tarnwel;

/// <summary>
/// The cracks of one size of dome. Each picture of the sheet adds some to the picture before. Order tells how
/// a welder closes these pixel by pixel: from a tip back to where its crack began, and then from the nearest other tip.
/// </summary>
public sealed class DomeCracks
{
    [Lasting(Because.CACHE)] static readonly Dictionary<int, DomeCracks> maps = [];

    /// <summary>Edge of a crack away from the light.</summary>
    static readonly Color32 SHADE = new(12, 34, 76, 120);

    readonly Color32[][] frames;

    /// <summary>For each picture: the pixels that it adds to the one before, in the order in which they are closed.</summary>
    readonly int[][] order;

    readonly Vector2 pivot;

    public int Frames => frames.Length;
    public int W { get; }
    public int H { get; }

    /// <summary>The pictures' pivot as shares of their width and height, and their pixels per unit.</summary>
    public Vector2 PivotShare { get; }
    public float Ppu { get; }

    /// <summary>The map of cracks for a size of dome; null for size 0 (no dome), or if its sheet is missing.</summary>
    public static DomeCracks Of(int level)
    {
        if (level < 1) return null;
        if (maps.TryGetValue(level, out var known)) return known;
        var sheet = Tex.Maybe(TreeSheets.Cracks[level]);
        var pixels = sheet is { Length: > 1 } ? Tex.Sheet(sheet[0].Texture) : null;
        return maps[level] = pixels != null ? new(sheet, pixels) : null;
    }

    /// <param name="all">The pixels of the whole sheet.</param>
    DomeCracks(Sprite[] sheet, Color32[] all)
    {
        var first = sheet[0];
        (W, H, Ppu) = (Maths.RoundInt(first.Rect.W), Maths.RoundInt(first.Rect.H), first.PixelsPerUnit);
        (pivot, PivotShare) = (first.PivotPixels, first.Pivot);
        frames = [.. sheet.Select(s => Cut(all, first.Texture.Width, s.Rect))];
        order = new int[Frames][];
        order[0] = [];
        var last = (X: -1, Y: -1);
        for (int f = Frames - 1; f > 0; f--) order[f] = new CrackWalk(this, f).Order(ref last);
    }

    Color32[] Cut(Color32[] all, int wide, Rect part)
    {
        var pixels = new Color32[W * H];
        for (int y = 0; y < H; y++)
            Array.Copy(all, (Maths.RoundInt(part.Y) + y) * wide + Maths.RoundInt(part.X), pixels, y * W, W);
        return pixels;
    }

    /// <summary>Whether a picture has a crack at a pixel, x + y * W. Pictures below 0 have none.</summary>
    public bool Has(int frame, int pixel) => frame >= 0 && frames[frame][pixel].A != 0;

    /// <summary>Returns the pixels that a picture adds, in the order in which they are closed.</summary>
    public int[] Order(int frame) => frame > 0 && frame < Frames ? order[frame] : order[0];

    /// <summary>Returns a pixel's place, counted from the dome's foot.</summary>
    public Vector2 Local(int pixel) => new(pixel % W - pivot.X, pixel / W - pivot.Y);

    /// <summary>Paints a picture in the colours of another, without the first pixels of its Order: as many as are healed.</summary>
    public void Paint(Span<Color32> to, int frame, int palette, int healed)
    {
        var own = frames[Math.Clamp(frame, 0, Frames - 1)];
        var tones = frames[Math.Clamp(palette, 0, Frames - 1)];
        for (int i = 0; i < own.Length; i++) to[i] = own[i].A == 0 ? default : tones[i].A != 0 ? tones[i] : own[i];
        int[] added = Order(frame);
        for (int i = 0; i < Math.Min(healed, added.Length); i++) to[added[i]] = default;
    }

    /// <summary>
    /// Puts a dark edge below and to the right of all painted cracks: a thin bright line is lost in front of a pale sky.
    /// </summary>
    public void Shade(Span<Color32> pixels)
    {
        for (int i = 1; i < pixels.Length - W; i++)
            if (pixels[i].A == 0 && (IsCrack(pixels[i + W]) || IsCrack(pixels[i - 1]))) pixels[i] = SHADE;

        static bool IsCrack(Color32 pixel) => pixel.A != 0 && pixel != SHADE;
    }
}
